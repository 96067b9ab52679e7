import { defineConfig } from 'vitest/config';

/** One configuration for the page, the sandbox, the scripts and the tests. */
export default defineConfig({
  base: './',
  publicDir: 'resources/made',
  oxc: { jsx: { runtime: 'automatic', importSource: '#jsx' } },
  build: { target: 'es2022', chunkSizeWarningLimit: 1000 },
  server: { watch: { ignored: ['**/sandbox/made/**', '**/shots/**', '**/dist/**', '**/.cache/**'] } },
  test: {
    projects: [
      {
        extends: true,
        test: { name: 'unit', include: ['{src,resources,sandbox,scripts}/**/*.test.{ts,tsx}'] },
      },
      {
        extends: true,
        test: {
          name: 'browser',
          include: ['tests/*.test.ts'],
          globalSetup: 'tests/setup.ts',
          testTimeout: 30_000,
          // After the unit tests: pictures and clocks suffer on a busy machine.
          sequence: { groupOrder: 1 },
        },
      },
    ],
  },
});
