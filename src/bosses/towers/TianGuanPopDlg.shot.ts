/**
 * Three states of the window: a prize, no data, and a prize with isSet 0.
 */
export default { items: { strValue: '261005', intValue: 1 }, isSet: 1 };
export const first = null;
export const over = { items: { strValue: '264006', intValue: 1 }, isSet: 0 };
