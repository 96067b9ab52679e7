import type { Values } from './values';

export const TASK_STATUS = {
  TASK_STATE_CAN_ACCEPT: 0,
  TASK_STATE_ACCEPTED: 1,
  /** It waits to be handed in. */
  TASK_STATE_COMPLETE: 2,
  TASK_STATE_FAILED: 3,
  /** Handed in: there is no record of it any more. */
  TASK_STATE_PASSED: 4,
} as const;
export type TASK_STATUS = Values<typeof TASK_STATUS>;

export const TASK_TYPE = {
  TASK_EVERYDAY: -1,
  TASK_MAINLINE: 1,
  TASK_ESCORT: 4,
  /** The loop of demon hunts. */
  TASK_CHUMO: 6,
  TASK_HUOYUE: 8,
  TASK_BRANCH: 10,
  TASK_OTHER: 11,
  TASK_XIANSHI: 23,
  TASK_ZZBK: 30,
  TASK_ZSBOSS: 31,
  TASK_GEM: 32,
  TASK_SEVENDAY: 33,
  TASK_WEEK: 35,
  TASK_VIP: 36,
  TASK_SHENQI: 37,
  TASK_FAKE: 38,
  TASK_RICHANG: 39,
  TASK_ZHANLING: 40,
  TASK_RECYCLE: 100,
  TASK_WAKUANG: 101,
} as const;
export type TASK_TYPE = Values<typeof TASK_TYPE>;
