import type { Point } from '../affine';
import { frame, type Presenter, settle } from '../frame';
import { Control, type PointerInput } from '../input/control';
import { Node } from '../node';
import { stopTweens, tween } from '../tween';
import { Align } from './align';
import { beyond, maxFor, offsetFor, type Sizes, slack, stretch } from './scrollPlace';
import { hideFarRows, showBar } from './scrollSight';

/** Points that a finger moves before the touch belongs to the scroll view. */
const SLOP = 10;
/** Seconds in which a thrown content loses two thirds of its speed. */
const GLIDE = 0.35;
/** How stiff the edge is: it brings the content back within a third of a second. */
const SPRING = 14;

type Axis = 'x' | 'y';
const axes = ['x', 'y'] as const;

/**
 * Moves "view/content" behind the window "view" with finger, mouse and wheel. An optional child
 * "bar" shows the place with its child "thumb".
 */
export class ScrollView extends Control implements Presenter {
  /** Both can be switched at any time, also while a finger drags. */
  vertical = true;
  horizontal = false;
  readonly #ui = this.refs({ view: Node, 'view/content': Node });
  /** When the content was last placed; known from the first use on. */
  #sizes!: Sizes;
  /** Where the finger went down and where it was last, in the view's space. */
  #from: Point | null = null;
  #finger = 0;
  #last: Point = { x: 0, y: 0 };
  #taken = false;
  /** Moved by the finger since the last frame. */
  #moved: Point = { x: 0, y: 0 };
  #speed: Point = { x: 0, y: 0 };
  /** Dragged or thrown, and not yet at rest. */
  #gliding = false;
  /** Where `scrollTo` or the wheel is leading the content. */
  #goal: Point | null = null;
  /** The part of that way that lies behind, 0..1. */
  #part = 0;
  #isPresented = false;

  get view(): Node {
    return this.#ui.view;
  }
  get content(): Node {
    return this.#ui['view/content'];
  }

  /** How far the content is scrolled: 0 = its top and left edge are in sight. */
  get offset(): Point {
    return offsetFor(this.content, this.view, this.#measure());
  }
  get maxOffset(): Point {
    settle();
    return maxFor(this.#measure());
  }

  /** Goes there at once or in `seconds`; a direction that is left out stays. */
  scrollTo(offset: Partial<Point>, seconds = 0): void {
    this.#prepare();
    this.stopScroll();
    const goal = this.#clamp({ ...this.offset, ...offset });
    if (seconds <= 0 || this.#taken) this.#place(goal);
    else this.#travel(goal, seconds);
  }

  /** Moves on by so much at once, together with the way that is still ahead: the content has grown before the view. */
  shift(by: Point): void {
    const { offset } = this;
    if (this.#goal) this.#goal = { x: this.#goal.x + by.x, y: this.#goal.y + by.y };
    this.#place({ x: offset.x + by.x, y: offset.y + by.y });
  }

  stopScroll(): void {
    this.#catch();
    if (!this.#gliding || this.#from) return;
    this.#place(this.#clamp(this.offset));
    this.#rest();
  }

  onLoad(): void {
    this.#prepare();
    frame.presenters.add(this);
  }
  onDisable(): void {
    this.#isPresented = false;
    this.#from = null;
    this.#taken = false;
    this.#speed = { x: 0, y: 0 };
  }
  onDestroy(): void {
    frame.presenters.delete(this);
  }

  override get _state(): readonly string[] {
    return ['vertical', 'horizontal'];
  }

  /** Shows the beginning of the content. A window may scroll on from there before this has loaded. */
  #prepare(): void {
    if (this.#sizes) return;
    // An edge that held the content in the prefab would bring it back there.
    const align = this.content.getComponent(Align);
    if (align && this.vertical) align.top = align.bottom = null;
    if (align && this.horizontal) align.left = align.right = null;
    this.#sizes = this.#measure();
    this.#place({
      x: this.horizontal ? 0 : this.offset.x,
      y: this.vertical ? 0 : this.offset.y,
    });
    this.content.on('size-changed', this.#resized, this);
    this.view.on('size-changed', this.#resized, this);
  }

  /** @internal Follows on the way down, whatever the rows do with the touch. */
  override _pointer(event: PointerInput, capture: boolean): void {
    if (!event.type.startsWith('touch') || !this.enabled) return;
    if (!capture) {
      if (axes.some((axis) => this.#scrolls(axis))) event.stop();
      return;
    }
    // Of several fingers the last one leads.
    if (event.type !== 'touchstart' && event.pointerId !== this.#finger) return;
    const at = this.view.toLocal(event.uiPos);
    if (event.type === 'touchstart') this.#hold(event, at);
    else if (!this.#from) return;
    else if (event.type === 'touchmove') this.#drag(event, at, this.#from);
    else this.#release();
  }

  /** @internal A view inside this one keeps a movement that it can follow. */
  override _claims(dx: number, dy: number): boolean {
    return this.#taken || this.#hasRoom(Math.abs(dx) > Math.abs(dy) ? { x: -dx, y: 0 } : { x: 0, y: dy });
  }

  /** @internal */
  override _wheel(dx: number, dy: number): boolean {
    // An ordinary wheel also moves what only goes sideways.
    const way = this.#scrolls('y') || dx ? { x: dx, y: dy } : { x: dy, y: 0 };
    if (this.#from || !this.#hasRoom(way)) return false;
    const from = this.#goal ?? this.offset;
    this.#speed = { x: 0, y: 0 };
    const goal = {
      x: from.x + (this.#scrolls('x') ? way.x : 0),
      y: from.y + (this.#scrolls('y') ? way.y : 0),
    };
    this.#travel(this.#clamp(goal), 0.15);
    return true;
  }

  #hold(event: PointerInput, at: Point): void {
    const moves = this.#taken || Math.hypot(this.#speed.x, this.#speed.y) > 100;
    this.#catch();
    this.#finger = event.pointerId;
    this.#from = this.#last = at;
    this.#moved = { x: 0, y: 0 };
    // A press that catches the moving content is no press on a row.
    if (!moves) return;
    this.#taken = true;
    event.take(this.node);
  }

  #drag(event: PointerInput, at: Point, from: Point): void {
    if (!this.#taken) {
      const dx = at.x - from.x;
      const dy = at.y - from.y;
      const far =
        (Math.abs(dx) >= SLOP && this.#scrolls('x')) || (Math.abs(dy) >= SLOP && this.#scrolls('y'));
      if (!far || this.#isClaimed(event.target, dx, dy)) return;
      this.#taken = true;
      this.#last = at;
      this.#loosen();
      event.take(this.node);
      return;
    }
    const way = { x: this.#last.x - at.x, y: at.y - this.#last.y };
    this.#last = at;
    const { offset } = this;
    const sizes = this.#measure();
    const max = maxFor(sizes);
    for (const axis of axes) {
      if (!this.#scrolls(axis)) continue;
      const room = sizes.view[axis] || 1;
      const before = offset[axis];
      const out = beyond(before, max[axis]);
      const finger = before - out + slack(out, room) + way[axis];
      const past = beyond(finger, max[axis]);
      offset[axis] = finger - past + stretch(past, room);
      this.#moved[axis] += offset[axis] - before;
    }
    this.#place(offset);
  }

  #release(): void {
    this.#from = null;
    if (!this.#taken) this.#speed = { x: 0, y: 0 };
    this.#taken = false;
  }

  /** Some control between the pressed node and this one needs the movement itself. */
  #isClaimed(target: Node, dx: number, dy: number): boolean {
    for (let node: Node | null = target; node && node !== this.node; node = node.parent) {
      for (const c of node._components)
        if (c instanceof Control && c.running && c._claims(dx, dy)) return true;
    }
    return false;
  }

  #isOn(axis: Axis): boolean {
    return axis === 'x' ? this.horizontal : this.vertical;
  }

  #scrolls(axis: Axis): boolean {
    return this.#isOn(axis) && this.maxOffset[axis] > 0;
  }

  #hasRoom(way: Point): boolean {
    const from = this.#goal ?? this.offset;
    const max = this.maxOffset;
    return axes.some(
      (axis) =>
        this.#scrolls(axis) &&
        (way[axis] > 0 ? from[axis] < max[axis] - 0.5 : way[axis] < 0 && from[axis] > 0.5),
    );
  }

  /** The content stands where it is; when it is let go beyond its edge, it comes back. */
  #catch(): void {
    this.#speed = { x: 0, y: 0 };
    if (!this.#goal) return;
    stopTweens({ target: this });
    this.#goal = null;
    this.#loosen();
  }

  #loosen(): void {
    if (!this.#gliding) this.schedule(this.#glide, 0);
    this.#gliding = true;
  }

  #rest(): void {
    this.#gliding = false;
    this.unschedule(this.#glide);
    this.node.emit('scroll-ended');
  }

  #travel(goal: Point, seconds: number): void {
    stopTweens({ target: this });
    this.unschedule(this.#glide);
    this.#gliding = false;
    this.#goal = goal;
    this.#part = 0;
    tween(this)
      .to(seconds, { _way: 1 }, 'sineOut')
      .call(() => {
        this.#goal = null;
        this.node.emit('scroll-ended');
      })
      .start();
  }

  /** Each frame while a finger drags or the content still moves by itself. */
  readonly #glide = (dt: number): void => {
    if (dt <= 0) return;
    if (this.#from) {
      const part = 1 - Math.exp(-dt / 0.03);
      for (const axis of axes) this.#speed[axis] += (this.#moved[axis] / dt - this.#speed[axis]) * part;
      this.#moved = { x: 0, y: 0 };
      return;
    }
    const { offset } = this;
    const max = this.maxOffset;
    let rests = true;
    for (const axis of axes) {
      const speed = this.#isOn(axis) ? this.#speed[axis] : 0;
      const over = beyond(offset[axis], max[axis]);
      if (over && this.#isOn(axis)) {
        // A critically damped spring, exact for any length of the frame.
        const pull = speed + SPRING * over;
        const fade = Math.exp(-SPRING * dt);
        const left = (over + pull * dt) * fade;
        this.#speed[axis] = (speed - SPRING * pull * dt) * fade;
        const home = Math.abs(left) < 0.5 && Math.abs(this.#speed[axis]) < 20;
        offset[axis] += (home ? 0 : left) - over;
        if (home) this.#speed[axis] = 0;
        else rests = false;
      } else if (Math.abs(speed) > 15) {
        const fade = Math.exp(-dt / GLIDE);
        offset[axis] += speed * GLIDE * (1 - fade);
        this.#speed[axis] = speed * fade;
        rests = false;
      } else this.#speed[axis] = 0;
    }
    this.#place(offset);
    if (rests) this.#rest();
  };

  /** @internal For the tween. From wherever the content is now: it may have grown or shrunk on the way. */
  get _way(): number {
    return this.#part;
  }
  set _way(part: number) {
    if (!this.#goal) return;
    const goal = this.#clamp(this.#goal);
    const { x, y } = this.offset;
    const step = part < 1 ? (part - this.#part) / (1 - this.#part) : 1;
    this.#part = part;
    this.#place({ x: x + (goal.x - x) * step, y: y + (goal.y - y) * step });
  }

  #place(offset: Point): void {
    const { content } = this;
    const now = this.offset;
    content.setPosition(content.x + now.x - offset.x, content.y + offset.y - now.y);
  }

  /** A direction that does not scroll stays where it is: narrow content may stand in the middle. */
  #clamp({ x, y }: Point): Point {
    const max = this.maxOffset;
    return {
      x: this.horizontal ? x - beyond(x, max.x) : x,
      y: this.vertical ? y - beyond(y, max.y) : y,
    };
  }

  #measure(): Sizes {
    const { view, content } = this;
    return {
      view: { x: view.width, y: view.height },
      content: { x: content.width * content.scaleX, y: content.height * content.scaleY },
    };
  }

  /** What was in sight stays there; the content follows its end when that moves into the view. */
  #resized(): void {
    const before = offsetFor(this.content, this.view, this.#sizes);
    const oldMax = maxFor(this.#sizes);
    this.#sizes = this.#measure();
    const max = maxFor(this.#sizes);
    const offset = this.offset;
    for (const axis of axes) {
      if (!this.#isOn(axis)) continue;
      const inside = !this.#gliding && beyond(before[axis], oldMax[axis]) < 0.5;
      offset[axis] = inside ? Math.min(before[axis], max[axis]) : before[axis];
    }
    this.#place(offset);
  }

  /** @internal Rows out of sight are not drawn, and the bar shows the place. */
  _present(): void {
    if (!this.node.activeInTree) return;
    const { view, content } = this;
    const isOld = view._changes || content._changes || content._childList.some((row) => row._changes);
    if (this.#isPresented && !isOld) return;
    this.#isPresented = true;
    const { offset } = this;
    hideFarRows(view, content, offset);
    showBar(this.node, this.#measure(), offset);
  }
}
