/** Guilds of all servers sign up for a siege of their own, and form leagues for it. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { MsgId } from '#src/net/proto/MsgId';
import { Cell } from '#src/world/map/grid';
import type { Replies, Session } from '../game';
import { Refusal } from '../Refusal';
import { perWorld, type Role, type World } from '../world';
import { battlefields } from '../world/battlefields';
import { type Guild, guildOf, VICE } from '../world/Guild';
import type { Side } from '../world/Soldier';
import { isOpen } from './battles';
import { LAPSED, NO_RIGHT, own, standing } from './guild';
import { Siege, siegeState } from './siege';

const SIGN_UP = 'hd_kfshachengbm';
/** Guilds of a league. */
const MOST = 3;
/** Milliseconds after which somebody asks to join a new league. */
const THOUGHT = 8000;
/** A row of `MsgData`. */
const VICTORY = 43;
/** To whoever asks how far his guild is. */
const NOTHING_TO_SAY = 2;
/** Rows of `ErrorData`. */
const [NOT_NOW, NOT_SIGNED_UP, HAS_LEAGUE, FULL] = [413, 414, 415, 416];

/**
 * The first guild leads, and the id is built from it. The list must therefore not be empty when id
 * is read; leave() drops a league from the set once its list is.
 */
class League {
  readonly applicants = new Set<Guild>();
  constructor(readonly guilds: Guild[]) {}

  get id(): string {
    return `lm_${this.guilds[0]!.id}`;
  }
}

/** The guilds of the bots sign up by themselves, and two of them lead a league. */
const lists = perWorld((world) => {
  const houses = standing(world);
  return {
    signedUp: new Set(houses),
    leagues: new Set(houses.slice(0, 2).map((guild) => new League([guild]))),
  };
});
/**
 * A null guild is found in no league, so callers may pass the result of guildOf() unchecked.
 */
const leagueOf = (world: World, guild: Guild | null): League | undefined =>
  [...lists(world).leagues].find(({ guilds }) => guilds.includes(guild!));

/**
 * The number follows the place in standing(world): the first guild gets all_s2, the second all_s3.
 * A guild that isn't in that list has index -1 and so gets all_s1.
 */
const serverOf = (world: World, guild: Guild): string => `all_s${standing(world).indexOf(guild) + 2}`;
const named = (world: World, guild: Guild) => ({
  strValue: guild.id,
  strValue2: serverOf(world, guild),
  strValue3: guild.name,
});

/**
 * Called without a league it clears the attribute, which is how leave() uses it.
 */
function mark({ members }: Guild, league = ''): void {
  for (const member of members) member.set(NET_ATT.attr_kf_lm_id, league);
}

/** The player's guild, if he may speak for it and it is time. */
function organise(session: Session): { guild: Guild; world: World; league: League | undefined } {
  const guild = own(session, VICE);
  const { world } = session.role.map;
  if (!isOpen(world, SIGN_UP)) throw new Refusal(NOT_NOW);
  return { guild, world, league: leagueOf(world, guild) };
}

/** The league that the player's guild leads. */
function led(session: Session) {
  const { guild, world, league } = organise(session);
  // This also refuses a guild without a league, since undefined is never the guild. Whoever gets
  // past it has a league for certain.
  if (league?.guilds[0] !== guild) throw new Refusal(NO_RIGHT);
  return { guild, world, league };
}

/**
 * Applying twice leaves one entry, as applicants is a Set, though the leaders are reminded again.
 * A full league refuses before anybody is added.
 */
function apply(league: League, guild: Guild): void {
  if (league.guilds.length >= MOST) throw new Refusal(FULL);
  league.applicants.add(guild);
  // remind() pushes through the member's session, so those without one are passed over; presence()
  // catches them up.
  for (const member of league.guilds[0]!.members) if (member.session) remind(member);
}

/** Whoever speaks for the league hears that guilds wait for his answer. */
function remind(role: Role): void {
  const guild = guildOf(role);
  const league = leagueOf(role.map.world, guild);
  // A lower rank number is the higher office, so VICE and those above it hear of it. With no
  // applicants nothing is sent.
  if (league?.applicants.size && league.guilds[0] === guild && role.main.rank <= VICE)
    role.session!.push(MsgId.S2C_1567);
}
/** Also who was away when they came. */
export function presence(role: Role, isHere: boolean): void {
  if (isHere) remind(role);
}

/** Those whom no player leads agree. */
function join(world: World, league: League, guild: Guild): void {
  // Asked again here, since places may have been filled between applying and being accepted. It
  // stands before the applicant is struck off, so a guild refused for lack of room goes on
  // waiting.
  if (league.guilds.length >= MOST) throw new Refusal(FULL);
  league.applicants.delete(guild);
  // Leaving comes before joining: it takes the guild out of any earlier league, so it is never in
  // two, and it clears the mark that is set anew two lines on.
  leave(world, guild);
  league.guilds.push(guild);
  mark(guild, league.id);
}

/**
 * In a league of A, B and C, B's leaving removes just B, while A's leaving empties the list and
 * sets all three free. A guild without a league passes through unharmed.
 */
function leave(world: World, guild: Guild): void {
  const { leagues } = lists(world);
  const league = leagueOf(world, guild);
  if (!league) return;
  // Without its leader it is none.
  const gone =
    league.guilds[0] === guild
      ? league.guilds.splice(0)
      : league.guilds.splice(league.guilds.indexOf(guild), 1);
  // A leader left alone still keeps its league; it goes when the list is empty. Timers that were
  // started for it look in this set or among the applicants before they act.
  if (!league.guilds.length) leagues.delete(league);
  // gone holds what splice cut out, so it still names the guilds after the league itself has lost
  // them.
  for (const one of gone) mark(one);
}

/** It takes no part any more. */
export function withdraw(world: World, guild: Guild): void {
  leave(world, guild);
  lists(world).signedUp.delete(guild);
}

class LeagueSiege extends Siege {
  protected override readonly barrier = Cell.Barrier2;
  protected override readonly news = MsgId.S2C_1563;
  protected override readonly letter = 'league';
  protected override readonly victory = VICTORY;

  /**
   * Goes by the guild id on the role and not by the guild object, so it needs no lookup through
   * guildOf().
   */
  #leagueOf(role: Role): League | undefined {
    const isOwn = ({ id }: Guild) => id === role.main.bpId;
    return [...lists(this.map.world).leagues].find(({ guilds }) => guilds.some(isOwn));
  }
  protected override guildsWith(player: Role): Side[] {
    return this.#leagueOf(player)?.guilds ?? super.guildsWith(player);
  }

  /**
   * Guilds of one league get the same side id and so count as one party, under the leader's name.
   * A guild without a league stays a side of its own.
   */
  override sideOf(role: Role): Side | null {
    const guild = super.sideOf(role);
    const league = this.#leagueOf(role);
    return league ? { id: league.id, name: league.guilds[0]!.name } : guild;
  }

  override admit(role: Role): void {
    // The general conditions are asked first, so their refusal is the one the player sees if both
    // would apply.
    super.admit(role);
    if (!lists(this.map.world).signedUp.has(guildOf(role)!)) throw new Refusal(NOT_SIGNED_UP);
  }

  /** Of the league that holds the inner city the guild with most people there. */
  protected override get winner(): Side | null {
    const guilds = new Map<string, { readonly side: Side; count: number }>();
    for (const fighter of this.inside) {
      const { bpId: id, bpName: name } = fighter.main;
      // People of other sides may stand inside as well; they don't count towards the choice.
      if (this.sideOf(fighter)?.id !== this.holder?.id) continue;
      const guild = guilds.get(id) ?? { side: { id, name }, count: 0 };
      guild.count++;
      guilds.set(id, guild);
    }
    // With 4 people of one guild and 6 of another, the second wins. On a tie the guild met first
    // stays in front, because the sort is stable and the Map keeps the order of insertion.
    const [first] = [...guilds.values()].sort((a, b) => b.count - a.count);
    const { id } = this.holder ?? {};
    const league = [...lists(this.map.world).leagues].find((one) => one.id === id);
    // If nobody of the holder's side is inside, the league's leading guild wins; a holder that is
    // no league is its own winner.
    return first?.side ?? league?.guilds[0] ?? this.holder;
  }

  protected override crown(): void {
    const { world } = this.map;
    const { signedUp, leagues } = lists(world);
    // Guilds in standing(world) stay signed up for the next siege, others have to sign up again. A
    // withdrawn leader takes its whole league with it. Deleting the current entry of a Set during
    // the loop makes it skip none.
    for (const guild of signedUp) {
      if (!standing(world).includes(guild)) withdraw(world, guild);
    }
    for (const { applicants } of leagues) applicants.clear();
  }
}
battlefields.set('hd_kfshacheng', { mapId: '6402', Event: LeagueSiege, call: 24 });

export default {
  1555: (_request, session) => {
    const { guild, world } = organise(session);
    lists(world).signedUp.add(guild);
    return null;
  },

  1556: (_request, session) => {
    const { guild, world, league } = organise(session);
    const { signedUp, leagues } = lists(world);
    if (!signedUp.has(guild)) throw new Refusal(NOT_SIGNED_UP);
    if (league) throw new Refusal(HAS_LEAGUE);
    const made = new League([guild]);
    leagues.add(made);
    mark(guild, made.id);
    // Somebody who has none hears of it.
    const loner = standing(world).find((one) => !leagueOf(world, one));
    // The league may have been dissolved during the 8 seconds, so the timer looks for it again
    // before it applies.
    if (loner) world.after(THOUGHT, () => leagues.has(made) && apply(made, loner));
    return null;
  },

  1557: ({ strValue: id }, session) => {
    const { guild, world, league } = organise(session);
    const { signedUp, leagues } = lists(world);
    const wanted = [...leagues].find((one) => one.id === id);
    // A guild that already has a league hears that first, even if the id it sent leads nowhere.
    if (!wanted || league) throw new Refusal(league ? HAS_LEAGUE : LAPSED);
    if (!signedUp.has(guild)) throw new Refusal(NOT_SIGNED_UP);
    apply(wanted, guild);
    // Leagues led by a guild from standing(world) accept by themselves after the pause; for others
    // the request waits until a leader answers with 1558. The applicant is looked up again because
    // the list may have been cleared meanwhile.
    if (standing(world).includes(wanted.guilds[0]!)) {
      world.after(THOUGHT, () => wanted.applicants.has(guild) && join(world, wanted, guild));
    }
    return null;
  },

  /** 0 agrees, 1 refuses. */
  1558: ({ intValue: refuses, strValue: id }, session) => {
    const { world, league } = led(session);
    const guild = [...league.applicants].find((one) => one.id === id);
    if (!guild) throw new Refusal(LAPSED);
    if (refuses) league.applicants.delete(guild);
    else join(world, league, guild);
    return null;
  },

  1559: ({ strValue: id }, session) => {
    const { guild, world, league } = led(session);
    const other = league.guilds.find((one) => one.id === id);
    // The leader can't strike itself off here; it goes by 1560, which ends the league.
    if (!other || other === guild) throw new Refusal(LAPSED);
    leave(world, other);
    return null;
  },

  1560: (_request, session) => {
    // Leading isn't required, just the right to speak for the guild. Sent by the leading guild, it
    // dissolves the league for the others too.
    const { guild, world, league } = organise(session);
    if (!league) throw new Refusal(LAPSED);
    leave(world, guild);
    return null;
  },

  1561: (_request, session) => {
    const { world, league } = led(session);
    return { list: [...league.applicants].map((guild) => named(world, guild)) };
  },

  /** 0: has not signed up, 1: has no league. */
  1562: (_request, { role }) => {
    const { world } = role.map;
    const guild = guildOf(role);
    if (!guild) return { intValue: NOTHING_TO_SAY };
    if (!lists(world).signedUp.has(guild)) return { intValue: 0 };
    return { intValue: leagueOf(world, guild) ? NOTHING_TO_SAY : 1 };
  },

  1563: (_request, { role }) => siegeState(role),

  1564: (_request, { role }) => {
    const { world } = role.map;
    const guild = guildOf(role);
    // Each league names its leader apart from the rest, which slice(1) joins into one text. type
    // is 1 where the asker's guild is waiting for an answer and 0 otherwise.
    return {
      list: [...lists(world).leagues].map(({ id, guilds, applicants }) => ({
        id,
        name: guilds[0]!.name,
        serverid: serverOf(world, guilds[0]!),
        name2: guilds
          .slice(1)
          .map(({ name }) => name)
          .join('、'),
        type: Number(applicants.has(guild!)),
      })),
    };
  },

  1565: (_request, { role }) => {
    const { world } = role.map;
    const { signedUp } = lists(world);
    // count isn't the length of the list: it is 1 if the asker's guild has signed up and 0 if not.
    return {
      count: Number(signedUp.has(guildOf(role)!)),
      list: [...signedUp].map((guild) => ({
        strValue: serverOf(world, guild),
        strValue2: guild.name,
        strValue3: (leagueOf(world, guild)?.guilds ?? [])
          .filter((one) => one !== guild)
          .map(({ name }) => name)
          .join('、'),
      })),
    };
  },

  1566: (_request, { role }) => {
    const { world } = role.map;
    return { list: (leagueOf(world, guildOf(role))?.guilds ?? []).map((guild) => named(world, guild)) };
  },
} satisfies Replies;
