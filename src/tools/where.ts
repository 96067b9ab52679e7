/** Finds what a player would press, for scripts that play. */
import { NET_ATT } from '../data/attr/NetAtt';
import { Button, Label, type Node, nodeAt, type Point, sceneRoot, screen, seenAt } from '../engine';
import { LayerManager } from '../ui/LayerManager';
import { ThingManager } from '../world/things/ThingManager';

/** Points above the feet at which one looks for a body. */
const HEIGHTS = [30, 15, 60, 0];
/** The layers through which one presses the world. */
const WORLD = /^MainUIRock/;

/**
 * The first of that name that nothing covers, and of people the nearest one, in points of the screen. "BagDlg/btnStorage"
 * is one of that window.
 */
export function where(name: string): Point | null {
  const [window, control] = name.split('/') as [string, string?];
  if (control === undefined) return findControl(sceneRoot, name) ?? findThing(name);
  const { node } = LayerManager.instance.getDialogByName(window) ?? {};
  return node ? findControl(node, control) : null;
}

const under = ({ x, y }: Point) => nodeAt({ x: x * screen.scale, y: y * screen.scale }, 'touch');

function findControl(node: Node, name: string): Point | null {
  if (!node.activeInTree) return null;
  if (node.name === name || node.getComponent(Label)?.string === name) {
    const button = node.findAbove(Button);
    const control = button?.node ?? node;
    const { x, y, width, height } = control.getBoundingBoxToWorld();
    const middle = seenAt(control, { x: x + width / 2, y: y + height / 2 });
    const hit = under(middle);
    const isFree = hit && !WORLD.test(hit.name) && (isIn(control, hit) || isIn(hit, control));
    if (isFree && (button?.interactable ?? true)) return middle;
  }
  for (const child of node.children) {
    const spot = findControl(child, name);
    if (spot) return spot;
  }
  return null;
}

function isIn(outer: Node, node: Node): boolean {
  for (let n: Node | null = node; n; n = n.parent) if (n === outer) return true;
  return false;
}

function findThing(name: string): Point | null {
  const { playerThing, mThingArr } = ThingManager.instance;
  if (!playerThing) return null;
  const far = ({ node }: { node: Node }) =>
    Math.hypot(node.x - playerThing.node.x, node.y - playerThing.node.y);
  const named = mThingArr.filter((thing) => thing.getData().getString(NET_ATT.net_name) === name);
  for (const thing of named.sort((a, b) => far(a) - far(b))) {
    for (const height of HEIGHTS) {
      const point = { x: thing.node.x, y: thing.node.y + height };
      const seen = seenAt(thing.node, point);
      const isFree = WORLD.test(under(seen)?.name ?? '');
      if (isFree && ThingManager.instance.getTouchThing(point.x, point.y, true) === thing) return seen;
    }
  }
  return null;
}
