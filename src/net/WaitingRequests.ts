export type Answered = (reply: any, code: number) => void;

const FIRST = 101;
/** A frame has 16 bits for it. */
const LAST = 65_535;

/** Requests that wait for their answer, by the serial that goes out with them and comes back. */
export class WaitingRequests {
  readonly #waiting = new Map<number, { readonly id: number; readonly answered: Answered }>();
  #serial = FIRST - 1;

  add(id: number, answered: Answered): number {
    // Serials come round again; one that is still out is passed over, unless all are.
    if (this.#waiting.size > LAST - FIRST) this.#waiting.clear();
    do this.#serial = this.#serial < LAST ? this.#serial + 1 : FIRST;
    while (this.#waiting.has(this.#serial));
    this.#waiting.set(this.#serial, { id, answered });
    return this.#serial;
  }

  /** Whoever waits under the serial for an answer to that request, and no longer does. */
  take(id: number, serial: number): Answered | undefined {
    const waiting = this.#waiting.get(serial);
    if (waiting?.id !== id) return undefined;
    this.#waiting.delete(serial);
    return waiting.answered;
  }

  get size(): number {
    return this.#waiting.size;
  }

  clear(): void {
    this.#waiting.clear();
  }
}
