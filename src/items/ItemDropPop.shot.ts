/**
 * Supplies one fixed record of twenty unbound items as default export.
 */
export default { id: '210002', realId: '1', count: 20, isBinded: 0 };
