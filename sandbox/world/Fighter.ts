import type { RowOf } from '#src/data/config/rows/index';
import type { BUFFTAG } from '#src/data/const/combat';
import type { Plain } from '#src/net/message';
import { MsgId } from '#src/net/proto/MsgId';
import type { BufferMsg } from '#src/net/proto/messages';
import { reply } from '../codec';
import { row } from '../tables';
import { Actor, newId } from './Actor';
import { USUAL_CRITS } from './blows';
import type { Role } from './Role';

const SECOND = 1000;
/** What is to last longer than a year does not end with a life. */
const YEAR = 365 * 86_400 * SECOND;

/** Something that lasts on a fighter. */
interface Buff {
  readonly uuid: string;
  readonly row: RowOf<'BuffData'>;
  /** By the clock of the world. */
  end: number;
  nextSecond: number;
  readonly everySecond?: () => void;
}

/** What makes blows miss, hit hard or not; from `crits` on as shares. */
export interface Senses {
  readonly hit: number;
  readonly dodge: number;
  readonly luck: number;
  /** How often its blows are critical, by how much less often those of others are, and how much more its own take then. */
  readonly crits: number;
  readonly calm: number;
  readonly rage: number;
  /** How often its blows kill nearly by themselves. */
  readonly fatal: number;
  /** By how much all of them hurt more, and those of others hurt it less. */
  readonly harm: number;
  readonly relief: number;
}
const DULL: Senses = {
  hit: 0,
  dodge: 0,
  luck: 0,
  crits: USUAL_CRITS,
  calm: 0,
  rage: 0,
  fatal: 0,
  harm: 0,
  relief: 0,
};

/** Whoever strikes and is struck. */
export abstract class Fighter extends Actor {
  abstract hp: number;
  abstract readonly maxHp: number;
  /** Who has summoned it: what it brings down is his. */
  master: Role | null = null;
  /** The least and the highest that a blow of it takes. */
  abstract readonly attack: readonly [number, number];
  /** The stronger it is beside a blow, the more of that it takes off. */
  get defence(): number {
    return 0;
  }
  /** What a blow takes from it. */
  feel(damage: number, _by: Fighter): number {
    return damage;
  }
  /** By the id of their row. */
  readonly #buffs = new Map<string, Buff>();

  get isDead(): boolean {
    return this.hp <= 0;
  }

  /** Sends a frame to all players who have it in view, and to its own. */
  announce(frame: Uint8Array): void {
    this.tell(frame);
  }

  get senses(): Senses {
    return DULL;
  }

  /** Its inner power, where others may know it. */
  get power(): number {
    return -1;
  }

  /** Somebody has struck it, and has taken so much of its life. */
  onStruck(_by: Fighter, _damage: number): void {}
  /** It has no life left. */
  onDeath(_by: Fighter): void {}

  // ---- what lasts on it ----

  /** One of `BuffData`, for at least so many seconds. */
  bear(id: string, seconds: number, everySecond?: () => void): void {
    const { now } = this.map.world;
    const { uuid = newId(), end: before = 0 } = this.#buffs.get(id) ?? {};
    const end = Math.max(before, now + seconds * SECOND);
    const buff = { uuid, row: row('BuffData', id)!, end, nextSecond: now + SECOND, everySecond };
    this.#buffs.set(id, buff);
    this.#tellBuffs([this.#shown(buff)]);
  }

  bears(id: string): boolean {
    return this.#buffs.has(id);
  }
  /** Whether something keeps it from moving, attacking or casting. */
  cannot(what: BUFFTAG): boolean {
    return [...this.#buffs.values()].some(({ row }) => (row.pars?.[what] ?? 0) > 0);
  }

  /** Goes on with what lasts on it; called all the time. */
  endure(): void {
    const { now } = this.map.world;
    for (const buff of [...this.#buffs.values()]) {
      if (now >= buff.nextSecond && !this.isDead) {
        buff.nextSecond += SECOND;
        buff.everySecond?.();
      }
      if (now >= buff.end || (this.isDead && buff.end - now < YEAR)) this.lose(buff.row.id);
    }
  }

  lose(id: string): void {
    const buff = this.#buffs.get(id);
    if (!buff) return;
    this.#buffs.delete(id);
    this.#tellBuffs([{ ...this.#shown(buff), layer: 0 }]);
  }

  #tellBuffs(buffers: Plain<BufferMsg>[]): void {
    this.announce(reply(MsgId.S2C_381, { bearId: this.id, buffers }));
  }
  #shown({ uuid, row, end }: Buff): Plain<BufferMsg> {
    return { uuid, templateId: row.id, layer: 1, lastTime: end - this.map.world.now };
  }
  /** All of it, for those who have not been told. */
  get buffers(): Plain<BufferMsg>[] {
    return [...this.#buffs.values()].map((buff) => this.#shown(buff));
  }
}
