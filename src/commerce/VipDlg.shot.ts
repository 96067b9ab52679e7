export default { tab: 0 };
export const gift = { tab: 0, subtab: 3 };
export const rings = { tab: 1 };
export const sponsors = { tab: 2 };
