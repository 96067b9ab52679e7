import type { Component } from './component';
import { report } from './errors';
import {
  admitSchedules,
  countSchedules,
  forgetEnded,
  frame,
  present,
  runDeferred,
  runSchedules,
  settle,
} from './frame';
import type { Node } from './node';
import { sceneRoot } from './screen';
import { countTweens, runTweens } from './tween';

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
    runTweens(dt);
    finish();
    present();
    const changed = frame.changed.filter(isInScene);
    frame.changed = [];
    try {
      this.view?.draw(changed);
    } finally {
      for (const node of changed) node._changes = 0;
    }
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

/**
 * While the page is hidden no frame comes, perhaps for hours: the game calls this in its place. Tweens go on, and
 * what ends leaves nothing behind.
 */
export function advanceTweens(dt: number): void {
  engine.time += dt * 1000;
  runTweens(dt);
  finish();
  frame.changed = [...new Set(frame.changed)].filter(isInScene);
}

function finish(): void {
  // New sizes and the last hooks may defer more, and that is due in this frame, too.
  for (let round = 0; round < 2; round++) {
    runDeferred();
    settle();
    bury();
  }
}

/** What was taken out keeps its marks and reports again when it comes back. */
const isInScene = (node: Node) => node._inScene && node._valid;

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
  // Those that load during this loop have not started yet.
  const count = updating.length;
  for (let i = 0; i < count; i++) {
    const c = updating[i]!;
    if (c._valid && c.running && (c._started || !c.start)) update(c, dt);
  }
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
  if (!frame.dying.length) return;
  for (let i = 0; i < frame.dying.length; i++) {
    const node = frame.dying[i]!;
    node._bury();
    engine.view?.release(node);
  }
  frame.dying.length = 0;
  forgetEnded();
}
