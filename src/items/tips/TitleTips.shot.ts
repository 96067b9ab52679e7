/**
 * A sample without a `realId`, whose "_" makes it count as unbound.
 */
export default { id: '_290001', count: 1, validTime: 302_400_000 };
