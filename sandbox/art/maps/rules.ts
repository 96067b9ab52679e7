/** What a map's plan says beyond its picture: areas where players may fight, and ways that events can close. */
import { AREA_SHIFT, Cell, type MapGrid } from '#src/world/map/grid';
import { inside, outline, spot } from '../scenery/outline';
import type { MapPlan, Painted } from '../scenery/paint';
import { points } from '../scenery/pen';

export interface MapSource extends MapPlan {
  /** Later ones lie over earlier ones. What is in none belongs to area 0, where nobody fights. */
  readonly zones?: readonly { id: number; outline: string; pk?: boolean }[];
  /** Cells that the first and the second kind of event can close, as rectangles 'left,top right,bottom'. */
  readonly barriers?: readonly string[];
}

export function gridOf({ size, zones = [], barriers = [] }: MapSource, painted: Painted): MapGrid {
  const [columns, rows] = size;
  const areas = zones.map((zone) => ({ ...zone, ...outline(points(zone.outline).map(spot)) }));
  const closed = barriers.map((text) => points(text));
  const cells = Uint16Array.from({ length: columns * rows }, (_, i) => {
    const [x, y] = [i % columns, Math.floor(i / columns)];
    const middle = spot([x + 0.5, y + 0.5]);
    const area = areas.findLast(({ polygon }) => inside(polygon, middle))?.id ?? 0;
    const barrier = closed.map(([from, to]) => x >= from[0] && x <= to[0] && y >= from[1] && y <= to[1]);
    return (
      (area << AREA_SHIFT) |
      (painted.blocked.has(i) ? Cell.Blocked : 0) |
      (painted.hidden.has(i) ? Cell.Hidden : 0) |
      (barrier[0] ? Cell.Barrier1 : 0) |
      (barrier[1] ? Cell.Barrier2 : 0)
    );
  });
  return { columns, rows, cells, pkAreas: new Set(zones.filter(({ pk }) => pk).map(({ id }) => id)) };
}
