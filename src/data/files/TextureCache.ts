import { type Asset, report, SpriteFrame, Texture } from '../../engine';
import { MyLog } from '../../kit/MyLog';
import { Singleton } from '../../kit/Singleton';
import type { Values } from '../const/values';
import { DownLoadManager } from './DownLoadManager';
import { LoaderManager } from './LoaderManager';
import { release, releaseAll } from './release';

/** Pixels that may come between two releases: 100 MB on the graphics card, less where the screen is coarse. */
const ROOM = 25_000_000;

/** What may come: on a slow line the player first gets the ground, then himself, then all others and the interface. */
export const Turn = { Ground: 0, Own: 1, All: 2 } as const;
export type Turn = Values<typeof Turn>;

type CallBack<T, Pars> = (path: string, asset: T | null, pars: Pars) => void;

/** A request for a picture that is still on its way. */
export class LoadEvent {
  /** Set to false by whoever no longer wants the answer. */
  isAlive = true;

  constructor(
    readonly callBack: CallBack<any, any>,
    readonly callBackThis: unknown,
    readonly callBackPars: unknown,
    readonly turn: Turn = Turn.All,
  ) {}
}

/**
 * The pictures of windows and panels: loaded once however many ask, kept until nobody shows them any more. The cache
 * holds one reference on each, and everybody who shows one holds another.
 */
export class TextureCache extends Singleton {
  readonly _textures = new Map<string, Texture>();
  readonly _spriteFrames = new Map<string, SpriteFrame>();
  readonly _loadCallBack = new Map<string, LoadEvent[]>();
  /** Those that wait for their turn. */
  readonly #held = new Map<string, () => void>();
  #turn: Turn = Turn.All;
  /** Pixels that have come since the last release. */
  #arrived = 0;

  /** So much has come that what nobody shows any more should go: on a busy square each passer-by brings his clothes. */
  get isCrowded(): boolean {
    return this.#arrived > ROOM;
  }

  getTexture2d(path: string): Texture | null {
    return this._textures.get(path) ?? null;
  }

  letCome(turn: Turn): void {
    this.#turn = turn;
    for (const path of [...this.#held.keys()]) this.#admit(path);
  }

  /** Begins what somebody waits for whose turn has come. */
  #admit(path: string): void {
    const events = this._loadCallBack.get(path)!.filter(({ isAlive }) => isAlive);
    if (events.length && events.every(({ turn }) => turn > this.#turn)) return;
    const begin = this.#held.get(path);
    this.#held.delete(path);
    if (events.length) begin?.();
    else this._loadCallBack.delete(path);
  }

  /**
   * A picture of the content server, with so many pixels for a point. Returns the request, or null when it was answered at
   * once.
   */
  loadRemoteTexture<Pars>(
    path: string,
    callBack: CallBack<Texture, Pars>,
    callBackThis: unknown,
    pars: Pars,
    sharpness = 1,
    turn: Turn = Turn.All,
  ): LoadEvent | null {
    return this.#load(this._textures, path, new LoadEvent(callBack, callBackThis, pars, turn), (done) => {
      const arrived = (_path: string | null, asset: Asset | null) => done(asset as Texture | null);
      DownLoadManager.getInstance().downLoad(path, '.png', arrived, sharpness);
    });
  }

  /** The same for a picture that the client carries. */
  loadSpriteFrame<Pars>(
    path: string,
    callBack: CallBack<SpriteFrame, Pars>,
    callBackThis: unknown,
    pars: Pars,
  ): LoadEvent | null {
    const event = new LoadEvent(callBack, callBackThis, pars, Turn.Ground);
    return this.#load(this._spriteFrames, path, event, (done) =>
      LoaderManager.loadResByType(path, SpriteFrame, (_path, frame) => done(frame)),
    );
  }

  #load<T extends Asset>(
    cache: Map<string, T>,
    path: string,
    event: LoadEvent,
    start: (done: (asset: T | null) => void) => void,
  ): LoadEvent | null {
    const known = cache.get(path);
    if (known) {
      event.callBack.call(event.callBackThis, path, known, event.callBackPars);
      return null;
    }
    const waiting = this._loadCallBack.get(path);
    if (waiting) waiting.push(event);
    else {
      const events = [event];
      this._loadCallBack.set(path, events);
      this.#held.set(path, () => start((asset) => this.#take(cache, path, events, asset)));
    }
    this.#admit(path);
    return event;
  }

  #take<T extends Asset>(cache: Map<string, T>, path: string, events: LoadEvent[], asset: T | null): void {
    // Taken out first: a callback may ask again.
    this._loadCallBack.delete(path);
    if (!events.some((one) => one.isAlive)) {
      MyLog.log('资源没有在使用的了', path);
      if (asset instanceof Texture) asset.free();
      return;
    }
    if (asset) cache.set(path, asset.addRef());
    if (asset instanceof Texture) this.#arrived += asset.width * asset.height;
    for (const one of events) answer(one, path, asset);
  }

  /** Frees what only the cache still holds. */
  releaseUnused(): void {
    this.#arrived = 0;
    releaseAll(this._textures, 'Texture cache refcount:');
    releaseAll(this._spriteFrames, 'Sprite Frame cache refcount:');
  }

  releaseTexture(path: string): void {
    if (this._textures.has(path)) release(this._textures, path);
    else release(this._spriteFrames, path);
  }
}

function answer(event: LoadEvent, path: string, asset: Asset | null): void {
  // An earlier answer may have ended it.
  if (!event.isAlive) return;
  try {
    event.callBack.call(event.callBackThis, path, asset, event.callBackPars);
  } catch (error) {
    report(error, () => `the answer to a request for "${path}"`);
  }
}
