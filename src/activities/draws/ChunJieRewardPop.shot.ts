/**
 * One entry of two numbers, as data for the shot.
 */
export default [{ intValue: 2, intValue2: 4 }];
