/*
 * Adds to a task in the tracker a line for each step towards the VIP level it asks for, each with
 * its own press. The steps are drawn after the base class has drawn the task, and again when a VIP
 * task changes.
 */
import { stepText, takeStep } from '../../commerce/vipSteps';
import { ConfigManager } from '../../data/config/ConfigManager';
import { TASK_STATUS, TASK_TYPE } from '../../data/const/tasks';
import { clone, Node, RichText } from '../../engine';
import { EventType } from '../../kit/EventType';
import { PlatformManager } from '../../platform/PlatformManager';
import { UiUtils } from '../../ui/UiUtils';
import { MainTaskItem } from './MainTaskItem';

/** On phones the task to reach a VIP level tells what leads there. */
export class MainTaskItem_M extends MainTaskItem {
  /**
   * A private field of this class, separate from the one of the same name in the base class, so
   * both sets of nodes exist side by side.
   */
  readonly #ui = this.refs({ subTaskNode: Node });

  protected override get iconEnding(): string {
    return '_m';
  }

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.TASK_CHANGE, ({ config }) => {
      if (config.type === TASK_TYPE.TASK_VIP) this.#showSteps();
    });
  }

  override updateByDataSource(): void {
    super.updateByDataSource();
    this.#showSteps();
  }

  #showSteps(): void {
    const { config, status } = this.dataSource!;
    const { subTaskNode } = this.#ui;
    const leadsToVip = config.finishCondition === 'vipLv' && status === TASK_STATUS.TASK_STATE_ACCEPTED;
    subTaskNode.active = leadsToVip && !PlatformManager.isKavoRenGame();
    // Hidden steps need no row, and a level without a row leaves the lines as they are.
    const row = subTaskNode.active && ConfigManager.getVipData(config.finishConditionPars?.[0] ?? '');
    if (!row) return;
    const ids: readonly string[] = row['taskIds'] ?? [];
    const [pattern] = subTaskNode.children;
    // The first child is the pattern for the others. Lines are added but never removed: 3 ids and
    // 1 child make two clones, and with 2 ids later the third line is hidden below.
    while (subTaskNode.children.length < ids.length) clone(pattern!).parent = subTaskNode;
    subTaskNode.children.forEach((line, i) => {
      line.active = i < ids.length;
      if (!line.active) return;
      line.getComponent(RichText)!.string = stepText(ids[i]!);
      UiUtils.onAddEvent(line, () => takeStep(ids[i]!));
    });
  }
}
