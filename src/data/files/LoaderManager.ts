import {
  type Asset,
  AudioClip,
  assets,
  type BitmapFont,
  BytesAsset,
  defer,
  input,
  isValid,
  NoFile,
  Prefab,
  Sheet,
  SpriteFrame,
  type Type,
} from '../../engine';
import { MyLog } from '../../kit/MyLog';
import { TimeManager } from '../../kit/TimeManager';
import { PlatformManager } from '../../platform/PlatformManager';
import type { ModelType } from '../const/ThingConst';
import { GlobalData } from '../player/GlobalData';
import { BinManager } from './BinManager';
import { DownLoadManager, RETRY } from './DownLoadManager';
import { MODEL_FILES } from './dataFiles';

/** Gets the path and the asset, or the error and null: the second tells. */
type ResLoaded<T> = (path: string | Error, asset: T | null) => void;

/** Loads what the client carries, and the model data of the content server. */
export class LoaderManager {
  static readonly _resAssetCaches = new Map<string, BitmapFont>();
  static _isInit = false;

  /** Every scene before the game calls it; the first call counts. */
  static init(): void {
    if (LoaderManager._isInit) return;
    LoaderManager._isInit = true;
    input.multiTouch = PlatformManager.isMobileGame;
    DownLoadManager.getInstance().init();
  }

  /** The path tells what it is. */
  static loadRes(path: string, done: ResLoaded<Asset>): void {
    LoaderManager.loadResByType(path, typeOf(path), done);
  }

  static loadResByType<T extends Asset>(path: string, type: Type<T>, done: ResLoaded<T>): void {
    assets.load(path, type, (error, asset) => done(error ?? path, asset));
  }

  /** Calls back only with a picture. */
  static loadImages(path: string, done?: (path: string, frame: SpriteFrame) => void): void {
    LoaderManager.loadResByType(path, SpriteFrame, (error, frame) => {
      if (frame) done?.(path, frame);
      else MyLog.error('load images error:', (error as Error).message, path);
    });
  }

  /** "sheet/font". Fonts stay for good. */
  static loadBitmapFont(path: string, done: ResLoaded<BitmapFont>): void {
    const known = LoaderManager._resAssetCaches.get(path);
    if (known) {
      done(path, known);
      return;
    }
    LoaderManager.loadResByType(path.slice(0, path.lastIndexOf('/')), Sheet, (error) => {
      const font = assets.font(path);
      if (!font) {
        done(error instanceof Error ? error : new Error(`no font "${path}"`), null);
        return;
      }
      if (!LoaderManager._resAssetCaches.has(path)) LoaderManager._resAssetCaches.set(path, font.addRef());
      done(path, font);
    });
  }

  static releaseRes(asset: Asset | null | undefined): void {
    if (!isValid(asset)) return;
    asset!.decRef();
    if (!PlatformManager.isDebug || asset!.refCount > 0) return;
    LoaderManager.releaseUnusedAssets();
    MyLog.error('loader manager release res refcount:', asset!.path);
  }

  static releaseUnusedAssets(): void {
    assets.releaseUnused();
  }

  /**
   * Nobody is seen without them, so they are asked for until they come. A file that the server does not have, or a broken
   * one, counts as done: its models then have no frames.
   */
  static loadBinConfig(done?: () => void): void {
    let left = MODEL_FILES.size;
    const load = (path: string, kind: ModelType | null): void =>
      DownLoadManager.getInstance().downLoad(path, '.bin', (_path, asset, error) => {
        if (error && !(error instanceof NoFile)) {
          TimeManager.doOnce(() => load(path, kind), RETRY);
          return;
        }
        try {
          if (asset) keep(kind, (asset as BytesAsset).bytes);
        } catch (error) {
          MyLog.error('broken model data:', path, error);
        }
        if (--left === 0) LoaderManager.loadShader(done);
      });
    for (const [path, kind] of MODEL_FILES) load(path, kind);
  }

  /** The view draws the materials that are registered under these names; others leave a picture as it is. */
  static loadShader(done?: () => void): void {
    GlobalData.maBiSpriteMaterial = 'shader/mabi';
    GlobalData.shiHuaSpriteMaterial = 'shader/shihua';
    GlobalData.SpriteHighLight = 'shader/SpriteHighLight';
    if (done) defer(done);
  }
}

function keep(kind: ModelType | null, bytes: Uint8Array): void {
  const models = BinManager.getInstance();
  if (kind === null) models.loadActionOrder(bytes);
  else models.loadBinConfig(kind, bytes);
}

function typeOf(path: string): Type<Asset> {
  if (path.startsWith('prefab/')) return Prefab;
  if (path.startsWith('sound/')) return AudioClip;
  return path.endsWith('/spriteFrame') ? SpriteFrame : BytesAsset;
}
