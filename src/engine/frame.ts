import type { Component } from './component';
import { attempt, report } from './errors';
import type { Node } from './node';

/** What a change touches; the view redoes only that. */
export const Change = { place: 1, size: 2, look: 4, children: 8, shown: 16, shape: 32, all: 63 } as const;

/** Sizes and places that follow from others: texts first, then layouts from the inside out. */
export interface Settler {
  readonly node: Node;
  /** @internal */ _settle(): void;
}

/** Adapts what is shown to what has moved, just before drawing: scroll views. */
export interface Presenter {
  /** @internal */ _present(): void;
}

interface Schedule {
  readonly owner: Component;
  readonly fn: (dt: number) => void;
  readonly interval: number;
  readonly repeat: boolean;
  left: number;
  live: boolean;
}

/** The waiting lists of the frame. Nodes and components enter themselves; `engine.step` works them off. */
export const frame = {
  changed: [] as Node[],
  updating: [] as Component[],
  starting: [] as Component[],
  dying: [] as Node[],
  texts: new Set<Settler>(),
  layouts: new Set<Settler>(),
  presenters: new Set<Presenter>(),
};

let schedules: Schedule[] = [];
/** Those since the frame began: they wait for the next one. */
let fresh: Schedule[] = [];
let deferred: (() => void)[] = [];

/** Runs after the running handler and before anything is drawn. */
export function defer(fn: () => void): void {
  deferred.push(fn);
}

export function addSchedule(owner: Component, fn: (dt: number) => void, interval: number, repeat: boolean) {
  dropSchedules(owner, fn);
  fresh.push({ owner, fn, interval, repeat, left: interval, live: true });
}

export function dropSchedules(owner: Component, fn: (dt: number) => void): void {
  for (const list of [schedules, fresh]) {
    for (const s of list) if (s.owner === owner && s.fn === fn) s.live = false;
  }
}

/** What was scheduled before this frame counts from now on. */
export function admitSchedules(): void {
  if (!fresh.length) return;
  schedules.push(...fresh);
  fresh = [];
}

export function runSchedules(dt: number): void {
  let ended = false;
  for (const s of schedules) {
    if (isLive(s) && s.owner.running) advance(s, dt);
    ended ||= !s.live;
  }
  if (ended) schedules = schedules.filter(isLive);
}

const isLive = (s: Schedule) => s.live && s.owner._valid;

function advance(s: Schedule, dt: number): void {
  s.left -= dt;
  // Half a microsecond of grace: sums of frame times never meet an interval exactly.
  if (s.left > 5e-7) return;
  if (s.repeat) s.left = Math.max(s.left + s.interval, 0);
  else s.live = false;
  try {
    s.fn.call(s.owner, s.interval > 0 ? s.interval : dt);
  } catch (error) {
    report(error, () => `schedule of ${s.owner}`);
  }
}

export function runDeferred(): void {
  // Bounded: a call that defers itself again goes on in the next frame.
  for (let round = 0; deferred.length && round < 20; round++) {
    const calls = deferred;
    deferred = [];
    for (const fn of calls) attempt(fn, 'a deferred call');
  }
}

/** Brings texts and layouts up to date, also outside the frame (an activation wants final places). */
export function settle(): void {
  for (let round = 0; (frame.texts.size || frame.layouts.size) && round < 20; round++) {
    const texts = [...frame.texts];
    frame.texts.clear();
    for (const text of texts) text._settle();
    const layouts = [...frame.layouts].sort((a, b) => b.node._depth() - a.node._depth());
    for (const layout of layouts) {
      // Taken out only now: what an inner layout reports to an outer one needs no second round.
      frame.layouts.delete(layout);
      layout._settle();
    }
  }
}

/** The last work before drawing; in a still frame there is none. */
export function present(): void {
  if (frame.changed.length) for (const presenter of frame.presenters) presenter._present();
}

/** Components that have ended leave all waiting lists. */
export function forgetEnded(): void {
  frame.updating = frame.updating.filter((c) => c._valid);
  frame.starting = frame.starting.filter((c) => c._valid);
  schedules = schedules.filter(isLive);
  fresh = fresh.filter(isLive);
}

export function countSchedules(): number {
  return [...schedules, ...fresh].filter(isLive).length;
}
