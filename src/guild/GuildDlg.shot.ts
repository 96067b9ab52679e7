/**
 * The default shot passes nothing; the others name a tab.
 */
export default null;
export const members = { tab: 1 };
export const activities = { tab: 2 };
export const skills = { tab: 3 };
export const shop = { tab: 4 };
export const list = { tab: 5 };
