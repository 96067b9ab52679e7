import { Label } from '../../engine';
import { NetClient } from '../../net/NetClient';
import { Tracker } from './Tracker';

/** What is left in the peach garden, and what the player may still take of it. */
export class HaidaoTrack extends Tracker {
  readonly #ui = this.refs({ txt_count: [Label] });

  override onLoad(): void {
    super.onLoad();
    this.hearReply(2151, ({ list }) => {
      for (const [i, label] of this.#ui.txt_count.entries()) if (i in list) label.string = list[i]!;
    });
  }
  override refresh(): void {
    NetClient.sendMsg(2151);
  }
}
