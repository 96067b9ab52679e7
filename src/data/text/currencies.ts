/** Gold is the diamond currency and money the ingot currency, each with a bound variant. */
export const currencies = {
  common_gold: '钻石',
  common_diamond: '元宝',
  pc_consumegold1: '消耗钻石%s',
  pc_consumegold2: '消耗绑定钻石%s',
  pc_consumemoney1: '消耗元宝%s',
  pc_consumemoney2: '消耗绑定元宝%s',
  pc_consumerongyubi1: '消耗荣誉%s',
  pc_consumebanggong: '消耗帮会贡献%s',
  pc_getlingqi1: '消耗灵气%s',
  pc_getitem: '<color=#00df00>获得：</color>',
  pc_getgold1: '<color=#00df00>获得：</color><color=#ff6000>钻石%s</color>',
  pc_getgold2: '<color=#00df00>获得：</color><color=#ff6000>绑定钻石%s</color>',
  pc_getmoney1: '<color=#00df00>获得：</color><color=#FF9600>元宝%s</color>',
  pc_getmoney2: '<color=#00df00>获得：</color><color=#FF9600>绑定元宝%s</color>',
  pc_getrongyubi1: '<color=#00df00>获得：</color><color=#ffff0d>荣誉%s</color>',
  pc_getlhexp: '<color=#00df00>获得：</color><color=#FF9600>命格经验%s</color>',
  pc_getlingqi: '<color=#00df00>获得：</color><color=#ffff0d>灵气%s</color>',
  pc_juling: '<color=#00df00>聚灵成功</color>',
  pc_getbanggong: '<color=#00df00>获得：</color><color=#ff6000>帮会贡献%s</color>',
  tips_gold:
    '<color=#e78a04>钻石</color>\n拥有非绑钻石：<color=#64EA1A>%s</color>\n拥有绑定钻石：<color=#64EA1A>%s</color>\n游戏内的珍贵货币，通过充值获得。',
  tips_money:
    '<color=#e78a04>元宝</color>\n拥有非绑元宝：<color=#64EA1A>%s</color>\n拥有绑定元宝：<color=#64EA1A>%s</color>\n游戏内主要货币，通过回收装备获得。',
  tips_gold1:
    '<color=#e78a04>钻石</color>\n拥有非绑钻石：<color=#64EA1A>%s</color>\n拥有绑定钻石：<color=#64EA1A>%s</color>',
  exp_tips: '等级:<color=#00ff00>%s级</color>\n当前经验:<color=#00df00>%s</color>\n升级所需经验:%s',
};
