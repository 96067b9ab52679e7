import type { Values } from './values';

/** What a thing is to the player (`net_pk_relation`). */
export const PK_RELATION = { FRIEND: 0, ENEMY: 1, NEUTRAL: 2, COLLECT: 3 } as const;
export type PK_RELATION = Values<typeof PK_RELATION>;

/** Player-versus-player modes. */
export const ATTACK_MODE = {
  PEACE: 0,
  GOODBAD: 1,
  FAMLIY: 2,
  ALL: 4,
  SERVER: 5,
  LIANMENG: 6,
  SP_FAMILY: 7,
  SP_ALL: 8,
  SP_KILL: 10,
  SP_FAMILY_12: 12,
  SERVER_13: 13,
  TEAM: 14,
} as const;
export type ATTACK_MODE = Values<typeof ATTACK_MODE>;

/** Label colour of an attack mode: `COLOR` and the mode's number; a mode without its own takes `COLOR999`. */
export const ATTACK_MODE_COLORE: Readonly<Record<`COLOR${number}`, string>> = {
  COLOR0: '#07d107',
  COLOR1: '#f39700',
  COLOR2: '#0a93d1',
  COLOR4: '#d80505',
  COLOR14: '#ccce0a',
  COLOR999: '#d80505',
};

/** Kind of a hit, as the server reports it. */
export const Attack_Result = {
  MISS: 0,
  SUCCESS: 1,
  CRIT: 2,
  DODGE: 3,
  MIANYI: 4,
  XIXUE: 6,
  FANSHANG: 7,
  LUCKY: 8,
  ZHUOYUE: 13,
  YAZHI: 17,
  Attack_SHASHENG: 18,
  Attack_BSYJ: 19,
} as const;
export type Attack_Result = Values<typeof Attack_Result>;

/** Positions in a buff row's parameter list. */
export const BUFFTAG = {
  MOVE: 0,
  ATTACK: 1,
  FLY: 2,
  YINCANG: 3,
  EFFECT: 4,
  HEAD_EFFECT: 5,
  COLOR: 6,
  YINCHANG: 7,
  FREEZE: 8,
  SKILL: 9,
  MAX: 10,
} as const;
export type BUFFTAG = Values<typeof BUFFTAG>;

/** What automatic play is doing. */
export const AUTO_STATE = {
  default: 0,
  autoMove: 1,
  autoFight: 2,
  autoMoveEnd: 3,
  autoFightEnd: 4,
  crossMove: 5,
  collectStart: 6,
  collectEnd: 7,
} as const;
export type AUTO_STATE = Values<typeof AUTO_STATE>;
