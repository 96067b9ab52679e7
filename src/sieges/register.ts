/*
 * Connects the sieges with the rest of the program, mostly as a side effect of being imported.
 * Other code reaches `Territories` through the room, and replies arrive through the registered
 * handlers.
 */
import type { Managers } from '../boot/managers';
import { fillRoom } from '../kit/rooms';
import { registerHandlers } from '../net/netFun';
import type { BangHuiYaBiaoDlg } from './BangHuiYaBiaoDlg';
import type { BayedatingDlg } from './BayedatingDlg';
import type { DuoqizhanProDlg } from './DuoqizhanProDlg';
import type { DuoqizhanRewardDlg } from './DuoqizhanRewardDlg';
import { escortHandlers } from './escort';
import type { JitanSkillDlg } from './JitanSkillDlg';
import type { KfvkrShengqingDlg } from './KfvkrShengqingDlg';
import { receiveApplication } from './Leagues';
import type { NpcMiJingDlg } from './NpcMiJingDlg';
import { Territories } from './Territories';

/**
 * Types only: it ties window names to their classes and leaves nothing at run time.
 */
declare module '../ui/WindowParams' {
  interface Windows {
    BayedatingDlg: BayedatingDlg;
    KfvkrShengqingDlg: KfvkrShengqingDlg;
    NpcMiJingDlg: NpcMiJingDlg;
    BangHuiYaBiaoDlg: BangHuiYaBiaoDlg;
    JitanSkillDlg: JitanSkillDlg;
    DuoqizhanProDlg: DuoqizhanProDlg;
    DuoqizhanRewardDlg: DuoqizhanRewardDlg;
  }
}

// Both functions are passed without their object, so they must not use `this`.
fillRoom('sieges', { getBiqiShow: Territories.getBiqiShow, getJitanOwner: Territories.getJitanOwner });

registerHandlers({
  ...escortHandlers,
  // Not wrapped in `onSuccess`, so it tests the code itself.
  1567: (code) => {
    if (code === 0) receiveApplication();
  },
});

/**
 * Stopping drops the areas and altar holders, so none outlive it.
 */
export const managers = {
  Territories: { stop: Territories.forget },
} satisfies Managers;
