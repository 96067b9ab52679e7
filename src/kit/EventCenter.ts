import { Emitter, input, type Point } from '../engine';
import { type EventKey, EventType, type Heard, type Payload } from './EventType';

/** An emitter whose keys say what their listeners get. */
interface Hub {
  on<Key extends EventKey>(key: Key, fn: Heard<Key>, target?: unknown): void;
  once<Key extends EventKey>(key: Key, fn: Heard<Key>, target?: unknown): void;
  off<Key extends EventKey>(key: Key, fn?: Heard<Key>, target?: unknown): void;
  emit<Key extends EventKey>(key: Key, ...args: Payload<Key>): void;
}

/**
 * The one hub for what happens in the game: events under their `EventType`, server messages under their message id.
 * It lives as long as the program. Views listen through `EventProxy`.
 */
export class EventCenter extends Emitter {
  static readonly instance = new EventCenter() as Omit<Emitter, keyof Hub> & Hub;

  private constructor() {
    super();
    input.on('press', (uiPos: Point, screenPos: Point) => {
      this.emit(EventType.MOUSE_DOWN_GLOBAL, uiPos, screenPos);
    });
    input.on('keydown', (code: number, repeat: boolean) => {
      if (!repeat) this.emit(EventType.KEY_DOWN, code);
    });
  }
}
