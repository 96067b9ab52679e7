/*
 * Connects the collection to the rest of the program when it is loaded: replies go to
 * TuJianManager, a new day asks for the refining state, and the red dots learn when to look again.
 * Data flows from reply to manager, and the dots then ask the manager, so they hold no state of
 * their own.
 */
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { NetClient } from '../net/NetClient';
import { onSuccess, registerHandlers } from '../net/netFun';
import { MsgId } from '../net/proto/MsgId';
import { redDots } from '../ui/reddots/rules';
import type { TuJianDlg } from './TuJianDlg';
import { isCardStuff, TuJianManager } from './TuJianManager';
import type { TuJianShengJiDlg } from './TuJianShengJiDlg';

/**
 * Adds both dialogs to the shared list of windows for type checking only; with type imports,
 * neither is loaded from here.
 */
declare module '../ui/WindowParams' {
  interface Windows {
    TuJianDlg: TuJianDlg;
    TuJianShengJiDlg: TuJianShengJiDlg;
  }
}

registerHandlers(
  onSuccess({
    // Both ladders share one method and differ only in the field that is raised.
    2200: (reply) => TuJianManager.takeLevel('lv', reply),
    2201: (reply) => TuJianManager.takeLevel('slv', reply),
    2206: TuJianManager.takeRefining,
  }),
);

// Each day more results may be taken out.
EventCenter.instance.on(EventType.DAY_UPDATE, () => NetClient.sendMsg(MsgId.C2S_2206));

const { TU_JIAN_LV_CHANGE, TU_JIAN_QIANGHUA_CHANGE, TU_LIAN_HUA_INFO, SKILL_ADD_OR_REMOVE } = EventType;
/**
 * Common to both growth dots: they depend on the bag as well as on levels, and on the skill that
 * opens the collection. The refining dot below leaves out the bag.
 */
const growth = {
  system: 'so_tujian',
  items: isCardStuff,
  events: [TU_JIAN_LV_CHANGE, TU_JIAN_QIANGHUA_CHANGE, SKILL_ADD_OR_REMOVE],
};

redDots({
  tujian_shengji: { ...growth, isOn: () => TuJianManager.hasReady('lv') },
  tujian_qianghua: { ...growth, isOn: () => TuJianManager.hasReady('slv') },
  tujian_lianhua: {
    system: 'so_tujian',
    events: [TU_LIAN_HUA_INFO, SKILL_ADD_OR_REMOVE],
    isOn: TuJianManager.hasResult,
  },
});
