import type { Point, PointerInput } from '../../engine';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { SvrTimeUtils } from '../../kit/SvrTimeUtils';
import { PlatformManager } from '../../platform/PlatformManager';
import { PlayerControl } from '../../play/PlayerControl';
import { MyComponent } from '../../ui/MyComponent';
import { ThingManager } from '../../world/things/ThingManager';
import { clickThing, refusesPress, SECOND_PRESS, scenePoint, walkTo } from './worldInput';

/** Milliseconds after which the character aims again at a pointer that rests. */
const AIM_INTERVAL = 200;
/** Milliseconds up to which a press is a click, which leads to its cell. */
const CLICK = 250;
/** So few frames are a click, too, however long they took: the game may stutter under it. */
const CLICK_FRAMES = 2;
/** Seconds that the character goes on after the button is up. */
const STOP_DELAY = 0.2;

/**
 * The mouse over the world: a press on an actor chooses it; elsewhere the character follows while the button is held,
 * and walks to where it was clicked.
 */
export class MainUIRock extends MyComponent {
  lastClickTime = 0;
  /** The button is held and the character follows. */
  autoMoving = false;
  touchPos: Point = { x: 0, y: 0 };
  /** When the button went down, on which point of the scene, and the frames since. */
  #press = { time: 0, point: this.touchPos, frames: 0 };

  override start(): void {
    if (PlatformManager.isMobileGame) return;
    this.node.on('touchstart', this.#down, this);
    this.node.on('touchmove', this.#drag, this);
    this.node.on('touchend', this.#up, this);
    this.node.on('touchcancel', this.#up, this);
  }

  override update(): void {
    this.#press.frames++;
    const now = SvrTimeUtils.timeStamp;
    if (!this.autoMoving || now - this.lastClickTime <= AIM_INTERVAL) return;
    this.lastClickTime = now;
    // The camera has moved on, so a pointer that rests points elsewhere.
    this.#aim();
  }

  #down({ uiPos }: PointerInput): void {
    this.touchPos = uiPos;
    // The press before may have left its stop for later.
    this.unschedule(this.#stop);
    this.#stop();
    const point = scenePoint(uiPos);
    if (clickThing(point)) return;
    const now = SvrTimeUtils.timeStamp;
    this.#press = { time: now, point, frames: 0 };
    const isSecond = now - this.lastClickTime <= SECOND_PRESS;
    this.lastClickTime = now;
    if (refusesPress(isSecond)) return;
    PlayerControl.getInstance().stopMoveAndFight();
    EventCenter.instance.emit(EventType.STOP_MOVE_DOUBLE);
    this.autoMoving = true;
    this.#follow();
  }

  #drag({ uiPos }: PointerInput): void {
    if (!this.autoMoving) return;
    this.touchPos = uiPos;
    // At once: the next step shall not go where the pointer was before.
    this.#aim();
  }

  #up(): void {
    if (!this.autoMoving) return;
    this.autoMoving = false;
    const { time, point, frames } = this.#press;
    if (SvrTimeUtils.timeStamp - time <= CLICK || frames <= CLICK_FRAMES) {
      this.#stop();
      walkTo(point, true);
    } else this.scheduleOnce(this.#stop, STOP_DELAY);
  }

  readonly #stop = (): void => ThingManager.instance.playerThing?.touchMoveEnd();

  #aim(): void {
    // Something else may have ended it, such as a walk by itself.
    if (ThingManager.instance.playerThing?.isFollowMousing()) this.#follow();
    else this.autoMoving = false;
  }

  #follow(): void {
    const player = ThingManager.instance.playerThing;
    if (player?.canMove()) player.touchMoveByPos(scenePoint(this.touchPos));
  }
}
