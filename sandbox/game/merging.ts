/** Guilds that become one. Those of the bots agree when there is room; some ask by themselves. */
import { MsgId } from '#src/net/proto/MsgId';
import type { Replies, Session } from '../game';
import { Refusal } from '../Refusal';
import type { Role } from '../world';
import { type Guild, guildOf, LEADER, MEMBER } from '../world/Guild';
import { allGuilds, FAILED, FULL, find, infoFor, LAPSED, own, peace, standing, THOUGHT } from './guild';
import { withdraw } from './leagues';
import { inform, later } from './people';

/** A row of `MsgData`. */
const MERGED = 38;

/**
 * A guild may be filled exactly: with room for 50, 30 and 20 fit, 30 and 21 don't.
 */
const hasRoomFor = (guild: Guild, other: Guild) => guild.members.length + other.members.length <= guild.room;

/**
 * Room is checked again here because the host may have grown since the request was made. The check
 * comes before any change, so a refusal leaves both guilds and the request as they were.
 */
function merge(session: Session, guest: Guild, host: Guild): void {
  if (!hasRoomFor(host, guest)) throw new Refusal(FULL);
  // The guest may have asked several guilds, and its request ends with all of them. The host is
  // told further down, once the merger is done.
  for (const guild of allGuilds(session)) {
    if (guild.suitors.delete(guest) && guild !== host) guild.tellSuitors();
  }
  host.suitors.delete(guest);
  peace(guest);
  withdraw(session.game.world, guest);
  const { leader } = guest;
  // Empties the guest and keeps its members in a list of their own, which the joining and the
  // messages below go through.
  const members = guest.members.splice(0);
  guest.successor = host;
  for (const applicant of guest.applicants) host.applicants.add(applicant);
  for (const titles of guest.won) host.won.add(titles);
  // Ranks are not carried over: the guest's leader becomes a plain member too.
  for (const member of members) host.join(member, MEMBER);
  host.money += guest.money;
  host.write('bangpai_128', guest.name);
  // Sent after the joining and the adding of money, so that both numbers are the new ones.
  host.tell({ count: host.members.length, money: host.money });
  host.tellSuitors();
  host.tellApplications(members);
  for (const member of members) {
    inform(member, MERGED, host.name);
    // Only who has asked for it has time to look at the new guild.
    if (member === leader) member.session?.push(MsgId.S2C_569, { intValue: 0, strValue: host.id });
    else member.session?.push(MsgId.S2C_553, infoFor(member)!);
  }
}

export default {
  597: ({ strValue: id }, session) => {
    const guild = own(session, LEADER);
    const host = find(session, id);
    if (host === guild) throw new Refusal(FAILED);
    if (!hasRoomFor(host, guild)) throw new Refusal(FULL);
    host.suitors.add(guild);
    host.tellSuitors();
    // Guilds in `standing` answer by themselves after a while. By then the asker may have changed
    // guilds or the request may be gone, so both are looked at again.
    if (standing(session.game.world).includes(host)) {
      later(session.role, THOUGHT, () => {
        if (guildOf(session.role) === guild && host.suitors.has(guild)) merge(session, guild, host);
      });
    }
    return null;
  },

  /** 1 accepts, 0 refuses. */
  598: ({ strValue: id, intValue: accepts }, session) => {
    const host = own(session, LEADER);
    // Searched only among those who have asked: a guild that has merged elsewhere meanwhile is no
    // longer found here.
    const guest = [...host.suitors].find((one) => one.id === id);
    if (!guest) throw new Refusal(LAPSED);
    if (accepts) merge(session, guest, host);
    else {
      host.suitors.delete(guest);
      host.tellSuitors();
    }
    return null;
  },
} satisfies Replies;

/**
 * Only the one who arrives is told, not the whole guild.
 */
export function presence(role: Role, isHere: boolean): void {
  const guild = guildOf(role);
  if (isHere && guild?.suitors.size) guild.tellSuitors([role]);
}
