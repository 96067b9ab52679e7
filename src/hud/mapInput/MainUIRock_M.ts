import { GlobalConfig } from '../../data/player/GlobalConfig';
import { Align, Node, type Point, type PointerInput } from '../../engine';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { getDistancePower } from '../../kit/geometry';
import { SvrTimeUtils } from '../../kit/SvrTimeUtils';
import { PlayerControl } from '../../play/PlayerControl';
import { MyComponent } from '../../ui/MyComponent';
import { ThingManager } from '../../world/things/ThingManager';
import { clickFighter, clickThing, refusesPress, SECOND_PRESS, scenePoint, walkTo } from './worldInput';

/** How far the knob leaves the middle, in points. */
const RADIUS = 80;
/** From the knob's place to the point towards which the character walks. */
const REACH = 3;
const HELD_SCALE = 1.2;
// Squared distances from where the finger came down
const DEAD_ZONE = 100;
const ENGAGE = 500;

/**
 * Fingers over the world: the joystick comes to the finger in its corner; elsewhere a tap chooses an actor or a cell
 * to walk to, and a drag leads the character. One finger leads; while it holds the joystick, another one may choose whom
 * to strike.
 */
export class MainUIRock_M extends MyComponent {
  touchBeginPos: Point = { x: 0, y: 0 };
  lastClickTime = 0;
  clickCount = 0;
  /** The joystick is held. */
  active = false;
  /** The finger came down on an actor: the rest of its way means nothing. */
  isClickThing = false;

  readonly #ui = this.refs({ rockNode: Node, moveBtn: Node, rockAreaNode: Node, arrow: Node });
  /** The finger that counts. */
  #finger: number | null = null;

  override onLoad(): void {
    super.onLoad();
    this.node.on('touchstart', this.#down, this);
    this.node.on('touchmove', this.#move, this);
    this.node.on('touchend', this.#up, this);
    this.node.on('touchcancel', this.#cancel, this);
    this.#letGo();
  }

  isMeant(uiPos: Point): boolean {
    const { x, y } = scenePoint(uiPos);
    return ThingManager.instance.getTouchThing(x, y, true) !== null;
  }

  onDisable(): void {
    if (this.#finger !== null) this.#release();
  }

  #down({ pointerId, uiPos }: PointerInput): void {
    const isOnStick = this.#ui.rockNode.containsUi(uiPos);
    if (this.active && !isOnStick) clickFighter(scenePoint(uiPos));
    // The thumb that takes the joystick need not wait for the end of the other one's tap.
    if (this.active || (this.#finger !== null && !isOnStick)) return;
    this.#finger = pointerId;
    this.touchBeginPos = uiPos;
    this.isClickThing = false;
    if (isOnStick) this.#engage(uiPos);
    else this.isClickThing = clickThing(scenePoint(uiPos), true);
  }

  #move({ pointerId, uiPos }: PointerInput): void {
    if (pointerId !== this.#finger || this.isClickThing) return;
    const { x, y } = this.touchBeginPos;
    const distance = getDistancePower(x, y, uiPos.x, uiPos.y);
    if (distance < DEAD_ZONE) return;
    if (this.active) this.#push(uiPos);
    else if (!this.#ui.rockAreaNode.containsUi(uiPos)) {
      stopAll()?.touchMoveByPos(scenePoint(uiPos));
    } else if (distance > ENGAGE) this.#engage(uiPos);
  }

  #up({ pointerId, uiPos }: PointerInput): void {
    if (pointerId !== this.#finger) return;
    const isTap = !this.active && !this.isClickThing;
    this.#release();
    if (isTap) this.#tap(scenePoint(uiPos));
  }

  #cancel({ pointerId }: PointerInput): void {
    if (pointerId === this.#finger) this.#release();
  }

  // ---- the joystick ----

  #engage(uiPos: Point): void {
    const { rockNode, moveBtn } = this.#ui;
    stopAll();
    const { x, y } = this.node.toLocal(uiPos);
    rockNode.setPosition(x, y);
    moveBtn.scale = HELD_SCALE;
    this.active = GlobalConfig.rockTouched = true;
  }

  #push(uiPos: Point): void {
    const { rockNode, moveBtn, arrow } = this.#ui;
    const from = rockNode.toLocal(uiPos);
    const part = Math.min(1, RADIUS / Math.hypot(from.x, from.y));
    const [x, y] = [from.x * part, from.y * part];
    moveBtn.setPosition(x, y);
    arrow.active = true;
    arrow.angle = (Math.atan2(y, x) * 180) / Math.PI - 90;
    const player = ThingManager.instance.playerThing;
    // Whoever is being led already keeps what was pressed meanwhile.
    const led = player?.isFollowMousing() ? player : stopAll();
    led?.touchMoveByOffsetPos({ x: x * REACH, y: y * REACH });
  }

  #release(): void {
    this.#finger = null;
    if (this.active) this.#letGo();
    ThingManager.instance.playerThing?.touchMoveEnd();
  }

  #letGo(): void {
    const { rockNode, moveBtn, arrow } = this.#ui;
    this.active = GlobalConfig.rockTouched = arrow.active = false;
    moveBtn.setPosition(0, 0);
    moveBtn.scale = 1;
    rockNode.getComponent(Align)?.apply();
  }

  // ---- the bare world ----

  #tap(point: Point): void {
    const now = SvrTimeUtils.timeStamp;
    this.clickCount = now - this.lastClickTime < SECOND_PRESS ? this.clickCount + 1 : 1;
    this.lastClickTime = now;
    if (refusesPress(this.clickCount > 1)) return;
    this.clickCount = 0;
    if (!stopAll()?.canMove()) return;
    EventCenter.instance.emit(EventType.STOP_MOVE_DOUBLE);
    walkTo(point);
  }
}

/** Ends whatever the character does by itself, and gives it back for a new direction. */
function stopAll() {
  PlayerControl.getInstance().stopMoveAndFight();
  const player = ThingManager.instance.playerThing;
  player?.touchMoveEnd();
  return player;
}
