import { fillRoom } from '../kit/rooms';
import { LayerManager } from '../ui/LayerManager';
import { ActivityAreaEx } from './ActivityAreaEx';
import { MainRightActiveIcon, makeIcon } from './MainRightActiveIcon';
import { MainUILog } from './MainUILog';

fillRoom('hud', {
  addMessageLog: (markup) => MainUILog.instace?.addMessageLog(markup),
  getIcon: (name) =>
    MainRightActiveIcon.instance?.getBtn(name) ??
    LayerManager.instance.BottomLayer.findBelow(ActivityAreaEx)[0]?.node.getChild(name) ??
    null,
  makeIcon,
});
