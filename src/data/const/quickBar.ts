import type { Values } from './values';

/** What a quick-bar cell holds. */
export const CellType = { ITEM_CELL: 1, SKILL_CELL: 2 } as const;
export type CellType = Values<typeof CellType>;

/** Background of a quick-bar cell. */
export const QUICK_CELL_BG = { QUICK_1: 0, QUICK_2: 1 } as const;
export type QUICK_CELL_BG = Values<typeof QUICK_CELL_BG>;

/** Frame names of these backgrounds. */
export const CELL_URL_NAME = { QUICK_1: 'mainui_gongnengbg', QUICK_2: 'mainui_itembg' } as const;

/** Shape of a cool-down mask. */
export const CDMaskBG = { Square: 0, Circle: 1 } as const;
export type CDMaskBG = Values<typeof CDMaskBG>;

/** The keys of the first twelve cells; letters and digits have their character's code. */
export const QUICK_KEY: readonly { readonly keyCode: number; readonly keyName: string }[] = Array.from(
  'QWERTY123456',
  (keyName) => ({ keyCode: keyName.charCodeAt(0), keyName }),
);
