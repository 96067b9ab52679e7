import { Node, screen } from '../../engine';
import { MyComponent } from '../../kit/MyComponent';

/** From this width on, a panel has room beside the game's name. */
const WIDE = 1700;
const MARGIN = 56;

/** A panel that stands at one side of the screen, or, where there is no room for that, in the middle over a shade. */
export class SidePanel extends MyComponent {
  /** -1 left, 1 right. */
  side = 1;
  readonly #ui = this.refs({ shade: Node, panel: Node });

  override onLoad(): void {
    super.onLoad();
    screen.on('resize', this.#place, this);
    this.#place();
  }

  hide(): void {
    this.node.active = false;
  }

  #place(): void {
    const { shade, panel } = this.#ui;
    const { width } = this.node;
    const isBeside = width >= WIDE;
    shade.active = !isBeside;
    panel.x = isBeside ? (this.side * (width - panel.width)) / 2 - this.side * MARGIN : 0;
  }
}
