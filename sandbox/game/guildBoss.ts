/** The map of bosses that guilds fight for: with every one that falls it grows, and at his hours their lord comes. */
import { MsgId } from '#src/net/proto/MsgId';
import { now } from '../clock';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import { type Boss, whenFallen } from '../world/Boss';
import { Drop } from '../world/Drop';
import { everySecond, type GameMap } from '../world/GameMap';
import { guildOf } from '../world/Guild';
import { type Lair, whenBossesChange } from '../world/Lair';
import { calls, isOpen, report } from './battles';
import { timeUntil } from './events';
import { award } from './mail';
import { doors } from './maps';

/** A row of `ErrorData`. */
const NO_GUILD = 325;
const MAP = '6251';
const TRACKER = 'HangHuiBossTrack';
const CHIEF = 10_029;
const HOURS = 'hd_jindi';
calls.set(HOURS, 49);
/** So many fall for a level of the map. */
const LEVEL = 2;
const HIGHEST = 20;
/** So many things for the map's level, of some more than one; and what everybody gets who has fought. */
const FINDS = 2;
const COUNTS: Readonly<Record<string, number>> = { 280601: 100, 251401: 5 };
const THANKS = [
  ['280601', 100],
  ['251401', 2],
] as const;
/** For the guild that has done most, as its diary tells. */
const FUNDS = 200;

/** How many have fallen, whether it is their lord's hour, and whether he is among them since it began. */
const states = new WeakMap<GameMap, { fallen: number; isHere: boolean; isWon: boolean }>();
function stateOf(map: GameMap) {
  const state = states.get(map) ?? { fallen: 0, isHere: false, isWon: false };
  states.set(map, state);
  return state;
}
const isChief = ({ row }: Lair) => row.mainType === CHIEF;

doors.set(MAP, (role) => {
  if (!guildOf(role)) throw new Refusal(NO_GUILD);
});

everySecond.set(TRACKER, (map) => {
  const state = stateOf(map);
  const isHere = isOpen(map.world, HOURS);
  if (!isHere) state.isWon = false;
  const chief = map.lairs.find(isChief)!;
  if (state.isHere && !isHere && chief.isAwake) {
    const { name } = row('ActivityData', HOURS)!;
    for (const player of map.players) report(player, name, `${chief.row.name}已经退去`);
  }
  state.isHere = isHere;
  if (isHere && !state.isWon) chief.call();
  else chief.banish();
});
const levelOf = (map: GameMap) => Math.min(HIGHEST, 1 + Math.floor(stateOf(map).fallen / LEVEL));

/** Something for its present level lies there, too. */
function share(boss: Boss): void {
  const { map, harm, guild } = boss;
  const { reward } = rows('FamilyBossRewardCfg').findLast(({ maplv }) => maplv <= levelOf(map))!;
  for (let i = 0; i < FINDS; i++) {
    const id = map.world.pick(reward!);
    new Drop(map, boss, id, COUNTS[id] ?? 1, guild);
  }
  for (const [role] of harm)
    if (role.isPlayed) award(role, map.row.name, ['guildBoss', [boss.row.name], { items: THANKS }]);
  const house = harm.map(([role]) => guildOf(role)).find((one) => one?.id === guild);
  if (!house) return;
  house.money += FUNDS;
  house.write('bangpai_127', boss.row.name, FUNDS);
  house.tell({ money: house.money });
}

whenFallen((boss) => {
  const { map, row } = boss;
  if (map.id !== MAP) return;
  share(boss);
  const state = stateOf(map);
  state.fallen++;
  if (row.mainType === CHIEF) state.isWon = true;
  tellAll(map);
});
const tellAll = (map: GameMap) => map.push(MsgId.S2C_596, figures(map));
whenBossesChange.set(TRACKER, tellAll);

function figures(map: GameMap) {
  const waitOf = (lair: Lair) => (isChief(lair) ? timeUntil(HOURS) : lair.wait);
  const list = map.lairs.map((lair) => ({
    strValue: lair.row.id,
    strValue2: String(lair.isAwake ? -1 : now() + waitOf(lair)),
  }));
  return { mapLevel: levelOf(map), list };
}

export default {
  596: (_request, { role }) => figures(role.map),
} satisfies Replies;
