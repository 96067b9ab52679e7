import type { Point, Rect } from '../affine';
import { Emitter } from '../emitter';
import { engine } from '../engine';
import { report } from '../errors';
import { isValid } from '../life';
import type { Node } from '../node';
import { RichText } from '../text/richText';
import { Control, PointerInput } from './control';
import { isUnderFinger, missedBy, nodeAt, showsAt, toUi } from './hit';
import { isEnter, KeyCode } from './keys';

/** What the page tells of a finger or the mouse. */
export interface RawPointer {
  id: number;
  /** Canvas pixels from the bottom left corner. */
  x: number;
  y: number;
  mouse?: boolean;
  /** 0 left, 1 middle, 2 right. */
  button?: number;
}

/** Has the keys to itself while the player types in it. */
export interface Typing {
  readonly node: Node;
  blur(): void;
  /** @internal */ _enter(): void;
}

type Kind = 'down' | 'move' | 'up' | 'cancel' | 'leave';

/** A node and all above it, innermost first. */
type Road = readonly Node[];

/** Canvas pixels between the presses of a double click. */
const NEAR = 20;
/** Milliseconds in which a second press belongs to the first. */
export const DOUBLE_CLICK = 300;
/** Milliseconds in which a player who was about to press notices that there is nothing any more. */
const SURPRISE = 500;
/** Milliseconds in which what happens is still the answer to a press. */
const ANSWER = 3000;

/** A finger that is down. */
interface Touch {
  raw: RawPointer;
  /** From the node that took it. The whole way of the finger belongs to them, also when the node moves elsewhere. */
  road: Road;
  readonly lost: () => void;
}

/**
 * Brings the player's fingers, mouse and keys to the nodes. The page feeds it; it works inside the
 * page's own events, because clipboard and sound need the gesture.
 * Events: "press" (uiPos, screenPos) before anything else hears of a press, "keydown" (code, repeat),
 * "keyup" (code), "cursor" (style).
 */
export class Input extends Emitter {
  /** Off: further fingers are ignored. */
  multiTouch = false;
  /** Every press counts, however soon it comes: tests press faster than players, and mean it. */
  isHasty = false;
  readonly #barriers = new Set<Node>();
  #cursor = 'default';
  #last: RawPointer = { id: 0, x: 0, y: 0 };
  readonly #touches = new Map<number, Touch>();
  readonly #missed = new Map<number, Point>();
  /** The last press, and what took it. */
  #pressed = { at: { x: 0, y: 0 }, time: Number.NEGATIVE_INFINITY, node: null as Node | null };
  /** What stood there a moment ago. */
  #gone: { readonly covers: (p: Point) => boolean; readonly until: number }[] = [];
  #isBusy = false;
  /** What the mouse is on, and all that know that it is over them. */
  #under: Node | null = null;
  #over: Road = [];
  readonly #keys = new Set<number>();
  #typing: Typing | null = null;

  /** Where the pointer was last. */
  get lastUiPos(): Point {
    return toUi(this.#last);
  }

  /** Whether the player is doing something just now: whatever happens meanwhile is his wish. */
  get isBusy(): boolean {
    return this.#isBusy;
  }

  /** Whether the pointer rests on the node, or the last tap was there. */
  restsOn(node: Node): boolean {
    return !this.isHasty && (this.#last.mouse ? showsAt : isUnderFinger)(node, this.#last);
  }

  /** Whether the last press was there: what opens now comes of it. */
  wasLastOn(node: Node): boolean {
    return roadFrom(this.#pressed.node).includes(node);
  }

  /**
   * Call it before something goes by itself: a press that was meant for it hits nothing behind it. When it goes because of
   * the player's last press, only the same press again can still be meant for it.
   */
  guard(node: Node): void {
    const { time } = engine;
    const last = this.#pressed;
    const isAnswer = time - last.time < ANSWER && this.wasLastOn(node);
    const box = node.getBoundingBoxToWorld();
    const covers = (p: Point) => (isAnswer ? isNear(p, last.at) : holds(box, toUi(p)));
    this.#gone = [...this.#gone.filter(({ until }) => time < until), { covers, until: time + SURPRISE }];
  }

  /** A style keyword ("pointer"), or a picture: "url(address),auto". */
  get cursor(): string {
    return this.#cursor;
  }
  set cursor(style: string) {
    if (style === this.#cursor) return;
    this.#cursor = style;
    this.emit('cursor', style);
  }

  pointer(kind: Kind, given: RawPointer): void {
    this.#act(() => this.#point(kind, given));
  }

  #act<T>(act: () => T): T {
    const before = this.#isBusy;
    this.#isBusy = true;
    try {
      return act();
    } finally {
      this.#isBusy = before;
    }
  }

  #point(kind: Kind, given: RawPointer): void {
    const raw = given.mouse ? given : this.#aim(kind, given);
    const touch = this.#touches.get(raw.id);
    // Of a finger that is ignored nothing counts.
    if (!raw.mouse && !touch && (kind !== 'down' || (this.#touches.size && !this.multiTouch))) return;
    if (kind !== 'leave' && kind !== 'cancel') this.#last = raw;
    switch (kind) {
      case 'down':
        this.#down(raw);
        break;
      case 'move':
        this.#move(raw, touch);
        break;
      case 'up':
        this.#up(raw, touch);
        break;
      case 'cancel':
        this.#cancel(touch);
        break;
      case 'leave':
        this.#hover(raw, null);
    }
  }

  /** Fingers are thick: one that lands beside a small button of a window is led onto it, and so is its whole way. */
  #aim(kind: string, raw: RawPointer): RawPointer {
    const way = kind === 'down' ? missedBy(raw) : this.#missed.get(raw.id);
    if (way && kind === 'down') this.#missed.set(raw.id, way);
    if (!way || kind === 'up' || kind === 'cancel') this.#missed.delete(raw.id);
    return way ? { ...raw, x: raw.x + way.x, y: raw.y + way.y } : raw;
  }

  /** Turns the wheel by so many design points; positive shows what is further right and down. */
  wheel(dx: number, dy: number): void {
    for (let node = nodeAt(this.#last, 'mouse'); node; node = node.parent) {
      for (const c of node._components) if (c instanceof Control && c.running && c._wheel(dx, dy)) return;
    }
  }

  #down(raw: RawPointer): void {
    if (this.#isSpent(raw)) return;
    this.#endTyping(raw);
    this.emit('press', this.lastUiPos, { x: raw.x, y: raw.y });
    if (raw.mouse) {
      this.#hover(raw, nodeAt(raw, 'mouse'));
      this.#send('mousedown', this.#over, raw);
      if (raw.button) return;
    }
    // Its last end was lost on the way here.
    this.#cancel(this.#touches.get(raw.id));
    if (this.#touches.size && !this.multiTouch) return;
    const touch: Touch = { raw, road: [], lost: () => this.#lose(touch) };
    this.#touches.set(raw.id, touch);
    this.#hand(touch, roadFrom(nodeAt(raw, 'touch')));
    this.#send('touchstart', touch.road, raw, touch);
  }

  /**
   * A double click belongs to what took its first press: once that is gone, the second must not hit what lay behind.
   * Who presses on is heard again, however quick he is.
   */
  #isSpent(raw: RawPointer): boolean {
    const isSpent = !this.isHasty && this.#isMeantForTheGone(raw);
    if (!isSpent) this.#pressed = { at: raw, time: engine.time, node: nodeAt(raw, 'touch') };
    return isSpent;
  }
  #isMeantForTheGone(raw: RawPointer): boolean {
    if (this.#gone.some(({ covers, until }) => engine.time < until && covers(raw))) return true;
    const { at, time, node } = this.#pressed;
    const isSecond = engine.time - time < DOUBLE_CLICK && isNear(raw, at);
    return isSecond && node !== null && !(isValid(node) && node.activeInTree);
  }

  #move(raw: RawPointer, touch: Touch | undefined): void {
    if (raw.mouse) {
      this.#hover(raw, nodeAt(raw, 'mouse'));
      this.#send('mousemove', this.#over, raw);
    }
    if (!touch) return;
    touch.raw = raw;
    this.#send('touchmove', touch.road, raw, touch);
  }

  #up(raw: RawPointer, touch: Touch | undefined): void {
    if (raw.mouse) {
      this.#send('mouseup', this.#over, raw);
      if (raw.button) return;
    }
    if (!touch) return;
    const { road } = touch;
    this.#touches.delete(raw.id);
    this.#hand(touch, []);
    const isOn = raw.mouse ? showsAt : isUnderFinger;
    const type = isValid(road[0]) && isOn(road[0], raw) ? 'touchend' : 'touchcancel';
    this.#send(type, road, raw, null, true);
  }

  #cancel(touch: Touch | undefined): void {
    if (!touch) return;
    this.#touches.delete(touch.raw.id);
    this.#lose(touch);
  }

  /** The finger may still be down, but nobody hears of it any more. */
  #lose(touch: Touch): void {
    const { road } = touch;
    this.#hand(touch, []);
    this.#send('touchcancel', road, touch.raw);
  }

  #hand(touch: Touch, road: Road): void {
    for (const end of ['deactivated', 'destroyed']) {
      touch.road[0]?.off(end, touch.lost);
      road[0]?.on(end, touch.lost);
    }
    touch.road = road;
  }

  /** From the root down to the target, then up again. */
  #send(type: string, road: Road, raw: RawPointer, touch: Touch | null = null, lifted = false): void {
    const target = road[0];
    if (!target) return;
    const at = { x: raw.x, y: raw.y };
    const event = new PointerInput(type, target, toUi(raw), at, raw.id, raw.button, lifted);
    // A listener may end the touch itself: then nobody else hears that it begins or goes on.
    const goesOn = () => !event._stopped && (!touch || touch.road === road);
    for (let i = road.length - 1; i >= 0 && goesOn(); i--) deliver(road[i]!, event, true);
    for (let i = 0; i < road.length && goesOn(); i++) deliver(road[i]!, event, false);

    const taker = event._taker ? road.indexOf(event._taker) : 0;
    if (taker <= 0 || touch?.road !== road) return;
    this.#hand(touch, road.slice(taker));
    this.#send('touchcancel', road.slice(0, taker), raw);
  }

  /** Tells the nodes that the mouse has left and reached. Those who hear of it may change what it is over. */
  #hover(raw: RawPointer, target: Node | null): void {
    if (target === this.#under) return;
    this.#under?.off('deactivated', this.#left, this);
    this.#under = target;
    target?.on('deactivated', this.#left, this);
    const road = roadFrom(target);
    for (const node of this.#over) {
      if (road.includes(node)) continue;
      this.#over = this.#over.filter((other) => other !== node);
      this.#tell('mouseleave', node, raw);
      if (this.#under !== target) return;
    }
    for (const node of road.toReversed()) {
      if (this.#over.includes(node)) continue;
      this.#over = [node, ...this.#over];
      this.#tell('mouseenter', node, raw);
      if (this.#under !== target) return;
    }
  }

  /** What the mouse was over has been switched off, alone or with nodes above it. */
  #left(): void {
    this.#hover(this.#last, this.#over.find((n) => n.activeInTree) ?? null);
  }

  #tell(type: string, node: Node, raw: RawPointer): void {
    const event = new PointerInput(type, node, toUi(raw), { x: raw.x, y: raw.y }, raw.id);
    deliver(node, event, true);
    deliver(node, event, false);
  }

  /**
   * A key went down or up. True when an edit box opened by it: the page must then keep the key's own
   * sign out of the box.
   */
  press(code: number, down: boolean, repeat = false): boolean {
    return this.#act(() => this.#type(code, down, repeat));
  }

  #type(code: number, down: boolean, repeat: boolean): boolean {
    if (down && this.isBarred && code !== KeyCode.PhoneBack) return false;
    if (this.#typing) {
      if (down && !repeat && isEnter(code)) this.#typing._enter();
      else if (down && code === KeyCode.Esc) this.#typing.blur();
      return false;
    }
    if (!down) {
      if (this.#keys.delete(code)) this.emit('keyup', code);
      return false;
    }
    // A key that went down in an edit box stays there until it is let go.
    if (repeat && !this.#keys.has(code)) return false;
    this.#keys.add(code);
    this.emit('keydown', code, repeat);
    return this.#typing !== null;
  }

  /** The page is hidden or has lost the focus. */
  blur(): void {
    this.#releaseKeys();
    for (const touch of [...this.#touches.values()]) this.#cancel(touch);
    this.#hover(this.#last, null);
  }

  /** The edit box that has the focus. */
  get typing(): Typing | null {
    return this.#typing;
  }

  /**
   * Nobody gets past the node: what is being typed would lie over it and ends, and while it is seen no key does anything.
   * A phone's back key still leads out of the game.
   */
  bar(node: Node): void {
    this.#typing?.blur();
    this.#barriers.add(node);
    node.on('destroyed', () => this.#barriers.delete(node));
  }

  get isBarred(): boolean {
    return [...this.#barriers].some((node) => node.activeInTree);
  }

  /** @internal The keys belong to this box from now on, or to the game again. */
  _type(box: Typing | null): void {
    this.#typing = box;
    if (box) this.#releaseKeys();
  }

  /** Before a press is delivered: what was typed counts when its handlers run. */
  #endTyping(p: Point): void {
    const box = this.#typing;
    if (!box) return;
    for (let n = nodeAt(p, 'touch'); n; n = n.parent) if (n === box.node) return;
    box.blur();
  }

  #releaseKeys(): void {
    for (const code of [...this.#keys]) {
      this.#keys.delete(code);
      this.emit('keyup', code);
    }
  }
}

const isNear = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y) < NEAR;
const holds = ({ x, y, width, height }: Rect, p: Point) =>
  p.x >= x && p.x <= x + width && p.y >= y && p.y <= y + height;

function roadFrom(node: Node | null): Road {
  const road: Node[] = [];
  for (let n = node; n; n = n.parent) road.push(n);
  return road;
}

function deliver(node: Node, event: PointerInput, capture: boolean): void {
  if (!node._valid) return;
  for (const c of node._components) {
    if (!c._valid) continue;
    try {
      if (c instanceof Control) c._pointer(event, capture);
      else if (c instanceof RichText && !capture) touchText(c, event);
    } catch (error) {
      report(error, () => `${event.type} of ${c}`);
    }
  }
  node._emitPhase(event.type, capture, event);
}

/** A link is a button of its own: what lies around the text does not hear of it. */
function touchText(text: RichText, event: PointerInput): void {
  if (event.target !== text.node || !event.type.startsWith('touch') || !text.hitsLink(event.uiPos)) return;
  event.stop();
  if (event.type === 'touchend') text._press(event);
}

export const input = new Input();
