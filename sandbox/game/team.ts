/** Teams: the first member leads. One bot always has a team for others to join, another one likes to join. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { MsgId } from '#src/net/proto/MsgId';
import { reply } from '../codec';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row } from '../tables';
import { newId, perRole, type Role } from '../world';
import { Bot } from '../world/Bot';
import { hasBlocked, lookUp, reach, relations } from './friends';
import { botsOf, everybody, inform, isOnline, later } from './people';

/** Rows of `ErrorData`. */
const [ENDED, HAS_TEAM, FULL, IS_TAKEN, NO_TEAM, OFFLINE, NOBODY, NO_RIGHT] = [
  17, 301, 302, 303, 304, 312, 313, 329,
];
/** Rows of `MsgData`. */
const [LAPSED, CAME, JOINED, LEFT, REMOVED, LEADS, YOU_LEAD, DECLINED, AWAY, BACK, INVITED, ASKED] = [
  80, 81, 82, 83, 84, 85, 86, 87, 88, 89, 91, 92,
];
/**
 * The bot with this name gets a team of its own in presence() whenever someone arrives and it has
 * none. The one named COMPANION instead applies to a team that a player has founded by request
 * 112.
 */
const LEADER = 's1.听雨';
const COMPANION = 's1.苏小蛮';
/** Milliseconds in which a bot makes up its mind, and after which members are told of each other. */
const THOUGHT = 3000;
const NEWS = 1000;

interface Team {
  readonly id: string;
  readonly members: Role[];
  /** Who was invited, and by whom; with null he has asked himself. */
  readonly awaited: Map<Role, Role | null>;
}
/**
 * The link from a role to its team. join and leave change it together with `members`, and both
 * must agree. No register of teams exists: they are found by mapping teamOf over
 * everybody(session), so a team that its last member has left can't be looked up any more.
 */
const places = perRole(() => ({ team: null as Team | null }));
export const teamOf = (role: Role): Team | null => places(role).team;

const most = () => Number(row('GlobalParsData', 'maxTeam')!.value);

/**
 * watch compares these fields as JSON from one look to the next, so a field added here that
 * changes often makes the whole roster go out more often.
 */
const member = (role: Role) => {
  const { id, name, lv, vocation, sex, bpName: familyname, mapId } = role.main;
  const { curHp, maxHp } = role.main.playerAttribute!;
  return { id, name, lv, vocation, sex, familyname, mapId, isOnLine: isOnline(role) ? 1 : 0, curHp, maxHp };
};
const roster = (team: Team) => ({ teamlist: team.members.map(member) });
const card = (role: Role) => {
  const { id: chrId, name, serverId, lv, vocation, bpName: bangpaiId } = role.main;
  return { chrId, name, serverId, lv, vocation, bangpaiId };
};

function tellRoster(team: Team, removeList: string[] = []): void {
  for (const { session } of team.members) session?.push(MsgId.S2C_116, { ...roster(team), removeList });
}

/** Who is meant is spoken to, the others hear of him. */
function tell(team: Team, one: Role, toOthers: number, toHim?: number): void {
  // The loop works whether or not `one` is still a member, so leave can call this after taking him
  // out. The message to himself names whoever is first at this moment, so `members` must have its
  // final order before.
  for (const other of team.members)
    if (other !== one) other.session?.push(MsgId.S2C_103, { id: toOthers, strs: [one.main.name] });
  if (toHim) one.session?.push(MsgId.S2C_103, { id: toHim, strs: [team.members[0]!.main.name] });
}

/** Its own client, and whoever sees it. */
function mark(role: Role): void {
  // The team is read afresh, so `members` and the role's place have to be changed before this is
  // called. 0 stands for the leader and 1 for all others, also for somebody without a team, whose
  // team id goes out as an empty string.
  const team = teamOf(role);
  const lead = team?.members[0] === role ? 0 : 1;
  role.setAll([
    [NET_ATT.net_teamid, team?.id ?? ''],
    [NET_ATT.team_lead, lead],
  ]);
  const news = reply(MsgId.S2C_125, { strValue: role.id, intValue: lead, strValue2: team?.id ?? '' });
  role.session?.send(news);
  if (role.map) role.tell(news);
}

/**
 * Both refusals come before the first change, so a refused join leaves the team and the role as
 * they were. They repeat what apply and invite have tested, because the answer may come much
 * later, when the team has filled up or the role has found another.
 */
function join(team: Team, role: Role): void {
  if (teamOf(role)) throw new Refusal(HAS_TEAM);
  if (team.members.length >= most()) throw new Refusal(FULL);
  // admit has removed the entry already, but a bot that was invited comes here directly and would
  // otherwise stay on the list.
  team.awaited.delete(role);
  team.members.push(role);
  places(role).team = team;
  mark(role);
  tellRoster(team);
  // A founder is alone, and nobody needs to be told that he came to himself.
  if (team.members.length > 1) tell(team, role, CAME, JOINED);
  watch(team);
}

/**
 * Founding goes through join, so a role who is in a team already is refused with HAS_TEAM and the
 * new object is dropped.
 */
function found(role: Role): Team {
  const team: Team = { id: `t${newId()}`, members: [], awaited: new Map() };
  join(team, role);
  return team;
}

function leave(role: Role): void {
  const team = teamOf(role);
  if (!team) throw new Refusal(NO_TEAM);
  // This has to be read before the splice; afterwards the first place belongs to the successor.
  const led = team.members[0] === role;
  team.members.splice(team.members.indexOf(role), 1);
  places(role).team = null;
  mark(role);
  // The one who leaves is out of the list by now and isn't sent this. The handlers 118 and 119
  // tell him themselves.
  for (const { session } of team.members) session?.push(MsgId.S2C_119, { strValue: role.id });
  tell(team, role, LEFT);
  // The successor stands first already, so the sort in lead changes nothing here, but lead also
  // marks him, announces him and passes him the open applications. If nobody is left, there is
  // nothing to hand over.
  if (led && team.members[0]) lead(team, team.members[0]);
}

function lead(team: Team, role: Role): void {
  const [before] = team.members;
  // The sort is stable: the new leader moves to the front and the others keep their order, so [A,
  // B, C] with C chosen becomes [C, A, B]. The role must be a member, or the order stays as it
  // was.
  team.members.sort((a, b) => Number(b === role) - Number(a === role));
  // The former leader was read before the sort, since his mark changes too. After leave both are
  // the same role, and the Set keeps him from being marked twice.
  for (const one of new Set([before!, role])) mark(one);
  for (const { session } of team.members) session?.push(MsgId.S2C_114, { strValue: role.id });
  tellRoster(team);
  tell(team, role, LEADS, YOU_LEAD);
  askLeader(team);
}

/** Whoever leads decides about those who have asked. */
function askLeader(team: Team): void {
  const [leader] = team.members;
  for (const [applicant, by] of team.awaited) {
    // An entry with an inviter waits for the invited one's answer, not for the leader's. An
    // applicant who has found a team meanwhile is passed over but stays on the list.
    if (by || teamOf(applicant)) continue;
    // The applicant may have gone offline while the bot thinks. If askLeader runs twice in that
    // time, two answers are under way for him; once the first has let him in, admit ends the
    // second quietly.
    if (leader instanceof Bot) later(leader, THOUGHT, () => isOnline(applicant) && admit(team, applicant));
    else leader!.session?.push(MsgId.S2C_129, card(applicant));
  }
}

/** For the map: where those are who are on the same one. */
function tellPlaces({ members }: Team): void {
  for (const { session, map } of members) {
    // The list includes the receiver himself, and leaves out members who are on another map.
    const near = members.filter((one) => one.map === map);
    const list = near.map(({ id, main, x, y }) => ({
      strValue: id,
      name: main.name,
      intValue: x,
      intValue2: y,
    }));
    session?.push(MsgId.S2C_128, { list });
  }
}

/** Members see how the others are, as long as one of them plays. */
const watched = new WeakSet<Team>();
function watch(team: Team): void {
  if (watched.has(team)) return;
  watched.add(team);
  // Since no roster equals an empty string, the first look sends one in any case; later looks send
  // it when something in it has changed. Places are sent at each look.
  let last = '';
  const look = () => {
    // Any connected member will do, as he is needed for the timer of his world. Without one the
    // loop ends and the team is struck from `watched`, so that join or presence can start it
    // again.
    const player = team.members.find(({ session }) => session);
    if (!player) {
      watched.delete(team);
      return;
    }
    const now = JSON.stringify(roster(team));
    if (now !== last) tellRoster(team);
    last = now;
    tellPlaces(team);
    player.map.world.after(NEWS, look);
  };
  look();
}

const leading = (role: Role): Team => {
  const team = teamOf(role);
  if (team?.members[0] !== role) throw new Refusal(team ? NO_RIGHT : NO_TEAM);
  return team;
};

/**
 * The application is stored before anybody is asked, because askLeader goes through `awaited`. If
 * the first member is offline, the lead passes for good to the first one online: with A away, [A,
 * B, C] becomes [B, A, C], and lead then calls askLeader itself.
 */
function apply(role: Role, team: Team): void {
  if (teamOf(role)) throw new Refusal(HAS_TEAM);
  if (team.members.length >= most()) throw new Refusal(FULL);
  // Somebody who is there decides.
  const leader = team.members.find(isOnline);
  if (!leader) throw new Refusal(OFFLINE);
  // This goes out before the block is looked at, so the applicant reads the same message either
  // way.
  role.session?.push(MsgId.S2C_103, { id: ASKED, strs: [leader.main.name] });
  if (hasBlocked(leader, role)) return;
  team.awaited.set(role, null);
  if (leader !== team.members[0]) lead(team, leader);
  else askLeader(team);
}

/**
 * Any member may invite, not just the leader. An invitation replaces an application of the same
 * role in `awaited`, after which the leader isn't asked about him any more.
 */
function invite(role: Role, other: Role): void {
  const team = teamOf(role);
  // He may have been removed a moment ago.
  if (!team) throw new Refusal(NO_TEAM);
  if (teamOf(other)) throw new Refusal(IS_TAKEN);
  if (team.members.length >= most()) throw new Refusal(FULL);
  role.session?.push(MsgId.S2C_103, { id: INVITED, strs: [other.main.name] });
  if (hasBlocked(other, role)) return;
  team.awaited.set(other, role);
  if (other instanceof Bot) later(role, THOUGHT, () => join(team, other));
  else other.session?.push(MsgId.S2C_117, card(role));
}

function admit(team: Team | null, role: Role): void {
  // Friends who ask each other at the same moment both say yes.
  if (team && teamOf(role) === team) return;
  // The delete is also the test: it fails if the role isn't awaited, as does a missing team. The
  // entry is used up even if join then refuses, for instance because the team is full, and he has
  // to be asked or apply again.
  if (!team?.awaited.delete(role)) throw new Refusal(ENDED);
  join(team, role);
}

/** Whoever has gone meanwhile can still be refused, and leaves the list. */
const tellNo = (to: Role, by: Role) =>
  to.session?.push(MsgId.S2C_103, { id: DECLINED, strs: [by.main.name] });

export default {
  112: (_request, { role }) => {
    const team = found(role);
    const companion = botsOf(role.map.world).find(({ main }) => main.name === COMPANION)!;
    later(role, THOUGHT, () => {
      // By the time the bot has thought, the player may have left or joined another team.
      if (teamOf(role) !== team) return;
      // She does not wait for those who have gone.
      if (teamOf(companion)?.members.every(({ session }) => !session)) leave(companion);
      apply(companion, team);
    });
    return { strValue: team.id };
  },

  /** To a team, or to a player's; whoever has none either gets an invitation. */
  111: ({ strValue: id }, session) => {
    const { role } = session;
    const team = everybody(session)
      .map(teamOf)
      .find((one) => one?.id === id);
    // The id is tried as a team's first, then as a player's. If neither leads to a team, the
    // sender founds one, since invite needs it; a sender who is in a team already is refused there
    // with HAS_TEAM.
    const other = team ? null : reach(session, id);
    const his = team ?? teamOf(other!);
    if (his) apply(role, his);
    else {
      found(role);
      invite(role, other!);
    }
    return null;
  },

  117: ({ strValue2: id }, session) => invite(session.role, reach(session, id)),

  120: ({ strValue2: id, strValue: name, intValue: isWelcome }, session) => {
    const team = leading(session.role);
    const applicant = lookUp(session, id);
    if (isWelcome) {
      const one = reach(session, id);
      // Being in this very team is no error: admit returns quietly then, and the leader gets his
      // normal answer.
      if (teamOf(one) && teamOf(one) !== team) throw new Refusal(IS_TAKEN);
      admit(team, one);
    } else if (applicant && team.awaited.delete(applicant)) tellNo(applicant, session.role);
    const answer = { intValue: isWelcome, strValue: name, strValue2: team.id };
    applicant?.session?.push(MsgId.S2C_120, answer);
    return answer;
  },

  121: ({ chrId, name, type: accepts }, session) => {
    const { role } = session;
    const inviter = lookUp(session, chrId);
    const team = inviter ? teamOf(inviter) : null;
    // This is settled before admit, which removes the entry, because the answer below needs it
    // again. The inviter's present team counts, so an invitation lapses when he has left the team
    // he spoke for.
    const isAwaited = !!team && (teamOf(role) === team || team.awaited.has(role));
    if (accepts && isAwaited) admit(team, role);
    else if (accepts) role.session?.push(MsgId.S2C_103, { id: LAPSED, strs: [inviter?.main.name ?? name] });
    else if (team?.awaited.delete(role)) tellNo(inviter!, role);
    return { intValue: accepts && isAwaited ? 1 : 0, strValue: name, strValue2: team?.id ?? '' };
  },

  114: ({ strValue2: id }, session) => {
    const team = leading(session.role);
    const next = reach(session, id);
    if (teamOf(next) !== team) throw new Refusal(NOBODY);
    lead(team, next);
    return { strValue: id };
  },

  118: ({ strValue2: id }, { role }) => {
    const gone = leading(role).members.find((one) => one.id === id);
    // The leader can't remove himself this way; request 119 is for that.
    if (!gone || gone === role) throw new Refusal(NOBODY);
    leave(gone);
    gone.session?.push(MsgId.S2C_118, { strValue: id });
    inform(gone, REMOVED);
    return { strValue: id };
  },

  119: (_request, { role }) => {
    leave(role);
    return { strValue: role.id };
  },

  /** The roster itself is the answer. */
  115: (_request, { role }) => {
    const team = teamOf(role);
    if (team) role.session?.push(MsgId.S2C_116, roster(team));
  },

  122: ({ strs }, session) => {
    const teams = new Set(everybody(session).map(teamOf));
    const seen = [...teams].filter((team) => team && strs.includes(team.id)) as Team[];
    return {
      list: seen.map((team) => ({
        resId: team.id,
        name: team.members[0]!.main.name,
        list: team.members.map(member),
      })),
    };
  },

  /** Whom one could invite: 0 friends, 1 the guild. */
  130: ({ intValue: kind }, session) => {
    const { role } = session;
    // Without the first test, players who have no guild would match each other by their equal
    // empty ids.
    const guild = everybody(session).filter(({ main }) => main.bpId && main.bpId === role.main.bpId);
    const list = kind === 0 ? [...relations(role).friends] : guild;
    return {
      respList: list.filter(isOnline).map((one) => {
        const { id: chrId, name, lv, bpName: familyId } = one.main;
        return { chrId, name, lv, teamId: teamOf(one)?.id ?? '', familyId };
      }),
    };
  },
} satisfies Replies;

/** Whoever comes back is still asked. */
function remind(role: Role): void {
  const { session } = role;
  // The session must be there already. An invitation is repeated if its inviter is still in that
  // team, and a returning leader is asked again about open applications.
  for (const team of new Set(everybody(session!).map(teamOf))) {
    const inviter = team?.awaited.get(role);
    if (inviter && teamOf(inviter) === team) session!.push(MsgId.S2C_117, card(inviter));
    if (team?.members[0] === role) askLeader(team);
  }
}

export function presence(role: Role, isHere: boolean): void {
  if (isHere) remind(role);
  const team = teamOf(role);
  if (team) {
    for (const { session } of team.members)
      session?.push(MsgId.S2C_127, { strValue: role.id, intValue: isHere ? 1 : 0 });
    tell(team, role, isHere ? BACK : AWAY);
    if (isHere) {
      tellRoster(team);
      // While nobody was connected the loop may have stopped; if it still runs, this does nothing.
      watch(team);
    }
  }
  const bot = isHere && botsOf(role.map.world).find(({ main }) => main.name === LEADER);
  if (bot && !teamOf(bot)) found(bot);
}
