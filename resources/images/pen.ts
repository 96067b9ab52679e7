/** What the pictures of the world and of treasures are drawn with: SVG forms from numbers and points, with named gradients. */

export type Point = readonly number[];

/** Side of the square canvas of a figure. */
export const SIZE = 240;
export const INK = '#2B1712';

export const round = (v: number): number => Math.round(v * 100) / 100;
const write = (v: string | number | Point): string | number =>
  Array.isArray(v) ? v.map(write).join(' ') : typeof v === 'number' ? round(v) : (v as string);
/** Path text from numbers and points: d`M${a}L${b}Z`. */
export const d = (text: readonly string[], ...values: (string | number | Point)[]): string =>
  text.reduce((out, part, i) => out + write(values[i - 1]!) + part);

export const mix = (a: Point, b: Point, t: number): number[] => a.map((v, i) => v + (b[i]! - v) * t);
export const add = (a: Point, b: Point): number[] => a.map((v, i) => v + b[i]!);

// Fills are named after their colours; svg() writes the gradients that a picture uses.
const named = (kind: string, colours: readonly string[]) =>
  `url(#${kind}${colours.map((c) => c.slice(1)).join('-')})`;
/** Runs from light (upper left) to dark. */
export const tone = (...colours: string[]): string => named('t', colours);
/** Rises from the ground and fades upwards. */
export const beam = (...colours: string[]): string => named('b', colours);
/** A soft round light, or shadow, that fades to nothing. */
export const glow = (...colours: string[]): string => named('g', colours);

function gradient(id: string): string {
  const colours = id.slice(1).split('-');
  const last = colours.length - 1 || 1;
  const stops = colours.map((colour, i) => {
    const clear = id[0] === 't' ? '' : ` stop-opacity="${round((1 - i / last) ** 1.3)}"`;
    return `<stop offset="${round(i / last)}" stop-color="#${colour}"${clear}/>`;
  });
  if (id[0] === 'g') return `<radialGradient id="${id}">${stops.join('')}</radialGradient>`;
  const axis = id[0] === 'b' ? 'x1="0" y1="1" x2="0" y2="0"' : 'x1=".25" y1="0" x2=".6" y2="1"';
  return `<linearGradient id="${id}" ${axis}>${stops.join('')}</linearGradient>`;
}

/** The same with the gradients that it uses. */
export function inked(body: string): string {
  const ids = new Set(body.match(/(?<=url\(#)[tgb][0-9A-F-]+/g));
  return (ids.size ? `<defs>${[...ids].map(gradient).join('')}</defs>` : '') + body;
}

export function svg(body: string, width = SIZE, height = SIZE): string {
  const size = `width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"`;
  return `<svg xmlns="http://www.w3.org/2000/svg" ${size}>${inked(body)}</svg>`;
}

const ink = (width: number) =>
  width ? ` stroke="${INK}" stroke-width="${width}" stroke-linejoin="round"` : '';
// Opacity of fill and stroke, not of the element: that would cost a layer of its own.
const faint = (part: string, opacity: number) => (opacity < 1 ? ` ${part}-opacity="${round(opacity)}"` : '');
/** A filled form with the ink outline; an empty path draws nothing. */
export const shape = (path: string, fill: string, width = 1.1, opacity = 1): string =>
  path && `<path d="${path}" fill="${fill}"${ink(width)}${faint('fill', opacity)}/>`;
export const line = (path: string, colour: string, width = 0.8, opacity = 1): string => {
  const stroke = `stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"`;
  return path && `<path d="${path}" fill="none" ${stroke}${faint('stroke', opacity)}/>`;
};
export const oval = (
  [x = 0, y = 0]: Point,
  rx: number,
  ry: number,
  fill: string,
  width = 0,
  opacity = 1,
): string => {
  const size = `cx="${round(x)}" cy="${round(y)}" rx="${round(rx)}" ry="${round(ry)}"`;
  return `<ellipse ${size} fill="${fill}"${ink(width)}${faint('fill', opacity)}/>`;
};
/** Several forms as one, without lines where they meet (all paths run the same way round, as tube's do). */
export const merge = (paths: readonly string[], fill: string, width = 1.1): string =>
  shape(paths.join(''), INK, width * 2) + shape(paths.join(''), fill, 0);

/** A smooth line through points. */
export function spline(points: readonly Point[], start = 'M'): string {
  const at = (i: number) => points[Math.max(0, Math.min(points.length - 1, i))]!;
  // A third of the way, along the direction from the neighbour before to the one after.
  const pull = (p: Point, before: Point, after: Point, k: number) =>
    p.map((v, j) => v + ((after[j]! - before[j]!) / 6) * k);
  return points.slice(1).reduce((path, c, i) => {
    const b = points[i]!;
    return path + d`C${pull(b, at(i - 1), c, 1)} ${pull(c, b, at(i + 2), -1)} ${c}`;
  }, d`${start}${points[0]!}`);
}

/** A limb: round ends, a width at every joint. */
export function tube(points: readonly Point[], radii: readonly number[]): string {
  const left: Point[] = [];
  const right: Point[] = [];
  let normal: readonly [number, number] = [1, 0];
  points.forEach(([x = 0, y = 0], i) => {
    const [ax = 0, ay = 0] = points[Math.max(0, i - 1)]!;
    const [bx = 0, by = 0] = points[Math.min(points.length - 1, i + 1)]!;
    const length = Math.hypot(bx - ax, by - ay);
    if (length > 0.5) normal = [(ay - by) / length, (bx - ax) / length];
    const radius = radii[i]!;
    left.push([x + normal[0] * radius, y + normal[1] * radius]);
    right.unshift([x - normal[0] * radius, y - normal[1] * radius]);
  });
  const cap = (r: number, to: Point) => d`A${r} ${r} 0 0 0 ${to}`;
  return `${spline(left)}${cap(radii.at(-1)!, right[0]!)}${spline(right, 'L')}${cap(radii[0]!, left[0]!)}Z`;
}

/** Maps every point of a path with absolute M, L, C, Q, Z. */
export const bend = (path: string, map: (x: number, y: number) => Point): string =>
  path.replace(/(-?[\d.]+)[ ,]+(-?[\d.]+)/g, (_, x, y) => String(write(map(+x, +y))));
/** The same path for the other side (-1) of something drawn around x = 0. */
export const flip = (path: string, side: number): string => (side < 0 ? bend(path, (x, y) => [-x, y]) : path);

export type Layer = [depth: number, picture: string];
/** Draws from back to front. */
export const stack = (parts: Layer[]): string =>
  parts
    .sort((a, b) => a[0] - b[0])
    .map(([, picture]) => picture)
    .join('');
/** Runs a painter for the right (-1) and the left side. */
export const both = (paint: (side: number) => string): string => paint(-1) + paint(1);
