/** What makes a character grow, and its rules. */
export const growth = {
  split_cost: '<color=#FFE4B2>消耗：</color><color=%s>%s</color><color=#FFE4B2>元宝</color>',
  neigong_info: [
    '1.激活内功后，魔法可以护体；提升内功可增加魔法上限',
    '2.受到其他玩家攻击时，内功护体会消耗魔法，吸收部分伤害',
    '3.受到怪物攻击时，内功护体不会吸收伤害',
    '4.每次吸收的伤害有上限，内功等级越高，上限越高',
    '5.脱离战斗后，魔法会自动恢复',
  ].join('\n'),
  shengshou_coscumetxt1: '<color=%s>%s/%s</color>',
  xiulian_help: [
    '1.击败首领可获得灵气，消耗灵气聚灵可提升角色属性',
    '2.灵气足够聚灵后，需先聚灵才能继续收集灵气',
    '3.五行灵珠全部充满后，突破可获得稀有属性',
  ].join('\n'),
};
