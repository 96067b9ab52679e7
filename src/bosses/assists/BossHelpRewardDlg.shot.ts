/**
 * Sample in the short form: one item with its count.
 */
export default { itemId: '280601', count: 500 };
