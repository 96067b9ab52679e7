/**
 * Holds a single number, 1200, as its default export.
 */
export default 1200;
