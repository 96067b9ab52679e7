/** Turns the text of a table into rows. The archive holds some twenty megabytes of it. */
import { MyLog } from '../../kit/MyLog';
import { StringUtils } from '../../kit/StringUtils';

/** A cell is null, a number, a text, or a list of numbers or texts up to three levels deep. */
export type Row = Record<string, any>;

export class ConfigTable {
  /** In file order. */
  _array: Row[] = [];
  /** By the text of the first cell; of two rows with the same key the later one. */
  readonly _cacheMap = new Map<string, Row>();
}
export type Tables = Map<string, ConfigTable>;

type Read = (cell: string) => unknown;

const readNumber: Read = (cell) => (cell === '' ? null : Number(cell));
const readText: Read = (cell) => cell.replace('\\n', '\n');

function readList(numbers: boolean, [outer = ';', middle, inner]: string): Read {
  const { string2Arr, string2Arr3, string2NumberArr, string2NumberArr3 } = StringUtils;
  if (middle && inner) {
    const split = numbers ? string2NumberArr3 : string2Arr3;
    return (cell) => split(cell, outer, middle, inner);
  }
  const split = numbers ? string2NumberArr : string2Arr;
  return (cell) => split(cell, outer, middle!);
}

/** A column whose type says nothing stays unset. */
function reader(type = ''): Read {
  if (/^(number|int|float)$/i.test(type)) return readNumber;
  if (/^string$/i.test(type)) return readText;
  const list = /^(numbers|ints|array)(.{0,3})$/i.exec(type);
  return list ? readList(list[1]!.toLowerCase() !== 'array', list[2]!) : () => undefined;
}

/** Reads one table into the store, a few rows at a time. */
export function* decodeTable(file: string, text: string, store: Tables): Generator<void> {
  const lines = text.split('\r\n');
  if (lines.length < 3) return;

  let table = store.get(file);
  if (table) MyLog.error('ConfigManager 解析data 很严重的错误.........', file);
  else store.set(file, (table = new ConfigTable()));
  table._array = [];

  const names = lines[0]!.split('`');
  const types = lines[1]!.split('`');
  const readers = names.map((_, i) => reader(types[i]));
  // Copies of a full row stay small and fast to read; rows filled from empty turn into hash tables.
  const blank: Row = Object.fromEntries(names.map((name) => [name, undefined]));

  for (let i = 2; i < lines.length; i += STEP) {
    readRows(lines.slice(i, i + STEP), names, readers, blank, table);
    yield;
  }
}
const STEP = 250;

function readRows(
  lines: readonly string[],
  names: readonly string[],
  readers: readonly Read[],
  blank: Row,
  { _array, _cacheMap }: ConfigTable,
): void {
  for (const line of lines) {
    const cells = line.split('`');
    if (cells.length < 2) continue;
    const row = { ...blank };
    for (let i = 0; i < names.length && i < cells.length; i++) row[names[i]!] = readers[i]!(cells[i]!);
    _array.push(row);
    _cacheMap.set(cells[0]!, row);
  }
}
