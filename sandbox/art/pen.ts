/** The pen of the interface's pictures draws the world, too. */
export * from '../../resources/images/pen';
