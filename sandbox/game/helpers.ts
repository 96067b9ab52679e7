/** Creatures that players summon: they follow their master and strike whom he strikes. */
import { rows } from '../tables';
import type { Role } from '../world';
import type { Shown } from '../world/Actor';
import type { Fighter } from '../world/Fighter';
import { distance } from '../world/Ground';
import { Monster } from '../world/Monster';
import { showCast, strike } from './blows';

/** `mainType` of `MonsterData`. */
const SUMMONED = 888;
/** Milliseconds for which it stays, and between two of its blows. */
const STAYS = 60_000;
const PACE = 1500;
/** What it does looks like the first job's usual attack. */
const BLOW = 10_000_001;

export class Helper extends Monster {
  override readonly master: Role;
  /** Whom its master struck last. */
  quarry: Fighter | null = null;
  readonly #end: number;
  #nextBlow = 0;

  constructor(master: Role) {
    super(rows('MonsterData').find(({ mainType }) => mainType === SUMMONED)!, master);
    this.master = master;
    this.#end = master.map.world.now + STAYS;
    master.map.add(this, master.map.near(master, 2));
  }

  override show(): Shown {
    const [, monster] = super.show() as Extract<Shown, readonly [24, unknown]>;
    return [24, { ...monster, targetId: this.master.id, targetName: this.master.main.name }];
  }

  override act(): void {
    const isAlone = !this.master.session || this.master.isDead || this.master.map !== this.map;
    if (isAlone || this.map.world.now > this.#end) this.map.remove(this);
    else super.act();
  }

  protected override decide(): void {
    if (this.quarry?.isDead || this.quarry?.map !== this.map) this.quarry = null;
    const goal = this.quarry ?? this.master;
    const { now } = this.map.world;
    if (distance(this, goal) > 1) this.chase(goal);
    else if (this.quarry && now >= this.#nextBlow) {
      this.#nextBlow = now + PACE;
      const { x: targetX, y: targetY } = this.quarry;
      showCast(this, { skillId: BLOW, dir: this.dir, targetX, targetY, actors: [strike(this, this.quarry)] });
    }
  }
}

export const helpersOf = (master: Role): Helper[] =>
  [...master.map.actors.values()].filter(
    (actor) => actor instanceof Helper && actor.master === master,
  ) as Helper[];
