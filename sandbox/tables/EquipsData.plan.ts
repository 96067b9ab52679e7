/** Equipment that comes with the plan's packs, in a container of its own. */
import type { TableProgram } from '../tables';

/**
 * The order of rows matters: position sets putSpace and both amounts, so the fourth piece has
 * place 3, 800 of its own attribute and 4000 hpValue.
 */
const PIECES = [
  ['赤霄剑', 'cinnabar-sword', '每次攻击有10%几率追加一道剑气', 'pAttackValue'],
  ['玄龟盾', 'jade-armour', '生命低于30%时获得3秒护体，每30秒一次', 'pDefenseValue'],
  ['凌云杖', 'azure-staff', '击败首领后恢复全部生命', 'hpValue'],
  ['乾坤钺', 'violet-ring', '对首领造成的伤害提高10%', 'baoJiValue'],
] as const;

/**
 * Ids count from 1, XB1 to XB4; a row inserted before others shifts their ids.
 */
export const PLAN = PIECES.map((_, i) => `XB${i + 1}`);

export default {
  rows: PIECES.map(([name, iconId, tipsskill, attribute], i) => ({
    itemId: PLAN[i]!,
    name,
    quality: 6,
    itemLv: 1,
    iconId,
    type_str: '玄兵',
    typeMain: 4,
    putSpace: i,
    otherIndex: [29],
    needLv: 1,
    classify: '10',
    discard: 0,
    mainAttr_0: attribute,
    mainAttr_0Pars: [200 * (i + 1)],
    mainAttr_1: 'hpValue',
    mainAttr_1Pars: [1000 * (i + 1)],
    tipsskill,
  })),
} satisfies TableProgram;
