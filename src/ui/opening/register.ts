/*
 * Fills the `systems` room with functions that pass their calls on to `SysOpenManager`.
 */
import { fillRoom } from '../../kit/rooms';
import { SysOpenManager } from './SysOpenManager';

/**
 * Looked up at each call, so that filling the room does not yet touch the instance.
 */
const now = () => SysOpenManager.instance;

fillRoom('systems', {
  checkIsOpen: (window, params) => now().checkIsOpen(window, params),
  isOpenRecharge: () => SysOpenManager.isOpenRecharge(),
  triggerByLv: (level, oldLevel) => now().triggerByLv(level, oldLevel),
  triggerByZsLevel: () => now().triggerByZsLevel(),
  triggerByVipLv: (vip) => now().triggerByVipLv(vip),
  triggerBySpecial: () => now().triggerBySpecial(),
  triggerByOpenDay: () => now().triggerByOpenDay(),
  triggerByTimeQuJian: () => now().triggerByTimeQuJian(),
  triggerCloseTimeEnd: () => now().triggerCloseTimeEnd(),
});
