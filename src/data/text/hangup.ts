/** Automatic play while the player is away. */
export const hangup = {
  lixianguaji_panel_show: {
    txt1: '<color=#00FF00>云挂机剩余时长:%s</color><color=#00FF00>云挂机特权将于%s天后过期</color>',
    txt2: '<color=#00FF00>每日8小时，离线也能打装备</color><color=#00FF00>首充30元即可试用7天</color>',
    txt3: '<color=#00FF00>每日8小时，离线也能打装备</color><color=#00FF00>开通立得3000钻石</color>',
    txtget1: '挂机时间:%s',
    txtget2: '击杀怪物数量:%s',
    txtget3: '被击杀次数:%s',
  },
  lixianguaji_guize_title_1: '云挂机规则',
  lixianguaji_guize_title_2: [
    '<color=#F2DF73>离线之后，角色继续在设定的地图上战斗</color>',
    '1.每日的挂机时长请及时领取，过期作废',
    '2.下线10分钟后，角色在设定的挂机地图开始挂机',
    '3.挂机时可能被攻击和击杀，货币不足时无法回城和买药',
    '4.背包已满时挂机结束，角色下线',
    '5.拾取宠物在挂机时继续拾取',
    '6.领取的挂机时长最多累积24小时',
  ].join('\n'),
};
