import type { Node } from '../../engine';
import { EffectComponent } from './EffectComponent';

/** With `count` 0 an effect has no end; with `time` 0, in milliseconds, it keeps its own pace. */
export type HowToPlay = [zIndex?: number, count?: number, time?: number, dir?: number];

/** The effects that play on an actor, each under a name of its own. */
export class NamedEffects {
  readonly #effects: EffectComponent[] = [];

  /** The same effect again plays that many times more; another one of the name replaces it. */
  add(parent: Node, name: string, effectId: number, ...how: HowToPlay): EffectComponent {
    const [zIndex = 1, count = 0, time = 0, dir = 0] = how;
    if (this.get(name)?.effectId !== effectId) this.remove(name);
    const known = this.get(name);
    if (known && !known.isEnd() && count > 0) {
      known.addPlayCount(count);
      return known;
    }
    const effect = known ?? EffectComponent.create(parent);
    effect.setName(name);
    effect.node.zIndex = Math.max(1, zIndex);
    if (!known) this.#effects.push(effect);
    effect.play(effectId, time, count, dir, () => this.remove(name));
    parent.sortChildren();
    return effect;
  }

  get(name: string): EffectComponent | null {
    return this.#effects.find((effect) => effect.getName() === name) ?? null;
  }

  remove(name: string): void {
    const effect = this.get(name);
    if (!effect) return;
    this.#effects.splice(this.#effects.indexOf(effect), 1);
    effect.dispose();
  }

  [Symbol.iterator]() {
    return this.#effects.values();
  }

  onFrame(dt: number): void {
    // From the last on: one that ends leaves the list.
    for (let i = this.#effects.length - 1; i >= 0; i--) this.#effects[i]?.onFrame(dt);
  }

  dispose(): void {
    for (const effect of this.#effects.splice(0)) effect.dispose();
  }
}
