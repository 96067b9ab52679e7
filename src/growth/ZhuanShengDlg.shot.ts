/**
 * Exports two plain constants, a null default and a `power`.
 */
export default null;
export const power = 1;
