import type { Values } from '../data/const/values';
import { Draggable, type Point, type PointerInput, type SpriteFrame, type Texture } from '../engine';
import { PlatformManager } from '../platform/PlatformManager';
import { DragDropManager } from './DragDropManager';
import { MyComponent } from './MyComponent';

/** What a cell belongs to; it decides what a drop means. */
export const DragGroup = {
  Bag: 0,
  Equip: 1,
  Storage: 2,
  HotKey: 3,
  HotKey_m0: 4,
  HotKey_m1: 5,
  Skill: 6,
  SkillSet1: 7,
  SkillSet2: 8,
  ItemQuickSet1: 9,
  ItemQuickSet2: 10,
  Juanxian: 11,
} as const;
export type DragGroup = Values<typeof DragGroup>;

/** A cell whose content can be dragged to another one. */
export class DragBase<Data = any> extends MyComponent<Data> {
  dragGroup: DragGroup = DragGroup.Bag;
  isDragAble = false;
  /** The picture under the pointer; the cell that loads it holds a reference on its texture. */
  dragSpriteFrame: SpriteFrame | null = null;
  texture: Texture | null = null;
  /** Where the pointer was last during a drag, in interface points. */
  dragPosition: Point = { x: 0, y: 0 };
  onDropFun: ((source: DragBase) => void) | null = null;

  override onLoad(): void {
    super.onLoad();
    const { node } = this;
    const drag = node.getComponent(Draggable) ?? node.addComponent(Draggable);
    drag.allows = () => this.isDragAble && this.dataSource !== null;
    // A finger that moves at once scrolls.
    if (PlatformManager.isMobileGame) drag.hold = 0.3;
    node.on('drag-began', (event: PointerInput) => DragDropManager.startDrag(event, this), this);
    node.on('drag-moved', (event: PointerInput) => DragDropManager.onDrag(event, this), this);
    node.on('drag-ended', this.#end, this);
    DragDropManager.registerDropView(this);
  }

  override onDestroy(): void {
    super.onDestroy();
    DragDropManager.removeDropView(this);
  }

  /** Something was dropped here. */
  onItemDrop(source: DragBase): void {
    this.onDropFun?.(source);
  }
  /** This cell's content was dropped where nothing takes it. */
  onItemDelete(): void {}

  #end(event: PointerInput): void {
    if (event.lifted) DragDropManager.endDrag(event, this);
    else DragDropManager.clearDragForce();
  }
}
