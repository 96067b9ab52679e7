/**
 * Packs the signs that our own texts use most into one small file for each face. Without it a page fetches a slice of
 * the whole font for nearly every word.
 */
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import subsetFont from 'subset-font';

const TARGET = 'src/platform/browser/letters';
/** Where our texts stand. */
const SOURCES = {
  all: ['src', 'resources'],
  windows: ['resources/prefab', 'resources/pieces', 'src/ui/windows'],
};

/** Read on the way into the game, before slices come: no sign of it may be missing. */
const FIRST = /^(src\/boot\/|resources\/(prefab\/(createRole|mainui|scene\/main|welcome)|pieces\/mainui))/;
/** More than any sign is used elsewhere. */
const WEIGHT = 1_000_000;

interface Face {
  readonly family: string;
  readonly weight: number;
  readonly file: string;
  readonly texts: keyof typeof SOURCES;
  /** Signs at most: a growing game must not make its start longer. */
  readonly limit: number;
  /** What is not read on the way into the game stands in a file of its own, which comes afterwards. */
  readonly parts?: boolean;
}

const whole = (name: string, weight: number) =>
  `${name}/files/${name}-chinese-simplified-${weight}-normal.woff2`;
const noto = { family: 'Noto Sans SC', texts: 'all', limit: 1500 } as const;
const FACES: readonly Face[] = [
  { ...noto, weight: 500, file: whole('noto-sans-sc', 500) },
  { ...noto, weight: 700, file: whole('noto-sans-sc', 700) },
  // Only titles and headlines stand in it.
  {
    ...{ family: 'ZCOOL XiaoWei', weight: 400, file: whole('zcool-xiaowei', 400) },
    ...{ texts: 'windows', limit: 600, parts: true },
  },
];

/** And the sign by which all others are measured. */
const letters = `${String.fromCharCode(...Array.from({ length: 95 }, (_, i) => 32 + i))}一`;

export async function makeFonts(): Promise<void> {
  const files = FACES.flatMap(({ texts, limit, parts, ...face }) => {
    const [first, others] = signsIn(SOURCES[texts], limit);
    return (parts ? [letters + first, others] : [letters + first + others]).map((signs) => ({
      ...face,
      signs,
    }));
  });
  const own = readFileSync('scripts/make/fonts.ts', 'utf8');
  const stamp = createHash('sha256').update(JSON.stringify(files)).update(own).digest('hex');
  const list = `${TARGET}/index.ts`;
  if (existsSync(list) && readFileSync(list, 'utf8').includes(stamp)) return;

  mkdirSync(TARGET, { recursive: true });
  const rows = await Promise.all(
    files.map(async ({ family, weight, file, signs }, i) => {
      const source = readFileSync(`node_modules/@fontsource/${file}`);
      const font = await subsetFont(source, signs, { targetFormat: 'woff2' });
      writeFileSync(`${TARGET}/${i}.woff2`, font);
      return `  { family: '${family}', weight: '${weight}', file: file${i}, unicodeRange: '${rangesOf(signs)}' },`;
    }),
  );
  const imports = files.map((_, i) => `import file${i} from './${i}.woff2';`);
  writeFileSync(
    list,
    [`// ${stamp}`, ...imports, '', 'export const letters = [', ...rows, '];', ''].join('\n'),
  );
}

/** Other than letters: those of the way into the game, and the most frequent others. Equal ones in the order of their codes. */
function signsIn(folders: readonly string[], limit: number): [first: string, others: string] {
  const counts = new Map<string, number>();
  for (const folder of folders) {
    for (const file of readdirSync(folder, { recursive: true, encoding: 'utf8' })) {
      if (!/\.tsx?$/.test(file) || /\.(test|shot)\./.test(file)) continue;
      const path = `${folder}/${file}`;
      const weight = FIRST.test(path) ? WEIGHT : 1;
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
