/**
 * Holds only constants: a null default and two numbers.
 */
export default null;
export const nobility = 1;
export const fate = 2;
