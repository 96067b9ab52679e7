import { Align, Node, screen } from '../engine';
import { EventType } from '../kit/EventType';
import { DragGroup } from '../ui/DragBase';
import { DragDropManager } from '../ui/DragDropManager';
import { LayerManager } from '../ui/LayerManager';
import { MainUIRoot } from './MainUIRoot';
import { MenuBoxes } from './MenuBoxes';

/** Up to there the lower edge belongs to the chat. */
const CHAT = 486;
/** What the features' menu leaves free at its right, and how high it reaches above the quick bar's foot. */
const [MARGIN, MENU] = [12, 148];

/** What can be laid on the quick bar. */
const TO_BAR: readonly (DragGroup | undefined)[] = [DragGroup.Bag, DragGroup.Skill];

/** The main interface for mouse and keyboard. */
export class MainUI extends MainUIRoot {
  readonly #ui = this.refs({ menus: MenuBoxes, quick: Node, enemies: Node, noticeNode: Node, notices: Node });
  #feet: [Align, number][] = [];

  protected override get hasMouse(): boolean {
    return true;
  }
  protected override get bagButton(): Node | null {
    return this.#ui.menus.node.getChild('boxBtn0/so_beibao');
  }

  override onLoad(): void {
    super.onLoad();
    const { menus, quick, enemies, noticeNode, notices } = this.#ui;
    this.#feet = [quick, enemies, noticeNode, notices].map((node) => {
      const align = node.getComponent(Align)!;
      return [align, align.bottom!];
    });
    screen.on('resize', this.#makeRoom, this);
    for (const box of menus.node.children) box.on('size-changed', this.#makeRoom, this);
    this.#makeRoom();
    // Whoever drags something to the quick bar sees it above the window from which that comes.
    const bottom = quick.parent!;
    this.hear(EventType.SCROLL_DISABLE, () => {
      if (TO_BAR.includes(DragDropManager.source?.dragGroup)) this.#putBar(LayerManager.instance.TipsLayer);
    });
    this.hear(EventType.SCROLL_ENABLE, () => this.#putBar(bottom));
  }

  /** Below all else there; both places reach along the whole lower edge. */
  #putBar(parent: Node): void {
    const { quick } = this.#ui;
    quick.parent = parent;
    quick.setSiblingIndex(0);
    this.#makeRoom();
  }

  /** The quick bar stands in the middle, or on a narrow screen right beside the chat; above the features if they reach that far. */
  #makeRoom(): void {
    const { menus, quick, enemies, noticeNode } = this.#ui;
    quick.x = Math.max(0, CHAT + quick.width / 2 - screen.halfWidth);
    noticeNode.x = quick.x - quick.width / 2;
    // Its button keeps to the quick bar, its list to the edge of the screen.
    enemies.getComponent(Align)!.left = quick.x * 2;
    const features = screen.halfWidth - MARGIN - Math.max(...menus.node.children.map(({ width }) => width));
    const lift = quick.x + quick.width / 2 > features ? MENU : 0;
    for (const [align, bottom] of this.#feet) {
      align.bottom = bottom + lift;
      align.apply();
    }
  }
}
