import { DownLoadManager } from '../../data/files/DownLoadManager';
import { GlobalConfig } from '../../data/player/GlobalConfig';
import { engine, Node, Sprite, SpriteFrame, type Texture, tween } from '../../engine';
import { MyLog } from '../../kit/MyLog';

/** Seconds in which a tile that has just come appears over the small picture. */
const FADE = 0.25;

/** Streams the picture of a map in tiles: those in view are shown, the others are let go. */
export class MapTile {
  /** What is shown, by the tile's index. One map is shown at a time. */
  static readonly _cacheMapsImage = new Map<number, Texture>();

  readonly colCount: number;
  readonly rowCount: number;
  readonly mTileSprites = new Map<number, Node>();
  /** Tiles that were asked for and have not come. One that cannot be had stays here, so it is not asked for again. */
  readonly #loading = new Set<string>();
  /** They have come and not been seen yet. */
  readonly #fresh = new Set<string>();
  /** Loaded and out of view, the longest first. Who turns back finds them there; as many are kept as are in view. */
  readonly #spare = new Set<string>();
  lastFocusX = 0;
  lastFocusY = 0;
  /** All tiles in view are there. */
  isWhole = false;
  /** When the last of them stands there without anything shining through. */
  #opaqueAt = 0;
  /** A tile has come. */
  needForceRender = false;
  isValid = true;

  constructor(
    readonly parentNode: Node,
    readonly mapRes: string,
    imageWidth: number,
    imageHeight: number,
    readonly tileWidth: number,
    readonly tileHeight: number,
  ) {
    this.colCount = Math.ceil(imageWidth / tileWidth);
    this.rowCount = Math.ceil(imageHeight / tileHeight);
  }

  /** Nothing below the tiles can be seen. */
  get isOpaque(): boolean {
    return this.isWhole && engine.time > this.#opaqueAt;
  }

  /** For the place of the camera. */
  render(x: number, y: number): void {
    this.lastFocusX = x;
    this.lastFocusY = y;
    const { colCount, rowCount, tileWidth, tileHeight } = this;
    const { curViewSize, halfScreenWidth, halfScreenHeight } = GlobalConfig;
    const left = Math.floor(Math.max(x - halfScreenWidth, 0) / tileWidth);
    const top = Math.floor(Math.max(-y - halfScreenHeight, 0) / tileHeight);
    const right = Math.min(left + Math.floor(curViewSize.width / tileWidth) + 1, colCount - 1);
    const bottom = Math.min(top + Math.floor(curViewSize.height / tileHeight) + 1, rowCount - 1);

    for (const [index, node] of this.mTileSprites) {
      const column = index % colCount;
      const row = Math.floor(index / colCount);
      if (column >= left && column <= right && row >= top && row <= bottom) continue;
      node.destroy();
      this.mTileSprites.delete(index);
      MapTile.deleteCacheTexture(index, false);
      this.#spare.add(this.#path(node.name));
    }
    const missing: (readonly [column: number, row: number, distance: number])[] = [];
    for (let column = left; column <= right; column++) {
      for (let row = top; row <= bottom; row++) {
        if (this.mTileSprites.has(row * colCount + column)) continue;
        const distance = Math.hypot((column + 0.5) * tileWidth - x, (row + 0.5) * tileHeight + y);
        missing.push([column, row, distance]);
      }
    }
    // On a slow line the player first sees where he stands.
    missing.sort((a, b) => a[2] - b[2]);
    for (const [column, row] of missing) this.#want(column, row);
    this.isWhole = missing.every(([column, row]) => this.mTileSprites.has(row * colCount + column));
    this.#releaseSpare();
  }

  #want(column: number, row: number): void {
    const index = row * this.colCount + column;
    const name = `r${row + 1}_c${column + 1}`;
    const path = this.#path(name);
    const texture = DownLoadManager.getInstance().getCacheTexture(path);
    if (!texture) {
      this.#load(path);
      return;
    }
    const node = new Node(name);
    node.setPosition((column + 0.5) * this.tileWidth, -(row + 0.5) * this.tileHeight);
    node.setSize(this.tileWidth, this.tileHeight);
    node.addComponent(Sprite).frame = new SpriteFrame(texture);
    node.parent = this.parentNode;
    this.mTileSprites.set(index, node);
    this.#spare.delete(path);
    MapTile.cacheMapsTexture(index, texture);
    if (!this.#fresh.delete(path)) return;
    node.opacity = 0;
    tween(node).to(FADE, { opacity: 255 }).start();
    this.#opaqueAt = engine.time + FADE * 1000;
  }

  #path(name: string): string {
    return `map/${this.mapRes}/${name}.jpg`;
  }

  #load(path: string): void {
    if (this.#loading.has(path)) return;
    this.#loading.add(path);
    DownLoadManager.getInstance().loadTexture(path, () => {
      if (!this.isValid) return;
      this.#loading.delete(path);
      this.#spare.add(path);
      this.#fresh.add(path);
      this.needForceRender = true;
    });
  }

  #releaseSpare(): void {
    for (const path of this.#spare) {
      if (this.#spare.size <= this.mTileSprites.size) return;
      this.#spare.delete(path);
      this.#fresh.delete(path);
      DownLoadManager.getInstance().releaseTexture(path);
    }
  }

  onFrame(_dt: number): void {
    if (!this.needForceRender) return;
    this.needForceRender = false;
    this.render(this.lastFocusX, this.lastFocusY);
  }

  dispose(): void {
    this.isValid = false;
    for (const node of this.mTileSprites.values()) node.destroy();
    this.mTileSprites.clear();
    MapTile.clearCache();
  }

  static cacheMapsTexture(index: number, texture: Texture): void {
    if (MapTile._cacheMapsImage.has(index)) MyLog.log('cache map repeat:', index);
    MapTile._cacheMapsImage.set(index, texture.addRef());
  }

  /** Gives back the reference; without `release` the texture stays in the download cache. */
  static deleteCacheTexture(index: number, release = true): void {
    const texture = MapTile._cacheMapsImage.get(index);
    MapTile._cacheMapsImage.delete(index);
    texture?.decRef(release);
    if (texture?.refCount === 0) MyLog.error('map tile  deleteCacheTexture:', index);
  }

  static clearCache(): void {
    for (const texture of MapTile._cacheMapsImage.values()) texture.decRef();
    MapTile._cacheMapsImage.clear();
  }
}
