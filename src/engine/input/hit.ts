/** Finds what lies under the pointer. Points are in canvas pixels, as events bring them. */
import type { Point } from '../affine';
import type { Node } from '../node';
import { sceneRoot, screen } from '../screen';
import { cameras, Mask } from '../sprite';
import { RichText } from '../text/richText';
import { Control } from './control';

/** Fingers and the mouse ask for different listeners: a joystick must not hide the world from the mouse. */
type Sense = 'touch' | 'mouse';

const heard: Record<Sense, readonly string[]> = {
  touch: ['touchstart', 'touchmove', 'touchend', 'touchcancel'],
  mouse: ['mouseenter', 'mousemove', 'mouseleave', 'mousedown', 'mouseup'],
};

export function toUi(p: Point): Point {
  return { x: p.x / screen.scale, y: p.y / screen.scale };
}

/** The topmost node that takes a press or the mouse at this point. */
export function nodeAt(p: Point, sense: Sense): Node | null {
  const ui = toUi(p);
  return find(sceneRoot, ui.x, ui.y, sense, ui);
}

/** By how much a finger may miss what it means: so many design points, and so many pixels of the page where those are small. */
const POINTS = 14;
const PIXELS = 9;
const directions = [0, 2, 4, 6, 1, 3, 5, 7].map((eighth) => {
  const turn = (eighth * Math.PI) / 4;
  return { x: Math.cos(turn), y: Math.sin(turn) };
});
/** The ways there, the shorter ones first: of two neighbours the nearer one is meant. */
function around(): Point[] {
  const reach = Math.max(POINTS, (PIXELS * screen.width) / screen.windowWidth);
  return [reach / 2, reach].flatMap((far) => directions.map(({ x, y }) => ({ x: far * x, y: far * y })));
}

/**
 * From a finger to the control right beside it; canvas pixels. Only from bare ground, of a window or of the world, or
 * from a row to what stands in it.
 */
export function missedBy(p: Point): Point | null {
  const under = nodeAt(p, 'touch');
  // The scene itself takes every press that nothing else takes.
  if (!under || under.parent === sceneRoot || hasControl(under)) return null;
  if (under._components.some((c) => c.isMeant?.(toUi(p)))) return null;
  for (const way of around()) {
    const beside = nodeAt(plus(p, way), 'touch');
    if (beside && (under.blockInput ? isPressed(beside) : hasControl(beside) && isIn(under, beside)))
      return plus(NOWHERE, way);
  }
  return null;
}

/** Whether a finger that was lifted here is still on the node: pressed hard, it rolls. */
export const isUnderFinger = (node: Node, p: Point): boolean =>
  showsAt(node, p) || around().some((way) => showsAt(node, plus(p, way)));

const NOWHERE: Readonly<Point> = { x: 0, y: 0 };
const plus = (p: Point, way: Point): Point => ({
  x: p.x + way.x * screen.scale,
  y: p.y + way.y * screen.scale,
});

function isIn(outer: Node, node: Node): boolean {
  let n: Node | null = node;
  while (n && n !== outer) n = n.parent;
  return n !== null;
}

const hasControl = (node: Node) => node._components.some((c) => c instanceof Control);
/** Rows and tabs of lists are no controls. What is ground itself hears of presses, too. */
const isPressed = (node: Node) => hasControl(node) || (!node.blockInput && node.hears('touchend'));

/** Whether a point of the screen lies in the node's rectangle, seen through the camera that draws it. */
export function containsScreen(node: Node, p: Point): boolean {
  const { x, y } = toUi(p);
  return node.containsUi(toScene(x, y, node.layerRoot?.layer ?? 0));
}

/** Whether a press there is meant for the node: it lands on it, or on something that hangs beside it, such as its caption. */
export function holdsPress(node: Node, p: Point): boolean {
  if (containsScreen(node, p)) return true;
  const pressed = nodeAt(p, 'touch');
  return pressed !== null && isIn(node, pressed);
}

/** Whether something that takes presses stands in front of the node: over its middle, or over one of its corners. */
export function isCovered(node: Node): boolean {
  const { x, y, width, height } = node.getBoundingBoxToWorld();
  return spots.some(([right, up]) => {
    const ui = { x: x + right * width, y: y + up * height };
    const pressed = find(sceneRoot, ui.x, ui.y, 'touch', ui);
    return pressed !== null && !isIn(pressed, node) && !isIn(node, pressed);
  });
}
const spots = [
  [0.5, 0.5],
  [0.02, 0.02],
  [0.02, 0.98],
  [0.98, 0.02],
  [0.98, 0.98],
] as const;

/** It lies in its rectangle, and no mask hides that point of it. */
export function showsAt(node: Node, p: Point): boolean {
  if (!containsScreen(node, p)) return false;
  for (let n: Node | null = node; n; n = n.parent) {
    if (n.getComponent(Mask)?.enabled && !containsScreen(n, p)) return false;
  }
  return true;
}

/** The UI point where a point of the node's world space is seen. */
export function seenAt(node: Node, { x, y }: Point): Point {
  const view = viewOf(node.layerRoot?.layer ?? 0);
  if (!view) return { x, y };
  return {
    x: (x - view.x) / view.zoom + screen.halfWidth,
    y: (y - view.y) / view.zoom + screen.halfHeight,
  };
}

/** From a UI point to the scene that a camera shows there. */
function toScene(x: number, y: number, layer: number): Point {
  const view = viewOf(layer);
  if (!view) return { x, y };
  return {
    x: (x - screen.halfWidth) * view.zoom + view.x,
    y: (y - screen.halfHeight) * view.zoom + view.y,
  };
}

/** What stands in the middle of the screen in the scene of this layer; null: the interface. */
function viewOf(layer: number): (Point & { zoom: number }) | null {
  for (const { node, layers, halfHeight } of cameras) {
    if (layers & layer)
      return { x: node.x, y: node.y, zoom: halfHeight ? halfHeight / screen.halfHeight : 1 };
  }
  return null;
}

/** x and y are in the space of the node's parent; `ui` is the point that a camera looks at, if none has yet. */
function find(node: Node, x: number, y: number, sense: Sense, ui: Point | null): Node | null {
  if (!node.activeInTree || node._culled) return null;
  let takes = node.blockInput;
  let masked = false;
  let text: RichText | null = null;
  for (const c of node._components) {
    if (c instanceof Control) takes = true;
    else if (c instanceof Mask) masked ||= c.enabled;
    else if (c instanceof RichText && c.enabled) text = c;
  }
  takes ||= hearsAny(node, heard[sense]);
  const children = node._childList;
  // Most nodes are pictures and lines of text: done with them.
  if (!takes && !masked && !text && !children.length) return null;

  if (node.layer && ui) {
    ({ x, y } = toScene(ui.x, ui.y, node.layer));
    ui = null;
  }
  x -= node.x;
  y -= node.y;
  if (node.angle) {
    const r = (-node.angle * Math.PI) / 180;
    [x, y] = [x * Math.cos(r) - y * Math.sin(r), x * Math.sin(r) + y * Math.cos(r)];
  }
  if (!node.scaleX || !node.scaleY) return null;
  x /= node.scaleX;
  y /= node.scaleY;

  takes ||= text !== null && text.linkAt({ x, y }) !== null;
  const inside = (takes || masked) && node._holds(x, y);
  if (masked && !inside) return null;

  for (let i = children.length - 1; i >= 0; i--) {
    const hit = find(children[i]!, x, y, sense, ui);
    if (hit) return hit;
  }
  return takes && inside ? node : null;
}

function hearsAny(node: Node, types: readonly string[]): boolean {
  for (const type of types) if (node.hears(type)) return true;
  return false;
}
