/*
 * Lends the log and the icons of the main interface to other code through the room `hud`, and adds
 * two windows to the typed list.
 */
import { fillRoom } from '../kit/rooms';
import { ActivityAreaEx } from './ActivityAreaEx';
import type { ActivityPop } from './ActivityPop';
import { MainRightActiveIcon, makeIcon } from './MainRightActiveIcon';
import { MainUILog } from './MainUILog';
import type { TargetHeadDlg } from './targets/TargetHeadDlg';

declare module '../ui/WindowParams' {
  interface Windows {
    ActivityPop: ActivityPop;
    TargetHeadDlg: TargetHeadDlg;
  }
}

fillRoom('hud', {
  addMessageLog: (markup) => MainUILog.instace?.addMessageLog(markup),
  // Icons at the right go before those of the activity area; null when neither has the name.
  getIcon: (name) =>
    MainRightActiveIcon.instance?.getBtn(name) ?? ActivityAreaEx.instance?.node.getChild(name) ?? null,
  makeIcon,
});
