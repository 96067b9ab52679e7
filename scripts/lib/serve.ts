/** The game as players get it: a production build of one page, served together with a sandbox. */
import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { build, type CommonServerOptions, createLogger, preview } from 'vite';
import { startSandbox } from '../../sandbox/server';

interface Served {
  /** The address of the page. */
  url: string;
  close(): Promise<void>;
}

export const logger = createLogger('warn');
const { error } = logger;
// A page that is left breaks its connection to the game server: no news.
logger.error = (text, options) => {
  if (!/ws proxy.*(ECONNRESET|EPIPE)/s.test(text)) error(text, options);
};

/** The first page is what it is for; `others` can be had beside it. */
export async function serveBuilt(page = 'index.html', others: readonly string[] = []): Promise<Served> {
  mkdirSync('.cache', { recursive: true });
  const outDir = mkdtempSync('.cache/built-');
  const remove = () => rmSync(outDir, { recursive: true, force: true });
  process.on('exit', remove);

  // Under the test runner this says 'test', which would give a development build.
  const before = process.env.NODE_ENV;
  process.env.NODE_ENV = 'production';
  await build({ logLevel: 'warn', build: { outDir, rolldownOptions: { input: [page, ...others] } } });
  if (before) process.env.NODE_ENV = before;

  const sandbox = await startSandbox();
  const server = await preview({
    customLogger: logger,
    build: { outDir },
    preview: { port: 0, proxy: sandboxProxy(sandbox.url) },
  });
  return {
    url: `${server.resolvedUrls!.local[0]}${page === 'index.html' ? '' : page}`,
    async close() {
      await Promise.all([server.close(), sandbox.close()]);
      // Workers of the test runner are ended without an exit.
      remove();
    },
  };
}

/** The page finds the sandbox under `sandbox/` of its own address, the game server too. */
export function sandboxProxy(url: string): CommonServerOptions['proxy'] {
  return { '/sandbox': { target: url, ws: true, rewrite: (path) => path.replace('/sandbox', '') } };
}
