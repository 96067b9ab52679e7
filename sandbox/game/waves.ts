/** Monsters that come in waves, the last one with their lord; a device strikes all that are near whoever uses it. */
import { MsgId } from '#src/net/proto/MsgId';
import type { Replies } from '../game';
import { row } from '../tables';
import { perRole } from '../world';
import { monsterOf } from '../world/Boss';
import { hurt, showCast } from '../world/blows';
import { Drop } from '../world/Drop';
import type { GameMap } from '../world/GameMap';
import { everySecond } from '../world/GameMap';
import { distance } from '../world/Ground';
import { Monster } from '../world/Monster';

const WAVES = ['2411', '2411', '2412', '2412', '2413', '2413'];
const SIZE = 6;
const LORD = row('MonsterData', '2414')!;
/** Milliseconds: from wave to wave, of the whole event, and until it begins anew. */
const [NEXT, LENGTH, PAUSE] = [30_000, 240_000, 30_000];
/** What the device takes of a life, and of a boss's, how far it reaches and how often it works. */
const DEVICE = { share: 0.3, ofBoss: 0.02, reach: 6, pace: 2000, skill: 11_030_001 } as const;
const CLEARED = -1;

interface Siege {
  begun: number;
  wave: number;
}
const sieges = new WeakMap<GameMap, Siege>();
const used = perRole(() => ({ at: 0 }));

/** Without what players have summoned. */
const monsters = (map: GameMap) =>
  [...map.actors.values()].filter(
    (actor): actor is Monster => actor instanceof Monster && !actor.isDead && !actor.master,
  );

function times(map: GameMap) {
  const { begun, wave } = sieges.get(map) ?? { begun: map.world.now, wave: 0 };
  const left = Math.max(0, begun + LENGTH - map.world.now);
  return { left, next: wave >= WAVES.length ? -1 : begun + wave * NEXT - map.world.now };
}

function tellTimes(map: GameMap): void {
  const { left: intValue, next: intValue2 } = times(map);
  map.push(MsgId.S2C_895, { intValue, intValue2 });
}

/** Until the next event whoever has won something can pick it up. */
function clearGround(map: GameMap): void {
  for (const drop of [...map.actors.values()]) if (drop instanceof Drop) drop.take();
  map.push(MsgId.S2C_887, { intValue: CLEARED });
}

everySecond.set('MolongTrack', (map) => {
  const { now } = map.world;
  const siege = sieges.get(map) ?? { begun: now, wave: 0 };
  sieges.set(map, siege);
  if (now > siege.begun + LENGTH) {
    for (const monster of monsters(map)) map.remove(monster);
    Object.assign(siege, { begun: now + PAUSE, wave: 0 });
    tellTimes(map);
  }
  // The first wave waits for somebody to come.
  if (!siege.wave && !map.players.size) siege.begun = Math.max(siege.begun, now);
  else if (siege.wave < WAVES.length && now >= siege.begun + siege.wave * NEXT) {
    if (!siege.wave) clearGround(map);
    const wave = Array.from({ length: SIZE }, () => row('MonsterData', WAVES[siege.wave]!)!);
    if (++siege.wave === WAVES.length) wave.push(LORD);
    for (const kind of wave) {
      const home = map.near(map.world.pick(placesOf(map)), 4);
      const monster = monsterOf(kind, home);
      map.add(monster, home);
      monster.prey = map.world.pick([...map.players]) ?? null;
    }
    map.push(MsgId.S2C_896, { intValue: siege.wave });
    tellTimes(map);
  }
  map.push(MsgId.S2C_887, { intValue: monsters(map).length });
});

const placesOf = ({ row }: GameMap) => row.hangupPoints!.map(([x, y]) => ({ x: x!, y: y! }));

export default {
  885: (_request, { role }) => {
    const { left, next } = times(role.map);
    return {
      intValue: sieges.get(role.map)?.wave ?? 0,
      intValue2: monsters(role.map).length,
      strValue: String(left),
      intValue3: next,
      strValue2: LORD.rewards!.map(([id]) => id).join(),
    };
  },
  886: (_request, { role }) => {
    const { map, x, y } = role;
    if (map.row.trackId !== 'MolongTrack' || role.isDead || map.world.now < used(role).at) return null;
    used(role).at = map.world.now + DEVICE.pace;
    const near = monsters(map).filter((monster) => distance(monster, role) <= DEVICE.reach);
    const actors = near.map((monster) => ({
      ...hurt(monster, Math.ceil(monster.maxHp * (monster.isBoss ? DEVICE.ofBoss : DEVICE.share)), role),
      status: 1,
    }));
    showCast(role, { skillId: DEVICE.skill, dir: role.dir, targetX: x, targetY: y, actors });
    return null;
  },
} satisfies Replies;
