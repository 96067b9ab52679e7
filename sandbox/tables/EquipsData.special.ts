/** Constellations, trigrams, the saint's armour, special rings, the artifact and holy vessels: places of their own, in two levels. */
import type { TableProgram } from '../tables';

interface Kind {
  /**
   * Begins each itemId, so no two kinds may share it; GameWushengSuitData finds its pieces by the
   * prefix S and the level.
   */
  readonly id: string;
  /**
   * Goes into otherIndex. Kinds may share a container if their places don't overlap: in 0, A takes
   * place 0 and T, with first 2, takes 2 to 7.
   */
  readonly container: number;
  readonly type: string;
  readonly typeMain: number;
  /** Its first place there. */
  readonly first?: number;
  /** Where its pieces come from. */
  readonly way: string;
  /** Of the sets' pieces; the others have a sign for each name. */
  readonly icons?: readonly string[];
  /**
   * Position decides the id, the place and the icon, so a new name belongs at the end. pieceOf
   * wraps numbers past the end: number 12 of Z at level 1 is Z100 again.
   */
  readonly names: readonly string[];
  /**
   * The value is multiplied by the square of the level: 120 for Z stays 120 at level 1 and becomes
   * 480 at level 2.
   */
  readonly gives: readonly [attribute: string, value: number];
}

export const KINDS: readonly Kind[] = [
  {
    id: 'Z',
    container: 27,
    type: '星座',
    way: '攀登宝石塔',
    typeMain: 2,
    names: ['白羊', '金牛', '双子', '巨蟹', '狮子', '处女', '天秤', '天蝎', '射手', '摩羯', '水瓶', '双鱼'],
    gives: ['hpValue', 120],
  },
  {
    id: 'G',
    container: 24,
    type: '八卦',
    way: '挑战八卦阵首领',
    typeMain: 3,
    names: ['离', '坤', '兑', '乾', '坎', '艮', '震', '巽'],
    gives: ['pDefenseValue', 30],
  },
  {
    id: 'S',
    container: 32,
    type: '武圣',
    way: '挑战各地首领',
    typeMain: 4,
    icons: ['sword', 'armour', 'helmet', 'necklace', 'bracer', 'glove', 'ring', 'band', 'belt', 'boots'],
    names: ['刀', '甲', '盔', '佩', '手镯', '护腕', '戒', '指环', '腰带', '靴'],
    gives: ['baoJiValue', 20],
  },
  {
    id: 'T',
    container: 0,
    first: 2,
    type: '特戒',
    way: '探索龙潭秘境',
    typeMain: 1,
    names: ['破军', '护身', '回春', '疾风', '镇魂', '天雷'],
    gives: ['publicAttackValue', 15],
  },
  {
    id: 'A',
    container: 0,
    type: '神器',
    way: '探索龙潭秘境',
    typeMain: 1,
    names: ['莲灯'],
    gives: ['publicAttackValue', 40],
  },
  {
    id: 'V',
    container: 22,
    type: '圣器',
    way: '参加跨服远征',
    typeMain: 1,
    names: ['神钟', '宝鼎', '瑶琴', '灵镜', '天印', '宝塔'],
    gives: ['hpValue', 200],
  },
];
/**
 * The material is the first half of iconId, and the word goes before each piece's name.
 */
const LEVELS = [
  { level: 1, word: '玄', quality: 3, material: 'violet', needLv: 50 },
  { level: 2, word: '天', quality: 5, material: 'cinnabar', needLv: 80 },
];

/** Each level has a piece for each place. */
export const pieceOf = ({ id, names }: Kind, level: number, number: number): string =>
  `${id}${level}${String(number % names.length).padStart(2, '0')}`;

/**
 * For S at level 2 and place 0 this makes S200, named 天·刀, with icon cinnabar-sword and 20 * 4 =
 * 80 baoJiValue. A kind without icons puts the name itself there, as in violet-白羊.
 */
export const special = KINDS.flatMap((kind) =>
  LEVELS.flatMap(({ level, word, quality, material, needLv }) =>
    kind.names.map((name, place) => ({
      itemId: pieceOf(kind, level, place),
      name: `${word}·${name}`,
      quality,
      itemLv: level,
      iconId: `${material}-${kind.icons?.[place] ?? name}`,
      type_str: kind.type,
      typeMain: kind.typeMain,
      putSpace: (kind.first ?? 0) + place,
      otherIndex: [kind.container],
      needLv,
      classify: '10',
      sortIndex: place + 1,
      discard: 1,
      mainAttr_0: kind.gives[0],
      mainAttr_0Pars: [kind.gives[1] * level * level],
    })),
  ),
);

export default {
  rows: special,
} satisfies TableProgram;
