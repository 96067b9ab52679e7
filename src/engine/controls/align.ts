import { Component } from '../component';
import type { Aligner } from '../node';

/**
 * Keeps its node at the edges of the parent's box: margins in points, opposite ones stretch the node.
 * Applies on activation, when the parent changes its size, and on `apply()`; in between the node is free to move.
 */
export class Align extends Component implements Aligner {
  left: number | null = null;
  right: number | null = null;
  top: number | null = null;
  bottom: number | null = null;

  constructor() {
    super();
    this.node._aligner = this;
  }

  apply(): void {
    const { node, left, right, top, bottom } = this;
    const parent = node.parent;
    if (!parent || !this.enabled) return;
    const [w, h] = [parent.width, parent.height];
    const [sx, sy] = [Math.abs(node.scaleX) || 1, Math.abs(node.scaleY) || 1];
    node.setSize(
      left !== null && right !== null ? (w - left - right) / sx : node.width,
      bottom !== null && top !== null ? (h - bottom - top) / sy : node.height,
    );
    const x = place(left, right, w, parent.anchorX, node.width * sx, mirrored(node.anchorX, node.scaleX));
    const y = place(bottom, top, h, parent.anchorY, node.height * sy, mirrored(node.anchorY, node.scaleY));
    node.setPosition(x ?? node.x, y ?? node.y);
  }

  override get _state(): readonly string[] {
    return ['left', 'right', 'top', 'bottom'];
  }

  /** @internal */
  override _end(): void {
    super._end();
    if (this.node._aligner === this) this.node._aligner = null;
  }
}

function mirrored(anchor: number, scale: number): number {
  return scale < 0 ? 1 - anchor : anchor;
}

/** One direction; null when neither side is given. */
function place(
  near: number | null,
  far: number | null,
  room: number,
  roomAnchor: number,
  size: number,
  anchor: number,
): number | null {
  const start = -roomAnchor * room;
  if (near !== null) return start + near + anchor * size;
  if (far !== null) return start + room - far - (1 - anchor) * size;
  return null;
}
