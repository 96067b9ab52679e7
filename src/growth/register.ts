/*
 * Connects the managers of growth with the network and with the red dots, as a side effect of
 * being imported. Server messages are handed by number to the managers, which change the player's
 * data and emit events. The rules for the dots name such events, attributes and materials, and ask
 * the same managers whether a step can be taken. The six lines of looks share one form of rule,
 * while the others are written out.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { EventType } from '../kit/EventType';
import { onSuccess, registerHandlers } from '../net/netFun';
import type { HubDialog } from '../ui/HubDialog';
import { redDots, watch } from '../ui/reddots/rules';
import { NeiGongManager } from './body/NeiGongManager';
import { XiuLianManager } from './body/XiuLianManager';
import type { XunShouZhuPop } from './body/XunShouZhuPop';
import { YiJinFaSuiManager } from './body/YiJinFaSuiManager';
import type { ZhuanShengDlg } from './body/ZhuanShengDlg';
import { ZhuanShengManager } from './body/ZhuanShengManager';
import {
  FaBaoManager,
  FeiJianManager,
  LingChongManager,
  WingManager,
  ZuJiManager,
  ZuoQiManager,
} from './looks/lines';
import { FengHaoManager } from './spirit/FengHaoManager';
import { YuanShenManager } from './spirit/YuanShenManager';

/**
 * Merges these windows into the shared interface by name. The dialogs are imported as types only,
 * so none of their classes is loaded by this.
 */
declare module '../ui/WindowParams' {
  interface Windows {
    WaiGuanDlg: HubDialog;
    YuanShenDlg: HubDialog;
    XunShouZhuPop: XunShouZhuPop;
    ZhuanShengDlg: ZhuanShengDlg;
  }
}

// The functions are handed over without their object. In the look lines they are arrow fields and
// keep their this, which an ordinary method would lose. A request and its answer share a number: a
// mount's next star is asked for with 2197 and told by 2197. Messages bound to reach set the star
// without emitting the line's star event.
registerHandlers(
  onSuccess({
    2196: ZuoQiManager.reach,
    2197: ZuoQiManager.risen,
    2199: ZuoQiManager.changed,
    661: WingManager.reach,
    662: WingManager.risen,
    664: WingManager.changed,
    2241: ZuJiManager.reach,
    2242: ZuJiManager.risen,
    2244: ZuJiManager.changed,
    2321: FaBaoManager.reach,
    2322: FaBaoManager.risen,
    2324: FaBaoManager.changed,
    834: LingChongManager.risen,
    835: LingChongManager.changed,
    1853: FeiJianManager.reach,
    1851: FeiJianManager.risen,
    1852: FeiJianManager.changed,
    2261: YiJinFaSuiManager.tried,
    1501: FengHaoManager.risen,
    1502: YuanShenManager.risen,
  }),
);

const lines = [ZuoQiManager, WingManager, ZuJiManager, FaBaoManager, LingChongManager, FeiJianManager];
// The dot's name comes from the line, so a new line needs only an entry in the list above.
for (const manager of lines) {
  const { dot, system, starEvent } = manager.line;
  redDots({
    [dot]: {
      system,
      // Wrapped in a function, because materials and canRise are ordinary methods of LookLine and
      // need their manager as this.
      materials: () => manager.materials(),
      events: [starEvent],
      isOn: () => manager.canRise(),
      prompt: system,
    },
  });
}

// The attributes must cover what isOn compares. For fenghao these are the level and the money,
// beside the materials.
redDots({
  zhuansheng: {
    system: 'so_zhuansheng',
    attrs: [NET_ATT.net_level, NET_ATT.net_zslevel, NET_ATT.zhuansheng_star],
    materials: ZhuanShengManager.materials,
    isOn: ZhuanShengManager.canRise,
    prompt: 'so_zhuansheng',
  },
  xiulian: {
    system: 'so_xiulian',
    attrs: [NET_ATT.attr_ling_count, NET_ATT.attr_xiulian_lv],
    // True whatever the item, so no list of materials is needed here.
    items: () => true,
    events: [EventType.SET_CHANGE],
    isOn: XiuLianManager.canRise,
    prompt: 'so_xiulian',
    tell: XiuLianManager.gatherByItself,
  },
  yuanshen: {
    system: 'so_yuanshen',
    attrs: [NET_ATT.net_zslevel],
    materials: YuanShenManager.materials,
    events: [EventType.YUANSHEN_UPGRADE],
    isOn: YuanShenManager.canRise,
    prompt: 'so_yuanshen',
  },
  fenghao: {
    system: 'so_fenghao',
    attrs: [NET_ATT.net_level, NET_ATT.attr_money, NET_ATT.attr_bind_money],
    materials: FengHaoManager.materials,
    events: [EventType.FENGHAO_UPGRADE],
    isOn: FengHaoManager.canRise,
    prompt: 'so_fenghao',
  },
  neigong: {
    system: 'so_neigong',
    materials: NeiGongManager.materials,
    events: [EventType.NEI_GONG_LV_CHANGE],
    isOn: NeiGongManager.canRise,
  },
});

watch({
  attrs: [NET_ATT.attr_money, NET_ATT.attr_bind_money],
  materials: YiJinFaSuiManager.materials,
  events: [EventType.YJFS_LV_CHANGE],
  // One entry in what ready returns is enough.
  isOn: () => YiJinFaSuiManager.ready().size > 0,
  prompt: 'so_yijinfasui',
});
