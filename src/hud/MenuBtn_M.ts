/*
 * Changes only the icon of MenuBtn: a single picture from `mBtnId`, without hover picture or tip.
 */
import type { Button } from '../engine';
import type { SystemRow } from '../ui/opening/rules';
import { MenuBtn } from './MenuBtn';

/** The same for fingers. */
export class MenuBtn_M extends MenuBtn {
  static override type = 'MenuBtn_M';

  protected override drawIcon({ mBtnId }: SystemRow, btn: Button): void {
    btn.normal = `mainui/${mBtnId}`;
  }
}
