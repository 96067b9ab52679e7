/**
 * Packs the signs that are read on the way into the game into one small file for each face, and those that our own texts
 * use most into another. All the rest comes in slices: with these alone a page would fetch one for nearly every word.
 */
import { createHash } from 'node:crypto';
import { copyFileSync, existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { basename } from 'node:path';
import subsetFont from 'subset-font';

/** Comes with the program. */
const FIRST = 'src/platform/browser/letters';
/** Comes once the player waits for nothing else. */
const OTHERS = 'resources/made/fonts';
const PACKAGES = 'node_modules/@fontsource';

/** Where our texts stand. */
const SOURCES = {
  all: ['src', 'resources'],
  windows: ['resources/prefab', 'resources/pieces', 'src/ui/windows'],
};

/** Read on the way into the game: no sign of it may be missing. */
const ON_THE_WAY =
  /^(src\/boot\/|resources\/(prefab\/(createRole|mainui|welcome|scene\/(login|main|pre|zone))|pieces\/(beforeGame|mainui)))/;
/** More than any sign is used elsewhere. */
const WEIGHT = 1_000_000;

interface Face {
  readonly family: string;
  readonly weight: number;
  /** Its package. */
  readonly source: string;
  /** Whose signs are packed, and how many at most. */
  readonly texts?: keyof typeof SOURCES;
  readonly limit?: number;
}

const noto = { family: 'Noto Sans SC', source: 'noto-sans-sc', texts: 'all', limit: 1500 } as const;
const FACES: readonly Face[] = [
  { ...noto, weight: 500 },
  { ...noto, weight: 700 },
  // Only titles and headlines stand in it.
  { family: 'ZCOOL XiaoWei', source: 'zcool-xiaowei', weight: 400, texts: 'windows', limit: 600 },
  { family: 'Ma Shan Zheng', source: 'ma-shan-zheng', weight: 400 },
];

/** And the signs by which all others are measured, and that stands in for a broken one. */
const letters = `${String.fromCharCode(...Array.from({ length: 95 }, (_, i) => 32 + i))}一回`;

/** What the page makes a `FontFace` of. */
interface Row {
  readonly family: string;
  readonly weight: string;
  readonly file: string;
  readonly unicodeRange: string;
}

export async function makeFonts(): Promise<void> {
  const packs = FACES.flatMap((face) => {
    if (!face.texts) return [];
    const [first, others] = signsIn(SOURCES[face.texts], face.limit!);
    return { face, first: letters + first, others };
  });
  // Side by side, what the faces have in common is packed well.
  const slices = FACES.flatMap(slicesOf).sort((a, b) => a.unicodeRange.localeCompare(b.unicodeRange));
  const own = readFileSync('scripts/make/fonts.ts', 'utf8');
  const stamp = createHash('sha256')
    .update(JSON.stringify([packs, slices]))
    .update(own)
    .digest('hex');
  const [index, list] = [`${FIRST}/index.ts`, `${OTHERS}/list.json`];
  if ([index, list].every((file) => existsSync(file) && readFileSync(file, 'utf8').includes(stamp))) return;

  for (const folder of [FIRST, OTHERS]) mkdirSync(folder, { recursive: true });
  const first = await Promise.all(packs.map(({ face, first }) => pack(face, first, FIRST)));
  const others = await Promise.all(packs.map(({ face, others }) => pack(face, others, OTHERS)));
  for (const { file } of slices) copyFileSync(`${PACKAGES}/${file}`, `${OTHERS}/${basename(file)}`);

  // Of two that have a sign the later one counts. The headlines' own "回" is a black block.
  const instead = { ...first[0]!, family: 'ZCOOL XiaoWei', weight: '400', unicodeRange: 'U+56de' };
  const rows = [...first, instead].map(
    ({ file, ...row }) =>
      `  { ...${JSON.stringify(row)}, file: new URL('./${file}', import.meta.url).href },`,
  );
  // Browsers keep what they have fetched by its address, and the signs in it change with the game.
  const later = [
    ...slices.map((row) => ({ ...row, file: basename(row.file) })),
    ...others.map((row) => ({ ...row, file: `${row.file}?${stamp}`, soon: true })),
  ];
  writeFileSync(list, JSON.stringify(later));
  writeFileSync(
    index,
    `export const others = 'fonts/list.json?${stamp}';\n\nexport const letters = [\n${rows.join('\n')}\n];\n`,
  );
}

async function pack({ family, weight, source }: Face, signs: string, folder: string): Promise<Row> {
  const whole = readFileSync(
    `${PACKAGES}/${source}/files/${source}-chinese-simplified-${weight}-normal.woff2`,
  );
  const file = `${source}-${weight}.woff2`;
  writeFileSync(`${folder}/${file}`, await subsetFont(whole, signs, { targetFormat: 'woff2' }));
  return { family, weight: String(weight), file, unicodeRange: rangesOf(signs) };
}

/** All signs of a face, some hundred in each file: what its package tells in a style sheet. */
function slicesOf({ family, weight, source }: Face): Row[] {
  const css = readFileSync(`${PACKAGES}/${source}/${weight}.css`, 'utf8');
  const rules = css.matchAll(/url\(\.\/(files\/\S+\.woff2)\)[^}]*unicode-range: ([^;]+);/g);
  return [...rules].map(([, file, unicodeRange]) => ({
    family,
    weight: String(weight),
    file: `${source}/${file}`,
    unicodeRange: unicodeRange!,
  }));
}

/** Other than letters: those of the way into the game, and the most frequent others. Equal ones in the order of their codes. */
function signsIn(folders: readonly string[], limit: number): [first: string, others: string] {
  const counts = new Map<string, number>();
  for (const folder of folders) {
    for (const file of readdirSync(folder, { recursive: true, encoding: 'utf8' })) {
      if (!/\.tsx?$/.test(file) || /\.(test|shot)\./.test(file)) continue;
      const path = `${folder}/${file}`;
      const weight = ON_THE_WAY.test(path) ? WEIGHT : 1;
      for (const sign of readFileSync(path, 'utf8'))
        if (sign > '~') counts.set(sign, (counts.get(sign) ?? 0) + weight);
    }
  }
  const signs = [...counts]
    .filter(([sign]) => !letters.includes(sign))
    .sort(([a, m], [b, n]) => n - m || (a < b ? -1 : 1))
    .slice(0, limit);
  const first = signs.filter(([, count]) => count >= WEIGHT).length;
  const list = signs.map(([sign]) => sign);
  return [list.slice(0, first).join(''), list.slice(first).join('')];
}

function rangesOf(signs: string): string {
  const codes = [...signs].map((sign) => sign.codePointAt(0)!).sort((a, b) => a - b);
  const ranges: [from: number, to: number][] = [];
  for (const code of codes) {
    const last = ranges.at(-1);
    if (last && code === last[1] + 1) last[1] = code;
    else ranges.push([code, code]);
  }
  const hex = (code: number) => code.toString(16);
  return ranges.map(([from, to]) => `U+${hex(from)}${to > from ? `-${hex(to)}` : ''}`).join(', ');
}
