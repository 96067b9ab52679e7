/**
 * The stage on which our display and bare PixiJS take turns, a few frames each: measured one after the other, even
 * equal scenes differ by half.
 */
import { Rectangle, Texture } from 'pixi.js';
import { assets, engine, type Node, ports, Sheet, type SpriteFrame, sceneRoot, screen } from '#engine';
import { canvasMeter, startView, texts, useTextures } from '#src/engine/view/index';
import type { Mirror } from '#src/engine/view/mirror';
import { browserSource } from '#src/platform/browser/source';

export interface Figure {
  value: number;
  unit: string;
  limit: number;
}

declare global {
  interface Window {
    /** Milliseconds that the page's own thread has worked so far: whoever else is on the machine does not count. */
    cpuTime(): Promise<number>;
  }
}

/** Of each side, and the frames in each. */
const ROUNDS = 80;
const FRAMES = 20;
/** That each side of a comparison draws. */
export const ALL_FRAMES = ROUNDS * FRAMES;

export const started = start();

async function start() {
  const canvas = document.querySelector('canvas')!;
  // All files are found from where the game's own page lies.
  history.replaceState(null, '', '/');
  ports.source = browserSource;
  assets.sheets = new Set(await (await fetch('sheets.json')).json());
  ports.measure = canvasMeter;
  const { renderer } = await startView(canvas);
  // Nobody looks: filling the pixels, which is nobody's time here, would take most of it.
  renderer.gl.enable(renderer.gl.RASTERIZER_DISCARD);
  // As for players, who have a graphics card.
  useTextures(16);
  screen.fit(1920, 910);
  for (const name of ['common', 'icons']) (await assets.want(name, Sheet)).addRef();
  sceneRoot._run(true);
  return renderer;
}

/** Until everything that was asked for is there. Nothing arrives without frames. */
export async function rest(): Promise<void> {
  for (let still = 0; still < 10; still++) {
    await frame();
    if (assets.pending || texts.busy || document.fonts.status === 'loading') still = 0;
  }
}
export async function frame(): Promise<void> {
  await new Promise((next) => setTimeout(next, 5));
  engine.step(0);
}

/** How many times longer our side works for a frame. */
export async function compare(ours: () => void, bare: () => void): Promise<number> {
  const { gl } = await started;
  const pixel = new Uint8Array(4);
  const times: [number[], number[]] = [[], []];
  for (let round = 0; round < ROUNDS * 2; round++) {
    // Ours first, then bare first: what one leaves to the other's turn falls on both.
    const side = (round + (round >> 1)) & 1;
    const draw = side ? bare : ours;
    const begin = await window.cpuTime();
    for (let i = 0; i < FRAMES; i++) draw();
    times[side]!.push((await window.cpuTime()) - begin);
    // Waits for the graphics card: nobody finds it busy with the other's pictures.
    gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
  }
  // By then the browser has translated all that runs often.
  const [mine, its] = times.map((list) => quickest(list.slice(ROUNDS / 4)));
  return mine! / its!;
}

/** The sum of the quicker half, which the machine has disturbed least. */
export function quickest(times: readonly number[]): number {
  const sorted = times.toSorted((a, b) => a - b);
  return sorted.slice(0, sorted.length / 2).reduce((sum, time) => sum + time, 0);
}

/** The one in the middle: now and then the machine or the collector of memory takes much longer. */
export const median = (times: readonly number[]): number =>
  times.toSorted((a, b) => a - b)[times.length >> 1]!;

export const textureOfFrame = (sheet: string, name: string): Texture =>
  textureOfPart(assets.frame(sheet, name)!);

export function textureOfPart({ texture, x, y, pixelWidth, pixelHeight }: SpriteFrame): Texture {
  const { source } = texture.picture.source as Texture;
  return new Texture({ source, frame: new Rectangle(x, y, pixelWidth, pixelHeight) });
}

/** The letters that the view has painted for a label. */
export function textureOfText(node: Node): Texture {
  const { points, texture } = (node._view as Mirror).pieces[0]!;
  const { source } = texture;
  const [x, y] = [points[2]! * source.width, points[3]! * source.height];
  const size = [points[10]! * source.width - x, points[11]! * source.height - y] as const;
  return new Texture({ source, frame: new Rectangle(x, y, ...size) });
}
