/**
 * Parameters for showing the auction window: none, or a tab number.
 */
export default null;
export const bids = { tab: 2 };
export const shelf = { tab: 3 };
