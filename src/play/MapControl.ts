import { NET_ATT } from '../data/attr/NetAtt';
import { MsgType } from '../data/const/messages';
import { ThingType } from '../data/const/ThingConst';
import { DialogName } from '../data/DialogName';
import { currentMapRow } from '../data/mapRow';
import { GlobalData } from '../data/player/GlobalData';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { LayerManager } from '../ui/LayerManager';
import { MsgManager } from '../ui/messages/MsgManager';
import { ThingManager } from '../world/things/ThingManager';
import { fighting } from './fighting';

/** Its panel depends on whether the player escorts a cart. */
const ESCORT_MAP = '6210';
const BANNER_MAP = '6091';

/** What some maps bring besides themselves: a greeting, a panel that follows their event, things gathered in passing. */
export class MapControl {
  static readonly instance = new MapControl();

  /** The panel that follows the event of the map; empty for none. */
  curPath = '';
  needTouchCollect = false;
  /** What the map still has to say to who enters it. */
  #greeting = '';
  // The cell on which things were last gathered
  lastCheckX = 0;
  lastCheckY = 0;

  /** Before the first map of a login. */
  init(): void {
    this.destroy();
    const { instance: events } = EventCenter;
    events.on(EventType.MAP_WILL_CHANGE, this.#closeTouchCollect, this);
    events.on(EventType.MAP_ENTER, this.onEnterMap, this);
    events.on(EventType.CLIENT_INIT_OVER, this.#greet, this);
    events.on(EventType.ACTIVE_AREA_CHANGE, this.handleActiveAreaChange, this);
    events.on(EventType.YA_BIAO_STATUS_TRACK, this.handleYaBiaoChange, this);
  }

  destroy(): void {
    EventCenter.instance.targetOff(this);
    this.curPath = this.#greeting = '';
    this.#closeTouchCollect();
  }

  /** Before the new map's things come: they come before the player stands on it. */
  #closeTouchCollect(): void {
    this.needTouchCollect = false;
  }

  onEnterMap(mapId: string, lastMapId: string): void {
    MsgManager.closeTimeDown();
    const map = currentMapRow();
    if (mapId !== lastMapId) this.#greeting = map?.enterWord ?? '';
    this.#greet();
    if (map?.trackId && GlobalData.playerData.curMapId === ESCORT_MAP) {
      // The answer brings a panel; the last map's must not stay when there is none.
      if (mapId !== lastMapId) this.#follow('');
      NetClient.sendMsgCallBack(MsgId.C2S_2511, null, (reply, code) => {
        if (code === 0 && reply) this.handleYaBiaoChange(reply);
      });
    } else this.#follow(map?.trackId ?? '');
  }

  /** The first map of a login may be there before messages can be shown. */
  #greet(): void {
    if (!this.#greeting || !MsgManager.isInit) return;
    MsgManager.showMsg(this.#greeting, MsgType.CENTER_BOTTOM);
    this.#greeting = '';
  }

  handleYaBiaoChange({ intValue }: { readonly intValue: number }): void {
    if (GlobalData.playerData.curMapId !== ESCORT_MAP) return;
    this.#follow(intValue === 1 ? DialogName.YaBiaoTrack : DialogName.KuaFuYuanZhengTrack);
  }

  #follow(panel: string): void {
    if (this.curPath && this.curPath !== panel) {
      EventCenter.instance.emit(EventType.REMOVE_TRACK, this.curPath);
    }
    this.curPath = panel;
    if (panel) EventCenter.instance.emit(EventType.ADD_TRACK, panel);
  }

  handleActiveAreaChange(change: string): void {
    if (change === 'areaexit' && GlobalData.playerData.curMapId === BANNER_MAP) {
      LayerManager.instance.closeDlg(DialogName.DuoqizhanProDlg);
    }
  }

  /** The map has things that are gathered by stepping on them. */
  openTouchCollect(): void {
    this.needTouchCollect = true;
    this.lastCheckX = this.lastCheckY = 0;
  }

  checkTouchCollect(): void {
    const player = ThingManager.instance.playerThing;
    if (!this.needTouchCollect || !player) return;
    const { x, y } = player.getLogicPos();
    if (x === this.lastCheckX && y === this.lastCheckY) return;
    this.lastCheckX = x;
    this.lastCheckY = y;
    for (const thing of ThingManager.instance.getThingAtPos(x, y, ThingType.THING_COLLECT)) {
      if (!thing.isDead() && !thing.getData().getNumber(NET_ATT.net_collecttime)) {
        fighting.directDoCollect(thing.id);
      }
    }
  }
}
