/** New names for characters and guilds; each takes a card. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import type { Prepare, Replies } from '../game';
import { Refusal } from '../Refusal';
import { type Guild, guildOf, LEADER } from '../world/Guild';
import { isNamed } from './guild';
import { isForbidden, isNameTaken } from './people';

/** Rows of `ErrorData`. */
const [TAKEN, FORBIDDEN, NO_RIGHT, GUILD_TAKEN] = [21, 22, 329, 328];
const [OWN, GUILD] = ['223001', '223002'];
/**
 * In code points, as the spread counts them: a character made of a surrogate pair is one, not two.
 */
const LONGEST = 7;

export const prepare: Prepare = (role, level) => {
  if (level < 20) return;
  role.give(OWN);
  role.give(GUILD);
};

function rename(guild: Guild, name: string): void {
  Object.assign(guild, { name });
  // Members carry the guild's name as an attribute of their own, so each has to be given the new
  // one.
  for (const member of guild.members) member.set(NET_ATT.net_guild_name, name);
  guild.tell({ bangPaiName: name });
}

export default {
  14: ({ strValue: name, intValue: type }, session) => {
    const { role } = session;
    if (!name || [...name].length > LONGEST || isForbidden(name)) throw new Refusal(FORBIDDEN);
    if (type === 1) {
      const guild = guildOf(role);
      if (!guild || role.main.rank !== LEADER) throw new Refusal(NO_RIGHT);
      if (isNamed(session, name)) throw new Refusal(GUILD_TAKEN);
      // Taken after the last refusal above it, so that a name turned down costs no card.
      role.take(GUILD);
      rename(guild, name);
      return null;
    }
    if (isNameTaken(session, name)) throw new Refusal(TAKEN);
    role.take(OWN);
    // `isNameTaken` compares with the same prefix; without it here, a name given by a card would
    // not be found as taken.
    role.set(NET_ATT.net_name, `s1.${name}`);
    return null;
  },
} satisfies Replies;
