/** Reads what is on the screen as a picky player would: what cannot be read, pressed or seen as it was meant. */
import {
  Button,
  type Component,
  EditBox,
  Mask,
  type Node,
  type Point,
  type Rect,
  ScrollView,
  Sprite,
  screen,
  Text,
  Toggle,
  type Type,
} from '../engine';
import { GuideComp } from '../guide/GuideComp';
import { MainUILog } from '../hud/MainUILog';
import { LabelScrollComp } from '../ui/LabelScrollComp';
import { List } from '../ui/List';
import { MsgTopComp } from '../ui/messages/MsgTopComp';

/** A phone shows the height of the screen on so many CSS pixels. */
const PHONE_HEIGHT = 390;
/** CSS pixels on a phone: what the theme's own texts and buttons have in its enlarged windows. */
const LEAST_TEXT = 10;
const LEAST_CONTROL = 28;
/** Points by which drawn letters may miss what is computed. */
const SLACK = 3;

/** Through their masks texts run by themselves. */
const RUNNING: readonly Type<Component>[] = [LabelScrollComp, MsgTopComp, MainUILog as never];

interface Line {
  readonly text: string;
  /** Where its letters are seen, in points of the screen. */
  readonly box: Rect;
  readonly size: number;
  readonly node: Node;
  /** The window to which it belongs. */
  readonly window: Node;
}
type Control = Omit<Line, 'size'>;

/** One sentence for each thing that is wrong in these windows. */
export function read(windows: readonly Node[], phone: boolean): string[] {
  const whole = { x: 0, y: 0, width: screen.width, height: screen.height };
  const reader = new Reader(phone ? PHONE_HEIGHT / screen.height : 0);
  for (const window of windows) reader.walk(window, { window, seen: whole, whole });
  return reader.result();
}

/**
 * The middle of that text, or of a part with that name, where it is seen: in points of the screen. Of several the
 * uppermost one, which is drawn last. A part of a text will do, unless it is a single sign.
 */
export function find(root: Node, wanted: string): Point | null {
  const whole = { x: 0, y: 0, width: screen.width, height: screen.height };
  const reader = new Reader(0, wanted);
  reader.walk(root, { window: root, seen: whole, whole });
  const box = reader.found ?? reader.near;
  return box && { x: box.x + box.width / 2, y: box.y + box.height / 2 };
}

/** The part of the screen that these windows take. */
export function placeOf(windows: readonly Node[]): Rect {
  const whole = { x: 0, y: 0, width: screen.width, height: screen.height };
  const boxes = windows
    .filter((node) => node.activeInTree && node.children.some(({ active }) => active))
    .map((node) => overlap(node.getBoundingBoxToWorld(), whole))
    .filter((box) => box !== null);
  if (!boxes.length) return whole;
  const x = Math.min(...boxes.map((box) => box.x));
  const y = Math.min(...boxes.map((box) => box.y));
  const right = Math.max(...boxes.map((box) => box.x + box.width));
  const top = Math.max(...boxes.map((box) => box.y + box.height));
  return { x, y, width: right - x, height: top - y };
}

interface Sight {
  readonly window: Node;
  /** Where things inside can be seen now. */
  readonly seen: Rect;
  /** Where they have to stay: where one scrolls, or a text runs through by itself, all is seen in the end. */
  readonly whole: Rect;
}

class Reader {
  readonly #lines: Line[] = [];
  readonly #controls: Control[] = [];
  readonly #flaws = new Set<string>();
  readonly #small = new Map<string, string[]>();
  /** How many rows all lists of a window have together. */
  readonly #rows = new Map<Node, number>();

  constructor(
    /** CSS pixels of a point; 0 on the desktop. */
    readonly pixels: number,
    readonly wanted = '',
  ) {}
  found: Rect | null = null;
  /** Where the text is part of a longer one. */
  near: Rect | null = null;

  result(): string[] {
    this.#compare();
    for (const [what, names] of this.#small) {
      const more = names.length > 3 ? ` and ${names.length - 3} more` : '';
      this.#flaws.add(`${what}: ${names.slice(0, 3).join(', ')}${more}`);
    }
    for (const [window, rows] of this.#rows)
      if (!rows) this.#flaws.add(`nothing in the lists of ${nameOf(window)}`);
    return [...this.#flaws];
  }

  walk(node: Node, sight: Sight): void {
    if (!node.activeInTree || node._culled || node.opacity < 30 || !node.scaleX || !node.scaleY) return;
    if (this.wanted && node.name === this.wanted)
      this.found = overlap(node.getBoundingBoxToWorld(), sight.seen) ?? this.found;
    const text = node.getComponent(Text);
    if (text?.enabled) this.#readText(node, text, sight);
    const sprite = node.getComponent(Sprite);
    if (sprite?.enabled && sprite.missing)
      this.#flaws.add(`no picture "${sprite.missing}" in ${nameOf(node)}`);
    this.#measure(node, sight);
    const list = node.getComponent(List);
    if (list) this.#rows.set(sight.window, (this.#rows.get(sight.window) ?? 0) + list.numItems);

    for (const child of node.children)
      this.walk(child, node.getComponent(Mask)?.enabled ? behind(node, sight) : sight);
  }

  #readText(node: Node, text: Text, { window, seen, whole }: Sight): void {
    const frame = frameOf(node);
    for (const run of text.runs) {
      const words = run.text.trim();
      if (!words) continue;
      const { fontSize } = run.style;
      const left = run.x - node.anchorX * node.width;
      const middle = (1 - node.anchorY) * node.height - run.y;
      const box = boxOf(node, [
        { x: left, y: middle - fontSize * 0.42 },
        { x: left + run.width, y: middle + fontSize * 0.42 },
      ]);
      const size = box.height / 0.84;
      const shown = overlap(box, seen);
      if (!shown) continue;
      if (words === this.wanted) this.found = shown;
      else if (this.wanted.length > 1 && words.includes(this.wanted)) this.near = shown;
      const line = { text: quoted(words), box: shown, size, node, window };
      this.#lines.push(line);
      if (sticksOut(box, whole)) this.#flaws.add(`cut off: ${line.text}`);
      else if (frame && sticksOut(box, frame)) this.#flaws.add(`runs out of its frame: ${line.text}`);
      if (this.pixels && isProse(words) && size * this.pixels < LEAST_TEXT - 0.2)
        this.#note(`text under ${LEAST_TEXT} pixels`, `${line.text} ${(size * this.pixels).toFixed(1)}`);
    }
  }

  #measure(node: Node, { window, seen }: Sight): void {
    const control = node.getComponent(Button) ?? node.getComponent(Toggle) ?? node.getComponent(EditBox);
    if (!control?.enabled) return;
    const box = node.getBoundingBoxToWorld();
    const shown = overlap(box, seen);
    if (!shown) return;
    // A bare area takes the presses for what stands beside it.
    const owner = node.children.length ? node : node.parent!;
    this.#controls.push({ text: nameOf(node), box: inner(shown), node: owner, window });
    if (!this.pixels) return;
    const side = Math.min(box.width, box.height) * this.pixels;
    if (side > 0 && side < LEAST_CONTROL)
      this.#note(`to press under ${LEAST_CONTROL} pixels`, `${nameOf(node)} ${side.toFixed(0)}`);
  }

  #note(what: string, one: string): void {
    const list = this.#small.get(what) ?? [];
    if (!list.includes(one)) list.push(one);
    this.#small.set(what, list);
  }

  #compare(): void {
    const lines = this.#lines;
    for (const [i, a] of lines.entries())
      for (let j = i + 1; j < lines.length; j++) {
        const b = lines[j]!;
        // One window may lie over another; a text may be its own shadow.
        if (a.window !== b.window || a.text === b.text) continue;
        const common = overlap(a.box, b.box);
        if (!common || common.width < SLACK * 2 || common.height < Math.min(a.size, b.size) * 0.3) continue;
        this.#flaws.add(`over one another: ${a.text} and ${b.text}`);
      }
    // What belongs to a control stands inside or beside it.
    for (const [i, a] of this.#controls.entries())
      for (const b of [...this.#controls.slice(i + 1), ...lines]) {
        const common = a.window === b.window && overlap(a.box, b.box);
        if (!common || Math.min(common.width, common.height) < SLACK * 2) continue;
        if (isRelated(a.node, b.node) || isLid(a.node, b.node)) continue;
        this.#flaws.add(`in the way: ${a.text} and ${b.text}`);
      }
  }
}

/** What is round has no corners. */
function inner({ x, y, width, height }: Rect): Rect {
  const cut = Math.min(width, height) * 0.14;
  return { x: x + cut, y: y + cut, width: width - 2 * cut, height: height - 2 * cut };
}

/** One of them is on a page that covers its whole panel, with the other one in it. */
const isLid = (a: Node, b: Node) => hasLid(a, b) || hasLid(b, a);
function hasLid(lower: Node, upper: Node): boolean {
  for (let node: Node | null = upper; node?.parent && !isAbove(node, lower); node = node.parent) {
    const fills = isSame(node.getBoundingBoxToWorld(), node.parent.getBoundingBoxToWorld());
    if (node.blockInput && fills && isAbove(node.parent, lower)) return true;
  }
  return false;
}

const isRelated = (a: Node, b: Node) => isAbove(a, b) || isAbove(b, a);
/** A picture of the guide belongs to the icon on which it hangs. */
function isAbove(upper: Node, lower: Node): boolean {
  for (let node: Node | null = lower; node; node = node.getComponent(GuideComp)?.target ?? node.parent)
    if (node === upper) return true;
  return false;
}

function behind(mask: Node, { window, seen, whole }: Sight): Sight {
  const box = mask.getBoundingBoxToWorld();
  const above = mask.findAbove(ScrollView);
  const scrolls = above?.view === mask ? above : null;
  const runs = RUNNING.some((type) => mask.findAbove(type));
  const [free, endless] = [-1e6, 2e6];
  const inside = { ...box };
  if (runs || scrolls?.horizontal) Object.assign(inside, { x: free, width: endless });
  if (runs || scrolls?.vertical) Object.assign(inside, { y: free, height: endless });
  return {
    window,
    seen: overlap(box, seen) ?? { ...box, width: 0 },
    whole: scrolls || runs ? inside : (overlap(box, whole) ?? box),
  };
}

/** The plate on which a text stands: a stretched picture behind it that fills a node above. */
function frameOf(node: Node): Rect | null {
  for (let child = node, above = node.parent; above; child = above, above = above.parent) {
    const box = above.getBoundingBoxToWorld();
    for (const plate of [...above.children.slice(0, child.siblingIndex), above]) {
      if (!plate.activeInTree || !plate.getComponent(Sprite)?.frame) continue;
      const its = plate.getBoundingBoxToWorld();
      if (isPlate(plate) && isSame(its, box)) return box;
      // The number in a red dot may stand over the edge of a button.
      if (!isPlate(plate) && holds(its, node.getBoundingBoxToWorld())) return null;
    }
  }
  return null;
}

const isPlate = (node: Node) => node.getComponent(Sprite)!.slice !== null;

const isSame = (a: Rect, b: Rect) =>
  Math.abs(a.x - b.x) + Math.abs(a.y - b.y) + Math.abs(a.width - b.width) + Math.abs(a.height - b.height) < 4;

const holds = (a: Rect, { x, y, width, height }: Rect) => {
  const middle = { x: x + width / 2, y: y + height / 2 };
  return middle.x > a.x && middle.x < a.x + a.width && middle.y > a.y && middle.y < a.y + a.height;
};

/** Stands inside and goes on outside. What is outside altogether, such as a caption below, is meant so. */
function sticksOut(box: Rect, frame: Rect): boolean {
  const [right, top] = [box.x + box.width, box.y + box.height];
  const [frameRight, frameTop] = [frame.x + frame.width, frame.y + frame.height];
  const middle = { x: box.x + box.width / 2, y: box.y + box.height / 2 };
  if (middle.y < frame.y || middle.y > frameTop || right < frame.x || box.x > frameRight) return false;
  if (box.x < frame.x - SLACK || right > frameRight + SLACK) return true;
  return box.y < frame.y - SLACK || top > frameTop + SLACK;
}

function overlap(a: Rect, b: Rect): Rect | null {
  const x = Math.max(a.x, b.x);
  const y = Math.max(a.y, b.y);
  const width = Math.min(a.x + a.width, b.x + b.width) - x;
  const height = Math.min(a.y + a.height, b.y + b.height) - y;
  return width > 0 && height > 0 ? { x, y, width, height } : null;
}

function boxOf(node: Node, corners: readonly [Point, Point]): Rect {
  const [a, b] = corners.map((p) => node.toWorld(p)) as [Point, Point];
  return {
    x: Math.min(a.x, b.x),
    y: Math.min(a.y, b.y),
    width: Math.abs(a.x - b.x),
    height: Math.abs(a.y - b.y),
  };
}

/** Counts, keys and captions of a sign or two may be smaller. */
const isProse = (words: string) => (words.match(/[\u2e80-\u9fff]/g)?.length ?? 0) >= 4;

const quoted = (words: string) => `“${words.length > 16 ? `${words.slice(0, 15)}…` : words}”`;

/** The nearest name that a developer has given. */
function nameOf(node: Node): string {
  const text = node.findBelow(Text)[0]?.string;
  if (text) return quoted(text.replace(/<[^>]*>/g, ''));
  let named: Node | null = node;
  while (named && !named.name) named = named.parent;
  return named?.name ?? 'a node';
}
