/** Friends, blacklists and with whom one has spoken. A bot soon wants to be everybody's friend. */
import { FriendType } from '#src/data/const/social';
import { MsgId } from '#src/net/proto/MsgId';
import type { Replies, Session } from '../game';
import { Refusal, succeeds } from '../Refusal';
import { perRole, Role } from '../world';
import { Bot } from '../world/Bot';
import { guildOf } from '../world/Guild';
import { botsOf, everybody, isOnline, known } from './people';

const { MyFriend, MyEnemy, Blacklist } = FriendType;
/** Rows of `ErrorData`. */
const FAILED = 1;
/**
 * Which of the two is thrown depends on whose list is full, seen from the first one given to
 * befriend.
 */
const [LIST_FULL, HIS_LIST_FULL] = [311, 316];
const OFFLINE = 312;
const NOBODY = 313;
const MOST = 100;
/** The bot that makes friends, and after how many milliseconds of play. */
const FRIENDLY = 's1.苏小蛮';
const SHY = 25_000;

/**
 * What one role knows of others. Friendship is meant to stand on both sides and is changed through
 * befriend and part; the other sets belong to one side alone.
 */
class Relations {
  readonly friends = new Set<Role>();
  readonly blocked = new Set<Role>();
  /** By whom it was slain. */
  readonly enemies = new Set<Role>();
  /** The latest last. */
  readonly recent = new Set<Role>();
  /** Who waits for an answer. */
  readonly applicants = new Set<Role>();
  /** Knows the bots from former days. */
  knowsBots = false;
}
export const relations = perRole(() => new Relations());

export const hasBlocked = (role: Role, other: Role): boolean => relations(role).blocked.has(other);

export function hasSpoken(role: Role, other: Role): void {
  const { recent } = relations(role);
  // A Set keeps the old place of somebody added again, so he is taken out first to become the
  // latest.
  recent.delete(other);
  recent.add(other);
}

/** Whom the player could have met. */
export function lookUp(session: Session, id = ''): Role | undefined {
  const { friends, blocked, recent, applicants } = relations(session.role);
  const mates = guildOf(session.role)?.members ?? [];
  // Goes beyond those who can be met now: friends, blocked players and applicants may be away and
  // must still be found by id.
  const all = [...everybody(session), ...friends, ...blocked, ...recent, ...applicants, ...mates];
  return all.find((one) => one.id === id);
}
/** Somebody else. */
export function find(session: Session, id = ''): Role {
  const role = lookUp(session, id);
  if (!role || role === session.role) throw new Refusal(NOBODY);
  return role;
}
/** Who can answer now. */
export function reach(session: Session, id = ''): Role {
  const role = find(session, id);
  if (!isOnline(role)) throw new Refusal(OFFLINE);
  return role;
}

/** Refusals are for the first. */
function befriend(a: Role, b: Role): void {
  // Both limits are checked before anything is added, so a refusal leaves both lists as they were.
  // With 100 friends on either side the next one is refused.
  if (relations(a).friends.size >= MOST) throw new Refusal(LIST_FULL);
  if (relations(b).friends.size >= MOST) throw new Refusal(HIS_LIST_FULL);
  relations(a).friends.add(b);
  relations(b).friends.add(a);
  // Each of them may have asked.
  relations(a).applicants.delete(b);
  relations(b).applicants.delete(a);
}

/** Whether somebody on a list of his is here. */
function tellLine(to: Role, list: number, { id }: Role, isHere: boolean): void {
  to.session?.push(MsgId.S2C_160, { intValue: list, strValue: id, intValue2: isHere ? 1 : 0 });
}

function apply(from: Role, to: Role): void {
  // Ends without a word: whoever is blocked gets no sign of it from here.
  if (hasBlocked(to, from) || relations(to).friends.has(from)) return;
  relations(to).applicants.add(from);
  to.session?.push(MsgId.S2C_152, known(from));
  if (!(to instanceof Bot)) return;
  // A bot says yes after three seconds. By then they may be friends or a list may be full, so both
  // are looked at again, and a refusal is swallowed because no request is waiting for it.
  from.map.world.after(3000, () => {
    if (relations(from).friends.has(to) || !succeeds(() => befriend(from, to))) return;
    from.session?.push(MsgId.S2C_156, { ...known(to), type: MyFriend });
  });
}

/**
 * Tells just the second one, and only if he had the first on his list. The caller sees to the
 * first: 153 by its answer, 151 by a message of its own.
 */
function part(a: Role, b: Role): void {
  relations(a).friends.delete(b);
  if (relations(b).friends.delete(a)) b.session?.push(MsgId.S2C_154, { intValue: MyFriend, strValue: a.id });
}

const listOf = (roles: Iterable<Role>) => [...roles].map(known);

export default {
  157: (_request, { role, game }) => {
    const mine = relations(role);
    if (mine.knowsBots) {
      // Put out before the rest, so that the acquaintances are made at the first look at the lists
      // and not at each one.
      mine.knowsBots = false;
      const [first, , third] = botsOf(game.world);
      befriend(role, first!);
      hasSpoken(role, third!);
    }
    return {
      LianxiRen: listOf(mine.recent).reverse(),
      friendlist: listOf(mine.friends),
      blacklist: listOf(mine.blocked),
    };
  },

  151: ({ strs: [id], id: type }, session) => {
    const { role } = session;
    const other = find(session, id);
    if (type === Blacklist) {
      // Blocking also drops the application and ends the friendship, so nobody is a friend and
      // blocked at once. Unblocking restores neither.
      relations(role).blocked.add(other);
      relations(role).applicants.delete(other);
      if (relations(role).friends.has(other)) {
        part(role, other);
        session.push(MsgId.S2C_154, { intValue: MyFriend, strValue: other.id });
      }
    } else if (relations(role).friends.has(other)) throw new Refusal(FAILED);
    else {
      // Friends hear each other.
      if (relations(role).blocked.delete(other))
        session.push(MsgId.S2C_154, { intValue: Blacklist, strValue: other.id });
      apply(role, other);
    }
    return { type, info: known(other) };
  },

  153: ({ strValue: id, intValue: type }, session) => {
    const other = find(session, id);
    if (type === Blacklist) relations(session.role).blocked.delete(other);
    else part(session.role, other);
    return { strValue: id, intValue: type };
  },

  /** 1 accepts, 2 refuses. */
  155: ({ strs: [id], id: type }, session) => {
    const { role } = session;
    const applicant = find(session, id);
    const { applicants, friends } = relations(role);
    // Both may have accepted at the same moment.
    const areFriends = friends.has(applicant);
    // Passes friends too: the one who accepts second finds his applicant already removed by
    // befriend and would otherwise be refused.
    if (!applicants.has(applicant) && !areFriends) throw new Refusal(FAILED);
    if (type === 1 && !areFriends) {
      befriend(role, applicant);
      // Clients take whoever they have accepted for present.
      role.map.world.after(0, () => tellLine(role, MyFriend, applicant, isOnline(applicant)));
      // The applicant is told here; the one who accepts learns it from the answer.
      applicant.session?.push(MsgId.S2C_156, { ...known(role), type: MyFriend });
    }
    applicants.delete(applicant);
    return { ...known(applicant), type };
  },

  158: ({ strValue: name }, session) => ({
    list: listOf(
      everybody(session).filter((other) => other !== session.role && other.main.name.slice(3).includes(name)),
    ).slice(0, 20),
  }),
} satisfies Replies;

/**
 * Called for coming and for going. Friends know of each other, so his own list is enough; who
 * counts him as an enemy is written on their side, so all players on all maps are asked.
 */
export function presence(role: Role, isHere: boolean): void {
  const mine = relations(role);
  for (const friend of mine.friends) tellLine(friend, MyFriend, role, isHere);
  for (const { players } of role.map.world.maps)
    for (const one of players) if (relations(one).enemies.has(role)) tellLine(one, MyEnemy, role, isHere);
  if (!isHere) return;
  // The lists are not stored by the client's last visit but sent anew: first the enemy himself,
  // then whether he is here.
  for (const enemy of mine.enemies) {
    role.session?.push(MsgId.S2C_156, { ...known(enemy), type: MyEnemy });
    tellLine(role, MyEnemy, enemy, isOnline(enemy));
  }
  for (const applicant of mine.applicants) role.session?.push(MsgId.S2C_152, known(applicant));
  role.map.world.after(SHY, () => {
    const bot = botsOf(role.map.world).find(({ main }) => main.name === FRIENDLY)!;
    // Asked after the delay, not before: the player may have left, or the bot may be waiting for
    // an answer already. Friends and blocked ones are sorted out by apply.
    if (role.session && !mine.applicants.has(bot)) apply(bot, role);
  });
}

/** Some acquaintances, of whom nobody is here. */
export function prepare(role: Role, level: number): void {
  if (level < 100) return;
  const mine = relations(role);
  mine.knowsBots = true;
  const people = [
    ['云中鹤', 0, 1, 96, '凌霄阁'],
    ['白芷', 1, 0, 88, '凌霄阁'],
    ['铁衣', 0, 1, 103, ''],
    ['讨人嫌', 1, 1, 61, ''],
    ['过客', 0, 0, 45, '听潮楼'],
  ] as const;
  // These roles are made without entering any world, so they exist in the lists alone. The guild
  // is a mere name here, used as its id as well.
  const [a, b, c, bore, stranger] = people.map(([name, job, sex, lv, guild]) => {
    const person = new Role(name, job, sex);
    Object.assign(person.main, { lv, bpId: guild, bpName: guild });
    return person;
  });
  for (const friend of [a!, b!, c!]) befriend(role, friend);
  mine.blocked.add(bore!);
  // Put in directly, not through apply, so nothing is pushed now; presence shows him when the
  // player comes.
  mine.applicants.add(stranger!);
  hasSpoken(role, stranger!);
}
