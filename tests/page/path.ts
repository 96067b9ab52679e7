/** The longest way through a map full of walls, against the breadth-first search of the package `pathfinding`. */
import { BreadthFirstFinder, DiagonalMovement, Grid } from 'pathfinding';
import { AStarPath } from '#src/world/map/AStarPath';
import { Cell } from '#src/world/map/grid';
import { MapBgLayer } from '#src/world/map/MapBgLayer';
import { type Figure, quickest } from './turns';

const SIZE = 400;
const ROUNDS = 30;
const [FIRST, LAST] = [0, SIZE - 1];

export async function path(): Promise<Figure> {
  // Every tenth row is a wall, open at its right and left end in turn.
  const isWall = (x: number, y: number) => y % 10 === 5 && x !== (y % 20 === 5 ? LAST : FIRST);
  const matrix = Array.from({ length: SIZE }, (_, y) =>
    Array.from({ length: SIZE }, (_, x) => (isWall(x, y) ? Cell.Blocked : 0)),
  );

  const map = new MapBgLayer();
  map.useGrid({ columns: SIZE, rows: SIZE, cells: Uint16Array.from(matrix.flat()), pkAreas: new Set() });
  AStarPath.instance.resetMap();
  const bare = new BreadthFirstFinder({ diagonalMovement: DiagonalMovement.Always });

  const times: [number[], number[]] = [[], []];
  const steps = [0, 0];
  for (let i = 0; i < ROUNDS * 2; i++) {
    const side = (i + (i >> 1)) & 1;
    // Its grid serves one search: making it is not measured.
    const grid = new Grid(matrix);
    const begin = performance.now();
    if (side) steps[1] = bare.findPath(FIRST, FIRST, LAST, LAST, grid).length - 1;
    else if (AStarPath.instance.findPath(FIRST, FIRST, LAST, LAST))
      steps[0] = AStarPath.instance.getLeftStepNum();
    times[side]!.push(performance.now() - begin);
    if (i % 10 === 9) await new Promise((next) => setTimeout(next));
  }
  map.dispose();
  if (steps[0] !== steps[1] || !steps[0]) throw new Error(`ways of ${steps.join(' and ')} steps`);
  return { value: quickest(times[0]) / quickest(times[1]), unit: 'x', limit: 0.33 };
}
