export default { tab: 1 };
export const land = { tab: 3 };
export const flags = { tab: 4 };
export const league = { tab: 5 };
