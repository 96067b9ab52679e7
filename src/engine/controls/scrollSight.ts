/** What a scroll view shows of its place. */
import type { Point } from '../affine';
import { Change } from '../frame';
import type { Node } from '../node';
import { Mask } from '../sprite';
import { maxFor, type Sizes } from './scrollPlace';

/** Rows far out of sight are neither drawn nor hit; their activity stays. */
export function hideFarRows(view: Node, content: Node, { x, y }: Point): void {
  const clips = view.getComponent(Mask) !== null;
  const left = x / content.scaleX - content.anchorX * content.width;
  const top = (1 - content.anchorY) * content.height - y / content.scaleY;
  const right = left + view.width / content.scaleX;
  const bottom = top - view.height / content.scaleY;
  for (const row of content._childList) {
    const { width, height } = row;
    // One length of its own on each side: parts may stick out of a row.
    const [startX, startY] = [row.x - row.anchorX * width, row.y - row.anchorY * height];
    const away =
      clips &&
      width > 0 &&
      height > 0 &&
      (startX > right + width ||
        startX + 2 * width < left ||
        startY > top + height ||
        startY + 2 * height < bottom);
    if (away === row._culled) continue;
    row._culled = away;
    row._changed(Change.shown);
  }
}

/** The optional child "bar" with its "thumb". */
export function showBar(node: Node, sizes: Sizes, offset: Point): void {
  const bar = node.getChild('bar');
  const thumb = bar?.getChild('thumb');
  if (!bar || !thumb) return;
  const axis = bar.height >= bar.width ? 'y' : 'x';
  const max = maxFor(sizes)[axis];
  bar.active = max > 0;
  if (!max) return;
  const room = axis === 'y' ? bar.height : bar.width;
  const length = Math.min(room, Math.max(24, (room * sizes.view[axis]) / sizes.content[axis]));
  const way = (room - length) * Math.min(1, Math.max(0, offset[axis] / max));
  if (axis === 'y') {
    thumb.height = length;
    thumb.y = (1 - bar.anchorY) * room - way - (1 - thumb.anchorY) * length;
  } else {
    thumb.width = length;
    thumb.x = way - bar.anchorX * room + thumb.anchorX * length;
  }
}
