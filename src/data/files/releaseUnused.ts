import { DownLoadManager } from './DownLoadManager';
import { LoaderManager } from './LoaderManager';
import { TextureCache } from './TextureCache';

/** Frees what only the caches still hold, in all of them. */
export function releaseUnused(): void {
  DownLoadManager.getInstance().releaseUnUsed();
  TextureCache.getInstance().releaseUnused();
  LoaderManager.releaseUnusedAssets();
}
