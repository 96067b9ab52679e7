export default null;
export const diamonds = { tab: 1 };
