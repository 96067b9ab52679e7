/** The unzipped texts of all tables become rows, in slices as in the game, against a plain loop that makes the same. */
import { readTables } from '#src/data/config/archive';
import { DataFileName } from '#src/data/config/DataFileName';
import { type Figure, quickest } from './turns';

const TABLES = 169;
const BYTES = 20e6;
const ROUNDS = 12;

export async function tables(): Promise<Figure> {
  // Written out in full before the first measurement, and the same texts serve both sides.
  const texts = new Map(sampleTables());
  const times: [number[], number[]] = [[], []];
  for (let i = 0; i < ROUNDS * 2; i++) {
    const side = (i + (i >> 1)) & 1;
    const begin = performance.now();
    if (side) Array.from(texts.values(), plainLoop);
    else await readTables(texts, new Map());
    times[side]!.push(performance.now() - begin);
  }
  return { value: quickest(times[0]) / quickest(times[1]), unit: 'x', limit: 1.3 };
}

function plainLoop(text: string) {
  const [names, types, ...lines] = text.split('\r\n').map((line) => line.split('`'));
  const rows: Record<string, unknown>[] = [];
  const byKey = new Map<string, Record<string, unknown>>();
  for (const cells of lines) {
    // The line break at the end of a file leaves a last line of one empty cell, which is no row.
    if (cells.length < 2) continue;
    const row: Record<string, unknown> = {};
    for (let i = 0; i < names!.length; i++) {
      const cell = cells[i]!;
      const type = types![i]!;
      if (type === 'int') row[names![i]!] = cell === '' ? null : Number(cell);
      else if (type === 'string') row[names![i]!] = cell.replace('\\n', '\n');
      else if (cell === '') row[names![i]!] = null;
      else if (type === 'ints') row[names![i]!] = cell.split(';').map(Number);
      else row[names![i]!] = cell.split(';').map((pair) => pair.split(','));
    }
    rows.push(row);
    // Under the text of the first cell; of two rows with the same key the later one stays here,
    // while `rows` keeps both.
    byKey.set(cells[0]!, row);
  }
  return { rows, byKey };
}

/** A few large tables and many small ones, with the usual mixture of columns. */
function* sampleTables(): Generator<[string, string]> {
  // A fixed seed gives the same tables in every run. The product stays below 2 ** 53, so the
  // remainder is exact.
  let seed = 7;
  const random = (below: number) => (seed = (seed * 48271) % 2147483647) % below;
  const words = '青丘原赤焰妖狐灯笼小妖镇山石傀白鹤仙翁玄铁矿紫电佩凌霄阁';
  const cells: Record<string, () => string> = {
    int: () => (random(5) ? String(random(random(2) ? 10 : 100_000)) : ''),
    // About one in six is empty: a third has no words, and half of that no `res_` either. The
    // slice begins before 12 and ends at 12 or later, so it has at least one letter.
    string: () =>
      random(3) ? words.slice(random(12), 12 + random(16)) : random(2) ? `res_${random(1000)}` : '',
    ints: () => (random(2) ? `1;${random(100)};${random(1000)}` : ''),
    'array;,': () => (random(2) ? `${210_000 + random(9000)},${random(9)};${220_000 + random(9000)},1` : ''),
  };
  const kinds = ['int', 'int', 'int', 'string', 'string', 'ints', 'array;,'];
  const files = Object.values(DataFileName).slice(0, TABLES);
  for (const [i, file] of files.entries()) {
    const types = ['int', ...Array.from({ length: 5 + random(30) }, () => kinds[random(kinds.length)]!)];
    const lines = [types.map((_, column) => `column${column}`).join('`'), types.join('`')];
    // Every tenth table gets 5 shares and the others 0.55, about one on average: some 592 kB
    // against 65 kB, near `BYTES` in all.
    const size = (BYTES / TABLES) * (i % 10 ? 0.55 : 5);
    for (let bytes = 0, id = 1001; bytes < size; id++) {
      // The first column is the id, counting up from 1001, so no key comes twice in a table.
      const line = types.map((type, column) => (column ? cells[type]!() : id)).join('`');
      lines.push(line);
      bytes += new TextEncoder().encode(line).length + 2;
    }
    yield [file, `${lines.join('\r\n')}\r\n`];
  }
}
