import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { Label } from '../engine';
import { BaseDialog } from '../ui/BaseDialog';
import { CmdUtils } from '../ui/CmdUtils';

/** Seconds after which whoever has not gone does not want to. */
const STAY = 15;

/** Tells that an event has begun, and leads there. */
export class ActivityPop extends BaseDialog<string> {
  readonly #ui = this.refs({ txtName: Label, txtTime: Label });
  #way: readonly string[] | null = null;

  override refresh(id: string): void {
    const row = ConfigManager.getData(DataFileName.ActivityData, id);
    this.#way = row?.npcId ?? null;
    if (!row) return;
    this.#ui.txtName.string = row.name ?? '';
    this.#ui.txtTime.string = row.openTime ?? '';
    this.scheduleOnce(this.onClickCloseBtn, STAY);
  }

  onGo(): void {
    if (!this.#way) return;
    CmdUtils.doCmd(this.#way);
    this.onClickCloseBtn();
  }
}
