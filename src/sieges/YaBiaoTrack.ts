/*
 * Shows the life, the goal and the remaining time of a guild's cart, and lets the player walk
 * after it. `refresh` sends 2512, and the reply handler set up in `onLoad` fills the labels.
 * Following is a loop whose handle in `#timer` also serves as the state: -1 means that nobody is
 * followed. `#follow` starts the loop and is its step as well, and `#stop` ends it and puts the
 * button's text back.
 */
import { Tracker } from '../bosses/trackers/Tracker';
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { AUTO_STATE } from '../data/const/combat';
import { CART, ESCORT, STATIONS } from '../data/const/escort';
import { AUTOMOVE_TYPE, OwnedMonster, ThingType } from '../data/const/ThingConst';
import { GlobalData } from '../data/player/GlobalData';
import { Label } from '../engine';
import { EventType } from '../kit/EventType';
import { TimeManager } from '../kit/TimeManager';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { PlayerControl } from '../play/PlayerControl';
import { ItemCell } from '../ui/ItemCell';
import { MsgManager } from '../ui/messages/MsgManager';
import { ThingManager } from '../world/things/ThingManager';
import { showPrizes } from './greatEvents';

/** Seconds after which the way to the cart is sought anew. */
const PACE = 3;

/** The cart of the player's guild that he knows to be around. */
function cartInSight() {
  const guild = GlobalData.playerData.getNetString(NET_ATT.net_guild_id);
  const monsters = ThingManager.instance.getAroundThings(ThingType.THING_MONSTER);
  // Only monsters around the player are searched, so a cart elsewhere counts as absent. If several
  // match, the last one wins.
  return monsters
    .map((monster) => monster.getData())
    .findLast((data) => {
      const row = ConfigManager.getData(DataFileName.MonsterData, data.getString(NET_ATT.net_template_id));
      return row?.subType === OwnedMonster.escort && data.getString(NET_ATT.net_owner_id) === guild;
    });
}

/** Where the guild's cart goes, and how it fares. */
export class YaBiaoTrack extends Tracker {
  readonly #ui = this.refs({ txtLife: Label, txtGoal: Label, cell: [ItemCell], btnFollow: Label });
  #timer = -1;

  override onLoad(): void {
    super.onLoad();
    showPrizes(this.#ui.cell, ESCORT);
    this.hear(EventType.STOP_MOVE_DOUBLE, this.#stop);
    // Its next step would end the fight for the cart.
    this.hear(EventType.GUAJI_XUNLU, (state) => state === AUTO_STATE.autoFight && this.#stop());
    this.hearReply(MsgId.S2C_2512, ({ intValue2: life, strValue: left, strValue2: start }) => {
      const { txtLife, txtGoal } = this.#ui;
      const full = ConfigManager.getData(DataFileName.MonsterData, CART)?.maxHp ?? 0;
      // A reply without life, start or time leaves the matching text as it was.
      if (life > 0) txtLife.string = `${life}/${full}`;
      // The goal is the first station that is not the start: a cart from `STATIONS[0]` goes to
      // `STATIONS[1]`.
      const goal = start && STATIONS.find((station) => station !== start);
      if (goal) txtGoal.string = ConfigManager.getData(DataFileName.Npc, goal)?.name ?? '';
      if (Number(left) > 0) this.countDown(left);
    });
  }
  override refresh(): void {
    NetClient.sendMsg(MsgId.C2S_2512);
  }
  override onDestroy(): void {
    // Without this the loop would go on calling `#follow` after the labels are gone.
    TimeManager.clearTimer(this.#timer);
    super.onDestroy();
  }

  onHelp(): void {
    this.ask(MsgId.C2S_2515, null, () => MsgManager.showSuccess('已想帮会成员发起协助!'));
  }
  onSeek(): void {
    NetClient.sendMsg(MsgId.C2S_2518);
  }
  onFollow(): void {
    // The same button starts and ends the following.
    if (this.#timer === -1) this.#follow();
    else this.#stop();
  }

  /**
   * Looks the cart up anew on each round, since it moves on between them. An arrow function,
   * because the timer calls it without its object.
   */
  readonly #follow = (): void => {
    const cart = cartInSight();
    if (!cart) {
      // This also ends a running loop once the cart is out of sight, so the error shows once and
      // not every three seconds.
      this.#stop();
      MsgManager.showErrorText('请先前往镖车附近跟随');
      return;
    }
    // One cell off on both axes: for a cart at 40, 25 the player walks to 39, 24.
    const [x, y] = [cart.getNumber(NET_ATT.net_x) - 1, cart.getNumber(NET_ATT.net_y) - 1];
    const { curMapId } = GlobalData.playerData;
    PlayerControl.startAutoMoveToMap(curMapId, x, y, AUTOMOVE_TYPE.move_to_pos);
    // Rounds that the loop itself calls find the handle set and start no second loop.
    if (this.#timer === -1) this.#timer = TimeManager.doLoop(this.#follow, PACE);
    this.#ui.btnFollow.string = '取消跟随';
  };

  /**
   * Also called when nobody is followed, so it must do no harm when repeated.
   */
  #stop(): void {
    TimeManager.clearTimer(this.#timer);
    this.#timer = -1;
    this.#ui.btnFollow.string = '跟随镖车';
  }
}
