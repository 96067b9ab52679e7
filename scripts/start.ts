/** Serves the game while somebody works on it: what changes shows at once, in the sandbox too. */
import { resolve, sep } from 'node:path';
import { createServer, runnerImport } from 'vite';
import { sandboxProxy } from './lib/serve';

export default async function start(): Promise<void> {
  let code = await load();
  let sandbox = await code.startSandbox();
  const port = Number(new URL(sandbox.url).port);

  const server = await createServer({ logLevel: 'warn', server: { proxy: sandboxProxy(sandbox.url) } });
  await server.listen();
  console.log(`\n  The game is here:  ${server.resolvedUrls!.local[0]}\n  Ctrl+C ends it.\n`);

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
  server.watcher.on('all', (_event, file) => {
    if (code.files.has(file) || (file.startsWith(resolve('sandbox') + sep) && file.endsWith('.ts'))) {
      restarted = restarted.then(restart);
    }
  });
}

async function load() {
  const { module, dependencies } =
    await runnerImport<typeof import('../sandbox/server')>('/sandbox/server.ts');
  return { startSandbox: module.startSandbox, files: new Set(dependencies) };
}
