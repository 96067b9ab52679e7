/** What the windows' floor answers, and what it starts and stops with the game. */
import { fillRoom } from '../kit/rooms';
import { KeyCodeManager } from './KeyCodeManager';
import { MsgManager } from './messages/MsgManager';
import './opening/register';
import { SysOpenManager } from './opening/SysOpenManager';
import { PopManager } from './pop/PopManager';
import { TipsManager } from './tips/TipsManager';

fillRoom('messages', {
  addMsgLog: MsgManager.addMsgLog,
  showError: (id, ...values) => MsgManager.showError(id, values.length ? values : null),
  showErrorByCode: MsgManager.showErrorByCode,
  showPop: PopManager.showPop,
});
fillRoom('tips', { setText: (node, markup) => TipsManager.registerTips(node, markup) });

export const managers = {
  SysOpenManager: {
    start: () => SysOpenManager.instance.init(),
    stop: () => SysOpenManager.destroyInstace(),
  },
  KeyCodeManager: {
    start: () => KeyCodeManager.getInstance().init(),
    stop: () => KeyCodeManager.destroyInstance(),
  },
  MsgManager: {
    start: () => MsgManager.init(),
    stop() {
      MsgManager.destroy();
      PopManager.destroy();
    },
  },
  PopManager: {
    start() {
      PopManager.resetPopCheck();
      PopManager.prepareTopPopup();
    },
  },
  TipsManager: { stop: () => TipsManager.destroy() },
};
