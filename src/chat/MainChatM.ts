/*
 * Shows a hint as long as the ALL list is empty and opens the chat dialog when asked. The hint is
 * worked out anew from the stored lines on loading and on each update or deletion, so no count has
 * to be kept.
 */
import { CHANNEL_TAG } from '../data/const/chat';
import { DialogName } from '../data/DialogName';
import { Node } from '../engine';
import { EventType } from '../kit/EventType';
import { BaseView } from '../ui/BaseView';
import { LayerManager } from '../ui/LayerManager';
import { ChatManager } from './ChatManager';

/** The newest lines, on the main interface for fingers. A touch opens the chat. */
export class MainChatM extends BaseView {
  readonly #ui = this.refs({ hint: Node });

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.CHAT_MSG_UPDATE, this.#draw);
    this.hear(EventType.CHAT_MSG_DELETE, this.#draw);
    this.#draw();
  }

  #draw(): void {
    this.#ui.hint.active = !ChatManager.getChannelData(CHANNEL_TAG.ALL).length;
  }

  /**
   * A dialog that is already open is left alone.
   */
  onOpen(): void {
    if (!LayerManager.instance.isOpened(DialogName.ChatDlg))
      LayerManager.instance.showDlg(DialogName.ChatDlg);
  }
}
