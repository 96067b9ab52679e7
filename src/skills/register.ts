/*
 * Connects the skill code with the rest of the game when the module is loaded. It fills the rooms
 * `skills` and `control`, adds the fighting functions to the shared `fighting` object, and ties
 * numbered server messages to the managers. Messages that change skills or buffs update the
 * manager first and then run the lock check or announce the bearer, so that listeners read the new
 * state.
 */
import type { Managers } from '../boot/managers';
import { GlobalData } from '../data/player/GlobalData';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { fillRoom } from '../kit/rooms';
import { onReply, onSuccess, registerHandlers } from '../net/netFun';
import { fighting } from '../play/fighting';
import type { BuffDlg } from './BuffDlg';
import { BuffManager } from './BuffManager';
import type { CollectProgress } from './CollectProgress';
import { QuickBarManager } from './QuickBarManager';
import { checkLock, SkillControl } from './SkillControl';
import type { SkillDlg } from './SkillDlg';
import { SkillManager } from './SkillManager';

/**
 * The windows are imported as types alone, so naming them here does not load their code.
 */
declare module '../ui/WindowParams' {
  interface Windows {
    SkillDlg: SkillDlg;
    BuffDlg: BuffDlg;
    CollectProgress: CollectProgress;
  }
}

// Methods are handed over without their class here and below, so inside them `this` cannot be
// relied on to be that class unless they are bound.
fillRoom('skills', {
  initSkill: SkillManager.initSkill,
  renew(skills, buffs) {
    SkillManager.renewSkills(skills);
    checkLock();
    BuffManager.initBuff(GlobalData.selfId, buffs);
    changed(GlobalData.selfId);
  },
  manaulUseSkill: (id) => {
    SkillControl.manaulUseSkill(id);
  },
  initBuff: BuffManager.initBuff,
  // The wrapper drops any argument, so this path resets without a list; message 382 is the one
  // that passes buffs on.
  resetSelfBuffs: () => BuffManager.resetSelfBuffs(),
});
fillRoom('control', {
  updatePublicSkillCd: SkillControl.updatePublicSkillCd,
  getQuickBarDataByKeyCode: QuickBarManager.getQuickBarDataByKeyCode,
});
EventCenter.instance.on(EventType.EVENT_SKILL2_CHANGE, QuickBarManager.standIn);

// The existing object is extended, not replaced, so modules that already imported it see the
// functions too.
Object.assign(fighting, {
  useDefaultSkill: SkillControl.useDefaultSkill,
  usePressedSkill: SkillControl.usePressedSkill,
  forgetSkill: SkillControl.forgetSkill,
  startAutoCastSkill: SkillControl.startAutoCastSkill,
  checkCanAttack: SkillControl.checkCanAttack,
  checkDoCollect: SkillControl.checkDoCollect,
  directDoCollect: SkillControl.directDoCollect,
  breakCollect: SkillControl.breakCollect,
} satisfies Partial<typeof fighting>);

/**
 * `renew` above uses this constant, which works as long as nobody calls it before the module has
 * run to its end.
 */
const changed = (bearerId: string) => EventCenter.instance.emit(EventType.UPDATE_BUFF, bearerId);

registerHandlers({
  // A code of 0 without a cast does nothing.
  371: (code, cast) => {
    if (code !== 0) SkillControl.castRefused();
    else if (cast) SkillControl.useSkillRespose(cast);
  },
  // The code is ignored: the reset runs even without buffs, but then there is no bearer to
  // announce.
  382: (_code, buffs) => {
    BuffManager.resetSelfBuffs(buffs);
    if (buffs) changed(buffs.bearId);
  },
  ...onReply({ 380: SkillManager.updateSkillCd, 384: SkillManager.updateSkillExp }),
  ...onSuccess({
    372: ({ strValue }) => SkillControl.breakSkillRespose(strValue),
    753: ({ strValue }) => SkillControl.breakSkillRespose(strValue),
    754: ({ playerId, time, x, y }) => SkillControl.playCollectAction(playerId, time, x, y),
    376: SkillControl.playFanShangText,
    378: SkillControl.playFanShangText,
    381: (buffs) => {
      BuffManager.updateBuff(buffs);
      changed(buffs.bearId);
    },
    383: (skill) => {
      SkillManager.onAddOrRemoveSkill(skill);
      checkLock();
    },
  }),
});

export const managers = {
  SkillControl: { start: SkillControl.init },
  QuickBarManager: {
    start() {
      QuickBarManager.initQuickBarList();
      BuffManager.lendSkills();
    },
    // The last change may have been lost.
    again: QuickBarManager.saveQuickBarData,
  },
} satisfies Managers;
