/** Small trees of gold; when they are down the big one comes. */
import { MsgId } from '#src/net/proto/MsgId';
import type { Replies } from '../game';
import { Refusal, SILENT } from '../Refusal';
import { row } from '../tables';
import type { GameMap } from '../world/GameMap';
import { everySecond } from '../world/GameMap';
import { Monster } from '../world/Monster';

const SMALL = '2422';
const TOTAL = 8;
/** Milliseconds: of the whole event, and until it begins anew. */
const [LENGTH, PAUSE] = [240_000, 20_000];
const State = { over: 0, there: 1, awaited: 2, beaten: 3 } as const;

interface Grove {
  begun: number;
  status: number;
}
/**
 * Held weakly, so a grove goes when its map does.
 */
const groves = new WeakMap<GameMap, Grove>();
const smallOnes = (map: GameMap) =>
  [...map.actors.values()].filter(
    (actor): actor is Monster => actor instanceof Monster && actor.row.id === SMALL && !actor.isDead,
  );

/**
 * The trees stand around the home of the map's first lair, so the map must have one.
 */
function plant(map: GameMap): void {
  const kind = row('MonsterData', SMALL)!;
  for (let i = 0; i < TOTAL; i++) {
    const home = map.near(map.lairs[0]!.home, 7);
    map.add(new Monster(kind, home), home);
  }
}

function figures(map: GameMap) {
  // Needs a grove: the second hand below has set one before it calls, and 900 checks for it.
  const { begun, status } = groves.get(map)!;
  return {
    time: Math.max(0, begun + LENGTH - map.world.now),
    count: smallOnes(map).length,
    total: TOTAL,
    status,
    bigTreeId: map.lairs[0]!.boss.id,
  };
}

// One step at most each second: awaited while small trees stand, there once the big one is called,
// beaten when it is down. Then it waits for the time to run out.
everySecond.set('HuangjinshuTrack', (map) => {
  const { now } = map.world;
  const [lair] = map.lairs;
  let grove = groves.get(map);
  if (!grove || now > grove.begun + LENGTH + PAUSE) {
    // Trees left standing go first, or the new grove would have more than its eight.
    for (const tree of smallOnes(map)) map.remove(tree);
    // The big tree is banished on every new beginning too, since the time can run out while it
    // still stands.
    groves.set(map, (grove = { begun: now, status: State.awaited }));
    lair!.banish();
    plant(map);
  } else if (grove.status === State.awaited && !smallOnes(map).length) {
    lair!.call();
    grove.status = State.there;
  } else if (grove.status === State.there && !lair!.isAwake) {
    // It grows again with the next ones only.
    lair!.banish();
    grove.status = State.beaten;
  }
  map.push(MsgId.S2C_894, figures(map));
});

export default {
  900: (_request, { role }) => {
    // He has left already.
    if (!groves.has(role.map)) throw new Refusal(SILENT);
    return figures(role.map);
  },
} satisfies Replies;
