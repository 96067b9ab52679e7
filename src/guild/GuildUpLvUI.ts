/*
 * Sets the guild's level beside the next one and asks the server to raise it. refresh takes level
 * and money from its parameters or, without them, from GuildManager, and #show looks up both
 * steps. Neither the button nor renew changes a number here: they end in a request for the guild's
 * data, and FAMILY_INFO repaints the window through refresh(null).
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { greenIf } from '../data/const/colours';
import { Button, Label, Node, RichText } from '../engine';
import { EventType } from '../kit/EventType';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { BaseDialog } from '../ui/BaseDialog';
import { List } from '../ui/List';
import { paint } from '../ui/markup/HtmlUtils';
import { attributesOf } from './AttributeLine';
import { GuildManager } from './GuildManager';

/** What the next level of the guild brings and costs. */
export class GuildUpLvUI extends BaseDialog {
  readonly #ui = this.refs({
    txt_nowlv: Label,
    txt_nextlv: Label,
    listAtt1: List,
    listAtt2: List,
    txt_use_par: RichText,
    nextNode: Node,
    downNode: Node,
    ManJiNode: Node,
    guildup_upBtn: Button,
  });
  #level = 1;
  #money = 0;

  override onLoad(): void {
    super.onLoad();
    // Whoever has raised it: other officers may do so, too.
    this.hear(EventType.FAMILY_INFO, () => this.refresh(null));
  }

  override refresh(params: { readonly familyLv: number; readonly familyMoney: number } | null): void {
    const { lv = 1, money = 0 } = GuildManager.getGuildInfo();
    // A parameter goes before the stored value; 1 and 0 serve while the guild's data name no level
    // or money.
    this.#level = params?.familyLv ?? lv;
    this.#money = params?.familyMoney ?? money;
    this.#show();
  }
  override renew(): void {
    GuildManager.sendMsgGetGuildInfo();
  }

  #show(): void {
    const ui = this.#ui;
    const now = ConfigManager.getFamilyUpLvByLv(this.#level);
    const next = ConfigManager.getFamilyUpLvByLv(this.#level + 1);
    ui.txt_nowlv.string = `${this.#level}级`;
    ui.listAtt1.setData(attributesOf(now));
    // A null row for the next level means the top: its parts give way to ManJiNode, and the return
    // below skips filling them.
    for (const part of [ui.nextNode, ui.downNode]) part.active = next !== null;
    ui.ManJiNode.active = next === null;
    if (!next) return;
    ui.txt_nextlv.string = `${this.#level + 1}级`;
    ui.listAtt2.setData(attributesOf(next));
    // The cost stands in the row of the level that is left, not of the one reached. Just enough is
    // green: 500 of 500.
    const cost = now?.cost ?? 0;
    ui.txt_use_par.string = `${paint(greenIf(this.#money >= cost), this.#money)}/${paint('#ffffff', cost)}`;
  }

  onUpLvBtn(): void {
    NetClient.ask(MsgId.C2S_555, null, () => GuildManager.sendMsgGetGuildInfo(), this.#ui.guildup_upBtn);
  }
}
