import type { Component } from './component';
import { report } from './errors';
import { admitSchedules, countSchedules, frame, present, runDeferred, runSchedules, settle } from './frame';
import type { Node } from './node';
import { sceneRoot } from './screen';
import { advanceTweens, countTweens } from './tween';

/** What draws: it is told which nodes changed, never asked to look for changes. */
export interface View {
  /** Mirrors the changed nodes and draws. */
  draw(changed: readonly Node[]): void;
  /** A node is gone for good, with all below it. */
  release(node: Node): void;
}

/** The frame loop. A host calls `step` for every frame; tests call it by hand. */
export const engine = {
  /** Milliseconds since the start. */
  time: 0,
  /** Frames a second; the host reads it. */
  frameRate: 60,
  view: null as View | null,

  step(dt: number): void {
    this.time += dt * 1000;
    // What handlers did since the last frame has its size now.
    settle();
    admitSchedules();
    runHooks(dt);
    runSchedules(dt);
    advanceTweens(dt);
    runDeferred();
    settle();
    bury();
    present();
    // What was taken out keeps its marks and reports again when it comes back.
    const changed = frame.changed.filter((n) => n._inScene && n._valid);
    frame.changed = [];
    this.view?.draw(changed);
    for (const node of changed) node._changes = 0;
  },

  /** What is alive right now: what a closed window must not leave behind. */
  count(): { nodes: number; schedules: number; tweens: number; updating: number } {
    return {
      nodes: sceneRoot._collect([]).length,
      schedules: countSchedules(),
      tweens: countTweens(),
      updating: frame.updating.filter((c) => c._valid).length,
    };
  },
};

function runHooks(dt: number): void {
  const starting = frame.starting;
  if (starting.length) {
    frame.starting = [];
    for (const c of starting) {
      if (!c.running || c._started || !c._valid) continue;
      c._started = true;
      c._call('start', c.start!);
    }
  }
  const updating = frame.updating;
  let dead = 0;
  // Those that load during this loop have not started yet.
  const count = updating.length;
  for (let i = 0; i < count; i++) {
    const c = updating[i]!;
    if (!c._valid) dead++;
    else if (c.running && (c._started || !c.start)) update(c, dt);
  }
  if (dead) frame.updating = updating.filter((c) => c._valid);
}

function update(c: Component, dt: number): void {
  try {
    c.update!(dt);
  } catch (error) {
    report(error, () => `update of ${c}`);
  }
}

/** Hooks of what was destroyed; they may destroy more. */
export function bury(): void {
  for (let i = 0; i < frame.dying.length; i++) {
    const node = frame.dying[i]!;
    node._bury();
    engine.view?.release(node);
  }
  frame.dying.length = 0;
}
