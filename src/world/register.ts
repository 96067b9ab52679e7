/*
 * Hands UIEffectComp its source of frames and fills the 'world' room with functions that pass on
 * to ThingManager.
 */
import { fillRoom } from '../kit/rooms';
import { UIEffectComp } from '../ui/UIEffectComp';
import { uiEffectFrames } from './effects/uiEffectFrames';
import './things/kinds';
import type { ThingType } from '../data/const/ThingConst';
import { ThingManager } from './things/ThingManager';

UIEffectComp.framesOf = uiEffectFrames;

// ThingManager.instance is read at each call, so it need not be set yet here.
fillRoom('world', {
  getThing: (id) => ThingManager.instance.getThingBase(id),
  getMover: (id) => ThingManager.instance.getThing(id),
  addThing: (id, data) => ThingManager.instance.addThing(id, data),
  getThingByType: (kind) => ThingManager.instance.getThingByType(kind as ThingType),
});
