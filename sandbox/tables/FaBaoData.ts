/** Artifacts. */
import { starsOf } from './ZuoQiData';

export default starsOf({
  look: 'artifact',
  names: ['紫金葫芦', '七宝莲灯', '玲珑宝塔'],
  material: '251603',
  gives: { publicAttackValue: [3, 6], mpValue: 30, baoJiValue: 3, mingZhongValue: 3, hpValue: 20 },
  rate: 'biShaRate',
  columns: ['magics', 'magicsPars'],
  page: 'UIres',
  // Level 0 is falsy and gets the hint about raising stars instead of a chance. From then on the
  // text shows half the level, so level 5 reads 2.5%.
  more: (level, name) => ({
    skilldesc: level
      ? `<color=#FFAC00>必杀一击</color><br/>${name}护主，攻击时有<color=#00FF00>${level / 2}%</color>的几率造成必杀伤害`
      : '升星后，法宝随身护主',
  }),
});
