/*
 * Sets the browser's cursor by what lies under the mouse and tells things when the pointer comes
 * and goes. A mouse move stores the pointer's place and whether the world itself was hit; the
 * update turns that place into scene coordinates each frame and looks for a thing there at
 * intervals. Both ways end in one method that swaps the current thing and picks the kind of
 * cursor, whose frames the update then turns. On mobile neither the listener nor the update does
 * anything.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { PK_RELATION } from '../data/const/combat';
import { ThingType } from '../data/const/ThingConst';
import type { Values } from '../data/const/values';
import { DownLoadManager } from '../data/files/DownLoadManager';
import { DownLoadUtils } from '../data/files/DownLoadUtils';
import { GlobalConfig } from '../data/player/GlobalConfig';
import { isValid, type PointerInput } from '../engine';
import { PlatformManager } from '../platform/PlatformManager';
import { MyComponent } from '../ui/MyComponent';
import { MainScene } from '../world/MainScene';
import type { ThingBase } from '../world/things/ThingBase';
import { ThingManager } from '../world/things/ThingManager';
import { Cursor, ECursorStyle } from './Cursor';

export const MyCursor = { NONE: 0, NORMAL: 1, ATTACK: 2, NPCTALK: 3, PICK: 4 } as const;
export type MyCursor = Values<typeof MyCursor>;

/** The frames of each kind; several take turns. */
const PICTURES: Partial<Record<MyCursor, readonly string[]>> = {
  [MyCursor.NORMAL]: ['mouse_normal'],
  [MyCursor.ATTACK]: ['mouse_attack'],
  [MyCursor.NPCTALK]: ['mouse_npc'],
  [MyCursor.PICK]: ['mouse_pick'],
};
/** Seconds that a frame is shown. */
const FRAME_TIME = 0.5;
/** Seconds between two looks at what lies under the pointer: it may walk away by itself. */
const LOOK_TIME = 0.1;

/** On the root of the main scene: where the mouse is over the world, and what it says of the things there. */
export class MouseComp extends MyComponent {
  static instace: MouseComp | null = null;

  _curCursor: MyCursor = MyCursor.NONE;
  _curMouseThing: ThingBase | null = null;
  _frameTime = 0;
  #frame = 0;
  #lookTime = 0;
  /** No window lies between the pointer and the world. */
  #isOverWorld = false;

  override onLoad(): void {
    super.onLoad();
    MouseComp.instace = this;
    if (PlatformManager.isMobileGame) return;
    // Kept by the browser, so that the pointer changes at once.
    for (const name of Object.values(PICTURES).flat()) {
      DownLoadManager.getInstance().downLoad(pathOf(name), '.png', (_path, picture) => picture?.free());
    }
    // Moves that hit another node arrive here too; the handler tells them apart by their target.
    this.node.on('mousemove', this.#move, this, true);
    this.#show(MyCursor.NORMAL);
  }

  override onDestroy(): void {
    // A newer component may already have registered itself, and its entry must stay.
    if (MouseComp.instace === this) MouseComp.instace = null;
    Cursor.SetCursorStyle(ECursorStyle.default);
  }

  override update(dt: number): void {
    if (PlatformManager.isMobileGame) return;
    this.#locate();
    this.#lookTime += dt;
    // The time goes on adding up while a window is in the way, so the first frame back over the
    // world can look at once.
    if (this.#isOverWorld && this.#lookTime >= LOOK_TIME) this.#look();
    this._frameTime += dt;
    if (this._frameTime > FRAME_TIME) this.#draw();
  }

  #move({ uiPos, target }: PointerInput): void {
    GlobalConfig.MouseUIPos = uiPos;
    this.#locate();
    this.#isOverWorld = target === this.node;
    // Over a window the thing is let go at once, without waiting for the next look.
    if (!this.#isOverWorld) this.#point(null);
  }

  /** Also for a pointer that rests: the camera moves on. */
  #locate(): void {
    // Without a scene the last scene position stays as it was.
    if (!MainScene.instance) return;
    GlobalConfig.mouseScenePos = MainScene.instance.toScene(this.node.toLocal(GlobalConfig.MouseUIPos));
  }

  #look(): void {
    this.#lookTime = 0;
    const { x, y } = GlobalConfig.mouseScenePos;
    this.#point(ThingManager.instance.getTouchThing(x, y));
  }

  /**
   * Out comes before over, and each is told once per change of thing. The kind is worked out even
   * for the same thing, as its relation to the player may change while the pointer rests on it.
   */
  #point(thing: ThingBase | null): void {
    if (thing !== this._curMouseThing) {
      // The thing may have been destroyed since the last look.
      if (isValid(this._curMouseThing)) this._curMouseThing.doMouseOut();
      this._curMouseThing = thing;
      thing?.doMouseOver();
    }
    const kind = thing ? cursorFor(thing) : MyCursor.NORMAL;
    if (kind !== this._curCursor) this.#show(kind);
  }

  #show(kind: MyCursor): void {
    this._curCursor = kind;
    // Drawing adds one first, so -1 makes a new kind start at frame 0.
    this.#frame = -1;
    this.#draw();
  }

  #draw(): void {
    // Reset here, so a change of kind also gives its first frame the full time.
    this._frameTime = 0;
    const frames = PICTURES[this._curCursor];
    // A kind without pictures, such as NONE, leaves the browser's cursor as it is.
    if (!frames) return;
    // Wraps around: two frames would go 0, 1, 0, while a single one gives 0 each time.
    this.#frame = (this.#frame + 1) % frames.length;
    const address = DownLoadManager.getInstance().getRemoteUrl(pathOf(frames[this.#frame]!));
    Cursor.SetCursorStyle(ECursorStyle.url, address);
  }
}

const pathOf = (name: string) => DownLoadUtils.getImgUrl(`mouse/${name}`, 'png?v=1');

function cursorFor(thing: ThingBase): MyCursor {
  const { THING_USER, THING_MONSTER, THING_COLLECT, THING_NPC } = ThingType;
  if (thing.type === THING_COLLECT) return MyCursor.PICK;
  if (thing.type === THING_NPC) return MyCursor.NPCTALK;
  const fights = thing.type === THING_USER || thing.type === THING_MONSTER;
  // The relation is read only for players and monsters; those that are no enemies, and all other
  // types left here, get the normal cursor.
  const isEnemy = fights && thing.getAttValue(NET_ATT.net_pk_relation) === PK_RELATION.ENEMY;
  return isEnemy ? MyCursor.ATTACK : MyCursor.NORMAL;
}
