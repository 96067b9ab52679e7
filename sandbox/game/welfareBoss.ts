/** The welfare square: one boss on each floor, whose owner is rewarded some times a day, and so is who helps him. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { MsgId } from '#src/net/proto/MsgId';
import type { Presence, Replies } from '../game';
import { Refusal, SILENT } from '../Refusal';
import { row, rows } from '../tables';
import { perRole, type Role } from '../world';
import { type Boss, whenFallen } from '../world/Boss';
import { witness } from '../world/deeds';
import { everySecond, type GameMap } from '../world/GameMap';
import { guildOf } from '../world/Guild';
import { Hunter } from '../world/Hunter';
import { everyDay } from './events';
import { send } from './mail';
import { enter, isFitFor } from './maps';
import { whileHere } from './people';

/** Rows of `ErrorData`. */
const [TOO_OFTEN, NO_GUILD, LAPSED] = [8, 325, 337];
const TRACKER = 'FuliBossTrack';
const { attr_fuliboss_count: TRIES, attr_fuliboss_assist_count: HELPS } = NET_ATT;
const DAILY = { tries: 3, helps: 5 } as const;
/** Milliseconds: how long a friend stays, and how often one of the guild calls. */
const STAY = 180_000;
/** The same: until who has come for a boss goes when it is done. */
const GOODBYE = 3000;
const LONELY = 150_000;

everyDay((role) =>
  role.setAll([
    [TRIES, DAILY.tries],
    [HELPS, DAILY.helps],
  ]),
);

interface Call {
  readonly friend: Role;
  readonly mapId: string;
}
/** By who has called him. */
const calls = perRole(() => new Map<string, Call>());
/** It lapses when he goes. Who is no player comes when he is answered. */
const stands = ({ friend, mapId }: Call) =>
  !friend.isPlayed || (friend.session !== null && friend.map.id === mapId);
export const isCalled = (role: Role, to: string): boolean =>
  [...calls(role).values()].some((call) => call.mapId === to && stands(call));
function call(friend: Role, role: Role, mapId: string): void {
  calls(role).set(friend.id, { friend, mapId });
  role.session?.push(MsgId.S2C_2173, { strValue1: mapId, strValue2: friend.id, strValue3: friend.main.name });
}

/** Those who fight on his side: what they do to bosses counts for him. */
const helpers = perRole(() => new Set<Role>());
function help(role: Role, friend: Role): void {
  role.helps = friend;
  helpers(friend).add(role);
}
/** He fights for himself again. */
function endHelp(role: Role): void {
  if (role.helps) helpers(role.helps).delete(role);
  role.helps = null;
}
/** All do so, and who is no player goes home. */
function dismiss(friend: Role): void {
  for (const role of helpers(friend)) {
    endHelp(role);
    if (!role.isPlayed) seeOff(role);
  }
}
const seeOff = (bot: Role) => bot.map.world.after(GOODBYE, () => bot.map.remove(bot));

/** Players who have helped its owner to win it. */
export const helpersOf = (boss: Boss): Role[] => boss.helpers.filter(({ isPlayed }) => isPlayed);

const bossOf = (map: GameMap) => map.lairs[0]?.boss;
const listOf = (map: GameMap) =>
  (bossOf(map)?.harm ?? []).map(([by, damage]) => ({
    name: by.main.name,
    playerId: by.id,
    damage,
    hanghui: by.main.bpId,
    guishu: bossOf(map)?.owner === by ? 1 : 0,
  }));

const fought = new WeakSet<GameMap>();
everySecond.set(TRACKER, (map) => {
  const isFought = !bossOf(map)?.isDead && !!bossOf(map)?.harm.length;
  if (!isFought && !fought.has(map)) return;
  if (isFought) fought.add(map);
  else fought.delete(map);
  map.push(MsgId.S2C_2178, { list: isFought ? listOf(map) : [] });
});

whenFallen((boss) => {
  const { map, owner } = boss;
  const floor = row('FuLiBossData', map.id);
  if (!floor || !owner) return;
  if (owner.isPlayed && owner.get(TRIES) > 0) {
    owner.set(TRIES, owner.get(TRIES) - 1);
    const items = (floor.reward ?? []).map(([id, count]) => [id!, Number(count)] as const);
    send(owner, 'welfare', [map.row.name], { items });
  }
  for (const role of helpersOf(boss)) {
    if (role.get(HELPS) <= 0) continue;
    role.set(HELPS, role.get(HELPS) - 1);
    role.earn({ bindGold: Number(row('GlobalParsData', 'fuLiAssistRewardCqbCount')!.value) });
    role.session?.push(MsgId.S2C_2175, { strValue: owner.id, strValue2: map.id });
  }
});
// Help ends with the boss for which it came…
whenFallen(({ harm }) => {
  for (const friend of new Set(harm.map(([by]) => by.helps ?? by))) {
    if (!friend.isPlayed && helpers(friend).size) seeOff(friend);
    dismiss(friend);
  }
});
// …or when one of the two goes elsewhere.
witness((role, deed) => {
  if (deed !== 'enter') return;
  if (role.helps?.map !== role.map) endHelp(role);
  if ([...helpers(role)].some(({ map }) => map !== role.map)) dismiss(role);
});

/**
 * Members of his guild who may come hear that he needs them, and two come at once to fight on his side. As long as these
 * are there he need not call again.
 */
export function callFriends(role: Role): void {
  if ([...helpers(role)].some(({ isPlayed }) => !isPlayed)) throw new Refusal(TOO_OFTEN);
  endHelp(role);
  const { map } = role;
  for (const member of guildOf(role)!.members) {
    if (member !== role && member.map !== map && isFitFor(member, map.id)) call(role, member, map.id);
  }
  for (const number of [3, 4]) help(bring(role, number), role);
}

/** One of his guild, for some time. */
function bring(role: Role, number: number, name?: string): Hunter {
  const { map, main } = role;
  const { home } = map.lairs[0]!;
  const friend = new Hunter({ mapId: map.id, lv: main.lv, ...home, name, guild: main.bpName }, number);
  friend.main.bpId = main.bpId;
  map.add(friend, map.near(role, 3));
  map.world.after(STAY, () => {
    endHelp(friend);
    dismiss(friend);
    map.remove(friend);
  });
  return friend;
}

/** One of his guild cannot manage a boss alone. */
function invite(role: Role): void {
  const friends = guildOf(role)?.members.filter(({ isPlayed }) => !isPlayed) ?? [];
  const friend = friends.length > 0 && role.map.world.pick(friends);
  const floor = rows('FuLiBossData').findLast(({ mapId }) => mapId !== role.map.id && isFitFor(role, mapId));
  if (!friend || !floor) return;
  call(friend, role, floor.mapId);
}

export const presence: Presence = (role, isHere) => {
  if (!isHere) {
    endHelp(role);
    dismiss(role);
    return;
  }
  whileHere(role, LONELY / 2, () => {
    invite(role);
    return LONELY;
  });
};

export default {
  2171: ({ strValue: id }, { role }) => {
    const floor = rows('FuLiBossData').find(({ bossId }) => bossId === id);
    const lair = [...role.map.world.maps].find((map) => map.id === floor?.mapId)?.lairs[0];
    return {
      reliveTime: Math.ceil((lair?.wait ?? 0) / 1000),
      curHp: lair?.boss.hp ?? row('MonsterData', floor?.monsterIds ?? '')?.maxHp ?? 0,
      guishu: lair?.boss.owner?.main.name ?? '',
    };
  },

  2172: (_request, { role }) => {
    if (!guildOf(role)) throw new Refusal(NO_GUILD);
    if (!row('FuLiBossData', role.map.id)) throw new Refusal(SILENT);
    callFriends(role);
    return null;
  },

  /** To whoever has called, once. */
  2174: ({ strValue: friendId, strValue2: mapId }, { role }) => {
    const call = calls(role).get(friendId);
    if (call?.mapId !== mapId || !stands(call)) throw new Refusal(LAPSED);
    const { friend } = call;
    enter(role, mapId);
    calls(role).delete(friendId);
    help(role, friend.isPlayed ? friend : bring(role, 5, friend.main.name.slice(3)));
    return null;
  },
} satisfies Replies;
