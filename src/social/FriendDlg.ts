/*
 * Shows the player's relations in tabs, with a menu for each person and a field to search for
 * others. Choosing a tab stores it in `curMenuIndex` and calls `updateView`, which reads the
 * matching list from `SocialManager`, filters it and sets which controls are visible. `refresh`
 * picks the tab and requests the friend list. Later changes come in as events and run the same
 * `updateView`, so the drawing has one path.
 */
import { VOCATION_STR } from '../data/const/jobs';
import { FriendType } from '../data/const/social';
import { DialogName } from '../data/DialogName';
import { GameUtils } from '../data/GameUtils';
import { EditBox, Label, Node, Sprite, Toggle } from '../engine';
import { EventType } from '../kit/EventType';
import { BaseDialog } from '../ui/BaseDialog';
import type { PageParams } from '../ui/HubDialog';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { Tab } from '../ui/Tab';
import { showFace } from './faces';
import { PlayerMenu } from './PlayerMenu';
import { PlayerMenuManager } from './PlayerMenuManager';
import { type Relation, SocialManager } from './SocialManager';

const { MyFriend, Blacklist, RecentContacts } = FriendType;
const { Player, Chat, Add, JoinTeam, blacklist, JoinGuild, CopyName } = PlayerMenu;

const others = [Player, Chat, Add, JoinTeam, blacklist, JoinGuild];
/**
 * What the menu offers on a tab; tabs without an entry here fall back to `others`.
 */
const actions: Readonly<Partial<Record<number, readonly PlayerMenu[]>>> = {
  [MyFriend]: [Player, Chat, Add, JoinTeam, JoinGuild, CopyName],
  [Blacklist]: [Player, blacklist],
};

export class FriendRow extends ListItem<Relation> {
  /**
   * The labels have digits as names, so `ui[0]` below finds the key '0'.
   */
  readonly #ui = this.refs({ face: Sprite, '0': Label, '1': Label, '2': Label, '3': Label, '4': Label });

  override updateByDataSource(): void {
    const { name, lv = 0, vocation = 0, bangPaiName, isOnLine } = this.dataSource!;
    // A missing value counts as offline.
    const online = isOnLine === 1;
    const ui = this.#ui;
    showFace(ui.face, this.dataSource!, !online);
    ui[0].string = GameUtils.getRealName(name);
    ui[0].color = online ? '#ffff00' : '#dfcaa4';
    ui[1].string = String(lv);
    ui[2].string = VOCATION_STR[vocation] ?? '';
    ui[3].string = GameUtils.getRealName(bangPaiName) || '无';
    ui[4].string = online ? '在线' : '离线';
    ui[4].color = online ? '#00ff00' : '#fff5e4';
  }
}

/** Friends, enemies, the blacklist, and with whom the player has spoken. */
export class FriendDlg extends BaseDialog {
  curMenuIndex: FriendType = MyFriend;
  isOnlyShowOnline = false;
  readonly #ui = this.refs({
    list: List,
    leftToggles: Tab,
    onlineToggle: Toggle,
    friendTotal: Label,
    friendNameEdit: EditBox,
    btmDisplay2: Node,
    btmDisplay3: Node,
  });

  override onLoad(): void {
    super.onLoad();
    const { leftToggles, list } = this.#ui;
    leftToggles.isRepeatEvent = true;
    leftToggles.bindSelectHandler((index) => {
      this.curMenuIndex = index as FriendType;
      this.updateView();
    });
    list.selectedCallBack = (_node, _i, _before, player: Relation) => {
      list.selectedId = -1;
      // The tab is looked up at the click, not when the list was filled.
      PlayerMenuManager.open(player, actions[this.curMenuIndex] ?? others);
    };
    this.hear(EventType.FRIEND_UPDATE, this.updateView);
    this.hear(EventType.FRIEND_ONLINE, this.updateView);
  }

  override refresh(params: PageParams): void {
    // The tab comes either as `{ tab: 2 }` or as a bare 2.
    const asked = (params as { tab?: unknown } | null)?.tab ?? params;
    // `Number(null)` and `Number('')` are both 0 and would open the first tab, so they are turned
    // into NaN, which means no wish.
    const tab = asked === null || asked === '' ? Number.NaN : Number(asked);
    // `in` tests the indexes of the array, which equal its values here. NaN, 4 or 1.5 is no index,
    // so the current tab is kept.
    this.#ui.leftToggles.selectIndex = tab in [0, 1, 2, 3] ? tab : this.curMenuIndex;
    SocialManager.reqFriendList();
  }

  updateView(): void {
    const { list, friendTotal, btmDisplay2, btmDisplay3 } = this.#ui;
    const type = this.curMenuIndex;
    const all = SocialManager.listOf(type);
    btmDisplay2.active = type === MyFriend;
    // The online filter applies only where its toggle is visible. On the other tabs a toggle left
    // on must not hide anybody.
    const hasToggle = type === MyFriend || type === RecentContacts;
    btmDisplay3.active = hasToggle;
    friendTotal.node.active = type === MyFriend;
    // Counts the whole list, before the online filter.
    friendTotal.string = `好友数：${all.length}/100`;
    // Among the recent contacts, those who are already friends are left out. With the toggle on, a
    // contact also has to be online to stay.
    const shown = all.filter(
      ({ id, isOnLine }) =>
        !(type === RecentContacts && SocialManager.getFriendById(id)) &&
        (!hasToggle || !this.isOnlyShowOnline || isOnLine === 1),
    );
    list.setData(shown, -1, true);
  }

  onOnline(): void {
    this.isOnlyShowOnline = this.#ui.onlineToggle.isChecked;
    this.updateView();
  }

  onSearch(): void {
    const name = this.#ui.friendNameEdit.string.trim();
    // The name becomes the parameter of the other window, which searches for it immediately. An
    // empty field just opens or closes that window.
    if (name) LayerManager.instance.showDlg(DialogName.AddFriendDlg, name);
    else LayerManager.instance.showOrHideDlg(DialogName.AddFriendDlg);
  }
}
