/** The vault of heaven: a floor is paid for, its guards fall, and one of the day's prizes is won. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { MsgId } from '#src/net/proto/MsgId';
import type { Prepare, Replies } from '../game';
import { Refusal } from '../Refusal';
import { row } from '../tables';
import { guardsOf, TRACKERS, VAULT_FLOORS, vaultFloorOf, vaultMap } from '../towers';
import { perRole, type Role } from '../world';
import { monsterOf } from '../world/Boss';
import { witness } from '../world/deeds';
import { everySecond } from '../world/GameMap';
import type { Goods } from '../world/goods';
import type { Monster } from '../world/Monster';
import { everyMorning } from './events';
import { send } from './mail';
import { doors, enter, limitStay } from './maps';

/**
 * Holds the last floor that was won, 0 for none; the floor that may be entered next is one higher.
 */
const { attr_tower_floor } = NET_ATT;
/** Rows of `ErrorData`. */
const [NO_WAY, NOT_YET] = [402, 1312];
const DIAMONDS = 1;
/** Milliseconds for a floor. */
const STAY = 300_000;
/** So often a day one may begin anew after the last floor. */
const RETURNS = 1;
/** One for each floor. */
// biome-ignore format: a table
const PRIZES = [
  ['310002', 2], ['244004', 5], ['261004', 1], ['243005', 5], ['251402', 20], ['262004', 1],
  ['310003', 1], ['244007', 10], ['263004', 1], ['243009', 5], ['221502', 3], ['264004', 1],
  ['310004', 1], ['244005', 5], ['261005', 1], ['244010', 3], ['280401', 50], ['264006', 1],
] as const;

/**
 * `guards` is emptied when the floor is won, so a list that is not empty means that its prize is
 * still to be had.
 */
const visits = perRole(() => ({
  won: new Set<number>(),
  returns: 0,
  /** For the floor that he is about to enter. */
  price: null as Goods | null,
  guards: [] as Monster[],
  end: 0,
  /** It began yesterday. */
  isLate: false,
}));

function beginDay(role: Role): void {
  Object.assign(visits(role), { won: new Set(), returns: 0, isLate: false });
  role.set(attr_tower_floor, 0);
}
/** Whoever is inside ends his climb first. */
everyMorning((role) => {
  // The day is only marked as late here; `beginDay` follows when he enters a map that is no floor
  // of the vault. Going from floor to floor keeps the old day.
  if (vaultFloorOf(role.map.id)) visits(role).isLate = true;
  else beginDay(role);
});

for (let floor = 1; floor <= VAULT_FLOORS; floor++) {
  doors.set(vaultMap(floor), (role) => {
    const { price } = visits(role);
    // The price is there only while request 1044 is entering, so this door refuses whoever comes
    // to it in another way.
    if (!price) throw new Refusal(NO_WAY);
    role.pay(price);
  });
}

/** Guards come for whoever enters, and leave with him. */
witness((role, deed, mapId) => {
  if (deed !== 'enter') return;
  const visit = visits(role);
  // Runs on entering any map, before the new guards are made, so the old ones go whether he climbs
  // on or leaves. Each is removed from its own map, as the role is already elsewhere.
  for (const guard of visit.guards) guard.map.remove(guard);
  const floor = vaultFloorOf(mapId);
  if (visit.isLate && !floor) beginDay(role);
  const { map } = role;
  const homes = [
    { x: 22, y: 28 },
    { x: 18, y: 30 },
    { x: 26, y: 30 },
  ];
  visit.guards = (floor ? guardsOf(floor) : []).map((id, i) => {
    // With more than three guards the places are used again: the fourth stands near the first
    // place.
    const home = map.near(homes[i % homes.length]!, 2);
    const guard = monsterOf(row('MonsterData', id)!, home);
    map.add(guard, home);
    return guard;
  });
  visit.end = map.world.now + STAY;
  if (floor) {
    limitStay(role, STAY, () => {
      // Looks at the guards when the time is up, not when he enters: `visit` is the same object
      // throughout, and a won floor has left it without guards, so no defeat is reported.
      if (visit.guards.length) role.session?.push(MsgId.S2C_1046, { result: 0, index: floor });
    });
  }
});

everySecond.set(TRACKERS.vault, (map) => {
  for (const role of map.players) {
    const visit = visits(role);
    // `every` is true for an empty list, so without the check of the length a floor already won
    // would be rewarded each second.
    if (!visit.guards.length || !visit.guards.every(({ isDead }) => isDead)) continue;
    // Emptied before the reward, so that the next second finds nothing more to pay for.
    visit.guards = [];
    reward(role, vaultFloorOf(map.id));
  }
});

/** One of the prizes that are left. After the last floor the vault opens once more. */
function reward(role: Role, floor: number): void {
  const visit = visits(role);
  // Picks among the places in `PRIZES`, not the ids, because `won` and request 1047 count by
  // place.
  const prize = role.map.world.pick([...PRIZES.keys()].filter((i) => !visit.won.has(i)));
  const [id, count] = PRIZES[prize]!;
  visit.won.add(prize);
  // Whatever `handOver` returns goes out by mail; an empty result sends none.
  const items = role.handOver(() => role.earn([[id, count]]));
  if (items.length) send(role, 'vault', [floor], { items });
  // The first win of the last floor in a day finds `returns` at 0, so all prizes are open again
  // and the floor goes back to 0. The second finds 1, and the floor stays at the last.
  const beginsAnew = floor === VAULT_FLOORS && visit.returns < RETURNS;
  if (beginsAnew) {
    visit.returns++;
    visit.won.clear();
  }
  role.set(attr_tower_floor, beginsAnew ? 0 : floor);
  const list = [{ strValue: id, intValue: count }];
  role.session?.push(MsgId.S2C_1046, { result: 1, index: beginsAnew ? -1 : floor, list });
}

export const prepare: Prepare = (role, level) => {
  if (level < 50) return;
  role.give('225004', 10);
  if (level < 100) return;
  const cleared = 4;
  role.set(attr_tower_floor, cleared);
  // Marks the prizes at 0, 3, 6 and 9, one for each of the four floors, as if they had been won.
  for (let i = 0; i < cleared; i++) visits(role).won.add(i * 3);
};

export default {
  1044: ({ intValue: means, strValue: mapId }, { role }) => {
    const visit = visits(role);
    const next = row('TianGuanData', String(role.get(attr_tower_floor) + 1));
    // Only the map of the very next floor will do; where the table has no further row, `next` is
    // undefined and the request is refused too.
    if (next?.mapId !== mapId) throw new Refusal(NOT_YET);
    visit.price = means === DIAMONDS ? { gold: next.consumeGold } : [next.consumeItems!];
    // The door takes the price while `enter` runs. It is cleared even when that throws, or a later
    // entry by another way could still find it.
    try {
      enter(role, mapId);
    } finally {
      visit.price = null;
    }
    return null;
  },
  1045: (_request, { role }) => {
    const left = visits(role).end - role.map.world.now;
    // Rounded up, so 1 ms left still reads as 1 second; a time that is over, or was never set,
    // gives 0.
    return { intValue: Math.max(0, Math.ceil(left / 1000)) };
  },
  1047: (_request, { role }) => {
    const { won } = visits(role);
    const items = PRIZES.map(([strValue, intValue], i) => ({
      strValue,
      intValue,
      intValue2: Number(won.has(i)),
    }));
    return { items };
  },
} satisfies Replies;
