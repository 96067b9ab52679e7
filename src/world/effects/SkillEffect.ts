import type { EffectComponent } from './EffectComponent';

/** An effect of a skill. The registry drives it and drops it once it has ended. */
export abstract class SkillEffect {
  static #count = 0;
  /** Its name among the effects of an actor. */
  readonly name = `skill${++SkillEffect.#count}`;
  _zIndex = 1;
  _isEnd = false;
  #wait: number;
  #effect: EffectComponent | null = null;

  /** Milliseconds before it begins, and how long it plays: 0 for the effect's own time. */
  constructor(
    readonly _effectId: number,
    delay: number,
    readonly _renderTime: number,
    readonly _dir: number,
  ) {
    this.#wait = delay;
  }

  onFrame(dt: number): void {
    this.#wait -= dt * 1000;
    if (this.#wait <= 0 && !this._isEnd) this.onRender();
  }
  onRender(): void {
    this.#effect ??= this.begin();
    this._isEnd = this.#effect?.isEnd() ?? true;
  }
  /** Null when nobody is there on whom it could play. */
  protected abstract begin(): EffectComponent | null;
  protected abstract remove(effect: EffectComponent): void;

  isEnd(): boolean {
    return this._isEnd;
  }
  dispose(): void {
    this._isEnd = true;
    if (this.#effect) this.remove(this.#effect);
    this.#effect = null;
  }
}
