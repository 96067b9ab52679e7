/**
 * Ways to open the garden window, with tabs and subtabs counted from 0.
 */
export default { tab: 0, subtab: 1 };
export const beasts = '2';
export const realm = { tab: 1 };
export const chests = { tab: 0 };
export const overlord = { tab: 0, subtab: 2 };
