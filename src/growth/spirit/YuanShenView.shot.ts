/**
 * Exports null as its default and does nothing else.
 */
export default null;
