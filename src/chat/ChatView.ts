/*
 * Ties the tabs, the log and the input of the chat panel together. Channels change by way of the
 * tabs: a request from outside selects a tab, and the tab's handler gives the channel to input and
 * log alike, so the two stay in step. Enter and a chosen partner both unfold the panel before the
 * input gets the focus.
 */
import { CHANNEL_TAG } from '../data/const/chat';
import { KeyCode, Node, type PointerInput } from '../engine';
import { type ChatTarget, EventType } from '../kit/EventType';
import { BaseView } from '../ui/BaseView';
import { Tab } from '../ui/Tab';
import { ChatInput } from './ChatInput';
import { ChatLog } from './ChatLog';

const { CURRENT, WORLD, GROUP, GUILD, PRIVATE, ALL, MARKET } = CHANNEL_TAG;
/** As their tabs stand. */
const shown = [ALL, WORLD, CURRENT, GUILD, GROUP, PRIVATE, MARKET];
const LOWEST = 235;

/** The chat of the main interface for mouse and keyboard: where one reads one writes. */
export class ChatView extends BaseView {
  /** As high as the panel can be drawn. */
  highRange = 445;
  readonly #ui = this.refs({
    panel: Node,
    scaleBtnNode: Node,
    switchChatViewBtn: Node,
    cToggleCont: Tab,
    log: ChatLog,
    input: ChatInput,
  });

  override onLoad(): void {
    super.onLoad();
    const { cToggleCont, scaleBtnNode } = this.#ui;
    cToggleCont.bindSelectHandler((index) => this.onChannelChange(shown[index]!));
    // Selected after the handler is bound, so that this first choice can reach it; index 0 is ALL.
    cToggleCont.selectIndex = 0;
    scaleBtnNode.on('drag-moved', this.#drag, this);
    this.hear(EventType.CHAT_CHANNEL_CHANGE, this.changeChannel);
    this.hear(EventType.CHAT_SEND_TARGET, this.#speakTo);
    this.hear(EventType.KEY_DOWN, (code) => {
      if (code !== KeyCode.Enter && code !== KeyCode.KeypadEnter) return;
      this.#fold(false);
      this.#ui.input.focus();
    });
  }

  changeChannel(channel: number): void {
    // A channel without a tab gives -1 and leaves the choice as it is.
    const index = shown.indexOf(channel as (typeof shown)[number]);
    if (index >= 0) this.#ui.cToggleCont.selectIndex = index;
  }

  onChannelChange(channel: number): void {
    const { input, log } = this.#ui;
    input.clear();
    input.channel = channel;
    log.channel = channel;
  }

  #speakTo(player: ChatTarget): void {
    this.#fold(false);
    // The channel comes before the target, because changing it clears the input.
    this.changeChannel(PRIVATE);
    this.#ui.input.setTarget(player);
    this.#ui.input.focus();
  }

  onSwitch(): void {
    this.#fold(this.#ui.panel.active);
  }

  #fold(away: boolean): void {
    this.#ui.panel.active = !away;
    this.#ui.switchChatViewBtn.active = away;
  }

  #drag({ uiPos }: PointerInput): void {
    const { panel } = this.#ui;
    // The pointer's height within the panel, kept in range: with highRange at 445, 500 becomes 445
    // and 100 becomes 235.
    panel.height = Math.max(LOWEST, Math.min(panel.toLocal(uiPos).y, this.highRange));
  }
}
