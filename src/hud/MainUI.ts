import { Node, screen } from '../engine';
import { MainUIRoot } from './MainUIRoot';
import { MenuBoxes } from './MenuBoxes';

/** Up to there the lower edge belongs to the chat. */
const CHAT = 486;

/** The main interface for mouse and keyboard. */
export class MainUI extends MainUIRoot {
  readonly #ui = this.refs({ menus: MenuBoxes, quick: Node, noticeNode: Node });

  protected override get hasMouse(): boolean {
    return true;
  }
  protected override get bagButton(): Node | null {
    return this.#ui.menus.node.getChild('boxBtn0/so_beibao');
  }

  override onLoad(): void {
    super.onLoad();
    screen.on('resize', this.#makeRoom, this);
    this.#makeRoom();
  }

  /** The quick bar stands in the middle, or on a narrow screen right beside the chat. */
  #makeRoom(): void {
    const { quick, noticeNode } = this.#ui;
    quick.x = Math.max(0, CHAT + quick.width / 2 - screen.halfWidth);
    noticeNode.x = quick.x - quick.width / 2;
  }
}
