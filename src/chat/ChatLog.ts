import { CHANNEL_TAG } from '../data/const/chat';
import { Layout, type Node, ScrollView } from '../engine';
import { EventType } from '../kit/EventType';
import { List } from '../ui/List';
import { MyComponent } from '../ui/MyComponent';
import { ChatManager } from './ChatManager';

/** Points above the end from which on the player is reading back. */
const NEAR = 30;
/** Seconds after which a small log shows the newest line again. */
const READING = 5;

/** The lines of a channel. It follows the newest one, but never while the player reads what was said before. */
export class ChatLog extends MyComponent {
  /** Shows only so many, the newest; 0: all. */
  most = 0;
  readonly #ui = this.refs({ list: List });
  /** Leads back to the newest line. Where there is none, the way back begins by itself. */
  #btnNewest: Node | null = null;
  #channel: number = CHANNEL_TAG.ALL;
  #isDue = false;
  #isHeld = false;

  get channel(): number {
    return this.#channel;
  }
  set channel(channel: number) {
    this.#channel = channel;
    this.onNewest();
  }

  override onLoad(): void {
    const { list } = this.#ui;
    list.isLog = true;
    this.#btnNewest = this.node.getChild('btnNewest');
    this.#offerNewest(false);
    list.node.on('touchstart', () => this.#hold(true), this, true);
    for (const end of ['touchend', 'touchcancel']) list.node.on(end, () => this.#hold(false), this, true);
    list.node.on('scroll-ended', () => {
      this.unschedule(this.#follow);
      if (this.#isAtEnd) this.#offerNewest(false);
      else if (!this.#btnNewest) this.scheduleOnce(this.#follow, READING);
    });
    this.hear(EventType.CHAT_MSG_UPDATE, this.#soon);
    this.hear(EventType.CHAT_MSG_DELETE, this.#soon);
  }

  /** What was said while nobody could see it is there, too. */
  onEnable(): void {
    this.onNewest();
  }

  onNewest(): void {
    if (this._loaded) this.#show(true);
  }

  readonly #follow = () => this.onNewest();
  #offerNewest(on: boolean): void {
    if (this.#btnNewest) this.#btnNewest.active = on;
  }

  get #isAtEnd(): boolean {
    const { maxOffset, offset } = this.#ui.list.getComponent(ScrollView)!;
    return maxOffset.y - offset.y <= NEAR;
  }

  #hold(on: boolean): void {
    this.#isHeld = on;
  }

  /** Many lines may come in a frame. */
  #soon(): void {
    if (this.#isDue || !this.node.activeInTree) return;
    this.#isDue = true;
    this.scheduleOnce(() => {
      this.#isDue = false;
      this.#show(this.#isAtEnd && !this.#isHeld);
    }, 0);
  }

  #show(follows: boolean): void {
    const { list } = this.#ui;
    const lines = ChatManager.getChannelData(this.#channel);
    list.setData(lines.slice(-this.most));
    if (this.most) this.#keepWhole();
    if (follows) list.scrollTo(list.numItems - 1);
    this.#offerNewest(!follows);
  }

  /**
   * A small log ends with lines that it shows from their beginning, and leaves the room below them free. Of a line that is
   * higher than the log it shows the beginning.
   */
  #keepWhole(): void {
    const { content, listContent } = this.#ui.list;
    const { view } = this.#ui.list.getComponent(ScrollView)!;
    const layout = content.getComponent(Layout)!;
    const [newest = 0, ...others] = listContent.map(({ height }) => height).reverse();
    let free = view.height - newest;
    for (const height of others) {
      if (height + layout.spacingY > free) break;
      free -= height + layout.spacingY;
    }
    layout.paddingBottom = free;
    layout.updateLayout();
  }
}
