/**
 * Exports null by default and holds no data of its own.
 */
export default null;
