/**
 * Opens the wardrobe dialog at each of its three tabs.
 */
export default { tab: 0 };
export const weapons = { tab: 1 };
export const titles = { tab: 2 };
