import { Emitter } from '../engine';

/**
 * The one hub for what happens in the game: events under their `EventType`, server messages under their message id.
 * It lives as long as the program. Views listen through `EventProxy`.
 */
export class EventCenter extends Emitter {
  static readonly instance = new EventCenter();
}
