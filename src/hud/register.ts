import { fillRoom } from '../kit/rooms';
import { MainUILog } from './MainUILog';

fillRoom('hud', {
  addMessageLog: (markup) => MainUILog.instace?.addMessageLog(markup),
});
