/*
 * A button that is filled from a row of the feature table by `setData` and asks SysOpenManager
 * whether that feature is open. The answer decides both its colour and what a click does. Since
 * buttons are pooled, `unuse` has to undo what the last row left behind.
 */
import { Button, Label, Sprite } from '../engine';
import { CmdUtils } from '../ui/CmdUtils';
import { MyComponent } from '../ui/MyComponent';
import { MsgManager } from '../ui/messages/MsgManager';
import type { SystemRow } from '../ui/opening/rules';
import { SysOpenManager } from '../ui/opening/SysOpenManager';
import { RedPointComp } from '../ui/reddots/RedPointComp';
import { sysRedDic } from '../ui/reddots/RedPointId';
import { TipsManager } from '../ui/tips/TipsManager';

/** Leads to a feature; grey until that opens. */
export class MenuBtn extends MyComponent<SystemRow> {
  static override type = 'MenuBtn';
  readonly #ui = this.refs({ btn: Button, txt: Label });

  get redPoint(): RedPointComp {
    return this.getComponent(RedPointComp)!;
  }
  get isOpen(): boolean {
    return this.dataSource !== null && SysOpenManager.instance.isOpenById(this.dataSource.id);
  }

  /**
   * The row is stored first, because `updateStatus` at the end reads it through `isOpen`.
   */
  setData(row: SystemRow): void {
    this.dataSource = row;
    this.redPoint.setRedPointIdList(sysRedDic[row.id] ?? [], true);
    this.#ui.txt.string = row.name;
    this.drawIcon(row, this.#ui.btn);
    this.updateStatus();
  }

  protected drawIcon({ btnId, tips }: SystemRow, btn: Button): void {
    btn.normal = `mainui/${btnId}_normal`;
    btn.hover = `mainui/${btnId}_hover`;
    if (tips) TipsManager.registerTips(btn.node, tips);
  }

  updateStatus(): void {
    this.#grey(!this.isOpen);
  }

  onClick(): void {
    const row = this.dataSource;
    if (!row) return;
    // Open runs the row's command; closed shows the row's own reason, or a general text if it has
    // none.
    if (this.isOpen) CmdUtils.doCmd(row.cmd);
    else if (row.desc) MsgManager.showError(row.desc);
    else MsgManager.showErrorText('系统暂未开启');
  }

  /** Goes into the pool. */
  unuse(): void {
    this.redPoint.clear();
    this.#grey(false);
  }

  #grey(on: boolean): void {
    // Reaches every sprite below the node, not just the icon.
    for (const sprite of this.node.findBelow(Sprite)) sprite.grey = on;
  }
}
