import { MsgId } from '#src/net/proto/MsgId';
import { reply } from '../codec';
import { row as rowOf } from '../tables';
import { canAct, hurt, lasting, SHIELD } from './blows';
import type { Fighter } from './Fighter';
import { distance, type Spot } from './Ground';
import { type Deed, NATURES, type Nature } from './habits';
import { isBoss, Monster } from './Monster';
import type { Role } from './Role';
import { Trap } from './Trap';

/** A row of `MsgData`: who says what. */
export const SPEECH = 11;
/** Cells from his home: whoever steps aside again and again is still his prey. */
const HUNT = 18;
/** How his blows look, and what lasts on him. */
const [LEAP, STAMP, LIFT] = [10_030_001, 14_011_001, 14_010_001];
/** At times he strikes the ground around him. */
const FURY: Threat = { skill: STAMP, power: 2, reach: 2 };
/** Milliseconds from one heavy blow to the next, and for which he lifts his arm. */
const FURY_PACE = 8000;
const WARNING = 1500;
/** However strong they are, those whom the blow hits lose this share of their life. */
const HEAVY = 0.1;
/** Seconds for which he staggers when the blow hit nobody, and how many times as much he feels then. */
const STAGGER = 4;
const OPEN = 2;
const STUN = '45101';
const HEALING = '45106';
/** Half dead he rages until he is calm again: all that he does comes sooner. */
export const RAGE = '45110';
const HASTE = 0.65;
const VENOM = 'venom';
const HELPERS = 2;
/** Milliseconds in which he does not greet again, however often somebody runs away and comes back. */
const GREETED = 120_000;

/** A heavy blow, which the ground announces: whoever steps aside in time is not hit. */
interface Threat {
  readonly skill: number;
  readonly power: number;
  /** Cells to each side. */
  readonly reach: 1 | 2 | 3;
  /** It falls there, and takes him along. */
  readonly at?: Spot;
  /** Seconds for which those whom it hits can do nothing. */
  readonly stuns?: number;
}

/** Stronger than others, with heavy blows, and perhaps with habits of his own: a row of `NATURES`. */
export class Boss extends Monster {
  readonly nature: Nature | undefined = NATURES[this.row.id] ?? NATURES[this.row.name];
  /** When it does what next, by the clock of the world; empty while nobody fights it. */
  readonly #next = new Map<Deed, number>();
  readonly #helpers = new Set<Monster>();
  #flees = false;
  #greetsFrom = 0;
  #nextFury = 0;
  /** Until then he is lifting his arm. */
  #liftEnd = 0;
  /** Until then he staggers. */
  #openEnd = 0;

  protected override readonly range = HUNT;
  protected override readonly worth = [500, 1 / 20] as const;
  protected override readonly wornOdds = 2;

  protected override get might(): number {
    return this.row.might ?? 1.2;
  }

  /** To all who are on its map. */
  say(text: string): void {
    this.map.push(MsgId.S2C_103, { id: SPEECH, strs: [this.row.id, text] });
  }

  protected override fight(foe: Fighter): void {
    this.#flees &&= !this.isFree;
    if (this.#flees) return;
    const { now } = this.map.world;
    if (this.hp < this.maxHp / 2 && !this.bears(RAGE)) this.bear(RAGE, 3600);
    const does = this.nature?.does ?? [];
    if (!this.#next.size && this.nature) {
      if (now >= this.#greetsFrom) this.say(this.nature.wakes);
      this.#greetsFrom = now + GREETED;
      for (const [deed, every] of does) this.#next.set(deed, now + every * 500);
    }
    // Only a leap begins on the way to somebody: whoever runs from it does not get away so easily.
    const isReady = (deed: Deed) => this.isFree || (deed === 'charges' && canAct(this));
    const due = does.find(([deed]) => now >= this.#next.get(deed)! && isReady(deed));
    if (due) {
      const [deed, every, value = 0] = due;
      this.#next.set(deed, now + every * 1000 * this.#haste);
      if (this.#deeds[deed](value)) return;
    }
    super.fight(foe);
  }

  get #haste(): number {
    return this.bears(RAGE) ? HASTE : 1;
  }

  protected override blow(foe: Fighter): void {
    const { now } = this.map.world;
    this.#nextFury ||= now + FURY_PACE * this.#haste;
    if (now >= this.#nextFury) this.#threaten(FURY);
    else super.blow(foe);
  }

  /** Lifts his arm. Whoever stuns him now has broken the blow; if it hits nobody, he staggers. */
  #threaten({ skill, power, reach, at = this, stuns }: Threat): void {
    const { map } = this;
    this.#liftEnd = map.world.now + WARNING;
    this.#nextFury = this.#liftEnd + FURY_PACE * this.#haste;
    new Trap(map, at, `threat${reach}`, WARNING / 1000, () => {});
    this.cast(LIFT, at, []);
    const goal = { x: at.x, y: at.y };
    map.world.after(WARNING, () => {
      if (this.isDead) return;
      const isBroken = !canAct(this);
      if (at !== this && !isBroken) this.hurl(goal);
      const struck = isBroken ? [] : this.foes(reach);
      if (!isBroken) this.cast(skill, this, struck, power, HEAVY);
      for (const foe of struck) if (stuns && !foe.isDead) foe.bear(STUN, stuns);
      // Only who sees it coming can step aside.
      const sees = ({ isPlayed }: Role) => isPlayed;
      if (struck.some(sees) || !this.foes(HUNT).some(sees)) return;
      this.#openEnd = map.world.now + 1000 * STAGGER;
      this.bear(STUN, STAGGER);
    });
  }

  override act(): void {
    if (this.map.world.now >= this.#liftEnd) super.act();
  }

  override feel(damage: number, by: Fighter): number {
    const felt = super.feel(damage, by);
    return felt > 0 && this.map.world.now < this.#openEnd ? OPEN * felt : felt;
  }

  /** Each gives whether there was something to do. */
  readonly #deeds: Readonly<Record<Deed, (value: number) => boolean>> = {
    charges: (cells) => {
      const prey = this.foes(cells).at(-1);
      if (!prey || distance(prey, this) < 3) return false;
      this.#threaten({ skill: LEAP, power: 2, reach: 1, at: this.map.ground.nearest(prey) });
      return true;
    },
    calls: (id) => {
      const kind = rowOf('MonsterData', String(id));
      for (const one of this.#helpers) if (one.isDead) this.#helpers.delete(one);
      if (!kind || this.#helpers.size >= HELPERS) return false;
      while (this.#helpers.size < HELPERS) {
        const helper = new Monster(kind, this.map.near(this, 2));
        this.map.add(helper, helper.home);
        helper.prey = this.prey;
        this.#helpers.add(helper);
      }
      return true;
    },
    heals: (percent) => {
      if (this.hp > this.maxHp / 2) return false;
      const seconds = 4;
      lasting(this, this, HEALING, seconds, -percent / seconds);
      return true;
    },
    poisons: (cells) => {
      const below = this.foes(8).slice(0, 3);
      for (const spot of below.flatMap((foe) => this.map.ground.around(foe, cells))) {
        new Trap(this.map, spot, VENOM, 6, (role) => this.#burn(role));
      }
      return below.length > 0;
    },
    flees: (cells) => {
      if (this.hp > this.maxHp * 0.7) return false;
      const far = this.map.ground
        .around(this.home, cells)
        .filter((spot) => distance(spot, this) >= cells / 2);
      this.#flees = far.length > 0;
      if (this.#flees) this.walkTo(this.map.world.pick(far));
      return this.#flees;
    },
    turns: () => {
      const worst = this.#successor;
      if (!worst || worst === this.prey) return false;
      this.prey = worst;
      return true;
    },
    stuns: (cells) => {
      if (!this.foes(cells).length) return false;
      this.#threaten({ skill: STAMP, power: 1.5, reach: cells as 2 | 3, stuns: 2 });
      return true;
    },
    wards: (seconds) => {
      this.bear(SHIELD, seconds);
      return true;
    },
  };

  /** As long as one of those who have hurt him is there, he turns to the next one. */
  get #successor(): Role | undefined {
    return this.harm.find(([by]) => this.isWithinReach(by))?.[0];
  }
  protected override get isOver(): boolean {
    return !this.#successor;
  }
  protected override notice(): Role | null {
    return this.#successor ?? (this.nature?.isCalm ? null : super.notice());
  }
  /** He does not turn to every new one. */
  protected override choose(by: Role): Role {
    return this.isWithinReach(this.prey) ? this.prey : by;
  }
  protected override walkTo(goal: Spot): void {
    if (!this.nature?.isRooted) super.walkTo(goal);
  }
  protected override chase(prey: Spot): void {
    if (!this.nature?.isRooted) super.chase(prey);
  }

  /** A sixtieth of his life: whoever stays pays for it. */
  #burn(role: Role): void {
    const actors = [hurt(role, Math.ceil(role.maxHp / 60), this)];
    role.announce(reply(MsgId.S2C_371, { id: this.id, source: 1, actors }));
  }

  protected override calm(): void {
    super.calm();
    this.#nextFury = 0;
    this.lose(RAGE);
    this.#next.clear();
    this.#dismiss();
  }

  override onDeath(by: Fighter): void {
    if (this.nature) this.say(this.nature.dies);
    this.#dismiss();
    super.onDeath(by);
    for (const mourn of mourners) mourn(this);
  }

  #dismiss(): void {
    for (const helper of this.#helpers) if (!helper.isDead) this.map.remove(helper);
    this.#helpers.clear();
  }
}

type Mourner = (boss: Boss) => void;
const mourners: Mourner[] = [];
/** For events that reward those who fought it: `boss.harm` tells who has done what. */
export function whenFallen(mourn: Mourner): void {
  mourners.push(mourn);
}

/** As its row says. */
export const monsterOf = (...[row, home]: ConstructorParameters<typeof Monster>): Monster =>
  isBoss(row) ? new Boss(row, home) : new Monster(row, home);
