/** A window, though its name is that of a panel. */
export default null;
