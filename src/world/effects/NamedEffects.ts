import type { Node } from '../../engine';
import { EffectComponent } from './EffectComponent';

/** With `count` 0 an effect has no end; with `time` 0, in milliseconds, it keeps its own pace. */
export type HowToPlay = [zIndex?: number, count?: number, time?: number, dir?: number];

/** The effects that play on an actor, each under a name of its own. */
export class NamedEffects {
  readonly #effects = new Map<string, EffectComponent>();

  /** The same effect again plays that many times more; another one of the name replaces it. */
  add(parent: Node, name: string, effectId: number, ...how: HowToPlay): EffectComponent {
    const [zIndex = 1, count = 0, time = 0, dir = 0] = how;
    if (this.get(name)?.effectId !== effectId) this.remove(name);
    const known = this.#effects.get(name);
    if (known && !known.isEnd() && count > 0) {
      known.addPlayCount(count);
      return known;
    }
    const effect = known ?? EffectComponent.create(parent);
    effect.setName(name);
    effect.node.zIndex = Math.max(1, zIndex);
    this.#effects.set(name, effect);
    effect.play(effectId, time, count, dir, () => this.remove(name));
    parent.sortChildren();
    return effect;
  }

  get(name: string): EffectComponent | null {
    return this.#effects.get(name) ?? null;
  }

  remove(name: string): void {
    this.#effects.get(name)?.dispose();
    this.#effects.delete(name);
  }

  [Symbol.iterator]() {
    return this.#effects.entries();
  }

  onFrame(dt: number): void {
    // Most actors have none.
    if (!this.#effects.size) return;
    for (const effect of this.#effects.values()) effect.onFrame(dt);
  }

  dispose(): void {
    for (const effect of this.#effects.values()) effect.dispose();
    this.#effects.clear();
  }
}
