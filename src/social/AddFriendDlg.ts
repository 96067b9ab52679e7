/*
 * Lets the player search for others by name, or proposes some when no name is given. `refresh`
 * chooses the way: a name goes to the search, otherwise the players around are shown page by page,
 * and if nobody is around the server is asked for proposals. Rows let strangers be added, and a
 * click on a row opens the player menu. A change in the friends redraws the rows, which switches
 * their buttons.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { GameUtils } from '../data/GameUtils';
import { GlobalData } from '../data/player/GlobalData';
import { Button, EditBox, Label, Sprite } from '../engine';
import { EventType } from '../kit/EventType';
import { MsgId } from '../net/proto/MsgId';
import { BaseDialog } from '../ui/BaseDialog';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { MsgManager } from '../ui/messages/MsgManager';
import { around } from './around';
import { faceOf } from './faces';
import { PlayerMenu } from './PlayerMenu';
import { type PlayerInfo, PlayerMenuManager } from './PlayerMenuManager';
import { SocialManager } from './SocialManager';

/** Players on a page. */
const PAGE = 6;
const { Player, Chat, JoinTeam, blacklist, InviteGuild } = PlayerMenu;

const isStranger = ({ id }: PlayerInfo) => id !== GlobalData.selfId && !SocialManager.getFriendById(id);

export class StrangerRow extends ListItem<PlayerInfo> {
  readonly #ui = this.refs({ name: Label, level: Label, icon: Sprite, addBtn: Button });

  override updateByDataSource(): void {
    const player = this.dataSource!;
    const ui = this.#ui;
    ui.name.string = GameUtils.getRealName(player.name);
    ui.level.string = `${player.lv ?? 0}级`;
    ui.icon.frame = faceOf(player);
    // Search results are not filtered, so the player himself or a friend can appear here, with the
    // button off.
    ui.addBtn.interactable = isStranger(player);
  }

  onAdd(): void {
    // Checked again at the click, because the button shows the state of the last redraw.
    if (isStranger(this.dataSource!)) SocialManager.addFriend(this.dataSource!.id, this.#ui.addBtn);
  }
}

/** Finds players by their name, and proposes those who are near. */
export class AddFriendDlg extends BaseDialog<string | null> {
  param = '';
  /**
   * Counted from 0.
   */
  curP = 0;
  readonly #ui = this.refs({ list: List, friendNameEdit: EditBox, changeBtn: Button });

  override onLoad(): void {
    super.onLoad();
    const { list } = this.#ui;
    list.selectedCallBack = (_node, _i, _before, player: PlayerInfo) => {
      // The selection is taken back at once, so no row stays marked after the menu opens.
      list.selectedId = -1;
      PlayerMenuManager.open(player, [Player, Chat, JoinTeam, blacklist, InviteGuild]);
    };
    // The result of a search arrives here, which is why the request in `onSearch` has an empty
    // callback.
    this.hearReply(MsgId.S2C_158, (found) => list.setData(found.list));
    this.hear(EventType.FRIEND_UPDATE, () => list.updateAll());
  }

  override refresh(name: string | null): void {
    this.param = typeof name === 'string' ? name : '';
    this.#ui.changeBtn.node.active = !this.param;
    if (this.param) {
      this.#ui.friendNameEdit.string = this.param;
      this.onSearch();
      return;
    }
    this.curP = 0;
    if (around().length) this.#showPage();
    else {
      // Until the reply comes there is no next page and no row left over from an earlier opening.
      this.#ui.changeBtn.interactable = false;
      this.#ui.list.clear();
      this.ask(MsgId.C2S_771, { intValue: 1, strValue: '11' }, ({ list }) =>
        this.#ui.list.setData(list.filter(isStranger)),
      );
    }
  }

  #showPage(): void {
    // The page is cut before friends are filtered out, so it may show fewer than six rows. With 8
    // players around, page 0 takes places 0 to 5 and page 1 takes 6 and 7.
    const players = around()
      .slice(this.curP * PAGE, (this.curP + 1) * PAGE)
      .map((actor): PlayerInfo => {
        const data = actor.getData();
        return {
          id: data.getString(NET_ATT.net_id),
          name: data.getString(NET_ATT.net_name),
          lv: data.getNumber(NET_ATT.net_level),
          vocation: data.getNumber(NET_ATT.net_job),
          sex: data.getNumber(NET_ATT.net_gender),
          serverId: data.getString(NET_ATT.net_serverid),
          familyname: data.getString(NET_ATT.net_guild_name),
        };
      });
    this.#ui.list.setData(players.filter(isStranger));
    this.#ui.changeBtn.interactable = this.#hasMore;
  }

  get #hasMore(): boolean {
    // With 8 players around, page 0 gives 6 < 8, so there is more; page 1 gives 12 < 8, so there
    // is not.
    return (this.curP + 1) * PAGE < around().length;
  }

  onChange(): void {
    // Players may have walked off since the button was enabled, so the count is taken anew.
    if (!this.#hasMore) return;
    this.curP++;
    this.#showPage();
  }

  onSearch(): void {
    const name = this.#ui.friendNameEdit.string.trim();
    if (name) this.ask(MsgId.C2S_158, { strValue: name, intValue: 1 }, () => {});
    else MsgManager.showErrorText('请输入角色名');
  }
}
