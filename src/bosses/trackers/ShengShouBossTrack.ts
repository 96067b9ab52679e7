/*
 * Lists the beasts of the player's current map and runs a countdown when the server sends one.
 * Each reply is turned into lairs and filtered by map before it reaches the list.
 */
import { GlobalData } from '../../data/player/GlobalData';
import { NetClient } from '../../net/NetClient';
import { MsgId } from '../../net/proto/MsgId';
import { List } from '../../ui/List';
import { lairsOf } from '../lists/lairs';
import { Tracker } from './Tracker';

/** The beasts of a mountain. */
export class ShengShouBossTrack extends Tracker {
  readonly #ui = this.refs({ list: List });

  override onLoad(): void {
    super.onLoad();
    const { list } = this.#ui;
    this.hear(MsgId.S2C_2501, (_code, reply) => {
      if (!reply) return;
      // The list of beasts asks for other maps, too.
      const { curMapId } = GlobalData.playerData;
      const lairs = lairsOf(reply.list, ({ lv }) => lv ?? 0).filter(({ mapId }) => mapId === curMapId);
      // A reply about other maps is filtered down to nothing and must not empty the list; one that
      // came empty does.
      if (lairs.length || !reply.list.length) list.setData(lairs);
    });
    this.hear(MsgId.S2C_2504, (_code, reply) => {
      // Sent in seconds, while countDown() takes milliseconds: 30 becomes 30000.
      if (reply && reply.intValue > 0) this.countDown(reply.intValue * 1000);
    });
    this.askWhenFallen((id) => list.dataList.some((lair) => lair.id === id));
  }
  override refresh(): void {
    NetClient.sendMsg(MsgId.C2S_2501, { strValue: GlobalData.playerData.curMapId });
  }
}
