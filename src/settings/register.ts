import type { Managers } from '../boot/managers';
import { fillRoom } from '../kit/rooms';
import { AudioManager } from './AudioManager';
import { SetManager } from './SetManager';

fillRoom('settings', {
  getNumber: (key) => SetManager.getConfigVal(key, 0),
  keep(key, value) {
    SetManager.setConfig(key, value);
    SetManager.save();
  },
});
fillRoom('sound', {
  setAudioComp(source) {
    AudioManager.init();
    AudioManager.setAudioComp(source);
  },
  playClick: AudioManager.playClick,
});

export const managers = {
  SetManager: { start: SetManager.init, stop: SetManager.destroy },
} satisfies Managers;
