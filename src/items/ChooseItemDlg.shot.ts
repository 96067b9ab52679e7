/**
 * One sample item: an id, a realId and three pieces.
 */
export default { id: '310003', realId: '1', count: 3 };
