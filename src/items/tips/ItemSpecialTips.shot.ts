/**
 * A sample without a `realId`, so its "_"-free id makes it bound.
 */
export default { id: '340103', count: 1 };
