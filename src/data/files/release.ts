/** Caches hold one reference on each of their assets: with the last one they let it go. */
import type { Asset } from '../../engine';
import { MyLog } from '../../kit/MyLog';

/** False when somebody else holds the asset, too: then it stays. */
export function release(cache: Map<string, Asset>, path: string): boolean {
  const asset = cache.get(path);
  if (!asset || asset.refCount > 1) return false;
  cache.delete(path);
  asset.decRef();
  return true;
}

/** Names in the log what stays. */
export function releaseAll(cache: Map<string, Asset>, log: string): void {
  for (const [path, asset] of cache) if (!release(cache, path)) MyLog.log(log, path, asset.refCount);
}
