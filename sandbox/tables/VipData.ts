import type { TableProgram } from '../tables';

/**
 * Rights by ladder (type 1: VIP, 2: soul rings, 3 to 5: sponsors) and level. What is filled is granted; `VipDescData`
 * says it in words.
 */
const VIP = 15;
export const RINGS = '一二三四五六七八九十';
/** Of each level the thing that stands for the ring in a cell. */
export const ringOf = (level: number): string => String(340_100 + level);

/** From which level on a ladder grants it, and how much it grows from there on; 0: it is the same for ever. */
type Growth = readonly [from: number, first: number, more: number];
const value = (level: number, [from, first, more]: Growth) =>
  level < from ? undefined : first + (level - from) * more;
const grown = (level: number, rights: Readonly<Record<string, Growth>>) =>
  Object.fromEntries(Object.entries(rights).map(([right, growth]) => [right, value(level, growth)]));

const vipRights = {
  storage: [1, 1, 0],
  recycle: [2, 1, 0],
  autoUseExp: [3, 1, 0],
  allMapHangup: [4, 1, 0],
  addRecycle: [1, 5, 5],
  addAttack: [5, 20, 20],
  payCount: [6, 10, 10],
} as const;
const ringRights = {
  storage: [3, 1, 0],
  recycle: [3, 1, 0],
  allMapHangup: [3, 1, 0],
  autoUseExp: [3, 1, 0],
  equipLootBuff: [1, 5, 5],
  reduceDamage: [4, 2, 2],
} as const;

/** The gifts of a level grow with it. */
const GIFTS = ['210003', '243001', '243002', '251401', '243004'];
const giftOf = (level: number) =>
  [0, 1, 2].map((i) => [GIFTS[(level + i) % GIFTS.length]!, level * (i + 2) * 2] as const);

const vip = Array.from({ length: VIP }, (_, i) => i + 1).map((lv) => ({
  id: String(lv),
  lv,
  type: 1,
  name: `VIP${lv}`,
  ...grown(lv, vipRights),
  showitems: giftOf(lv),
  // From the third on there is more, at a quarter of its price.
  ...(lv > 2 && {
    buyItems: [...giftOf(lv + 1), ['243005', lv]],
    needGold: lv * 100,
    needGold1: lv * 400,
  }),
  taskIds: [`VIP${lv}_1`, `VIP${lv}_2`],
}));

const rings = [...RINGS].map((sign, i) => ({
  id: `2_${i + 1}`,
  lv: i + 1,
  type: 2,
  name: `${sign}阶魂环`,
  ...grown(i + 1, ringRights),
  // As many times as fast, and as much.
  pickpetSpeed: i < 2 ? undefined : Math.ceil((i + 2) / 3),
  decomposeAdd: Math.ceil((i + 2) / 3),
  // The ring itself comes first: it is worn, the rest is the gift.
  showitems: [
    [ringOf(i + 1), 1],
    ['243001', 10 * (i + 1)],
    ['243005', i + 1],
  ],
  needGold: 500 * (i + 1),
  huanHuanRes: 600501,
  zOrder: -1,
}));

const all = { storage: 1, recycle: 1, autoRecyle: 1, autoUseExp: 1 };
/** Beside automatic recycling windows name the second of them, beside automatic decomposing the third: nothing less brings these. */
const sponsors = [
  {
    name: '黄金特权',
    recycle: 1, autoUseExp: 1, addRecycle: 10, payCount: 10,
    showitems: [
      ['243001', 50],
      ['210003', 50],
      ['220601', 20],
    ],
  },
  {
    name: '星耀特权',
    ...all, addRecycle: 20, equipLootBuff: 10, payCount: 20,
    showitems: [
      ['243002', 50],
      ['243004', 20],
      ['251402', 30],
    ],
  },
  {
    name: '王者特权',
    ...all, autoSplit: 1, allMapHangup: 1, addRecycle: 50, equipLootBuff: 30, payCount: 50,
    showitems: [
      ['243005', 50],
      ['243009', 20],
      ['264002', 3],
    ],
  },
].map((row, i) => ({ id: `${i + 3}_1`, lv: 1, type: i + 3, ...row }));

const rights = [
  ...Object.keys({ ...vipRights, ...ringRights, ...all }),
  'autoSplit', 'pickpetSpeed', 'decomposeAdd',
];

export default {
  columns: {
    id: 'string',
    lv: 'number',
    type: 'number',
    name: 'string',
    ...Object.fromEntries(rights.map((right) => [right, 'number'])),
    showitems: 'array;,',
    buyItems: 'array;,',
    needGold: 'number',
    needGold1: 'number',
    taskIds: 'array;',
    huanHuanRes: 'number',
    zOrder: 'number',
  },
  rows: [...vip, ...rings, ...sponsors],
} satisfies TableProgram;
