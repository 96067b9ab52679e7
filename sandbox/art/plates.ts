/** Icons of constellations, trigrams, special rings, the artifact and holy vessels: signs on enamelled plates, "violet-白羊" or "cinnabar-乾". */

import { plate } from '../../resources/images/painted';
import type { Paint } from '../../resources/images/paints';
import type { Drawing } from '../../resources/images/svg';

const ZODIAC = {
  白羊: 'ram-profile',
  金牛: 'charging-bull',
  双子: 'duality',
  巨蟹: 'crab',
  狮子: 'lion',
  处女: 'woman-elf-face',
  天秤: 'scales',
  天蝎: 'scorpion',
  射手: 'high-shot',
  摩羯: 'goat',
  水瓶: 'amphora',
  双鱼: 'double-fish',
};

/** Its lines from above; 1 is whole, 0 broken. */
const TRIGRAMS = { 离: '101', 坤: '000', 兑: '011', 乾: '111', 坎: '010', 艮: '100', 震: '001', 巽: '110' };
/**
 * Stacks three rows from the top, at y = 70, 216 and 362 and each 84 high; '101' becomes whole,
 * broken, whole.
 */
const trigram = (lines: string): string =>
  [...lines]
    .map((whole, i) => {
      // Each pair is a left edge and a width. A broken line stops at 220 and resumes at 292, so it
      // keeps the outer edges, 40 and 472, of a whole one.
      const bars =
        whole === '1'
          ? [[40, 432]]
          : [
              [40, 180],
              [292, 180],
            ];
      return bars
        .map(([x, w]) => `<path fill="currentColor" d="M${x} ${70 + i * 146}h${w}v84h${-w}Z"/>`)
        .join('');
    })
    .join('');

const TREASURES = {
  破军: 'sword-clash',
  护身: 'checked-shield',
  回春: 'healing',
  疾风: 'whirlwind',
  镇魂: 'spectre',
  天雷: 'lightning-storm',
  莲灯: 'lotus-flower',
  神钟: 'ringing-bell',
  宝鼎: 'cauldron',
  瑶琴: 'lyre',
  灵镜: 'mirror-mirror',
  天印: 'stamper',
  宝塔: 'pagoda',
};

/**
 * The first two tables hold names of signs, the trigrams ready markup, and plate() is given both.
 * Names must differ across the tables, since a later one would replace an earlier.
 */
const signs = {
  ...ZODIAC,
  ...TREASURES,
  ...Object.fromEntries(Object.entries(TRIGRAMS).map(([name, lines]) => [name, trigram(lines)])),
};
const paints: readonly Paint[] = ['violet', 'cinnabar'];

/**
 * 33 signs in 2 paints make 66 icons, built when the module loads; a key outside them yields
 * undefined.
 */
export const plateIcons: Readonly<Record<string, Drawing>> = Object.fromEntries(
  paints.flatMap((paint) =>
    Object.entries(signs).map(([name, sign]) => [`${paint}-${name}`, plate(sign, paint)]),
  ),
);
