export default null;
export const power = 1;
export const cultivation = 2;
export const beasts = 3;
