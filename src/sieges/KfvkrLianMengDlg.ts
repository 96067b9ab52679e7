/*
 * Shows the league of the player's guild and, on a second tab, all leagues, and lets guilds found,
 * join, leave or dissolve one. The reply to 1566 decides whether the guild is a member and whether
 * it leads, and the buttons and rows follow from that. Founding, removing and leaving go to the
 * server first and then through #renew, which loads the lists again. A member's row hands its
 * removal up to the window, while a league's row sends its application itself.
 */
import { DialogName } from '../data/DialogName';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import { Button, escapeRich, Label, Node } from '../engine';
import { EventType } from '../kit/EventType';
import { MsgId } from '../net/proto/MsgId';
import type { LeagueBuilder, Str3Msg } from '../net/proto/messages';
import { BaseDialog } from '../ui/BaseDialog';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { PopManager } from '../ui/pop/PopManager';
import { RedPointManager } from '../ui/reddots/RedPointManager';
import { Tab } from '../ui/Tab';
import { forgetApplications, isOwnGuild, serverName } from './Leagues';

const [OWN, ALL] = [0, 1];
const question = { btnNum: 2 };

interface Member {
  readonly guild: Str3Msg;
  readonly canRemove: boolean;
}

export class LeagueMemberRow extends ListItem<Member> {
  readonly #ui = this.refs({ txtServer: Label, txtName: Label, btnRemove: Button });

  override updateByDataSource(): void {
    const { guild, canRemove } = this.dataSource!;
    const { txtServer, txtName, btnRemove } = this.#ui;
    txtServer.string = serverName(guild.strValue2);
    txtName.string = guild.strValue3;
    // The player's own guild has no such button in its row. The others show it, but only the
    // leader can press it.
    btnRemove.node.active = !isOwnGuild(guild.strValue);
    btnRemove.interactable = canRemove;
  }

  onRemove(): void {
    const { strValue, strValue3: name } = this.dataSource!.guild;
    // The window is looked up when the player confirms. If the row no longer hangs below it by
    // then, nothing is sent.
    const ok = () => this.node.findAbove(KfvkrLianMengDlg)?.remove(strValue);
    PopManager.showPop(`您确定要将帮会【${escapeRich(name)}】踢出联盟吗？`, ok, null, question);
  }
}

interface Offer {
  readonly league: LeagueBuilder;
  /**
   * Whether the player's guild is in no league and may therefore apply.
   */
  readonly isFree: boolean;
}

export class LeagueRow extends ListItem<Offer> {
  readonly #ui = this.refs({
    txtServer: Label,
    txtName: Label,
    txtAllies: Label,
    btnApply: Button,
    'btnApply/txt': Label,
  });

  override updateByDataSource(): void {
    const { league, isFree } = this.dataSource!;
    const { txtServer, txtName, txtAllies } = this.#ui;
    txtServer.string = serverName(league.serverid);
    txtName.string = league.name;
    txtAllies.string = league.name2 || '无';
    // A type of 1 means that the guild has applied here already, which disables the button even if
    // the guild is free.
    this.#show(league.type === 1, isFree);
  }

  #show(hasApplied: boolean, isFree: boolean): void {
    this.#ui['btnApply/txt'].string = hasApplied ? '已申请' : '申请';
    this.#ui.btnApply.interactable = isFree && !hasApplied;
  }

  onApply(): void {
    const { id } = this.dataSource!.league;
    const applied = () => {
      // The row may show another league by the time the answer comes. Without comparing the ids,
      // that one would read as applied for.
      if (this.dataSource?.league.id === id) this.#show(true, true);
    };
    this.ask(MsgId.C2S_1557, { strValue: id }, applied, this.#ui.btnApply);
  }
}

/** The league of the player's guild, and all that there are. */
export class KfvkrLianMengDlg extends BaseDialog {
  readonly #ui = this.refs({
    tabs: Tab,
    own: Node,
    all: Node,
    nobody: Node,
    members: List,
    leagues: List,
    btnCreate: Button,
    btnApplications: Button,
    btnLeave: Button,
    'btnLeave/txt': Label,
  });
  /**
   * Both come from the latest list of the own league. #leads is true only together with #isMember.
   */
  #isMember = false;
  #leads = false;

  override onLoad(): void {
    super.onLoad();
    this.#ui.tabs.bindSelectHandler((tab) => this.#ask(tab));
    this.hear(EventType.APPLY_LIANMENG_INFO, this.#drawDot);
    this.hear(EventType.LIANMENG_SQLB, this.#drawDot);
    // Answered in the list of applications.
    this.hear(MsgId.S2C_1558, (code) => code === 0 && this.#renew());
  }

  override refresh(): void {
    const { tabs } = this.#ui;
    // Starts as if there were no league, so that no button keeps the rights of an earlier visit
    // until the reply is there.
    this.#showOwn([]);
    this.#drawDot();
    // If OWN is selected already, its index does not change, so it is asked for directly.
    // Otherwise the change of the index asks through the handler.
    if (tabs.selectIndex === OWN) this.#ask(OWN);
    else tabs.selectIndex = OWN;
  }

  #drawDot(): void {
    RedPointManager.showOrHideRed(this.#ui.btnApplications.node, GlobalData.playerData.mLianMengRes);
  }

  #ask(tab: number): void {
    const { own, all } = this.#ui;
    own.active = tab === OWN;
    all.active = tab === ALL;
    if (tab === OWN) this.ask(MsgId.C2S_1566, null, ({ list }) => this.#showOwn(list));
    else this.ask(MsgId.C2S_1564, null, ({ list }) => this.#showAll(list));
  }

  /** Something has changed in the own league. */
  #renew(): void {
    // Needed on either tab, since the rows of all leagues depend on #isMember as well. It is asked
    // before them, so that they are drawn with the new state when the replies come in that order.
    this.ask(MsgId.C2S_1566, null, ({ list }) => this.#showOwn(list));
    if (this.#ui.tabs.selectIndex === ALL) this.#ask(ALL);
  }

  /** The leader first. */
  #showOwn(list: readonly Str3Msg[]): void {
    const { nobody, members, btnApplications, btnLeave } = this.#ui;
    this.#isMember = list.length > 0;
    // Whoever stands first leads, so the list must keep the server's order. With guilds A and B in
    // it, players of A may remove and dissolve, those of B only leave. For an empty list the first
    // entry is not read at all.
    this.#leads = this.#isMember && isOwnGuild(list[0]!.strValue);
    nobody.active = !this.#isMember;
    members.node.active = this.#isMember;
    members.setData(list.map((guild): Member => ({ guild, canRemove: this.#leads })));
    btnApplications.interactable = this.#leads;
    btnLeave.interactable = this.#isMember;
    this.#ui['btnLeave/txt'].string = this.#leads ? '解散联盟' : '退出联盟';
  }
  #showAll(list: readonly LeagueBuilder[]): void {
    // isFree is fixed when the rows are made, so a change of #isMember reaches them only with the
    // next list.
    this.#ui.leagues.setData(list.map((league): Offer => ({ league, isFree: !this.#isMember })));
  }

  onCreate(): void {
    this.ask(MsgId.C2S_1556, null, () => this.#renew(), this.#ui.btnCreate);
  }
  /**
   * Called by a member's row once the player has confirmed. The row is not taken out here but
   * disappears with the list that #renew loads.
   */
  remove(guild: string): void {
    this.ask(MsgId.C2S_1559, { strValue: guild }, () => this.#renew());
  }
  onLeave(): void {
    // Dissolving and leaving are the same request, 1560; only the wording differs, by #leads.
    const leave = () => this.ask(MsgId.C2S_1560, null, () => this.#renew(), this.#ui.btnLeave);
    PopManager.showPop(`您确定要${this.#leads ? '解散' : '退出'}联盟吗？`, leave, null, question);
  }
  onApplications(): void {
    const show = ({ list: msg }: { readonly list: readonly Str3Msg[] }) => {
      LayerManager.instance.showDlg(DialogName.KfvkrShengqingDlg, { msg });
      // Waits for the list to arrive, so that a click alone forgets nothing.
      forgetApplications();
    };
    this.ask(MsgId.C2S_1561, null, show, this.#ui.btnApplications);
  }
  onRules(): void {
    // Every line gets its break in front, the first one too, so the text starts one line lower.
    const lines = LanguageConst.txt_sbk_desc_lm.map((line) => `<br/>${line}`);
    PopManager.showRule(lines.join(''), LanguageConst.baoshita_title);
  }
}
