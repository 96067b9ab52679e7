import { ActionType, DIR, ModelType } from '../../data/const/ThingConst';
import { BinManager } from '../../data/files/BinManager';
import { type Action, actionOf, type Model } from '../../data/files/modelFile';
import { Node, Sprite } from '../../engine';
import { MyComponent } from '../../kit/MyComponent';
import { holdSheet, type ModelSheet } from './ModelSheet';

/** How much larger the large form of a model is. */
const BIG = 1.5;

/** One layer of a model inside a window. Its node stands on the foot point. */
export class UIDressComp extends MyComponent {
  /** The frame that is shown: other layers follow it. */
  mCurrentFrame = 0;
  #sprite: Sprite | null = null;
  #kind: ModelType = ModelType.Cloth;
  #model: Model | null = null;
  #action: Action | null = null;
  #sheet: ModelSheet | null = null;
  #dir: DIR = DIR.DIR_DOWN;
  #elapsed = 0;
  /** Where it goes on after the last frame; below 0 it is told each frame. */
  #loopFrame = 0;

  constructor() {
    super();
    this.node.on('destroyed', () => this.#sheet?.release(), this);
  }

  /** 0 shows nothing. */
  changeRes(id: number | string, kind: ModelType = ModelType.Cloth, big = false): void {
    this.#kind = kind;
    this.#model = BinManager.getInstance().getModel(kind, Number(id));
    // A clone brings these nodes along.
    const figure = this.node.getChild('figure') ?? newChild(this.node, 'figure');
    figure.scale = big ? BIG : 1;
    this.#sprite ??= figure.getChild('frame', Sprite) ?? newChild(figure, 'frame').addComponent(Sprite);
    this.#use(ActionType.Stand);
  }

  getModelHeight(): number {
    return this.#model?.height ?? 0;
  }

  play(action: number = ActionType.Stand, dir: DIR = DIR.DIR_DOWN, loopFrame = 0): void {
    this.#loopFrame = loopFrame;
    this.#elapsed = 0;
    this.#use(action);
    this.updateFrame(0, dir);
  }

  updateFrame(frame: number, dir: DIR): void {
    this.mCurrentFrame = frame;
    this.#dir = dir;
    this.#draw();
  }

  update(dt: number): void {
    if (!this.#action || this.#loopFrame < 0) return;
    const { frames, tick } = this.#action;
    this.#elapsed += dt * 1000;
    let frame = Math.floor(this.#elapsed / tick);
    if (frame >= frames) {
      const from = Math.min(this.#loopFrame, frames - 1);
      frame = from + ((frame - frames) % (frames - from));
    }
    if (frame !== this.mCurrentFrame) this.updateFrame(frame, this.#dir);
  }

  #use(action: number): void {
    this.#action = this.#model && actionOf(this.#model, action);
    if (this.#sprite && !this.#action) this.#sprite.frame = null;
    this.#sheet = holdSheet(this.#sheet, this.#kind, this.#action, () => this.#draw());
    this.#draw();
  }

  #draw(): void {
    if (this.#sprite && this.#action) {
      this.#sheet?.draw(this.#sprite, this.#action, this.mCurrentFrame, this.#dir);
    }
  }
}

function newChild(parent: Node, name: string): Node {
  const node = new Node(name);
  node.parent = parent;
  return node;
}
