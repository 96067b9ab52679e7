/** A player's eyes and finger, for tests with a whole client on a sandbox whose world stands still. */
import { Label, type Node, nodeAt, sceneRoot, screen } from '#engine';
import { click } from '#src/engine/headless';
import { InFront } from '#src/ui/InFront';
import { LayerManager } from '#src/ui/LayerManager';
import type { Sandbox } from '../sandbox/server';
import { step } from './client';
import { until as wait } from './network';

export const windowOf = (name: string) => LayerManager.instance.getDialogByName(name)?.node;

/** The nearest part of that name that can be seen. */
export function find(name: string, root: Node | null | undefined = sceneRoot): Node | null {
  for (let level = root?.children ?? []; level.length; level = level.flatMap(({ children }) => children)) {
    const hit = level.find((node) => node.name === name && node.activeInTree);
    if (hit) return hit;
  }
  return null;
}
export const textOf = (name: string, root?: Node | null) => find(name, root)?.getComponent(Label)?.string;

/** Points between two presses. */
const GRID = 16;

/** What takes presses that are meant for a list or a menu that is open on the main interface; pressed all over. */
export function inTheWay(): string[] {
  const found = new Set<string>();
  for (const { node } of sceneRoot.findBelow(InFront)) {
    if (!node.activeInTree) continue;
    const { x, y, width, height } = node.getBoundingBoxToWorld();
    for (let left = Math.max(x, 0) + 1; left < Math.min(x + width, screen.width); left += GRID)
      for (let low = Math.max(y, 0) + 1; low < Math.min(y + height, screen.height); low += GRID) {
        const hit = nodeAt({ x: left * screen.scale, y: low * screen.scale }, 'touch');
        if (!isIn(node, hit)) found.add(`${hit} lies over ${node}`);
      }
  }
  return [...found];
}
function isIn(outer: Node, node: Node | null): boolean {
  for (let n = node; n; n = n.parent) if (n === outer) return true;
  return false;
}

export function handFor(sandbox: () => Sandbox) {
  /** Frames go by on both sides. */
  const until = (condition: () => unknown) =>
    wait(condition, () => {
      sandbox().game.world.step(1000 / 60);
      step();
    });
  /** Presses it when it is there, and never as quickly as the second half of a double click. */
  async function press(name: string, root: () => Node | null | undefined): Promise<void> {
    let frames = 0;
    await until(() => frames++ > 20 && root() && find(name, root()));
    click(find(name, root())!);
  }
  return { until, press };
}
