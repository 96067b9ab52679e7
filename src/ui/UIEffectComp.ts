import { Node, Sprite, tween } from '../engine';
import { MyComponent } from './MyComponent';

/** An effect as the model data knows it: how many frames, and how long one is shown. */
export interface EffectFrames {
  readonly count: number;
  /** Milliseconds. */
  readonly tick: number;
  /** Shows one frame; nothing while its picture is still on its way. */
  draw(sprite: Sprite, frame: number): void;
  /** It is no longer played here. */
  release(): void;
}

/** Plays an effect frame by frame inside a window. */
export class UIEffectComp extends MyComponent {
  /** Where effects come from: the world's models fill this in. */
  static framesOf: (effectId: number, dir: number) => EffectFrames | null = () => null;

  effectId: number | string = 0;
  /** 2: the effect's node goes with its last frame. */
  endAction = 0;
  #dir = 0;
  /** What plays without end, and which way. */
  #endless = '';
  #sprite: Sprite | null = null;
  #frames: EffectFrames | null = null;
  #motion = tween({});

  static create(parent: Node): UIEffectComp {
    const node = new Node('effect');
    node.parent = parent;
    return node.addComponent(UIEffectComp);
  }

  /** Has effects at hand as long as the node lives: while its picture is still on its way, the first one shows nothing. */
  static prepare(owner: Node, ...ids: number[]): void {
    const held = ids.map((id) => UIEffectComp.framesOf(id, 0));
    owner.on('destroyed', () => {
      for (const frames of held) frames?.release();
    });
  }

  constructor() {
    super();
    this.node.on('destroyed', this.#drop, this);
  }

  /**
   * Plays the effect so many times, -1 or 0 without end; `end` comes once, unless it is stopped before. What plays without
   * end already goes on: windows draw themselves anew at any time.
   */
  startPlay(times = 1, end: (() => void) | null = null): void {
    const endless = times > 0 ? '' : `${this.effectId} ${this.#dir}`;
    if (endless && endless === this.#endless) return;
    this.stopPlay();
    const frames = UIEffectComp.framesOf(Number(this.effectId), this.#dir);
    this.#frames = frames;
    if (frames) this.#endless = endless;
    this.#sprite ??= this.node.getChild('frame', Sprite) ?? newSprite(this.node);
    const position = { frame: 0 };
    const count = frames?.count ?? 0;
    const draw = () => {
      if (frames) frames.draw(this.#sprite!, Math.min(Math.floor(position.frame), count - 1));
    };
    draw();
    // An effect that does not exist is over at once: what waits for its end goes on.
    this.#motion = tween(position, this)
      .call(() => {
        position.frame = 0;
      })
      .to((count * (frames?.tick ?? 0)) / 1000, { frame: count })
      .onStep(draw);
    if (times > 0) this.#motion.repeat(times).call(() => this.#end(end));
    else this.#motion.forever();
    this.#motion.start();
  }

  /** Shows the node and plays. */
  play(effectId: number | string, _time = 0, times = 1, dir = 0, end: (() => void) | null = null): void {
    this.effectId = effectId;
    this.#dir = dir;
    this.node.active = true;
    this.startPlay(times, end);
  }

  stopPlay(_flag?: boolean): void {
    this.#motion.stop();
    this.#endless = '';
    this.#drop();
    if (this.#sprite) this.#sprite.frame = null;
  }

  #end(end: (() => void) | null): void {
    this.stopPlay();
    if (this.endAction === 2) this.node.destroy();
    end?.();
  }

  #drop(): void {
    this.#frames?.release();
    this.#frames = null;
  }
}

/** On a node of its own, since every frame brings its own place and size. */
function newSprite(parent: Node): Sprite {
  const node = new Node('frame');
  node.parent = parent;
  return node.addComponent(Sprite);
}
