import { NET_ATT } from '../data/attr/NetAtt';
import { EventType } from '../kit/EventType';
import { onSuccess, registerHandlers } from '../net/netFun';
import { redDots } from '../ui/reddots/rules';
import {
  FaBaoManager,
  FeiJianManager,
  LingChongManager,
  WingManager,
  ZuJiManager,
  ZuoQiManager,
} from './looks/lines';
import { NeiGongManager } from './NeiGongManager';
import { ZhuanShengManager } from './ZhuanShengManager';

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
  }),
);

const lines = [ZuoQiManager, WingManager, ZuJiManager, FaBaoManager, LingChongManager, FeiJianManager];
for (const manager of lines) {
  const { dot, system, starEvent } = manager.line;
  redDots({
    [dot]: {
      system,
      materials: () => manager.materials(),
      events: [starEvent],
      isOn: () => manager.canRise(),
      prompt: system,
    },
  });
}

redDots({
  zhuansheng: {
    system: 'so_zhuansheng',
    attrs: [NET_ATT.net_level, NET_ATT.net_zslevel, NET_ATT.zhuansheng_star],
    materials: ZhuanShengManager.materials,
    isOn: ZhuanShengManager.canRise,
    prompt: 'so_zhuansheng',
  },
  neigong: {
    system: 'so_neigong',
    materials: NeiGongManager.materials,
    events: [EventType.NEI_GONG_LV_CHANGE],
    isOn: NeiGongManager.canRise,
  },
});
