import type { Plain } from '#src/net/message';
import { MsgId } from '#src/net/proto/MsgId';
import type { ItemMsg } from '#src/net/proto/messages';
import { reply } from '../codec';
import { Actor, newId, type Shown } from './Actor';
import type { GameMap } from './GameMap';
import type { Spot } from './Ground';
import { Role } from './Role';

/** Milliseconds after which it is gone, and in which those who come see it fall. */
const LASTS = 60_000;
/** After so many anybody may take it. */
const OWNED = 30_000;
/** After so many those without anybody in front of the screen have taken what is theirs. */
const TAKEN = 2000;
const FALLS = 500;

type Season = (finder: Role, id: string) => boolean;
const seasons: Season[] = [];
/** What belongs to an event is left only as long as it is worth picking up: its feature says when. */
export const leaveOnlyIf = (season: Season): void => void seasons.push(season);
export const isInSeason: Season = (finder, id) => seasons.every((season) => season(finder, id));

/** An item on the ground. */
export class Drop extends Actor {
  readonly id = newId();
  x = 0;
  y = 0;
  readonly #fell: number;

  /** Falls from somewhere onto a cell nearby. It belongs to a player, a team or a guild, or to nobody. */
  constructor(
    map: GameMap,
    readonly from: Spot,
    readonly itemId: string,
    readonly count: number,
    public owner = '',
    /** Of a thing that is not like others of its kind. */
    readonly traits: Plain<ItemMsg> | null = null,
  ) {
    super();
    this.#fell = map.world.now;
    map.add(this, map.near(from, 2));
    map.world.after(LASTS, () => this.take());
    if (!owner) return;
    map.world.after(OWNED, () => this.#free());
    map.world.after(TAKEN, () => {
      const heir = map.actors.get(this.owner);
      if (heir instanceof Role && !heir.isPlayed) this.take();
    });
  }

  #free(): void {
    this.owner = '';
    this.tell(reply(MsgId.S2C_321, { strValue: this.id }));
  }

  /** It is gone, picked up or not. */
  take(): void {
    this.map.remove(this, reply(MsgId.S2C_305, { strValue: this.id }));
  }

  show(): Shown {
    const { id: uuId, itemId, x, y, count, owner, from } = this;
    const isFalling = this.map.world.now < this.#fell + FALLS;
    const drop = { uuId, itemId, x, y, count, owner, fromX: from.x, fromY: from.y, result: 1 };
    return [isFalling ? 301 : 25, drop];
  }
}
