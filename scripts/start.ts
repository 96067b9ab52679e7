/** Serves the game while somebody works on it: what changes shows at once, in the sandbox too. */
import { resolve, sep } from 'node:path';
import { createServer, type Plugin, runnerImport } from 'vite';
import { logger, sandboxProxy } from './lib/serve';

export default async function start(): Promise<void> {
  let code = await load();
  let sandbox = await code.startSandbox();
  const port = Number(new URL(sandbox.url).port);

  const restart = async () => {
    try {
      code = await load(); // A mistake in the new code leaves the old sandbox running.
      await sandbox.close();
      sandbox = await code.startSandbox({ port });
      console.log('The sandbox has started anew.');
    } catch (error) {
      console.error((error as Error).stack ?? (error as Error).message);
    }
  };
  let restarted = Promise.resolve();
  let isDue = false;
  const onChange = (_event: string, file: string) => {
    const isCode =
      code.files.has(file) || (file.startsWith(resolve('sandbox') + sep) && file.endsWith('.ts'));
    // Many files may change at once.
    if (!isCode || isDue) return;
    isDue = true;
    restarted = restarted.then(() => {
      isDue = false;
      return restart();
    });
  };
  // As a plugin: the server gets another watcher when its own settings have changed.
  const watch: Plugin = {
    name: 'sandbox',
    configureServer: ({ watcher }) => void watcher.on('all', onChange),
  };

  const server = await createServer({
    customLogger: logger,
    plugins: [watch],
    server: { proxy: sandboxProxy(sandbox.url) },
  });
  await server.listen();
  const page = server.resolvedUrls!.local[0]!;
  const place = `${new URL(page).host}/sandbox`;
  console.log(`
  The game is here:          ${page}?test=1
  As a portal opens it:      ${page}?pid=iqiyi&accid=anyone&token=any&serid=1&ip=${place}
  With a choice of servers:  ${page}?pid=vkr&openid=anyone&openkey=any
  Ctrl+C ends it.
`);
}

async function load() {
  const { module, dependencies } =
    await runnerImport<typeof import('../sandbox/server')>('/sandbox/server.ts');
  return { startSandbox: module.startSandbox, files: new Set(dependencies) };
}
