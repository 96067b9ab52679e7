import type { Values } from '../data/const/values';

/** Where a window is drawn, from the bottom to the top. */
export const DialogLayer = { Bottom: 0, Dialog: 1, PopDlg: 2, Top: 3 } as const;
export type DialogLayer = Values<typeof DialogLayer>;

/** Of the windows of one group only one is open; those of the default group leave each other alone. */
export const MuteGroup = { Default: 0, Bag: 1, Role: 2 } as const;
export type MuteGroup = Values<typeof MuteGroup>;

/** From `ToClose` on a window counts as closing. */
export const DialogState = { Init: 0, Loading: 1, Opened: 2, ToClose: 3, Closing: 4, Closed: 5 } as const;
export type DialogState = Values<typeof DialogState>;
