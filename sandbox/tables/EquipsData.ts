/**
 * Ids begin with neither a digit nor "I": "E2011" is the clothes of the second set. putSpace: the place where it is
 * worn, in the container otherIndex. resId: by job the male and the female model. Attributes: one number, or from and to.
 */
import type { TableProgram } from '../tables';

interface EquipmentSet {
  readonly id: number;
  readonly name: string;
  readonly quality: number;
  readonly needLv: number;
  /** What it has of the first set's attributes. */
  readonly times: number;
  readonly material: string;
  readonly donate: number;
  /** In the order of the pieces below. */
  readonly pieces: string;
}

// biome-ignore format: a table
export const SETS: readonly EquipmentSet[] = [
  { id: 1, name: '粗布', quality: 0, needLv: 1, times: 1, material: 'leather', donate: 1,
    pieces: '粗铁剑 粗木杖 粗纸扇 粗布衣 粗布帽 骨链 铜手镯 布护腕 铜戒 铜指环 草绳腰带 草鞋' },
  { id: 2, name: '青岚', quality: 1, needLv: 5, times: 4, material: 'jade', donate: 5,
    pieces: '青岚剑 青岚杖 青岚扇 青岚战衣 青岚盔 青岚玉坠 青岚手镯 青岚护腕 青岚戒 青岚指环 青岚腰带 青岚靴' },
  { id: 5, name: '碧落', quality: 2, needLv: 20, times: 8, material: 'azure', donate: 10,
    pieces: '碧落剑 碧落杖 碧落扇 碧落战衣 碧落冠 碧落珠链 碧落手镯 碧落护腕 碧落戒 碧落指环 碧落腰带 碧落靴' },
  { id: 3, name: '紫电', quality: 3, needLv: 30, times: 14, material: 'violet', donate: 20,
    pieces: '紫电刃 紫电杖 紫电扇 紫电战衣 紫电盔 紫电佩 紫电手镯 紫电护腕 紫电戒 紫电指环 紫电腰带 紫电靴' },
  { id: 6, name: '金乌', quality: 4, needLv: 50, times: 32, material: 'gold', donate: 50,
    pieces: '金乌剑 金乌杖 金乌扇 金乌战甲 金乌冠 金乌项圈 金乌手镯 金乌护腕 金乌戒 金乌指环 金乌腰带 金乌靴' },
  { id: 4, name: '赤霄', quality: 5, needLv: 65, times: 60, material: 'cinnabar', donate: 100,
    pieces: '赤霄剑 赤霄杖 赤霄扇 赤霄战甲 赤霄盔 赤霄璎珞 赤霄手镯 赤霄护腕 赤霄戒 赤霄指环 赤霄腰带 赤霄靴' },
  { id: 7, name: '玄冥', quality: 6, needLv: 80, times: 100, material: 'steel', donate: 200,
    pieces: '玄冥剑 玄冥杖 玄冥扇 玄冥战甲 玄冥盔 玄冥锁 玄冥手镯 玄冥护腕 玄冥戒 玄冥指环 玄冥腰带 玄冥靴' },
  { id: 8, name: '绛月', quality: 7, needLv: 90, times: 150, material: 'rose', donate: 400,
    pieces: '绛月剑 绛月杖 绛月扇 绛月战甲 绛月冠 绛月佩 绛月手镯 绛月护腕 绛月戒 绛月指环 绛月腰带 绛月靴' },
  { id: 9, name: '太初', quality: 8, needLv: 100, times: 220, material: 'cream', donate: 800,
    pieces: '太初剑 太初杖 太初扇 太初战甲 太初冠 太初珠 太初手镯 太初护腕 太初戒 太初指环 太初腰带 太初靴' },
];

/** Weapons of each job, then what all may wear: the last digits of its id, its place and what the first set gives. */
// biome-ignore format: a table
export const PIECES = [
  { no: '001', place: 0, job: 0, kind: '武器', icon: 'sword', gives: { pAttackValue: [12, 20], baoJiValue: 5 } },
  { no: '002', place: 0, job: 1, kind: '武器', icon: 'staff', gives: { mAttackValue: [12, 20], baoJiValue: 5 } },
  { no: '003', place: 0, job: 2, kind: '武器', icon: 'fan', gives: { dAttackValue: [12, 20], baoJiValue: 5 } },
  { no: '011', place: 1, kind: '衣服', icon: 'armour', gives: { hpValue: 60, pDefenseValue: 8 } },
  { no: '021', place: 2, kind: '头盔', icon: 'helmet', gives: { hpValue: 40, pDefenseValue: 5 } },
  { no: '031', place: 3, kind: '项链', icon: 'necklace', gives: { mingZhongValue: 4, hpValue: 20 } },
  { no: '041', place: 4, kind: '手镯', icon: 'bracer', gives: { pDefenseValue: 4, mingZhongValue: 3 } },
  { no: '051', place: 5, kind: '护腕', icon: 'glove', gives: { pDefenseValue: 4, baoJiValue: 3 } },
  { no: '061', place: 6, kind: '戒指', icon: 'ring', gives: { baoJiValue: 4, hpValue: 15 } },
  { no: '071', place: 7, kind: '指环', icon: 'band', gives: { renXingValue: 4, hpValue: 15 } },
  { no: '081', place: 8, kind: '腰带', icon: 'belt', gives: { hpValue: 30, renXingValue: 3 } },
  { no: '091', place: 9, kind: '鞋子', icon: 'boots', gives: { shanBiValue: 4, pDefenseValue: 4 } },
] as const;

/** Weapons and clothes are worth more than the rest to who gives them away. */
export const pointsOf = (place: number, points: number) => (place < 2 ? points : Math.ceil(points / 2));

/** By job the male and the female model; a weapon looks the same in every hand. */
function models(place: number, step: number): number[][] | null {
  if (place > 1) return null;
  return [1011, 1021, 1031].map((first) => {
    const look = first + step;
    return place === 0 ? [look + 200, look + 200] : [look + 100, look];
  });
}

const rows = SETS.flatMap((set, step) =>
  PIECES.map(({ no, place, kind, icon, gives, ...piece }, i) => {
    const attributes = Object.entries(gives).map(([name, value], k) => {
      const values = [value].flat().map((one) => one * set.times);
      return [
        [`mainAttr_${k}`, name],
        [`mainAttr_${k}Pars`, values],
      ];
    });
    return {
      itemId: `E${set.id}${no}`,
      name: set.pieces.split(' ')[i],
      quality: set.quality,
      itemLv: step + 1,
      iconId: `${set.material}-${icon}`,
      // The best weapons and robes glow.
      borderEffect: set.quality === 8 && place < 2 ? 500325 : null,
      type_str: kind,
      typeMain: 0,
      typeTwo: place + 1,
      putSpace: place,
      otherIndex: [15],
      needLv: set.needLv,
      needJob: 'job' in piece ? piece.job : null,
      classify: step + 1,
      sortIndex: i + 1,
      donate: pointsOf(place, set.donate),
      discard: 1,
      resId: models(place, step),
      ...Object.fromEntries(attributes.flat()),
    };
  }),
);

const attribute = (name: string) => ({ [name]: 'string', [`${name}Pars`]: 'array,' });

export default {
  columns: {
    itemId: 'string',
    name: 'string',
    quality: 'number',
    itemLv: 'number',
    iconId: 'string',
    borderEffect: 'number',
    type_str: 'string',
    typeMain: 'number',
    typeTwo: 'number',
    putSpace: 'number',
    otherIndex: 'numbers;',
    needLv: 'number',
    needZSLv: 'number',
    needJob: 'number',
    classify: 'string',
    sortIndex: 'number',
    donate: 'number',
    discard: 'number',
    isBinded: 'number',
    resId: 'numbers;,',
    ...Object.assign({}, ...[0, 1, 2, 3, 4, 5, 6].map((k) => attribute(`mainAttr_${k}`))),
    ...Object.assign({}, ...[0, 1, 2].map((k) => attribute(`otherAttr_${k}`))),
    checkXiTong: 'array,',
    tipshideatt: 'array;',
    tipsskill: 'string',
    desc: 'string',
    desc2: 'string',
    getWay: 'string',
  },
  rows,
} satisfies TableProgram;
