/** Serves the built game to all browser tests of one run. */
import type { TestProject } from 'vitest/node';
import { findBrowser } from '../scripts/lib/browser';
import { serveBuilt } from '../scripts/lib/serve';

declare module 'vitest' {
  interface ProvidedContext {
    game: string;
  }
}

export default async function setup(project: TestProject): Promise<() => Promise<void>> {
  await findBrowser(); // Installs one if need be, once for all.
  const game = await serveBuilt(
    'index.html',
    ['index', 'frame', 'pay'].map((name) => `hosts/${name}.html`),
  );
  project.provide('game', game.url);
  return game.close;
}
