import { GlobalConfig } from '../../data/player/GlobalConfig';
import { type Node, stopTweens, tween } from '../../engine';
import { EffectComponent } from '../effects/EffectComponent';

/** Where it stays, seen from the top of its owner's head, by direction. */
const OFFSET: readonly (readonly [x: number, y: number])[] = [
  [100, -90],
  [-100, 0],
  [-100, 0],
  [-100, 0],
  [-100, 0],
  [100, 0],
  [100, -10],
  [100, -20],
];
/** Seconds. Whoever is slower takes it along at once. */
const LONGEST_GLIDE = 2;

/** The flying artifact, which follows its owner through the air. It lies beside the owner, not on it. */
export class FaBao {
  readonly effect: EffectComponent;

  constructor(parent: Node) {
    this.effect = EffectComponent.create(parent);
    this.effect.setName('fabao');
  }

  get node(): Node {
    return this.effect.node;
  }

  /** `x`, `y`: the top of the owner's head. */
  follow(x: number, y: number, dir: number, seconds: number, own: boolean): void {
    const [dx, dy] = OFFSET[dir]!;
    const goal = { x: x + dx, y: y + dy };
    stopTweens({ target: this.node });
    this.node.zIndex = own ? 10_000 : Math.abs(goal.y);
    if (GlobalConfig.isInBackground || !(seconds > 0 && seconds <= LONGEST_GLIDE)) {
      this.node.setPosition(goal.x, goal.y);
    } else tween(this.node).to(seconds, goal).start();
  }

  dispose(): void {
    this.effect.dispose();
  }
}
