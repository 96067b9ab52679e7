import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { ATTACK_MODE, PK_RELATION } from '../data/const/combat';
import { ThingType } from '../data/const/ThingConst';
import { currentMapRow } from '../data/mapRow';
import { GlobalData } from '../data/player/GlobalData';
import { KeyCode } from '../engine';
import { rooms } from '../kit/rooms';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { LayerManager } from './LayerManager';

/**
 * What keys do in the main scene, when they are not taken by the quick bar. Letters that open a window stand in
 * `SystemOpenData`; windows listen to `KEY_DOWN` while they are open.
 */
export const keyActions: Readonly<Record<number, () => void>> = {
  [KeyCode.Esc]: () => LayerManager.instance.closeDlgByESC(),
  [KeyCode.Space]: () => rooms.control.doManualPickup(),
  [KeyCode.BackQuote]: attackAnyone,
  [KeyCode.H]: nextAttackMode,
};

function attackAnyone(): void {
  const enemies = [ThingType.THING_USER, ThingType.THING_MONSTER]
    .flatMap((kind) => rooms.world.getThingByType(kind))
    .filter((actor) => {
      const data = actor.getData();
      const seen = !data.getNumber(NET_ATT.attr_yinshen) && !data.getBoolen(NET_ATT.net_not_selected);
      return seen && data.getNumber(NET_ATT.net_pk_relation) === PK_RELATION.ENEMY;
    });
  const enemy = enemies[Math.floor(Math.random() * enemies.length)];
  if (enemy) rooms.control.doThingClick(enemy);
}

/** Asks for the next of the map's modes; the server's answer changes it. */
function nextAttackMode(): void {
  const { level, attackMode, hasGuild } = GlobalData.playerData;
  if (!(level > ConfigManager.getGlobalInt('pkLv'))) return;
  const modes = currentMapRow()?.pkmodes ?? [];
  const after = (i: number) => (i + 1) % modes.length;
  let i = after(modes.indexOf(attackMode));
  if (modes[i] === ATTACK_MODE.FAMLIY && !hasGuild) i = after(i);
  const mode = modes[i];
  if (mode !== undefined && mode !== attackMode) NetClient.sendMsg(MsgId.C2S_385, { intValue: mode });
}
