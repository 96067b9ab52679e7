import { ProgressBar } from '../engine';

/** Seconds that the bar takes to fill: a different time at every turn. */
const newSweep = () => 0.2 + Math.random() * 1.8;

/** Fills again and again while something loads: a sign of life, not a measure. */
export class BusyBar extends ProgressBar {
  #time = 0;
  #sweep = newSweep();

  update(dt: number): void {
    this.#time += dt;
    this.progress = this.#time / this.#sweep;
    if (this.#time <= this.#sweep) return;
    this.#time = 0;
    this.#sweep = newSweep();
  }
}
