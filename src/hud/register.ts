import { fillRoom } from '../kit/rooms';
import { MainRightActiveIcon, makeIcon } from './MainRightActiveIcon';
import { MainUILog } from './MainUILog';

fillRoom('hud', {
  addMessageLog: (markup) => MainUILog.instace?.addMessageLog(markup),
  getIcon: (system) => MainRightActiveIcon.instance?.getBtn(system) ?? null,
  makeIcon,
});
