import type { Node } from './node';
import { tween } from './tween';

/** Lets a node come up softly. Its place, scale and opacity are right from the start: only the view sees it. */
export function appear(node: Node): void {
  // It is moving already.
  if (node.squeeze !== 1) return;
  const look = { size: 0.94, fade: 0 };
  const show = () => {
    node.squeeze = look.size;
    node.fade = look.fade;
  };
  show();
  // First the shorter one: in a long frame both end, and the last step shows all.
  tween(look, node).to(0.1, { fade: 1 }).start();
  tween(look, node).to(0.16, { size: 1 }, 'backOut').onStep(show).start();
}
