import type { ModelType } from '../../data/const/ThingConst';
import { BinManager } from '../../data/files/BinManager';
import { type Action, actionOf, isMirrored, pictureOf } from '../../data/files/modelFile';
import { Node, Sprite } from '../../engine';
import { holdSheet, type ModelSheet } from './ModelSheet';

/** Points around a picture that count as the picture. */
const NEAR = 8;

/** One layer of an actor's clothes. Places are seen from the actor's foot. */
export class DressComponent {
  readonly node = new Node();
  /** Others are seen before it. */
  canWait = false;
  readonly #sprite = this.node.addComponent(Sprite);
  #height = 0;
  #action: Action | null = null;
  #sheet: ModelSheet | null = null;
  #frame = 0;
  #dir = 0;

  static create(parent: Node): DressComponent {
    const dress = new DressComponent();
    dress.node.parent = parent;
    return dress;
  }

  /** Of the action that is worn; 0 for an unknown model. */
  get frameCount(): number {
    return this.#action?.frames ?? 0;
  }
  /** Milliseconds of a frame. */
  get renderTick(): number {
    return this.#action?.tick ?? 0;
  }
  /** Its pictures are there, or there are none to wait for. */
  get isThere(): boolean {
    return this.#sheet?.isAnswered ?? true;
  }
  getModelHeight(): number {
    return this.#height;
  }

  setName(name: string): void {
    this.node.name = name;
  }

  /** Frames and height are known at once; what was worn before is seen until the new pictures are there. */
  updateModel(id: number, kind: ModelType, action: number): void {
    const model = BinManager.getInstance().getModel(kind, id);
    this.#height = model?.height ?? 0;
    this.#action = model && actionOf(model, action);
    this.#sheet = holdSheet(this.#sheet, kind, this.#action, () => this.#draw(), this.canWait);
    if (!this.#action) this.#sprite.frame = null;
  }

  updateFrame(frame: number, dir: number): void {
    this.#frame = frame;
    this.#dir = dir;
    this.#draw();
  }

  #draw(): void {
    if (this.#action) this.#sheet?.draw(this.#sprite, this.#action, this.#frame, this.#dir);
  }

  /** Whether the picture is at a point, or near it unless `exact` is asked for. */
  hitTest(x: number, y: number, exact = false): boolean {
    if (!this.#action) return false;
    const { width, height, middleX, middleY } = pictureOf(this.#action, this.#dir, this.#frame);
    const margin = exact ? 0 : NEAR;
    const aside = x - (isMirrored(this.#action, this.#dir) ? -middleX : middleX);
    const { scale } = this.#action;
    return (
      Math.abs(aside) <= width / scale / 2 + margin && Math.abs(y - middleY) <= height / scale / 2 + margin
    );
  }

  /** An empty colour is none. */
  setColor(color: string): void {
    this.#sprite.color = color || '#ffffff';
  }
  setSpriteMaterial(material: string | null): void {
    this.#sprite.material = material;
  }

  dispose(): void {
    this.#sheet?.release();
    this.#sheet = null;
    this.node.destroy();
  }
}
