/** What guilds tell their members. */
export const guild = {
  /** Until the leader writes one. */
  hanghui_notice:
    '欢迎来到本帮会！\n1.多为帮会捐献，帮会等级越高，属性加成越多。\n2.同门之间互相扶持，组队共战首领。\n3.长期不上线的成员将被请出帮会。',
  hanghui_quit: '是否确定退出本帮会?\n退出后<color=#FFFC00>%s</color>小时内无法申请进入新帮会',
  hangHui_redbag_record: '今日共抢到<color=#00ffff>%s</color>个红包\n共计<color=#00ffff>%s</color>钻石',
  hanghui_redbox:
    '1.每次发放红包金额最低为100钻石,最高为100000钻石\n2.每次发放红包数量最低为10个,最高为100个\n3.未领取的红包将于24小时退还',
  /** Who calls, and where to. */
  family_zhaojidesc: '< color=#ffcc00>%s</color>召集你前往< color=#1897FE>%s</color>',
  family_zhaoji: '收回(%d)',
  familyShop_desc:
    '1.帮会商店随着帮会等级的提升，将解锁更多的商品<br/>2.每日限购的商品在<color=#00FF00>每日24点刷新购买次数</color> <br/>3.当<color=#00FF00>帮会等级达到4级及以上时</color>后，购买商品将享受折扣，帮会等级越高，折扣力度越大',
  bangpai_txt1:
    "<color=#64EA1A>%s</color><color=#F4DDBD' >捐献了</color> <color=#64EA1A' >%s</color><color=#F4DDBD' >%s</color>",

  // The diary: its entries come as one of these keys and what belongs into the places.
  bangpai_126: '欢迎<color=#FFFFFF>%s</color>加入帮会',
  bangpai_e170: '<color=#FFFFFF>%s</color>捐献<color=#FFFC00>%s</color>%s获得了<color=#FFFC00>%s贡献</color>',
  bangpai_e171: '<color=#FFFFFF>%s</color>被<color=#FFFC00>%s</color>踢出了帮会',
  bangpai_e172: '<color=#FFFFFF>%s</color>已接管大权，成为<color=#FFFC00>新任会长</color>',
  bangpai_e173: '<color=#FFFFFF>%s</color>退出了帮会',
  bangpai_110: '玩家<color=#FFFFFF>%s</color>创建了帮会<color=#FFFC00>%s</color>',
  bangpai_127: '击杀BOSS<color=#FF0000>%s</color>,获得帮会资金<color=#FFFC00>%s</color>',
  bangpai_111: '【%s】<color=#FFFFFF>%s</color>升级帮会到<color=#FFFC00>%s</color>级',
  bangpai_128: '欢迎<color=#FFFC00>%s</color>帮会合并到本帮会！',

  /** To another guild, and from one. */
  hanghui_hebang_tip:
    '您确定要将本帮会合并进<color=#00FF00>%s</color>帮会吗?<br/>合并需要对方会长同意，合并成功后本帮会全部人员<color=#00FF00>职务变为成员</color>,合并后全体成员需要重新登录',
  hanghui_hebang_pop_tip: '您确定要将<color=#00FF00>%s</color>帮会<color=#00FF00>合并进本帮会</color>吗?',
};
