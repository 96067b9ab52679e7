import { type ModelType, ThingConst } from '../../data/const/ThingConst';
import { type Action, isMirrored, type Picture, pictureOf } from '../../data/files/modelFile';
import { type LoadEvent, TextureCache } from '../../data/files/TextureCache';
import { type Sprite, SpriteFrame, type Texture } from '../../engine';

/** Each picture is cut out of its sheet once, whoever shows it. */
const frames = new WeakMap<Picture, SpriteFrame>();

/** On a slow line the player first gets the ground and himself. */
let waiting: (() => void)[] | null = null;
export const Sheets = {
  /** Those that can wait do so from now on. */
  ownComeFirst(): void {
    waiting ??= [];
  },
  letAllCome(): void {
    const asked = waiting ?? [];
    waiting = null;
    for (const ask of asked) ask();
  },
};

/** The sheet of an action in place of the one that was held. `arrived` comes only for what was not there yet. */
export function holdSheet(
  held: ModelSheet | null,
  kind: ModelType,
  action: Action | null,
  arrived: () => void,
  canWait = false,
): ModelSheet | null {
  const path = action ? `${ThingConst.Model_Path[kind]}${action.sheet}.png` : '';
  if (held?.path === path) return held;
  held?.release();
  return path ? new ModelSheet(path, arrived, canWait) : null;
}

/** A sheet with frames of a model, held until it is released. */
export class ModelSheet {
  /** It has come, or cannot be had. */
  isAnswered = false;
  #texture: Texture | null = null;
  #request: LoadEvent | null = null;
  #isReleased = false;

  constructor(
    readonly path: string,
    arrived: () => void,
    canWait: boolean,
  ) {
    let late = false;
    const ask = () => {
      if (this.#isReleased) return;
      this.#request = TextureCache.getInstance().loadRemoteTexture(
        path,
        (_path, texture) => {
          this.isAnswered = true;
          this.#texture = texture?.addRef() ?? null;
          if (late && texture) arrived();
        },
        this,
        null,
      );
    };
    if (waiting && canWait && !TextureCache.getInstance().getTexture2d(path)) waiting.push(ask);
    else ask();
    late = true;
  }

  /** Places the sprite's node as well, seen from the foot point. Before the sheet has come, all stays as it is. */
  draw(sprite: Sprite, action: Action, frame: number, dir: number): void {
    if (!this.#texture) return;
    const picture = pictureOf(action, dir, frame);
    const side = isMirrored(action, dir) ? -1 : 1;
    const cutting = cut(this.#texture, picture, action.scale);
    sprite.frame = cutting;
    sprite.node.setSize(cutting.width, cutting.height);
    sprite.node.scaleX = side;
    sprite.node.setPosition(picture.middleX * side, picture.middleY);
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
