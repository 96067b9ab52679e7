/** Rewards for whoever stays on a map, more of them on some points: one player can stand on each. */
import { MsgId } from '#src/net/proto/MsgId';
import { PLACES } from '../bosses';
import type { Replies } from '../game';
import { Refusal, SILENT, succeeds } from '../Refusal';
import { row } from '../tables';
import { perDay, perRole, type Role } from '../world';
import type { GameMap } from '../world/GameMap';
import { everySecond } from '../world/GameMap';
import { distance, type Spot } from '../world/Ground';
import { doors, limitStay } from './maps';
import { inform } from './people';

const TRACKER = 'JiQingZhanDianTrack';
const NO_TRIES = 1302;
/** Milliseconds: from reward to reward, and of a visit; and visits on a day. */
const [PACE, VISIT, DAILY] = [5000, 300_000, 3];
const MONEY = 100;
/** A row of `MsgData`. */
const NO_ROOM = 78;
const STONE = '243001';
/** Cells from the middle of the place, how many times the reward, and the light that marks it. */
const POINTS = [
  { dx: 0, dy: 0, times: 4, light: '600112' },
  { dx: -4, dy: 2, times: 3, light: '600114' },
  { dx: 4, dy: 2, times: 3, light: '600114' },
  { dx: -2, dy: 5, times: 2, light: '600111' },
  { dx: 2, dy: 5, times: 2, light: '600111' },
] as const;

const visits = perRole(() => ({ money: 0, stones: 0, next: 0, end: 0, isFull: false }));
const today = perDay(() => ({ visits: 0 }));
const isVisiting = (role: Role) => role.map.world.now < visits(role).end;
/** Whoever comes back to the same visit needs no other one. */
function needVisit(role: Role): void {
  if (!isVisiting(role) && today(role).visits >= DAILY) throw new Refusal(NO_TRIES);
}
doors.set(PLACES.find(({ tracker }) => tracker === TRACKER)!.id, needVisit);

const pointsOf = (map: GameMap) => {
  const [x, y] = map.row.hangupPoints![0]!;
  return POINTS.map(({ dx, dy, times, light }) => ({
    ...map.ground.nearest({ x: x! + dx, y: y! + dy }),
    times,
    light,
  }));
};
/** Of several players on a point it is the one who has come to the map first. */
const holds = (role: Role, point: Spot) =>
  [...role.map.players].find((other) => !other.isDead && distance(point, other) === 0) === role;
const timesOf = (role: Role) => pointsOf(role.map).find((point) => holds(role, point))?.times ?? 1;

function figures(role: Role) {
  const { money, stones, end } = visits(role);
  return {
    lv: timesOf(role),
    time: String(Math.max(0, end - role.map.world.now)),
    list: [
      { strValue: 'e_AddBindMoney', intValue: money },
      { strValue: STONE, intValue: stones },
    ],
  };
}

everySecond.set(TRACKER, ({ players, world }) => {
  for (const role of players) {
    const visit = visits(role);
    if (world.now < visit.next) continue;
    visit.next = world.now + PACE;
    if (!isVisiting(role) || role.isDead) continue;
    const times = timesOf(role);
    visit.money += MONEY * times;
    role.earn({ bindMoney: MONEY * times });
    if (!world.random(6)) {
      const isTaken = succeeds(() => role.earn([[STONE, times]]));
      if (isTaken) visit.stones += times;
      else if (!visit.isFull) inform(role, NO_ROOM, row('ItemData', STONE)!.name!);
      visit.isFull = !isTaken;
    }
    role.session!.push(MsgId.S2C_1062, figures(role));
  }
});

/** He may have left already. */
function needPoints({ map }: Role): void {
  if (map.row.trackId !== TRACKER) throw new Refusal(SILENT);
}

export default {
  1061: (_request, { role }) => {
    needPoints(role);
    const points = pointsOf(role.map);
    return { list: points.map(({ x, y, light }) => ({ intValue: x, intValue2: y, strValue: light })) };
  },
  1062: (_request, { role }) => {
    needPoints(role);
    needVisit(role);
    const visit = visits(role);
    const { now } = role.map.world;
    if (!isVisiting(role)) {
      Object.assign(visit, { money: 0, stones: 0, end: now + VISIT });
      today(role).visits++;
    }
    // Also who comes back to the same visit from elsewhere.
    limitStay(role, visit.end - now);
    return figures(role);
  },
} satisfies Replies;
