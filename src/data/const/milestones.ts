/*
 * Pairs each milestone's key with the literal text that stands for it; the casing follows no rule
 * (`MainUIShow` gives 'mainUIShow', `StartGame` stays 'StartGame'), so take the value from here.
 */
import type { Values } from './values';

/** Milestones reported to the publishing platform. */
export const NodeActionConst = {
  LoadCode: 'loadCode',
  IEStart: 'IEStart',
  Loading: 'loading',
  MainScene: 'mainScene',
  resBundle: 'resBundle',
  resConfig: 'resConfig',
  resBin: 'resBin',
  resAll: 'resAll',
  zoneActive: 'zoneActive',
  conSocket: 'conSocket',
  CheckLogin: 'checkLogin',
  CheckLoginFailed: 'checkLoginFailed',
  ShowCreateRole: 'showCreateRole',
  CreateRole: 'createRole',
  ClickCreateRole: 'clickCreateRole',
  StartLogin: 'startLogin',
  StartLoadMainUI: 'StartLoadMainUI',
  StartGame: 'StartGame',
  MainUIShow: 'mainUIShow',
  EnterGameSuc: 'EnterGameSuc',
  LevelChange: 'LevelChange',
  Pay_Suc: 'Pay_Suc',
} as const;
/**
 * Without `as const` above, this union of literals would widen to plain `string`.
 */
export type NodeActionConst = Values<typeof NodeActionConst>;
