/*
 * The button's visibility follows the size of TishengManager's map, read at load and on each
 * change. The list beside it opens and closes by the button, and closes on a press elsewhere.
 */
import { holdsPress, Node } from '../engine';
import { TishengManager } from '../guide/TishengManager';
import { EventType } from '../kit/EventType';
import { MyComponent } from '../ui/MyComponent';

/** Is there while something can be improved, and opens the list of it. */
export class TishengButton extends MyComponent {
  readonly #ui = this.refs({ btn_tisheng: Node, tishengListNode: Node });

  override onLoad(): void {
    super.onLoad();
    const { btn_tisheng, tishengListNode } = this.#ui;
    tishengListNode.active = false;
    this.hear(EventType.TISHENG_LIST_CHANGE, this.#draw);
    // Presses on the button itself are left to onToggle; closing here first would make the toggle
    // open the list again.
    this.hear(EventType.MOUSE_DOWN_GLOBAL, (_uiPos, screenPos) => {
      const own = [btn_tisheng, tishengListNode];
      if (!own.some((node) => holdsPress(node, screenPos))) tishengListNode.active = false;
    });
    this.#draw();
  }

  #draw(): void {
    const { btn_tisheng, tishengListNode } = this.#ui;
    btn_tisheng.active = TishengManager.instance.tishengMap.size > 0;
    // Without its button the list must not stay open.
    if (!btn_tisheng.active) tishengListNode.active = false;
  }

  onToggle(): void {
    const { tishengListNode } = this.#ui;
    tishengListNode.active = !tishengListNode.active;
  }
}
