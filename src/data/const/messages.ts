import type { Values } from './values';

/** Where a player message is shown; also the position column of `ErrorData`. */
export const MsgType = {
  RIGHT_BOTTOM: 0,
  TOP_SAID: 2,
  TOP_BROADCAST: 3,
  CENTER_BOTTOM: 4,
  OPTION: 5,
  CHAT: 6,
  MOUSE_POS: 8,
} as const;
export type MsgType = Values<typeof MsgType>;

export const AREA_TYPE = { TOP_CENTER: 0, BOTTOM_CENTER: 1 } as const;
export type AREA_TYPE = Values<typeof AREA_TYPE>;

/** The HUD's notice bubbles: label, and key by which one is added and removed. */
export const ShortcutBtnType = {
  Mail: '邮',
  Friend: '友',
  Guild: '会',
  Team: '队',
  HBRecycle: 'HBRecycle',
  BossHelp: '助',
  YaBiaoHelp: '镖',
  LianMeng: '盟',
  zhaojiling: '召',
} as const;
export type ShortcutBtnType = Values<typeof ShortcutBtnType>;

/** Confirm pop-ups that the player may silence. */
export const POP_CHECK_CONST = {
  BAG_FULL: 1,
  XUNBAO_ATERT: 2,
  ESCORT_MAX: 3,
  ESCORT_DOUBLE: 4,
  TAOFABOSS_MAX: 5,
  TAOFABOSS_FINI: 6,
  GEM_MAP_ADD: 7,
  RECYCLETASK_MAX: 8,
  RECOVER_HP_TIP: 9,
  LEVEL_DAN_LOW: 10,
  LUCKY_SUPER: 11,
  JNBOSS_FULL: 12,
  JNBOSS_RECOST: 13,
  GEM_COMPUSE: 14,
  RECYCLETASK_REFRESH_MAX: 15,
  TIPS_POWER_LOW: 16,
  DIAMOND_OPEN_LH: 17,
  ZHUANSHENG_TASK: 18,
  DIAMOND_OPEN_LH2: 19,
  KAIFUHUODONG_BUYGIFT: 20,
  KAIFUHUODONG_TOUZIGIFT: 21,
  WORLDBOSS_GUWU: 22,
  VIP_QUICKLY_BUY: 23,
  BAOSHI_SHAIZI_BUY: 24,
  XING_XIU_CHONGZHU: 25,
  RECYLE_SHOW_POP: 26,
} as const;
export type POP_CHECK_CONST = Values<typeof POP_CHECK_CONST>;
