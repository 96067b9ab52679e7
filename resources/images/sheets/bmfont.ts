/**
 * Bitmap fonts: the numbers that float over fighters, and large figures. A letter among the signs
 * draws a word.
 */
import { FIGURES, lettering, signs } from '../lettering';
import type { SheetSource, Stops } from '../svg';

const figures = signs(`${FIGURES},`);
const face = (top: string, bottom: string): Stops => [
  [0, top],
  [1, bottom],
];
const GOLD: Stops = [
  [0.12, '#FFF6D6'],
  [0.46, '#FFD777'],
  [0.58, '#E89A2C'],
  [0.92, '#FFC861'],
];

const fonts = {
  /** Ordinary damage dealt. */
  gongji: lettering(
    { size: 30, face: face('#FFFFFF', '#FFD08A'), outline: '#3A1208' },
    { ...figures, y: '压制' },
  ),
  baoji: lettering(
    { size: 44, face: face('#FFF9D0', '#FF8A14'), outline: '#5A0F06' },
    { ...figures, b: '暴击' },
  ),
  /** Excellent and special strikes. */
  zhiming: lettering(
    { size: 40, face: face('#FFF0F4', '#F23A78'), outline: '#3D0420' },
    { ...figures, z: '卓越', b: '必杀' },
  ),
  /** Damage of the own summon, and lucky hits. */
  zhanshen: lettering(
    { size: 30, face: face('#FFFBD6', '#FFB21E'), outline: '#4A2005' },
    { ...figures, x: '幸运' },
  ),
  /** Extra parts of the damage. */
  qiege: lettering(
    { size: 28, face: face('#F9EBFF', '#B25CF0'), outline: '#24083F' },
    { ...figures, q: '切割', d: '刀刀', y: '幽冥', m: '灭世' },
  ),
  /** Damage taken. */
  diaoxue: lettering(
    { size: 28, face: face('#FFC7B4', '#F02A18'), outline: '#330503' },
    { ...figures, y: '压制', f: '反伤', m: '重创' },
  ),
  /** Healing. */
  xixue: lettering(
    { size: 25, face: face('#F2FFE2', '#4FCF25'), outline: '#0B2E08' },
    { ...figures, x: '吸血' },
  ),
  neilifont: lettering(
    { size: 25, face: face('#E9F8FF', '#2C9BF0'), outline: '#06203F' },
    { ...figures, n: '魔法' },
  ),
  attackword: lettering(
    { size: 28, face: face('#FFFFFF', '#B9CBD8'), outline: '#1B2730' },
    { ...figures, w: '未命中', s: '闪避', g: '格挡', y: '免疫' },
  ),
  gain: lettering(
    { size: 25, face: face('#FFFDE8', '#FFD24A'), outline: '#3A2208' },
    { ...figures, e: '经验', y: '元宝', z: '钻石' },
  ),
  /** Fighting power, levels, scores. */
  power: lettering(
    { size: 26, face: GOLD, outline: '#2A0906', outlineWidth: 0.12, slant: 0 },
    { ...figures, ...signs('./%万亿'), j: '级' },
  ),
  /** Numbers as they are spoken: "0" is ten. */
  numeral: lettering(
    { size: 30, face: GOLD, outline: '#2A0906', outlineWidth: 0.1, slant: 0, family: 'ZCOOL XiaoWei' },
    {
      ...Object.fromEntries([...'十一二三四五六七八九'].map((text, i) => [i, text])),
      j: '阶',
      c: '重',
      x: '星',
    },
  ),
};

export default { fonts } satisfies SheetSource;
