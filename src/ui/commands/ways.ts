/** Links that take the player somewhere. */
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import { AUTOMOVE_TYPE } from '../../data/const/ThingConst';
import { mapRow } from '../../data/mapRow';
import { GlobalData } from '../../data/player/GlobalData';
import type { TargetCmd } from '../../data/player/records';
import { LanguageConst } from '../../data/text/LanguageConst';
import { format } from '../../kit/format';
import { rooms } from '../../kit/rooms';
import { NetClient } from '../../net/NetClient';
import { MsgId } from '../../net/proto/MsgId';
import { PopManager } from '../pop/PopManager';

/**
 * Ids come as text or as numbers, so each command converts them where it uses them.
 */
type Id = string | number;

/** The map on which carts are escorted. */
const ROAD = '6210';

/**
 * Looks the NPC up under its id as text; callers give up quietly when there is no row.
 */
const npcRow = (id: Id) => ConfigManager.getData(DataFileName.Npc, String(id));
/**
 * Taken once when the module loads, so both must be in `rooms` by then. `rooms.messages` is read
 * only at the call.
 */
const { control, world } = rooms;

/** Asks first when the NPC stands on another map. */
function flyAfterAsking(npcId: Id, question: string, check?: Id): void {
  const npc = npcRow(npcId);
  if (!npc) return;
  const fly = () => world.fly2Npc(npc.id);
  if (npc.mapId === GlobalData.playerData.curMapId) fly();
  else {
    // `check` is handed through to the popup as it came, and is undefined for `flynpc`.
    const options = { okStr: '确定', cancelStr: '取消', btnNum: 2, check };
    PopManager.showPop(format(question, npc.name), fly, null, options);
  }
}

/**
 * The keys are the names that a target command carries in `cmd`, such as 'npc' and 'autofight'
 * below; renaming a key breaks those texts.
 */
export const wayCommands = {
  npc(npcId: Id, onArrival?: TargetCmd | null) {
    const npc = npcRow(npcId);
    if (!npc) return;
    const { mapId, initX, initY, transferId } = npc;
    // Without a command from the caller, the walk is given the `npc` command for the same NPC.
    const then = onArrival ?? { cmd: 'npc', pars: npcId };
    control.startAutoMoveToMap(mapId, initX, initY, AUTOMOVE_TYPE.move_to_npc, then, transferId);
  },
  flynpc(npcId: Id, confirm?: Id) {
    // Both 1 and '1' ask first. Anything else, also a missing value, flies at once without looking
    // the NPC up here.
    if (Number(confirm) === 1) flyAfterAsking(npcId, LanguageConst.pop_1);
    else world.fly2Npc(String(npcId));
  },
  tipflynpc2up(npcId: Id, check?: Id) {
    flyAfterAsking(npcId, '是否立即切换地图前往%s提升？', check);
  },
  goto(place: unknown) {
    // Written as plain text a link cannot hold a place.
    if (!Array.isArray(place)) return;
    // A place is [map, x, y]: ['6210', '12', '30'] gives x 12 and y 30. A missing or unreadable
    // coordinate fails the comparison with 0, so the player stays where he is.
    const [x, y] = place.slice(1).map(Number);
    if (x! >= 0 && y! >= 0) control.startAutoMoveToMap(String(place[0]), x!, y!, AUTOMOVE_TYPE.move_to_pos);
  },
  enter: enterMap,
  map: enterMap,
  /** Whom the player came for he fights first. */
  autofight(monsterId?: Id) {
    // If `goFor` takes the monster on, nothing more is done; otherwise walking stops before the
    // general fight starts.
    if (monsterId && control.goFor(String(monsterId))) return;
    control.stopAutoMove();
    control.startAutoFight();
  },
  /** Asks where the escorted cart is, and follows it. */
  netsend(messageId: Id) {
    // Links can bring any number, but just this one request is sent.
    if (Number(messageId) !== MsgId.C2S_2514) return;
    if (GlobalData.playerData.curMapId !== ROAD) {
      rooms.messages.showErrorText(`请先前往${mapRow(ROAD)?.name ?? ''}`);
      return;
    }
    // The reply holds the cart's map and position at that moment. On arrival `autofight` runs
    // without a monster, so the general fight begins.
    NetClient.sendMsgCallBack(MsgId.C2S_2514, null, (reply, code) => {
      if (code !== 0 || !reply) return;
      const { strValue: mapId, intValue: x, intValue2: y } = reply;
      control.startAutoMoveToMap(mapId, x, y, AUTOMOVE_TYPE.move_to_pos, { cmd: 'autofight' });
    });
  },
};

function enterMap(mapId: Id): void {
  world.enterMap(String(mapId));
}
