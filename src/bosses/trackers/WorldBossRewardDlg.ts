import { MsgId } from '../../net/proto/MsgId';
import { BaseDialog } from '../../ui/BaseDialog';
import { sentItems } from '../../ui/cells';
import { List } from '../../ui/List';
import type { RankReward } from './RankRewardRow';

/** All from here on get the same. */
const LAST = 6;

/** What the best fighters against the world's boss get. */
export class WorldBossRewardDlg extends BaseDialog {
  readonly #ui = this.refs({ list: List });

  override refresh(): void {
    this.ask(MsgId.C2S_1839, null, ({ itemList }) => {
      const rows = itemList.map(({ list }, i): RankReward => {
        return { place: i + 1, items: sentItems(list), ...(i + 1 === LAST && { text: `${LAST}名以后` }) };
      });
      this.#ui.list.setData(rows);
    });
  }
}
