/** What happens later, by the clock of the world. */
export class Timers {
  readonly #waiting = new Set<{ readonly time: number; readonly run: () => void }>();

  add(time: number, run: () => void): void {
    this.#waiting.add({ time, run });
  }

  /** Runs what is due; what that adds waits for the next time. */
  pass(now: number): void {
    for (const entry of [...this.#waiting].filter(({ time }) => time <= now)) {
      this.#waiting.delete(entry);
      entry.run();
    }
  }
}
