/**
 * An offer for the buying dialog, sold at 38 instead of 40.
 */
const data = { itemId: '243003', count: 5, money: 40, needLv: 2, everyCount: 20, liftCount: null };
export default { data, price: 38, canbuycount: 20 };
