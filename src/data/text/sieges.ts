/**
 * Builds the rule pages and short lines for the events that guilds and servers fight over. Small
 * helpers wrap titles, bodies and highlights in colour tags, and they run once, while the module
 * loads, so the exported object holds finished strings. Only the `%s` and `%d` places stay open,
 * to be filled when a text is shown. Entries differ in shape: plain strings, arrays of lines,
 * pairs of label and value, and records whose keys each hold one page. Whoever changes an entry
 * has to keep its shape, since a reader of an array cannot take a joined string.
 */
const head = (title: string) => `<color=#F2DF73>【${title}】</color>\n`;
/**
 * Puts the heading on a line of its own and all the lines below it inside one colour tag. The
 * result ends with a newline after the closing tag, so sections can be chained with a bare `+`, as
 * `lingtu1` does with `evening`; without it the next heading would run on behind the last rule.
 * With '加入帮会' as its only line the body is `<color=#FFE4B2>加入帮会</color>` and a newline. Numbers
 * such as "1." belong to the lines themselves, so a rule put in between means renumbering those
 * after it by hand.
 */
const part = (title: string, ...lines: string[]) =>
  `${head(title)}<color=#FFE4B2>${lines.join('\n')}</color>\n`;
/**
 * Marks a few words within a line of `part`, so its tag pair nests inside the body's colour and
 * must close itself. `达到${green('15转')}` becomes `达到<color=#64EA1A>15转</color>`. Like the other
 * helpers it has to stand above `sieges`: a `const` arrow function cannot be called before its
 * line has run, and the object calls it while it is being built.
 */
const green = (text: string) => `<color=#64EA1A>${text}</color>`;
/** Usual hours. Beside the rules stands what the operator's own table says of his. */
const evening = (days: string) => part('开启时间', `${days}${green('20:15-21:00')}（本服见下方说明）`);

/**
 * One string shared by `kf_server_desc`, `duoqizhan2`, `kuafushabake2` and `sixtower2`, so an edit
 * shows in all four. It carries no colour tags and no newline at its end, unlike the result of
 * `part`. The matching rule is worded again in `kfboss2`, which does not read this constant and
 * has to be changed along with it.
 */
const serverLevels = [
  '1.跨服活动按服务器等级匹配，目前所有服务器进入同一战场',
  '2.服务器等级每日零点提升1级，与活动胜负无关',
].join('\n');

/** What guilds and servers fight over: rules and lines of the events. */
export const sieges = {
  bayedating_title1: '青岳争霸',
  bayedating_title2: '杀戮之塔',
  bayedating_title3: '领土争夺战',
  bayedating_title4: '跨服夺旗战',
  bayedating_title5: '跨服远征',
  bayedating_title6: '跨服青岳战',

  kf_server_title: '服务器等级',
  kf_server_desc: serverLevels,
  duoqizhan1: '跨服夺旗战说明',
  duoqizhan2: serverLevels,
  kuafushabake1: '服务器等级说明',
  kuafushabake2: serverLevels,

  // The imperial city
  gongsha_att1: [
    ['生命值：', '4000'],
    ['攻    击：', '500-500'],
    ['防    御：', '100-100'],
  ],
  gongsha_att2: [
    ['生命值：', '2400'],
    ['攻    击：', '300-300'],
    ['防    御：', '60-60'],
  ],
  juanxianrank_txt1: '%s<color=#00ff00>(%s上榜)</color>',
  juanxianrank_magictxt2: '<color=#FFF100>%s钻石:</color><color=#00FF00>%s</color>',
  juanxianrank_magictxt3: '<color=#A5906F>%s钻石: %s</color>',
  juanxianrank_desc2: '永久激活：累计捐献达到以上金额将获得永久属性，不受青岳争霸影响',
  juanxianrank_desc: [
    '1.捐献非绑定钻石，按本期捐献数量排名',
    '2.全部捐献注入本期奖池，本期结束时，奖池的一半由青岳争霸获胜帮会中停留满5分钟的成员平分',
    '3.每期结束后，榜单与本期捐献清空，排名属性随之消失',
    '4.累计捐献获得的永久属性不会消失',
    '5.每次最少捐献100钻石，本期满1000钻石方可上榜',
    '6.捐献钻石可同时获得混沌神石',
  ].join('\n'),

  // The territories
  lingtu_pc1: '占领帮会：%s',
  lingtu_pc2: '占领帮会：无归属',
  lingtu_sys_desc: {
    lingtu1: part('参与条件', `达到${green('15转')}并加入帮会`) + evening('每周三'),
    lingtu2: part(
      '战斗规则',
      '1.战场分为楼兰城、桃花谷、烈焰岛、寒霜岭四块领土，每块领土有三至四座祭坛',
      `2.占领一块领土的${green('全部祭坛')}即占领该领土`,
      `3.楼兰城在开战${green('15分钟')}后开启，其余祭坛全部被占领时提前开启，届时地图上标出信使，可送人回营`,
      `4.战场内每${green('10秒')}获得30荣誉；帮会每占领一块外围领土提升至${green('1.3倍')}，占领楼兰城提升至${green('1.5倍')}，倍数相乘`,
      '5.战场内无法传送，死亡没有惩罚',
    ),
    lingtu3:
      part(
        '祭坛规则',
        '1.每次攻击对祭坛造成固定伤害，最后一击的帮会占领祭坛',
        '2.脱离战斗后，祭坛会快速恢复',
        '3.占领者可借祭坛施放三种祭坛技能：治疗、护盾与天雷',
      ) + part('领土奖励', '活动结束后，占领领土的帮会中，参战成员将通过邮件获得领土奖励'),
  },

  // The city of all servers
  txt_sbk_pop1: '您的帮会还未报名参加跨服青岳战，请通知会长前来报名！',
  txt_sbk_pop2: '您的帮会未创建或加入任何联盟，请前往查看！',
  kuafushabake_sys_desc: {
    kfsbk1:
      part('参与条件', '加入已报名的帮会') +
      part(
        '报名与联盟',
        `每周日${green('11:00-20:00')}，会长与副会长可在跨服远征地图的攻城使处报名、创建和加入联盟`,
      ) +
      evening('每周日'),
    kfsbk2: part(
      '战斗规则',
      `1.进入战场后准备${green('60秒')}，随后屏障消失，战斗开始`,
      '2.首个进入内城的联盟占领内城，清除内城中该联盟的全部成员即可接管',
      '3.活动结束时，占领内城的联盟中剩余人数最多的帮会获胜',
    ),
    kfsbk3: part(
      '活动奖励',
      '1.获胜帮会成员获得胜方奖励，其他参战成员获得参与奖励',
      `2.在战场中停留至少${green('5分钟')}才能获得奖励，奖励通过邮件发放`,
    ),
  },
  txt_kfsbk_desc_npc: [
    '1.每周日11:00起可在跨服远征地图报名',
    '2.会长与副会长可报名、创建与管理联盟',
    '3.周日20:00报名截止，联盟操作同时结束',
    '4.周日20:15战场开启，可由此进入',
    '5.战场内默认为联盟攻击模式',
    '6.占领内城的联盟中，内城人数最多的帮会获胜',
  ],
  txt_sbk_desc_lm: [
    '1.只有报名的帮会可创建和申请联盟',
    '2.联盟操作到当日20:00结束',
    '3.联盟内总帮会数最多为3个',
    '4.战场里内城归属以联盟为单位占领',
    '5.活动结束时，归属联盟内城中剩余人数最多的帮会为最终获胜帮会',
  ],

  // The war for flags
  dqz_track_txt1: '<color=#FFDF00>我的积分达标:<color=%s>%s/%s</color></color>',
  dqz_track_txt2: '<color=#00ff00>您的个人达标奖励已领完</color>',
  dqz_bangpai_info: '<color=#00ff00>正在抢夺帮会：%s </color>',
  dqz_sys_desc: {
    dqz1: part('参与条件', `达到${green('15转')}并加入帮会`) + evening('每周二、周五'),
    dqz2: part(
      '战斗规则',
      '1.打开小地图可查看战旗的位置，停留在战旗的光圈内即可夺旗',
      `2.夺旗需要${green('15秒')}，光圈内有其他帮会成员时暂停，先进入者优先；死亡或离开光圈即中断`,
      '3.战场内每隔一段时间获得积分，帮会每持有一面战旗额外获得积分，中央战旗最多',
      '4.击杀与助攻也可获得积分',
      '5.战场内无法传送，死亡没有惩罚',
    ),
    dqz3: part(
      '活动奖励',
      '1.个人积分达标可领取荣誉',
      '2.活动结束后按帮会排名，参战成员获得荣誉',
      '3.第一名帮会的会长与成员获得专属称号',
    ),
  },

  // The expedition, and the carts that guilds escort there
  kfboss_sys_desc: {
    kfboss1:
      part('参与条件', `开服第${green('7天')}，或达到${green('1转')}`) +
      evening('每日') +
      part(
        '活动规则',
        '1.各服英雄同赴远征，击败地图中的首领',
        '2.首领的掉落归造成伤害最高者所有',
        '3.两位魁首稍后现身：一位在开启两分钟后，一位在其余首领全部倒下后',
      ),
    kfboss2: part('匹配规则', '按服务器等级匹配，目前所有服务器进入同一张地图'),
    kfboss3: part('掉落规则', '首领掉落的装备品阶固定，不随服务器等级变化'),
  },
  yabiao_txt1: '<color=%s>%d</color><color=#FFFFFF>/%s</color>',

  // The secret realm
  kuafumijing_sys_desc: {
    kfmj1:
      part('参与条件', '加入帮会') +
      evening('每日') +
      part(
        '进入规则',
        '1.进入与复活时，随机出现在四处安全区之一',
        '2.秘境内默认为帮会攻击模式，没有帮会的玩家无法进入',
      ),
    kfmj2: part(
      '活动规则',
      `1.首领分阶段出现：先是${green('四凶兽')}，再是${green('四守护')}，最后是${green('秘境之主')}`,
      `2.每${green('5分钟')}出现20个宝箱`,
      '3.在秘境中死亡不掉落物品，击杀玩家不增加罪恶值',
    ),
    kfmj3: part(
      '积分与奖励',
      '1.击败首领、开启宝箱可获得积分，积分可在秘境使者处兑换荣誉',
      '2.累计积分越高，兑换比例越低，超过15000后降至最低',
      '3.首领的掉落归造成伤害最高者所有',
      `4.每场活动每人最多开启${green('10个')}宝箱`,
    ),
  },
  kuafumijing_leave: '您有%s积分尚未兑换，活动结束时将清空。',
  kuafumijing_npc_desc: [
    '击败首领、开启宝箱可获得积分，积分可在此兑换荣誉。',
    `累计积分${green('5000')}以内，每10积分兑换${green('10荣誉')}`,
    `累计积分${green('5000-15000')}，每10积分兑换${green('5荣誉')}`,
    `累计积分${green('15000')}以上，每10积分兑换${green('2荣誉')}`,
    '活动结束后，未兑换的积分将清空。',
  ].join('\n'),
  kuafunpc_desc:
    '<color=#FFFFFF>( 当前积分：<color=#64EA1A>%d</color> 已兑换荣誉：< color=#64EA1A>%d</color> )</color>',
  pc_getMjJf: '<color=#00df00>获得：</color><color=#ffff0d>积分%d</color>',

  // The tower of six floors
  sixtower1: '杀戮之塔说明',
  sixtower2: serverLevels,
  sixtower3: '战神赐福:膜拜神像可获得1000荣誉',
  txt_sys_desc: {
    sixtower1:
      part('参与条件', `达到${green('70级')}`) +
      evening('每周一、周四') +
      part(
        '战斗规则',
        `1.塔高${green('六层')}，各自为战`,
        '2.每层定时结算，达到击杀要求者登上一层',
        '3.顶层争夺三大称号：击败称号持有者即可夺取',
      ),
    sixtower2: part('注意事项', '1.塔内无法传送，死亡没有惩罚', '2.登上新的一层后，击杀数重新计算'),
    sixtower3: part(
      '活动奖励',
      `1.塔内每${green('10秒')}获得荣誉，层数越高，荣誉越多`,
      `2.活动结束时，三大称号归其持有者所有，直到下一场活动`,
    ),
  },
};
