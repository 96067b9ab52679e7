/**
 * A sample without a `realId` or a "_", so it counts as bound.
 */
export default { id: '290103', count: 1 };
