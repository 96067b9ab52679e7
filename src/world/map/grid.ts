/**
 * The cells of a map: where nobody can walk, where scenery hides who stands there, and which area they belong to.
 * The client reads these files, the sandbox writes them.
 *
 * Numbers have 2 bytes, little-endian: columns, rows, how many areas allow fighting between players, the ids of these
 * areas; then runs of equal cells, row by row: how many, and their state.
 */
export interface MapGrid {
  readonly columns: number;
  readonly rows: number;
  /** Row by row: bits of `Cell`, and the area's id from bit 7 on. */
  readonly cells: Uint16Array;
  /** Areas in which players may fight each other; 0 is what belongs to no other area. */
  readonly pkAreas: ReadonlySet<number>;
}

export const Cell = {
  Blocked: 1,
  /** Who stands here is behind a tree or a roof. */
  Hidden: 2,
  /** Ways that an event can close: `setAreaBlockState` names them 1 and 2. */
  Barrier1: 4,
  Barrier2: 8,
} as const;
export const AREA_SHIFT = 7;

/** Where the content server keeps it. */
export const gridPath = (resId: string): string => `map/${resId}/grid.bin`;

export function readGrid(bytes: Uint8Array): MapGrid {
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  let at = 0;
  const next = () => view.getUint16((at += 2) - 2, true);
  const [columns, rows] = [next(), next()];
  const pkAreas = new Set(Array.from({ length: next() }, next));
  const cells = new Uint16Array(columns * rows);
  for (let cell = 0; cell < cells.length; ) {
    const end = cell + next();
    cells.fill(next(), cell, end);
    cell = end;
  }
  return { columns, rows, cells, pkAreas };
}

export function writeGrid({ columns, rows, cells, pkAreas }: MapGrid): Uint8Array {
  const numbers = [columns, rows, pkAreas.size, ...pkAreas];
  for (let cell = 0; cell < cells.length; ) {
    const start = cell;
    while (cell < cells.length && cells[cell] === cells[start] && cell - start < 0xffff) cell++;
    numbers.push(cell - start, cells[start]!);
  }
  return Uint8Array.from(numbers.flatMap((number) => [number & 255, number >> 8]));
}
