import { Emitter, input, type Point } from '../engine';
import { EventType } from './EventType';

/**
 * The one hub for what happens in the game: events under their `EventType`, server messages under their message id.
 * It lives as long as the program. Views listen through `EventProxy`.
 */
export class EventCenter extends Emitter {
  static readonly instance = new EventCenter();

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
