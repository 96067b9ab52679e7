/** For tests of windows: an empty main scene with its layers, and windows opened as the game does. */
import { assets, instantiate, Prefab, prefabSources } from '../engine';
import { type HeadlessOptions, settle, startHeadless } from '../engine/headless';
import type { JSX } from '../engine/jsx/jsx-runtime';
import type { BaseDialog } from './BaseDialog';
import { LayerManager } from './LayerManager';
import { WindowLayers } from './WindowLayers';

type Prefabs = Record<string, () => JSX.Element>;

/** `prefabs` are those of the test itself, by their paths below "prefab/"; real ones come in with `addPrefabs`. */
export function startWindows(prefabs: Prefabs = {}, options?: HeadlessOptions): LayerManager {
  const canvas = startHeadless(options);
  assets.releaseUnused();
  for (const [path, content] of Object.entries(prefabs)) {
    prefabSources.set(`prefab/${path}`, async () => ({ default: content }));
  }
  instantiate(new Prefab('UILayer', WindowLayers)).parent = canvas;
  return LayerManager.instance;
}

/** Opens a window and waits until it is there with all it has asked for. */
export async function open<T extends BaseDialog>(name: string, params?: unknown): Promise<T> {
  LayerManager.instance.showDlg(name, params);
  await settle();
  const dialog = LayerManager.instance.getDialogByName(name);
  if (!dialog) throw new Error(`"${name}" did not open`);
  return dialog as T;
}
