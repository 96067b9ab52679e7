import { DownLoadUtils } from '../../data/files/DownLoadUtils';
import { type LoadEvent, TextureCache } from '../../data/files/TextureCache';
import { Component, Sprite, SpriteFrame, type Texture } from '../../engine';
import { EffectComponent } from '../effects/EffectComponent';

interface TitleLook {
  /** An effect that plays without end, and the height that it needs. */
  readonly resId?: number | null;
  readonly th?: number | null;
  /** In place of an effect: a picture below "images/". */
  readonly imgUrl?: string;
}

const parts = ['resId', 'th', 'imgUrl'] as const satisfies readonly (keyof TitleLook)[];

/** A title over a head. Its node is there only while there is something to see. */
export class TitleView extends Component {
  #look: TitleLook | null = null;
  #effect: EffectComponent | null = null;
  #request: LoadEvent | null = null;
  #frame: SpriteFrame | null = null;

  constructor() {
    super();
    this.node.on('destroyed', () => this.show(null));
  }

  /** What is shown already goes on. */
  show(look: TitleLook | null): void {
    if (parts.every((part) => look?.[part] === this.#look?.[part])) return;
    this.#drop();
    this.#look = look;
    if (look?.resId) {
      this.node.setSize(100, look.th ?? 0);
      this.node.active = true;
      this.#effect = EffectComponent.create(this.node);
      this.#effect.play(look.resId);
    } else if (look?.imgUrl) {
      const path = DownLoadUtils.getImgUrl(look.imgUrl);
      this.#request = TextureCache.getInstance().loadRemoteTexture(path, this.#onPicture, this, null);
    }
  }

  update(dt: number): void {
    this.#effect?.onFrame(dt);
  }

  #onPicture(_path: string, texture: Texture | null): void {
    if (!texture) return;
    this.#frame = new SpriteFrame(texture).addRef();
    this.getComponent(Sprite)!.frame = this.#frame;
    this.node.active = true;
  }

  #drop(): void {
    if (this.#request) this.#request.isAlive = false;
    this.#request = null;
    this.getComponent(Sprite)!.frame = null;
    this.#frame?.decRef();
    this.#frame = null;
    this.#effect?.dispose();
    this.#effect = null;
    this.node.active = false;
  }
}
