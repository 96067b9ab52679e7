/**
 * One fixed item record, a stack of 30, as plain data.
 */
export default { id: '224003', realId: '1', count: 30 };
