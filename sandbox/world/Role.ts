import { ItemIndex } from '#src/data/const/items';
import { CELL_STEPS } from '#src/data/const/ThingConst';
import { create, type Plain } from '#src/net/message';
import {
  ItemMsg,
  LoginRes1,
  LoginRes2,
  LoginRes3,
  LoginRes4,
  PlayerAttribute,
  SkillMsg,
} from '#src/net/proto/messages';
import type { Session } from '../game';
import { movement } from '../game/codec';
import { Actor, newId, type Shown } from './Actor';
import { distance, type Spot } from './Ground';

export interface Account {
  readonly id: string;
  readonly roles: Role[];
}

/** Milliseconds of a step at full speed, of one cell or, in a run, of two. */
const STEP = 450;

/** A character. What the login tells of it is kept as it is sent, so whoever changes it changes it there. */
export class Role extends Actor {
  readonly main: LoginRes1;
  /** Strengthening, gems, cards and the other ways to grow. */
  readonly growth = new LoginRes2();
  /** Wing, mount, artifact, footprint, pet and flying sword. */
  readonly appearance = new LoginRes3();
  readonly tasks = new LoginRes4();
  /** By container, an `ItemIndex`. */
  readonly items = new Map<number, ItemMsg[]>();

  /** The connection over which it plays. */
  session: Session | null = null;
  /** What its player has been told of. */
  readonly seen = new Set<Actor>();
  /** When its present step ends, by the clock of the world. */
  stepEnd = 0;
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
      skills: [create(SkillMsg, { id: `${10_000 + 1000 * job}001` })],
      playerAttribute: create(PlayerAttribute, {
        curHp: 1000,
        maxHp: 1000,
        curMp: 500,
        maxMp: 500,
        minAttack: 20,
        maxAttack: 40,
        // 0 in either would be an endless step or an endless pause.
        moveSpeed: 100,
        attackSpeed: 1,
      }),
    });
    this.put(ItemIndex.packge, { id: '210001', count: 20 });
    this.put(ItemIndex.packge, { id: '210005', count: 20 });
    this.put(ItemIndex.packge, { id: '220501', count: 5 });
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
  get isDead(): boolean {
    return this.main.death === 1;
  }

  /** Puts an item into a slot of the container, by itself into the first free one. */
  put(container: number, values: Plain<ItemMsg>): ItemMsg {
    const items = this.items.get(container) ?? [];
    this.items.set(container, items);
    let slot = 0;
    while (items.some((item) => item.currentIndexY === slot)) slot++;
    const item = create(ItemMsg, {
      realId: newId(),
      count: 1,
      currentIndexY: slot,
      ...values,
      currentIndexX: container,
    });
    items.push(item);
    return item;
  }

  /** The equipment in a place, as `putSpace` counts them. */
  worn(place: number): string {
    const item = this.items.get(ItemIndex.equip)?.find(({ currentIndexY }) => currentIndexY === place);
    return item?.id ?? '';
  }

  show(): Shown {
    const { main, appearance } = this;
    const { curHp, maxHp, curMp, maxMp, moveSpeed, pkValue } = main.playerAttribute!;
    const player = {
      ...main,
      ...{ curHp, maxHp, curMp, maxMp, moveSpeed, pkValue },
      curX: this.x,
      curY: this.y,
      zsLv: main.zslv,
      curWuQi: this.worn(0),
      curYiFu: this.worn(1),
      chibangHuanhuaLv: appearance.chibangHuanHuaLevel,
      faBaoHuanHuaLv: appearance.faBaoHuanHuaLevel,
      zujiHuanhuaLv: appearance.zujiHuanHuaLevel,
      zuoQiHuanHuaLv: appearance.zuoQiHuanHuaLv,
      // Status, slot and id of each title.
      titleList: main.chengHao,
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
