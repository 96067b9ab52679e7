/** The menu on another player, guild titles and rankings. */
export const players = {
  Player_Tips_Look: '查看信息',
  Player_Tips_Chat: '私 聊',
  Player_Tips_Trad: '交 易',
  Player_Tips_AddFriend: '加为好友',
  btn_team: '组 队',
  Player_Tips_Out: '加入黑名单',
  Player_Tips_Leader: '移交队长',
  Player_Tips_Out_Team: '踢出队伍',
  btn_applyfamily: '加入帮会',
  btn_viewpos: '查看位置',
  btn_copyname: '复制名称',
  Player_Tips_ChangeTo: '调整职位',
  Player_Tips_Out_Family: '踢出帮会',
  Player_Tips_Hz: '会 长',
  Player_Tips_Fhz: '副会长',
  Player_Tips_Zl: '长 老',
  Player_Tips_Cy: '成 员',
  Player_Tips_Inv_Family: '邀请入会',
  Player_Tips_UNSPEAK: '禁 言',
  Player_Tips_ZyHz: '转移会长',
  Player_Tips_TanHe: '弹 劾',
  hanghui_tanhe: '是否消耗<color=#FFFC00>%s钻石</color>弹劾会长,弹劾成功您将成为新会长',
  /** Who, an empty place, and the title. */
  pc_bangpai99: '<color=#FF9600>%s</color>被<color=#FF9600>%s</color>任命为<color=#FF9600>%s</color>',
  outblackdesc: '%s已被您移出黑名单',
  /** By title number. */
  familyTitle: ['', '会长', '副会长', '长老', '成员'] as readonly string[],
  /** The same on the head display, where 0 stands for all. */
  hangHuiTitle: ['全部', '会长', '副会长', '长老', '成员'] as readonly string[],
  /** Behind the title of whose guild holds the siege city. */
  gongsha_title: '（青岳）',
  mylv: '我的排名：',
  rank_out: '您的排名在50名以外',
  rank_out_1: '您的排名在100名以外',
  rank_2:
    '1.等级榜排行根据玩家的等级由高到低进行排名\n2.战力榜根据玩家的攻击属性由高到低进行排名\n3.元神榜根据元神阶数由高到低进行排名\n4.玩家等级相同时优先到达的玩家排名靠前',
};
