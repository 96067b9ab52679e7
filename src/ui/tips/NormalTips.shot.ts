export default '<color=#ffac00>元宝</color>\n可在商城中购买物品，也可与其他玩家交易。';
export const money = { content: 'money' };
export const exp = { content: 'exp', maxWidth: 260 };
