/** Territories, sea raid and siege. */
export const battlefields = {
  lingtu_1: '楼兰城',
  lingtu_2: '桃花谷',
  lingtu_3: '烈焰岛',
  lingtu_4: '寒霜岭',
  haidao_1: '<color=#a5906f>今日宝箱采集剩余次数：</color><color=#00ff00>%s</color>',
  haidao_2: '<color=#a5906f>今日首领剩余击杀次数：</color><color=#00ff00>%s</color>',
  haidao_3: '<color=#a5906f>今日主宰剩余击杀次数：</color><color=#00ff00>%s</color>',
  /** The siege rules: twelve pages in one text. */
  pc_vkrb_1: '<color=#F2DF73>【战前准备】</color>\n',
  pc_vkrb_2: '<color=#FFE4B2>只有<color=#3da6fb>帮会成员</color>可以进入战场，请提前加入帮会。</color>\n',
  pc_vkrb_3: '<color=#F2DF73>【开启时间】</color>\n',
  pc_vkrb_4:
    '<color=#FFE4B2>首次于开服或合服<color=#64EA1A>第4天</color>开启，之后每周六<color=#64EA1A>20:15-21:00</color>开启（本服见下方说明）。</color>\n',
  pc_vkrb_5: '<color=#F2DF73>【战斗规则】</color>\n',
  pc_vkrb_6:
    '<color=#FFE4B2>1.进入战场后在安全区准备<color=#64EA1A>60秒</color>，随后屏障消失，战斗开始。\n2.首个进入内城的帮会占领内城，清除内城中该帮会的全部成员即可<color=#FBE047>接管内城</color>。\n3.活动结束时占领内城的帮会获胜。\n4.本帮会成员显示为<color=#3da6fb>蓝名</color>，其他玩家显示为红名。</color>\n',
  pc_vkrb_7: '<color=#F2DF73>【胜方奖励】</color>\n',
  pc_vkrb_8:
    '<color=#FFE4B2>获胜帮会成员获得<color=#ae00ff>胜方奖励</color>，会长获得称号<color=#ae00ff>青岳霸主</color>。</color>\n',
  pc_vkrb_9: '<color=#F2DF73>【败方奖励】</color>\n',
  pc_vkrb_10: '<color=#FFE4B2>其他参战帮会成员获得<color=#FBE047>参与奖励</color>。</color>\n',
  pc_vkrb_11: '<color=#F2DF73>【温馨提示】</color>\n',
  pc_vkrb_12:
    '<color=#FFE4B2>1.在战场中停留至少<color=#64EA1A>5分钟</color>才能获得奖励。\n2.奖励将通过<color=#3da6fb>邮件</color>发放。</color>',
  /** Siege titles. */
  pc_vkrb_29: '青岳霸主',
  pc_vkrb_30: '征东将军',
  pc_vkrb_31: '征西将军',
  pc_vkrb_32: '征南将军',
  pc_vkrb_33: '征北将军',
};
