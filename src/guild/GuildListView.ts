/*
 * Shows the guilds and lets each row apply, withdraw an application or declare war, as the
 * player's own membership allows. refresh and the checkbox send C2S_571; the answer replaces
 * #datas, which #show sorts in place and hands to the list. A row passes its press up to act,
 * which sends the request, and after the answer #update writes the change into the record held in
 * #datas and has it redrawn without fetching the list again.
 */
import { COLOR_CONST } from '../data/const/colours';
import { DialogName } from '../data/DialogName';
import { GameUtils } from '../data/GameUtils';
import { GlobalData } from '../data/player/GlobalData';
import { Button, Label, Node, Toggle } from '../engine';
import { EventType } from '../kit/EventType';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { BangPaiList } from '../net/proto/messages';
import { BaseView } from '../ui/BaseView';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { MsgManager } from '../ui/messages/MsgManager';
import { PopManager } from '../ui/pop/PopManager';
import { showOrder } from '../ui/SortHead';
import { GuildManager, Post } from './GuildManager';

const hasGuild = () => GlobalData.playerData.hasGuild;
/**
 * Any text in lastTime counts as a war, the time itself is not looked at. That is why #declareWar
 * can fill in the client's own clock.
 */
const isAtWar = ({ lastTime }: BangPaiList) => lastTime !== '';

/** What the row's button does, or why there is none. */
function offerOf(guild: BangPaiList): { readonly button?: string; readonly word?: string } {
  // Inside a guild the row is about war, outside it about joining. War is tested before the
  // player's post, so members of every post see the word for it.
  if (hasGuild()) {
    if (isAtWar(guild)) return { word: '敌对' };
    // Smaller ranks are higher: 1 and 2 pass, 3 does not. An unknown rank counts as member, so no
    // button appears too early.
    const mayDeclare = guild.id !== GuildManager.guildId && GuildManager.rank <= Post.vice;
    return mayDeclare ? { button: '宣 战' } : {};
  }
  // Comes before the button, so a full guild offers neither joining nor withdrawing. A level
  // without a config row has room for 0 and counts as full.
  if (guild.count >= GuildManager.roomOf(guild.lv)) return { word: '已满员' };
  return { button: guild.status === 0 ? '加 入' : '取 消' };
}

export class GuildRow extends ListItem<BangPaiList> {
  readonly #ui = this.refs({
    txtGuildLv: Label,
    txtGuildName: Label,
    txtLeader: Label,
    txtCount: Label,
    txtCdt: Label,
    btnJoin: Button,
    'btnJoin/Label': Label,
    txtFull: Label,
  });

  override updateByDataSource(): void {
    const guild = this.dataSource!;
    const ui = this.#ui;
    ui.txtGuildLv.string = `${guild.lv}级`;
    ui.txtGuildName.string = GameUtils.getRealName(guild.bangPaiName);
    ui.txtLeader.string = GameUtils.getRealName(guild.name);
    ui.txtCount.string = `${guild.count}/${GuildManager.roomOf(guild.lv)}`;
    ui.txtCdt.string = `${guild.limitLv}级`;
    // Both texts are set each time, so a row redrawn after a change loses its former button or
    // word.
    const { button = '', word = '' } = offerOf(guild);
    ui.btnJoin.node.active = button !== '';
    ui['btnJoin/Label'].string = button;
    ui.txtFull.string = word;
    ui.txtFull.color = COLOR_CONST.RED;
  }

  onPress(): void {
    this.node.findAbove(GuildListView)!.act(this.dataSource!, this.#ui.btnJoin);
  }
}

/** Sorts by members: not, rising, falling. */
type SortMode = 0 | 1 | 2;
/**
 * Mode 0 puts guilds without an application first and the higher level first within each group:
 * status 0 at level 3, status 0 at level 2, then status 1 at level 9.
 */
const orders: Readonly<Record<SortMode, (a: BangPaiList, b: BangPaiList) => number>> = {
  0: (a, b) => a.status - b.status || b.lv - a.lv,
  1: (a, b) => a.count - b.count,
  2: (a, b) => b.count - a.count,
};

/** All guilds: to join one, to found one, or to declare war. */
export class GuildListView extends BaseView {
  readonly #ui = this.refs({
    checkbox: Toggle,
    btnCreate1: Node,
    btnCreate2: Node,
    btnHeBingBangHui: Node,
    boxEmpty: Node,
    boxList: Node,
    list: List,
  });
  #datas: BangPaiList[] = [];
  /**
   * Starts at 0 and is 1 or 2 from the first onSort on; refresh leaves it alone.
   */
  #sortByLevel: SortMode = 0;

  override onLoad(): void {
    this.hear(MsgId.S2C_571, (_code, reply) => {
      if (!reply) return;
      this.#datas = reply.list;
      this.#show();
    });
    // A guild has refused the player, or wars have begun or ended.
    for (const id of [MsgId.S2C_569, MsgId.S2C_591]) {
      this.hear(id, () => {
        if (this.node.activeInTree) this.onCheck();
      });
    }
    this.hear(EventType.FAMILY_INFO, () => {
      // Brings the row of the player's own guild up to date without a request. As long as no guild
      // name is known, the defaults of 0 must not overwrite the row.
      const { lv = 0, count = 0, limitLv = 0, name = '', bangPaiName = '' } = GuildManager.getGuildInfo();
      if (bangPaiName) this.#update(GuildManager.guildId, { lv, count, limitLv, name, bangPaiName });
    });
  }

  override refresh(): void {
    // Has to come before onCheck, which reads the box to fill its request.
    this.#ui.checkbox.setChecked(false, false);
    this.#showButtons();
    this.onCheck();
  }

  onCheck(): void {
    NetClient.sendMsg(MsgId.C2S_571, { intValue: this.#ui.checkbox.isChecked ? 1 : 0 });
  }

  onSort(): void {
    if (!this.#datas.length) return;
    // The first press sorts rising, later ones alternate: 0, 1, 2, 1.
    this.#sortByLevel = this.#sortByLevel === 1 ? 2 : 1;
    this.#show();
  }

  #show(): void {
    const { list, boxList, boxEmpty, checkbox } = this.#ui;
    const mode = this.#sortByLevel;
    list.setData(this.#datas.sort(orders[mode]));
    // Mode 1 gives true for rising, mode 2 false, and mode 0 null for no direction.
    showOrder(this.node, null, mode ? mode === 1 : null);
    // boxEmpty appears only when the list is empty and the box is unchecked.
    boxList.active = this.#datas.length > 0 || checkbox.isChecked;
    boxEmpty.active = !boxList.active;
    this.#showButtons();
  }

  #showButtons(): void {
    const { btnCreate1, btnCreate2, btnHeBingBangHui } = this.#ui;
    for (const button of [btnCreate1, btnCreate2]) button.active = !hasGuild();
    btnHeBingBangHui.active = hasGuild();
  }

  /** The list may have come anew before the answer does. */
  #update(id: string, news: Partial<BangPaiList>): void {
    const guild = this.#datas.find((one) => one.id === id);
    if (guild) this.#ui.list.redraw(Object.assign(guild, news));
  }

  act(guild: BangPaiList, button: Button): void {
    // Membership is read again at the press, so the request fits the present state and not the one
    // in which the row was drawn.
    if (hasGuild()) this.#declareWar(guild, button);
    else this.#apply(guild, button);
  }

  #apply({ id, status }: BangPaiList, button: Button): void {
    // Settled before the request, so that the message and the new status match what was sent, even
    // if the record changes meanwhile.
    const withdraws = status !== 0;
    const answered = () => {
      MsgManager.showSuccess(withdraws ? '已发送取消入会申请' : '已发送入会申请');
      this.#update(id, { status: withdraws ? 0 : 1 });
    };
    this.ask(MsgId.C2S_552, { strValue: id, intValue: withdraws ? 1 : 0 }, answered, button);
  }

  #declareWar({ id }: BangPaiList, button: Button): void {
    // Runs only when the player confirms. Filling lastTime is enough to turn the row's button into
    // the word for war.
    const declare = () =>
      this.ask(
        MsgId.C2S_583,
        { strValue: id },
        () => this.#update(id, { lastTime: String(Date.now()) }),
        button,
      );
    PopManager.showPop('发起宣战后，1小时内击杀对方帮会玩家<br/>不会红名，是否宣战', declare);
  }

  onCreate(): void {
    LayerManager.instance.showDlg(DialogName.GuildCreateDlg);
  }
  onMerge(): void {
    LayerManager.instance.showDlg(DialogName.GuildHeBingListUI);
  }
}
