/**
 * Sample parameters for the bid and purchase forms, sharing one lot.
 */
const data = {
  id: '1',
  item: { id: 'E6001' },
  count: 1,
  sellType: 1,
  jingpaijia: 160_000,
  buyNew: 320_000,
  endTime: 0,
  whoSell: '',
  jingpaitype: 1,
};
export default { type: 1, data };
export const now = { type: 2, data };
