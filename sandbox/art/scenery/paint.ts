/** Paints a whole map from its plan, and finds out where one can walk and where scenery hides who stands there. */
import { d, glow, oval, type Point, line as stroke, svg } from '../pen';
import {
  type CountryName,
  countryOf,
  type Depth,
  type GroundName,
  gravel,
  groundOf,
  paintCountry,
} from './ground';
import { type LightName, lightOf, lit } from './light';
import { box, distance, inside, outline, rounded, scatter, spot } from './outline';
import { all, CELL, type Dice, dice, fill, group, points, rect, times } from './pen';
import { type Piece, type PieceName, pieceOf } from './pieces';

/** All measures are cells; points are written '12,3 4.5,6'. */
export interface MapPlan {
  readonly size: readonly [columns: number, rows: number];
  readonly base: CountryName;
  readonly seed: number;
  /** Bright day where nothing is said. */
  readonly light?: LightName;
  /** Later ones cover earlier ones. */
  readonly areas?: readonly { ground: GroundName; outline: string }[];
  /** Roads run over wild ground and water, and under what people laid out: let them end at a bridge. */
  readonly paths?: readonly { ground: GroundName; width: number; line: string }[];
  /** The upper left cell of each piece's foot. */
  readonly pieces?: Partial<Record<PieceName, string>>;
  readonly woods?: readonly Wood[];
  /** Around these cells no woods grow: people, passages, places to fight. */
  readonly clear?: string;
}

/** Fills what is open inside an outline with pieces, a pair of steps apart. */
interface Wood {
  readonly outline: string;
  readonly step: readonly [number, number];
  readonly of: readonly PieceName[];
  /** Nobody gets through. */
  readonly thick?: boolean;
  /** They grow on this ground instead of open country. */
  readonly on?: GroundName;
}

export interface Painted {
  readonly svg: string;
  readonly width: number;
  readonly height: number;
  /** Cells by their number, row by row. */
  readonly blocked: ReadonlySet<number>;
  readonly hidden: ReadonlySet<number>;
}

interface Field {
  readonly ground: GroundName;
  readonly path: string;
  readonly polygon: readonly Point[];
}
interface Way {
  readonly ground: GroundName;
  readonly width: number;
  readonly at: readonly Point[];
  readonly path: string;
}

/** The painted ground. All rims lie below all beds, so that neighbours join without a seam. */
function paintGround(r: Dice, fields: readonly Field[], ways: readonly Way[], worn: string): string {
  const rims = (path: string, ground: GroundName, width = 0) =>
    all(Object.entries(groundOf(ground).rims), ([colour, more]) =>
      stroke(path, colour === 'worn' ? worn : colour, width + more),
    );
  const wild = (yes: boolean) => fields.filter((f) => !!groundOf(f.ground).wild === yes);
  const bed = ({ ground, path, polygon }: Field) => {
    const material = groundOf(ground);
    const strew = (step: Point, shake: number, [w, h]: Point = [0, 0]) =>
      scatter(r, box(polygon), step, shake, ([x, y]) =>
        [
          [x - w, y],
          [x + w, y],
          [x, y - h],
          [x, y + h],
        ].every((at) => inside(polygon, at)),
      );
    const id = fields.findIndex((f) => f.path === path);
    return (material.bank?.(path) ?? '') + fill(path, material.colour) + material.bed(strew, r, path, id);
  };
  const stones = ({ at, width, ground }: Way) => {
    const on = (p: Point) => distance(at, p) < width / 2 - 11;
    return gravel(ground, r, scatter(r, box(at, width / 2), [39, 26], 0.12, on));
  };
  const roads = (above: boolean) => {
    const these = ways.filter((w) => !!groundOf(w.ground).above === above);
    return [
      all(these, (w) => rims(w.path, w.ground, w.width - 6)),
      all(these, (w) => stroke(w.path, groundOf(w.ground).colour, w.width)),
      all(these, (w) => stroke(w.path, groundOf(w.ground).middle ?? '', w.width * 0.42, 0.5)),
      all(these, stones),
    ].join('');
  };
  return [
    all(wild(true), (f) => rims(f.path, f.ground)) + all(wild(true), bed),
    all(wild(false), (f) => rims(f.path, f.ground)) + roads(false),
    all(wild(false), bed) + roads(true),
  ].join('');
}

/** Height of a course of bricks. */
const COURSE = 7;
/** Lit windows along the front of a storey, as far as one sees them from the front. */
function panes(polygon: readonly Point[], colour: string): string {
  const [left, right] = box(polygon);
  const front = (x: number) =>
    Math.max(
      ...polygon.map(([ax, ay], i) => {
        const [bx, by] = polygon[(i + 1) % polygon.length];
        return ax > x !== bx > x ? ay + ((x - ax) / (bx - ax)) * (by - ay) : -Infinity;
      }),
    );
  const window = (i: number) => {
    const x = left + 40 + i * 66;
    const [from, to] = [front(x), front(x + 26)];
    return Math.abs(from - to) < 30 ? d`M${x} ${from}L${x + 26} ${to}v-30L${x} ${from - 30}Z` : '';
  };
  return fill(times(Math.floor((right - left - 60) / 66), window).join(''), colour);
}
/** What stands in the depth: its walls, course by course, each lower one nearer to the colour of the depth. */
function walls({ wall, windows = [] }: Depth, fields: readonly Field[], ways: readonly Way[]): string {
  const course = (colour: string, i: number) => {
    const clear = Math.min(1, 1.4 - (1.3 * i) / wall.length);
    const shapes = all(fields, (f) => fill(f.path, colour, clear) + stroke(f.path, colour, 8, clear));
    // Roads are bridges: they have no storeys below them.
    const roads = i < 6 ? all(ways, (w) => stroke(w.path, wall[0]!, w.width + 8)) : '';
    return group(0, i * COURSE, [1, 1], shapes + roads);
  };
  const lights = ([low, colour]: readonly [number, string]) =>
    group(
      0,
      low,
      [1, 1],
      all(fields, (f) => panes(f.polygon, colour)),
    );
  return wall.map(course).reverse().join('') + all(windows, lights);
}

/** Cells that a piece stands on, and those where it hides whoever stands there. */
function occupy({ foot, size: [wide, high], under, flat }: Piece, [x, y]: Point) {
  const [across, deep] = [foot[0].length, foot.length];
  const on = (sign: string) =>
    foot.flatMap((row, dy) => [...row].flatMap((s, dx) => (s === sign ? [[x + dx, y + dy]] : [])));
  const hidden: Point[] = [];
  // Lamps and pillars hide nobody.
  const slender = wide < CELL[0] * 1.9;
  const beside = Math.max(0, Math.floor((wide / CELL[0] - across) / 2 + 0.35));
  // Also whose feet alone are covered: otherwise he would seem to stand on it.
  const behind = Math.floor((high - 12) / CELL[1] + 0.5) - deep;
  for (let cy = y - behind; !flat && !slender && cy < y + (under ? deep : 0); cy++) {
    for (let cx = x - beside; cx < x + across + beside; cx++) hidden.push([cx, cy]);
  }
  return { blocked: on('#'), open: on('o'), hidden };
}

export function paintMap(plan: MapPlan): Painted {
  const [columns, rows] = plan.size;
  const [width, height] = spot(plan.size);
  const r = dice(plan.seed);
  const fields = (plan.areas ?? []).map((a) => ({
    ground: a.ground,
    ...outline(points(a.outline).map(spot)),
  }));
  const ways = (plan.paths ?? []).map((p) => {
    const at = points(p.line).map(spot);
    return { ground: p.ground, width: p.width * CELL[1], at, path: rounded(at) };
  });
  const laid = (at: Point) => fields.findLast((f) => inside(f.polygon, at))?.ground;
  /** How far the next road is. */
  const road = (at: Point) => Math.min(...ways.map((w) => distance(w.at, at) - w.width / 2));
  const open = (at: Point) => road(at) > 16 && !laid(at);
  const verge = (at: Point) => {
    const far = road(at);
    return far > 3 && far < 15 && !laid(at);
  };

  const [blocked, opened, hidden, taken] = Array.from({ length: 4 }, () => new Set<number>());
  const mark = (set: Set<number>, cells: readonly Point[]) => {
    for (const [x, y] of cells) if (x >= 0 && y >= 0 && x < columns && y < rows) set.add(y * columns + x);
  };
  const country = countryOf(plan.base);
  for (let i = 0; i < columns * rows; i++) {
    const middle = spot([(i % columns) + 0.5, Math.floor(i / columns) + 0.5]);
    const ground = laid(middle);
    if (ground ? groundOf(ground).deep : country.deep && road(middle) > -6) blocked.add(i);
  }

  const standing: { depth: number; picture: string }[] = [];
  const lamps: string[] = [];
  const place = (kind: PieceName, [x, y]: Point) => {
    const piece = pieceOf(kind);
    const cells = occupy(piece, [x, y]);
    mark(blocked, cells.blocked);
    mark(opened, cells.open);
    mark(hidden, cells.hidden);
    for (const [cx, cy] of [...cells.blocked, ...cells.open]) {
      mark(taken, [
        [cx - 1, cy],
        [cx, cy],
        [cx + 1, cy],
        [cx, cy + 1],
      ]);
    }
    const [px, py] = spot([x + piece.foot[0].length / 2, y + piece.foot.length]);
    const picture = group(px, py, [1, 1], piece.draw(dice(plan.seed * 977 + y * 131 + x)));
    standing.push({ depth: piece.flat ? 0 : py, picture });
    if (piece.light && plan.light)
      lamps.push(oval([px, py - 14], 250, 136, glow(...piece.light), 0, lightOf(plan.light).lamps));
  };
  for (const [kind, places] of Object.entries(plan.pieces ?? {})) {
    for (const at of points(places)) place(kind as PieceName, at);
  }
  for (const [x, y] of points(plan.clear ?? '-9,-9')) {
    for (let i = 0; i < 25; i++) mark(taken, [[x + (i % 5) - 2, y + Math.floor(i / 5) - 2]]);
  }
  for (const { outline: edge, step, of, thick, on } of plan.woods ?? []) {
    const { polygon } = outline(points(edge).map(spot));
    for (let i = 0; thick && i < columns * rows; i++) {
      const middle = spot([(i % columns) + 0.5, Math.floor(i / columns) + 0.5]);
      if (inside(polygon, middle) && open(middle)) blocked.add(i);
    }
    const grows = (at: Point) => (on ? laid(at) === on && road(at) > 16 : open(at));
    const free = ([x, y]: Point) => inside(polygon, [x, y]) && grows([x, y - 20]) && grows([x, y + 20]);
    for (const [x, y] of scatter(r, box(polygon), spot(step), 0.32, free)) {
      const cell = [Math.floor(x / CELL[0]), Math.floor(y / CELL[1])];
      if (!taken.has(cell[1] * columns + cell[0])) place(r.pick(of), cell);
    }
  }
  standing.sort((a, b) => a.depth - b.depth);
  for (const cell of opened) blocked.delete(cell);
  for (const cell of blocked) hidden.delete(cell);

  const whole = [0, width, 0, height] as const;
  const { below, above } = country.deep
    ? { below: country.deep.sea(r, whole) + walls(country.deep, fields, ways), above: '' }
    : paintCountry(r, country, whole, open, verge);
  const ground =
    rect(0, 0, width, height, country.colour) + below + paintGround(r, fields, ways, country.worn) + above;
  const scenery = all(standing, (s) => s.picture).replace(/#[0-9A-F]{6}/g, (c) => country.seen?.[c] ?? c);
  const picture = svg(ground + lamps.join('') + scenery, width, height);
  return { svg: plan.light ? lit(picture, plan.light) : picture, width, height, blocked, hidden };
}
