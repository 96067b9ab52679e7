/*
 * Ties window names to the classes of their dialogs for the type checker, and registers handlers
 * for two server messages as soon as it is imported. The dialogs are imported as types only, so
 * this does not load their code.
 */
import { onSuccess, registerHandlers } from '../net/netFun';
import type { HubDialog } from '../ui/HubDialog';
import { receiveInvitation, showReward } from './assists/assists';
import type { BossHelpRewardDlg } from './assists/BossHelpRewardDlg';
import type { HaidaoDlg } from './garden/HaidaoDlg';
import type { TianGuanPopDlg } from './towers/TianGuanPopDlg';
import type { JqzdRewardDlg } from './trackers/JqzdRewardDlg';
import type { MolongRewardDlg } from './trackers/MolongRewardDlg';
import type { ShenmoRewardDlg } from './trackers/ShenmoRewardDlg';

/**
 * Merges into the `Windows` interface of that module; it adds types and nothing at run time.
 */
declare module '../ui/WindowParams' {
  interface Windows {
    JzBossDlg: HubDialog;
    BaoShiTaDlg: HubDialog;
    TianGuanPopDlg: TianGuanPopDlg;
    HaidaoDlg: HaidaoDlg;
    MolongRewardDlg: MolongRewardDlg;
    ShenmoRewardDlg: ShenmoRewardDlg;
    JqzdRewardDlg: JqzdRewardDlg;
    BossHelpRewardDlg: BossHelpRewardDlg;
  }
}

// The keys are message numbers; both handlers go through `onSuccess` first.
registerHandlers(onSuccess({ 2173: receiveInvitation, 2175: showReward }));
