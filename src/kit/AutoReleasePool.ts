import { attempt } from '../engine';
import { Singleton } from './Singleton';

interface Counted {
  decRef(): void;
}

/** References that are given back a frame later: what is taken up again meanwhile need not be loaded anew. */
export class AutoReleasePool extends Singleton {
  #waiting: Counted[] = [];

  /** Gives back one reference at the next `clear`. */
  add(thing: Counted): void {
    this.#waiting.push(thing);
  }

  clear(): void {
    if (!this.#waiting.length) return;
    const due = this.#waiting;
    this.#waiting = [];
    for (const thing of due) attempt(() => thing.decRef(), 'a deferred release');
  }

  override destroy(): void {
    this.clear();
  }
}
