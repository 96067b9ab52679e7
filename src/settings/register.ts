/*
 * Connects the settings to the rest of the program. It fills the rooms through which others read
 * and keep numbers or play sounds, opens a window for the report that message 295 brings, and
 * names the steps by which SetManager starts, saves again and stops.
 */
import type { Managers } from '../boot/managers';
import { DialogName } from '../data/DialogName';
import { fillRoom } from '../kit/rooms';
import { onSuccess, registerHandlers } from '../net/netFun';
import { LayerManager } from '../ui/LayerManager';
import { AudioManager } from './AudioManager';
import type { AutoLogDlg } from './AutoLogDlg';
import type { PickupDetailsSettingsDlg } from './PickupDetailsSettingsDlg';
import { SetManager } from './SetManager';
import type { SettingsDlg } from './SettingsDlg';

declare module '../ui/WindowParams' {
  interface Windows {
    SettingsDlg: SettingsDlg;
    PickupDetailsSettingsDlg: PickupDetailsSettingsDlg;
    AutoLogDlg: AutoLogDlg;
  }
}

fillRoom('settings', {
  getNumber: (key) => SetManager.getConfigVal(key, 0),
  keep(key, value) {
    // Set first, then saved, so that every number kept through this room is also written at once.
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

registerHandlers(
  onSuccess({
    295: (report) => {
      // A report with an empty shouyi opens no window.
      if (report.shouyi.length) LayerManager.instance.showDlg(DialogName.AutoLogDlg, report);
    },
  }),
);

export const managers = {
  SetManager: { start: SetManager.init, again: SetManager.saveAgain, stop: SetManager.destroy },
} satisfies Managers;
