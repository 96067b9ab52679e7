import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { SERVER_DOWN_TYPE } from '../data/const/scenes';
import { GameUtils } from '../data/GameUtils';
import {
  clone,
  engine,
  isValid,
  Label,
  Mask,
  Node,
  nodeAt,
  type Point,
  type Rect,
  Sprite,
  screen,
  seenAt,
  stopTweens,
  tween,
} from '../engine';
import { EventType } from '../kit/EventType';
import { rooms } from '../kit/rooms';
import { TimeDisplay } from '../kit/TimeDisplay';
import { TimeManager } from '../kit/TimeManager';
import { BaseView } from '../ui/BaseView';
import { CmdUtils } from '../ui/CmdUtils';
import { LayerManager } from '../ui/LayerManager';
import { TimerComp } from '../ui/TimerComp';

type Step = RowOf<'GuideArrowData'>;

const Picture = 1;
/** Points by which the border of a target is wider and higher than it. */
const MARGIN = 20;
const SWING = 15;
/** Smaller than this nobody could read it. */
const LEAST = 0.8;
const OUT_OF_SIGHT = 100_000;
/** Seconds until it begins to be seen, and until it is. */
const SOON = 0.15;
/** Milliseconds between two looks whether a window lies over the target. */
const LOOK = 1000;
const LEFT = 0;
const RIGHT = 1;
/** To the left, to the right, below and above. */
const SIDES: readonly Readonly<Point>[] = [
  { x: -1, y: 0 },
  { x: 1, y: 0 },
  { x: 0, y: -1 },
  { x: 0, y: 1 },
];

const root = () => LayerManager.instance.node.parent!;
/** Each step belongs to a layer. */
function settle(guide: Node, { parentNode }: Step): void {
  const parent = root().getChild(parentNode) ?? root();
  if (guide.parent !== parent) guide.parent = parent;
}
const rowOf = (id: string): Step | null => ConfigManager.getData(DataFileName.GuideArrowData, id);

/**
 * Points at something of the interface, with a word or as a picture, and leads on from step to step. What is not there is
 * waited for.
 */
export class GuideComp extends BaseView {
  /** By the group of the step with which it began. */
  static readonly guideNodes = new Map<string, Node>();

  readonly #ui = this.refs({
    lockBorder: Node,
    contentNode: Node,
    arrow_: [Node],
    'contentNode/txt': Label,
    bubbleNode: Sprite,
    'bubbleNode/txt': TimerComp,
  });
  #step: Step | null = null;
  #target: Node | null = null;
  #timer = 0;
  /** A window lies over the target, and when that was looked up. */
  #isCovered = false;
  #looked = 0;
  #windows = 0;
  /** The arrow goes to and fro. */
  #swing = 0;
  /** Milliseconds that a picture counts down; null for none. */
  #countdown: number | null = null;

  /** The running guide of the group stays as it is. */
  static showGuide(id: string, countdown: number | null = null): Node | null {
    const step = rowOf(id);
    const template = LayerManager.instance.guideNode;
    if (!step || !template) return null;
    const known = GuideComp.guideNodes.get(step.groupid);
    if (isValid(known)) return known;
    const node = clone(template);
    node.name = `guideArrow${step.groupid}`;
    settle(node, step);
    node.active = true;
    GuideComp.guideNodes.set(step.groupid, node);
    const guide = node.getComponent(GuideComp)!;
    guide.#countdown = countdown;
    guide.#show(step);
    return node;
  }

  static removeGuide(id: string): void {
    const group = rowOf(id)?.groupid ?? '';
    GuideComp.guideNodes.get(group)?.destroy();
    GuideComp.guideNodes.delete(group);
  }

  static checkGuideIsShow(id: string): boolean {
    return isValid(GuideComp.guideNodes.get(rowOf(id)?.groupid ?? ''));
  }

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.MOUSE_DOWN_GLOBAL, (_uiPos, screenPos) => this.#onPress(screenPos));
  }
  override onDestroy(): void {
    this.#aim(null);
  }

  /** What it points at, or hangs on. */
  get target(): Node | null {
    return this.#target;
  }

  // ---- from step to step ----

  #show(step: Step): void {
    this.#step = step;
    settle(this.node, step);
    this.#aim(null);
    const { contentNode, bubbleNode, 'contentNode/txt': txt } = this.#ui;
    const isPicture = step.arrowtype === Picture;
    contentNode.active = !isPicture;
    bubbleNode.node.active = false;
    txt.string = step.desc;
    if (isPicture) this.#loadPicture(step);
    this.update();
  }

  #loadPicture(step: Step): void {
    const { bubbleNode } = this.#ui;
    const url = GameUtils.getDownSeverImgUrl(SERVER_DOWN_TYPE.GUIDE_IMG, step.effect);
    this.loadRemoteImg(url, bubbleNode, (_url, frame) => {
      if (this.#step !== step) return;
      bubbleNode.node.active = frame !== null;
      if (step.cmd?.length) this.bindNodeClick(bubbleNode.node, this.#act);
    });
  }

  #next(): void {
    const next = this.#step?.nextId ? rowOf(this.#step.nextId) : null;
    if (next) this.#show(next);
    else this.node.destroy();
  }

  /** In the player's place. */
  readonly #act = (): void => {
    const cmd = this.#step?.cmd;
    this.#next();
    if (cmd?.length) CmdUtils.doCmd(cmd);
  };

  /** It counts only when the target gets it, not a window that lies over it. */
  #onPress(screenPos: Point): void {
    if (!this.#target) return;
    for (let node = nodeAt(screenPos, 'touch'); node; node = node.parent) {
      if (node !== this.#target) continue;
      this.#next();
      return;
    }
  }

  // ---- beside its target ----

  update(): void {
    const step = this.#step;
    if (!step) return;
    const target = isThere(this.#target, step) ? this.#target : findTarget(step);
    const isOther = target !== this.#target;
    if (isOther) this.#aim(target);
    const windows = LayerManager.instance.dlgList.size;
    if (isOther || windows !== this.#windows || engine.time > this.#looked + LOOK) {
      this.#windows = windows;
      this.#looked = engine.time;
      this.#isCovered = target !== null && isCovered(target);
    }
    if (target && !this.#isCovered) this.#place(target, step);
    else this.node.setPosition(OUT_OF_SIGHT, 0);
  }

  #aim(target: Node | null): void {
    this.#target?.off('destroyed', this.#end, this);
    TimeManager.clearTimer(this.#timer);
    this.#target = target;
    const step = this.#step;
    if (!target || !step) return;
    // It comes with its window, not before.
    this.node.fade = 0;
    tween(this.node).delay(SOON).to(SOON, { fade: 1 }).start();
    // A window that closes for good ends what was said of it.
    target.once('destroyed', this.#end, this);
    const isPicture = step.arrowtype === Picture;
    const seconds = isPicture ? step.maxtime : (step.tirggerTime ?? 0) / 1000;
    if (seconds) this.#timer = TimeManager.doOnce(this.#act, seconds);
    if (isPicture) this.#count(step);
    else this.#bounce(step);
  }
  #end(): void {
    if (isValid(this)) this.node.destroy();
  }

  #count({ txtoffset }: Step): void {
    const timer = this.#ui['bubbleNode/txt'];
    timer.node.active = txtoffset !== null && this.#countdown !== null;
    if (!timer.node.active || timer.isTimering) return;
    timer.node.setPosition(txtoffset![0]!, txtoffset![1]!);
    timer.init('{0}', '', TimeDisplay.Display_2, null, () => this.node.destroy());
    timer.startTimer(this.#countdown!);
  }

  #bounce({ dir }: Step): void {
    this.#ui.arrow_.forEach((arrow, side) => {
      arrow.active = side === dir;
    });
    stopTweens({ tag: this.uid });
    const swing = { by: 0 };
    tween(swing, this)
      .to(0.6, { by: SWING })
      .to(0.6, { by: 0 })
      .forever()
      .tag(this.uid)
      .onStep(() => {
        this.#swing = swing.by;
      })
      .start();
  }

  #place(target: Node, { arrowtype, dir, isLight, offsetX, offsetY }: Step): void {
    const { lockBorder, contentNode, bubbleNode } = this.#ui;
    const parent = this.node.parent!;
    // Windows are larger on phones, and what is said of them with them.
    const box = target.getBoundingBoxToWorld();
    const { x, y } = parent.toLocal(box);
    const corner = parent.toLocal({ x: box.x + box.width, y: box.y + box.height });
    const [width, height] = [corner.x - x, corner.y - y];
    this.node.setPosition(x + width / 2, y + height / 2);
    const isPicture = arrowtype === Picture;
    // Fingers have their buttons at the right edge: what stands at the right of an icon elsewhere has no room there.
    const isTurned = isPicture && dir === RIGHT && box.x > screen.width / 2;
    const side = SIDES[isTurned ? LEFT : dir] ?? SIDES[LEFT]!;
    const sign = isPicture ? bubbleNode.node : contentNode;
    const margin = isPicture ? 0 : MARGIN;
    const fitting = Math.max(LEAST, roomBeside(box, side) / sign.width);
    const scale = isPicture ? 1 : Math.min(Math.max(1, height / target.height), fitting);
    sign.scale = scale;
    lockBorder.active = !isPicture && isLight === 1;
    lockBorder.setSize(width + margin, height + margin);
    sign.setPosition(
      (side.x * (width + margin + sign.width * scale)) / 2 +
        (isPicture ? (isTurned ? 0 : (offsetX ?? 0)) : this.#swing),
      (side.y * (height + margin + sign.height * scale)) / 2 + (isPicture ? (offsetY ?? 0) : 0),
    );
  }
}

/** Points from the border of a target to the edge of the screen on that side, for a sign that goes to and fro. */
function roomBeside({ x, width }: Rect, side: Readonly<Point>): number {
  if (!side.x) return screen.width;
  return (side.x > 0 ? screen.width - x - width : x) - MARGIN / 2 - SWING;
}

/** It need not be looked for again. Rows of lists change their names with what they show. */
const isThere = (target: Node | null, { node: paths }: Step): boolean =>
  target?.activeInTree === true && paths?.at(-1)?.endsWith(target.name) === true;

const windowOf = (node: Node): Node => {
  let window = node;
  while (window.parent && !window.parent.name.endsWith('Layer')) window = window.parent;
  return window;
};

/** Who pressed there would press another window, or what stands beside the list in which it has been scrolled away. */
function isCovered(target: Node): boolean {
  const { x, y, width, height } = target.getBoundingBoxToWorld();
  const middle = seenAt(target, { x: x + width / 2, y: y + height / 2 });
  if (isCutOff(target, middle)) return true;
  const found = nodeAt({ x: middle.x * screen.scale, y: middle.y * screen.scale }, 'touch');
  const window = found && windowOf(found);
  // Some guides are pictures that can be pressed themselves.
  return window !== null && window !== windowOf(target) && !window.getComponent(GuideComp);
}

function isCutOff(target: Node, middle: Point): boolean {
  for (let node = target.parent; node; node = node.parent)
    if (node.getComponent(Mask)?.enabled && !node.containsUi(middle)) return true;
  return false;
}

function findTarget({ node: paths }: Step): Node | null {
  let found: Node | null = root();
  for (const path of paths ?? []) {
    found = found?.getChild(path) ?? null;
    if (!found?.activeInTree) return iconOf(paths!.at(-1)!);
  }
  return found;
}

/** Tables name the place that an icon of the main interface has on the desktop. */
function iconOf(path: string): Node | null {
  const icon = rooms.hud.getIcon(path.slice(path.lastIndexOf('/') + 1));
  return icon?.activeInTree ? icon : null;
}
