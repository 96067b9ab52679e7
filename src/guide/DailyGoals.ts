/*
 * Keeps the reward boxes with the state the server last reported, and tells whether one of them
 * can be taken. Each reply replaces the whole list; until it comes, the earlier boxes stay, or
 * none after `init`.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';

export const BoxState = { closed: 0, open: 1, taken: 2 } as const;

export interface RewardBox {
  readonly row: RowOf<'TargetRewardData'>;
  state: number;
}

/** What the points of a day bring. Whoever shows it hears the reply. */
export const DailyGoals = {
  boxes: [] as readonly RewardBox[],

  init(): void {
    DailyGoals.boxes = [];
  },
  askBoxes(): void {
    NetClient.ask(MsgId.S2C_873, null, ({ list }) => {
      DailyGoals.boxes = list.flatMap(({ intValue: id, intValue2: state }) => {
        const row = ConfigManager.getData(DataFileName.TargetRewardData, String(id));
        // A box whose id is not in the table is left out, so whoever reads `boxes` can count on a
        // row.
        return row ? { row, state } : [];
      });
    });
  },
  canTake: (): boolean => DailyGoals.boxes.some(({ state }) => state === BoxState.open),
};
