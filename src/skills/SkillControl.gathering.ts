/** Gathering herbs, ore and flags: asked for, under way, and done or broken off. */
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { PK_RELATION } from '../data/const/combat';
import { ActionType, ThingType } from '../data/const/ThingConst';
import { DialogName } from '../data/DialogName';
import { GlobalData } from '../data/player/GlobalData';
import { TimeManager } from '../kit/TimeManager';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { IntStrMsg } from '../net/proto/messages';
import { checkPosCanAttack } from '../play/attackCells';
import { PlayerControl } from '../play/PlayerControl';
import { LayerManager } from '../ui/LayerManager';
import { ThingManager } from '../world/things/ThingManager';

/** `mainType` of what has its own message when it is done. */
const FLAG = 1001;
/** Seconds after which an answer is no longer waited for. */
const PATIENCE = 5;

/** What is being gathered, whatever else the player has chosen meanwhile. */
let workId = '';

const control = () => PlayerControl.getInstance();
const thingOf = (id: string) => ThingManager.instance.getThing(id);

function dropTarget(id: string): void {
  if (GlobalData.playerData.targetId === id) control().clearTarget();
}

export function isCollectThing(id: string): boolean {
  const thing = thingOf(id);
  if (thing?.type !== ThingType.THING_COLLECT || thing.isDead()) return false;
  return thing.getAttValue(NET_ATT.net_pk_relation) === PK_RELATION.COLLECT;
}

/** Begins when the character is near enough; true also while it gathers already. */
export function checkDoCollect(id: string): boolean {
  const player = control();
  if (player.isGathering) return true;
  if (!isCollectThing(id)) return false;
  const thing = thingOf(id)!;
  const isQuick = thing.getData().getNumber(NET_ATT.net_collecttime) === 0;
  // What takes no time is taken by standing on it.
  if (!checkPosCanAttack(thing.logicX, thing.logicY, isQuick ? 0 : 1)) return false;
  if (isQuick) {
    directDoCollect(id);
    return true;
  }
  player.isReqCollect = true;
  workId = id;
  player.stopAutoMove();
  NetClient.sendMsgCallBack(MsgId.C2S_751, { strValue: id }, collectResp, id);
  TimeManager.doOnce(() => {
    if (player.isReqCollect && workId === id) breakCollect();
  }, PATIENCE);
  return true;
}

/** It counts as gone until the server says otherwise, or nothing. */
export function directDoCollect(id: string): void {
  const mark = (isDead: boolean) => thingOf(id)?.setAttValue(NET_ATT.net_dead, isDead);
  const back = () => mark(false);
  const late = TimeManager.doOnce(back, PATIENCE);
  mark(true);
  NetClient.ask(MsgId.C2S_751, { strValue: id }, () => {}, back);
  NetClient.sendMsgCallBack(MsgId.C2S_752, { strValue: id }, (_reply, code) => {
    TimeManager.clearTimer(late);
    if (code !== 0) back();
  });
  dropTarget(id);
}

/** The server lets the player begin, or not; the answer names the time that it takes. */
function collectResp(id: string, reply: IntStrMsg | null, code: number): void {
  const player = control();
  if (!player.isReqCollect || id !== workId) return;
  player.isReqCollect = false;
  const thing = thingOf(id);
  if (code !== 0 || !reply || !thing) {
    workId = '';
    dropTarget(id);
    return;
  }
  player.isCollecting = true;
  const data = thing.getData();
  if (data.getNumber(NET_ATT.net_disapear_time) < 0) return;
  playCollectAction(GlobalData.selfId, reply.intValue, thing.logicX, thing.logicY);
  const target = ConfigManager.getData(DataFileName.CollectData, data.getString(NET_ATT.net_template_id));
  if (!target) return;
  const params = { target, time: reply.intValue / 1000 };
  LayerManager.instance.showDlg(DialogName.CollectProgress, params, () => breakCollect());
}

export function playCollectAction(id: string, ms: number, x: number, y: number): void {
  thingOf(id)?.notifyUseSkill(ActionType.YINCHANG, x, y, ms, 0, 999);
}

/** The bar is full. */
export function collectFinish(mainType: number): void {
  const id = workId;
  workId = '';
  if (!id) return;
  if (mainType === FLAG) NetClient.sendMsg(MsgId.C2S_1081, { strValue: id });
  else NetClient.sendMsg(MsgId.C2S_752, { strValue: id });
  dropTarget(id);
}

/** With an id only when that thing is gathered. */
export function breakCollect(stand = true, thingId = workId): void {
  const player = control();
  if (!player.isGathering || thingId !== workId) return;
  player.isCollecting = player.isReqCollect = false;
  const id = workId;
  workId = '';
  const own = ThingManager.instance.playerThing;
  if (stand && own?.actionType === ActionType.YINCHANG) own.doStand();
  NetClient.sendMsg(MsgId.C2S_753, { strValue: id });
  dropTarget(id);
  LayerManager.instance.closeDlg(DialogName.CollectProgress);
}
