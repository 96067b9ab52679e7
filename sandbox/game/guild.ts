/** Guilds. Three are always there; where no player decides, applicants are soon let in. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { CHANNEL_TAG } from '#src/data/const/chat';
import { exitHours } from '#src/guild/exitHours';
import { MsgId } from '#src/net/proto/MsgId';
import { now, openDay } from '../clock';
import type { Replies, Session } from '../game';
import { Refusal } from '../Refusal';
import { row } from '../tables';
import { newId, perRole, Role, type World } from '../world';
import { ELDER, Guild, guildOf, LEADER, MEMBER, placeOf, VICE } from '../world/Guild';
import { needToBe } from '../world/needs';
import { hasBlocked, reach } from './friends';
import { botsOf, everybody, inform, isForbidden, isOnline, later } from './people';

// Rows of `ErrorData`.
export const [FAILED, LAPSED, FULL, NO_RIGHT] = [1, 17, 327, 329];
const [BAD_SIGNS, NOBODY, HAS_GUILD, NAME_TAKEN, POOR, LEADER_IS_HERE] = [22, 313, 326, 328, 330, 333];
const [NOT_RECHARGED, TOO_SOON, IS_TAKEN, DISSOLVED, NO_GUILD, HIGHEST] = [335, 338, 340, 342, 906, 68401];
/** Cents that a founder has recharged. */
const RECHARGED = 3000;
const HOUR = 3_600_000;
/** Milliseconds in which somebody decides, and after which a player without a guild is invited. */
export const THOUGHT = 3000;
const ALONE = 60_000;
const INVITES_FROM = 20;
/** Rows of `MsgData`. */
const [INVITED, REMOVED, REFUSED, AT_WAR, ACCEPTED, REPLACED] = [93, 94, 95, 96, 98, 99];

/**
 * The value of a row that has to exist; those who need a number convert it themselves.
 */
const named = (name: string) => row('FamilyConstData', name)!.value;

// ---- the guilds of the world ----

const worlds = new WeakMap<World, readonly Guild[]>();

/** People whom one never meets: name, job, level, post, share, and for how many hours they have been away. */
type Person = readonly [name: string, job: number, lv: number, rank: number, given: number, hours: number];

/**
 * Makes a character for each line and puts him into the guild with his post. None of them gets a
 * session here, so `left` is set back by his hours, from which the roster tells how long he has
 * been away.
 */
function fill(guild: Guild, people: readonly Person[]): Guild {
  for (const [name, job, lv, rank, given, hours] of people) {
    const role = new Role(name, job, job % 2);
    role.main.lv = lv;
    Object.assign(placeOf(role), { given, left: Date.now() - hours * HOUR });
    guild.join(role, rank);
  }
  return guild;
}

/** Those of the bots, each with some others. */
const houses: Readonly<
  Record<string, { readonly rules: Partial<Guild>; readonly people: readonly Person[] }>
> = {
  凌霄阁: {
    rules: { lv: 5, money: 86_000, limitLv: 20, info: '凌霄阁欢迎各位侠士！每晚八点一起挑战首领。' },
    people: [
      ['叶知秋', 0, 88, ELDER, 5200, 3],
      ['白鹿', 1, 79, MEMBER, 1310, 30],
      ['阿青', 2, 56, MEMBER, 240, 200],
    ],
  },
  血煞盟: {
    rules: { lv: 4, money: 41_000, limitLv: 60, auto: 0, info: '血煞盟只收敢战之人。' },
    people: [['夜无痕', 2, 83, VICE, 4100, 6]],
  },
  沧浪门: { rules: { lv: 3, money: 12_000, limitLv: 40 }, people: [['望舒', 1, 84, VICE, 6100, 5]] },
};

/**
 * Made at the first call and kept for each world. The order of `houses` matters: the second and
 * third are set at war here, and `presence` takes the first to invite newcomers.
 */
export function standing(world: World): readonly Guild[] {
  const known = worlds.get(world);
  if (known) return known;
  const made = Object.entries(houses).map(([name, { rules, people }]) => {
    const guild = Object.assign(new Guild(name, name), rules);
    for (const bot of botsOf(world).filter(({ plan }) => plan.guild === name))
      guild.join(bot, guild.members.length ? VICE : LEADER);
    return fill(guild, people);
  });
  const [, red, blue] = made;
  declare(red!, blue!);
  worlds.set(world, made);
  return made;
}

export function allGuilds(session: Session): Guild[] {
  // Guilds of players are kept in no list: they are found through the people whom the session
  // knows. The set leaves one of each, however many of its members are among them, and the filter
  // drops those of people without a guild.
  const theirs = everybody(session).map(guildOf);
  return [...new Set([...standing(session.game.world), ...theirs])].filter((guild) => guild !== null);
}

/** Whether some guild has that name. */
export const isNamed = (session: Session, name: string): boolean =>
  allGuilds(session).some((guild) => guild.name === name);

export function find(session: Session, id: string): Guild {
  const guild = allGuilds(session).find((one) => one.id === id);
  if (!guild) throw new Refusal(DISSOLVED);
  return guild;
}

// ---- rights ----

export function own({ role }: Session, lowest = MEMBER): Guild {
  // A smaller number is a higher post. With `lowest` at `ELDER`, elders and those above them pass;
  // left out, every member does.
  const guild = guildOf(role);
  if (!guild) throw new Refusal(NO_GUILD);
  if (role.main.rank > lowest) throw new Refusal(NO_RIGHT);
  return guild;
}

/** Another member, about whom the player's post may decide. */
function subordinate(session: Session, id: string, request: string): Role {
  // Two things are needed: the table must grant the request to the player's post, and the other
  // must stand lower. An equal is out of reach, and so is the player himself.
  const { rank } = session.role.main;
  const member = own(session).members.find((one) => one.id === id);
  if (!member) throw new Refusal(NOBODY);
  if (!row('FamilyPurviewData', String(rank))?.list?.includes(request) || member.main.rank <= rank)
    throw new Refusal(NO_RIGHT);
  return member;
}

// ---- coming and going ----

const invitations = perRole(() => new Map<Guild, Role>());

/**
 * Checks again what `apply` and `invite` have checked, because seconds may pass between; both
 * refusals come before anything is changed. On entry his invitations from all guilds lapse.
 */
function admit({ house }: Guild, role: Role): void {
  if (guildOf(role)) throw new Refusal(HAS_GUILD);
  if (house.isFull) throw new Refusal(FULL);
  house.applicants.delete(role);
  invitations(role).clear();
  house.join(role);
  house.write('bangpai_126', role.main.name);
}

function welcome({ house }: Guild, role: Role): void {
  admit(house, role);
  role.session?.push(MsgId.S2C_569, { intValue: 0, strValue: house.id });
  inform(role, ACCEPTED, house.name);
}

/** Who has raised a guild last, and when. */
const raises = new WeakMap<Guild, { readonly by: Role; readonly time: number }>();
/** Milliseconds in which nobody has seen yet what another officer has done. */
const GLANCE = 1500;

/** When somebody has left a guild of his own accord. */
const exits = perRole(() => ({ time: Number.NEGATIVE_INFINITY }));

/**
 * Leaves an application, which either an officer decides with 568 or time does. All refusals come
 * before it is added.
 */
function apply(role: Role, guild: Guild): void {
  if (guildOf(role)) throw new Refusal(HAS_GUILD);
  const hours = Number(exitHours(named('exitApplyHours'), openDay(role)));
  // Whoever has never left has minus infinity here, so no wait ever applies to him. With 24 hours,
  // one who left at noon is refused until noon of the next day.
  if (now() < exits(role).time + hours * HOUR) throw new Refusal(TOO_SOON);
  if (guild.isFull) throw new Refusal(FULL);
  needToBe(role, { needLv: guild.limitLv });
  guild.applicants.add(role);
  // Only an officer with a session can decide. Without one, or when the guild takes everybody, the
  // applicant is let in by himself: after 300 milliseconds with `auto`, else after 3000.
  const isLed = guild.members.some(({ session, main }) => session && main.rank <= ELDER);
  if (isLed && !guild.auto) guild.tellApplications();
  else
    later(role, guild.auto ? 300 : THOUGHT, () => {
      // He may have withdrawn in the meantime, or been refused.
      if (guild.applicants.has(role)) welcome(guild, role);
    });
}

function invite(by: Role, other: Role): void {
  const guild = guildOf(by)!;
  if (guildOf(other)) throw new Refusal(IS_TAKEN);
  by.session?.push(MsgId.S2C_103, { id: INVITED, strs: [other.main.name] });
  // The inviter has been told already that the invitation is out, so he does not notice that he is
  // blocked.
  if (hasBlocked(other, by)) return;
  // A player with a session is asked, and answers with 572. Somebody who is online without one
  // cannot be asked and simply joins after a moment.
  if (other.session) {
    invitations(other).set(guild, by);
    other.session.push(MsgId.S2C_574);
  } else if (isOnline(other)) later(by, THOUGHT, () => admit(guild, other));
}

const roster = ({ members }: Guild) => ({
  list: members.map((role) => {
    const { name, lv, vocation, sex, rank } = role.main;
    const { given, left } = placeOf(role);
    // Seconds since he left, but at least 1, since 0 stands for being online: 400 milliseconds
    // give 1, 90,500 give 90.
    const status = isOnline(role) ? 0 : Math.max(1, Math.floor((Date.now() - left) / 1000));
    return { id: role.id, name, lv, vocation, sex, rank, allCount: given, status, zhanDouLi: role.attack[1] };
  }),
});
function tellRoster(guild: Guild): void {
  // Built once and sent to all who are connected.
  const list = roster(guild);
  for (const { session } of guild.members) session?.push(MsgId.S2C_557, list);
}

/** Who has another post now. */
function tellPost(guild: Guild, by: Role, { main: { name, rank } }: Role): void {
  const line = { type: CHANNEL_TAG.GUILD, msg: 'pc_bangpai99', voicePar: [by.main.name, name, String(rank)] };
  for (const { session } of guild.members) session?.push(MsgId.S2C_102, line);
  tellRoster(guild);
}

/** Of his own guild. */
export function infoFor(role: Role) {
  const guild = guildOf(role);
  if (!guild) return null;
  const { money, info, auto } = guild;
  return { ...guild.summary, money, info, auto, rank: role.main.rank };
}

export default {
  551: ({ strValue: name, intValue: auto, intValue2: limitLv }, session) => {
    const { role } = session;
    if (guildOf(role)) throw new Refusal(HAS_GUILD);
    // Spread into signs first, so one that takes two code units counts once.
    if (!name || [...name].length > Number(named('rollFreeCount'))) throw new Refusal(FAILED);
    if (isForbidden(name)) throw new Refusal(BAD_SIGNS);
    if (isNamed(session, name)) throw new Refusal(NAME_TAKEN);
    if (role.get(NET_ATT.attr_ZRMB) < RECHARGED) throw new Refusal(NOT_RECHARGED);
    // The item is taken after all the checks above, so a refused name costs nothing.
    role.take(named('createItem'));
    invitations(role).clear();
    const guild = Object.assign(new Guild(`g${newId()}`, name), { auto, limitLv });
    guild.join(role, LEADER);
    guild.write('bangpai_110', role.main.name, name);
    // Somebody who has no guild hears of it.
    const loner = botsOf(role.map.world).find((bot) => !guildOf(bot));
    // This only applies: the usual rules of `apply` then decide how and when he gets in.
    if (loner) later(role, THOUGHT, () => apply(loner, guild));
    later(role, ALONE, () => {
      for (const small of suitors()) guild.suitors.add(small);
      guild.tellSuitors();
    });
    return null;
  },

  552: ({ strValue: id, intValue: withdraws }, session) => {
    const guild = find(session, id);
    if (withdraws) {
      guild.applicants.delete(session.role);
      guild.tellApplications();
    } else apply(session.role, guild);
    return null;
  },

  553: (_request, { role }) => infoFor(role),

  554: ({ strValue: info }, session) => {
    const guild = own(session, VICE);
    // Longer texts are cut, not refused.
    guild.info = info.slice(0, 200);
    guild.tell({ info: guild.info });
    return null;
  },

  555: (_request, session) => {
    const guild = own(session, VICE);
    // When two officers press within 1.5 seconds, only the first raises the guild: from level 3 it
    // goes to 4, not to 5. The second gets a 0 and the money as it stands, and nothing is paid
    // again.
    const last = raises.get(guild);
    // He has pressed for the same level.
    if (last && last.by !== session.role && now() < last.time + GLANCE)
      return { intValue: 0, strValue: guild.money };
    // The price stands in the row of the present level, so it is read before the level rises. A
    // missing row for the next level means that this is the highest.
    const { cost } = row('FamilyUpLv', String(guild.lv))!;
    if (!row('FamilyUpLv', String(guild.lv + 1))) throw new Refusal(HIGHEST);
    if (guild.money < cost) throw new Refusal(POOR);
    guild.lv++;
    guild.money -= cost;
    raises.set(guild, { by: session.role, time: now() });
    const { rank, name } = session.role.main;
    guild.write('bangpai_111', rank, name, guild.lv);
    guild.tell({ lv: guild.lv, money: guild.money });
    // Done after the level has changed, so that each is reckoned with the new one.
    for (const member of guild.members) member.strengthen();
    return { intValue: 1, strValue: guild.money };
  },

  557: ({ strValue: id }, session) => roster(find(session, id)),

  558: ({ strValue: id, intValue: rank }, session) => {
    const member = subordinate(session, id, '558');
    // The new post must lie below the player's own, so nobody makes another his equal, and
    // leadership passes through `succeed` alone.
    if (rank <= session.role.main.rank || rank > MEMBER) throw new Refusal(NO_RIGHT);
    const guild = own(session);
    guild.promote(member, rank);
    guild.write('pc_bangpai99', session.role.main.name, member.main.name, rank);
    tellPost(guild, session.role, member);
  },

  560: ({ strValue: id }, session) => {
    const member = subordinate(session, id, '560');
    const guild = own(session);
    guild.remove(member);
    guild.write('bangpai_e171', session.role.main.name, member.main.name);
    inform(member, REMOVED, guild.name);
  },

  562: ({ strValue: id }, session) => {
    const guild = own(session, LEADER);
    // He cannot hand the guild to himself.
    const heir = guild.members.find((one) => one.id === id && one !== session.role);
    if (!heir) throw new Refusal(NOBODY);
    succeed(guild, heir);
  },

  564: (_request, session) => {
    const guild = own(session);
    // Kept from before: after `succeed` the guild has another leader, and it is the old one who
    // must be told.
    const { leader } = guild;
    if (leader === session.role) throw new Refusal(FAILED);
    if (isOnline(leader)) throw new Refusal(LEADER_IS_HERE);
    // Paid only once it is certain that the leader is away.
    session.role.pay({ gold: Number(named('tanHeConsume')) });
    succeed(guild, session.role);
    inform(leader, REPLACED, session.role.main.name);
    return { strValue: guild.id };
  },

  565: (_request, session) => {
    const guild = own(session);
    const { role } = session;
    // A leader has to hand over with 562 first.
    if (role.main.rank === LEADER) throw new Refusal(NO_RIGHT);
    guild.remove(role);
    // Noted only for those who go by themselves; whoever is removed with 560 can apply elsewhere
    // at once.
    exits(role).time = now();
    guild.write('bangpai_e173', role.main.name);
  },

  566: ({ intValue: auto, intValue2: limitLv }, session) => {
    const guild = Object.assign(own(session, ELDER), { auto, limitLv });
    guild.tell({ auto, limitLv });
    return { intValue: auto, intValue2: limitLv };
  },

  567: (_request, session) => ({
    list: [...own(session, ELDER).applicants].map(({ main: { id, name, lv, vocation, sex } }) => ({
      id,
      name,
      lv,
      vocation,
      sex,
    })),
  }),

  /** 0 agrees, 1 refuses. */
  568: ({ id: verdict, strs }, session) => {
    const guild = own(session, ELDER);
    const chosen = [...guild.applicants].filter(({ id }) => strs.includes(id));
    // Asked before the loop, since afterwards those just welcomed have a guild as well.
    const isLate = verdict === 0 && chosen.some(guildOf);
    for (const role of chosen) {
      // Whoever finds no place waits on.
      if (verdict === 0 && guild.isFull) break;
      // Somebody who has joined another guild meanwhile is not welcomed, but his application still
      // goes.
      if (verdict === 0 && !guildOf(role)) welcome(guild, role);
      guild.applicants.delete(role);
      // Whoever has a guild by now hears nothing more, be it this one or another; the refusal
      // below is for the rest.
      if (guildOf(role)) continue;
      inform(role, REFUSED, guild.name);
      role.session?.push(MsgId.S2C_569, { intValue: verdict, strValue: guild.id });
    }
    // Sent before the refusals that follow: they report what did not work, but those welcomed
    // stay. With two places left and three chosen, two join, the third keeps waiting, and the
    // officer hears that the guild is full.
    guild.tellApplications();
    if (isLate) throw new Refusal(IS_TAKEN);
    if (verdict === 0 && chosen.some((role) => guild.applicants.has(role))) throw new Refusal(FULL);
    return null;
  },

  /** 1: only those that the player could join. */
  571: ({ intValue: onlyOpen }, session) => {
    const { role } = session;
    const isOpen = (guild: Guild) => !guild.isFull && role.main.lv >= guild.limitLv;
    // `status` is 1 where his own application waits, and `lastTime` is filled only for enemies of
    // his guild.
    return {
      list: allGuilds(session)
        .filter((guild) => !onlyOpen || isOpen(guild))
        .map((guild) => ({
          ...guild.summary,
          status: guild.applicants.has(role) ? 1 : 0,
          lastTime: guildOf(role)?.enemies.has(guild) ? String(Date.now()) : '',
        })),
    };
  },

  572: ({ intValue: accepts, strValue: id }, { role }) => {
    // It can be gone by the time he answers, as when he has joined another guild.
    const guild = [...invitations(role).keys()].find(({ house }) => house.id === id);
    if (!guild) throw new Refusal(LAPSED);
    // Accepting clears all invitations, in `admit`; declining drops just this one.
    if (accepts) admit(guild, role);
    else invitations(role).delete(guild);
    return null;
  },

  573: ({ strValue: id }, session) => {
    // Here for its refusal: `invite` counts on the player having a guild. Any member may invite.
    own(session);
    invite(session.role, reach(session, id));
  },

  583: ({ strValue: id }, session) => {
    const guild = own(session, VICE);
    const enemy = find(session, id);
    if (enemy === guild) throw new Refusal(FAILED);
    declare(guild, enemy);
    // The war ends by itself after an hour, for both sides.
    session.role.map.world.after(HOUR, () => declare(guild, enemy, false));
    return { strValue: id };
  },

  590: (_request, session) => ({ list: own(session).diary }),

  594: (_request, { role }) => {
    const list = [...invitations(role)].map(([{ house }, by]) => ({
      ...house.summary,
      invitername: by.main.name,
    }));
    role.session?.push(MsgId.S2C_595, { list });
  },
} satisfies Replies;

function succeed(guild: Guild, heir: Role): void {
  // Read first, as it changes with the promotions. The old leader becomes a plain member before
  // the heir rises, so there are never two at the head.
  const before = guild.leader;
  guild.promote(before, MEMBER);
  guild.promote(heir, LEADER);
  guild.write('bangpai_e172', heir.main.name);
  guild.tell({ name: heir.main.name });
  guild.tellSuitors();
  tellPost(guild, before, heir);
}

/** It has no enemies any more. */
export function peace(guild: Guild): void {
  // Goes over a copy, because `declare` takes each enemy out of the set on the way.
  for (const enemy of [...guild.enemies]) declare(guild, enemy, false);
}

/**
 * Works on both sides alike, so that enmity is always mutual. Each member gets the whole list
 * anew, at the beginning of a war and at its end; the message that names the enemy comes only at
 * the beginning.
 */
function declare(guild: Guild, enemy: Guild, isWar = true): void {
  for (const [one, other] of [
    [guild, enemy],
    [enemy, guild],
  ] as const) {
    if (isWar) one.enemies.add(other);
    else one.enemies.delete(other);
    const list = [...one.enemies].map(({ id: strValue }) => ({ strValue }));
    for (const { main, session } of one.members) {
      main.diDui = list.map(({ strValue }) => strValue);
      session?.push(MsgId.S2C_591, { list });
      if (isWar) session?.push(MsgId.S2C_103, { id: AT_WAR, strs: [other.name] });
    }
  }
}

export function presence(role: Role, isHere: boolean): void {
  const guild = guildOf(role);
  // Set before the roster goes out, which reckons his absence from it.
  if (!isHere) placeOf(role).left = Date.now();
  if (guild) tellRoster(guild);
  if (!isHere) return;
  const [theirs] = standing(role.map.world);
  // Only the one who has come needs the waiting applications; the others have them.
  if (guild?.applicants.size) guild.tellApplications([role]);
  later(role, ALONE, () => {
    const recruiter = theirs!.members[1]!;
    // Asked after the minute, not before: he may have gone, found a guild or risen to level 20 in
    // that time.
    if (role.session && !guildOf(role) && role.main.lv >= INVITES_FROM) invite(recruiter, role);
  });
}

/** Of the guilds that players lead from the beginning. */
const FOUNDED = ['同心盟', '青云会', '飞羽盟', '九歌会', '沧海楼'];
/**
 * The number at the end of the name plus the job picks one of five: 12 and job 2 make 14, and so
 * index 4. A name without a number counts as 0.
 */
const nameFor = ({ main: { name, vocation } }: Role): string =>
  FOUNDED[(Number(/\d*$/.exec(name)![0]) + vocation) % FOUNDED.length]!;

/** Whoever has something in every window leads a guild, and some would like to join it; the others may found one. */
export function prepare(role: Role, level: number): void {
  // Exactly what 551 asks for, so that whoever has no guild yet can found one.
  if (level >= INVITES_FROM) role.set(NET_ATT.attr_ZRMB, RECHARGED);
  if (level < 100) return;
  const guild = new Guild(`g${newId()}`, nameFor(role));
  // With `auto` at 0 the applicants below wait for the player's decision.
  Object.assign(guild, { lv: 3, money: 128_000, auto: 0, limitLv: 40 });
  // He joins before the others, so that `members[1]` and `slice(1)` below mean those who came
  // after him.
  guild.join(role, LEADER);
  placeOf(role).given = 7400;
  guild.write('bangpai_110', role.main.name, guild.name);
  fill(guild, [
    ['顾长风', 0, 97, VICE, 6800, 2],
    ['林晚照', 1, 92, ELDER, 5100, 9],
    ['石敢当', 2, 85, ELDER, 3900, 26],
    ['江小鱼', 0, 77, MEMBER, 1200, 49],
    ['柳如烟', 1, 71, MEMBER, 640, 130],
    ['陆不平', 2, 66, MEMBER, 80, 400],
  ]);
  for (const { main } of guild.members.slice(1)) guild.write('bangpai_126', main.name);
  guild.write('pc_bangpai99', role.main.name, guild.members[1]!.main.name, VICE);
  guild.write('bangpai_127', '守陵石将', 200);
  guild.write('bangpai_111', LEADER, role.main.name, guild.lv);
  for (const [name, job, lv] of [
    ['燕归来', 0, 68],
    ['小石头', 2, 52],
    ['云想衣', 1, 83],
  ] as const) {
    const applicant = new Role(name, job, 1 - (job % 2));
    applicant.main.lv = lv;
    // Added directly instead of with `apply`, which might let them in after a moment.
    guild.applicants.add(applicant);
  }
  // Made anew at each call, with new ids, so no two guilds share the same suitors.
  for (const small of suitors()) guild.suitors.add(small);
}

/** Small guilds that look for a larger one. */
const suitors = (): Guild[] => [
  fill(Object.assign(new Guild(`g${newId()}`, '落霞会'), { lv: 2, money: 9000 }), [
    ['秋水', 1, 74, LEADER, 2600, 1],
    ['孤帆', 0, 69, MEMBER, 900, 12],
  ]),
  fill(Object.assign(new Guild(`g${newId()}`, '听雨轩'), { money: 2000 }), [
    ['雨霖铃', 2, 63, LEADER, 700, 4],
  ]),
];
