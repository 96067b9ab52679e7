/**
 * An empty node with no components or children of its own.
 */
export default () => <node />;
