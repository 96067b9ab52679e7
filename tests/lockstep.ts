/** Client and sandbox on one clock, without a net between them: the same steps lead to the same game. */
import { assets, engine, host, type Socket } from '#engine';
import type { Game } from '../sandbox/game';
import { download } from './network';
import { luck } from './rough';

/** Seconds; a slow phone shows so many frames. */
const FRAME = 1 / 20;
/** Milliseconds. */
const PATIENCE = 60_000;

/** Nobody looks at the pictures: each is a white dot, of which only the size is read. */
const DOT = Buffer.from('89504e470d0a1a0a0000000d494844520000000100000001', 'hex');
export const unseen = async (url: string) => (/\.(png|webp|jpg)/.test(url) ? DOT : download(url));

/** What either side has sent and the other has still to hear. */
const underWay: (() => void)[] = [];

/** Whoever connects from now on plays in this game. */
export function joinLines(game: Game): void {
  const random = luck(7);
  Math.random = () => random(2 ** 31 - 1) / 2 ** 31;
  host.socket = () => {
    const hears: Record<string, (...news: unknown[]) => void> = {};
    const end = () => {
      line.readyState = 3;
      hears.close?.();
    };
    const line = {
      binaryType: '',
      readyState: 0,
      onopen: null,
      onmessage: null,
      onclose: null,
      onerror: null,
      send: (frame) => void underWay.push(() => hears.message?.(Buffer.from(frame), true)),
      close: end,
    } as { -readonly [Key in keyof Socket]: Socket[Key] };
    const server = {
      on: (event: string, hear: () => void) => Object.assign(hears, { [event]: hear }),
      send: (frame: Uint8Array) => {
        const data = new Uint8Array(frame).buffer;
        underWay.push(() => line.onmessage?.({ data }));
      },
      terminate() {
        end();
        underWay.push(() => line.onclose?.());
      },
    };
    underWay.push(() => {
      game.connect(server as never);
      line.readyState = 1;
      line.onopen?.();
    });
    return line;
  };
}

const deliver = () => {
  for (const arrives of underWay.splice(0)) arrives();
};

/** One frame for both, also where they are connected as always. */
export function frame({ world }: Game): void {
  world.step(FRAME * 1000);
  deliver();
  engine.step(FRAME);
  deliver();
}
/** The same; what the client loads it has before the next one. */
export async function tick(game: Game): Promise<void> {
  frame(game);
  for (const end = performance.now() + PATIENCE; assets.pending && performance.now() < end; )
    await new Promise((resolve) => setTimeout(resolve, 1));
}
