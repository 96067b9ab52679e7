import type { Emitter } from './emitter';

/** What can end before its references do: nodes, components, assets. Listeners bound to it end with it. */
export abstract class Life {
  /** @internal */ _valid = true;
  /** @internal Emitters that hold listeners bound to this, and how many. */ _heard: Map<
    Emitter,
    number
  > | null = null;

  /** @internal */
  _end(): void {
    this._valid = false;
    if (!this._heard) return;
    const heard = this._heard;
    this._heard = null;
    for (const emitter of heard.keys()) emitter.targetOff(this);
  }

  /** For log lines. */
  toString(): string {
    return this.constructor.name;
  }
}

/** The question that every late callback asks first. */
export function isValid<T extends Life>(x: T | null | undefined): x is T {
  return x?._valid === true;
}
