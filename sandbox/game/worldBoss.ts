/** Everybody against one boss: who hurts it most gets most, and courage can be bought. */
import { MsgId } from '#src/net/proto/MsgId';
import { PLACES } from '../bosses';
import type { Replies } from '../game';
import { Refusal, SILENT } from '../Refusal';
import { perRole, type Role } from '../world';
import { whenFallen } from '../world/Boss';
import { witness } from '../world/deeds';
import { everySecond } from '../world/GameMap';
import type { Lair } from '../world/Lair';
import type { Monster } from '../world/Monster';
import { ABSENCE } from '../world/Role';
import { award } from './mail';

/** A row of `ErrorData`. */
const IN_VAIN = 1301;
const PRICE = 50_000;
/** In percent: how often it helps, and how much. */
const COURAGE = { chance: 50, gain: 10 } as const;
/** Milliseconds for which the boss stays once somebody has come, as long as he is not left alone. */
const FIGHT = 300_000;
/** When somebody came first, and was there last. */
const fights = new WeakMap<Monster, { readonly begun: number; readonly seen: number }>();
const leftOf = ({ boss, map }: Lair) => {
  const { now } = map.world;
  const { begun, seen } = fights.get(boss) ?? { begun: now, seen: now };
  return boss.isDead || now > seen + ABSENCE ? 0 : Math.max(0, begun + FIGHT - now);
};
const SHOWN = 10;

const TRACKER = 'WorldBossTrack';
const MAP = PLACES.find(({ tracker }) => tracker === TRACKER)!.id;

/** For each place; all from the last one on get the same. */
const REWARDS: readonly (readonly (readonly [id: string, count: number])[])[] = [
  [
    ['280601', 1000],
    ['310002', 3],
    ['251401', 20],
  ],
  [
    ['280601', 700],
    ['310002', 2],
    ['251401', 15],
  ],
  [
    ['280601', 500],
    ['310002', 2],
    ['251401', 12],
  ],
  [
    ['280601', 300],
    ['310002', 1],
    ['251401', 9],
  ],
  [
    ['280601', 250],
    ['310002', 1],
    ['251401', 7],
  ],
  [
    ['280601', 200],
    ['251401', 5],
  ],
];

const courage = perRole(() => ({ level: 0 }));
function encourage(role: Role, level: number): void {
  courage(role).level = level;
  role.courage = (level * COURAGE.gain) / 100;
}
witness((role, deed, mapId) => {
  if (deed === 'enter' && mapId !== MAP && courage(role).level) encourage(role, 0);
});

function figures(role: Role) {
  const lair = role.map.lairs[0];
  const harm = lair?.boss.harm ?? [];
  const place = harm.findIndex(([by]) => by === role);
  return {
    list: harm.slice(0, SHOWN).map(([{ main }, intValue]) => ({ strValue: main.name, intValue })),
    count: place + 1,
    status: harm[place]?.[1] ?? 0,
    guwucount: courage(role).level,
    time: lair ? leftOf(lair) : 0,
  };
}

function reward({ harm, map }: Monster): void {
  for (const [i, [role]] of harm.entries()) {
    const items = REWARDS[Math.min(i, REWARDS.length - 1)]!;
    if (role.isPlayed) award(role, map.row.name, ['worldboss', [i + 1], { items }]);
  }
}
whenFallen((boss) => {
  if (boss.map.id === MAP) reward(boss);
});

everySecond.set(TRACKER, (map) => {
  const lair = map.lairs[0]!;
  const { now: seen } = map.world;
  if (map.players.size) fights.set(lair.boss, { begun: seen, ...fights.get(lair.boss), seen });
  if (lair.isAwake && !leftOf(lair)) {
    reward(lair.boss);
    lair.rest();
  }
  for (const role of map.players) role.session!.push(MsgId.S2C_1840, figures(role));
});

export default {
  1840: (_request, { role }) => figures(role),
  1839: () => ({
    itemList: REWARDS.map((items) => ({
      list: items.map(([strValue, intValue]) => ({ strValue, intValue })),
    })),
  }),
  /** It is paid whether it helps or not. */
  1838: (_request, { role }) => {
    if (role.map.id !== MAP) throw new Refusal(SILENT);
    role.pay({ money: PRICE });
    if (role.map.world.random(100) >= COURAGE.chance) throw new Refusal(IN_VAIN);
    encourage(role, courage(role).level + 1);
    return { intValue: courage(role).level };
  },
} satisfies Replies;
