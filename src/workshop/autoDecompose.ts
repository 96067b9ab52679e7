/** What the player picks up of the kinds that he has chosen is taken apart by itself. */
import { MsgType } from '../data/const/messages';
import { VipPermission } from '../data/const/vip';
import { plainId } from '../data/itemRows';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { rooms } from '../kit/rooms';
import { TimeManager } from '../kit/TimeManager';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { paint } from '../ui/markup/HtmlUtils';
import { MsgManager } from '../ui/messages/MsgManager';
import { hasRoomFor, heapsOfKinds } from './decomposing';

/** Seconds in which more may come, and until there may be room. */
const [GATHERING, FULL] = [1, 5];

let kinds: readonly number[] = [];
let loot: string[] = [];
let timer = 0;

/** The server keeps them. */
export function loadKinds(): void {
  TimeManager.clearTimer(timer);
  [kinds, loot, timer] = [[], [], 0];
  NetClient.ask(MsgId.C2S_692, null, ({ strValue }) => chooseKinds(kindsOf(strValue)));
}
export const kindsOf = (text: string): number[] => (text ? text.split(',').map(Number) : []);
export function chooseKinds(chosen: readonly number[]): void {
  kinds = chosen;
}

export function takeLootApart(picked: readonly string[]): void {
  if (!kinds.length || !rooms.recharge.checkPermission(VipPermission.AutoDecompose)) return;
  loot.push(...picked.map(plainId));
  timer ||= TimeManager.doOnce(takeApart, GATHERING);
}

/** Not what he had before of the same kind. */
function takeApart(): void {
  const pickedOf = (id: string) => loot.filter((one) => one === id).length;
  const list = heapsOfKinds(kinds).flatMap(({ strValue, intValue }) => {
    const count = Math.min(intValue, pickedOf(strValue));
    return count ? [{ strValue, intValue: count }] : [];
  });
  const hasRoom = hasRoomFor(list);
  timer = hasRoom ? 0 : TimeManager.doOnce(takeApart, FULL);
  if (!hasRoom) return;
  loot = [];
  if (!list.length) return;
  const count = list.reduce((sum, { intValue }) => sum + intValue, 0);
  NetClient.ask(MsgId.C2S_694, { list }, () => {
    MsgManager.showMsg(`${paint('#00df00', '自动分解：')}${count}件装备`, MsgType.RIGHT_BOTTOM);
    EventCenter.instance.emit(EventType.DECOMPOSE_ITEMS);
  });
}
