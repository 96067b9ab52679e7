import { MAP_SWITCH, ThingType } from '../../data/const/ThingConst';
import { DownLoadManager } from '../../data/files/DownLoadManager';
import { DownLoadUtils } from '../../data/files/DownLoadUtils';
import { TextureCache, Turn } from '../../data/files/TextureCache';
import { GlobalConfig } from '../../data/player/GlobalConfig';
import { GlobalData } from '../../data/player/GlobalData';
import { type BytesAsset, isValid, Node, Sprite, SpriteFrame, type Texture } from '../../engine';
import { MyLog } from '../../kit/MyLog';
import { TimeManager } from '../../kit/TimeManager';
import { EffectComponent } from '../effects/EffectComponent';
import { ThingManager } from '../things/ThingManager';
import { Cell, gridPath, type MapGrid, readGrid } from './grid';
import { MapTile } from './MapTile';
import { ThingUtils } from './ThingUtils';

const TILE = 512;
/** Points by which an effect reaches beyond its cell; one that is out of view rests. */
const EFFECT = 200;
/** Seconds until the cells are asked for again: without them the player stands nowhere. */
const RETRY = 3;
const NOTHING: MapGrid = { columns: 0, rows: 0, cells: new Uint16Array(), pkAreas: new Set() };

/** The map on which the player stands: its picture, its cells and the effects that lie on them. */
export class MapBgLayer {
  /** The layer made last. */
  static instance: MapBgLayer | null = null;

  mapId = '';
  resId = '';
  isLoaded = false;
  /** Called once, when the cells are there. */
  loadCallBack: (() => void) | null = null;
  /** The camera renders although it did not move. */
  needForceRender = true;
  /** In points. */
  imageWidth = 0;
  imageHeight = 0;

  readonly #picture = new Node('picture');
  readonly #effectNode = new Node('effects');
  readonly #effects = new Map<string, EffectComponent>();
  #cameraX = 0;
  #cameraY = 0;
  #tiles: MapTile | null = null;
  /** The whole map in one small picture: seen where a tile has not come yet. */
  #small: Texture | null = null;
  #below: Node | null = null;

  #grid = NOTHING;
  /** The bits of `Cell` that nobody passes now. */
  #blocking: number = Cell.Blocked;
  /** Kinds of actors whose cells nobody passes. */
  readonly #inTheWay = new Set<ThingType>();
  #retry = 0;

  constructor() {
    MapBgLayer.instance = this;
  }

  initMap(mapId: string, resId: string): void {
    this.mapId = mapId;
    this.resId = resId;
    this.#loadGrid();
    // The small map shows the same picture.
    const take = (_path: string, texture: Texture | null) => {
      if (!texture || !isValid(this.#picture)) return;
      this.#small = texture.addRef();
      if (this.isLoaded) this.#showSmall(texture);
    };
    TextureCache.getInstance().loadRemoteTexture(
      DownLoadUtils.getSmallMapUrl(resId),
      take,
      this,
      null,
      1,
      Turn.Ground,
    );
  }

  #loadGrid(): void {
    DownLoadManager.getInstance().downLoad(gridPath(this.resId), '.bin', (_path, asset) => {
      if (!isValid(this.#picture)) return;
      const grid = asset && this.#read(asset as BytesAsset);
      if (grid) this.useGrid(grid);
      else this.#retry = TimeManager.doOnce(() => this.#loadGrid(), RETRY);
    });
  }

  /** Null for a damaged file. */
  #read({ bytes }: BytesAsset): MapGrid | null {
    try {
      return readGrid(bytes);
    } catch (error) {
      MyLog.error('the cells of the map cannot be read:', this.resId, error);
      return null;
    }
  }

  useGrid(grid: MapGrid): void {
    this.#grid = grid;
    this.imageWidth = grid.columns * GlobalConfig.CELL_WIDTH;
    this.imageHeight = grid.rows * GlobalConfig.CELL_HEIGHT;
    this.#tiles = new MapTile(this.#picture, this.resId, this.imageWidth, this.imageHeight, TILE, TILE);
    if (this.#small) this.#showSmall(this.#small);
    this.isLoaded = true;
    this.loadCallBack?.();
  }

  #showSmall(texture: Texture): void {
    const node = new Node('small');
    node.setPosition(this.imageWidth / 2, -this.imageHeight / 2);
    node.setSize(this.imageWidth, this.imageHeight);
    node.addComponent(Sprite).frame = new SpriteFrame(texture);
    node.parent = this.#picture;
    node.setSiblingIndex(0);
    this.#below = node;
  }

  attach(background: Node, effects: Node): void {
    this.#picture.parent = background;
    this.#effectNode.parent = effects;
  }

  dispose(): void {
    TimeManager.clearTimer(this.#retry);
    this.#tiles?.dispose();
    this.#small?.decRef();
    this.#dropEffects();
    this.#effectNode.destroy();
    this.#picture.destroy();
    if (MapBgLayer.instance === this) MapBgLayer.instance = null;
  }

  /** The same map is entered again. */
  resetDynamicBlock(): void {
    this.#blocking = Cell.Blocked;
  }

  /** The player has come to another map that has the same picture and the same cells. */
  changeMapAndResNotChange(): void {
    this.mapId = GlobalData.playerData.curMapId;
    this.resetDynamicBlock();
    this.#dropEffects();
  }

  resize(): void {
    this.needForceRender = true;
  }

  render(cameraX: number, cameraY: number): void {
    this.#cameraX = cameraX;
    this.#cameraY = cameraY;
    this.needForceRender = false;
    this.#tiles?.render(cameraX, cameraY);
  }

  /** All that is in view of the ground is there. */
  get isWhole(): boolean {
    return this.#tiles?.isWhole ?? false;
  }

  onFrame(dt: number): void {
    this.#tiles?.onFrame(dt);
    // Nobody sees it there, and it would be drawn all over the screen.
    if (this.#below) this.#below.active = !this.#tiles?.isOpaque;
    const { halfScreenWidth, halfScreenHeight } = GlobalConfig;
    for (const effect of this.#effects.values()) {
      const { node } = effect;
      const [x, y] = [Math.abs(node.x - this.#cameraX), Math.abs(node.y - this.#cameraY)];
      node.active = x < halfScreenWidth + EFFECT && y < halfScreenHeight + EFFECT;
      if (node.active) effect.onFrame(dt);
    }
  }

  // ---- cells, from the upper left corner ----

  getCellCols(): number {
    return this.#grid.columns;
  }
  getCellRows(): number {
    return this.#grid.rows;
  }

  posIsInMap(x: number, y: number): boolean {
    return x >= 0 && y >= 0 && x < this.#grid.columns && y < this.#grid.rows;
  }

  /** Nobody can go there; outside the map neither. */
  getLogicBlock(x: number, y: number): boolean {
    if (!this.posIsInMap(x, y)) return true;
    if (this.#grid.cells[y * this.#grid.columns + x]! & this.#blocking) return true;
    return this.#inTheWay.size > 0 && this.#isTaken(x, y);
  }

  #isTaken(x: number, y: number): boolean {
    for (const kind of this.#inTheWay) {
      if (ThingManager.instance.getThingAtPos(x, y, kind).length) return true;
    }
    return false;
  }

  /** Bits of `Cell`, and from bit 7 on the id of the area; 0 outside the map. */
  getLogicState(x: number, y: number): number {
    return this.posIsInMap(x, y) ? this.#grid.cells[y * this.#grid.columns + x]! : 0;
  }

  /** Whether players may fight each other in the area. */
  getAreaPk(areaId: number): boolean {
    return this.#grid.pkAreas.has(areaId);
  }

  /** Whoever stands there is behind something and drawn see-through. */
  checkCellIsAlpha(x: number, y: number, _own = false): boolean {
    return (this.getLogicState(x, y) & Cell.Hidden) !== 0;
  }

  /** Above 0: nobody passes the cells on which players or monsters stand. */
  setSwitch(which: MAP_SWITCH, value: number): void {
    const kind = which === MAP_SWITCH.player_block ? ThingType.THING_USER : ThingType.THING_MONSTER;
    if (value) this.#inTheWay.add(kind);
    else this.#inTheWay.delete(kind);
  }

  /** Closes the ways of an event, numbered 1 and 2, or opens them. */
  setAreaBlockState(area: number, closed: number | boolean): void {
    const barrier = area === 1 ? Cell.Barrier1 : Cell.Barrier2;
    if (closed) this.#blocking |= barrier;
    else this.#blocking &= ~barrier;
  }

  // ---- effects ----

  /** Plays without end; passages have effect 409001. */
  addMapEffect(x: number, y: number, effectId: number): void {
    const key = `${x}_${y}_${effectId}`;
    if (this.#effects.has(key)) return;
    const effect = EffectComponent.create(this.#effectNode);
    effect.node.setPosition(ThingUtils.logicPos2PixesPosX(x), ThingUtils.logicPos2PixesPosY(y));
    effect.play(effectId, 0, 0, 0);
    this.#effects.set(key, effect);
  }

  remMapEffect(x: number, y: number, effectId: number): void {
    const key = `${x}_${y}_${effectId}`;
    this.#effects.get(key)?.dispose();
    this.#effects.delete(key);
  }

  #dropEffects(): void {
    for (const effect of this.#effects.values()) effect.dispose();
    this.#effects.clear();
  }
}
