/*
 * Moves a pet in straight runs, whose duration grows with the distance, and reports them over the
 * socket. moveToPos writes the goal into the attributes, starts the run and sends it; the end of a
 * run comes back through notifyStopMove and onActionEnd, which report only for the own pet.
 */
import { NET_ATT } from '../../data/attr/NetAtt';
import type { NetData } from '../../data/attr/NetData';
import { ActionType } from '../../data/const/ThingConst';
import { GlobalData } from '../../data/player/GlobalData';
import { EventType } from '../../kit/EventType';
import { MsgId } from '../../net/proto/MsgId';
import { SocketManager } from '../../net/SocketManager';
import { MapBgLayer } from '../map/MapBgLayer';
import { ThingUtils } from '../map/ThingUtils';
import type { ActionData } from './ActionData';
import { Thing } from './Thing';

/** Points that it runs in the time of one step. */
const REACH = 100;

/** A pet that gathers drops. It runs straight to any cell; the own one tells the server of its ways. */
export class ThingFollower extends Thing {
  isSelfPet = false;

  override init(data: NetData): void {
    super.init(data);
    this.isSelfPet = data.getString(NET_ATT.net_owner_id) === GlobalData.selfId;
  }

  override notifyWalk(dir: number, x: number, y: number): void {
    this.doForceAction(this.moveTo(ActionType.RUN, dir, x, y));
  }

  override getMoveTime(action: ActionData): number {
    const { x, y } = ThingUtils.logicPos2PixesPos(action.ptx, action.pty);
    // The distance in points scales the base time: 250 points take 2.5 times as long, and a goal
    // on the spot takes none.
    return (Math.hypot(x - this.node.x, y - this.node.y) / REACH) * super.getMoveTime(action);
  }

  moveToPos(x: number, y: number): void {
    const goal = ThingUtils.logicPos2PixesPos(x, y);
    // Taken from where the node stands now, which may be between two cells in the middle of a run.
    const dir = ThingUtils.getPixesPosDir(this.node.x, this.node.y, goal.x, goal.y);
    this.setAttValue(NET_ATT.net_x, x);
    this.setAttValue(NET_ATT.net_y, y);
    this.setAttValue(NET_ATT.net_dir, dir);
    this.notifyWalk(dir, x, y);
    this.#tell(dir, x, y, 0);
  }

  override notifyStopMove(x: number, y: number): void {
    super.notifyStopMove(x, y);
    if (this.isSelfPet) this.#tell(this.dir, x, y, 2);
  }

  override onActionEnd(x: number, y: number): void {
    super.onActionEnd(x, y);
    // A -1 in either coordinate means that no cell was reached, so no arrival is announced.
    if (this.isSelfPet && x !== -1 && y !== -1) this.node.emit(EventType.AUTOMOVE_END, x, y);
  }

  #tell(dir: number, x: number, y: number, mode: number): void {
    SocketManager.instance.sendBinaryMsg(MsgId.C2S_218, MapBgLayer.instance?.mapId ?? '', dir, x, y, mode);
  }
}
