/** A small operator of our own: gateway, content server and game server on one port, with sample data. */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { WebSocketServer } from 'ws';
import { contentRoutes, type Files } from './content';
import { Game, type Prepare, type Presence, type Replies } from './game';
import { keepTime } from './game/battles';
import { listener, type Routes } from './http';
import { rows } from './tables';
import { TICK, type World } from './world';
import { everySecond } from './world/GameMap';

// Every feature's answers stand in a file of its own; a new file is found by itself.
const gateway = import.meta.glob<Routes>(['./gateway/*.ts', '!**/*.test.ts'], {
  eager: true,
  import: 'default',
});
const content = import.meta.glob<Files>(['./content/*.ts', '!**/*.test.ts'], {
  eager: true,
  import: 'default',
});
interface Feature {
  readonly default?: Replies;
  readonly prepare?: Prepare;
  readonly presence?: Presence;
}
const features = import.meta.glob<Feature>(['./game/*.ts', '!**/*.test.ts'], { eager: true });
export const replies = merge(
  Object.fromEntries(Object.entries(features).map(([file, feature]) => [file, feature.default ?? {}])),
);
const prepare = Object.values(features).flatMap((feature) => feature.prepare ?? []);
export const presence = Object.values(features).flatMap((feature) => feature.presence ?? []);

/** A request with the longest body that its length field can tell. */
const FRAME_LIMIT = 32_769;

export interface Sandbox {
  /** "http://127.0.0.1:9000"; the game server answers there under "ws:", whatever the path. */
  readonly url: string;
  /** Who is connected and who has an account; tests reach into it. */
  readonly game: Game;
  close(): Promise<void>;
}

/** Port 0 takes any free one. In a world that is not alive nothing happens by itself: `game.world.step` moves it. */
export async function startSandbox({ port = 0, alive = true } = {}): Promise<Sandbox> {
  const server = createServer(listener({ ...merge(gateway), ...contentRoutes(merge(content)) }));
  const sockets = new WebSocketServer({ server, maxPayload: FRAME_LIMIT });
  const players = new Game(replies, prepare, presence);
  sockets.on('connection', (socket) => players.connect(socket));

  await new Promise<void>((resolve, reject) => {
    // It gets the errors of the other server too, and would throw them if nobody listened.
    sockets.once('error', reject);
    server.listen(port, '127.0.0.1', resolve);
  });
  const clock = alive ? run(players.world) : undefined;
  return {
    game: players,
    url: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    close: () =>
      new Promise((resolve) => {
        clearInterval(clock);
        for (const socket of sockets.clients) socket.terminate();
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}

/** Its clock keeps up with ours, however late a step comes. */
function run(world: World): NodeJS.Timeout {
  let last = performance.now();
  // Maps are made when somebody comes; where something goes on all the time it does so from the beginning.
  for (const { id, trackId } of rows('MapData')) if (everySecond.has(trackId)) world.map(id);
  keepTime(world);
  return setInterval(() => {
    const now = performance.now();
    try {
      world.step(now - last);
    } catch (error) {
      console.error('sandbox: the world:', error);
    }
    last = now;
  }, TICK);
}

function merge<T extends object>(files: Record<string, T>): T {
  const all = {} as T;
  for (const [file, entries] of Object.entries(files)) {
    for (const key of Object.keys(entries)) {
      if (key in all) throw new Error(`sandbox/${file}: "${key}" is answered in another file already`);
    }
    Object.assign(all, entries);
  }
  return all;
}
