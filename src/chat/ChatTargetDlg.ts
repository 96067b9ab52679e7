/*
 * Lets the player choose whom to whisper to, from a list or by a typed name. Both ways end in
 * #choose, which emits CHAT_SEND_TARGET and closes the dialog; a typed name first goes to the
 * server, which answers with the id and the server of that player. The list is filled once, on
 * loading, and mixes nothing: it holds either recent contacts or online friends.
 */
import { FriendType } from '../data/const/social';
import { GameUtils } from '../data/GameUtils';
import { Button, EditBox, Label } from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { type ChatTarget, EventType } from '../kit/EventType';
import { MsgId } from '../net/proto/MsgId';
import { type Relation, SocialManager } from '../social/SocialManager';
import { BaseDialog } from '../ui/BaseDialog';
import { List } from '../ui/List';
import { MsgManager } from '../ui/messages/MsgManager';

/** Friends that are offered while the player has spoken with nobody. */
const SOME = 5;

/** With whom to speak: somebody known, or anybody by his name. */
export class ChatTargetDlg extends BaseDialog<ChatTarget | null> {
  readonly #ui = this.refs({ list: List, editbox: EditBox, ackBtn: Button });

  override onLoad(): void {
    super.onLoad();
    const { list } = this.#ui;
    list.renderCallback = (row, _i, { name, isOnLine }: Relation) => {
      const label = row.getChild('name', Label)!;
      label.string = GameUtils.getRealName(name);
      label.color = isOnLine === 1 ? '#FFF5E4' : '#a5906f';
    };
    list.selectedCallBack = (_row, _i, _before, player: Relation) => this.#choose(player);
    const recent = SocialManager.listOf(FriendType.RecentContacts);
    const friends = SocialManager.listOf(FriendType.MyFriend).filter(({ isOnLine }) => isOnLine === 1);
    list.setData(recent.length ? recent : friends.slice(0, SOME));
  }

  override refresh(player: ChatTarget | null): void {
    // Without a player the field stays as it is.
    if (player?.name) this.#ui.editbox.string = GameUtils.getRealName(player.name);
  }

  onAck(): void {
    // Spaces alone count as no name and never reach the server.
    const name = this.#ui.editbox.string.trim();
    if (!name) {
      MsgManager.showErrorText('请输入角色名');
      return;
    }
    this.ask(
      MsgId.C2S_106,
      { strValue: name },
      ({ strValue: id, strValue2: serverId }) => this.#choose({ id, name, serverId }),
      this.#ui.ackBtn,
    );
  }

  /**
   * Takes a row of the list as well as the object built from the answer, since id, name and
   * serverId are enough.
   */
  #choose(player: ChatTarget): void {
    EventCenter.instance.emit(EventType.CHAT_SEND_TARGET, player);
    this.onClickCloseBtn();
  }
}
