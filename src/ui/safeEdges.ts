import { Align, host, type Node, screen } from '../engine';

/** Points at both sides of the screen that belong to a phone's camera. */
export function safeEdges(): { left: number; right: number } {
  const { left, right } = host.safeArea();
  const points = screen.width / screen.windowWidth;
  return { left: left * points, right: right * points };
}

/** Moves what hangs at one side of the screen out from under the camera. */
export function keepClear(node: Node): void {
  const align = node.getComponent(Align);
  if (!align || (align.left === null) === (align.right === null)) return;
  const side = align.left === null ? 'right' : 'left';
  align[side]! += safeEdges()[side];
  align.apply();
}
