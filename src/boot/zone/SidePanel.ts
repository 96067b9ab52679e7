import { Label, Node, screen, Toggle } from '../../engine';
import type { List } from '../../ui/List';
import { MyComponent } from '../../ui/MyComponent';

/** The game's name stands in the landscape, whose size this is, and takes so much to both sides of the middle. */
const LANDSCAPE = { width: 1920, height: 910 };
const NAME = 325;
const MARGIN = 40;
/** Height of the buttons in the upper corners. */
const CORNER = 116;

/** A panel that stands at one side of the screen, or, where there is no room for that, in the middle over a shade. */
export class SidePanel extends MyComponent {
  /** -1 left, 1 right. */
  side = 1;
  readonly #ui = this.refs({ shade: Node, panel: Node });

  /** Not before the panel has grown, as it does on phones. */
  override onEnable(): void {
    screen.on('resize', this.#place, this);
    this.#place();
  }
  override onDisable(): void {
    screen.off('resize', this.#place, this);
  }

  hide(): void {
    this.node.active = false;
  }

  /** Lists the entries as tabs and chooses one, also when it was chosen before. */
  protected showTabs<Entry>(
    list: List,
    entries: readonly Entry[] | null,
    captionOf: (entry: Entry) => string,
    chosen = 0,
  ): void {
    list.renderCallback = (row, _i, entry: Entry) => {
      for (const part of ['Label', 'Checkmark/Label']) row.getChild(part, Label)!.string = captionOf(entry);
    };
    list.setData(entries);
    const tab = list.getItemByListId(chosen)?.getComponent(Toggle);
    if (tab?.isChecked) tab.notify();
    else if (tab) tab.isChecked = true;
  }

  #place(): void {
    const { shade, panel } = this.#ui;
    const { width, height } = this.node;
    const zoom = Math.max(screen.width / LANDSCAPE.width, screen.height / LANDSCAPE.height);
    const room = width / 2 - (NAME * zoom * width) / screen.width;
    const free = { x: width - panel.width * panel.scaleX, y: height - panel.height * panel.scaleY };
    const isBeside = room >= width - free.x + MARGIN && free.y >= CORNER;
    shade.active = !isBeside;
    panel.x = isBeside ? this.side * (free.x / 2 - MARGIN) : 0;
    panel.y = isBeside ? Math.min(0, free.y / 2 - CORNER) : 0;
  }
}
