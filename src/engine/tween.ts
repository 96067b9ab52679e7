import type { Component } from './component';
import { report } from './errors';
import { Life } from './life';
import type { Node } from './node';

export type Easing = 'linear' | 'sineIn' | 'sineOut' | 'backOut' | ((t: number) => number);

const easings: Record<string, (t: number) => number> = {
  linear: (t) => t,
  sineIn: (t) => 1 - Math.cos((t * Math.PI) / 2),
  sineOut: (t) => Math.sin((t * Math.PI) / 2),
  backOut: (t) => 1 + 2.70158 * (t - 1) ** 3 + 1.70158 * (t - 1) ** 2,
};

type Goals = Record<string, number>;
interface Step {
  seconds: number;
  /** Called when the step begins; gives what to do at each point 0..1 of it. */
  begin?: () => (t: number) => void;
}

const running = new Set<Tween>();
const hasEnded = (x: object | null) => x instanceof Life && !x._valid;

/**
 * A chain of steps on a node or a plain record. Made with `tween(target)`, begun with `start()`; several may run side by
 * side on one target. What a long frame leaves over of a step goes into the next.
 */
export class Tween {
  #steps: Step[] = [];
  #at = 0;
  #time = 0;
  #apply: ((t: number) => void) | null = null;
  #onStep: (() => void) | null = null;
  #tag = 0;

  constructor(
    readonly target: object,
    readonly owner: Life | null,
  ) {}

  delay(seconds: number): this {
    return this.#add({ seconds });
  }

  call(fn: () => void): this {
    return this.#add({ seconds: 0, begin: () => (t) => t === 1 && fn() });
  }

  /** Towards these values, from what is there when the step begins. */
  to(seconds: number, goals: Goals, easing: Easing = 'linear'): this {
    return this.#move(seconds, goals, easing, false);
  }

  /** By these amounts. */
  by(seconds: number, amounts: Goals, easing: Easing = 'linear'): this {
    return this.#move(seconds, amounts, easing, true);
  }

  show(): this {
    return this.call(() => ((this.target as Node).active = true));
  }
  hide(): this {
    return this.call(() => ((this.target as Node).active = false));
  }

  /** The chain before this runs `times` times in all. */
  repeat(times: number): this {
    const chain = this.#steps.slice();
    for (let i = 1; i < times; i++) this.#steps.push(...chain);
    return this;
  }

  /** The chain before this runs until it is stopped. */
  forever(): this {
    return this.#add({ seconds: -1 });
  }

  /** Called after every change of the target. */
  onStep(fn: () => void): this {
    this.#onStep = fn;
    return this;
  }

  tag(tag: number): this {
    this.#tag = tag;
    return this;
  }

  get tagged(): number {
    return this.#tag;
  }

  /** Also plays a finished or stopped tween again. */
  start(): this {
    // Nobody would ever end it, and whatever its steps know would live as long as the page.
    if (this.isEndless && !this.owner && !(this.target instanceof Life))
      throw new Error('an endless tween of a plain record needs an owner');
    this.#at = 0;
    this.#time = 0;
    this.#apply = null;
    running.add(this);
    return this;
  }

  /** Started, not at its end, and with everything alive that it belongs to. */
  get isRunning(): boolean {
    return running.has(this) && !hasEnded(this.target) && !hasEnded(this.owner);
  }

  /** Goes on until somebody stops it. */
  get isEndless(): boolean {
    return this.#steps.some(({ seconds }) => seconds < 0);
  }

  /** Leaves the values where they are. */
  stop(): void {
    running.delete(this);
  }

  /** @internal Time left over from a step goes into the next one. */
  _advance(dt: number): void {
    let left = dt;
    let emptyRounds = 0;
    while (this.isRunning) {
      const step = this.#steps[this.#at];
      if (!step) {
        this.stop();
        return;
      }
      if (step.seconds < 0) {
        // A loop without any length must not hang the frame.
        if (++emptyRounds > 1) return;
        this.#at = 0;
        continue;
      }
      if (!this.#apply) this.#apply = step.begin?.() ?? (() => {});
      this.#time += left;
      const apply = this.#apply;
      const isOver = this.#time >= step.seconds;
      const part = isOver ? 1 : this.#time / step.seconds;
      if (isOver) {
        left = this.#time - step.seconds;
        this.#apply = null;
        this.#time = 0;
        this.#at++;
      }
      apply(part);
      if (this.isRunning) this.#onStep?.();
      if (!isOver) return;
      if (step.seconds > 0) emptyRounds = 0;
    }
  }

  #add(step: Step): this {
    this.#steps.push(step);
    return this;
  }

  #move(seconds: number, goals: Goals, easing: Easing, relative: boolean): this {
    const ease = typeof easing === 'function' ? easing : easings[easing]!;
    const target = this.target as Goals;
    const keys = Object.keys(goals);
    const begin = () => {
      const from = keys.map((k) => target[k]!);
      const way = keys.map((k, i) => (relative ? goals[k]! : goals[k]! - from[i]!));
      return (t: number) => {
        const e = t === 1 && typeof easing !== 'function' ? 1 : ease(t);
        for (let i = 0; i < keys.length; i++) target[keys[i]!] = from[i]! + way[i]! * e;
      };
    };
    return this.#add({ seconds, begin });
  }
}

/** Ends with its node; a plain record's ends with `owner`. Goes on while the node is inactive, also in a pool. */
export function tween(target: object, owner: Life | null = null): Tween {
  return new Tween(target, owner);
}

/** All with this tag, all on this target. The values stay where they are. */
export function stopTweens(which: { tag?: number; target?: object }): void {
  for (const t of running) {
    if (which.tag !== undefined && t.tagged !== which.tag) continue;
    if (which.target !== undefined && t.target !== which.target) continue;
    t.stop();
  }
}

export function runTweens(dt: number): void {
  for (const t of [...running]) {
    try {
      t._advance(dt);
    } catch (error) {
      // The rest of its chain may be what closes the window.
      report(error, () => `tween of ${t.owner ?? (t.target instanceof Life ? t.target : 'a record')}`);
    }
    if (!t.isRunning) t.stop();
  }
}

export function countTweens(): number {
  return [...running].filter((t) => t.isRunning).length;
}

/** Whether something here or below is on its way to an end: what goes on for ever never rests. */
export function isMoving(root: Node): boolean {
  return [...running].some((t) => {
    if (!t.isRunning || t.isEndless) return false;
    const moved = (t.target instanceof Life ? t.target : t.owner) as Node | Component | null;
    let node = moved && 'node' in moved ? moved.node : moved;
    while (node && node !== root) node = node.parent;
    return node === root;
  });
}
