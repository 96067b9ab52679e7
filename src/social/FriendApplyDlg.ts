import { ShortcutBtnType } from '../data/const/messages';
import { GameUtils } from '../data/GameUtils';
import { Button, Label } from '../engine';
import { EventType } from '../kit/EventType';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { NoticeHaoYouResp } from '../net/proto/messages';
import { BaseDialog } from '../ui/BaseDialog';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { SocialManager } from './SocialManager';

export class FriendApplyRow extends ListItem<NoticeHaoYouResp> {
  readonly #ui = this.refs({ name: Label, guild: Label, lv: Label, btnAgree: Button, btnRefuse: Button });

  override updateByDataSource(): void {
    const { name, bangPaiName, lv } = this.dataSource!;
    this.#ui.name.string = GameUtils.getRealName(name);
    this.#ui.guild.string = GameUtils.getRealName(bangPaiName) || '无';
    this.#ui.lv.string = String(lv);
  }

  onAgree(): void {
    this.#answer(1, this.#ui.btnAgree);
  }
  onRefuse(): void {
    this.#answer(2, this.#ui.btnRefuse);
  }

  /** The row goes when the social model has taken in the reply. Whoever is turned away may have been so before. */
  #answer(id: 1 | 2, button: Button): void {
    const { id: applicant } = this.dataSource!;
    const refused = () => id === 2 && SocialManager.forgetApplicant(applicant);
    NetClient.ask(MsgId.C2S_155, { strs: [applicant], id }, () => {}, refused, button);
  }
}

/** Who wants to be a friend. */
export class FriendApplyDlg extends BaseDialog {
  readonly #ui = this.refs({ list: List });

  override onLoad(): void {
    super.onLoad();
    LayerManager.instance.removeTipsShortcutBtn(ShortcutBtnType.Friend);
    this.hear(EventType.FRIEND_APPLY_UPDATE, this.updateView);
    this.updateView();
  }

  /** Whoever still waits for an answer is not forgotten. */
  override closed(): void {
    super.closed();
    if (SocialManager.getApplyArr().length)
      LayerManager.instance.remindOf(this.dlgName, ShortcutBtnType.Friend);
  }

  /** With the last answer the window goes. */
  updateView(): void {
    const { list } = this.#ui;
    const asking = SocialManager.getApplyArr();
    if (list.numItems && !asking.length) this.onClickCloseBtn();
    else list.setData(asking);
  }
}
