/** The ways from map to map: passages, flying, and entering and leaving those maps to which no passage leads. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import type { RowOf } from '#src/data/config/rows/index';
import { Refusal, type Replies } from '../game';
import { row, rows } from '../tables';
import { perRole, type Role, type World } from '../world';
import type { Actor } from '../world/Actor';
import { eventOn } from '../world/battlefields';
import { did } from '../world/deeds';
import { distance, type Spot } from '../world/Ground';
import { BOSS, Monster } from '../world/Monster';
import { adaptAttackMode } from './attackMode';
import { admit } from './battles';
import { answer } from './summons';

/** Rows of `ErrorData`. */
const CANNOT_FLY = 401;
const CANNOT_ENTER = 402;
const SILENT = -1;
/** Milliseconds. */
const STAY = 600_000;

/** From where a player has come to his map. */
const origin = perRole(() => ({ mapId: '1001', visit: 0 }));

/** To a place on the map, or to where its travellers arrive. */
export function travel(role: Role, mapId: string, place?: Spot): void {
  const { mapId: from } = role.main;
  if (!row('MapData', mapId) || role.isDead) throw new Refusal(CANNOT_ENTER);
  role.map.world.enter(role, mapId, place);
  // Nobody goes home to a battle.
  if (mapId !== from && row('MapData', from)?.canFlyOut !== 0) origin(role).mapId = from;
  const { x, y } = role;
  role.session?.push(188, { mapId, x, y });
  const event = eventOn(role.map);
  if (event) event.welcome(role);
  else role.set(NET_ATT.net_group, '');
  // Events have an end of their own.
  const { canFlyOut, trackId } = row('MapData', mapId)!;
  if (canFlyOut === 0 && !trackId) limitStay(role);
  adaptAttackMode(role);
  did(role, 'enter', mapId);
}

/** To where he came from, whatever has become of him here. */
export function goHome(role: Role): void {
  if (role.isDead) role.revive();
  travel(role, origin(role).mapId);
}

/** Where no way leads out, time ends the visit; the player may leave before. */
function limitStay(role: Role): void {
  const { map } = role;
  const visit = ++origin(role).visit;
  role.session?.push(2141, { intValue: STAY, intValue2: 1 });
  map.after(STAY, () => {
    if (role.map === map && origin(role).visit === visit && !role.isDead) travel(role, origin(role).mapId);
  });
}

/** A boss that has fallen is away until it awakes again; where nobody has been yet, all wait. */
function isAwake({ id, mapId, mainType }: RowOf<'MonsterData'>, { maps }: World): boolean {
  const map = [...maps].find((one) => one.id === mapId);
  const isIt = (one: Actor) => one instanceof Monster && one.row.id === id && !one.isDead;
  return mainType === BOSS && (!map || [...map.actors.values()].some(isIt));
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
  187: ({ strValue: id, strValue3: place }, { role }) => {
    if (place) {
      if (role.map.row.canFlyOut === 0) throw new Refusal(CANNOT_FLY);
      travel(role, id, answer(role, id, place));
      return null;
    }
    const target = rows('MapData').find(({ transferId }) => transferId === id);
    if (!id || !target || role.map.row.canFlyOut === 0) throw new Refusal(CANNOT_FLY);
    travel(role, target.id);
    return null;
  },

  190: ({ strValue: mapId }, { role }) => {
    admit(role, mapId);
    travel(role, mapId);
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
