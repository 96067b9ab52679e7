/*
 * Runs for its effect when the module loads: it puts four guide functions into the shared 'guide'
 * room and sets up the rules for red dots and daily boxes. The exported managers object holds the
 * start and stop hooks. Until start has run, neither TishengManager nor DailyGoals has been set up
 * from here.
 */
import type { Managers } from '../boot/managers';
import { NET_ATT } from '../data/attr/NetAtt';
import { EventType } from '../kit/EventType';
import { fillRoom } from '../kit/rooms';
import { MsgId } from '../net/proto/MsgId';
import { redDots, watch } from '../ui/reddots/rules';
import { DailyGoals } from './DailyGoals';
import { GuideManager } from './GuideManager';
import type { MijiDlg } from './MijiDlg';
import { TishengManager } from './TishengManager';

declare module '../ui/WindowParams' {
  interface Windows {
    MijiDlg: MijiDlg;
  }
}

fillRoom('guide', {
  showTisheng: TishengManager.showTisheng,
  showHunhuanUpgrade: TishengManager.showHunhuanUpgrade,
  checkGuideIsShow: GuideManager.checkGuideIsShow,
  removeGuide: GuideManager.removeGuide,
});

redDots({
  tisheng: {
    events: [EventType.TISHENG_LIST_CHANGE],
    isOn: () => TishengManager.instance.tishengMap.size > 0,
  },
  huoyuedu: { system: 'so_mubiao', events: [MsgId.S2C_873], isOn: DailyGoals.canTake, prompt: 'so_huoyuedu' },
});
// A box has opened, or one was taken.
watch({
  system: 'so_mubiao',
  attrs: [NET_ATT.attr_huoyuedu],
  events: [MsgId.C2S_871, MsgId.S2C_874],
  // This rule adds no condition of its own; tell asks for the boxes only when it is handed a true
  // isOpen.
  isOn: () => true,
  tell: (isOpen) => isOpen && DailyGoals.askBoxes(),
});

export const managers = {
  TishengManager: {
    // DailyGoals has no entry of its own in managers, so it is set up here too.
    start() {
      TishengManager.instance.init();
      DailyGoals.init();
    },
  },
  GuideManager: { start: GuideManager.init, stop: GuideManager.destroy },
} satisfies Managers;
