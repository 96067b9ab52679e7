/**
 * Sample parameters for offering an item and taking a lot back.
 */
const pills = { id: '210002', realId: '1', count: 20, isBinded: 0 };

export default { type: 1, data: pills };
export const back = { type: 2, data: { item: { id: '210002' }, count: 20 } };
