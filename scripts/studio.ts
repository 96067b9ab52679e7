/**
 * Stands behind `npm run shots` and stays for the next pictures: the game is open as "sample", on the desktop and on a
 * phone, and takes over what has changed. It closes when nobody has come for a while.
 */
import { existsSync, mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { createServer as createHttp } from 'node:http';
import type { AddressInfo } from 'node:net';
import { resolve } from 'node:path';
import { text } from 'node:stream/consumers';
import { format, parseArgs } from 'node:util';
import { createServer, type EnvironmentModuleGraph, type EnvironmentModuleNode } from 'vite';
import { openBrowser } from './lib/browser';
import { Camera } from './lib/camera';
import { Changes, isDrawn } from './lib/changes';
import { run } from './lib/process';
import { keptSandbox } from './lib/sandbox';
import { logger, sandboxProxy } from './lib/serve';

const DOOR = '.cache/studio.json';
/** Milliseconds without a visitor. */
const PATIENCE = 8 * 60_000;

/** What the studio itself is made of. */
const OWN = /^(scripts\/|vite\.config|package-lock)/;
/** Windows and what is said about their pictures: they change without the page being loaded anew. */
const SINGLE = /\/(resources\/prefab\/.*\.tsx|[^/]+\.shot\.ts)$/;

export default async function studio(): Promise<void> {
  const changes = new Changes();
  const sandbox = await keptSandbox();
  const [server, browser] = await Promise.all([
    createServer({
      customLogger: logger,
      server: { port: 0, watch: null, hmr: false, proxy: sandboxProxy(sandbox.url) },
    }),
    openBrowser(),
  ]);
  await server.listen();
  const url = server.resolvedUrls!.local[0]!;
  const graph = server.environments.client.moduleGraph;
  const cameras = { desktop: new Camera(browser, url, false), phone: new Camera(browser, url, true) };

  /** Brings the open games up to date; false when the studio itself is out of date. */
  let isSpoilt = false;
  const renew = async (): Promise<boolean> => {
    const changed = changes.take();
    if (isSpoilt || changed.some(({ file }) => OWN.test(file))) return false;
    if (!changed.length) return true;
    // After a mistake half of it would be old, and nobody would know.
    isSpoilt = true;
    const isToDraw = changed.some(({ file }) => isDrawn(file));
    if (isToDraw) {
      if ((await run('node', 'scripts/run.mjs', 'make')) !== 0)
        throw new Error('The pictures cannot be made.');
      changed.push(...changes.take());
    }
    const isOther = changed.some(({ file }) => sandbox.isMadeOf(resolve(file)));
    if (isOther) await sandbox.renew();
    const renewed = changed.some(({ isNew }) => isNew)
      ? null
      : invalidate(
          graph,
          changed.map(({ file }) => resolve(file)),
        );
    if (!renewed) graph.invalidateAll();
    for (const camera of Object.values(cameras)) await camera.renew(isToDraw || isOther ? null : renewed);
    isSpoilt = false;
    return true;
  };

  const visit = async (args: string[], say: (line: string) => void): Promise<number | 'closed'> => {
    if (!(await renew())) return 'closed';
    const { values, positionals } = parseArgs({
      args,
      allowPositionals: true,
      options: { phone: { type: 'boolean', default: false }, size: { type: 'string' } },
    });
    const size = /^(\d+)x(\d+)$/.exec(values.size ?? (values.phone ? '1334x750' : '1920x910'));
    if (!size) throw new Error('--size takes width and height, as in 1600x900');
    const viewport = { width: Number(size[1]), height: Number(size[2]) };
    return cameras[values.phone ? 'phone' : 'desktop'].shoot(positionals, viewport, say);
  };

  const close = () => {
    rmSync(DOOR, { force: true });
    process.exit(0);
  };
  // What the sandbox complains of meanwhile says why a picture is wrong.
  let tell: ((line: string) => void) | null = null;
  const { error } = console;
  console.error = (...data) => {
    error(...data);
    const [line] = format(...data).split('\n');
    if (line!.startsWith('sandbox:')) tell?.(line!);
  };
  let idle = setTimeout(close, PATIENCE);
  // One after the other: there is one window for each layout.
  let last: Promise<unknown> = Promise.resolve();
  const door = createHttp(async (request, response) => {
    if (request.method !== 'POST') {
      response.end('open');
      return;
    }
    const args = JSON.parse(await text(request)) as string[];
    last = last.then(async () => {
      clearTimeout(idle);
      tell = (line) => response.write(`${line}\n`);
      const code = await visit(args, tell).catch((error: Error) => {
        response.write(`${error.message}\n`);
        return 1;
      });
      tell = null;
      response.end(String(code), () => code === 'closed' && close());
      idle = setTimeout(close, PATIENCE);
    });
  });
  door.listen(0, '127.0.0.1', () => {
    mkdirSync('.cache', { recursive: true });
    const { port } = door.address() as AddressInfo;
    writeFileSync(DOOR, JSON.stringify({ url: `http://127.0.0.1:${port}` }));
  });
  // The work tree may be removed meanwhile.
  setInterval(() => existsSync(DOOR) || close(), 10_000);
}

/** What the page has to import anew, by file; null when other things than windows use what has changed. */
function invalidate(
  graph: EnvironmentModuleGraph,
  files: readonly string[],
): Readonly<Record<string, string>> | null {
  const now = Date.now();
  const renewed: Record<string, string> = {};
  const seen = new Set<EnvironmentModuleNode>();
  const climb = (module: EnvironmentModuleNode): boolean => {
    if (seen.has(module)) return true;
    seen.add(module);
    if (module.file && SINGLE.test(module.file)) {
      renewed[module.url] = `${module.url}?t=${now}`;
      return true;
    }
    return module.importers.size > 0 && [...module.importers].every(climb);
  };
  const changed = files.flatMap((file) => [...(graph.getModulesByFile(file) ?? [])]);
  if (!changed.every(climb)) return null;
  const done = new Set<EnvironmentModuleNode>();
  for (const module of changed) graph.invalidateModule(module, done, now, true);
  return renewed;
}
