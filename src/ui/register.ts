/** What the windows' floor answers, and what it starts and stops with the game. */
import { assets, RichText } from '../engine';
import { fillRoom } from '../kit/rooms';
import { KeyCodeManager } from './KeyCodeManager';
import { getItemRichName } from './markup/itemName';
import { MsgManager } from './messages/MsgManager';
import { SysOpenManager } from './opening/SysOpenManager';
import { PopManager } from './pop/PopManager';
import { RedPointManager } from './reddots/RedPointManager';
import { TipsManager } from './tips/TipsManager';

/**
 * Asked anew at every call: `stop` below destroys the instance, and a kept one would outlive it.
 */
const systems = () => SysOpenManager.instance;

// Pictures in texts are named like all others: "sheet/frame".
RichText.frameOf = (src) =>
  assets.frame(src.slice(0, src.lastIndexOf('/')), src.slice(src.lastIndexOf('/') + 1));

fillRoom('items', { getItemRichName });
fillRoom('messages', {
  addMsgLog: MsgManager.addMsgLog,
  showErrorText: (text) => MsgManager.showErrorText(text),
  // Gathers loose values into the array that `showError` takes, or null for none: (5, 'a', 'b')
  // passes on 5 and ['a', 'b'], a bare 5 passes on 5 and null.
  showError: (id, ...values) => MsgManager.showError(id, values.length ? values : null),
  showErrorByCode: MsgManager.showErrorByCode,
  showPop: PopManager.showPop,
});
fillRoom('systems', {
  checkIsOpen: (window, params) => systems().checkIsOpen(window, params),
  isOpenRecharge: () => SysOpenManager.isOpenRecharge(),
  triggerByLv: (level, oldLevel) => systems().triggerByLv(level, oldLevel),
  triggerByZsLevel: () => systems().triggerByZsLevel(),
  triggerByVipLv: (vip) => systems().triggerByVipLv(vip),
  triggerBySpecial: () => systems().triggerBySpecial(),
  triggerByOpenDay: () => systems().triggerByOpenDay(),
  triggerByTimeQuJian: () => systems().triggerByTimeQuJian(),
  triggerCloseTimeEnd: () => systems().triggerCloseTimeEnd(),
});
fillRoom('tips', { setText: (node, markup) => TipsManager.registerTips(node, markup) });

/**
 * An entry has only the steps it needs, so whoever runs them must allow for a missing `start`,
 * `again` or `stop`.
 */
export const managers = {
  SysOpenManager: {
    start: () => systems().init(),
    again: () => systems().closeDone(),
    stop: () => SysOpenManager.destroyInstace(),
  },
  KeyCodeManager: {
    start: () => KeyCodeManager.getInstance().init(),
    stop: () => KeyCodeManager.destroyInstance(),
  },
  MsgManager: {
    start: () => MsgManager.init(),
    // `PopManager` is taken down here, as its own entry below has only a `start`; a `stop` there
    // would destroy it twice.
    stop() {
      MsgManager.destroy();
      PopManager.destroy();
    },
  },
  RedPointManager: {
    // Can be repeated, as `initData` first removes its earlier listeners. It also collects the
    // events of the rules, so these must be registered before.
    start: () => RedPointManager.getInstance().initData(),
    stop: () => RedPointManager.destory(),
  },
  PopManager: { start: PopManager.resetPopCheck },
  TipsManager: { stop: () => TipsManager.destroy() },
};
