export default null;
export const members = { tab: 1 };
export const list = { tab: 5 };
