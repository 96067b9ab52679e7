/** The map of bosses that guilds fight for: with every one that falls it grows, and after some their lord comes. */
import { now } from '../clock';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { whenFallen } from '../world/Boss';
import type { GameMap } from '../world/GameMap';
import { everySecond } from '../world/GameMap';
import { guildOf } from '../world/Guild';
import { doors } from './maps';

/** A row of `ErrorData`. */
const NO_GUILD = 325;
const MAP = '6251';
const CHIEF = 10_029;
/** So many fall before their lord comes, and so many for a level of the map. */
const [CALL, LEVEL] = [2, 2];
const HIGHEST = 20;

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
whenFallen(({ map, row }) => {
  if (map.id !== MAP) return;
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
  return { mapLevel: Math.min(HIGHEST, 1 + Math.floor((fallen.get(map) ?? 0) / LEVEL)), list };
}

export default {
  596: (_request, { role }) => figures(role.map),
} satisfies Replies;
