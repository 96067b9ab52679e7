/**
 * A stack without a `realId`; the tooltip's cell shows no count.
 */
export default { id: '210001', count: 20 };
