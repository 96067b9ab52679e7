/**
 * Colour-tagged prompts and rules for recharge events and a paid pass; `%s` takes the amount.
 */
export const activities = {
  hefu_czhl_info: '<color=#FFFFFF>今日再实充<color=#FF0000>%s元</color>即可领取奖励</color>',
  hefu_czhl_success: '<color=#00ff00>充值成功，领取豪华大礼</color>',
  active_buy_zhanling: '<color=#FFFFFF>是否花费<color=#00FF00>%s钻石</color>，购买高级战令!</color>',
  mrcz_title_2:
    '1.真实充值任意金额累计一定天数可获得累计奖励。\n2.领取完全部奖励后，次日会开启新一轮活动。\n',
};
