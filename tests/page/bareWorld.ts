/** The crowd of `world.ts` as one would write it for PixiJS alone: the same pictures, steps, depths and camera. */
import { Container, Rectangle, Sprite, Texture } from 'pixi.js';
import { type Node, type Point, type Texture as SheetTexture, screen } from '#engine';
import { ActionType, ModelType, ThingConst } from '#src/data/const/ThingConst';
import { BinManager } from '#src/data/files/BinManager';
import { DownLoadManager } from '#src/data/files/DownLoadManager';
import { type Action, actionOf, isMirrored, type Picture, pictureOf } from '#src/data/files/modelFile';
import { TextureCache } from '#src/data/files/TextureCache';
import { PLAYER_MOVE_BASE } from '#src/data/player/GlobalConfig';
import type { Mirror } from '#src/engine/view/mirror';
import { ThingUtils } from '#src/world/map/ThingUtils';
import type { Thing } from '#src/world/things/Thing';

const TILE = 512;

/** The direction of a step, and the cell to which it leads. */
export type Route = (step: number) => readonly [dir: number, cell: Point];

/**
 * Copies the looks of living things once and then moves the copies by itself. Models, sheets and
 * plates have to be there when it is constructed; later changes to the things do not show.
 */
export class BareWorld {
  readonly stage = new Container({ isRenderGroup: true });
  /**
   * As a render group of its own, the world can be shifted for the camera without new transforms
   * for everything in it.
   */
  readonly #world = new Container({ isRenderGroup: true });
  readonly #bodies = new Container();
  readonly #plates = new Container();
  readonly #walkers: Walker[];
  #frames = 0;

  /** The first one is the player. */
  constructor(things: readonly (readonly [Thing, Route])[], pixels: number) {
    this.stage.scale.set(pixels);
    this.stage.addChild(this.#world);
    // The order is the depth: ground, then bodies, then plates, so that no body covers a name.
    this.#world.addChild(ground(), this.#bodies, this.#plates);
    this.#walkers = things.map(([thing, route]) => new Walker(thing, route));
    for (const { body, plate } of this.#walkers) {
      this.#bodies.addChild(body);
      this.#plates.addChild(plate);
    }
  }

  step(dt: number): void {
    for (const walker of this.#walkers) walker.step(dt * 1000);
    // The count goes up here, before both checks: bodies are sorted in frames 3, 6, 9 and plates
    // in frames 20, 40.
    if (++this.#frames % 3 === 0) sort(this.#bodies);
    if (this.#frames % 20 === 0) sort(this.#plates);
    // The first walker stays in the middle, 40 below it. With a halfWidth of 480 and the walker at
    // x = 1000, the world goes to -520.
    const { x, y } = this.#walkers[0]!.body;
    this.#world.position.set(Math.floor(screen.halfWidth - x), Math.floor(screen.halfHeight - y + 40));
  }
}

/** Only when there is something to do. */
function sort(parent: Container): void {
  // One pass looks for a neighbour out of order; equal depths count as sorted. PixiJS does not
  // notice an array sorted in place, so without the flag the old drawing order would stay.
  const { children } = parent;
  for (let i = 1; i < children.length; i++) {
    if (children[i - 1]!.y <= children[i]!.y) continue;
    children.sort((a, b) => a.y - b.y);
    parent.parentRenderGroup!.structureDidChange = true;
    return;
  }
}

/**
 * Walks without a pause, one cell in PLAYER_MOVE_BASE milliseconds. Body and plate hang in
 * different containers, so each gets its own position.
 */
class Walker {
  readonly body = new Container();
  readonly plate: Container;
  readonly #parts: readonly Part[];
  readonly #height: number;
  #steps = 0;
  #elapsed = 0;
  /**
   * Both ends of the step are in pixels, already converted by point().
   */
  #from: Point;
  #to: Point;
  #dir = 0;

  constructor(
    thing: Thing,
    readonly route: Route,
  ) {
    this.#height = thing.getModelHeight();
    this.plate = copyOf(thing.mHead!.node);
    // Keeps the order of the thing's children, so the layers overlap as they do there. Whatever is
    // not named cloth is taken for a weapon.
    this.#parts = thing.body!.node.children.map(
      ({ name }) => new Part(thing, name === 'cloth' ? ModelType.Cloth : ModelType.Weapon),
    );
    for (const { sprite } of this.#parts) this.body.addChild(sprite);
    // Both start at the thing's own cell, because #next() makes the old goal the new start.
    this.#from = this.#to = point(thing.getLogicPos());
    this.#next();
  }

  #next(): void {
    // Steps count from 1, so the first call asks for route(1).
    const [dir, cell] = this.route(++this.#steps);
    this.#dir = dir;
    this.#from = this.#to;
    this.#to = point(cell);
  }

  step(ms: number): void {
    this.#elapsed += ms;
    // The remainder is carried over, so the pace does not depend on the frame rate. A call ends
    // one step at most, so ms has to stay below PLAYER_MOVE_BASE.
    if (this.#elapsed >= PLAYER_MOVE_BASE) {
      this.#elapsed -= PLAYER_MOVE_BASE;
      this.#next();
    }
    const part = this.#elapsed / PLAYER_MOVE_BASE;
    const x = Math.floor(this.#from.x + (this.#to.x - this.#from.x) * part);
    const y = Math.floor(this.#from.y + (this.#to.y - this.#from.y) * part);
    this.body.position.set(x, y);
    this.plate.position.set(x, y - this.#height);
    // The share of the way also picks the picture, so the walk plays once for each cell.
    for (const piece of this.#parts) piece.show(part, this.#dir);
  }
}

const point = ({ x, y }: Point): Point => ({
  x: ThingUtils.logicPos2PixesPosX(x),
  y: -ThingUtils.logicPos2PixesPosY(y),
});

/** A layer of the clothes. */
class Part {
  readonly sprite = new Sprite({ anchor: 0.5 });
  readonly #action: Action;
  readonly #sheet: Texture;
  /**
   * No frame and direction give -1, so the first show() sets a picture.
   */
  #shown = -1;

  constructor(thing: Thing, kind: ModelType) {
    const model = BinManager.getInstance().getModel(kind, thing.getData().getNumber(2006 + kind))!;
    this.#action = actionOf(model, ActionType.WALK)!;
    const path = `${ThingConst.Model_Path[kind]}${this.#action.sheet}.png`;
    this.#sheet = sourceOf(TextureCache.getInstance().getTexture2d(path)!);
  }

  show(part: number, dir: number): void {
    // The share stays below 1 and the frame therefore below the number of frames: of 8 frames,
    // 0.99 gives 7.
    const frame = Math.floor(part * this.#action.frames);
    // Eight directions to a frame: frame 3 in direction 2 is 26.
    const shown = frame * 8 + dir;
    if (shown === this.#shown) return;
    this.#shown = shown;
    const picture = pictureOf(this.#action, dir, frame);
    // A mirrored direction borrows another's picture: the negative scale flips it, and its offset
    // from the middle has to change sides too.
    const side = isMirrored(this.#action, dir) ? -1 : 1;
    const { scale } = this.#action;
    this.sprite.texture = cut(this.#sheet, picture);
    this.sprite.scale.set(side / scale, 1 / scale);
    this.sprite.position.set(picture.middleX * side, -picture.middleY);
  }
}

/**
 * Shared by all walkers, so each picture is cut once. The key is the picture object, so equal
 * rectangles of different sheets do not mix.
 */
const cuts = new Map<Picture, Texture>();
function cut({ source }: Texture, picture: Picture): Texture {
  let texture = cuts.get(picture);
  if (!texture) {
    const { x, y, width, height } = picture;
    texture = new Texture({ source, frame: new Rectangle(x, y, width, height) });
    cuts.set(picture, texture);
  }
  return texture;
}
const sourceOf = ({ picture }: SheetTexture) => picture.source as Texture;

/** Whatever the view draws of a plate: texts, bars and their frames. */
function copyOf(plate: Node): Container {
  const copy = new Container();
  const add = (node: Node, left: number, top: number) => {
    for (const { texture, points, packed } of (node._view as Mirror | null)?.pieces ?? []) {
      if (!packed) continue;
      const { source } = texture;
      // Four numbers to a corner: x, y, u and v. Column 0 therefore gathers each x, column 3 each
      // v.
      const column = (k: number) => points.filter((_, i) => i % 4 === k);
      const [xs, ys, us, vs] = [0, 1, 2, 3].map(column) as [number[], number[], number[], number[]];
      const from = (list: number[], size = 1) => Math.min(...list) * size;
      const length = (list: number[], size = 1) => (Math.max(...list) - Math.min(...list)) * size;
      // u and v are shares of the source: from 0.25 to 0.5 of a width of 1024 makes a frame that
      // starts at 256 and is 256 wide.
      const [u, v] = [from(us, source.width), from(vs, source.height)];
      const frame = new Rectangle(u, v, length(us, source.width), length(vs, source.height));
      const sprite = new Sprite(new Texture({ source, frame }));
      // The highest y is the upper edge, as y grows upwards in the plate; the minus turns it for
      // PixiJS.
      sprite.position.set(left + from(xs), -top - Math.max(...ys));
      sprite.setSize(length(xs), length(ys));
      copy.addChild(sprite);
    }
    // Offsets add up on the way down, which puts all pieces into one flat container.
    for (const child of node.children) if (child.active) add(child, left + child.x, top + child.y);
  };
  add(plate, 0, 0);
  return copy;
}

/** All tiles that are there. */
function ground(): Container {
  const tiles = new Container();
  const { mTextureMap } = DownLoadManager.getInstance();
  for (const [path, texture] of mTextureMap) {
    const place = /r(\d+)_c(\d+)\.jpg$/.exec(path);
    if (!place) continue;
    const tile = new Sprite(sourceOf(texture));
    // Rows and columns count from 1: a path that ends in r2_c3.jpg lands at x = 1024, y = 512.
    tile.position.set((Number(place[2]) - 1) * TILE, (Number(place[1]) - 1) * TILE);
    tile.setSize(TILE);
    tiles.addChild(tile);
  }
  return tiles;
}
