import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { Texts } from '../data/config/rows/cells';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import type { Reply } from '../net/MessageProto';
import { TaskManager } from '../tasks/TaskManager';

/** The super battle pass: a common and a high reward for the tasks of each day. */
export class ZhanLing {
  /** Null until the server has told. */
  cjzlData: Reply<1846> | null = null;
  /** On the server's clock. */
  #end = 0;

  update(state: Reply<1846>): void {
    this.cjzlData = state;
    this.#end = SvrTimeUtils.getSvrTime() + state.time;
  }

  get timeLeft(): number {
    return Math.max(this.#end - SvrTimeUtils.getSvrTime(), 0);
  }

  /** The high rewards were bought. */
  get isHigh(): boolean {
    return this.cjzlData?.status === 1;
  }

  /** Whether the common and the high reward of a day were claimed. */
  getBtnStatus(day: string): readonly [common: boolean, high: boolean] {
    const entry = this.cjzlData?.list.find(({ intValue }) => String(intValue) === day);
    return [entry?.intValue2 === 1, entry?.intValue3 === 1];
  }

  getTaskStatus(taskIds: Texts): boolean {
    return (taskIds ?? []).every((id) => TaskManager.hasFinishTask(id));
  }

  canClaim(): boolean {
    if (this.timeLeft <= 0) return false;
    return (ConfigManager.getAllData(DataFileName.ChaojiZhanLingData) ?? []).some(({ id, taskId }) => {
      const [common, high] = this.getBtnStatus(id);
      return (!common || (!high && this.isHigh)) && this.getTaskStatus(taskId);
    });
  }
}
