import {
  attempt,
  isValid,
  Node,
  nodeAt,
  type Point,
  type PointerInput,
  Sprite,
  type SpriteFrame,
  sceneRoot,
  screen,
} from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { thingOf } from '../kit/thingOf';
import { type DragBase, DragGroup } from './DragBase';

const SIZE = 56;

/** Shows what is being dragged, and hands it to the cell on which it is dropped. */
export class DragDropManager {
  /** Every cell that exists, in the order in which they came. */
  static readonly dropViewDict = new Map<number, DragBase>();
  /** The bag record that is being dragged. */
  static dragItemId = '';
  /** The cell from which it comes. */
  static #source: DragBase | null = null;
  /** What it held then: another thing may have moved into its place. */
  static #dragged: unknown = null;
  static #node: Node | null = null;
  static #frame: SpriteFrame | null = null;

  /** From which something is being dragged. */
  static get source(): DragBase | null {
    return DragDropManager.#source;
  }

  static registerDropView(cell: DragBase): void {
    DragDropManager.dropViewDict.set(cell.uid, cell);
  }
  static removeDropView(cell: DragBase): void {
    DragDropManager.dropViewDict.delete(cell.uid);
    // Its window has closed under the pointer: nobody hears the end of the drag.
    if (cell === DragDropManager.#source) DragDropManager.clearDragForce();
  }

  static startDrag(event: PointerInput, cell: DragBase): void {
    if (cell.dragGroup === DragGroup.Bag) DragDropManager.dragItemId = cell.dataSource?.realId ?? '';
    DragDropManager.#source = cell;
    DragDropManager.#dragged = thingOf(cell.dataSource);
    EventCenter.instance.emit(EventType.SCROLL_DISABLE);
    DragDropManager.#frame = cell.dragSpriteFrame;
    DragDropManager.onDrag(event, cell);
  }

  static onDrag({ uiPos }: PointerInput, cell: DragBase): void {
    cell.dragPosition = uiPos;
    const canvas = sceneRoot.children[0]!;
    let node = DragDropManager.#node;
    if (!isValid(node)) {
      node = new Node('Drag');
      node.setSize(SIZE, SIZE);
      node.addComponent(Sprite);
      node.parent = canvas;
      DragDropManager.#node = node;
    }
    node.getComponent(Sprite)!.frame = DragDropManager.#frame;
    const { x, y } = canvas.toLocal(uiPos);
    node.setPosition(x, y);
    node.active = DragDropManager.#frame !== null;
    node.setSiblingIndex(Number.POSITIVE_INFINITY);
  }

  /** Every other cell under the pointer gets the drop. */
  static endDrag(_event: PointerInput, cell: DragBase): void {
    if (cell.dataSource !== null && thingOf(cell.dataSource) === DragDropManager.#dragged) drop(cell);
    DragDropManager.clearDragForce();
  }

  /** That record is gone. */
  static clearDrag(realId: string): void {
    if (realId && realId === DragDropManager.dragItemId) DragDropManager.clearDragForce();
  }

  static clearDragForce(): void {
    if (isValid(DragDropManager.#node)) DragDropManager.#node.active = false;
    DragDropManager.dragItemId = '';
    DragDropManager.#frame = null;
    if (!DragDropManager.#source) return;
    DragDropManager.#source = null;
    EventCenter.instance.emit(EventType.SCROLL_ENABLE);
  }
}

function drop(cell: DragBase): void {
  const { x, y } = cell.dragPosition;
  const at = { x: x * screen.scale, y: y * screen.scale };
  // What a window covers, or what is scrolled out of sight, takes nothing.
  const under = new Set<Node>();
  for (let node = nodeAt(at, 'touch'); node; node = node.parent) under.add(node);
  const hit = [...DragDropManager.dropViewDict.values()].filter(({ node }) => under.has(node));
  const tell = () => {
    for (const other of hit) if (other !== cell && isValid(other)) other.onItemDrop(cell);
    // Between two cells, or on the frame of a window, nothing is thrown away. Where the quick bar is arranged there is
    // hardly anything but the window.
    if (!hit.length && isDeletable(cell) && (isSetting(cell) || isWorld(at))) cell.onItemDelete();
  };
  attempt(tell, cell);
}

/** The layer of the main interface that takes the presses meant for the world. */
const isWorld = (at: Point) => nodeAt(at, 'touch')?.name.startsWith('MainUIRock') ?? true;

const isSetting = ({ dragGroup }: DragBase) =>
  dragGroup === DragGroup.SkillSet2 || dragGroup === DragGroup.ItemQuickSet2;

/** Whether the cell gives its content away when nothing takes it. */
function isDeletable({ dragGroup }: DragBase): boolean {
  const { Bag, HotKey, HotKey_m0, HotKey_m1, SkillSet2, ItemQuickSet2 } = DragGroup;
  const groups: readonly DragGroup[] = [Bag, HotKey, HotKey_m0, HotKey_m1, SkillSet2, ItemQuickSet2];
  return groups.includes(dragGroup);
}
