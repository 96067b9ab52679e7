import { type Node, screen } from '../../engine';

/** Lays an element of the page over a node of the game. Gives the page's pixels for one point of the node. */
export function layOver(node: Node, element: HTMLElement, canvas: HTMLCanvasElement): number {
  const { x, y, width, height } = node.getBoundingBoxToWorld();
  const unit = canvas.clientWidth / screen.width;
  Object.assign(element.style, {
    left: `${x * unit}px`,
    top: `${(screen.height - y - height) * unit}px`,
    width: `${width * unit}px`,
    height: `${height * unit}px`,
  });
  return (width / node.width) * unit;
}
