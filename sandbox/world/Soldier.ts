import { NET_ATT } from '#src/data/attr/NetAtt';
import type { MapEvent } from '../game/MapEvent';
import { Bot, NOTICE } from './Bot';
import type { Fighter } from './Fighter';
import { distance, type Spot } from './Ground';
import { Role } from './Role';

/** A guild, or whoever else fights for himself. */
export interface Side {
  readonly id: string;
  readonly name: string;
}

const SURNAMES = '赵钱孙李周吴郑王冯陈卫蒋沈韩杨朱秦许何吕';
const NAMES = ['青锋', '破军', '长歌', '惊鸿', '断岳', '听雪', '凌云', '望月', '无忌'];
/** Cells from his goal. */
const ARRIVED = 3;
/** What a soldier has of the strength of the strongest player: he falls after a few blows. */
const LIFE = 0.2;
const MEASURED = [
  [NET_ATT.net_maxhp, LIFE],
  [NET_ATT.attr_MinAtk, 0.55],
  [NET_ATT.attr_MaxAtk, 0.55],
  [NET_ATT.attr_MinDef, 0.4],
] as const;
/** What they carry, by job. */
const WEAPONS = ['E4001', 'E3002', 'E2003'];
const CLOTHES = ['E4011', 'E3011', 'E2011'];

/** Somebody who fights for a side in an event. */
export class Soldier extends Bot {
  /** One of three fights wherever he meets somebody; the others get to their goal first. */
  readonly #isBrawler: boolean;
  #goal: Spot | null = null;

  constructor(
    readonly event: MapEvent,
    guild: Side,
    camp: Spot,
    number: number,
  ) {
    const job = number % 3;
    super({
      mapId: event.map.id,
      name: SURNAMES[(number * 7) % SURNAMES.length]! + NAMES[number % NAMES.length]!,
      job,
      sex: number % 2,
      lv: 70 + (number % 12),
      guild: guild.name,
      weapon: WEAPONS[job]!,
      clothes: CLOTHES[job]!,
      titles: [],
      stops: [[camp.x, camp.y]],
    });
    this.#isBrawler = number % 3 === 0;
    this.main.bpId = guild.id;
    this.main.group = event.sideOf(this)?.id ?? '';
  }

  /** `match` makes him strong. */
  protected override get isGrown(): boolean {
    return false;
  }
  /** As strong as he must be to be one of many against somebody. */
  match(player: Role): void {
    const values = MEASURED.map(
      ([id, share]) => [id, Math.max(this.get(id), Math.round(player.get(id) * share))] as const,
    );
    if (values.every(([id, value]) => value === this.get(id))) return;
    this.setAll(values);
    if (!this.isDead) this.refill();
  }

  /** How many times too strong he is for a weaker player, whom he meets as an equal. */
  #excess(foe: Fighter): number {
    return foe instanceof Role && foe.session ? Math.max(1, this.maxHp / LIFE / foe.maxHp) : 1;
  }
  override feel(damage: number, by: Fighter): number {
    return Math.round(damage * this.#excess(by));
  }
  protected override forceAgainst(foe: Fighter): number {
    return this.force / this.#excess(foe);
  }

  protected override choose(): Spot {
    return (this.#goal = this.event.goalOf(this));
  }
  protected override get absence(): number {
    return this.event.absenceOf(this);
  }
  protected override rest(): number {
    return this.event.isRunning ? 300 + this.map.world.random(1500) : super.rest();
  }
  get #isReady(): boolean {
    const isThere = this.#goal !== null && distance(this, this.#goal) <= ARRIVED;
    return this.event.isRunning && (this.#isBrawler || isThere);
  }
  protected override mayFight(foe: Fighter): boolean {
    return this.#isReady && this.event.areEnemies(this, foe);
  }
  protected override notice(): Fighter | null {
    return this.#isReady ? this.event.nearestEnemy(this, NOTICE) : null;
  }
  override onStruck(by: Fighter): void {
    if (this.mayFight(by)) super.onStruck(by);
  }
}
