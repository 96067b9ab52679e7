/*
 * Checks each map's finished grid against the tables, and its closable gates against the path
 * finder. A plan is painted and turned into a grid once, and both tests read that grid. The first
 * collects places as strings such as "12,50" and floods the grid from one of them into a set of
 * strings of the same form, so a lookup tells whether a place can be reached. The second closes
 * one gate at a time and searches for a way from one side to the other.
 */
import { describe, expect, test } from 'vitest';
import { Cell, type MapGrid } from '#src/world/map/grid';
import { rows } from '../../tables';
import { distance, Ground } from '../../world/Ground';
import { countryOf } from '../scenery/ground';
import { paintMap } from '../scenery/paint';
import { MAPS } from '.';
import { gridOf, type MapSource } from './rules';

/** Places that the tables name on a map: "12,50". */
function places(id: string): string[] {
  const isHere = ({ mapId }: { mapId: string }) => mapId === id;
  return [
    ...rows('MapTransferData')
      .filter(isHere)
      .map(({ currX, currY }) => [currX, currY]),
    ...rows('NpcData')
      .filter(isHere)
      .map(({ initX, initY }) => [initX, initY]),
    ...rows('MonsterData')
      .filter(isHere)
      .flatMap(({ referPoints }) => referPoints ?? []),
    ...rows('CollectData')
      .filter(isHere)
      .flatMap(({ mapPoints }) => mapPoints ?? []),
    ...rows('MapData').flatMap((map) => (map.id === id && map.hangupPoints) || []),
  ].map(String);
}

/** All cells that one can walk to from there. */
function reached({ columns, rows, cells }: MapGrid, from: string): Set<string> {
  // Serves as queue and as record of visited cells: looping over a set also visits what is added
  // meanwhile, and adding a known cell again changes nothing, so the flood ends. A blocked start
  // leaves it empty.
  const found = new Set<string>();
  const step = (x: number, y: number) => {
    // Without this, x = -1 would read the end of the row above: with 60 columns, -1,2 gives index
    // 119, which is cell 59,1.
    const inside = x >= 0 && y >= 0 && x < columns && y < rows;
    if (inside && !(cells[y * columns + x]! & Cell.Blocked)) found.add(`${x},${y}`);
  };
  const parse = (cell: string) => cell.split(',').map(Number) as [number, number];
  step(...parse(from));
  for (const cell of found) {
    const [x, y] = parse(cell);
    step(x + 1, y);
    step(x - 1, y);
    step(x, y + 1);
    step(x, y - 1);
  }
  return found;
}

/** The corners of all roads that lie on the map. */
const roadsOf = ({ size: [columns, rows], paths = [] }: MapSource): string[] =>
  paths
    .flatMap(({ line }) =>
      line.split(' ').map((corner) => corner.split(',').map((part) => Math.floor(Number(part)))),
    )
    .filter(([x, y]) => x! >= 0 && y! >= 0 && x! < columns && y! < rows)
    .map(String);

describe.each(Object.entries(MAPS))('map %s', (resId, plan) => {
  const painted = paintMap(plan);
  const grid = gridOf(plan, painted);

  test('one can walk to whatever the tables place on it, and along its roads', () => {
    const ids = rows('MapData').filter((row) => row.resId === resId);
    const all = ids.flatMap(({ id }) => places(id));
    // Roads over the depth join the islands; on land they may end behind something.
    const isIslands = Boolean(countryOf(plan.base).deep);
    const roads = roadsOf(plan);
    const wanted = isIslands ? [...all, ...roads] : all;
    // Where the tables name no place, the flood starts at the first road corner on the map.
    const free = reached(grid, wanted[0] ?? roads[0]!);
    expect(wanted.filter((place) => !free.has(place))).toEqual([]);
    // Enough room to fight in, and scenery to hide behind.
    expect(free.size).toBeGreaterThan(isIslands ? 500 : grid.cells.length / 2);
    expect(grid.cells.filter((cell) => cell & Cell.Hidden).length).toBeGreaterThan(isIslands ? -1 : 100);
  });

  test('no way leads around a closed gate', () => {
    for (const [i, gate] of (plan.barriers ?? []).entries()) {
      const ground = new Ground(grid);
      ground.barrier = [Cell.Barrier1, Cell.Barrier2][i]!;
      const [left, top, right, bottom] = gate.split(/[ ,]/).map(Number) as [number, number, number, number];
      const middle = { x: (left + right) >> 1, y: (top + bottom) >> 1 };
      const isTall = bottom - top > right - left;
      const [one, other] = isTall
        ? [
            { ...middle, x: left - 1 },
            { ...middle, x: right + 1 },
          ]
        : [
            { ...middle, y: top - 1 },
            { ...middle, y: bottom + 1 },
          ];
      // Both sides must be free, or the empty way below would prove nothing about the gate. For
      // '10,5 12,5' they are 11,4 and 11,6.
      expect([one, other].map((side) => ground.isFree(side))).toEqual([true, true]);
      const way = ground.way(one, (spot) => distance(spot, other) === 0, Number.POSITIVE_INFINITY);
      expect(way).toEqual([]);
    }
  });
});
