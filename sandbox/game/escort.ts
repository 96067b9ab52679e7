/** Guilds escort carts from one station to the other; robbers lie in wait for them. */
import { CART, ESCORT, EscortState, STATIONS } from '#src/data/const/escort';
import type { Plain } from '#src/net/message';
import { MsgId } from '#src/net/proto/MsgId';
import type { Int3IdMsg } from '#src/net/proto/messages';
import { monsterPath } from '../codec';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row } from '../tables';
import { perWorld, Role, type World } from '../world';
import type { Shown } from '../world/Actor';
import type { Fighter } from '../world/Fighter';
import { distance, type Spot } from '../world/Ground';
import { type Guild, guildOf } from '../world/Guild';
import { Hunter } from '../world/Hunter';
import { CORPSE, Monster } from '../world/Monster';
import { calls, isOpen } from './battles';
import { award } from './mail';
import { travel } from './maps';
import { announce } from './people';

const MAP = '6210';
calls.set(ESCORT, 32);
/** Carts of a guild in one event. */
const TOTAL = 2;
/** Milliseconds: for the whole way, for a cell of it, between two cries for help, and between two looks at the clock. */
const [LIMIT, STEP, CRY, LOOK] = [300_000, 1600, 20_000, 5000];
/** Of a monster at its usual pace. */
const USUAL_STEP = 480;
/** How far it has come when robbers attack, and how many they are. */
const AMBUSHES = [0.25, 0.6];
const [ROBBERS, HELPERS] = [3, 3];
/** Cells around it in which robbers hold it up, and in which its guild guards it. */
const [NEAR, GUARD] = [6, 8];
/** Rows of `ErrorData` and of `MsgData`. */
const [FAILED, NO_GUILD, NOT_OPEN, NOT_NOW, NO_CART, ASKED] = [1, 906, 417, 418, 419, 420];
const [DEPARTURE, ARRIVAL, LOSS, LATE] = [31, 36, 37, 47];
/** The same for those who are on another map: it leads to the stations. */
const FAR_DEPARTURE = 39;

/** What its guild hears besides its letters; of a loss everybody does. */
const ends = { escortDone: ARRIVAL, escortLate: LATE, escortLost: null } as const;

/** Fights for a cart, or to rob it. */
class Hand extends Hunter {
  protected override readonly force: number = 1;

  constructor(
    readonly cart: Cart,
    readonly isRobber: boolean,
    readonly number: number,
  ) {
    const { name } = cart.escort.guild;
    const origin = { mapId: MAP, lv: 62, x: cart.x, y: cart.y };
    super({ ...origin, ...(isRobber ? { name: '山贼' } : { guild: name }) }, number);
    if (!isRobber) this.main.bpId = cart.escort.guild.id;
  }

  /** One robber of each ambush keeps to the cart, the others turn on whoever guards it. */
  get #prey(): readonly Fighter[] {
    const { cart, number } = this;
    if (!this.isRobber) return cart.robbers;
    const guards = number % ROBBERS ? cart.guards : [];
    return guards.length ? guards : [cart];
  }
  protected override mayFight(foe: Fighter): boolean {
    return this.#prey.includes(foe);
  }
  protected override notice(): Fighter | null {
    return this.#prey.find(({ isDead }) => !isDead) ?? null;
  }
  protected override choose(): Spot {
    return this.map.near(this.cart, 2);
  }
  override onDeath(by: Fighter): void {
    super.onDeath(by);
    this.map.world.after(CORPSE, () => this.map.remove(this));
  }
}

class Cart extends Monster {
  readonly #way: Spot[];
  readonly #length: number;
  readonly #ambushes = [...AMBUSHES];
  #next = 0;
  #isHeld = false;
  #lastCry = Number.NEGATIVE_INFINITY;
  readonly hands: Hand[] = [];
  /** Of its guild, those who have been on the map with it. */
  readonly company = new Set<Role>();

  constructor(
    readonly escort: Escort,
    from: Spot,
    way: Spot[],
  ) {
    super(row('MonsterData', CART)!, from);
    this.#way = way;
    this.#length = way.length;
  }

  get robbers(): Hand[] {
    return this.hands.filter(({ isRobber, isDead, id }) => isRobber && !isDead && this.map.actors.has(id));
  }

  get guards(): Role[] {
    return [...this.map.players].filter(
      (role) => !role.isDead && guildOf(role) === this.escort.guild && distance(role, this) <= GUARD,
    );
  }

  override show(): Shown {
    const [, cart] = super.show() as Extract<Shown, readonly [24, unknown]>;
    const { id, name } = this.escort.guild;
    const moveSpeed = Math.round((100 * USUAL_STEP) / STEP);
    const list = this.#isHeld ? [] : this.#way;
    return [24, { ...cart, targetId: id, targetName: name, group: id, moveSpeed, list }];
  }

  override act(): void {
    const { now } = this.map.world;
    if (this.isDead || now < this.#next) return;
    this.#next = now + STEP;
    for (const role of this.map.players) if (guildOf(role) === this.escort.guild) this.company.add(role);
    const wasHeld = this.#isHeld;
    this.#isHeld = this.robbers.some((robber) => distance(robber, this) <= NEAR);
    if (this.#isHeld !== wasHeld) this.#tellWay();
    if (this.#isHeld) return;
    const next = this.#way.shift();
    if (!next) {
      this.escort.end('escortDone');
      return;
    }
    Object.assign(this, { x: next.x, y: next.y });
    if (1 - this.#way.length / this.#length >= this.#ambushes[0]!) {
      this.#ambushes.shift();
      this.call(true, ROBBERS);
    }
  }
  #tellWay(): void {
    const way = this.#isHeld ? [] : this.#way;
    this.tell(
      monsterPath(
        this.id,
        [this, ...way].map(({ x, y }) => [x, y] as const),
      ),
    );
  }

  /** Robbers, or people of its guild. */
  call(areRobbers: boolean, count: number): void {
    for (let i = 0; i < count; i++) {
      const hand = new Hand(this, areRobbers, this.hands.length);
      this.hands.push(hand);
      this.map.add(hand, this.map.near(this, areRobbers ? 6 : 3));
    }
  }

  override isPreyOf(role: Role): boolean {
    return guildOf(role) !== this.escort.guild;
  }
  /** However strong the blow is. */
  override feel(): number {
    return 1;
  }
  override onStruck(): void {
    const { now } = this.map.world;
    if (now >= this.#lastCry + CRY) {
      this.#lastCry = now;
      this.escort.cry();
    }
    this.escort.tell();
  }
  /** Whoever robs it finds some of its load on the ground. */
  override onDeath(by: Fighter): void {
    super.onDeath(by);
    this.escort.end('escortLost');
    if (by instanceof Role) announce(this.map.world, LOSS, this.escort.guild.name, by.main.name);
  }
}

/** What a guild does in one event. */
class Escort {
  used = 0;
  cart: Cart | null = null;
  start = '';
  until = 0;
  hasAsked = false;

  constructor(
    readonly world: World,
    readonly guild: Guild,
  ) {
    this.#last();
  }

  /** The next event brings new carts, also while the last one is still on its way. */
  #last(): void {
    this.world.after(LOOK, () => {
      if (!isOpen(this.world, ESCORT)) this.used = 0;
      if (this.cart || isOpen(this.world, ESCORT)) this.#last();
      else escorts(this.world).delete(this.guild);
    });
  }

  get status(): number {
    if (this.cart) return EscortState.underway;
    return isOpen(this.world, ESCORT) && this.used < TOTAL ? EscortState.ready : EscortState.over;
  }
  get state(): Plain<Int3IdMsg> {
    return { intValue: this.status, intValue2: TOTAL, intValue3: this.used };
  }
  get figures() {
    const left = Math.max(0, this.until - this.world.now);
    return { intValue2: this.cart?.hp ?? 0, strValue: String(left), strValue2: this.start };
  }
  get #members(): Role[] {
    return this.guild.members.filter(({ session }) => session);
  }

  depart(by: Role, station: string): void {
    const map = this.world.map(MAP)!;
    const [from, to] = [station, STATIONS.find((id) => id !== station)!].map((id) => {
      const { initX, initY } = row('NpcData', id)!;
      return map.near({ x: initX, y: initY }, 2);
    }) as [Spot, Spot];
    const way = map.ground.way(from, (spot) => distance(spot, to) === 0, 200);
    const cart = new Cart(this, from, way);
    Object.assign(this, { cart, start: station, until: this.world.now + LIMIT, hasAsked: false });
    this.used++;
    map.add(cart, from);
    this.world.after(LIMIT, () => this.cart === cart && this.end('escortLate'));
    this.#tellStatus();
    for (const { session, map } of this.#members) {
      session!.push(MsgId.S2C_103, { id: map.id === MAP ? DEPARTURE : FAR_DEPARTURE, strs: [by.main.name] });
    }
  }

  end(letter: 'escortDone' | 'escortLost' | 'escortLate'): void {
    const { cart } = this;
    if (!cart) return;
    this.cart = null;
    const { map } = cart;
    map.world.after(CORPSE, () => {
      for (const actor of [cart, ...cart.hands]) map.remove(actor);
    });
    const { name, fbInfoPanelItems: gifts } = row('ActivityData', ESCORT)!;
    const items = gifts!.map((id) => [id, letter === 'escortDone' ? 4 : 1] as const);
    // Also whoever has lost his line there.
    for (const role of cart.company) if (role.map === map) award(role, name, [letter, [], { items }]);
    this.#tellStatus();
    const news = ends[letter];
    if (news) for (const { session } of this.#members) session!.push(MsgId.S2C_103, { id: news });
  }

  #tellStatus(): void {
    for (const { session } of this.#members) session!.push(MsgId.S2C_2516, { intValue: this.status });
  }
  tell(): void {
    for (const { session, map } of this.#members)
      if (map.id === MAP) session!.push(MsgId.S2C_2512, this.figures);
  }
  cry(): void {
    for (const { session } of this.#members) session!.push(MsgId.S2C_2517, { strValue: MAP });
  }
}

const escorts = perWorld(() => new Map<Guild, Escort>());
function escortOf(role: Role): Escort {
  const guild = guildOf(role);
  if (!guild) throw new Refusal(NO_GUILD);
  const { world } = role.map;
  const escort = escorts(world).get(guild) ?? new Escort(world, guild);
  escorts(world).set(guild, escort);
  return escort;
}
function cartOf(role: Role): Cart {
  const { cart } = escortOf(role);
  if (!cart) throw new Refusal(NO_CART);
  return cart;
}

export default {
  /** Whoever has no guild has no cart. */
  2511: (_request, { role }) =>
    guildOf(role)
      ? escortOf(role).state
      : { intValue: EscortState.ready, intValue2: TOTAL, intValue3: TOTAL },

  2512: (_request, { role }) => escortOf(role).figures,

  2513: ({ strValue: station }, { role }) => {
    const escort = escortOf(role);
    if (!isOpen(role.map.world, ESCORT)) throw new Refusal(NOT_OPEN);
    if (escort.status !== EscortState.ready) throw new Refusal(NOT_NOW);
    if (!STATIONS.includes(station) || role.map.id !== MAP) throw new Refusal(FAILED);
    escort.depart(role, station);
    return null;
  },

  2514: (_request, { role }) => {
    const { map, x, y } = cartOf(role);
    return { strValue: map.id, intValue: x, intValue2: y };
  },

  /** Some of the guild come to help. */
  2515: (_request, { role }) => {
    const cart = cartOf(role);
    if (cart.escort.hasAsked) throw new Refusal(ASKED);
    cart.escort.hasAsked = true;
    cart.escort.cry();
    cart.call(false, HELPERS);
    return null;
  },

  2518: (_request, { role }) => {
    const cart = cartOf(role);
    if (role.map !== cart.map) throw new Refusal(FAILED);
    travel(role, MAP, role.map.near(cart, 2));
    return null;
  },
} satisfies Replies;
