/** The ways from map to map: passages, flying, and entering and leaving those maps to which no passage leads. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import type { RowOf } from '#src/data/config/rows/index';
import { MsgId } from '#src/net/proto/MsgId';
import { openDay } from '../clock';
import type { Presence, Replies } from '../game';
import { Refusal, SILENT } from '../Refusal';
import { row, rows } from '../tables';
import { perRole, type Role, type World } from '../world';
import { eventOn } from '../world/battlefields';
import { did } from '../world/deeds';
import { distance, type Spot } from '../world/Ground';
import { isBoss, Monster } from '../world/Monster';
import { adaptAttackMode } from './attackMode';
import { admit } from './battles';
import { isServed } from './npcs';
import { answer } from './summons';

/** Rows of `ErrorData`. */
const CANNOT_FLY = 401;
const CANNOT_ENTER = 402;
const THERE_ALREADY = 403;
const NOT_YET = 404;
/** Milliseconds. */
const STAY = 600_000;

/** From where a player has come to his map, and when his visit ends where its time is limited. */
const origin = perRole(() => ({ mapId: '1001', visit: 0, end: 0 }));

/** One that is entered and left by request. */
const isEvent = (mapId: string): boolean => {
  const { isSpecial, canFlyOut } = row('MapData', mapId) ?? {};
  return isSpecial === 1 || canFlyOut === 0;
};

/** To a place on the map, or to where its travellers arrive. */
export function travel(role: Role, mapId: string, place?: Spot): void {
  const { mapId: from } = role.main;
  if (!row('MapData', mapId) || role.isDead) throw new Refusal(CANNOT_ENTER);
  role.map.world.enter(role, mapId, place);
  // From one event to the next the way out stays.
  if (mapId !== from && !isEvent(from)) origin(role).mapId = from;
  const { x, y } = role;
  role.placedAt = role.map.world.now;
  role.session?.push(MsgId.S2C_188, { mapId, x, y });
  if (!eventOn(role.map)) role.set(NET_ATT.net_group, '');
  if (isLimited(mapId)) {
    limitStay(role, STAY);
    tellStay(role, true);
  }
  if (mapId !== from) adaptAttackMode(role);
  did(role, 'enter', mapId);
}

/** Events have an end of their own. */
function isLimited(mapId: string): boolean {
  const { canFlyOut, trackId } = row('MapData', mapId)!;
  return canFlyOut === 0 && !trackId;
}

/** Whoever comes back hears how long he may still stay. */
function tellStay(role: Role, isHere: boolean): void {
  const left = origin(role).end - role.map.world.now;
  if (isHere && isLimited(role.map.id))
    role.session?.push(MsgId.S2C_2141, { intValue: Math.max(left, 0), intValue2: 1 });
}
export const presence: Presence = tellStay;

/** To where he came from, whatever has become of him here. */
export function goHome(role: Role): void {
  if (role.isDead) role.revive();
  travel(role, origin(role).mapId);
  // Whoever has lost his line stands there when he is back.
  if (!role.session) role.map.remove(role);
}

/** What a feature asks of those who enter one of its maps: it refuses, or takes what the visit costs. */
export const doors = new Map<string, (role: Role) => void>();

const conditions: Readonly<Record<string, (role: Role, least: number) => boolean>> = {
  checkDengji: ({ main }, lv) => main.lv >= lv,
  checkZSLv: ({ main }, lv) => main.zslv >= lv,
  checkKaiFuDay: (role, day) => openDay(role) >= day,
};

/** Whether somebody is what the row of a map asks for. */
export function isFitFor(role: Role, mapId: string): boolean {
  const { mapIntoRules, mapIntoRulesPars, andOr } = row('MapPublicData', mapId) ?? {};
  const met = (mapIntoRules ?? []).map(
    (rule, i) => conditions[rule]?.(role, Number(mapIntoRulesPars![i])) ?? true,
  );
  return andOr === 1 ? met.includes(true) : !met.includes(false);
}

/** Whoever asks twice is there already, and pays once. With a place he was called to it: that opens no door. */
export function enter(role: Role, mapId: string, place?: Spot): void {
  if (mapId === role.map.id) {
    // Somebody may bring travellers back to where they have arrived.
    if (!place && !isServed(role, 'entercopymap', mapId)) throw new Refusal(THERE_ALREADY);
    travel(role, mapId, place);
    return;
  }
  if (role.isDead || !row('MapData', mapId)) throw new Refusal(CANNOT_ENTER);
  if (!isFitFor(role, mapId)) {
    throw new Refusal(-1, { errorNum: NOT_YET, param: [row('MapPublicData', mapId)!.text1] });
  }
  admit(role, mapId);
  doors.get(mapId)?.(role);
  travel(role, mapId, place);
}

/** Where no way leads out, time ends the visit, also of who is out of the game; the player may leave before. */
export function limitStay(role: Role, ms: number, conclude = () => {}): void {
  const { map } = role;
  const visit = ++origin(role).visit;
  origin(role).end = map.world.now + ms;
  map.world.after(ms, () => {
    if (role.map !== map || origin(role).visit !== visit) return;
    conclude();
    goHome(role);
  });
}

/** Whether the boss stands on his map; where nobody has been yet, all wait who are not called by an event. */
function isAwake(row: RowOf<'MonsterData'>, { maps }: World): boolean {
  if (!isBoss(row)) return false;
  const map = [...maps].find(({ id }) => id === row.mapId);
  if (!map) return row.referPoints !== null;
  return [...map.actors.values()].some(
    (actor) => actor instanceof Monster && actor.row === row && !actor.isDead,
  );
}

export default {
  /** Of all maps: an empty list would mean that the server does not know. */
  182: (_request, { role }) => {
    const awake = rows('MonsterData').filter((row) => isAwake(row, role.map.world));
    return { list: awake.map(({ id }) => id) };
  },

  /** Takes the passage on which the player stands. */
  193: ({ strValue: mapId, strValue2: id }, { role }) => {
    const passage = row('MapTransferData', id);
    const isThere = passage?.mapId === mapId && mapId === role.main.mapId;
    if (!isThere || distance(role, { x: passage.currX, y: passage.currY }) > 1)
      throw new Refusal(CANNOT_ENTER);
    travel(role, passage.targetId);
    return null;
  },

  /** Flies to where a map's own passage, named in its row, leads; with a place, to who has called from there. */
  187: ({ strValue: id, strValue2: from, strValue3: place }, { role }) => {
    // He has pressed once more before he was gone.
    if (from && from !== role.map.id) throw new Refusal(SILENT);
    if (place) {
      if (role.map.row.canFlyOut === 0) throw new Refusal(CANNOT_FLY);
      answer(role, id, place, (to) => enter(role, id, to));
      return null;
    }
    const target = rows('MapData').find(({ transferId }) => transferId === id);
    if (!id || !target || role.map.row.canFlyOut === 0) throw new Refusal(CANNOT_FLY);
    if (target.id === role.map.id) travel(role, target.id);
    else enter(role, target.id);
    return null;
  },

  190: ({ strValue: mapId }, { role }) => {
    enter(role, mapId);
    return null;
  },

  /** Out of whatever event the player is in; elsewhere he stays. */
  181: (_request, { role }) => {
    if (!role.map.row.isSpecial) throw new Refusal(SILENT);
    travel(role, origin(role).mapId);
    return null;
  },

  /** Whoever has left already, or was taken elsewhere, stays where he is. */
  191: ({ strValue: mapId }, { role }) => {
    if (mapId !== role.map.id) throw new Refusal(SILENT);
    travel(role, origin(role).mapId);
    return null;
  },

  /** The player has come to another area of the map. */
  192: () => null,
} satisfies Replies;
