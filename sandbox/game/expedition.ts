/** The expedition on which servers meet: bosses that come back, and kings who come later. */
import { MsgId } from '#src/net/proto/MsgId';
import type { Replies } from '../game';
import { everySecond, type GameMap } from '../world/GameMap';
import { Hunter } from '../world/Hunter';
import { type Lair, whenBossesChange } from '../world/Lair';
import { calls, isOpen } from './battles';
import { timeUntil } from './events';

const EVENT = 'hd_kfboss';
const MAP = '6210';
const TRACKER = 'KuaFuYuanZhengTrack';
calls.set(EVENT, 27);
/** A row of `MsgData`. */
const OVER = 48;
/** The first king comes after so many milliseconds, the second when the others have fallen. */
const LATER = 120_000;
const [FIRST_KING, LAST_KING] = ['B621305', 'B621306'];
const HUNTERS = 3;
/** Where they gather. */
const SQUARE = { x: 47, y: 26 };

interface Expedition {
  readonly begun: number;
  readonly fallen: Set<string>;
  readonly hunters: readonly Hunter[];
}
/**
 * A map has an entry only while the event runs there; its absence is how the tick and the timers
 * tell that nothing has begun.
 */
const expeditions = new WeakMap<GameMap, Expedition>();

const isKing = ({ row }: Lair) => row.id === FIRST_KING || row.id === LAST_KING;

function begin(map: GameMap): Expedition {
  const hunters = Array.from(
    { length: HUNTERS },
    (_, i) => new Hunter({ mapId: MAP, lv: 75, ...SQUARE, server: i + 2 }, i),
  );
  for (const hunter of hunters) map.add(hunter, map.near(SQUARE, 4));
  const expedition = { begun: map.world.now, fallen: new Set<string>(), hunters };
  expeditions.set(map, expedition);
  return expedition;
}

/**
 * Called on each tick while the event is closed. Lairs are banished each time, but the entry is
 * deleted first, so hunters leave and the message goes out only once for each expedition.
 */
function end(map: GameMap): void {
  const expedition = expeditions.get(map);
  expeditions.delete(map);
  for (const lair of map.lairs) lair.banish();
  if (!expedition) return;
  for (const hunter of expedition.hunters) map.remove(hunter);
  map.push(MsgId.S2C_103, { id: OVER });
}

everySecond.set(TRACKER, (map) => {
  if (!isOpen(map.world, EVENT)) {
    end(map);
    return;
  }
  const { begun, fallen } = expeditions.get(map) ?? begin(map);
  for (const lair of map.lairs) {
    const { id } = lair.row;
    // Present but not awake means slain. The set keeps the id even when that boss wakes again, so
    // the last king needs each of the others to have fallen once, not all at the same moment.
    if (!lair.isAbsent && !lair.isAwake) fallen.add(id);
    // Ordinary bosses are due at once, the first king from 120000 ms after the start, the last
    // king when every other lair is in the set.
    const isDue =
      id === LAST_KING
        ? map.lairs.every((other) => other === lair || fallen.has(other.row.id))
        : id !== FIRST_KING || map.world.now >= begun + LATER;
    if (isDue) lair.call();
    else lair.banish();
  }
});
whenBossesChange.set(TRACKER, (map) => map.push(MsgId.S2C_1554, timed(map)));

function timed(map: GameMap) {
  const begun = expeditions.get(map)?.begun;
  // -1 stands for awake. An absent first king counts down: 30 seconds after the start he has
  // 120000 - 30000 = 90000 ms left. The last king shows 0 while absent, since his coming depends
  // on kills and not on time.
  const waitOf = (lair: Lair): number => {
    if (lair.isAwake) return -1;
    if (begun === undefined) return isKing(lair) ? 0 : timeUntil(EVENT);
    if (!lair.isAbsent) return lair.wait;
    return lair.row.id === FIRST_KING ? begun + LATER - map.world.now : 0;
  };
  const tell = (lair: Lair) => ({ strValue: lair.row.id, strValue2: String(waitOf(lair)) });
  const kings = map.lairs.filter(isKing);
  const others = map.lairs.filter((lair) => !isKing(lair));
  const count = (lairs: readonly Lair[]) => lairs.filter(({ isAwake }) => isAwake).length;
  return {
    bossCount: count(others),
    BigBossCount: count(kings),
    monsters: others.map(tell),
    timeMonsters: kings.map(tell),
  };
}

export default {
  1554: (_request, { role }) => timed(role.map),
} satisfies Replies;
