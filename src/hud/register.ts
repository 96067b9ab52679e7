import { fillRoom } from '../kit/rooms';
import { MainRightActiveIcon } from './MainRightActiveIcon';
import { MainUILog } from './MainUILog';

fillRoom('hud', {
  addMessageLog: (markup) => MainUILog.instace?.addMessageLog(markup),
  getIcon: (system) => MainRightActiveIcon.instance?.getBtn(system) ?? null,
});
