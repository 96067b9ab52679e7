/** Serves the game while somebody works on it: what changes shows at once, in the sandbox too. */
import { createServer, type Plugin } from 'vite';
import { isDrawn } from './lib/changes';
import { run } from './lib/process';
import { keptSandbox } from './lib/sandbox';
import { logger, sandboxProxy } from './lib/serve';

export default async function start(): Promise<void> {
  const sandbox = await keptSandbox();
  let renewed = Promise.resolve();
  // Many files may change at once.
  const due = new Set<string>();
  const onChange = (_event: string, file: string) => {
    if (!isDrawn(file) && !sandbox.isMadeOf(file)) return;
    if (!due.size) renewed = renewed.then(renew);
    due.add(file);
  };
  const renew = async () => {
    const isToDraw = [...due].some(isDrawn);
    due.clear();
    try {
      if (isToDraw && (await run('node', 'scripts/run.mjs', 'make')) !== 0) return;
      await sandbox.renew();
      server.ws.send({ type: 'full-reload' });
      console.log('The sandbox has started anew.');
    } catch (error) {
      console.error((error as Error).stack ?? (error as Error).message);
    }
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
  With a window open:        ${page}?open=HelpDlg&as=sample (&mobile=1)
  As a portal opens it:      ${page}?pid=iqiyi&accid=anyone&token=any&serid=1&ip=${place}
  With a choice of servers:  ${page}?pid=vkr&openid=anyone&openkey=any
  In an app, a mini game, a portal: ${page}hosts/
  Ctrl+C ends it.
`);
}
