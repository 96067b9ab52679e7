/** The primordial spirit: what it takes to reach each level. */
import type { TableProgram } from '../tables';
import { idOf, LEVELS, REALMS } from './EquipsData.spirit';

const [STONE, JADE] = ['251621', '251622'];
/** The light around it, by realm. */
const LIGHTS = [600112, 600112, 600114, 600114, 600501, 600501];
const WORDS = [
  '灵台初明，元神自识海中醒来。',
  '凝神聚气，元神已具人形。',
  '神游天地，一念可至千里之外。',
  '一心化万念，分神各行其道。',
  '形神合一，举手投足皆含天威。',
  '大道圆满，元神与天地同寿。',
];

export default {
  columns: {
    lv: 'number',
    equip: 'string',
    nameicon: 'string',
    res: 'number',
    desc: 'string',
    singleItem1: 'array,',
    singleItem2: 'array,',
    needZsLevel: 'number',
    openDays: 'number',
  },
  rows: Array.from({ length: LEVELS }, (_, i) => {
    // Five levels share a realm: levels 1 to 5 give 0, level 6 gives 1. REALMS, LIGHTS and WORDS
    // are all read by it, so they must stay equally long.
    const realm = Math.floor(i / 5);
    // Level 21 has i = 20 and realm 4: 42 of STONE, 5 of JADE, needZsLevel 3 and openDays 12.
    // Level 22 takes 44 of STONE and no JADE.
    return {
      lv: i + 1,
      equip: idOf(i + 1),
      nameicon: REALMS[realm],
      res: LIGHTS[realm],
      desc: WORDS[realm],
      singleItem1: [STONE, 2 + 2 * i],
      // Another realm takes more.
      singleItem2: i % 5 ? null : [JADE, 1 + realm],
      needZsLevel: Math.max(0, realm - 1),
      openDays: realm < 4 ? null : 3 * realm,
    };
  }),
} satisfies TableProgram;
