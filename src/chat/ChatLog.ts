import { CHANNEL_TAG } from '../data/const/chat';
import { Node, ScrollView } from '../engine';
import { EventType } from '../kit/EventType';
import { MyComponent } from '../kit/MyComponent';
import { List } from '../ui/List';
import { ChatManager } from './ChatManager';

/** Points above the end from which on the player is reading back. */
const NEAR = 30;

/** The lines of a channel. It follows the newest one, but never while the player reads what was said before. */
export class ChatLog extends MyComponent {
  /** Shows only so many, the newest; 0: all. */
  most = 0;
  readonly #ui = this.refs({ list: List, btnNewest: Node });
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
    const { list, btnNewest } = this.#ui;
    list.isLog = true;
    btnNewest.active = false;
    list.node.on('touchstart', () => this.#hold(true), this, true);
    for (const end of ['touchend', 'touchcancel']) list.node.on(end, () => this.#hold(false), this, true);
    list.node.on('scroll-ended', () => {
      if (this.#isAtEnd) btnNewest.active = false;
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
    const { list, btnNewest } = this.#ui;
    const lines = ChatManager.getChannelData(this.#channel);
    list.setData(lines.slice(-this.most));
    if (follows) list.scrollTo(list.numItems - 1);
    btnNewest.active = !follows;
  }
}
