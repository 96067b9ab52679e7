/**
 * A capture at 9 of 15 seconds, dimmed because intValue2 is 0.
 */
export default { strValue: '凌霄阁', intValue: 9, intValue2: 0, intValue3: 1 };
