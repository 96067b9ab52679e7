import type { Values } from './values';

/** State of a reward. */
export const ACTIVE_STATUS = { Active_NotGet: 0, Active_CanGet: 1, Active_HasGet: 2 } as const;
export type ACTIVE_STATUS = Values<typeof ACTIVE_STATUS>;

/** Activities that the game names directly. */
export const ACTIVE_IDS = {
  Activity_ZQE_tzhd: 'touzi01',
  Activity_kfhd: 'huodong01',
  Activity_NewMrcz: 'mrcz',
  Activity_CJZL: 'cjzl',
  Activity_KFTH: 'kf_kfth',
  Activity_SC: 'sc',
  Activity_CHUNJIE: 'yy_xcsl',
} as const;
export type ACTIVE_IDS = Values<typeof ACTIVE_IDS>;

/** Features (`SystemOpenData`) that the game names directly. */
export const SYSOPEN_CONST = {
  JZBOSS: 'so_xuanshangBOSS',
  XSJX_ID: 'so_xianshijingxi',
  WEIDUAN: 'so_weiduan',
  XUEMAOWEIXIN: 'so_xuemaowx',
} as const;
export type SYSOPEN_CONST = Values<typeof SYSOPEN_CONST>;
