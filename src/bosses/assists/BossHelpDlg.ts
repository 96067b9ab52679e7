/*
 * Lists the guild's calls for help and lets the player follow one. The rows come from the
 * invitation list in the player's data, which help() and receiveInvitation() replace, and the
 * window fills itself again on the event or when the number of rewarded helps changes. The
 * shortcut bubble and the window take turns: loading removes the bubble, closing brings it back if
 * calls remain.
 */
import { NET_ATT } from '../../data/attr/NetAtt';
import { ShortcutBtnType } from '../../data/const/messages';
import { GameUtils } from '../../data/GameUtils';
import { mapRow } from '../../data/mapRow';
import { GlobalData } from '../../data/player/GlobalData';
import type { AssistInvitation } from '../../data/player/records';
import { LanguageConst } from '../../data/text/LanguageConst';
import { Label, RichText } from '../../engine';
import { EventType } from '../../kit/EventType';
import { format } from '../../kit/format';
import { BaseDialog } from '../../ui/BaseDialog';
import { LayerManager } from '../../ui/LayerManager';
import { List } from '../../ui/List';
import { ListItem } from '../../ui/ListItem';
import { help, promiseOf, remindOfInvitations, rewardsLeft } from './assists';

export class AssistRow extends ListItem<AssistInvitation> {
  readonly #ui = this.refs({ txtName: Label, txtMap: RichText, txtReward: Label });

  override updateByDataSource(): void {
    const { name, mapId } = this.dataSource!;
    const { txtName, txtMap, txtReward } = this.#ui;
    const map = mapRow(mapId)?.name ?? '';
    txtName.string = GameUtils.getRealName(name);
    txtMap.string = format(LanguageConst.kuafu_bgxz_bagua, map);
    txtReward.string = promiseOf(mapId);
  }

  /**
   * The call is taken up before the window closes. Where nothing is at stake, help() has then
   * already removed it from the list, so the reminder on closing counts the remaining ones.
   */
  onGo(): void {
    help(this.dataSource!);
    this.node.findAbove(BossHelpDlg)?.onClickCloseBtn();
  }
}

/** Who of the guild calls for help against a boss. */
export class BossHelpDlg extends BaseDialog {
  readonly #ui = this.refs({ list: List, txtLeft: Label });

  override onLoad(): void {
    super.onLoad();
    LayerManager.instance.removeTipsShortcutBtn(ShortcutBtnType.BossHelp);
    this.hear(EventType.BOSS_HELP_CHANGE, this.refresh);
    this.watch([NET_ATT.attr_fuliboss_assist_count], this.refresh);
  }

  override refresh(): void {
    this.#ui.list.setData(GlobalData.playerData.inviteAssistList);
    this.#ui.txtLeft.string = `剩余协助奖励：${rewardsLeft()}次`;
  }

  override closed(): void {
    super.closed();
    remindOfInvitations();
  }
}
