import { NET_ATT } from '../data/attr/NetAtt';
import { redDots } from '../ui/reddots/rules';
import { ZhuanShengManager } from './ZhuanShengManager';

redDots({
  zhuansheng: {
    system: 'so_zhuansheng',
    attrs: [NET_ATT.net_level, NET_ATT.net_zslevel, NET_ATT.zhuansheng_star],
    materials: ZhuanShengManager.materials,
    isOn: ZhuanShengManager.canRise,
    prompt: 'so_zhuansheng',
  },
});
