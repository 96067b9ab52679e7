import { ProgressBar } from '../engine';

/** Seconds in which the bar fills by two thirds of what is left. */
const PACE = 4;
/** Seconds without any bar after which the next one begins anew. */
const PAUSE = 3;

/** On the page's clock: its own bar, with which the first one goes on, began with the page. */
let begun = 0;
let seen = Number.POSITIVE_INFINITY;

/** Fills ever more slowly while something loads, from one scene to the next: a sign of life, not a measure. */
export class BusyBar extends ProgressBar {
  update(): void {
    const now = performance.now() / 1000;
    if (now - seen > PAUSE) begun = now;
    seen = now;
    this.progress = 1 - Math.exp((begun - now) / PACE);
  }
}
