/** Monster cards: whom players know from the field and from the story. */
import type { TableProgram } from '../tables';

interface Card {
  readonly rank: number;
  readonly name: string;
  /** Rows of `MonsterData` whose souls become this card. */
  readonly monsters?: readonly string[];
  /** "figure-place", as the content server draws it. */
  readonly face: string;
  /** What it strengthens. */
  readonly gives: string;
  /** Day of the server and level from which it shows. */
  readonly conditions?: readonly [number, number];
}

// biome-ignore format: a table
const PEOPLE: readonly Card[] = [
  { rank: 1, name: '灯笼小妖', monsters: ['2001'], face: 'lantern-fire', gives: 'hpValue' },
  { rank: 1, name: '赤焰妖狐', monsters: ['2002'], face: 'fox-fire', gives: 'publicAttackValue' },
  { rank: 1, name: '竹影精', monsters: ['2003'], face: 'bamboo-wood', gives: 'pDefenseValue' },
  { rank: 1, name: '幽谷蝠妖', monsters: ['2104'], face: 'bat-night', gives: 'shanBiValue' },
  { rank: 1, name: '谷中狼妖', monsters: ['2004'], face: 'wolf-stone', gives: 'publicAttackValue' },
  { rank: 1, name: '断魂鬼卒', monsters: ['2005'], face: 'ghost-night', gives: 'mpValue' },
  { rank: 3, name: '镇山石傀', monsters: ['2101', '2106'], face: 'golem-stone', gives: 'pDefenseValue' },
  { rank: 3, name: '赤瞳虎王', monsters: ['2103'], face: 'tiger-fire', gives: 'publicAttackValue' },
  { rank: 3, name: '镇妖谷主', monsters: ['2102'], face: 'tiger-gold', gives: 'baoJiShangHaiValue' },
  { rank: 6, name: '百宝斋掌柜', face: 'merchant-gold', gives: 'xingYunValue' },
  { rank: 6, name: '铁无心', face: 'smith-fire', gives: 'publicAttackValue' },
  { rank: 6, name: '杏林圣手', face: 'physician-wood', gives: 'hpValue' },
  { rank: 6, name: '岳衡', face: 'captain-stone', gives: 'pDefenseValue' },
  { rank: 6, name: '阿澈', face: 'guide-water', gives: 'shanBiValue' },
  { rank: 6, name: '白鹤仙翁', face: 'elder-night', gives: 'mpValue', conditions: [1, 60] },
];

export const RANKS = ['一品', '二品', '三品', '四品', '五品', '稀有', '卓越', '完美', '史诗', '传说'];

/** Their ids, and those of the items that make them grow. */
export const CARDS = PEOPLE.map((card) => {
  const index = PEOPLE.filter(({ rank }) => rank === card.rank).indexOf(card) + 1;
  const id = String(1000 * card.rank + index);
  return { ...card, index, id, item: `35${id}` };
});

export default {
  columns: {
    id: 'string',
    rank: 'number',
    rankname: 'string',
    index: 'number',
    name: 'string',
    conditions: 'array;',
    micon: 'string',
    kicon: 'string',
    name_icon: 'string',
  },
  rows: CARDS.map(({ id, rank, index, name, conditions, face }) => ({
    ...{ id, rank, index, name, conditions },
    rankname: `${RANKS[rank - 1]}图鉴`,
    micon: `face-${face}`,
    kicon: `frame-${rank}`,
    name_icon: `name-${name}`,
  })),
} satisfies TableProgram;
