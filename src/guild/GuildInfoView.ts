/*
 * Shows the guild's figures, the player's post and share, and the diary, and lets leaders raise
 * the level and rewrite the notice. Refresh paints what is known and asks for the guild info and
 * the members; their answers then fill in the rest. The notice has two states, reading and
 * editing, and the input box's visibility is the one record of which holds. Redrawing the post
 * ends editing, unless a leader is in the midst of it.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DialogName } from '../data/DialogName';
import { GameUtils } from '../data/GameUtils';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import { Button, EditBox, isValid, Label, Node, RichText } from '../engine';
import { EventType } from '../kit/EventType';
import { formatNum } from '../kit/numbers';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { BaseView } from '../ui/BaseView';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { MsgManager } from '../ui/messages/MsgManager';
import { attributesOf } from './AttributeLine';
import { diaryLine } from './diary';
import { GuildManager, Post } from './GuildManager';

/** What members know of their guild; its leaders write the notice. */
export class GuildInfoView extends BaseView {
  readonly #ui = this.refs({
    txtGuildName: Label,
    txtLeader: Label,
    txt_lv: Label,
    txt_zichan: Label,
    txt_renshu: Label,
    txt_zhiwu_name: Label,
    txt_gongxian_par: Label,
    listAtt1: List,
    guildup_upBtn: Node,
    btnEidt: Button,
    'btnEidt/Label': Label,
    gonggao_scrollView: Node,
    txt_gongg: Label,
    inputNotice: EditBox,
    listjuanxian: RichText,
  });

  override onLoad(): void {
    this.hear(EventType.FAMILY_INFO, this.#show);
    this.hear(EventType.FAMILY_JOB_CHANGE, this.#showPost);
    // The figures are fetched again only when the reply carries 1.
    this.hearReply(MsgId.S2C_555, ({ intValue }) => {
      if (intValue === 1) GuildManager.sendMsgGetGuildInfo();
    });
    // The member list serves here for a single thing, the player's own rank. It is stored in the
    // guild info before drawing; a list without him changes nothing.
    this.hearReply(MsgId.S2C_557, ({ list }) => {
      const own = list.find(({ id }) => id === GlobalData.selfId);
      if (!own) return;
      GuildManager.getInstance().setGuildInfo({ rank: own.rank });
      this.#show();
    });
    // diaryLine may give null for an entry, and such entries must go before joining or they would
    // leave empty lines.
    this.hearReply(MsgId.S2C_590, ({ list }) => {
      const lines = list.map(diaryLine).filter((line) => line !== null);
      this.#ui.listjuanxian.string = lines.join('<br/>');
    });
    this.watch([NET_ATT.attr_family_gongxian], this.#showOwnShare);
  }

  /**
   * Editing ends first, so text that was not saved is lost when the view is refreshed.
   */
  override refresh(): void {
    this.#endEditing();
    this.#showOwnShare();
    GuildManager.sendMsgGetGuildInfo();
    NetClient.sendMsg(MsgId.C2S_557, { strValue: GuildManager.guildId });
  }

  /**
   * There is no separate flag, so whoever shows or hides the input box also switches the state,
   * and has to switch the scroll view with it.
   */
  get #isEditing(): boolean {
    return this.#ui.inputNotice.node.active;
  }
  get #notice(): string {
    return GuildManager.getGuildInfoByKey('info') ?? LanguageConst.hanghui_notice;
  }

  #show(): void {
    // News can come when the guild is gone; then the old figures stay and no diary is asked for.
    if (!GuildManager.hasGuild()) return;
    NetClient.sendMsg(MsgId.C2S_590);
    const ui = this.#ui;
    const { familyname, name, lv = 1, money = 0, count = 0 } = GuildManager.getGuildInfo();
    const level = ConfigManager.getFamilyUpLvByLv(lv);
    ui.txtGuildName.string = GameUtils.getRealName(familyname);
    ui.txtLeader.string = GameUtils.getRealName(name);
    ui.txt_lv.string = lv;
    ui.txt_zichan.string = formatNum(money);
    // Without a row for this level the count stands in for the limit, so 12 members read 12/12,
    // and the list of attributes is empty.
    ui.txt_renshu.string = `${count}/${level?.maxCount ?? count}`;
    ui.listAtt1.setData(attributesOf(level));
    this.#showPost();
  }

  #showPost(): void {
    const { txt_zhiwu_name, guildup_upBtn, btnEidt } = this.#ui;
    const { rank } = GuildManager;
    txt_zhiwu_name.string = LanguageConst.familyTitle[rank] ?? '';
    // Lower numbers are higher posts, so this holds for vice leaders and everyone above them.
    const leads = rank <= Post.vice;
    guildup_upBtn.active = leads;
    btnEidt.node.active = leads;
    // What somebody is writing stays, as long as he may.
    if (!this.#isEditing || !leads) this.#endEditing();
  }

  #showOwnShare(): void {
    this.#ui.txt_gongxian_par.string = GlobalData.playerData.getNetNumber(NET_ATT.attr_family_gongxian);
  }

  /**
   * Reads the notice afresh, so a new text must be stored before this is called.
   */
  #endEditing(): void {
    const ui = this.#ui;
    ui.inputNotice.node.active = false;
    ui.gonggao_scrollView.active = true;
    ui.txt_gongg.string = this.#notice;
    ui['btnEidt/Label'].string = '编辑公告';
  }

  /**
   * One button does both jobs: the first press opens the box with the present notice, the next one
   * saves.
   */
  onEdit(): void {
    const ui = this.#ui;
    if (!this.#isEditing) {
      ui.inputNotice.string = this.#notice;
      ui.inputNotice.node.active = true;
      ui.gonggao_scrollView.active = false;
      ui['btnEidt/Label'].string = '保存公告';
      ui.inputNotice.focus();
      return;
    }
    const text = ui.inputNotice.string.trim();
    // An empty or unchanged text sends nothing and simply closes the box, so a notice cannot be
    // blanked this way.
    if (!text || text === this.#notice) {
      this.#endEditing();
      return;
    }
    // What is refused can be changed.
    const saved = () => {
      GuildManager.reSetGuildInfoByKey('info', text);
      if (isValid(this) && ui.inputNotice.string.trim() === text) this.#endEditing();
    };
    NetClient.ask(MsgId.C2S_554, { strValue: text, strValue2: GuildManager.guildId }, saved, ui.btnEidt);
  }

  onLevelUp(): void {
    const { lv: familyLv = 1, money: familyMoney = 0 } = GuildManager.getGuildInfo();
    // The next level must have a row: at level 5 it looks for 6, and finding none means the guild
    // is at its highest.
    if (!ConfigManager.getFamilyUpLvByLv(familyLv + 1)) MsgManager.showErrorText('帮会已满级');
    else LayerManager.instance.showOrHideDlg(DialogName.GuildUpLvUI, { familyLv, familyMoney });
  }
  onDonate(): void {
    LayerManager.instance.showOrHideDlg(DialogName.GuildJuanXianUI);
  }
}
