/** Whom one can meet: players of all accounts, and the bots. */
import { MsgId } from '#src/net/proto/MsgId';
import type { Session } from '../game';
import { succeeds } from '../Refusal';
import { perRole, type Role, type World } from '../world';
import { Bot } from '../world/Bot';
import { BOTS } from '../world/bots';
import { everyMoment } from './events';

export function botsOf(world: World): Bot[] {
  const maps = new Set(BOTS.map(({ mapId }) => mapId));
  return [...maps].flatMap((id) =>
    [...world.map(id)!.actors.values()].filter((actor) => actor instanceof Bot),
  );
}

export function everybody({ game }: Session): Role[] {
  return [...[...game.accounts.values()].flatMap(({ roles }) => roles), ...botsOf(game.world)];
}

/** Whether somebody is called so already. */
export const isNameTaken = (session: Session, name: string): boolean =>
  everybody(session).some(({ main }) => main.name === `s1.${name}`);

export const isOnline = (role: Role): boolean => !!role.session || role instanceof Bot;

/** Clients take a guild's diary apart at its commas, and show of a name only what stands after its dot. */
export const isForbidden = (name: string): boolean => /敏感|[\s.,]/.test(name);

/** As lists of players tell of somebody. */
export function known(role: Role) {
  const { id, name, serverId, lv, vocation, sex, bpName: bangPaiName, bpId: familyId } = role.main;
  return { id, name, serverId, lv, vocation, sex, bangPaiName, familyId, isOnLine: isOnline(role) ? 1 : 0 };
}

export const playersOf = ({ maps }: World): Role[] => [...maps].flatMap(({ players }) => [...players]);

/** A row of `MsgData` for all who play. */
export function announce(world: World, id: number, ...strs: readonly string[]): void {
  for (const map of world.maps) map.push(MsgId.S2C_103, { id, strs });
}

/** Rows of `MsgData` that somebody has still to hear. */
const unheard = perRole((): { id: number; strs: readonly string[] }[] => []);
const tellNews = (role: Role): void => {
  for (const line of role.session ? unheard(role).splice(0) : []) role.session?.push(MsgId.S2C_103, line);
};
/** He hears it now, or as soon as he is back; bots read nothing. */
export function inform(role: Role, id: number, ...strs: readonly string[]): void {
  if (!role.isPlayed) return;
  unheard(role).push({ id, strs });
  tellNews(role);
}
everyMoment(tellNews);

/** Unless it has become impossible meanwhile. */
export const later = (role: Role, ms: number, act: () => void): void =>
  role.map.world.after(ms, () => succeeds(act));

/** Again and again for as long as his player stays; `act` says after how many milliseconds. */
export function whileHere(role: Role, first: number, act: () => number): void {
  const { session } = role;
  const { world } = role.map;
  const again = () => {
    if (role.session === session) world.after(act(), again);
  };
  world.after(first, again);
}
