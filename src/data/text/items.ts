/** Item tooltips, the auction and donations. */
export const items = {
  txt_tips_bing_1: '已绑定',
  txt_tips_bing_2: '未绑定',
  txt_tips_paimai: '可拍卖',
  txt_tips_recycle: '可回收',
  txt_tips_decompose: '可分解',
  txt_tips_usenum1: '终生使用次数上限：%s/%s',
  com_tips4: '<color=%s>已存入经验：%s/%s</color><br/>',
  /** By equipment slot. */
  placenames: [
    '武器',
    '衣服',
    '头盔',
    '项链',
    '手镯',
    '护腕',
    '戒指',
    '指环',
    '腰带',
    '鞋子',
  ] as readonly string[],
  /** By main type. */
  item_types: { 26: '主宰装备' } as Readonly<Record<number, string | undefined>>,
  /** Of a made item: source, maker, time. */
  equip_source: ['来源：NPC制造', '作者：', '时间：'] as readonly string[],
  /** Of a dropped item: map, monster, killer, time. */
  equip_source_1: ['地图：', '怪物：', '击杀：', '时间：'] as readonly string[],
  fashion_tips_1: '使用后可<color=#00ff00>%s</color>激活时装：<color=#00ff00>%s</color>',
  fashion_tips_2: '使用后可<color=#00ff00>%s</color>激活幻武：<color=#00ff00>%s</color>',
  fashion_tips_3: '使用后可<color=#00ff00>%s</color>激活称号：<color=#00ff00>%s</color>',
  auction_1: '已过期',
  auction_2: '寄售货架(%s/%s)',
  auction_4: '非可拍卖物品',
  donate_tips: '将16转至35转的装备投入可获得积分，等阶越高积分越多',
  donate_help:
    '1.捐献16转至35转的装备可获得捐献积分\n2.捐献装备等级越高，积分越多，武器衣服的积分高于首饰积分',
};
