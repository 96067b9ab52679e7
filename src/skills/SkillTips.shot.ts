/**
 * A base id with level 4, enough to fill a skill tooltip.
 */
export default { id: '10010', lv: 4 };
