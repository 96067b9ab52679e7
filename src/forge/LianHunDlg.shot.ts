/**
 * Exports a default of null and nothing else.
 */
export default null;
