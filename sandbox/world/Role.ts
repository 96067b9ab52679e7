import { NET_ATT } from '#src/data/attr/NetAtt';
import { ItemIndex } from '#src/data/const/items';
import { CELL_STEPS } from '#src/data/const/ThingConst';
import { create, type Plain } from '#src/net/message';
import { MsgId } from '#src/net/proto/MsgId';
import {
  type ItemMsg,
  LoginRes1,
  LoginRes2,
  LoginRes3,
  LoginRes4,
  PlayerAttribute,
  SkillMsg,
} from '#src/net/proto/messages';
import { OPENED } from '../clock';
import { movement, reply } from '../codec';
import type { Session } from '../game';
import { Refusal } from '../Refusal';
import { row } from '../tables';
import { type Actor, newId, type Shown } from './Actor';
import { read, seenByOthers, write } from './attributes';
import { eventOn } from './battlefields';
import { BERSERK, share } from './blows';
import { did } from './deeds';
import { Fighter, type Senses } from './Fighter';
import { distance, type Spot } from './Ground';
import { type Costs, type Currency, type Goods, purses, sortGoods } from './goods';
import { containerOf, Items, type Stacks } from './Items';
import type { PickPet } from './PickPet';
import { strengthOf, uplifted } from './strength';

export interface Account {
  readonly id: string;
  readonly roles: Role[];
}

/** Milliseconds after the last blow until a fight is over. */
const FIGHT = 5000;
/** Rows of `ErrorData`. */
const MISSING = 3;
const BAG_FULL = 140;
/** The `source` of a change of which nothing is said. */
const REARRANGED = 5;

/** Milliseconds until a use counts: its player shall have seen what came of it. */
const MOMENT = 1500;

/** Cells that the bag has gained by that level: there is more and more to carry. The last ones only scrolls open. */
export const roomAt = (lv: number): number => Math.min(10 * Math.floor(lv / 8), 70);
/** Of the bag and of the storage: what they begin with, what comes to it, and how many cells their windows show. */
const ROOMS = {
  [ItemIndex.packge]: ['bagInit', NET_ATT.packageExpand, 144],
  [ItemIndex.storage]: ['storageInit', NET_ATT.storeExpand, 240],
} as const;
export type Widening = keyof typeof ROOMS;
const initial = (key: string) => Number(row('GlobalParsData', key)!.value);

/** What is promised comes bound, as its tooltip says. */
const BOUND = { isBinded: 1 };

const missing = (item: string) => new Refusal(-1, { errorNum: MISSING, param: [item] });
const expOf = (level: number) => row('PlayerLvData', String(level))?.exp;

/** Milliseconds of a step at full speed, of one cell or, in a run, of two. */
const STEP = 450;

/** Milliseconds for which whoever has lost his line is awaited where he was. */
export const ABSENCE = 30_000;

/** Milliseconds for which monsters leave alone whoever has just stood up. */
const MERCY = 3000;

/** A character. What the login tells of it is kept as it is sent, so whoever changes it changes it there. */
export class Role extends Fighter {
  readonly main: LoginRes1;
  /** Strengthening, gems, cards and the other ways to grow. */
  readonly growth = new LoginRes2();
  /** Wing, mount, artifact, footprint, pet and flying sword. */
  readonly appearance = new LoginRes3();
  readonly tasks = new LoginRes4();
  readonly items = new Items();
  /** Attributes that no login record has: their player is told of them when he stands in the world. */
  readonly others = new Map<number, string | number>();

  /** When the server opened on which its player is; all of them share this world. */
  opened = OPENED;
  /** The connection over which it plays. */
  session: Session | null = null;
  /** Fetches what is his. */
  pet: PickPet | null = null;
  /** What its player has been told of. */
  readonly seen = new Set<Actor>();
  /** By somebody who sees what happens to it. */
  readonly isPlayed: boolean = true;
  /** What it does to bosses counts for him. */
  helps: Role | null = null;
  /** Of an event: 1 demon, 2 immortal, 3 king of the demons, 4 hero. */
  camp = 0;
  /** By how much more it learns from what it kills, as a share. */
  insight = 0;
  /** What an event adds to its attack, as a share. */
  courage = 0;
  /** When its present step ends, by the clock of the world. */
  stepEnd = 0;
  /** When its player was last told that it stands elsewhere than he thinks. */
  placedAt = Number.NEGATIVE_INFINITY;
  /** The cells of its last step, as long as it has not stopped. */
  #stride = 0;

  /** Job 0 is the warrior, 1 the mage; sex 1 is male. */
  constructor(name: string, job: number, sex: number) {
    super();
    this.main = create(LoginRes1, {
      id: newId(),
      name: `s1.${name}`,
      serverId: '1',
      vocation: job,
      sex,
      lv: 1,
      mapId: '1001',
      x: 50,
      y: 50,
      roleCreateTime: Date.now(),
      money: 10_000,
      bindMoney: 10_000,
      gold: 100,
      bindGold: 1000,
      // Of 还魂丹, to come back to life on the spot.
      aliveItemCount: 1,
      skills: [create(SkillMsg, { id: `${10_000 + 1000 * job}001` })],
      playerAttribute: create(PlayerAttribute, {
        // 0 in either would be an endless step or an endless pause.
        moveSpeed: 100,
        attackSpeed: 1,
      }),
    });
    // The first weapon of its job and the first robe.
    this.wear(`E100${1 + job}`);
    this.wear('E1011');
    this.strengthen();
    this.refill();
    this.give('210001', 20);
    this.give('210005', 20);
    this.give('220501', 5);
    this.give('220601', 5);
    this.give('220801', 2);
  }

  get id(): string {
    return this.main.id;
  }
  get x(): number {
    return this.main.x;
  }
  set x(x: number) {
    this.main.x = x;
  }
  get y(): number {
    return this.main.y;
  }
  set y(y: number) {
    this.main.y = y;
  }
  override get isDead(): boolean {
    return this.main.death === 1;
  }
  get hp(): number {
    return this.main.playerAttribute!.curHp;
  }
  /** Tells nobody: blows come with their own news. */
  set hp(hp: number) {
    this.main.playerAttribute!.curHp = hp;
  }
  get maxHp(): number {
    return this.main.playerAttribute!.maxHp;
  }
  override get defence(): number {
    return this.get(NET_ATT.attr_MinDef);
  }
  get attack(): readonly [number, number] {
    const { minAttack, maxAttack } = this.main.playerAttribute!;
    const strong = (attack: number) => Math.round(attack * (1 + this.courage));
    return [strong(minAttack), strong(maxAttack)];
  }

  override get senses(): Senses {
    return {
      hit: this.get(NET_ATT.attr_Hit),
      dodge: this.get(NET_ATT.attr_Dodge),
      luck: this.get(NET_ATT.attr_Lucky),
      crits: this.get(NET_ATT.attr_BJ),
      calm: this.get(NET_ATT.attr_DefBJ),
      rage: this.get(NET_ATT.attr_BSP) + share(this.get(NET_ATT.attr_BS)),
      fatal: this.get(NET_ATT.shuangBei),
      harm: this.get(NET_ATT.attr_DamageAdd),
      relief: this.get(NET_ATT.attr_DamageSub),
    };
  }

  override get power(): number {
    return this.main.playerAttribute!.curMp;
  }
  /** Tells nobody: the blow that it softened brings the news. */
  override set power(power: number) {
    this.main.playerAttribute!.curMp = power;
  }

  override bear(...buff: Parameters<Fighter['bear']>): void {
    super.bear(...buff);
    if (uplifted(buff[0])) this.strengthen();
  }
  override lose(id: string): void {
    super.lose(id);
    if (uplifted(id)) this.strengthen();
  }

  #struckAt = Number.NEGATIVE_INFINITY;
  override onStruck(_by: Fighter, _damage?: number): void {
    this.#struckAt = this.map.world.now;
  }

  #nextRest = 0;
  /** Every second it recovers by itself; inner power does so out of fights. */
  override endure(): void {
    super.endure();
    const { now } = this.map.world;
    if (this.isDead || now < this.#nextRest) return;
    this.#nextRest = now + 1000;
    const breath = now < this.#struckAt + FIGHT ? 0 : this.get(NET_ATT.attrMp_Recover);
    this.setAll([
      [NET_ATT.net_hp, Math.min(this.maxHp, this.hp + this.get(NET_ATT.attr_Recover))],
      [NET_ATT.net_mp, Math.min(this.get(NET_ATT.net_maxmp), this.power + breath)],
    ]);
  }

  override announce(frame: Uint8Array): void {
    this.session?.send(frame);
    this.tell(frame);
  }

  #goneAt = Number.NEGATIVE_INFINITY;
  override onGone(): void {
    this.#goneAt = this.map.world.now;
  }
  /** Its player has just lost his line: he finds what he fought for as he has left it. */
  get isAwaited(): boolean {
    return this.isPlayed && !this.session && this.map.world.now < this.#goneAt + ABSENCE;
  }

  /** When it died, by the clock of the world. */
  diedAt = Number.NEGATIVE_INFINITY;
  killer: Fighter | null = null;
  #revivedAt = Number.NEGATIVE_INFINITY;

  /** Whoever buys berserk power keeps it until another player kills him outside the events. */
  override onDeath(by: Fighter): void {
    this.main.death = 1;
    this.diedAt = this.map.world.now;
    const killer = by.master ?? by;
    this.killer = killer;
    if (!(killer instanceof Role)) return;
    if (this.bears(BERSERK) && !eventOn(this.map)) {
      this.lose(BERSERK);
      did(killer, 'quell', this.id);
    }
    did(killer, 'slay', this.id);
  }

  /** Monsters do not strike it. */
  get isSpared(): boolean {
    return this.isDead || this.map.world.now < this.#revivedAt + MERCY;
  }

  /** Stands up where it is, with all its life. */
  revive(): void {
    const { id, main, maxHp, x, y } = this;
    this.#revivedAt = this.map.world.now;
    main.death = 0;
    this.hp = maxHp;
    this.announce(reply(MsgId.S2C_377, { id, curHp: maxHp, maxHp, x, y, group: main.group }));
  }

  // ---- attributes ----

  /** 0 for one that it does not have. */
  get(id: NET_ATT): number {
    return Number(this.#read(id));
  }

  /** Empty for one that it does not have. */
  readonly text = (id: NET_ATT): string => String(read(this, id) ?? this.others.get(id) ?? '');

  /** Its player is told, and whoever sees it if others may know. */
  set(id: NET_ATT, value: string | number): void {
    this.setAll([[id, value]]);
  }

  /** Several at once. */
  setAll(values: Iterable<readonly [id: NET_ATT, value: string | number]>): void {
    const changed = [...values].filter(([id, value]) => String(this.#read(id)) !== String(value));
    for (const [id, value] of changed) this.#write(id, value);
    this.#tellAttributes(changed.map(([id]) => id));
  }

  #read(id: number): string | number {
    return read(this, id) ?? this.others.get(id) ?? 0;
  }

  #write(id: NET_ATT, value: string | number): void {
    if (!write(this, id, value)) this.others.set(id, value);
  }

  #tellAttributes(ids: readonly number[]): void {
    const news = (known: readonly number[]) => {
      const list = known.map((id) => ({ intValue: id, strValue: this.#read(id) }));
      return reply(MsgId.S2C_379, { id: this.id, list });
    };
    if (ids.length) this.session?.send(news(ids));
    const seen = ids.filter((id) => seenByOthers.has(id));
    if (seen.length && this.map) this.tell(news(seen));
  }

  /** What no login record holds. */
  tellOthers(): void {
    this.#tellAttributes([...this.others.keys()]);
  }

  // ---- money and items: each call tells its player once, or is refused and changes nothing ----

  /**
   * Gives some things for others: `trade([{ money: 500 }], [['210001', 3]])`. Both as tables list them, and what is
   * given may be a certain piece, `[[item, 1]]`. What comes is bound, unless something else is known of it.
   */
  trade(costs: readonly Costs[], goods: Goods, values: Plain<ItemMsg> = BOUND): void {
    const price = sortGoods(...costs);
    const gains = sortGoods(goods);
    const left = this.#purseAfter(price.money);
    const gone = new Map(price.pieces);
    for (const [{ id, count }, part] of gone) if (part > count) throw missing(id);
    for (const [id, count] of price.items) if (!this.items.find(id, count, gone)) throw missing(id);
    if (!this.#late && !this.#hasRoom(gains.items, values, gone)) throw new Refusal(BAG_FULL);

    // From here on nobody says no.
    this.setAll(left);
    for (const [stack, part] of gone) this.items.setCount(stack, stack.count - part);
    this.#gain(gains.money);
    for (const [id, count] of gains.items) this.#add(id, count, values);
    this.tellItems();
  }

  /** What is in it when so much is paid. */
  #purseAfter(money: ReadonlyMap<Currency, number>): Map<NET_ATT, number> {
    const left = new Map<NET_ATT, number>();
    for (const [currency, amount] of money) {
      let rest = amount;
      const { from, item, short } = purses[currency];
      for (const id of from) {
        const held = left.get(id) ?? this.get(id);
        const part = Math.min(rest, held);
        rest -= part;
        left.set(id, held - part);
      }
      if (rest > 0) throw short ? new Refusal(short) : missing(item);
    }
    return left;
  }

  #gain(money: ReadonlyMap<Currency, number>): void {
    this.setAll(
      [...money].map(([currency, amount]) => {
        const id = purses[currency].to;
        return [id, this.get(id) + amount] as const;
      }),
    );
    const learned = money.get('exp');
    if (!learned) return;
    this.session?.push(MsgId.S2C_19, { strValue: learned });
    this.#rise();
  }

  /** `pay({ money: 500 }, [['210001', 3]])` */
  pay(...costs: Costs[]): void {
    this.trade(costs, []);
  }

  /** Whatever nobody has promised is free: `earn(loot, {})`. */
  earn(goods: Goods, values: Plain<ItemMsg> = BOUND): void {
    this.trade([], goods, values);
  }

  /** With what else is known of the item: `give('E1001', 1, { mapIdString: '1001' })`. */
  give(id: string, count = 1, values: Plain<ItemMsg> = {}): void {
    this.earn([[id, count]], values);
  }

  /** Out of the bag. */
  take(id: string, count = 1): void {
    this.pay([[id, count]]);
  }

  /** It has done what this thing is for, however it was paid: tasks count that, and no other way to spend it. */
  growBy(id: string): void {
    this.map.world.after(MOMENT, () => did(this, 'grow', id));
  }

  /**
   * After changes that were made in `items` itself. Who is away hears of them when he comes back. `isNews` is false where
   * nothing has been gained: things only lie elsewhere.
   */
  tellItems(isNews = true): void {
    const changes = this.session && this.items.takeChanges();
    if (!changes) return;
    if (!isNews) changes.source = REARRANGED;
    this.session!.push(MsgId.S2C_307, changes);
  }

  /** What finds no room while something is handed over that cannot be refused; null at other times. */
  #late: [id: string, count: number][] | null = null;

  /** For what was paid already. Gives back what has found no room in the bag. */
  handOver(deliver: () => void): readonly (readonly [id: string, count: number])[] {
    const late: [string, number][] = [];
    this.#late = late;
    try {
      deliver();
    } finally {
      this.#late = null;
    }
    return late;
  }

  /** Equipment lies piece by piece. */
  #add(id: string, count: number, values: Plain<ItemMsg>): void {
    if (this.#late && !this.#hasRoom([[id, count]], values)) {
      this.#late.push([id, count]);
      return;
    }
    if (!row('EquipsData', id)) this.items.add({ ...values, id, count });
    else for (let i = 0; i < count; i++) this.items.add({ ...values, id });
  }

  /** Slots of a container. */
  sizeOf(container: number): number {
    const [first, more] = ROOMS[container as Widening] ?? [];
    return first ? initial(first) + this.get(more!) : Number.POSITIVE_INFINITY;
  }

  /** Slots that scrolls can still open: those of levels come by themselves. */
  closedSlots(container: Widening): number {
    const toCome =
      container === ItemIndex.packge ? roomAt(Number.POSITIVE_INFINITY) - roomAt(this.main.lv) : 0;
    return ROOMS[container][2] - toCome - this.sizeOf(container);
  }
  /** More slots, as far as its window can show them. */
  widen(container: Widening, slots: number): void {
    const [, attribute, most] = ROOMS[container];
    const hidden = Math.max(most - this.sizeOf(container), 0);
    this.set(attribute, this.get(attribute) + Math.min(slots, hidden));
  }

  /**
   * Refuses what will come later when the bag cannot take it now. `drawn`: chance picks so many of them. Whoever has no
   * cell for all that may come is refused before, or he would try until there comes what he has already.
   */
  needRoom(items: Stacks, drawn?: number): void {
    if (!this.#hasRoom(items, BOUND, new Map(), drawn)) throw new Refusal(BAG_FULL);
  }

  /** `gone`: parts of its stacks that go for it. */
  #hasRoom(
    items: Stacks,
    values: Plain<ItemMsg>,
    gone: ReadonlyMap<ItemMsg, number> = new Map(),
    most = Number.POSITIVE_INFINITY,
  ): boolean {
    const { packge } = ItemIndex;
    const more = Math.min(this.items.slotsFor(items, values, gone), most);
    return more <= 0 || this.items.in(packge).length + more <= this.sizeOf(packge);
  }

  // ---- growth ----

  /** Experience that fills a level leads to the next one. */
  #rise(): void {
    let { lv, currExp } = this.main;
    for (let need = expOf(lv); need && currExp >= need; need = expOf(lv)) {
      currExp -= need;
      lv++;
    }
    this.set(NET_ATT.attr_exp, currExp);
    if (lv === this.main.lv) return;
    const gained = roomAt(lv) - roomAt(this.main.lv);
    this.set(NET_ATT.net_level, lv);
    this.widen(ItemIndex.packge, gained);
    this.strengthen();
    this.refill();
    did(this, 'rise', `${lv}`);
  }

  /** Life, attack and the rest follow from its level and from what it wears. */
  protected get strength(): ReturnType<typeof strengthOf> {
    return strengthOf(this);
  }
  strengthen(): void {
    this.#showClothes();
    const { attributes, insight } = this.strength;
    this.insight = insight;
    this.setAll(attributes);
    for (const [id, most] of [
      [NET_ATT.net_hp, NET_ATT.net_maxhp],
      [NET_ATT.net_mp, NET_ATT.net_maxmp],
    ] as const) {
      if (this.get(id) > this.get(most)) this.set(id, this.get(most));
    }
  }

  /** The weapon and the robe that others have seen last. */
  readonly #clothes = ['', ''];
  #showClothes(): void {
    for (const [space, before] of this.#clothes.entries()) {
      const realId = this.worn(space);
      if (realId === before) continue;
      this.#clothes[space] = realId;
      const news = { playerId: this.id, weidu: ItemIndex.renhun, space, realId };
      if (this.map) this.tell(reply(MsgId.S2C_308, news));
    }
  }

  /** With all its life and mana. */
  refill(): void {
    this.setAll([
      [NET_ATT.net_hp, this.get(NET_ATT.net_maxhp)],
      [NET_ATT.net_mp, this.get(NET_ATT.net_maxmp)],
    ]);
  }
  /** New equipment, in place of what it wears there. */
  wear(id: string, values: Plain<ItemMsg> = {}): void {
    const piece = row('EquipsData', id)!;
    const [container, putSpace] = [containerOf(piece), piece.putSpace!];
    const old = this.items.at(container, putSpace);
    if (old) this.items.setCount(old, 0);
    this.items.add({ ...values, id, currentIndexY: putSpace }, container);
  }

  /** The equipment in a place, as `putSpace` counts them. */
  worn(place: number): string {
    return this.items.at(ItemIndex.renhun, place)?.id ?? '';
  }

  show(): Shown {
    const { main, appearance } = this;
    const { curHp, maxHp, curMp, maxMp, moveSpeed, pkValue } = main.playerAttribute!;
    const player = {
      ...main,
      curHp,
      maxHp,
      curMp,
      maxMp,
      moveSpeed,
      pkValue,
      curX: this.x,
      curY: this.y,
      zsLv: main.zslv,
      neigongLv: this.get(NET_ATT.neiGongLv),
      isLead: this.get(NET_ATT.team_lead),
      leagueId: this.text(NET_ATT.attr_kf_lm_id),
      platformLv: this.get(NET_ATT.qq_dawankalv),
      curWuQi: this.worn(0),
      curYiFu: this.worn(1),
      chibangHuanhuaLv: appearance.chibangHuanHuaLevel,
      faBaoHuanHuaLv: appearance.faBaoHuanHuaLevel,
      zujiHuanhuaLv: appearance.zujiHuanHuaLevel,
      zuoQiHuanHuaLv: appearance.zuoQiHuanHuaLv,
      // Status, slot and id of each title.
      titleList: main.chengHao,
      buffers: this.buffers,
      smGroup: this.camp,
      sixTowerTitle: eventOn(this.map)?.titleOf(this) ?? '',
    };
    return [23, player];
  }

  // ---- steps: the players' own, which their clients take before they tell of them, and those of bots ----

  /** Begins a step of one cell or of two; from now on it stands where the step leads. */
  step(dir: number, length: 1 | 2): void {
    const [dx, dy] = CELL_STEPS[dir]!;
    this.x += dx * length;
    this.y += dy * length;
    this.dir = dir;
    this.#stride = length;
    this.stepEnd = Math.max(this.stepEnd, this.map.world.now) + this.#stepTime;
    this.tell(movement(184, this.id, { dir, x: this.x, y: this.y, mode: length - 1 }));
  }

  /** Stops on a cell over which its last step leads, also a corner that it cuts. False when it cannot be there. */
  stop(at: Spot): boolean {
    const [dx, dy] = CELL_STEPS[this.dir]!;
    const from = { x: this.x - dx * this.#stride, y: this.y - dy * this.#stride };
    const isBetween = (at.x - from.x) * (at.x - this.x) <= 0 && (at.y - from.y) * (at.y - this.y) <= 0;
    if (!isBetween || !this.map.ground.isFree(at)) return false;
    // The cells that it did not walk cost no time.
    if (this.#stride) this.stepEnd -= (this.#stepTime * distance(at, this)) / this.#stride;
    this.#stride = 0;
    this.x = at.x;
    this.y = at.y;
    this.tell(movement(184, this.id, { dir: this.dir, ...at, mode: 2 }));
    return true;
  }

  get #stepTime(): number {
    return (STEP * 100) / this.main.playerAttribute!.moveSpeed;
  }
}
