import type { RowOf } from '#src/data/config/rows/index';
import { BUFFTAG } from '#src/data/const/combat';
import { monsterPath } from '../game/codec';
import { newId, type Shown } from './Actor';
import { Fighter } from './Fighter';
import { distance, type Spot } from './Ground';
import type { Role } from './Role';

/** Milliseconds of a step. */
const STEP = 480;
/** Cells around its home in which it wanders, in which it notices players, and up to which it gives chase. */
const ROAM = 4;
const NOTICE = 4;
const CHASE = 12;
/** So many notice the same player; whom he strikes comes, too. */
const PACK = 3;

/** Wanders about its home, gives chase to whom it notices, and goes home when he got away. */
export class Monster extends Fighter {
  readonly id = newId();
  x = 0;
  y = 0;
  hp: number;
  /** Whom it is after. */
  prey: Role | null = null;
  /** Who has summoned it. */
  master: Role | null = null;
  /** The cells that it has still to walk; it is on its way to the first one. */
  #way: Spot[] = [];
  #stepEnd = 0;
  /** Until then it stands about. */
  #restEnd = 0;

  constructor(
    readonly row: RowOf<'MonsterData'>,
    readonly home: Spot,
  ) {
    super();
    this.hp = row.maxHp;
  }

  get maxHp(): number {
    return this.row.maxHp;
  }
  get attack(): readonly [number, number] {
    return [10 + 4 * this.row.lv, 20 + 6 * this.row.lv];
  }

  show(): Shown {
    const { id, x, y, dir, hp, row } = this;
    const life = { curHp: hp, maxHp: row.maxHp, death: hp > 0 ? 0 : 1 };
    const { buffers } = this;
    return [24, { id, templateId: row.id, x, y, dir, moveSpeed: 100, ...life, buffers, list: this.#way }];
  }

  override act(): void {
    const { now } = this.map.world;
    if (this.isDead || now < this.#stepEnd || this.cannot(BUFFTAG.MOVE)) return;
    const next = this.#way.shift();
    if (next) Object.assign(this, next);
    this.decide();
    // The time that is left of a step belongs to the next one.
    if (this.prey || this.#way.length) this.#stepEnd = (next ? this.#stepEnd : now) + STEP;
  }

  /** Whenever it has ended a step, or stands. */
  protected decide(): void {
    if (!this.#isWithinReach(this.prey)) {
      // Whose prey got away goes home at once.
      if (this.prey) this.#restEnd = 0;
      this.prey = this.#notice();
    }
    if (this.prey) this.chase(this.prey);
    else if (this.map.world.now >= this.#restEnd) this.#wander();
  }

  override bear(...buff: Parameters<Fighter['bear']>): void {
    super.bear(...buff);
    if (this.cannot(BUFFTAG.MOVE)) this.#walk([]);
  }

  /** A blow throws it to a cell. */
  hurl(to: Spot): void {
    this.#walk([]);
    Object.assign(this, { x: to.x, y: to.y });
  }

  #isWithinReach(player: Role | null): player is Role {
    const isThere = player !== null && !player.isDead && this.map.players.has(player);
    return isThere && distance(player, this.home) <= CHASE;
  }

  /** The smallest ones leave everybody in peace. Who comes back from a chase looks at nobody until he is home. */
  #notice(): Role | null {
    if (this.row.quality === 0 || distance(this, this.home) > ROAM) return null;
    const near = [...this.map.players].filter((player) => distance(player, this) <= NOTICE);
    return near.find((player) => this.#isWithinReach(player) && !this.#isHunted(player)) ?? null;
  }

  #isHunted(player: Role): boolean {
    const actors = [...this.map.actors.values()];
    return actors.filter((other) => other instanceof Monster && other.prey === player).length >= PACK;
  }

  /** To a cell beside somebody to which no other monster goes. */
  protected chase(prey: Spot): void {
    if (distance(this.#goal, prey) === 1) return;
    const { actors, ground } = this.map;
    const goals = [...actors.values()].map((other) =>
      other instanceof Monster && other !== this ? other.#goal : null,
    );
    const isTaken = (spot: Spot) => goals.some((goal) => goal && distance(goal, spot) === 0);
    this.#walk(ground.way(this, (spot) => distance(spot, prey) === 1 && !isTaken(spot), 2 * CHASE));
  }

  #wander(): void {
    const { world, ground } = this.map;
    this.#restEnd = world.now + 3000 + world.random(8000);
    const goal = this.map.near(this.home, ROAM);
    this.#walk(ground.way(this, (spot) => distance(spot, goal) === 0, 4 * CHASE));
  }

  get #goal(): Spot {
    return this.#way.at(-1) ?? this;
  }

  #walk(way: Spot[]): void {
    if (!way.length && !this.#way.length) return;
    this.#way = way;
    const points = [this, ...way].map(({ x, y }) => [x, y] as const);
    this.tell(monsterPath(this.id, points));
  }
}
