/** The space that figures stand in. Its points are [side, front, up]: to the figure's left, before it, above its foot. */
import { add, bend, d, mix, type Point, spline } from '../pen';

/** Where a figure stands on its canvas. */
export const FOOT = [120, 190];
/** Facing of the five drawn directions: up, up-right, right, down-right, down. 0 looks at the viewer. */
export const ANGLES = [180, 135, 90, 45, 0];

export const RAD = Math.PI / 180;
const TILT = 0.4; // the camera looks from above: a point nearer to the viewer lies lower

export const unit = (v: Point): number[] => v.map((x) => x / Math.hypot(...v));
export const clamp = (v: number, low: number, high: number): number => Math.max(low, Math.min(high, v));
/** An angle from -180 to 180. */
export const turned = (degrees: number) => ((((degrees + 180) % 360) + 360) % 360) - 180;

/** Gives the canvas point of a body point; `depth` is positive towards the viewer. */
export interface View {
  (point: Point): number[];
  readonly angle: number;
  readonly sin: number;
  readonly cos: number;
  depth(point: Point): number;
}

export function camera(angle: number, [x, y]: Point = FOOT, tilt = TILT): View {
  const sin = Math.sin(angle * RAD);
  const cos = Math.cos(angle * RAD);
  const view = ([side, front, up]: Point) => [
    x + side * cos + front * sin,
    y - up + (front * cos - side * sin) * tilt,
  ];
  return Object.assign(view, { angle, sin, cos, depth: ([side, front]: Point) => front * cos - side * sin });
}

/** Rings of a round body from '60 4.8 4.4, 57 …': height, half width, half depth, and how far it lies back. */
export const rings = (text: string): number[][] =>
  text.split(',').map((ring) => ring.trim().split(' ').map(Number));
export const heights = (rows: readonly Point[]): number[] => rows.map((row) => row[0]);
/** The ring at a height between two rows: [height, half width, half depth, back]. */
export function between(rows: readonly Point[], up: number): number[] {
  const found = rows.findIndex((row) => row[0] <= up);
  const i = found < 0 ? rows.length - 1 : Math.max(1, found);
  const [a, b] = [rows[i - 1], rows[i]];
  return mix(a, b, clamp((a[0] - up) / (a[0] - b[0]), 0, 1.2));
}

/** Control point of a curve from a to c that passes through b. */
const bow = (a: Point, b: Point, c: Point) => [2 * b[0] - (a[0] + c[0]) / 2, 2 * b[1] - (a[1] + c[1]) / 2];

/** A level cut through a round body. */
export interface Ring {
  readonly mid: Point;
  readonly wide: number;
  readonly deep: number;
}
export type Surface = ReturnType<typeof surface>;

/**
 * The surface of an upright round body; `ring(up)` gives the cut at a height.
 * Details are drawn flat, x in degrees around the body (0 front, 90 its left), y as height,
 * and wrapped around it: what is turned away disappears behind the edge.
 */
export function surface(view: View, ring: (up: number) => Ring) {
  /** The angle that faces the viewer. */
  const middle = (r: Ring) => Math.atan2(-view.sin / r.wide, view.cos / r.deep) / RAD;
  const point = (r: Ring, degrees: number) =>
    view(add(r.mid, [r.wide * Math.sin(degrees * RAD), r.deep * Math.cos(degrees * RAD), 0]));
  const arc = (up: number) => {
    const r = ring(up);
    return [-90, 0, 90].map((a) => point(r, middle(r) + a));
  };
  return {
    point: (degrees: number, up: number) => point(ring(up), degrees),
    /** 1 where the surface looks at the viewer, 0 at the edge, below 0 behind. */
    facing: (degrees: number, up = 0) => Math.cos((degrees - middle(ring(up))) * RAD),
    /** Silhouette of the whole body, or of the part between two angles. */
    outline(levels: readonly number[], from = -180, to = 180) {
      const centre = (from + to) / 2;
      const sides = levels.map((up) => {
        const r = ring(up);
        const edges = [middle(r) - 90, middle(r) + 90].filter(
          (a) => Math.abs(turned(a - centre)) <= (to - from) / 2,
        );
        const ends = [from, to, ...edges].map((a) => point(r, a)).sort((a, b) => a[0] - b[0]);
        return [ends[0], ends.at(-1)!];
      });
      const low = ring(levels.at(-1)!);
      const [a, b] = sides.at(-1)!;
      const hem = d`Q${bow(a, point(low, to - from < 360 ? centre : middle(low)), b)} ${b}`;
      return `${spline(sides.map((s) => s[0]))}${hem}${spline(sides.map((s) => s[1]).reverse(), 'L')}Z`;
    },
    /** The line around one height. */
    round(up: number) {
      const [a, b, c] = arc(up);
      return d`M${a}Q${bow(a, b, c)} ${c}`;
    },
    /** A belt between two heights. */
    band(top: number, bottom: number) {
      const [a, b, c] = arc(bottom);
      return d`${this.round(top)}L${c}Q${bow(c, b, a)} ${a}Z`;
    },
    /** A flat drawing laid around the body, turned by `offset` degrees; empty when it is out of sight. */
    wrap(path: string, offset = 0) {
      const xs = path.match(/-?[\d.]+(?=[ ,]+-?[\d.]+)/g)!.map(Number);
      const centre = (Math.min(...xs) + Math.max(...xs)) / 2;
      let seen = false;
      const wrapped = bend(path, (x, up) => {
        const r = ring(up);
        const off = turned(centre + offset - middle(r)) + x - centre;
        if (Math.abs(off) < 86) seen = true;
        return point(r, middle(r) + clamp(off, -90, 90));
      });
      return seen ? wrapped : '';
    },
  };
}
