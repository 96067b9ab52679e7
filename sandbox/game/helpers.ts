/** Creatures that players summon: they follow their master and strike whom he strikes. */
import { rows } from '../tables';
import type { Role } from '../world';
import type { Shown } from '../world/Actor';
import type { Fighter } from '../world/Fighter';
import { distance } from '../world/Ground';
import { Monster } from '../world/Monster';

/** `mainType` of `MonsterData`. */
const SUMMONED = 888;
/** Milliseconds for which it stays. */
const STAYS = 60_000;
/** Of its master's strength. */
const SHARE = 0.3;

export class Helper extends Monster {
  override readonly master: Role;
  /** Whom its master struck last. */
  quarry: Fighter | null = null;
  /**
   * World time after which `act` removes it, fixed once at creation.
   */
  readonly #end: number;

  constructor(master: Role) {
    super(rows('MonsterData').find(({ mainType }) => mainType === SUMMONED)!, master);
    this.master = master;
    this.#end = master.map.world.now + STAYS;
    master.map.add(this, master.map.near(master, 2));
  }

  /** It grows with its master. */
  override get attack(): readonly [number, number] {
    const [low, high] = this.master.attack;
    // Attack of 100 to 201 in the master gives 30 to 60 here, as 60.3 is rounded. It is computed
    // at each read, so nothing has to be kept in step.
    return [Math.round(SHARE * low), Math.round(SHARE * high)];
  }

  override show(): Shown {
    const [, monster] = super.show() as Extract<Shown, readonly [24, unknown]>;
    return [24, { ...monster, targetId: this.master.id, targetName: this.master.main.name }];
  }

  /**
   * Removal is tested before the turn, so a helper whose master died, changed maps or is gone
   * without being awaited does nothing more. At exactly `#end` it still acts.
   */
  override act(): void {
    const { session, isAwaited, isDead, map } = this.master;
    const isAlone = !(session || isAwaited) || isDead || map !== this.map;
    if (isAlone || this.map.world.now > this.#end) this.map.remove(this);
    else super.act();
  }

  protected override decide(): void {
    // A quarry on another map is dropped like a dead one.
    if (this.quarry?.isDead || this.quarry?.map !== this.map) this.quarry = null;
    if (this.quarry) this.fight(this.quarry);
    else if (distance(this, this.master) > 1) this.chase(this.master);
  }
}

/**
 * Looks only on the master's present map. The spread copies the actors, so the list stays whole
 * while helpers are being removed.
 */
export const helpersOf = (master: Role): Helper[] =>
  [...master.map.actors.values()].filter(
    (actor) => actor instanceof Helper && actor.master === master,
  ) as Helper[];
