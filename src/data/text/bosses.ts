/** Bosses, their maps and what is done there. */
export const bosses = {
  /** Chance and gain. */
  worldboss_guwu:
    '<color=#FFFFFF>每次鼓舞花费<color=#00FF00>50000元宝</color>，<color=#00FF00>%s</color>概率增加<color=#00FF00>%s</color>攻击，\n是否立即鼓舞?</color>',
  /** Price in diamonds and challenges. */
  kuafu_buy_bosscount:
    '<color=#FFFFFF>是否花费<color=#00FF00>%s钻石</color>，购买<color=#00FF00>%s</color>次挑战次数!</color>',
  kuafu_reward_bagua1: '每次协助可获得%s荣誉',
  kuafu_bgxz_bagua: '我在<color=#00FF00>%s</color>需要协助',
  fuliboss_title_2: [
    '1.提升等级可以挑战更高等级的BOSS',
    '2.获得BOSS归属的玩家可以获得归属掉落钻石奖励',
    '3.协助同帮会的玩家拿到归属奖励，自己可获得协助钻石奖励',
    '4.归属奖励有次数限制，协助奖励有钻石上限，每日0点刷新',
    '5.福利广场里死亡不增加罪恶值，不掉落装备',
  ].join('\n'),
  familyBoss_desc: [
    '1.击败首领可提升地图等级，地图等级越高，首领掉落越好',
    '2.首领的掉落归伤害最高的帮会所有，同帮会成员均可拾取',
    '3.参与击败首领的成员，可通过邮件获得参与奖励，每日限3次',
    '4.首领被击败后，每隔一段时间重新出现',
    '5.帮会首领每日定时降临，请留意帮会公告',
    '6.地图内可与其他帮会的玩家自由战斗',
  ].join('\n'),
  active_jiqingzhandian: [
    '1.停留在活动地图内，每5秒可获得一次奖励',
    '2.每次必得绑定元宝，还有机会获得混沌神石',
    '3.地图内有2倍、3倍、4倍奖励区域，站在其中奖励翻倍',
    '4.每个倍率点同一时间只能由一名玩家占据',
    '5.每次停留5分钟，每日限3次',
  ].join('\n'),
};
