/** Takes over changed windows in the running game, so that they can be looked at again within a moment. */
import { type Asset, prefabSources, sceneName } from '../engine';
import { loaded } from '../engine/assetKinds';
import { NetClient } from '../net/NetClient';
import { LayerManager } from '../ui/LayerManager';
import { windowRows } from '../ui/windows';
import { closeWindows, renewShots } from './shots';

const paths = new Set(
  [...windowRows.values()].flatMap(({ path, pathM, pathS }) =>
    [path, pathM, pathS].map((each) => `prefab/${each}`),
  ),
);

/** By their path from the project's folder, what to import instead. */
export function renew(files: Readonly<Record<string, string>>, load: (url: string) => Promise<any>): boolean {
  if (sceneName() !== 'main' || !NetClient.socketIsConnect()) return false;
  closeWindows();
  const windows = LayerManager.instance;
  const standing = new Set([...windows.dlgList.keys()].map(LayerManager.prefabOf));
  for (const [file, url] of Object.entries(files)) {
    const shots = /([^/]+)\.shot\.ts$/.exec(file);
    if (shots) {
      renewShots(shots[1]!, () => load(url));
      continue;
    }
    const path = file.replace(/^.*?(?=prefab\/)/, '').replace(/\.tsx$/, '');
    const old: Asset | undefined = loaded.get(path);
    // Others have made nodes of it that are still there.
    if (old && (!paths.has(path) || standing.has(path))) return false;
    prefabSources.set(path, () => load(url));
    old?.free();
  }
  return true;
}
