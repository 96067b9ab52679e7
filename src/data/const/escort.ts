/** The carts that guilds escort: a row of `ActivityData`. */
export const ESCORT = 'hd_kfyb3';
/** Whoever leads a cart on its way: from one of them to the other. */
export const STATIONS: readonly [string, string] = ['6210003', '6210004'];
/** A row of `MonsterData`. */
export const CART = 'B621310';

/** 0: none has been taken, 1: one is under way, 2: all are. */
export const EscortState = { ready: 0, underway: 1, over: 2 } as const;
