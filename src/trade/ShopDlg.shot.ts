/**
 * Parameters for showing the shop: none, or one of three tabs.
 */
export default null;
export const diamonds = { tab: 1 };
export const recharge = { tab: 3 };
export const coins = { tab: 4 };
