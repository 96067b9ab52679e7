import { type ModelType, ThingConst } from '../../data/const/ThingConst';
import { DownLoadManager } from '../../data/files/DownLoadManager';
import { type Action, isMirrored, type Picture, pictureOf } from '../../data/files/modelFile';
import { type LoadEvent, TextureCache, Turn } from '../../data/files/TextureCache';
import { assets, defer, type Sprite, SpriteFrame, type Texture } from '../../engine';

/** Each picture is cut out of its sheet once, whoever shows it. */
const frames = new WeakMap<Picture, SpriteFrame>();

const pathOf = (kind: ModelType, sheet: string) => `${ThingConst.Model_Path[kind]}${sheet}.png`;

/** For later: nobody holds it yet. */
export function fetchSheet(kind: ModelType, action: Action): void {
  TextureCache.getInstance().loadRemoteTexture(
    pathOf(kind, action.sheet),
    () => {},
    null,
    null,
    action.scale,
    Turn.Own,
  );
}

/** The sheet of an action in place of the one that was held. `arrived` comes only for what was not there yet. */
export function holdSheet(
  held: ModelSheet | null,
  kind: ModelType,
  action: Action | null,
  arrived: () => void,
  canWait = false,
): ModelSheet | null {
  if (held && held.name === action?.sheet && held.kind === kind) return held;
  held?.release();
  return action && new ModelSheet(kind, action, arrived, canWait);
}

/** A sheet with frames of a model, held until it is released. */
export class ModelSheet {
  #isAnswered = false;
  readonly name: string;
  #texture: Texture | null = null;
  #request: LoadEvent | null = null;
  #isReleased = false;

  constructor(
    readonly kind: ModelType,
    { sheet, scale }: Action,
    arrived: () => void,
    canWait: boolean,
  ) {
    this.name = sheet;
    const cache = TextureCache.getInstance();
    const path = pathOf(kind, sheet);
    const known = cache.getTexture2d(path);
    if (known) {
      this.#take(known);
      return;
    }
    const answered = (_path: string, texture: Texture | null) => {
      this.#take(texture);
      if (texture) arrived();
    };
    // Who changes his clothes at once, or leaves, needs the first ones no more.
    defer(() => {
      if (this.#isReleased) return;
      const turn = canWait ? Turn.All : Turn.Own;
      this.#request = cache.loadRemoteTexture(path, answered, this, null, scale, turn);
    });
  }

  /** It has come, or its bearer is seen without it: it cannot be had, or comes late. */
  get isAnswered(): boolean {
    const path = pathOf(this.kind, this.name);
    return this.#isAnswered || assets.late.has(DownLoadManager.getInstance().getRemoteUrl(path));
  }

  #take(texture: Texture | null): void {
    this.#isAnswered = true;
    this.#texture = texture?.addRef() ?? null;
  }

  /** The sprite's node stands on the foot point. Before the sheet has come, all stays as it is. */
  draw(sprite: Sprite, action: Action, frame: number, dir: number): void {
    if (!this.#texture) return;
    const { node } = sprite;
    const picture = pictureOf(action, dir, frame);
    const cutting = cut(this.#texture, picture, action.scale);
    sprite.frame = cutting;
    node.setBox(cutting.width, cutting.height, picture.middleX, picture.middleY);
    node.scaleX = isMirrored(action, dir) ? -node.scaleY : node.scaleY;
  }

  release(): void {
    this.#isReleased = true;
    if (this.#request) this.#request.isAlive = false;
    this.#texture?.decRef();
    this.#texture = null;
  }
}

function cut(texture: Texture, picture: Picture, scale: number): SpriteFrame {
  const known = frames.get(picture);
  if (known?.texture === texture) return known;
  const { x, y, width, height } = picture;
  const frame = new SpriteFrame(texture, [x, y, width, height], scale);
  frames.set(picture, frame);
  return frame;
}
