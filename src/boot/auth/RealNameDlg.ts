/*
 * Shows the rewards for registering and sends the entered name and number to the platform. The
 * rewards come from a global parameter and fill pooled cells on each refresh; dispose clears them
 * out again. Submitting checks for empty fields first, and the platform's status then decides what
 * follows: close and notify the game server, show the notice that bars play, or show an error and
 * leave the form open.
 */
import { ConfigManager } from '../../data/config/ConfigManager';
import { DialogName } from '../../data/DialogName';
import { DownLoadUtils } from '../../data/files/DownLoadUtils';
import { GlobalData } from '../../data/player/GlobalData';
import { EditBox, escapeRich, isValid, Node, Sprite } from '../../engine';
import { NetClient } from '../../net/NetClient';
import { MsgId } from '../../net/proto/MsgId';
import { PlatformManager } from '../../platform/PlatformManager';
import { BaseDialog } from '../../ui/BaseDialog';
import { LayerManager } from '../../ui/LayerManager';
import { MsgManager } from '../../ui/messages/MsgManager';
import { PoolManager, PoolType } from '../../ui/PoolManager';

/** The part of an item cell that is used here; the cells come from a pool. */
interface ItemCell {
  init(item: { id: string; count: number }, options: { showBinded: boolean; showPoint: boolean }): void;
}

/**
 * Statuses in the platform's answer. Any other one counts as a failure and shows its message, if
 * it has one.
 */
const VERIFIED = 1;
const MAY_NOT_PLAY = 2;

/** Takes the player's real name and identity number for the portal, and tells what there is to gain by it. */
export class RealNameDlg extends BaseDialog {
  readonly #ui = this.refs({ imgBanner: Sprite, itemsNode: Node, nameEdit: EditBox, codeEdit: EditBox });

  override onLoad(): void {
    super.onLoad();
    this.loadRemoteImg(DownLoadUtils.getImgUrl('bg/auth_bg1', 'png'), this.#ui.imgBanner);
  }

  override refresh(): void {
    // The parameter lists pairs as id,count separated by semicolons: 'a,5;b,1' gives two rewards.
    // Empty pieces are dropped, so a final semicolon adds no cell, and a missing parameter gives
    // none.
    const rewards = (ConfigManager.getGlobalPars('fcmreward') ?? '').split(';').filter(Boolean);
    const { itemsNode } = this.#ui;
    // The number of cells is set first, since the loop finds the cell of each reward by its index
    // among the children.
    PoolManager.createItemByCount(itemsNode, rewards.length, PoolType.ItemCell);
    rewards.forEach((reward, i) => {
      const [id = '', count] = reward.split(',');
      const cell = itemsNode.children[i]?.getComponent('ItemCell') as ItemCell | null | undefined;
      cell?.init({ id, count: Number(count) }, { showBinded: false, showPoint: false });
    });
  }

  override dispose(): void {
    // Asking for zero cells clears the node, so that the pooled cells do not go down with the
    // dialog.
    PoolManager.createItemByCount(this.#ui.itemsNode, 0, PoolType.ItemCell);
  }

  /** Digits, and the X with which some numbers end. */
  onCodeChanged(text: string): void {
    this.#ui.codeEdit.string = text.replace(/[^\dXx]/g, '');
  }

  onSubmit(): void {
    // Only the name is trimmed, so one made of spaces counts as empty. The number needs no
    // trimming, as onCodeChanged keeps nothing but digits and X.
    const [name, code] = [this.#ui.nameEdit.string.trim(), this.#ui.codeEdit.string];
    if (!name) {
      MsgManager.showErrorText('姓名不能为空');
      return;
    }
    if (!code) {
      MsgManager.showErrorText('身份证号码不能为空');
      return;
    }
    PlatformManager.submitFatigueInfo(name, code, (status, message) => {
      // The answer may come after the player has closed the form; its nodes must not be touched
      // then, and nothing is sent.
      if (!isValid(this)) return;
      if (status === VERIFIED) {
        this.onClickCloseBtn();
        NetClient.sendMsg(MsgId.C2S_2271, { strValue: GlobalData.selfId });
      } else if (status === MAY_NOT_PLAY) LayerManager.instance.showDlg(DialogName.NoPlayDlg);
      else if (message) MsgManager.showErrorText(escapeRich(message));
    });
  }
}
