/*
 * Gives FeatureMenu its pool, its pictures and the place of each button: rows with `aid` 1 go to
 * the first box, those with 2 to the second.
 */
import { Node } from '../engine';
import type { SystemRow } from '../ui/opening/rules';
import { PoolType } from '../ui/PoolManager';
import { FeatureMenu } from './FeatureMenu';
import type { MenuBtn } from './MenuBtn';

/** The two rows of features below the screen. */
export class MenuBoxes extends FeatureMenu {
  protected override readonly pool = PoolType.MenuBtn;
  readonly #ui = this.refs({ boxBtn0: Node, boxBtn1: Node });

  protected override pictureOf({ aid, btnId }: SystemRow): string {
    return aid === 1 || aid === 2 ? btnId : '';
  }

  protected override place({ node, dataSource: row }: MenuBtn): void {
    const box = row!.aid === 1 ? this.#ui.boxBtn0 : this.#ui.boxBtn1;
    // Set before the box sorts its children; a row without `rowId` counts as 0.
    node.zIndex = row!.rowId ?? 0;
    node.parent = box;
    box.getChild('haze')!.active = true;
    box.sortChildren();
  }
}
