/*
 * Hands the rewards it is opened with straight to its list, null included, in the order they came.
 */
import { BaseDialog } from '../../ui/BaseDialog';
import { List } from '../../ui/List';
import type { RankReward } from './RankRewardRow';

/** What the best of both camps get. */
export class ShenmoRewardDlg extends BaseDialog<readonly RankReward[]> {
  readonly #ui = this.refs({ list: List });

  override refresh(rewards: readonly RankReward[] | null): void {
    this.#ui.list.setData(rewards);
  }
}
