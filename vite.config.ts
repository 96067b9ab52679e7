import { resolve } from 'node:path';
import type { Plugin } from 'vite';
import { defineConfig } from 'vitest/config';

/** Every browser that runs the game reads woff2: the same fonts in the older format only fill the build. */
const modernFonts: Plugin = {
  name: 'modern-fonts',
  enforce: 'pre',
  transform: {
    filter: { id: /@fontsource.*\.css$/ },
    handler: (css) => css.replace(/,\s*url\([^)]*\.woff\) format\('woff'\)/g, ''),
  },
};

/** Limits are for what hangs: what a busy machine only slows down must not fail. */
const patience = { testTimeout: 600_000, hookTimeout: 600_000, expect: { poll: { timeout: 180_000 } } };

/** One configuration for the page, the sandbox, the scripts and the tests. */
export default defineConfig({
  base: './',
  publicDir: 'resources/made',
  oxc: { jsx: { runtime: 'automatic', importSource: '#jsx', development: false } },
  // The pages of the tests are none of the game's.
  optimizeDeps: { entries: 'index.html' },
  plugins: [modernFonts],
  build: {
    target: 'es2022',
    chunkSizeWarningLimit: 1000,
    rolldownOptions: {
      // A scene takes only the blocks that it shows; the list of them all would bring everything.
      treeshake: {
        moduleSideEffects: [{ test: /resources\/theme\/(?!faces)|src\/ui\/index/, sideEffects: false }],
      },
    },
    // Font slices are fetched one by one when their signs are first drawn.
    assetsInlineLimit: (file) => (file.endsWith('.woff2') ? false : undefined),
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
