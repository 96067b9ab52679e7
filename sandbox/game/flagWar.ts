/** The war for flags: whoever stays in the circle of one for long enough takes it for his guild. */
import type { RowOf } from '#src/data/config/rows/index';
import { FAKE_ITEM } from '#src/data/const/items';
import { BANNER } from '#src/data/const/ThingConst';
import { MsgId } from '#src/net/proto/MsgId';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { rows } from '../tables';
import { perWorld, Role } from '../world';
import type { Shown } from '../world/Actor';
import { battlefields, eventOn } from '../world/battlefields';
import { afterBlow } from '../world/blows';
import { Collectable } from '../world/Collectable';
import { distance, type Spot } from '../world/Ground';
import { type Guild, guildOf } from '../world/Guild';
import type { Side, Soldier } from '../world/Soldier';
import { standing } from './guild';
import { eventFor, MapEvent } from './MapEvent';
import { send } from './mail';
import { announce } from './people';
import { handOn } from './wardrobe';

/** Cells around a flag, and seconds that it takes. */
const CIRCLE = 3;
/**
 * Counted in pulses, not by a clock: #contest adds one for each pulse in which nobody disturbs the
 * capture, and the fifteenth takes the flag.
 */
const CAPTURE = 15;
/** Every so many seconds everybody scores, more for each flag of his guild; and for whom he kills, or helps to kill. */
const PACE = 10;
/**
 * A guild that holds the middle flag and two others brings each of its fighters 5 + 5 + 2 + 2 = 14
 * at every tenth second.
 */
const SCORE = { presence: 5, flag: 2, middle: 5, kill: 10, help: 5 } as const;
/** Milliseconds in which a blow still counts as help. */
const FRESH = 10_000;
const [FIELD, MIDDLE] = ['6091', '6091001'];
/** Scores that bring honour. */
const TARGETS = [
  [50, 100],
  [100, 200],
  [200, 300],
  [300, 500],
] as const;
/** Honour for the guilds, from the first on; the last one is for all others. */
const PRIZES = [800, 500, 300, 150];
/** A row of `MsgData`. */
const VICTORY = 26;
/**
 * Worn by the champions: finish hands them on from the guild that won before to the one that wins
 * now.
 */
const TITLES = ['dqz01', 'dqz02'] as const;
/** A row of `ErrorData`. */
const FAILED = 1;

/**
 * The owner of a flag never changes. A capture takes the flag away and raises a new one from the
 * same row, which is why a fresh flag starts with no capture.
 */
class Flag extends Collectable {
  /** Who is about to take it, and for how many seconds he has been here. */
  capture: { readonly side: Side; seconds: number; isHalted: boolean } | null = null;

  constructor(
    row: RowOf<'CollectData'>,
    readonly owner: Side | null,
  ) {
    super(row);
  }

  /**
   * The cast relies on the base class giving the pair with 24 in front; the owner is added to its
   * second part.
   */
  override show(): Shown {
    const [, thing] = super.show() as Extract<Shown, readonly [24, unknown]>;
    return [24, { ...thing, targetId: this.owner?.id ?? '', targetName: this.owner?.name ?? '' }];
  }
}

// Hooked in once for blows on every map, so it has to sort out those of this war itself. A second
// blow by the same role overwrites the time of the first, so the latest one counts.
afterBlow((target, by) => {
  const event = eventOn(target.map);
  if (event instanceof FlagWar && target instanceof Role && by instanceof Role)
    event.assailantsOf(target).set(by, target.map.world.now);
});

/**
 * Scores are kept for players, and the sums of the guilds are worked out from them whenever they
 * are read. Each pulse moves the captures, tells of them, counts the fallen and now and then
 * rewards presence; finish pays what is still owed, then the guilds, then names the champions.
 */
class FlagWar extends MapEvent {
  protected readonly camp = { x: 10, y: 50 };
  /**
   * Has to match what stands on the map: #raise adds to both, #contest takes from both, and close
   * clears the map by this set.
   */
  readonly #flags = new Set<Flag>();
  readonly #scores = new Map<Role, number>();
  /**
   * Holds the scores of the fetched targets, such as 50 or 100, not the honour paid for them.
   */
  readonly #claimed = new Map<Role, Set<number>>();
  /**
   * First the one who was struck, then whoever struck him with the time of his last blow. Emptied
   * for a fighter once his fall has been counted.
   */
  readonly #assailants = new Map<Role, Map<Role, number>>();
  /** What each player has been told of a capture. */
  readonly #told = new Map<Role, string>();

  protected override prepare(): void {
    for (const row of rows('CollectData')) if (row.subType === BANNER) this.#raise(row, null);
  }
  override close(): void {
    for (const flag of this.#flags) this.map.remove(flag);
    super.close();
  }
  #raise(row: RowOf<'CollectData'>, owner: Side | null): void {
    // Takes the first point of the row and no other. A banner row without points would fail here.
    const [x, y] = row.mapPoints![0]!.map(Number);
    const flag = new Flag(row, owner);
    this.#flags.add(flag);
    this.map.add(flag, { x: x!, y: y! });
  }

  /**
   * A copy, so that callers can go through it while captures change the set.
   */
  get flags(): readonly Flag[] {
    return [...this.#flags];
  }
  scoreOf(role: Role): number {
    return this.#scores.get(role) ?? 0;
  }
  claimedBy(role: Role): Set<number> {
    // The set is stored even when it is new, because callers write to it: message 2133 adds the
    // fetched score to what it gets from here.
    const claimed = this.#claimed.get(role) ?? new Set();
    this.#claimed.set(role, claimed);
    return claimed;
  }
  /** Who has struck a fighter, and when, by the clock of the world. */
  assailantsOf(fighter: Role): Map<Role, number> {
    const known = this.#assailants.get(fighter) ?? new Map();
    this.#assailants.set(fighter, known);
    return known;
  }
  /** By score, the highest first. */
  get guilds(): { id: string; name: string; score: number }[] {
    // Built anew at each read. A guild appears as soon as one of its members has an entry in the
    // scores, so one that never scored has no place at all.
    const sums = new Map<string, { id: string; name: string; score: number }>();
    for (const [role, score] of this.#scores) {
      const side = this.sideOf(role);
      // The points of a player who has no side now count for no guild, though his own score stays.
      if (!side) continue;
      const guild = sums.get(side.id) ?? { ...side, score: 0 };
      sums.set(side.id, { ...guild, score: guild.score + score });
    }
    // Sorting is stable, so of two guilds with equal sums the one whose member scored first stays
    // in front.
    return [...sums.values()].sort((a, b) => b.score - a.score);
  }

  tell(role: Role): void {
    role.session?.push(MsgId.S2C_2131, this.stateFor(role));
  }
  stateFor(role: Role) {
    // The lowest target not fetched yet, whether it has been reached or not. After 50 and 100 have
    // been fetched this is 200; after all four the client gets 0.
    const next = TARGETS.find(([score]) => !this.claimedBy(role).has(score));
    return {
      time: this.left,
      canUseTime: this.untilStart,
      gear: next?.[0] ?? 0,
      jifen: this.scoreOf(role),
      dataMsg: this.guilds.map(({ name, score }) => ({ strValue: name, intValue: score })),
    };
  }

  protected pulse(seconds: number): void {
    // A capture adds a new flag to the set during this loop, and a Set also visits what is added
    // on the way. That does no harm: everybody in the circle belongs to the new owner then, so the
    // new flag finds nobody to contest it.
    for (const flag of this.#flags) this.#contest(flag);
    // Comes after the contests, so that players hear how the captures stand after this pulse.
    this.#tellCaptures();
    for (const { fallen, killer } of this.falls) {
      this.#score(killer, SCORE.kill);
      // Each helper has one entry, so he gets his 5 points once for a fall, however often he
      // struck. If the victim died at 50,000, blows from 40,000 on count.
      for (const [by, time] of this.assailantsOf(fallen)) {
        const isFriend = by !== killer && this.sideOf(by)?.id === this.sideOf(killer)?.id;
        if (isFriend && time >= fallen.diedAt - FRESH) this.#score(by, SCORE.help);
      }
      // Without this, blows from before this death could count as help for the next one.
      this.assailantsOf(fallen).clear();
    }
    // Captures and kills are looked at in every pulse, what follows only when the seconds divide
    // by ten.
    if (seconds % PACE) return;
    for (const fighter of this.fighters) {
      // The check that there is an owner matters: without it a fighter with no side would match
      // every flag that nobody holds, as both ids would be undefined.
      const held = this.flags.filter(({ owner }) => owner && owner.id === this.sideOf(fighter)?.id);
      const more = held.map(({ row }) => (row.id === MIDDLE ? SCORE.middle : SCORE.flag));
      this.#score(
        fighter,
        more.reduce((sum, score) => sum + score, SCORE.presence as number),
      );
    }
    this.tellAll();
  }

  #score(role: Role, more: number): void {
    this.#scores.set(role, this.scoreOf(role) + more);
  }

  /**
   * A capture belongs to a side, not to one player: it goes on as long as anybody of that side is
   * inside, and all progress is lost once none is. Anybody of another side, the present owner's
   * included, halts it without setting it back.
   */
  #contest(flag: Flag): void {
    // Fighters without a side drop out here, so they neither take a flag nor halt a capture.
    const inside = this.#around(flag).flatMap((fighter) => this.sideOf(fighter) ?? []);
    if (!inside.some(({ id }) => id === flag.capture?.side.id)) flag.capture = null;
    const first = inside.find(({ id }) => id !== flag.owner?.id);
    // Starts a capture only if none is running; a rival who walks in cannot replace the first side
    // while that one stays.
    if (first) flag.capture ??= { side: first, seconds: 0, isHalted: false };
    const { capture } = flag;
    if (!capture) return;
    capture.isHalted = inside.some(({ id }) => id !== capture.side.id);
    // The order of the two checks counts: a halted pulse never reaches the increment. The first
    // free pulse makes it 1, the fifteenth makes it 15 and goes on to the change of flags.
    if (capture.isHalted || ++capture.seconds < CAPTURE) return;
    this.#flags.delete(flag);
    this.map.remove(flag);
    this.#raise(flag.row, capture.side);
  }
  #around(flag: Flag): Role[] {
    return this.fighters.filter((fighter) => distance(fighter, flag) <= CIRCLE);
  }

  /** Who has just come, or come back after a lost line, hears how it stands with him. */
  welcome(role: Role) {
    // A word that no real news can equal, so the next #tellCaptures sends the state in any case,
    // even that there is no capture.
    this.#told.set(role, 'nothing');
    return this.stateFor(role);
  }

  /** Whoever stands in a circle sees how far it is. */
  #tellCaptures(): void {
    // Whoever stands in the circles of two contested flags sees the one that comes later in the
    // set.
    const seen = new Map<Role, NonNullable<Flag['capture']>>();
    for (const flag of this.#flags) {
      if (flag.capture) for (const fighter of this.#around(flag)) seen.set(fighter, flag.capture);
    }
    for (const player of this.map.players) {
      const capture = seen.get(player);
      // The seconds are left out on purpose of the comparison: a message goes out when the side or
      // the halt changes or the circle is left, not at every pulse. The seconds reached travel
      // along in that message.
      const news = capture ? `${capture.side.id},${capture.isHalted}` : '';
      if (news === (this.#told.get(player) ?? '')) continue;
      this.#told.set(player, news);
      player.session?.push(MsgId.S2C_2130, {
        strValue: capture?.side.name ?? '',
        intValue: capture?.seconds ?? 0,
        intValue2: Number(capture?.isHalted === false),
        intValue3: Number(!!capture),
      });
    }
  }

  protected aim(soldier: Soldier): Spot {
    const side = this.sideOf(soldier);
    // When his guild already holds every flag this is empty, and the choice below falls back to
    // all flags, so there is always something to walk to while flags stand.
    const others = this.flags.filter(({ owner }) => owner?.id !== side?.id);
    // He stays until it is his guild's.
    const here = others.find((flag) => distance(flag, soldier) <= CIRCLE);
    return this.map.near(here ?? this.map.world.pick(others.length ? others : this.flags), CIRCLE - 1);
  }

  /** What a player has reached and not fetched yet. */
  #owed(role: Role): number {
    // With a score of 320 and the target of 50 fetched, 100, 200 and 300 are open, which makes 200
    // + 300 + 500 = 1000 honour.
    const open = TARGETS.filter(([score]) => this.scoreOf(role) >= score && !this.claimedBy(role).has(score));
    return open.reduce((sum, [, honour]) => sum + honour, 0);
  }

  protected finish(): void {
    const { world } = this.map;
    // Read once, so that all players are placed by the same ranking.
    const { guilds } = this;
    for (const player of this.attendants(0)) {
      const honour = this.#owed(player);
      if (honour) send(player, 'flagTargets', [], { items: [[FAKE_ITEM.RONGYU, honour]] });
    }
    for (const player of this.attendants()) {
      const place = guilds.findIndex(({ id }) => id === player.main.bpId);
      // Players whose guild has no score, or who have none, get no prize for a place.
      if (place < 0) continue;
      // Places from the fourth on share the last prize: place index 0 gives 800, index 7 is cut to
      // 3 and gives 150.
      const honour = PRIZES[Math.min(place, PRIZES.length - 1)]!;
      this.reward(player, ['flagWar', [place + 1], { items: [[FAKE_ITEM.RONGYU, honour]] }]);
    }
    const [first] = guilds;
    const theirs = [...this.#scores.keys()].map(guildOf);
    // The ranking knows just id, name and score, so the guild itself is looked up among those of
    // the scorers and then among the standing ones. If nobody scored there is no first and nothing
    // is announced.
    const guild = [...theirs, ...standing(world)].find((one) => one?.id === first?.id);
    if (!guild) return;
    announce(world, VICTORY, guild.name);
    // Has to run before the next line, which overwrites the guild that held the titles until now.
    handOn(TITLES, champions(world).guild, guild);
    champions(world).guild = guild;
  }
}
battlefields.set('hd_dqz', { mapId: FIELD, Event: FlagWar, call: 23 });

/**
 * Lives with the world and not with the event, so that the next war still knows who won the last
 * one. Null until a first guild has won.
 */
const champions = perWorld(() => ({ guild: null as Guild | null }));

const war = (role: Role) => eventFor(role, FlagWar);

export default {
  2131: (_request, { role }) => war(role).welcome(role),

  /** 1: rewards of the guilds, 2: those for scores. */
  2132: ({ intValue: kind }, { role }) => {
    const event = war(role);
    const { guilds } = event;
    // Is -1 for a player whose guild has no score; the answer then carries rank 0 and a score of
    // 0.
    const own = guilds.findIndex(({ id }) => id === role.main.bpId);
    const honour = (count: number) => [{ strValue: FAKE_ITEM.RONGYU, intValue: count }];
    const details =
      kind === 1
        ? guilds.map(({ name, score }, i) => ({
            name,
            jifen: score,
            items: honour(PRIZES[Math.min(i, PRIZES.length - 1)]!),
          }))
        : TARGETS.map(([jifen, count]) => {
            const isClaimed = event.claimedBy(role).has(jifen);
            // 1 is fetched, 0 can be fetched, -1 is not reached. With 120 points and 50 fetched
            // the four targets show 1, 0, -1, -1.
            const status = isClaimed ? 1 : event.scoreOf(role) >= jifen ? 0 : -1;
            return { jifen, status, items: honour(count) };
          });
    return { rank: own + 1, jifen: guilds[own]?.score ?? 0, details };
  },

  2133: ({ intValue: score }, { role }) => {
    const event = war(role);
    const target = TARGETS.find(([one]) => one === score);
    const claimed = event.claimedBy(role);
    // The score has to be exactly one of the targets; 60 is refused even to somebody who has 60
    // points.
    if (!target || claimed.has(score) || event.scoreOf(role) < score) throw new Refusal(FAILED);
    role.earn({ honour: target[1] });
    // Noted before the player is told, because the state sent to him names the lowest target that
    // is not in this set.
    claimed.add(score);
    event.tell(role);
    return null;
  },

  /** Who holds which flag. */
  2134: (_request, { role }) => ({
    list: war(role).flags.map(({ row, owner }) => ({
      strValue: owner?.id ?? '',
      strValue2: owner?.name ?? '',
      strValue3: row.id,
    })),
  }),
} satisfies Replies;
