/*
 * Decides which system rows have a picture in this menu and where their buttons stand, packing
 * each column without gaps.
 */
import type { SystemRow } from '../ui/opening/rules';
import { PoolType } from '../ui/PoolManager';
import { FeatureMenu } from './FeatureMenu';
import type { MenuBtn } from './MenuBtn';

/** From one button to the next. */
const CELL = { width: 78, height: 90 };

/** The menu of phones: columns from the right, filled from below. */
export class MainFoldMenus extends FeatureMenu {
  protected override readonly pool = PoolType.MenuBtnM;

  protected override pictureOf({ mAid, mColId, mRowId, mBtnId }: SystemRow): string {
    // Columns and rows count from 1, since 0 is treated as missing.
    return mAid === 2 && mColId && mRowId ? mBtnId : '';
  }

  protected override place({ node, dataSource: row }: MenuBtn): void {
    const column = row!.mColId!;
    node.parent = this.node;
    // The whole column is placed again, because a new button can push others up. A button that is
    // not yet in btnMap gets no position.
    const inColumn = [...this.btnMap.values()].filter((button) => button.dataSource!.mColId === column);
    inColumn.sort((a, b) => a.dataSource!.mRowId! - b.dataSource!.mRowId!);
    const x = -(CELL.width * (column - 1) + 36.5);
    // Rows 1, 3 and 5 of column 2 stand at x -114.5 and at heights 70, 160 and 250: the order
    // counts, not the number.
    for (const [i, button] of inColumn.entries()) button.node.setPosition(x, CELL.height * i + 70);
  }
}
