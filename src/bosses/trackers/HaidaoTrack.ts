import { Label } from '../../engine';
import { EventType } from '../../kit/EventType';
import { NetClient } from '../../net/NetClient';
import { MsgId } from '../../net/proto/MsgId';
import { Tracker } from './Tracker';

/** What is left in the peach garden, and what the player may still take of it. */
export class HaidaoTrack extends Tracker {
  readonly #ui = this.refs({ txt_count: [Label] });

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.DAY_UPDATE, this.refresh);
    this.hearReply(MsgId.S2C_2151, ({ list }) => {
      for (const [i, label] of this.#ui.txt_count.entries()) if (i in list) label.string = list[i]!;
    });
  }
  override refresh(): void {
    NetClient.sendMsg(MsgId.C2S_2151);
  }
}
