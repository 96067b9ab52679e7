import { ProgressBar } from '../engine';

/** Seconds in which the bar fills by half; on a slow line it still moves after a minute. */
const PACE = 4;
/** Seconds without any bar after which a new one begins anew. */
const PAUSE = 3;

const now = () => performance.now() / 1000;
/** Seconds that bars were shown; the page's own one, with which the first goes on, began with the page. */
let shown = now();
let seen = Number.POSITIVE_INFINITY;

/** Fills ever more slowly while something loads, from one scene to the next: a sign of life, not a measure. */
export class BusyBar extends ProgressBar {
  override onLoad(): void {
    super.onLoad();
    if (now() - seen > PAUSE) shown = 0;
    this.update(0);
  }

  update(dt: number): void {
    shown += dt;
    seen = now();
    this.progress = shown / (shown + PACE);
  }
}
