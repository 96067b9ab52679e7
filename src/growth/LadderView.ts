import type { Pairs } from '../data/config/rows/cells';
import { COLOR_CONST } from '../data/const/colours';
import { Button, Node } from '../engine';
import { type Gives, type StepRow, stepsOf } from '../ui/AttributeStep';
import { BaseView } from '../ui/BaseView';
import { ItemConsume } from '../ui/ItemConsume';
import { List } from '../ui/List';
import { StarRow } from '../ui/StarRow';
import { UIEffectComp } from '../ui/UIEffectComp';
import type { ChangedLooks } from '../world/dress/UserModelComp';

export type { Gives };

/** It floats where a page has its stars. */
export const WITHOUT_ARTIFACT: ChangedLooks = { fabaoId: -1 };
/** The player without what would hide a page's own parts. */
export const PLAIN: ChangedLooks = { wingId: -1, fabaoId: -1 };

/** A page on which something grows step by step, laid out by `LadderPage`. */
export abstract class LadderView extends BaseView {
  protected readonly ladder = this.refs({
    attributes: List,
    effect: UIEffectComp,
    step: Node,
    cost: [ItemConsume],
    btnRise: Button,
    imgMax: Node,
  });

  /** Large counts of what a step costs are shortened. */
  protected readonly isShort: boolean = false;

  /** `next` is null at the top. */
  protected showStep(now: Gives, next: Gives | null, cost: Pairs | undefined, stars: number): void {
    const { ladder } = this;
    // Not every page has them.
    for (const row of this.node.findBelow(StarRow)) row.value = stars;
    const steps = this.listed(stepsOf(now, next));
    ladder.attributes.setData(
      steps.map((row): StepRow => [row[0], row[1], row[2], this.isRare(row) ? COLOR_CONST.PURPLE : null]),
    );
    ladder.step.active = next !== null;
    ladder.imgMax.active = next === null;
    ladder.cost.forEach((line, i) => {
      const [item, count] = cost?.[i] ?? [];
      line.node.active = item !== undefined;
      if (item) line.init(item, count!, { showAdd: true, format: this.isShort });
    });
    ladder.btnRise.meaning = (cost ?? []).map(([item]) => item).join();
  }

  /** Of all that a step brings. */
  protected listed(steps: readonly StepRow[]): readonly StepRow[] {
    return steps;
  }
  /** Shares stand out. */
  protected isRare([, now, next]: StepRow): boolean {
    return `${now}${next}`.includes('%');
  }
}
