import { Node } from '../../engine';

/** Plays an effect frame by frame. Whoever made it calls `onFrame` and disposes of it. */
export class EffectComponent {
  readonly node = new Node('effect');
  effectId = 0;

  /** Without a parent, the caller places the node. */
  static create(parent: Node | null = null): EffectComponent {
    const effect = new EffectComponent();
    effect.node.parent = parent;
    return effect;
  }

  /** `time` in milliseconds, 0 for the effect's own; `count` from 0 down plays without end; `onEnd` comes once. */
  play(
    _effectId: number,
    _time = 0,
    _count = 0,
    _dir = 0,
    _onEnd?: (effect: EffectComponent) => void,
  ): void {}

  /** All that was asked for has been played. */
  isEnd(): boolean {
    return false;
  }
  addPlayCount(_count: number): void {}

  setName(name: string): void {
    this.node.name = name;
  }
  getName(): string {
    return this.node.name;
  }
  changeDir(_dir: number): void {}
  setOpacity(opacity: number): void {
    this.node.opacity = opacity;
  }
  onFrame(_dt: number, _dir?: number): void {}
  dispose(): void {
    this.node.destroy();
  }
}
