import {
  type Asset,
  assets,
  attempt,
  BytesAsset,
  isValid,
  type JsonAsset,
  type Loaded,
  type Texture,
} from '../../engine';
import { MyLog } from '../../kit/MyLog';
import { Singleton } from '../../kit/Singleton';
import { TimeManager } from '../../kit/TimeManager';
import { edition } from '../../platform/edition';
import { PlatformManager } from '../../platform/PlatformManager';
import { DecriptTool } from './DecriptTool';
import { release, releaseAll } from './release';

/** How a file is read, whatever its address ends in: ".bin", ".txt", ".json", ".png" … */
type Extension = `.${string}`;

/** Seconds until a file without which nothing goes on is asked for again. */
export const RETRY = 3;

/** Fetches what lies on the content server and keeps the pictures among it. */
export class DownLoadManager extends Singleton {
  configDownUrl = '';
  resDownUrl = '';
  /** Logical paths of versioned files and the names that they have now. */
  config_path_map: Readonly<Record<string, string>> | null = null;
  readonly mTextureMap = new Map<string, Texture>();
  /** Who waits for pictures that are on their way. */
  readonly #asked = new Map<string, ((path: string, texture: Texture) => void)[]>();
  readonly _decriptTool = new DecriptTool();

  /** At the start, and whenever the content server's address has changed. */
  init(): void {
    this.configDownUrl = `${PlatformManager.getCdnUrl()}remote_data/`;
    this.resDownUrl = `${PlatformManager.getCdnUrl()}remote_res/`;
    this._decriptTool.setKeySign('tobenumber1', edition.contentKey);
    if (PlatformManager.isMobileGame) return;
    assets.setHandler('.data', this.downloadMyArrayBuffer);
    assets.setHandler('.bin', this.downloadMyArrayBuffer);
  }

  /** Reads binary files; scrambled ones are put right. */
  readonly downloadMyArrayBuffer = (
    bytes: Uint8Array,
    done: (error: Error | null, asset: Asset | null) => void,
  ): void => {
    done(null, new BytesAsset(this._decriptTool.decodeArrayBuffer(bytes)));
  };

  /** Finds out the names of the versioned files. Without them nothing goes on: they are asked for until they come. */
  initRemoteConfig(done: () => void): void {
    const again = () => TimeManager.doOnce(() => this.initRemoteConfig(done), RETRY);
    const loadPathMap = (version: string) =>
      load(`${this.configDownUrl}config.${encodeURIComponent(version)}.json`, '.json', (asset) => {
        if (!asset) {
          again();
          return;
        }
        this.config_path_map = (asset as JsonAsset).json as Record<string, string>;
        done();
      });
    if (PlatformManager.bunderVer) {
      loadPathMap(PlatformManager.bunderVer);
      return;
    }
    // The number keeps every cache on the way from answering.
    load(`${this.configDownUrl}${versionFile()}?v=${Math.random()}`, '.txt', (asset) => {
      if (asset) loadPathMap((asset as BytesAsset).text.trim());
      else again();
    });
  }

  getRemoteUrl(path: string): string {
    if (/^https?:/.test(path)) return path;
    const name = this.config_path_map?.[path];
    return name ? `${this.configDownUrl}config/${name}.bin` : this.resDownUrl + path;
  }

  /**
   * Calls back with the path and the asset, or with null twice and the reason. Without an extension the path's own
   * counts.
   */
  downLoad(
    path: string,
    extension: Extension | null,
    done: (path: string | null, asset: Asset | null, error: Error | null) => void,
    sharpness?: number,
  ): void {
    const kind = extension ?? (/\.\w+$/.exec(path)?.[0] as Extension) ?? '.bin';
    load(this.getRemoteUrl(path), kind, (asset, error) => done(asset && path, asset, error), path, sharpness);
  }

  getCacheTexture(path: string): Texture | null {
    const texture = this.mTextureMap.get(path);
    return isValid(texture) ? texture! : null;
  }

  /** Calls back at once for what is there, and never for what cannot be had. Who shows it takes a reference. */
  loadTexture(path: string, done: (path: string, texture: Texture) => void): void {
    const known = this.getCacheTexture(path);
    if (known) {
      done(path, known);
      return;
    }
    const asked = this.#asked.get(path);
    if (asked) {
      asked.push(done);
      return;
    }
    const askers = [done];
    this.#asked.set(path, askers);
    this.downLoad(path, '.png', (_path, asset) => {
      this.#asked.delete(path);
      if (!asset) return;
      const texture = (asset as Texture).addRef();
      this.mTextureMap.set(path, texture);
      for (const tell of askers) attempt(() => tell(path, texture), `picture ${path}`);
    });
  }

  loadIconImg(path: string, done: (path: string, texture: Texture) => void): void {
    this.loadTexture(path, done);
  }

  /** Frees the pictures that nobody shows. */
  releaseUnUsed(): void {
    releaseAll(this.mTextureMap, 'down load manager refcount:');
  }

  /** The same for one. */
  releaseTexture(path: string): void {
    release(this.mTextureMap, path);
  }
}

/** Mini games and the edition with its own layout have data of their own. */
function versionFile(): string {
  if (PlatformManager.isMiniGame()) return 'config1.ver';
  return PlatformManager.isKavoRenGame() ? 'config2.ver' : 'config.ver';
}

function load(
  address: string,
  extension: Extension,
  done: (asset: Asset | null, error: Error | null) => void,
  path = address,
  sharpness?: number,
): void {
  const answer: Loaded<Asset> = (error, asset) => {
    done(asset, error);
    if (!asset) MyLog.error('资源加载错误：', path);
  };
  assets.loadRemote(address, extension, answer, sharpness);
}
