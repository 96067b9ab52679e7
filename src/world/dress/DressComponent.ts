import { Node } from '../../engine';
import type { ModelType } from '../ThingConst';

/** One layer of an actor's clothes. Its node stands on the actor's foot point. */
export class DressComponent {
  readonly node = new Node();
  /** Of the action that is worn, as far as the model knows them; else 0. */
  frameCount = 0;
  renderTick = 0;

  static create(parent: Node): DressComponent {
    const dress = new DressComponent();
    dress.node.parent = parent;
    return dress;
  }

  setName(name: string): void {
    this.node.name = name;
  }
  updateModel(_id: number, _kind: ModelType, _action: number): void {}
  getModelHeight(): number {
    return 0;
  }
  updateFrame(_frame: number, _dir: number): void {}
  /** Whether a point, seen from the foot, lies on the picture; with `exact` not just near it. */
  hitTest(_x: number, _y: number, _exact = false): boolean {
    return false;
  }
  setColor(_color: string): void {}
  setSpriteMaterial(_material: string | null): void {}
  dispose(): void {
    this.node.destroy();
  }
}
