/*
 * Shows the configured guild activities as a list of cards, and each card works out from its row
 * and the guild's level what may be seen and pressed. The view hands over the rows on refresh,
 * which also runs when the guild's level or the red packet reward changes. Cards keep no state
 * between updates, so setting the list again is enough to bring them up to date.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import type { RowOf } from '../data/config/rows';
import { SERVER_DOWN_TYPE } from '../data/const/scenes';
import { DialogName } from '../data/DialogName';
import { GameUtils } from '../data/GameUtils';
import { GlobalData } from '../data/player/GlobalData';
import { Label, Node, Sprite } from '../engine';
import { EventType } from '../kit/EventType';
import { BaseView } from '../ui/BaseView';
import { CmdUtils } from '../ui/CmdUtils';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { GuildManager } from './GuildManager';

export class GuildActivityCard extends ListItem<RowOf<'FamilyActiveCfg'>> {
  readonly #ui = this.refs({
    guildup_hongbao: Sprite,
    guildup_qidai: Node,
    guildup_jiesuo: Node,
    guildup_go: Node,
    mask: Node,
    txtStatus: Label,
    redpoint: Node,
  });

  override updateByDataSource(): void {
    const { lv, icon, cmd } = this.dataSource!;
    const ui = this.#ui;
    // A row without a command gets no go button, even when its level is reached.
    ui.guildup_go.active = cmd !== null && !this.#isLocked;
    ui.guildup_jiesuo.active = !!lv && !this.#isLocked;
    ui.mask.active = this.#isLocked;
    ui.txtStatus.string = `帮会${lv}级解锁`;
    // Two things must hold: the player's red packet flag is 1, and this card's command contains
    // the name of the red packet window. Other cards stay without a dot.
    ui.redpoint.active =
      GlobalData.playerData.bangHui_redBoxPoint === 1 && !!cmd?.includes(DialogName.GuildRedPackageView);
    ui.guildup_hongbao.node.active = !!icon;
    ui.guildup_qidai.active = !icon;
    if (icon)
      this.loadRemoteImg(
        GameUtils.getDownSeverImgUrl(SERVER_DOWN_TYPE.BANGHUI_IMG, icon),
        ui.guildup_hongbao,
      );
  }

  get #isLocked(): boolean {
    // A row without lv is compared with 0. With lv 3, a guild of level 2 is locked and one of
    // level 3 is not.
    return GuildManager.level < (this.dataSource!.lv ?? 0);
  }

  onGo(): void {
    if (!this.#isLocked) CmdUtils.doCmd(this.dataSource!.cmd);
  }
}

/** What members do together. */
export class GuildActiveViewUI extends BaseView {
  readonly #ui = this.refs({ listmiddle: List });

  override onLoad(): void {
    this.hear(EventType.FAMILY_RED_REWARD, this.refresh);
    this.hear(EventType.FAMILY_LV_CHANGE, this.refresh);
  }

  override refresh(): void {
    this.#ui.listmiddle.setData(ConfigManager.getAllHangHuiActive());
  }
}
