import { ACTIVE_STATUS } from '../data/const/systems';
import { Label, Node, RichText, Sprite } from '../engine';
import { TimeDisplay } from '../kit/TimeDisplay';
import { BaseView } from './BaseView';
import { List } from './List';
import type { Reward } from './RewardRow';
import { TimerComp } from './TimerComp';

/** What can be claimed stands first, what was claimed last. */
const PLACES: Readonly<Record<number, number>> = {
  [ACTIVE_STATUS.Active_CanGet]: 0,
  [ACTIVE_STATUS.Active_NotGet]: 1,
  [ACTIVE_STATUS.Active_HasGet]: 2,
};
export const claimableFirst = <T>(rows: readonly T[], statusOf: (row: T) => number): T[] =>
  rows.toSorted((a, b) => (PLACES[statusOf(a)] ?? 1) - (PLACES[statusOf(b)] ?? 1));

/** A page that lists rewards, laid out by `RewardsPage`. */
export abstract class RewardsView<Params = any> extends BaseView<Params> {
  protected readonly page = this.refs({
    banner: Sprite,
    txtName: Label,
    time: Node,
    timer: TimerComp,
    txtInfo: RichText,
    txtTotal: RichText,
  });

  #picture = '';

  /** At every showing: lists begin at their start. The name stands where the picture will be, and under it. */
  protected showHead(name: string, picture: string, info = ''): void {
    const { banner, txtName, txtInfo } = this.page;
    txtName.string = name;
    txtInfo.string = info;
    for (const list of this.node.findBelow(List)) if (list.numItems) list.scrollTo(0);
    if (picture === this.#picture) return;
    this.#picture = picture;
    banner.frame = null;
    if (picture) this.loadRemoteImg(picture, banner);
  }

  /** Null: there is no time to tell. */
  protected countDown(ms: number | null): void {
    const { time, timer } = this.page;
    time.active = ms !== null;
    timer.clear();
    if (ms === null) return;
    timer.init('', '已结束', TimeDisplay.DISPLAY_11);
    timer.startTimer(ms);
  }

  /** What can be claimed comes first, otherwise they keep their order. */
  protected showRewards(rewards: readonly Reward[]): void {
    const sorted = claimableFirst(rewards, ({ status }) => status);
    this.node.findBelow(List)[0]!.setData(sorted);
  }
}
