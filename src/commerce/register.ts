/*
 * Connects payments, gifts and VIP rights with the rest of the game as soon as it is loaded.
 * Replies from the server are written to the player data first and then announced by an event; red
 * dots and watchers name the attributes and events on which their conditions depend. The
 * conditions themselves only read, mostly through helpers of the neighbouring modules. The
 * exported `managers` ties the recharge manager to the start, the return and the end of a session.
 */
import { ActiveConfigManager } from '../activities/ActiveConfigManager';
import { ActiveManager } from '../activities/ActiveManager';
import type { Managers } from '../boot/managers';
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { ACTIVE_IDS, ACTIVE_STATUS } from '../data/const/systems';
import { GlobalData } from '../data/player/GlobalData';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { fillRoom, rooms } from '../kit/rooms';
import { onSuccess, registerHandlers } from '../net/netFun';
import { SysOpenManager } from '../ui/opening/SysOpenManager';
import { redDots, watch } from '../ui/reddots/rules';
import type { BaFuJiHuaDlg } from './BaFuJiHuaDlg';
import { canPay, GiftState, giftStates, Ladder, levelOf, levelsOf } from './levelGifts';
import { RechargeManager } from './RechargeManager';
import type { RechargePopDlg } from './RechargePopDlg';
import type { RechargeQrcodeDlg } from './RechargeQrcodeDlg';
import type { RechargeWebDlg } from './RechargeWebDlg';
import { canClaimRebate } from './rebates';
import { canTakeGift, offerGifts, timedGifts } from './timedGifts';
import type { VipDlg } from './VipDlg';
import { VipManager } from './VipManager';
import type { XianShiJingXiDlg } from './XianShiJingXiDlg';
import type { XuanBingPopDlg } from './XuanBingPopDlg';

declare module '../ui/WindowParams' {
  interface Windows {
    RechargePop: RechargePopDlg;
    RechargeWebDlg: RechargeWebDlg;
    RechargeQrcodeDlg: RechargeQrcodeDlg;
    VipDlg: VipDlg;
    BaFuJiHuaDlg: BaFuJiHuaDlg;
    XianShiJingXiDlg: XianShiJingXiDlg;
    'XuanBingPopDlg ': XuanBingPopDlg;
  }
}

// Functions handed over by name lose their class as `this` and must not rely on it. The others
// fetch the instance at each call, so that they find the new one after `destroyInstance`.
fillRoom('recharge', {
  sendRechargeById: RechargeManager.sendRechargeById,
  getPrice: RechargeManager.getPrice,
  initGiftData: (skipBought) => RechargeManager.getInstance().initGiftData(skipBought),
  checkFirstRecharge: () => RechargeManager.getInstance().checkFirstRecharge(),
  checkPermission: VipManager.checkPermission,
  getPermissionWithMinLv: VipManager.getPermissionWithMinLv,
});

registerHandlers({
  /** Without a body there are no gifts any more. */
  2061: (code, reply) => {
    // An error leaves the gifts as they were; only a good answer without a body empties the list.
    if (code === 0) offerGifts(reply);
  },
  ...onSuccess({
    // The index has to be stored before the event: `canClaimRebate` computes the next gear from it
    // and would otherwise still look at the one just claimed.
    2181: ({ intValue }) => {
      GlobalData.playerData.chaozhiGiftIndex = intValue;
      EventCenter.instance.emit(EventType.CHAOZHI_GIFT_CHANGE);
      SysOpenManager.instance.closeDone();
    },
    // The whole list comes each time and replaces the old one, so nothing is added up here.
    2182: ({ list }) => {
      GlobalData.playerData.bafumijigift = list;
      EventCenter.instance.emit(EventType.EVENT_BAFUJIHUA_GIFT);
      SysOpenManager.instance.closeDone();
    },
  }),
});

const gold = [NET_ATT.attr_gold, NET_ATT.attr_bind_gold];
const money = [NET_ATT.attr_money, NET_ATT.attr_bind_money];
/**
 * Shared by two red dots below, which therefore light up together as far as this condition goes.
 */
const rebate = {
  attrs: [NET_ATT.attr_totalRechargeGold],
  events: [EventType.CHAOZHI_GIFT_CHANGE],
  isOn: canClaimRebate,
};

redDots({
  vipRights: { attrs: [...gold, NET_ATT.net_vip], isOn: hasVipGift },
  hunHuan: {
    attrs: [NET_ATT.attr_hunhuan_lv],
    isOn: () => giftStates(Ladder.ring).includes(GiftState.open),
  },
  chaozhigift: { system: 'so_chaozhigift', ...rebate, prompt: 'so_chaozhigift' },
  bafujihua: { system: 'so_bafujihua', ...rebate },
  shouchong: {
    system: 'so_firstrecharge_new',
    events: [EventType.ACTIVE_STATUS_CHANGE],
    // One sub-activity with something to get is enough.
    isOn: () =>
      ActiveConfigManager.getOpenSvrSubActive(ACTIVE_IDS.Activity_SC).some(
        ({ pid, id }) => ActiveManager.instance.getSubActiveStatus(pid, id) === ACTIVE_STATUS.Active_CanGet,
      ),
  },
  xianshijingxi_red: {
    attrs: [...gold, ...money],
    events: [EventType.EVENT_XIANSHIJINGXI],
    // Time runs out without any attribute changing, yet `canTakeGift` depends on it too; between
    // the listed changes the value may be older than the clock.
    isOn: () => timedGifts().some(canTakeGift),
    tell: () => EventCenter.instance.emit(EventType.EVENT_XIANSHIJINGXI_REDNODE),
  },
});

/** A gift to claim, or one to buy that the player can pay. */
function hasVipGift(): boolean {
  // The states are in order of level, starting with 1: the row with `lv` 3 finds its state at
  // index 2. A gap in the levels would shift them.
  const states = giftStates(Ladder.vip);
  // A pack counts as one to buy only once the gift of the same level has been claimed. As a
  // function it runs only if no gift is open.
  const canBuy = () =>
    levelsOf(Ladder.vip).some((row) => states[row.lv - 1] === GiftState.claimed && canPay(row));
  return states.includes(GiftState.open) || canBuy();
}

/** From this level on rings are offered: a newcomer has other things to see. */
const SETTLED = 30;
watch({
  attrs: [...gold, NET_ATT.attr_hunhuan_lv, NET_ATT.net_level],
  system: 'so_tequan',
  isOn: () => {
    // At the highest ring there is no next row, and nothing is offered.
    const next = ConfigManager.getSoulRing(levelOf(Ladder.ring) + 1);
    return GlobalData.playerData.level >= SETTLED && next !== null && canPay(next);
  },
  tell: (isAffordable) => rooms.guide.showHunhuanUpgrade(isAffordable),
});

const PAID_FROM = 100;
watch({
  attrs: [NET_ATT.attr_daily_wage, NET_ATT.net_vip],
  prompt: 'daywage',
  // All three must hold: level 100 with VIP 1 and a wage value of 1 prompts, level 99 or VIP 0
  // does not.
  isOn: () => {
    const { level, vipLevel } = GlobalData.playerData;
    return (
      level >= PAID_FROM && vipLevel > 0 && GlobalData.playerData.getNetNumber(NET_ATT.attr_daily_wage) === 1
    );
  },
});

/**
 * `start` makes the instance if there is none, `again` keeps it and its state after a return, and
 * `stop` drops it.
 */
export const managers = {
  RechargeManager: {
    start: () => RechargeManager.getInstance().initGiftData(true),
    again: () => RechargeManager.getInstance().cameBack(),
    stop: () => RechargeManager.destroyInstance(),
  },
} satisfies Managers;
