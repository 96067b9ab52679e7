import { CELL_STEPS } from '#src/data/const/ThingConst';
import { create } from '#src/net/message';
import { Int2Str2Msg } from '#src/net/proto/messages';
import { distance, type Spot } from './Ground';
import { Role } from './Role';

export interface Plan {
  readonly mapId: string;
  readonly name: string;
  readonly job: number;
  readonly sex: number;
  readonly lv: number;
  readonly guild: string;
  readonly weapon: string;
  readonly clothes: string;
  readonly titles: readonly string[];
  /** Above 0 its name is red. */
  readonly pkValue?: number;
  /** The places between which it walks, as x and y. */
  readonly stops: readonly (readonly [x: number, y: number])[];
}

/** A player without anybody in front of the screen. */
export class Bot extends Role {
  /** The cells that it has still to walk. */
  #way: Spot[] = [];

  constructor(readonly plan: Plan) {
    super(plan.name, plan.job, plan.sex);
    const { lv, guild, titles, pkValue = 0 } = plan;
    Object.assign(this.main, { lv, bpId: guild, bpName: guild });
    this.main.playerAttribute!.pkValue = pkValue;
    this.main.chengHao = titles.map((strValue, slot) =>
      create(Int2Str2Msg, { strValue, intValue: 1, intValue2: slot }),
    );
    this.wear(plan.weapon);
    this.wear(plan.clothes);
    this.strengthen();
    this.refill();
  }

  override act(): void {
    const { world } = this.map;
    if (world.now < this.stepEnd) return;
    const [next, afterNext] = this.#way;
    if (!next) {
      this.#choose();
      this.stepEnd = world.now + 2000 + world.random(6000);
      return;
    }
    const dir = directionTo(this, next);
    const length = afterNext && directionTo(next, afterNext) === dir ? 2 : 1;
    this.#way.splice(0, length);
    this.step(dir, length);
  }

  #choose(): void {
    const [x, y] = this.map.world.pick(this.plan.stops);
    this.#way = this.map.ground.way(this, (spot) => distance(spot, { x, y }) === 0, 100);
  }
}

const directionTo = (from: Spot, to: Spot) =>
  CELL_STEPS.findIndex(([dx, dy]) => to.x === from.x + dx && to.y === from.y + dy);
