import type { Managers } from '../boot/managers';
import { fillRoom } from '../kit/rooms';
import { RechargeManager } from './RechargeManager';
import { VipManager } from './VipManager';

fillRoom('recharge', {
  sendRechargeById: RechargeManager.sendRechargeById,
  getPrice: RechargeManager.getPrice,
  initGiftData: (skipBought) => RechargeManager.getInstance().initGiftData(skipBought),
  checkFirstRecharge: () => RechargeManager.getInstance().checkFirstRecharge(),
  checkPermission: VipManager.checkPermission,
  getPermissionWithMinLv: VipManager.getPermissionWithMinLv,
});

export const managers = {
  RechargeManager: {
    start: () => RechargeManager.getInstance().initGiftData(true),
    stop: () => RechargeManager.destroyInstance(),
  },
} satisfies Managers;
