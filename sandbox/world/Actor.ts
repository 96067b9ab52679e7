import type { Plain } from '#src/net/message';
import type { FellItemMsg, MonsterMsg, PetMsg, PlayerMsg, TrapMsg } from '#src/net/proto/messages';
import type { GameMap } from './GameMap';
import type { Spot } from './Ground';

let lastId = 10_000;
export const newId = (): string => String(++lastId);

/** The message that tells of it, and its entry in the message's list. */
export type Shown =
  | readonly [23, Plain<PlayerMsg>]
  | readonly [24, Plain<MonsterMsg>]
  | readonly [25 | 301, Plain<FellItemMsg>]
  | readonly [27, Plain<TrapMsg>]
  | readonly [28, Plain<PetMsg>];

/** Whoever and whatever stands on a map. */
export abstract class Actor implements Spot {
  abstract readonly id: string;
  abstract x: number;
  abstract y: number;
  dir = 4;
  /** Where it is, once it has been put there. */
  map!: GameMap;

  /** What players get to know when they come near. */
  abstract show(): Shown;

  /** Lets it do something; called all the time. */
  act(): void {}

  /** It has left the map. */
  onGone(): void {}

  /** Sends a frame to all players who have it in view. */
  tell(frame: Uint8Array): void {
    for (const player of this.map.players) if (player.seen.has(this)) player.session?.send(frame);
  }
}
