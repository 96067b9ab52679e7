import { report } from '../engine';

interface Timer {
  readonly fn: (arg?: any) => void;
  readonly arg: unknown;
  /** Seconds between calls; -1 for a single one. */
  readonly interval: number;
  due: number;
}

/** Of a wait that had so many seconds left, a pause leaves as many: an answer that came meanwhile is heard first. */
const GRACE = 5;

let lastId = 0;

/**
 * All timers of the game. They run only from `instance.onFrame`, so nothing fires while the frames stand still; what
 * was due in the meantime is due soon after.
 */
export class TimeManager {
  static readonly instance = new TimeManager();

  readonly #timers = new Map<number, Timer>();
  /** Seconds of frames so far. */
  #now = 0;
  /** The last timer that was there at the last frame. */
  #newest = 0;

  /** Calls every so many seconds, first after one interval. The id is above 0. */
  static doLoop(fn: () => void, seconds: number): number {
    return TimeManager.instance.#add(fn, seconds, Math.max(seconds, 0));
  }

  /** Calls once; with 0 seconds at the next frame. */
  static doOnce(fn: () => void, seconds: number): number;
  static doOnce<T>(fn: (arg: T) => void, seconds: number, arg: T): number;
  static doOnce(fn: (arg?: any) => void, seconds: number, arg?: unknown): number {
    return TimeManager.instance.#add(fn, seconds, -1, arg);
  }

  /** Ids that never were or have ended are ignored. */
  static clearTimer(id: number): void {
    TimeManager.instance.#timers.delete(id);
  }

  /** Ends every timer. */
  static destroyInstance(): void {
    TimeManager.instance.#timers.clear();
  }

  static get count(): number {
    return TimeManager.instance.#timers.size;
  }

  /** `pause`: how long the frames stood still before this one, as they do while the page is hidden. */
  onFrame(dt: number, pause = 0): void {
    if (pause > 0) this.#skip(pause);
    this.#now += dt;
    // Sums of frame times never meet an interval exactly.
    const now = this.#now + 5e-7;
    const newest = lastId;
    for (const [id, timer] of this.#timers) {
      // What a timer starts waits for the next frame.
      if (id > newest) break;
      if (timer.due > now) continue;
      if (timer.interval < 0) this.#timers.delete(id);
      // After a long frame a loop makes up for one missed call, not for all.
      else timer.due = Math.max(timer.due + timer.interval, this.#now);
      try {
        timer.fn(timer.arg);
      } catch (error) {
        report(error, () => `timer ${timer.fn.name}`);
      }
    }
    this.#newest = lastId;
  }

  #skip(seconds: number): void {
    for (const [id, timer] of this.#timers) {
      // The rest has begun since, perhaps only after the pause.
      if (id > this.#newest) break;
      timer.due = Math.max(timer.due - seconds, Math.min(timer.due, this.#now + GRACE));
    }
  }

  #add(fn: Timer['fn'], seconds: number, interval: number, arg?: unknown): number {
    this.#timers.set(++lastId, { fn, arg, interval, due: this.#now + seconds });
    return lastId;
  }
}
