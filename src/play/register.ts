/*
 * Joins the managers of this folder to the rest of the program. Loading the module is enough to
 * fill the rooms `control` and `world` and to register the handlers of the world messages; callers
 * then reach the managers through the rooms without importing them. The exported table is passive:
 * a manager starts or stops when somebody calls its entry.
 */
import type { Managers } from '../boot/managers';
import { fillRoom } from '../kit/rooms';
import { registerHandlers } from '../net/netFun';
import type { ThingBase } from '../world/things/ThingBase';
import { AIManager } from './AIManager';
import { MapControl } from './MapControl';
import { MapManager } from './MapManager';
import { worldMessages } from './MapManager.messages';
import { PickManager } from './PickManager';
import { PickPetManager } from './PickPetManager';
import { PlayerControl } from './PlayerControl';
import { goFor } from './prey';
import type { ReliveDlg } from './ReliveDlg';

/**
 * Merges one more key into `Windows` for the type checker; nothing of it is left at run time.
 */
declare module '../ui/WindowParams' {
  interface Windows {
    ReliveDlg: ReliveDlg;
  }
}

/**
 * Looked up anew at each call: the `stop` entries below destroy the instances, and a kept
 * reference would go on pointing at a destroyed one.
 */
const control = () => PlayerControl.getInstance();
const map = () => MapManager.getInstance();

fillRoom('control', {
  init: () => control().init(),
  clearTarget: () => control().clearTarget(),
  // The cast checks nothing at run time, so callers must really hand over a `ThingBase`.
  doThingClick: (actor) => control().doThingClick(actor as ThingBase),
  startAutoFight: () => control().startAutoFight(),
  goFor,
  startAutoMoveToMap: PlayerControl.startAutoMoveToMap,
  stopAutoMove: () => control().stopAutoMove(),
  doManualPickup: PickManager.doManualPickup,
  refreshDropItems: PickManager.refreshDropItemsShow,
  removeMaxItem: PickPetManager.removeMaxItem,
  transferByRandom: AIManager.transferByRandom,
  transfer2Home: AIManager.transfer2Home,
});

fillRoom('world', {
  init: () => MapControl.instance.init(),
  doEnterMap: (mapId, x, y) => map().doEnterMap(mapId, x, y),
  enterMap: (mapId) => map().enterMap(mapId),
  fly2Npc: (npcId) => map().fly2Npc(npcId),
  thingDie: (id) => map().thingDie(id),
  updateThingModel: (data) => map().updateThingModel(data),
  updateHunHuanEffect: (actor) => map().updateHunHuanEffect(actor),
  updatePkRelation: (data) => map().updatePkRelation(data),
});

registerHandlers(worldMessages);

export const managers = {
  PlayerControl: { stop: () => PlayerControl.destroyInstance() },
  MapControl: { stop: () => MapControl.instance.destroy() },
  MapManager: { stop: () => MapManager.destroyInstance() },
  PickManager: { start: PickManager.init, stop: PickManager.destroy },
  PickPetManager: { start: PickPetManager.init, stop: PickPetManager.destroy },
  AIManager: { start: () => AIManager.getInstance(), stop: () => AIManager.destroyInstance() },
} satisfies Managers;
