import { Actor, newId, type Shown } from './Actor';
import type { GameMap } from './GameMap';
import type { Spot } from './Ground';
import { distance } from './Ground';
import { Role } from './Role';

/** Milliseconds before it works, so that one can step aside, and how often it does. */
const WARNING = 1200;
const PACE = 1000;

/** Something bad on the ground: a row of `TrapData`. It does to players who stand on it whatever its maker says. */
export class Trap extends Actor {
  readonly id = newId();
  x = 0;
  y = 0;
  #next: number;

  constructor(
    map: GameMap,
    at: Spot,
    readonly kind: string,
    seconds: number,
    readonly harm: (role: Role) => void,
  ) {
    super();
    this.#next = map.world.now + WARNING;
    map.add(this, at);
    map.world.after(seconds * 1000, () => map.remove(this));
  }

  override act(): void {
    const { now } = this.map.world;
    if (now < this.#next) return;
    this.#next = now + PACE;
    for (const actor of this.map.actors.values()) {
      if (actor instanceof Role && !actor.isDead && distance(actor, this) === 0) this.harm(actor);
    }
  }

  show(): Shown {
    const { id, kind, x, y, dir } = this;
    const isFirst = this.map.world.now < this.#next ? 1 : 0;
    return [27, { id, templateId: kind, x, y, dir, isFirst }];
  }
}
