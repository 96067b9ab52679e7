/** The tower of gems with its die and its wheel, and the vault of heaven. */
export const towers = {
  baoshita_info: [
    '1.宝石塔共100层，击败各层守卫与首领可获得宝石',
    '2.每日可免费掷骰5次，点数决定登上几层',
    '3.第50层藏着神秘转盘，可额外获得更多宝石',
    '4.免费次数用完后，掷骰需消耗钻石；转盘先消耗元宝，再消耗钻石。价格随次数递增，每日0点重置',
    '5.到达100层后，再次入塔将从第1层重新开始',
    '6.开放时间：全天',
  ].join('\n'),
  baoshita_shaizitxt1: '<color=#ffFFff> 剩余免费次数：<color=#00ff00> %s </color> </color>',
  baoshita_shaizitxt5: '<color=#FFFFFF>是否花费<color=#00FF00>%s钻石</color>，摇动骰子!</color>',
  baoshita_shaizitxt6: '达到50层，会遇到神秘转盘，额外获得更多宝石。达到100层后，可重复爬塔。',
  baoshi_zhuapan: ['1.每次必中，抽中后移出转盘', '2.抽奖花费随次数递增', '3.每日0点或通关100层后重置'].join(
    '\n',
  ),

  tianguan_1: '再挑战%s次可获得所有大奖',
  tianguan_3: '您今日已经通关，点击确定离开地图',
  tianguan_5: '今日已全部领取',
  tianguan_6: [
    '1.宝库共18层，击败守卫必得一件大奖',
    '2.进入每层需消耗天宫钥匙或钻石',
    '3.奖励与进度每日0点重置',
  ].join('\n'),
  /** The floor. */
  tianguan_enter_desc: '是否前往天宫宝库第<color=#00FF00>%d</color>层?',
  tianguan_setOne_desc:
    '恭喜您今日已经全部通关,<color=#00FF00>宝库进度已重置</color><br/>点击确定从<color=#00FF00>第一层</color>开始重新挑战',
};
