import { NET_ATT } from '../data/attr/NetAtt';
import { EventType } from '../kit/EventType';
import { redDots } from '../ui/reddots/rules';
import { NeiGongManager } from './NeiGongManager';
import { ZhuanShengManager } from './ZhuanShengManager';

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
