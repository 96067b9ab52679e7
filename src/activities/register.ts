/*
 * Connects the activities with the rest of the program as soon as the module is loaded. It fills
 * the `activities` room, through which other code can ask about them without importing their
 * managers, and sets a watch on the skill pack that tells the guide when it can be bought. The
 * exported `managers` entry holds the steps for starting, refreshing and ending.
 */
import type { Managers } from '../boot/managers';
import { NET_ATT } from '../data/attr/NetAtt';
import { EventType } from '../kit/EventType';
import { fillRoom, rooms } from '../kit/rooms';
import { watch } from '../ui/reddots/rules';
import { ActiveConfigManager } from './ActiveConfigManager';
import { ActiveManager } from './ActiveManager';
import type { ActivityDlg } from './ActivityDlg';
import type { ChunJieRewardPop } from './draws/ChunJieFanPaiView';
import type { XunBaoJiLuView } from './draws/XunBaoJiLuView';
import type { XunBaoGetRewardView, XunBaoView } from './draws/XunBaoView';
import { askSkillPack, canBuySkillPack } from './skillPack';

declare module '../ui/WindowParams' {
  interface Windows {
    ActivityDlg: ActivityDlg;
    HeFuActivityDlg: ActivityDlg;
    ChunJieHuoDongDlg: ActivityDlg;
    ChunJieRewardPop: ChunJieRewardPop;
    XunBaoGetRewardView: XunBaoGetRewardView;
    XunBaoView: XunBaoView;
    XunBaoJiLuView: XunBaoJiLuView;
    TouZiDlg: ActivityDlg;
  }
}

/**
 * Looked up at each call, because `stop` destroys the instance and a stored one would be out of
 * date.
 */
const manager = () => ActiveManager.instance;

fillRoom('activities', {
  activeIsOpen: (id) => manager().activeIsOpen(id),
  getStatus: (id) => manager().getActiveStatus(id),
  getContainer: (id) =>
    (ActiveConfigManager.getOpenSvrActive(id) ?? ActiveConfigManager.getOperaActiveById(id))?.hdId ?? '',
  getListedTabs: (container) =>
    manager()
      .getTabs(container)
      .map(({ id }) => id),
  showActive: (id, isOn) => manager().showActive(id, isOn),
  getGongshaOpenLeftTime: () => manager().getGongshaOpenLeftTime(),
});

const { attr_gold, attr_bind_gold } = NET_ATT;
// The gold decides whether the pack can be paid, and the event follows the server's word on
// whether it was bought; `canBuySkillPack` needs both.
watch({
  system: 'so_kfhuodong',
  attrs: [attr_gold, attr_bind_gold],
  events: [EventType.JINENG_GIFT_CHANGE],
  isOn: canBuySkillPack,
  tell: (on) =>
    rooms.guide.showTisheng('activejinenggift', on, ['open', 'ActivityDlg', 'kf_kfth'], '技能礼包'),
});

export const managers = {
  ActiveManager: {
    start() {
      manager().init();
      askSkillPack();
    },
    // Asks for fresh data without running `init` a second time.
    again() {
      manager().sendRefreshActive();
      askSkillPack();
    },
    stop: () => ActiveManager.destroyInstance(),
  },
} satisfies Managers;
