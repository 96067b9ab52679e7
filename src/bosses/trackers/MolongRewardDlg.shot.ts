/**
 * A number, so the dialog takes it for a map level.
 */
export default 5;
