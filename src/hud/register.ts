import { fillRoom } from '../kit/rooms';
import { ActivityAreaEx } from './ActivityAreaEx';
import { MainRightActiveIcon, makeIcon } from './MainRightActiveIcon';
import { MainUILog } from './MainUILog';

fillRoom('hud', {
  addMessageLog: (markup) => MainUILog.instace?.addMessageLog(markup),
  getIcon: (name) =>
    MainRightActiveIcon.instance?.getBtn(name) ?? ActivityAreaEx.instance?.node.getChild(name) ?? null,
  makeIcon,
});
