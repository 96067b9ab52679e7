/** Mounts: every star is a level. The other looks grow in the same way, ten stars to a level. */
import { LADDERS, type LadderName, lookOf } from '../art/ladders';
import type { TableProgram } from '../tables';

const LEVELS = 20;
/** For every line besides its own material. */
const ELIXIR = '251601';

interface Line {
  readonly look: LadderName;
  /** Of its stages. */
  readonly names: readonly string[];
  readonly material: string;
  /** What a star gives, and, in per cent, what a level gives besides. */
  readonly gives: Readonly<Record<string, number | readonly [number, number]>>;
  readonly rate: string;
  /** The columns of the attributes and of their values. */
  readonly columns: readonly [string, string];
  readonly starsOfLevel?: number;
  /** The column of the page's look. */
  readonly page?: string;
  /** From this level on the server must have been open for some days. */
  readonly late?: number;
  readonly more?: (level: number, name: string) => Readonly<Record<string, string>>;
}

export function starsOf(line: Line): TableProgram {
  const { look, names, material, gives, rate, columns, starsOfLevel = 10, page = 'uires', late = 99, more } = line;
  const [magic, values] = columns;
  const highest = LEVELS * starsOfLevel;
  const rows = Array.from({ length: highest + 1 }, (_, star) => {
    const level = Math.ceil(star / starsOfLevel);
    const { res, page: picture } = lookOf(look, level);
    const name = names[picture - LADDERS[look].page]!;
    const cost = Math.ceil((star + 1) / starsOfLevel) * (10 / starsOfLevel);
    const all = Object.entries(gives).map(([key, value]) => [
      key,
      [value].flat().map((one) => one * star).join(','),
    ]);
    if (level) all.push([rate, String(level / 200)]);
    return {
      star,
      level,
      needItem: star < highest ? [[material, cost], [ELIXIR, Math.ceil(cost / 2)]] : null,
      [page]: picture,
      res: look === 'mount' ? [res, res] : res,
      nameicon: name,
      [magic]: all.map(([key]) => key),
      [values]: all.map(([, value]) => value),
      // Whoever begins late finds all days gone by.
      ...(level >= late && { openday: level - late + 2 }),
      ...more?.(level, name),
    };
  });
  return {
    columns: {
      star: 'number',
      level: 'number',
      needItem: 'array;,',
      res: look === 'mount' ? 'array,' : 'number',
      ...(page !== 'res' && { [page]: 'number' }),
      nameicon: 'string',
      [magic]: 'array;',
      [values]: 'array;',
      ...(late < 99 && { openday: 'number' }),
      ...(more && Object.fromEntries(Object.keys(more(0, '')).map((key) => [key, 'string']))),
    },
    rows,
  };
}

export default starsOf({
  look: 'mount',
  names: ['枣骝驹', '啸风白虎', '赤焰麒麟', '沧海青龙'],
  material: '251403',
  gives: { hpValue: 400, mpValue: 100, pDefenseValue: [20, 40], renXingValue: 12, shanBiValue: 10 },
  rate: 'hpRate',
  columns: ['magic', 'magicPars'],
  starsOfLevel: 1,
});
