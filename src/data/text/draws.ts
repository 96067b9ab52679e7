export const draws = {
  hefu_xyzp1: '<color=#fff100>再实充<color=#00ff00>%s元</color>可获得一次抽奖机会</color>',
  hefu_xyzp2: '<color=#dfcaa4>剩余抽奖次数：</color><color=#00ff00>%s</color>',
  /** The colour without its number sign, and the cost. */
  hefu_xyzp3: '<color=#dfcaa4>消耗：</color><color=#%s>%s钻石</color>',
  hefu_xyzp4: '剩余次数不足',

  yyzhuanpan_title_2:
    '1.活动期间每真实充值200000钻石，可获得1次抽奖机会，最多10次。\n2.奖励不会重复，抽满10次即可获得全部奖励。\n',
  yyzhuanpan_tishi:
    '<color=#FFFFFF>再充值<color=#00FF00>%s</color>钻石\n即可获得<color=#00FF00>1</color>次抽奖机会</color>',
  yyzhuanpan_overtext: '<color=#ff0000>已获得全部抽奖次数</color>',

  /** Price, what is bought and how many, what comes with it and how many. */
  xunbao_desc1:
    ' 是否花费<color=#64EA1A>%d钻石</color>，购买<color=#64EA1A>%s*%s</color>？<br/>    购买后赠送<color=#ff6000>%s*%s</color>，并自动寻宝',
  xunbao_desc2: '<color=#ffff0d>%s</color>获得:%s',
  xunbao_info_title: '寻龙探宝概率说明',
  xunbao_info_txt:
    '元宝36%,混沌神石28%,21-30转装备20%,<br/>羽毛4%,战功令牌4%,疾风石4%,<br/>31-36转首饰1%,31-33兵甲1%,<br/>大奖2%,<br/>2888次内必定获得全部超级大奖',
  xunbao_recycle_grade: ['1-25转装备', '1-30转装备', '1-35转装备', '1-40转装备'],
};
