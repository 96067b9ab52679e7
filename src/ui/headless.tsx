/** For tests of windows: an empty main scene with its layers, and windows opened as the game does. */
import { assets, instantiate, type Node, Prefab, prefabSources, Text } from '../engine';
import { type HeadlessOptions, settle, startHeadless } from '../engine/headless';
import type { JSX } from '../engine/jsx/jsx-runtime';
import '../prefabs';
import type { BaseDialog } from './BaseDialog';
import { LayerManager } from './LayerManager';
import { WindowLayers } from './WindowLayers';

type Prefabs = Record<string, () => JSX.Element>;

/** `prefabs` are those of the test itself, by their paths below "prefab/"; they stand in for the real ones. */
export function startWindows(prefabs: Prefabs = {}, options?: HeadlessOptions): LayerManager {
  const canvas = startHeadless(options);
  assets.releaseUnused();
  for (const [path, content] of Object.entries(prefabs)) {
    prefabSources.set(`prefab/${path}`, async () => ({ default: content }));
  }
  instantiate(new Prefab('UILayer', () => WindowLayers({}))).parent = canvas;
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

/** What the player reads, in drawing order. */
export const textsOn = (node: Node): string[] =>
  node
    .findBelow(Text)
    .map((text) => (text.node.activeInTree ? text.runs.map((run) => run.text).join('') : ''))
    .filter(Boolean);

/** The nearest node of that name below, as a window finds its parts. */
export function part(root: Node, name: string): Node {
  for (let level: readonly Node[] = root.children; level.length; level = level.flatMap((n) => n.children)) {
    const hit = level.find((node) => node.name === name);
    if (hit) return hit;
  }
  throw new Error(`"${root.path}" has no part "${name}"`);
}
