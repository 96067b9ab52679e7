import { ItemIndex } from '../data/const/items';
import { ActionType, ThingType } from '../data/const/ThingConst';
import type { Values } from '../data/const/values';
import { TextureCache, Turn } from '../data/files/TextureCache';
import { GlobalConfig } from '../data/player/GlobalConfig';
import { assets, Camera, Node, type Point, screen, tween } from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { MyLog } from '../kit/MyLog';
import { rooms } from '../kit/rooms';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { TimeManager } from '../kit/TimeManager';
import { SetManager } from '../settings/SetManager';
import { UserConfigConst } from '../settings/UserConfigConst';
import { MyComponent } from '../ui/MyComponent';
import { AStarPath } from './map/AStarPath';
import { MapBgLayer } from './map/MapBgLayer';
import { fetchNumbers } from './numbers/BloodComp';
import { Thing } from './things/Thing';
import { ThingManager } from './things/ThingManager';

/** Points by which the camera stands above the player's feet. */
const ABOVE_FEET = 40;
/** Seconds without a load after which the pictures of the player's further actions may come. */
const QUIET = 1;
const SOON = [ActionType.WALK, ActionType.ATTACK, ActionType.ATTACK1, ActionType.YINCHANG, ActionType.DIE];
/** Seconds between two steps of the world while the page is hidden. */
const BACKGROUND_TICK = 0.3;

/** How far the player has come on a new map. Until it has loaded he stands where he was on the last one. */
const Arrival = { Away: 0, Entered: 1, Seen: 2, Settled: 3 } as const;

/** The world in the main scene: the map, the layers of what stands on it, and the camera that follows the player. */
export class MainScene extends MyComponent {
  static instance: MainScene | null = null;

  mapLayer: MapBgLayer | null = null;
  /** Where the player stood when the camera last moved. */
  lastFocusX = 0;
  lastFocusY = 0;
  timeUpdateId = 0;
  lastFrameTime = SvrTimeUtils.clientRealTime;

  /** The cell on which the player comes to stand once the map is there. */
  #entry = { x: 0, y: 0 };
  #entering = 0;
  #arrival: Values<typeof Arrival> = Arrival.Away;
  /** Seconds for which nothing has been loading since he has seen it. */
  #quiet = 0;
  readonly #aim = { x: 0, y: 0 };
  readonly #shake = { x: 0, y: 0 };
  readonly #ui = this.refs({
    SceneCamera: Camera,
    MapNode: Node,
    MapEffectNode: Node,
    ItemNode: Node,
    ThingNode: Node,
    HeadNode: Node,
    TopNode: Node,
  });

  /** The player stands where the map has begun for him. */
  get hasEntered(): boolean {
    return this.#arrival !== Arrival.Away;
  }

  /** Where floating numbers belong. */
  get topNode(): Node {
    return this.#ui.TopNode;
  }

  override onLoad(): void {
    super.onLoad();
    MainScene.instance = this;
    const { ThingNode, HeadNode, ItemNode } = this.#ui;
    ThingManager.instance.attach(ThingNode, HeadNode, ItemNode);
    screen.on('resize', this.#onResize, this);
    this.hear(EventType.SHAKE_SCREEN, this.shakeScreen);
    this.hear(EventType.SET_CHANGE, (key) => {
      if (key === UserConfigConst.sceneZoom) this.#applyZoom();
    });
    this.hear(EventType.ITEM_CHANGE, () => this.#dress());
    this.timeUpdateId = TimeManager.doLoop(() => this.#tickInBackground(), BACKGROUND_TICK);
  }

  override update(dt: number): void {
    if (!this.mapLayer) return;
    ThingManager.instance.onFrame(dt);
    this.mapLayer.onFrame(dt);
    if (this.#arrival === Arrival.Entered && this.#isThere()) this.#show();
    if (this.#arrival === Arrival.Seen) this.#fetchActions(dt);
  }

  /** Ground and own character; or nothing more is on its way. */
  #isThere(): boolean {
    return (this.mapLayer!.isWhole && !!ThingManager.instance.playerThing?.isSeen) || assets.pending === 0;
  }

  /** Until it is known what the player wears, one would fetch other clothes. */
  #dress(): void {
    if (this.#arrival === Arrival.Entered && rooms.items.getItemsInfo(ItemIndex.renhun))
      TextureCache.getInstance().letCome(Turn.Own);
  }

  #show(): void {
    this.#arrival = Arrival.Seen;
    // His first step comes before all others are seen.
    this.#fetch([ActionType.RUN]);
    TextureCache.getInstance().letCome(Turn.All);
    this.#quiet = 0;
    EventCenter.instance.emit(EventType.MAP_SHOWN, this.mapLayer!.mapId);
  }

  /** The first blow shall not wait for its pictures. */
  #fetchActions(dt: number): void {
    this.#quiet = assets.pending ? 0 : this.#quiet + dt;
    if (this.#quiet < QUIET) return;
    this.#arrival = Arrival.Settled;
    this.#fetch(SOON);
    fetchNumbers();
  }

  /** Pictures of the player's own character. */
  #fetch(actions: readonly ActionType[]): void {
    const player = ThingManager.instance.playerThing;
    for (const action of actions) player?.body?.fetch(player.getData(), action);
  }

  override onDestroy(): void {
    TimeManager.clearTimer(this.timeUpdateId);
    TimeManager.clearTimer(this.#entering);
    this.mapLayer?.dispose();
    TextureCache.getInstance().letCome(Turn.All);
    ThingManager.destoryInstance();
    if (MainScene.instance === this) MainScene.instance = null;
  }

  /** A hidden page draws no frames, but its timers go on. */
  #tickInBackground(): void {
    const now = SvrTimeUtils.clientRealTime;
    // The device's clock may be set back meanwhile.
    const passed = Math.max(now - this.lastFrameTime, 0);
    if (GlobalConfig.isInBackground) this.update(passed / 1000);
    this.lastFrameTime = now;
  }

  // ---- the map ----

  /** Tells whether the map is there already. `MAP_LOADED` follows in any case, once. */
  changeMap(mapId: string, resId: string, x: number, y: number): boolean {
    this.#entry = { x, y };
    this.#arrival = Arrival.Away;
    TimeManager.clearTimer(this.#entering);
    // At once: the rest of the way lies on the map that is left.
    ThingManager.instance.playerThing?.cancelMoving();
    const old = this.mapLayer;
    if (old?.mapId === mapId) {
      ThingManager.instance.removeAllThing(ThingType.THING_NPC);
      old.resetDynamicBlock();
    } else {
      ThingManager.instance.removeAllThing();
      if (old?.resId === resId) old.changeMapAndResNotChange();
      else this.#loadMap(mapId, resId);
    }
    const { isLoaded } = this.mapLayer!;
    if (isLoaded) this.#entering = TimeManager.doOnce(() => this.#enter(), 0);
    MyLog.log('change map', mapId, resId, isLoaded);
    return isLoaded;
  }

  #loadMap(mapId: string, resId: string): void {
    this.mapLayer?.dispose();
    TextureCache.getInstance().letCome(Turn.Ground);
    const layer = new MapBgLayer();
    this.mapLayer = layer;
    layer.attach(this.#ui.MapNode, this.#ui.MapEffectNode);
    layer.loadCallBack = () => {
      AStarPath.instance.resetMap();
      // The server may have told of those around meanwhile: now it is known who stands behind a tree.
      for (const thing of ThingManager.instance.mThingArr) {
        if (thing instanceof Thing) thing.updateCellState(thing.logicX, thing.logicY);
      }
      this.#enter();
    };
    layer.initMap(mapId, resId);
  }

  /** Puts the player on the map. */
  #enter(): void {
    const player = ThingManager.instance.playerThing;
    if (!player) return;
    const { x, y } = this.#entry;
    player.onMoveUpdate = () => this.refreshCameraPos();
    player.forceChangeAreaId(-1);
    player.recorrectPos(player.dir, x, y);
    this.#arrival = Arrival.Entered;
    this.#applyZoom();
    this.#dress();
    EventCenter.instance.emit(EventType.MAP_LOADED);
  }

  // ---- the camera ----

  /** How much larger the player sees the scene; the setting begins at 1 percent, which is none. */
  get zoom(): number {
    return 1 + Math.max(SetManager.getConfigVal(UserConfigConst.sceneZoom, 1) - 1, 0) / 100;
  }

  /** From a point of the screen, seen from its middle, to the one of the scene that is shown there. */
  toScene({ x, y }: Point): Point {
    const camera = this.getCameraPos();
    return { x: camera.x + x / this.zoom, y: camera.y + y / this.zoom };
  }

  #applyZoom(): void {
    const { zoom } = this;
    this.#ui.SceneCamera.halfHeight = zoom > 1 ? screen.halfHeight / zoom : 0;
    this.lastFocusX = Number.NaN;
    this.refreshCameraPos();
  }

  /** The point of the scene that is seen in the middle of the screen. */
  getCameraPos(): Point {
    const { x, y } = this.#ui.SceneCamera.node;
    return { x, y };
  }

  /** Follows the player, but never past the edges of the map. */
  refreshCameraPos(): void {
    const layer = this.mapLayer;
    const player = ThingManager.instance.playerThing;
    if (!layer?.isLoaded || !player) return;
    const { x, y } = player.node;
    if (x === this.lastFocusX && y === this.lastFocusY && !layer.needForceRender) return;
    this.lastFocusX = x;
    this.lastFocusY = y;

    const { curViewSize, halfScreenWidth, halfScreenHeight } = GlobalConfig;
    const { imageWidth, imageHeight } = layer;
    const { zoom } = this;
    const [halfWidth, halfHeight] = [halfScreenWidth / zoom, halfScreenHeight / zoom];
    let cameraX = x;
    if (x + curViewSize.width / 2 / zoom >= imageWidth) cameraX = imageWidth - halfWidth;
    else if (x <= halfWidth) cameraX = halfWidth;
    let cameraY = y + ABOVE_FEET;
    if (-y + curViewSize.height / 2 / zoom > imageHeight + ABOVE_FEET) cameraY = halfHeight - imageHeight;
    else if (-y - halfHeight < ABOVE_FEET) cameraY = -halfHeight;

    this.#aim.x = Math.floor(cameraX);
    this.#aim.y = Math.floor(cameraY);
    this.#moveCamera();
    layer.render(this.#aim.x, this.#aim.y);
  }

  #moveCamera(): void {
    this.#ui.SceneCamera.node.setPosition(this.#aim.x + this.#shake.x, this.#aim.y + this.#shake.y);
  }

  #onResize(): void {
    this.mapLayer?.resize();
    this.#applyZoom();
  }

  /** The delay in milliseconds. */
  shakeScreen(delay = 0, repeats = 3): void {
    if (GlobalConfig.isInBackground || !SetManager.isOn(UserConfigConst.showShake, 1)) return;
    const shaking = tween(this.#shake, this).delay(delay / 1000);
    for (let i = 0; i < repeats; i++) shaking.to(0.05, { x: 3, y: -3 }).to(0.05, { x: 0, y: 0 });
    shaking.onStep(() => this.#moveCamera()).start();
  }
}
