import { Node } from '../../engine';
import { MyComponent } from '../../ui/MyComponent';

/** A button that opens the list of enemies, and closes it. */
export class EnemyBox extends MyComponent {
  readonly #ui = this.refs({ targetListNode: Node });

  onToggle(): void {
    const { targetListNode } = this.#ui;
    targetListNode.active = !targetListNode.active;
  }
}
