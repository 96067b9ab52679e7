import type { Managers } from '../boot/managers';
import { fillRoom } from '../kit/rooms';
import { registerHandlers } from '../net/netFun';
import { UIEffectComp } from '../ui/UIEffectComp';
import { uiEffectFrames } from './effects/uiEffectFrames';
import './things/kinds';
import type { ThingType } from '../data/const/ThingConst';
import { MapManager } from './MapManager';
import { worldMessages } from './MapManager.messages';
import { ThingManager } from './things/ThingManager';

UIEffectComp.framesOf = uiEffectFrames;

const map = () => MapManager.getInstance();

fillRoom('world', {
  getThing: (id) => ThingManager.instance.getThingBase(id),
  getMover: (id) => ThingManager.instance.getThing(id),
  addThing: (id, data) => ThingManager.instance.addThing(id, data),
  getThingByType: (kind) => ThingManager.instance.getThingByType(kind as ThingType),
  doEnterMap: (mapId, x, y) => map().doEnterMap(mapId, x, y),
  enterMap: (mapId) => map().enterMap(mapId),
  fly2Npc: (npcId) => map().fly2Npc(npcId),
  thingDie: (id) => map().thingDie(id),
  updateThingModel: (data) => map().updateThingModel(data),
  updateHunHuanEffect: (actor) => map().updateHunHuanEffect(actor),
  updatePkRelation: (data) => map().updatePkRelation(data),
  updateAroundPKRelation: () => map().updateAroundPKRelation(),
});

registerHandlers(worldMessages);

export const managers = {
  MapManager: { stop: () => MapManager.destroyInstance() },
} satisfies Managers;
