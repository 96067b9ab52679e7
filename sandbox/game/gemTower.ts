/** The tower of gems: the die says how far one climbs, and a wheel waits halfway. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import type { Prepare, Replies } from '../game';
import { Refusal } from '../Refusal';
import { row } from '../tables';
import { GEM_FLOORS, gemFloorOf, gemMap, WHEEL_FLOOR } from '../towers';
import { perRole, type Role } from '../world';
import { witness } from '../world/deeds';
import { entriesOf } from './bossLists';
import { sendDue } from './dues';
import { everyMorning } from './events';
import { doors, enter, limitStay } from './maps';

const { gemTowerLevel, gemTowerMoneyCount, gemTowerGoldCount, gemTowerTodayMaxLevel } = NET_ATT;
/** Rows of `ErrorData`. */
const [FAILED, NO_WAY, NO_THROWS, NO_WHEEL, NO_PRIZES] = [1, 402, 1311, 1313, 1314];
/** Milliseconds that a visit lasts, over all floors. */
const VISIT = 1_800_000;
const FACES = 6;
const PRIZES = [
  ['261002', 3],
  ['262003', 1],
  ['243003', 20],
  ['263003', 1],
  ['261004', 1],
  ['310002', 2],
  ['264003', 2],
  ['264005', 1],
] as const;

const climbs = perRole(() => ({ end: 0, hasSeenTop: false, won: new Set<number>() }));
const floorOf = (role: Role) => role.get(gemTowerLevel);

/** Whoever is inside stays where he is. */
everyMorning((role) => {
  climbs(role).won.clear();
  const floor = gemFloorOf(role.map.id) && floorOf(role);
  role.setAll([
    [gemTowerMoneyCount, 0],
    [gemTowerGoldCount, 0],
    [gemTowerLevel, floor],
    [gemTowerTodayMaxLevel, floor],
  ]);
});

function reach(role: Role, floor: number): void {
  role.setAll([
    [gemTowerLevel, floor],
    [gemTowerTodayMaxLevel, Math.max(floor, role.get(gemTowerTodayMaxLevel))],
  ]);
}

for (let floor = 1; floor <= GEM_FLOORS; floor++) {
  doors.set(gemMap(floor), (role) => {
    if (floorOf(role) !== floor) throw new Refusal(NO_WAY);
  });
}
witness((role, deed, mapId) => {
  const floor = deed === 'enter' ? gemFloorOf(mapId) : 0;
  if (!floor) return;
  const climb = climbs(role);
  const { now } = role.map.world;
  // Game masters come without a throw.
  if (floorOf(role) !== floor) reach(role, floor);
  if (climb.end <= now) climb.end = now + VISIT;
  climb.hasSeenTop = floor === GEM_FLOORS;
  limitStay(role, climb.end - now);
});

export const prepare: Prepare = (role, level) => {
  if (level < 100) return;
  reach(role, WHEEL_FLOOR - 3);
  role.set(gemTowerMoneyCount, 3);
};

export default {
  2191: (_request, { role }) => entriesOf(role, ({ openLv }) => openLv),

  /** To the floor that he has reached; after the top he begins anew. */
  2192: (_request, { role }) => {
    const climb = climbs(role);
    if (!gemFloorOf(role.map.id)) {
      climb.end = 0;
      if (!floorOf(role) || climb.hasSeenTop) {
        climb.hasSeenTop = false;
        climb.won.clear();
        reach(role, 1);
      }
    }
    // Who is not sure asks again when he comes back.
    if (floorOf(role) !== gemFloorOf(role.map.id)) enter(role, gemMap(floorOf(role)));
    return null;
  },

  2193: (_request, { role }) => {
    const left = Math.max(0, climbs(role).end - role.map.world.now);
    return { strValue: String(floorOf(role)), intValue: left };
  },

  /** 0 is the usual throw, 1 the one of a chosen point. */
  2194: ({ intValue: isChosen, intValue2: wish }, { role }) => {
    const floor = floorOf(role);
    const highest = Math.min(FACES, GEM_FLOORS - floor);
    if (!gemFloorOf(role.map.id) || role.isDead || highest <= 0) throw new Refusal(NO_WAY);
    if (isChosen && !(Number.isInteger(wish) && wish >= 1 && wish <= highest)) throw new Refusal(FAILED);
    const counter = isChosen ? gemTowerGoldCount : gemTowerMoneyCount;
    const count = role.get(counter) + 1;
    const price = row('BaoShiShiZiXiaoHaoData', String(count));
    if (!price) throw new Refusal(NO_THROWS);
    role.pay({ gold: (isChosen ? price.money2 : price.money1) ?? 0 });
    const point = isChosen ? wish : 1 + role.map.world.random(highest);
    role.set(counter, count);
    reach(role, floor + point);
    return { intValue: point, intValue2: floor + point };
  },

  2186: (_request, { role }) => {
    const { won } = climbs(role);
    const list = PRIZES.map(([strValue, intValue], i) => ({
      strValue,
      intValue,
      intValue2: Number(won.has(i)),
    }));
    return { count: won.size + 1, list };
  },
  2187: (_request, { role }) => {
    const { won } = climbs(role);
    const { world } = role.map;
    if (gemFloorOf(role.map.id) !== WHEEL_FLOOR) throw new Refusal(NO_WHEEL);
    const price = row('BaoShiZhuanPanData', String(won.size + 1));
    if (!price) throw new Refusal(NO_PRIZES);
    role.needRoom(PRIZES, 1);
    const sector = world.pick([...PRIZES.keys()].filter((i) => !won.has(i)));
    role.pay({ money: price.money ?? 0, gold: price.gold ?? 0 });
    won.add(sector);
    // After the answer: players shall see the wheel stop before they hear of the prize. Whoever has pressed twice at
    // once may have no room for both.
    queueMicrotask(() =>
      sendDue(
        role,
        '宝石塔',
        role.handOver(() => role.earn([PRIZES[sector]!])),
      ),
    );
    return { intValue: sector };
  },
} satisfies Replies;
