/**
 * What grows beside the usual equipment: accessories, the underworld's ten pieces and its accessories, the dragon's ten,
 * and the pieces of the constellations in nine qualities, 0 not identified yet.
 */
import { DARK_PLACES, type Growth, levels, namesOf, valuesOf } from '../ladders';
import type { TableProgram } from '../tables';
import { opensAt } from './LunHuiLvData';

/**
 * Describes a family of equipment from which `pieces` makes one row for each tier and name. Four
 * such kinds are declared below, with tiers built by `tiers`; the constellations have no tiers and
 * are built apart, by quality. The export joins both. Other tables read the same kinds and call
 * `idOf` or `starPiece`, so a changed name list, tier or id format reaches recipes, yields and
 * tips as well.
 */
export interface Kind {
  readonly id: string;
  readonly container: number;
  readonly typeMain: number;
  readonly type: string;
  /** The first place. */
  readonly first: number;
  /**
   * `names`, `icons` and `gives` are read with the same index and must be equally long; the place
   * is that index plus `first`.
   */
  readonly names: readonly string[];
  readonly icons: readonly string[];
  readonly gives: readonly Growth[];
  readonly tiers: readonly {
    readonly word: string;
    readonly itemLv: number;
    readonly quality: number;
    readonly needLv: number;
    /**
     * The factor that `valuesOf` applies to the growth of a place.
     */
    readonly times: number;
  }[];
}

const split = (words: string) => words.split(' ');
/**
 * `from` holds the values of the first tier. Quality stops at 8 and the level needed at 100, while
 * `times` runs 2, 6, 12, 20 and so on. The accessories' four tiers need levels 47, 58, 69 and 80;
 * a step of 0 keeps the level the same for all tiers.
 */
const tiers = (words: string, from: readonly [itemLv: number, quality: number, needLv: number], step: number) =>
  split(words).map((word, i) => ({
    word,
    itemLv: from[0] * (i + 1),
    quality: Math.min(from[1] + i, 8),
    needLv: Math.min(from[2] + step * i, 100),
    times: (i + 1) * (2 + i),
  }));

const attack: Growth = { publicAttackValue: [15, 25] };
const guard: Growth = { hpValue: 120, pDefenseValue: 16 };
const darkAttack: Growth = { youMingAttackValue: 30, hpValue: 60 };
const darkGuard: Growth = { youMingDefenseValue: 20, hpValue: 120 };

export const ACCESSORIES: Kind = {
  id: 'P',
  container: 26,
  typeMain: 5,
  type: '配饰',
  first: 1,
  names: split('斗笠 盾牌 血玉 魂珠'),
  icons: ['hat', 'shield-steel', 'pendant', 'beads'],
  gives: [guard, guard, attack, attack],
  tiers: tiers('青竹 玄铁 紫金 龙纹', [1, 2, 47], 11),
};
const PIECES = split('剑 甲 盔 佩 镯 腕 戒 环 带 靴');
const ICONS = split('sword armour helmet necklace bracer glove ring band belt boots');
/**
 * The factors of `tiers` are multiplied by 6 afterwards, so they run from 12 to 252.
 */
export const UNDERWORLD: Kind = {
  id: 'Y',
  container: 31,
  typeMain: 15,
  type: '幽冥装备',
  first: 0,
  names: PIECES,
  icons: ICONS.map((icon) => `steel-${icon}`),
  gives: DARK_PLACES,
  tiers: tiers('黄泉 忘川 酆都 罗刹 无常 阎罗', [1, 3, 80], 0).map((tier) => ({ ...tier, times: 6 * tier.times })),
};
export const DARK_ACCESSORIES: Kind = {
  id: 'M',
  container: 33,
  typeMain: 17,
  type: '幽冥配饰',
  first: 0,
  names: split('龙魂 斗笠 盾牌 血玉 魂珠 内甲'),
  icons: ['soul-violet', 'hat', 'shield', 'pendant', 'beads', 'armour-steel'],
  gives: [darkAttack, darkGuard, darkGuard, darkAttack, darkAttack, darkGuard],
  tiers: tiers('黄泉 忘川 酆都', [1, 4, 80], 0),
};
export const DRAGON: Kind = {
  id: 'L',
  container: 34,
  typeMain: 16,
  type: '驯龙装备',
  first: 0,
  names: split('龙角 龙鳞 龙爪 龙牙 龙筋 龙骨 龙须 龙翼 龙尾 龙珠'),
  icons: ['horns', 'dragon-scale', 'claw', 'fang', 'belt-leather', 'bone', 'feather', 'wings-evil', 'scale', 'orb'],
  gives: levels(10).map((place) => (place % 2 ? darkGuard : { ...darkAttack, ...attack })),
  tiers: tiers('幼 灵 玄 圣 祖', [20, 4, 80], 0),
};

/**
 * `tier` counts from 1 and `place` includes `first`: the dragon's second tier at place 3 is L203.
 * The place is padded to two digits, which keeps ids equally long while tiers have one digit.
 */
export const idOf = ({ id }: Kind, tier: number, place: number): string =>
  `${id}${tier}${String(place).padStart(2, '0')}`;

/** Stars of the underworld that better ones ask for. */
function starFor({ id }: Kind, tier: number): number {
  if (id === 'Y') return opensAt(tier + 1);
  // Here `tier` counts from 0. Dark accessories ask for 0, 3 and 5 stars; 0 means that no star is
  // asked for, and `pieces` then sets `needLv` instead.
  return id === 'M' && tier ? 2 * tier + 1 : 0;
}

const pieces = (kind: Kind) =>
  kind.tiers.flatMap(({ word, itemLv, quality, needLv, times }, tier) =>
    kind.names.map((name, i) => {
      const growth = kind.gives[i]!;
      const values = valuesOf(growth, times);
      const star = starFor(kind, tier);
      // Names and values are paired by index, so both must come from the same growth. Each pair
      // becomes two columns, such as `mainAttr_0` and `mainAttr_0Pars`.
      const attributes = namesOf(growth).flatMap((attribute, k) => [
        [`mainAttr_${k}`, attribute],
        [`mainAttr_${k}Pars`, values[k]!.split(',')],
      ]);
      return {
        itemId: idOf(kind, tier + 1, kind.first + i),
        name: kind.id === 'L' ? `${word}${name}` : `${word}·${name}`,
        quality,
        itemLv,
        iconId: kind.icons[i],
        type_str: kind.type,
        typeMain: kind.typeMain,
        putSpace: kind.first + i,
        otherIndex: [kind.container],
        ...(star ? { checkXiTong: ['so_lunhui', `冥界${star}星`, star] } : { needLv }),
        classify: '11',
        sortIndex: i + 1,
        discard: 1,
        ...Object.fromEntries(attributes),
      };
    }),
  );

/** Constellations and their four pieces each. */
export const STARS = split('贪狼 巨门 禄存 文曲 廉贞 武曲 破军');
const STAR_PIECES = split('星冠 星佩 星戒 星印');
/** The star of its type that each wants; the first one wants all those of the type before. */
export const OPENED_BY = [0, 4, 7, 10];
const ALL_STARS = 10;
const STAR_ICONS = ['crown', 'necklace-gold', 'ring-diamond', 'seal'];
export const HIGHEST_QUALITY = 8;
export const starPiece = (quality: number, place: number): string =>
  `X${quality}${String(place).padStart(2, '0')}`;

/**
 * The first piece of a type looks back to the previous type, the other three to their own. The
 * very first has no type before it and asks for level 70 instead.
 */
function placeOf(type: number, i: number) {
  const [line, star] = i ? [type, OPENED_BY[i]] : [type - 1, ALL_STARS];
  if (line < 0) return { needLv: 70 };
  // `line` counts from 0, the condition from 1: type 2 gives "3#4" for its second piece and "2#10"
  // for its first.
  return { checkXiTong: ['so_xingxiu', `${STARS[line]}${star}星`, `${line + 1}#${star}`] };
}

/**
 * Quality 0 is included, as the unidentified form, with the same place and condition as the
 * others. Seven types of four pieces fill the places 0 to 27.
 */
const constellations = levels(HIGHEST_QUALITY + 1).flatMap((quality) =>
  STARS.flatMap((star, type) =>
    STAR_PIECES.map((name, i) => ({
      itemId: starPiece(quality, 4 * type + i),
      name: quality ? `${star}·${name}` : `未鉴定的${star}${name}`,
      quality,
      itemLv: quality,
      iconId: STAR_ICONS[i],
      type_str: '星宿装备',
      typeMain: 13,
      putSpace: 4 * type + i,
      otherIndex: [28],
      ...placeOf(type, i),
      classify: '12',
      sortIndex: 4 * type + i,
      discard: 1,
    })),
  ),
);

export default {
  rows: [
    ...[ACCESSORIES, UNDERWORLD, DARK_ACCESSORIES, DRAGON].flatMap(pieces),
    ...constellations,
  ],
} satisfies TableProgram;
