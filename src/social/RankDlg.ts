/*
 * Shows the server's rankings by tab, with a preview of the chosen player. Choosing a tab asks for
 * its ranking; the answer fills the list and chooses its first row, which in turn asks for that
 * player's looks. Answers may come late, so each is checked against the tab or player that is
 * wanted by then, and dropped if the window is gone. The rows read the dialog's tabIndex to know
 * which kind of level to write.
 */
import { DialogName } from '../data/DialogName';
import { GameUtils } from '../data/GameUtils';
import { LanguageConst } from '../data/text/LanguageConst';
import { isValid, Label, Sprite } from '../engine';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { PHBListMsg, PHDataMsg, ViewPlayer } from '../net/proto/messages';
import { PlatformManager } from '../platform/PlatformManager';
import { BaseDialog } from '../ui/BaseDialog';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { PopManager } from '../ui/pop/PopManager';
import { RankMark } from '../ui/RankMark';
import { Tab } from '../ui/Tab';
import { UserModelComp } from '../world/dress/UserModelComp';

/** The type of the first tab's ranking; the others follow. */
const FIRST_TYPE = 11;
/**
 * A tab index, not a ranking type: this tab asks for type 4 + 11 = 15. Hiding tabs leaves the
 * indexes of the others as they are.
 */
const SPIRIT = 4;
/** Rankings that are not shown. */
const HIDDEN = [2, 3];

/** The player's own place; 0: none. */
function ownPlace(index = 0): string {
  // Places 1 to 50 are written as numbers; from 51 on there is only a general text. Zero and a
  // missing place share the first text.
  if (!index) return LanguageConst.rank_out_1;
  return index > 50 ? LanguageConst.rank_out : `${LanguageConst.mylv}${index}`;
}

export class RankRow extends ListItem<PHDataMsg> {
  readonly #ui = this.refs({
    place: RankMark,
    icon: Sprite,
    txtName: Label,
    txtGuildName: Label,
    txtLv: Label,
  });

  override updateByDataSource(): void {
    const { index, name, bangPaiName, lv, yuanshenLv, pid, pfLv } = this.dataSource!;
    const ui = this.#ui;
    ui.place.value = index;
    ui.txtName.string = GameUtils.getRealName(name);
    ui.txtGuildName.string = GameUtils.getRealName(bangPaiName) || '无';
    // Rows find their dialog through the node tree. Without one above them they fall back to the
    // ordinary level.
    const isSpirit = this.node.findAbove(RankDlg)?.tabIndex === SPIRIT;
    ui.txtLv.string = isSpirit ? `${yuanshenLv}阶` : `${lv}级`;
    const badge = PlatformManager.getPlatLogoName(pid, pfLv);
    // Not every player has a badge. Rows are filled anew with other players, so the icon has to be
    // switched both ways.
    ui.icon.node.active = badge !== '';
    ui.icon.frame = badge && `head/${badge}`;
  }
}

/** The best players of the server, each with his looks. */
export class RankDlg extends BaseDialog {
  /**
   * -1 until the first tab is chosen. Public because RankRow reads it.
   */
  tabIndex = -1;
  /** Of whoever was chosen last; null until it is known. */
  currPlayerInfo: ViewPlayer | null = null;
  /**
   * The row whose looks were asked for last. It is compared by identity, to tell a late answer
   * from the wanted one.
   */
  #seen: PHDataMsg | null = null;
  readonly #ui = this.refs({
    tab: Tab,
    listRank: List,
    txtRank: Label,
    txtR: Label,
    txtShown: Label,
    model: UserModelComp,
  });

  override onLoad(): void {
    super.onLoad();
    const { tab, listRank } = this.#ui;
    for (const index of HIDDEN) tab.setTabShowOrHide(index, false);
    tab.isRepeatEvent = true;
    // Must be bound before refresh selects the first tab, since that selection is what loads the
    // ranking.
    tab.bindSelectHandler((index) => this.#choose(index));
    listRank.selectedCallBack = (_node, _i, _before, player: PHDataMsg) => this.#preview(player);
  }

  override refresh(): void {
    this.#ui.tab.selectIndex = 0;
  }
  /** Whoever is looked at stays, wherever he stands by now. */
  override renew(): void {
    // Taken before the list is filled again, as the new data resets the choice.
    const choose = this.#ui.listRank.rememberChoice();
    this.#choose(this.tabIndex);
    choose();
  }

  #choose(index: number): void {
    // Set before asking, because both the check in show and the rows drawn from the answer rely on
    // it.
    this.tabIndex = index;
    this.#ui.txtR.string = index === SPIRIT ? '元 神' : '等 级';
    const show = (ranking?: PHBListMsg) => {
      // If tab 0 is asked for and then tab 1, the answer for tab 0 finds tabIndex 1 and is
      // ignored, whichever comes first. A refusal takes the same path, without a ranking.
      if (isValid(this) && this.tabIndex === index) this.#show(ranking);
    };
    NetClient.ask(MsgId.C2S_771, { intValue: 1, strValue: String(index + FIRST_TYPE) }, show, () => show());
  }

  /** Nothing, when it was refused. */
  #show(ranking?: PHBListMsg): void {
    const { listRank, txtRank } = this.#ui;
    const players = ranking?.list.sort((a, b) => a.index - b.index) ?? [];
    // Clears the old choice; the first row is chosen below only if there is one.
    listRank.setData(players, -1, true);
    txtRank.string = ranking ? ownPlace(ranking.myData?.index) : '';
    // Else whoever was seen last stays.
    if (players.length) listRank.selectedId = 0;
  }

  #preview(player: PHDataMsg): void {
    const { model, txtShown } = this.#ui;
    txtShown.string = GameUtils.getRealName(player.name);
    this.#seen = player;
    // Until the answer is here onLook does nothing, so it cannot open the player chosen before.
    this.currPlayerInfo = null;
    const show = (info: ViewPlayer | null) => {
      if (!isValid(this) || this.#seen !== player) return;
      this.currPlayerInfo = info;
      // When the answer fails or brings no looks, the model keeps showing what it showed before.
      if (info?.playerMsg) model.showPlayer(info.playerMsg);
    };
    const { serverId, id } = player;
    NetClient.ask(MsgId.C2S_11, { strValue: serverId, strValue2: id }, show, () => show(null));
  }

  onLook(): void {
    if (this.currPlayerInfo) LayerManager.instance.showDlg(DialogName.RoleOtherDlg, this.currPlayerInfo);
  }
  onRule(): void {
    PopManager.showRule(LanguageConst.rank_2);
  }
}
