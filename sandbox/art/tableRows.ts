/** The sample tables as tests of the art read them: what is drawn must be what they name. */
import { readFileSync } from 'node:fs';
import { table } from '../content/tables';

export function rows(name: string): Record<string, string>[] {
  const [columns, , ...lines] = table(readFileSync(`sandbox/tables/${name}.txt`, 'utf8'))
    .trim()
    .split('\r\n')
    .map((line) => line.split('`'));
  return lines.map((cells) => Object.fromEntries(columns!.map((column, i) => [column, cells[i] ?? ''])));
}
