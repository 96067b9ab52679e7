import { defineConfig } from 'vitest/config';

/** One configuration for the page, the sandbox, the scripts and the tests. */
export default defineConfig({
  base: './',
  publicDir: false,
  oxc: { jsx: { runtime: 'automatic', importSource: '#jsx' } },
  build: { target: 'es2022', chunkSizeWarningLimit: 1000 },
  server: { watch: { ignored: ['**/sandbox/made/**', '**/shots/**', '**/.cache/**'] } },
  test: {
    include: ['{src,resources,sandbox,scripts}/**/*.test.{ts,tsx}'],
    environment: 'node',
    isolate: true,
  },
});
