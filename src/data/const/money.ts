import type { Values } from './values';

/** The currency that a cost is paid in; 0 is none. */
export const COST_MONEY_TYPE = {
  MONEY_ALL: 1,
  GOLD: 2,
  XUEMAI: 3,
  MONEY: 4,
  RONGYU: 5,
  GOLD_ALL: 6,
} as const;
export type COST_MONEY_TYPE = Values<typeof COST_MONEY_TYPE>;

/** Currency words shown to players. */
export const MONEY_STR = { MONEY: '元宝', GOLD: '钻石', RMB: '元' } as const;
export type MONEY_STR = Values<typeof MONEY_STR>;
