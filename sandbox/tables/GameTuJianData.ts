/** Monster cards: whom players know from the field and from the story. */
import type { TableProgram } from '../tables';

interface Card {
  readonly rank: number;
  readonly name: string;
  /** Souls of whoever bears its name become this card, and those of these monsters. */
  readonly others?: readonly string[];
  /** "figure-place", as the content server draws it. */
  readonly face: string;
  /** What it strengthens. */
  readonly gives: string;
  /** Day of the server and level from which it shows. */
  readonly conditions?: readonly [number, number];
}

// biome-ignore format: a table
const PEOPLE: readonly Card[] = [
  { rank: 1, name: '灯笼小妖', face: 'lantern-fire', gives: 'hpValue' },
  { rank: 1, name: '赤焰妖狐', face: 'fox-fire', gives: 'publicAttackValue' },
  { rank: 1, name: '竹影精', face: 'bamboo-wood', gives: 'pDefenseValue' },
  { rank: 1, name: '幽谷蝠妖', face: 'bat-night', gives: 'shanBiValue' },
  { rank: 1, name: '谷中狼妖', face: 'wolf-stone', gives: 'publicAttackValue' },
  { rank: 1, name: '断魂鬼卒', face: 'ghost-night', gives: 'mpValue' },
  { rank: 3, name: '镇山石傀', others: ['2106'], face: 'golem-stone', gives: 'pDefenseValue' },
  { rank: 3, name: '赤瞳虎王', face: 'redTiger-fire', gives: 'publicAttackValue' },
  { rank: 3, name: '镇妖谷主', face: 'tiger-gold', gives: 'baoJiShangHaiValue' },
  { rank: 6, name: '百宝斋掌柜', face: 'merchant-gold', gives: 'xingYunValue' },
  { rank: 6, name: '铁无心', face: 'smith-fire', gives: 'publicAttackValue' },
  { rank: 6, name: '杏林圣手', face: 'physician-wood', gives: 'hpValue' },
  { rank: 6, name: '岳衡', face: 'gatekeeper-stone', gives: 'pDefenseValue' },
  { rank: 6, name: '阿澈', face: 'guide-water', gives: 'shanBiValue' },
  { rank: 6, name: '白鹤仙翁', face: 'elder-night', gives: 'mpValue', conditions: [1, 60] },
  { rank: 6, name: '玄真', face: 'towerKeeper-water', gives: 'baoJiShangHaiValue', conditions: [1, 60] },
  { rank: 7, name: '烈焰牛魔', others: ['2234'], face: 'ox-fire', gives: 'publicAttackValue' },
  { rank: 7, name: '引魂灯主', others: ['2231', '2403', '2433'], face: 'lanternKeeper-night', gives: 'mpValue' },
  { rank: 7, name: '点名判官', face: 'judge-gold', gives: 'pDefenseValue' },
  { rank: 7, name: '沧海蛟龙', others: ['2233', '2439'], face: 'dragon-water', gives: 'baoJiShangHaiValue' },
  { rank: 8, name: '六臂魔将', others: ['2213', '2313', '2409'], face: 'demonGeneral-night', gives: 'publicAttackValue' },
  { rank: 8, name: '黄金树', face: 'goldenTree-gold', gives: 'xingYunValue' },
  { rank: 9, name: '玄武', face: 'tortoise-water', gives: 'pDefenseValue', conditions: [1, 80] },
  { rank: 9, name: '白虎', face: 'whiteTiger-stone', gives: 'publicAttackValue', conditions: [1, 80] },
  { rank: 9, name: '青龙', face: 'dragon-wood', gives: 'shanBiValue', conditions: [1, 80] },
  { rank: 10, name: '九尾天狐', others: ['2236'], face: 'ninetails-fire', gives: 'shanBiValue' },
];

/** Up to the first, souls become cards; those of the second are people, whom a shop has; above it are bosses. */
export const [SOULS, FRIENDS] = [5, 6];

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
    id, rank, index, name, conditions,
    rankname: `${RANKS[rank - 1]}图鉴`,
    micon: `face-${face}`,
    kicon: `frame-${rank}`,
    name_icon: `name-${name}`,
  })),
} satisfies TableProgram;
