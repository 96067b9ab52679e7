/*
 * Ties the rooms `control`, `world` and `sound` to the classes that do their work, as soon as the
 * module is loaded, and offers the start and stop functions of three managers for `Managers`.
 */
import type { Managers } from '../boot/managers';
import { fillRoom } from '../kit/rooms';
import type { ThingBase } from '../world/things/ThingBase';
import { AudioManager } from './AudioManager';
import { MapControl } from './MapControl';
import { PlayerControl } from './PlayerControl';
import { SetManager } from './SetManager';

/**
 * Fetched at each call and not kept, because the stop function below destroys the instance and a
 * kept one would be stale.
 */
const control = () => PlayerControl.getInstance();

fillRoom('control', {
  init: () => control().init(),
  clearTarget: () => control().clearTarget(),
  doThingClick: (actor) => control().doThingClick(actor as ThingBase),
  startAutoFight: () => control().startAutoFight(),
  startAutoMoveToMap: PlayerControl.startAutoMoveToMap,
  stopAutoMove: () => control().stopAutoMove(),
});

fillRoom('world', { init: () => MapControl.instance.init() });

fillRoom('sound', {
  setAudioComp(source) {
    AudioManager.init();
    AudioManager.setAudioComp(source);
  },
  playClick: AudioManager.playClick,
});

export const managers = {
  SetManager: { start: SetManager.init, stop: SetManager.destroy },
  PlayerControl: { stop: () => PlayerControl.destroyInstance() },
  MapControl: { stop: () => MapControl.instance.destroy() },
} satisfies Managers;
