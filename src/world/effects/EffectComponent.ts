import { ActionType, ModelType } from '../../data/const/ThingConst';
import { BinManager } from '../../data/files/BinManager';
import { type Action, actionOf } from '../../data/files/modelFile';
import { Node, Sprite } from '../../engine';
import { holdSheet, type ModelSheet } from '../dress/ModelSheet';

/** Plays an effect frame by frame. Whoever made it drives it with `onFrame` and disposes of it. */
export class EffectComponent {
  readonly node = new Node('effect');
  effectId = 0;
  readonly #sprite = this.node.addComponent(Sprite);
  #action: Action | null = null;
  #sheet: ModelSheet | null = null;
  #dir = 0;
  /** Milliseconds of one time through. */
  #length = 0;
  #elapsed = 0;
  /** Infinity for one without end. */
  #plays = 0;
  #isEnd = true;
  #onEnd: ((effect: EffectComponent) => void) | undefined;
  /** Frame and direction that are seen. */
  #shown = -1;

  /** Without a parent, the caller places the node. */
  static create(parent: Node | null = null): EffectComponent {
    const effect = new EffectComponent();
    effect.node.parent = parent;
    return effect;
  }

  /** `time` in milliseconds, 0 for the effect's own; `count` from 0 down plays without end; `onEnd` comes once. */
  play(effectId: number, time = 0, count = 0, dir = 0, onEnd?: (effect: EffectComponent) => void): void {
    const model = BinManager.getInstance().getModel(ModelType.Effect, effectId);
    const action = model && actionOf(model, ActionType.Stand);
    if (action !== this.#action) this.#sprite.frame = null;
    this.#sheet = holdSheet(this.#sheet, ModelType.Effect, action, () => this.#redraw(), true);
    this.effectId = effectId;
    this.#action = action;
    this.#dir = dir;
    this.#length = time > 0 ? time : action ? action.frames * action.tick : 0;
    this.#elapsed = 0;
    this.#plays = count > 0 ? count : Number.POSITIVE_INFINITY;
    this.#isEnd = false;
    this.#onEnd = onEnd;
    this.#redraw();
  }

  /** All that was asked for has been played. */
  isEnd(): boolean {
    return this.#isEnd;
  }
  addPlayCount(count: number): void {
    this.#plays += count;
  }

  setName(name: string): void {
    this.node.name = name;
  }
  getName(): string {
    return this.node.name;
  }
  changeDir(dir: number): void {
    this.#dir = dir;
  }
  setOpacity(opacity: number): void {
    this.node.opacity = opacity;
  }
  setScale(scale: number): void {
    this.node.scale = scale;
    this.#redraw();
  }

  onFrame(dt: number, dir = this.#dir): void {
    if (this.#isEnd) return;
    this.#dir = dir;
    this.#elapsed += dt * 1000;
    if (this.#elapsed < this.#length * this.#plays || this.#plays === Number.POSITIVE_INFINITY) {
      this.#draw();
      return;
    }
    this.#isEnd = true;
    this.#onEnd?.(this);
  }

  #redraw(): void {
    this.#shown = -1;
    this.#draw();
  }
  #draw(): void {
    if (!this.#action) return;
    const { frames } = this.#action;
    const frame = Math.floor((this.#elapsed / this.#length) * frames) % frames;
    const shown = frame * 8 + this.#dir;
    if (shown === this.#shown) return;
    this.#shown = shown;
    this.#sheet?.draw(this.#sprite, this.#action, frame, this.#dir);
  }

  dispose(): void {
    this.#isEnd = true;
    this.#sheet?.release();
    this.#sheet = null;
    this.node.destroy();
  }
}
