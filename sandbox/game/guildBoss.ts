/** The map of bosses that guilds fight for: with every one that falls it grows, and after some their lord comes. */
import { now } from '../clock';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { rows } from '../tables';
import { type Boss, whenFallen } from '../world/Boss';
import { Drop } from '../world/Drop';
import type { GameMap } from '../world/GameMap';
import { everySecond } from '../world/GameMap';
import { guildOf } from '../world/Guild';
import { award } from './mail';
import { doors } from './maps';

/** A row of `ErrorData`. */
const NO_GUILD = 325;
const MAP = '6251';
const CHIEF = 10_029;
/** So many fall before their lord comes, and so many for a level of the map. */
const [CALL, LEVEL] = [2, 2];
const HIGHEST = 20;
/** So many things for the map's level, of some more than one; and what everybody gets who has fought. */
const FINDS = 2;
const COUNTS: Readonly<Record<string, number>> = { 280601: 100, 251401: 5 };
const THANKS = [
  ['280601', 100],
  ['251401', 2],
] as const;

const fallen = new WeakMap<GameMap, number>();
const chiefOf = (map: GameMap) => map.lairs.find(({ row }) => row.mainType === CHIEF);

doors.set(MAP, (role) => {
  if (!guildOf(role)) throw new Refusal(NO_GUILD);
});

everySecond.set('HangHuiBossTrack', (map) => {
  if (fallen.has(map)) return;
  fallen.set(map, 0);
  chiefOf(map)?.banish();
});
const levelOf = (map: GameMap) => Math.min(HIGHEST, 1 + Math.floor((fallen.get(map) ?? 0) / LEVEL));

/** Something for its present level lies there, too, and all of it belongs to the guild that has done most. */
function share(boss: Boss): void {
  const { map, harm } = boss;
  const guilds = new Map<string, number>();
  for (const [{ main }, damage] of harm) guilds.set(main.bpId, (guilds.get(main.bpId) ?? 0) + damage);
  const [[best] = ['']] = [...guilds].sort(([, a], [, b]) => b - a);
  const { reward } = rows('FamilyBossRewardCfg').findLast(({ maplv }) => maplv <= levelOf(map))!;
  for (let i = 0; i < FINDS; i++) {
    const id = map.world.pick(reward!);
    new Drop(map, boss, id, COUNTS[id] ?? 1, best);
  }
  for (const drop of map.actors.values()) if (drop instanceof Drop && drop.from === boss) drop.owner = best;
  for (const [role] of harm)
    if (role.session) award(role, map.row.name, ['guildBoss', [boss.row.name], { items: THANKS }]);
}

whenFallen((boss) => {
  const { map, row } = boss;
  if (map.id !== MAP) return;
  share(boss);
  const count = (fallen.get(map) ?? 0) + 1;
  fallen.set(map, count);
  if (row.mainType === CHIEF) map.after(5000, () => chiefOf(map)?.banish());
  else if (count % CALL === 0) chiefOf(map)?.call();
  for (const { session } of map.players) session!.push(596, figures(map));
});

function figures(map: GameMap) {
  const list = map.lairs.map((lair) => ({
    strValue: lair.row.id,
    strValue2: String(lair.isAwake ? -1 : lair.isAbsent ? 0 : now() + lair.wait),
  }));
  return { mapLevel: levelOf(map), list };
}

export default {
  596: (_request, { role }) => figures(role.map),
} satisfies Replies;
