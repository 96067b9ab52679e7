/** In which colours a player's name and guild stand over the head. */
import { NET_ATT } from '../../data/attr/NetAtt';
import type { NetData } from '../../data/attr/NetData';
import { COLOR_CONST } from '../../data/const/colours';
import { ATTACK_MODE, PK_RELATION } from '../../data/const/combat';
import { ThingType } from '../../data/const/ThingConst';
import { GlobalData } from '../../data/player/GlobalData';
import type { Label } from '../../engine';
import { rooms } from '../../kit/rooms';
import { NetClient } from '../../net/NetClient';

const { DEFAULT1, BLUE, RED, ENEMY, FRIEND, ORGANGE, PK_RED1, PK_RED2, PK_RED3 } = COLOR_CONST;

type Colors = readonly [name: string, guild: string];
const both = (color: string): Colors => [color, color];

/** Where guilds fight each other. */
const GUILD_MAPS: ReadonlySet<string> = new Set(['6021', '6022', '6081', '6091', '6201', '6202']);
/** Where, between servers, only the name tells friend from enemy. */
const ARENAS: ReadonlySet<string> = new Set(['6021', '6022', '6071', '6072', '6073', '6074', '6075', '6076']);
/** Marks of groups that are none. */
const NO_GROUPS: ReadonlySet<string> = new Set(['', 'p', '0', 'wudi_g']);

const DARK: ReadonlySet<string> = new Set([FRIEND, ORGANGE, PK_RED3]);
const darkEdge = { color: '#120A08', width: 1.75 };
const lightEdge = { color: '#FFF1DC', width: 1.5 };

/** Dark letters have a light edge: with a dark one nobody could read them on the ground. */
export function paintName(label: Label, color: string): void {
  label.color = color;
  label.outline = DARK.has(color) ? lightEdge : darkEdge;
}

export const haveGroup = (group: string): boolean => !NO_GROUPS.has(group.toLowerCase());

export function nameColors(data: NetData): Colors {
  const colors = byGuildAndGroup(data);
  if (!NetClient.isKuaFu()) return colors;
  const { playerData } = GlobalData;
  const isSelf = data.getNumber(NET_ATT.net_type) === ThingType.THING_SELF;
  const isFriend = isSelf || data.getValue(NET_ATT.net_pk_relation) === PK_RELATION.FRIEND;
  if (ARENAS.has(playerData.curMapId)) return [isFriend ? BLUE : ENEMY, colors[1]];
  if (playerData.attackMode === ATTACK_MODE.LIANMENG)
    return both(isOwn(data, NET_ATT.attr_kf_lm_id) ? BLUE : RED);
  return both(isFriend ? BLUE : ENEMY);
}

function byGuildAndGroup(data: NetData): Colors {
  if (GUILD_MAPS.has(GlobalData.playerData.curMapId))
    return both(isOwn(data, NET_ATT.net_guild_id) ? BLUE : RED);
  if (haveGroup(data.getString(NET_ATT.net_group)))
    return both(isOwn(data, NET_ATT.net_group) ? FRIEND : ENEMY);
  if (rooms.social.getPkGuilds().includes(data.getString(NET_ATT.net_guild_id))) return both(ENEMY);
  return [byCrimes(data), DEFAULT1];
}

function byCrimes(data: NetData): string {
  if (data.getNumber(NET_ATT.net_chengming) === 1) return ORGANGE;
  const pkValue = data.getNumber(NET_ATT.net_pkvalue);
  if (pkValue >= 100) return PK_RED3;
  if (pkValue > 30) return PK_RED2;
  return pkValue > 0 ? PK_RED1 : DEFAULT1;
}

/** The same value as the player's; two that have none are equal. */
const isOwn = (data: NetData, id: number) => data.getString(id) === GlobalData.playerData.getNetString(id);
