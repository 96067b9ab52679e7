/** Everybody against one boss: who hurts it most, and courage for money. */
import { Refusal, type Replies } from '../game';
import { perRole, type Role } from '../world';
import type { GameMap } from '../world/GameMap';
import { Monster } from '../world/Monster';

/** A row of `ErrorData`. */
const IN_VAIN = 1301;
const PRICE = 50_000;
/** In percent: how often it helps, and how much. */
const COURAGE = { chance: 50, gain: 10 } as const;
const PLACES = 10;

const courage = perRole(() => ({ level: 0 }));

const bossOf = (map: GameMap) =>
  [...map.actors.values()].find((actor): actor is Monster => actor instanceof Monster && actor.isBoss);

function figures(role: Role) {
  const harm = bossOf(role.map)?.harm ?? [];
  const place = harm.findIndex(([by]) => by === role);
  return {
    list: harm.slice(0, PLACES).map(([{ main }, intValue]) => ({ strValue: main.name, intValue })),
    count: place + 1,
    status: harm[place]?.[1] ?? 0,
    guwucount: courage(role).level,
    time: 0,
  };
}

export default {
  1840: (_request, { role }) => figures(role),
  1838: (_request, { role }) => {
    role.pay({ money: PRICE });
    if (role.map.world.random(100) >= COURAGE.chance) throw new Refusal(IN_VAIN);
    const level = ++courage(role).level;
    role.courage = (level * COURAGE.gain) / 100;
    return { intValue: level };
  },
} satisfies Replies;
