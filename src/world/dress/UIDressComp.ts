import { ActionType, DIR, ModelType } from '../../data/const/ThingConst';
import { DEFAULT_RENDER_TICK } from '../../data/player/GlobalConfig';
import { Component, type Node } from '../../engine';
import { DressComponent } from './DressComponent';

/** How much larger the large form of a model is. */
export const BIG = 1.5;

/** Between a figure's head and the upper edge of its stage. */
const EDGE = 8;

/** How much smaller a figure of this height is, so that it stays inside the stage on which its node stands. */
export function fitting(node: Node, height: number): number {
  const stage = node.parent;
  if (!stage?.getChild('stage-floor') || height <= 0) return 1;
  const room = stage.height * (1 - stage.anchorY) - node.y - EDGE;
  return room > 0 ? Math.min(1, room / height) : 1;
}

/** One model inside a window, by its kind: a monster, a pet, a mount, a wing. Its node stands on the foot point. */
export class UIDressComp extends Component {
  #dress: DressComponent | null = null;
  #id = 0;
  #kind: ModelType = ModelType.Cloth;
  #size = 1;
  readonly #play = new Playing();

  constructor() {
    super();
    this.node.on('destroyed', () => this.#dress?.dispose(), this);
  }

  /** It stands there and moves at once. 0 shows nothing. */
  changeRes(id: number | string, kind: ModelType = ModelType.Cloth, big = false): void {
    if (!this.#dress) {
      // A clone brings the old one along.
      this.node.getChild('model')?.destroy();
      this.#dress = DressComponent.create(this.node);
      this.#dress.setName('model');
    }
    this.#id = Number(id);
    this.#kind = kind;
    this.#size = big ? BIG : 1;
    this.play();
  }

  getModelHeight(): number {
    return this.#dress?.getModelHeight() ?? 0;
  }

  /** After its last frame the action goes on from `loopFrame`. */
  play(action: ActionType = ActionType.Stand, dir: DIR = DIR.DIR_DOWN, loopFrame = 0): void {
    this.#dress?.updateModel(this.#id, this.#kind, action);
    this.#play.begin(action, dir, loopFrame);
    this.update(0);
  }

  update(dt: number): void {
    const dress = this.#dress;
    if (!dress || !this.#play.goOn(dt, dress)) return;
    dress.node.scale = this.#size * fitting(this.node, this.#size * dress.getModelHeight());
    dress.updateFrame(this.#play.frame, this.#play.dir);
  }
}

/** Which frame of an action is to be seen. */
export class Playing {
  frame = -1;
  action: ActionType = ActionType.Stand;
  dir: DIR = DIR.DIR_DOWN;
  #loopFrame = 0;
  #elapsed = 0;

  begin(action: ActionType, dir: DIR, loopFrame: number): void {
    Object.assign(this, { action, dir, frame: -1 });
    this.#loopFrame = loopFrame;
    this.#elapsed = 0;
  }

  /** Whether there is another frame now. */
  goOn(
    dt: number,
    { frameCount, renderTick }: Readonly<{ frameCount: number; renderTick: number }>,
  ): boolean {
    this.#elapsed += dt * 1000;
    const first = Math.max(0, Math.min(this.#loopFrame, frameCount - 1));
    let frame = Math.floor(this.#elapsed / (renderTick || DEFAULT_RENDER_TICK));
    if (frame >= frameCount) frame = first + ((frame - frameCount) % Math.max(1, frameCount - first));
    if (frame === this.frame) return false;
    this.frame = frame;
    return true;
  }
}
