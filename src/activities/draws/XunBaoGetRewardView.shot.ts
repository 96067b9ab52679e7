/**
 * Finds for the shot of the result window, as item ids with their counts.
 */
const finds = { 243001: 15, 310005: 8, XL24061: 1, XL30011: 1, XL21002: 1, 251401: 10, 290103: 1 };

/**
 * `Object.entries` lists the whole-number ids first, in ascending order, and then the others as
 * written.
 */
export default {
  items: Object.entries(finds).map(([strValue, intValue]) => ({ strValue, intValue })),
  msg: { intValue: 10, strValue: 'kf_xunbao' },
};
