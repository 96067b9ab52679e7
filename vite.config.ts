import { resolve } from 'node:path';
import type { Rolldown } from 'vite';
import { defineConfig } from 'vitest/config';

/** What every player gets once the login is over. */
// biome-ignore format: by what they are for
const GAME = [
  'scene/main', 'common/ItemCell', 'common/Resource', 'common/TopPopup', 'msg/MsgFollowMouse',
  'mainui/MainUI', 'mainui/MainUI_M', 'mainui/ActivityBtn', 'mainui/MenuBtn', 'mainui/MenuBtn_M',
  'head/HeadPlayer', 'head/HeadNpc', 'head/HeadMonster', 'head/HeadItem', 'blood/BloodPrefab',
].map((name) => resolve(`resources/prefab/${name}.tsx`));

/**
 * The program's start is one file, the game another, and each window has its own. The bundler alone makes hundreds of what
 * windows share: on a slow line most of the time goes by between them.
 */
function files(): Rolldown.CodeSplittingGroup[] {
  const game = new Set(GAME);
  const group = (name: string, holds: (id: string, build: Rolldown.ChunkingContext) => boolean) => ({
    debugName: name,
    name: (id: string, build: Rolldown.ChunkingContext) => {
      // The pages of the tests and of the hosts must not begin the game: what Vite adds to all pages stays outside.
      const isOwn =
        build.getModuleInfo(resolve('src/main.ts')) && /\/(src|resources|node_modules)\//.test(id);
      return isOwn && holds(id, build) ? name : null;
    },
  });
  return [
    { ...group('start', () => true), tags: ['$initial'] },
    group('game', (id, build) => {
      if (game.size === GAME.length)
        for (const file of game)
          for (const its of build.getModuleInfo(file)?.importedIds ?? []) game.add(its);
      return game.has(id);
    }),
  ];
}

/** Limits are for what hangs: what a busy machine only slows down must not fail. */
const patience = { testTimeout: 600_000, hookTimeout: 600_000, expect: { poll: { timeout: 180_000 } } };

/** One configuration for the page, the sandbox, the scripts and the tests. */
export default defineConfig({
  base: './',
  publicDir: 'resources/made',
  oxc: { jsx: { runtime: 'automatic', importSource: '#jsx', development: false } },
  // The pages of the tests are none of the game's.
  optimizeDeps: { entries: 'index.html' },
  build: {
    target: 'es2022',
    chunkSizeWarningLimit: 1000,
    rolldownOptions: {
      // A scene takes only the blocks that it shows; the list of them all would bring everything.
      treeshake: {
        moduleSideEffects: [{ test: /resources\/theme\/(?!faces)|src\/ui\/index/, sideEffects: false }],
      },
      output: { codeSplitting: { groups: files(), includeDependenciesRecursively: false } },
    },
  },
  server: {
    watch: { ignored: ['sandbox/made', 'shots', 'dist', '.cache'].map((name) => `${resolve(name)}/**`) },
  },
  test: {
    silent: 'passed-only',
    projects: [
      {
        extends: true,
        test: {
          name: 'unit',
          include: ['{src,resources,sandbox,scripts}/**/*.test.{ts,tsx}'],
          ...patience,
        },
      },
      {
        extends: true,
        test: {
          name: 'browser',
          include: ['tests/*.test.ts'],
          globalSetup: 'tests/setup.ts',
          ...patience,
          // After the unit tests: pictures and clocks suffer on a busy machine.
          sequence: { groupOrder: 1 },
        },
      },
    ],
  },
});
