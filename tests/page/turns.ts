/**
 * The stage on which our display and bare PixiJS take turns, frame by frame: measured one after the other, even equal
 * scenes differ by half.
 */
import { Rectangle, Texture } from 'pixi.js';
import { assets, type Node, ports, Sheet, sceneRoot, screen } from '#engine';
import { canvasMeter, startView } from '#src/engine/view/index';
import type { Mirror } from '#src/engine/view/mirror';
import { browserSource } from '#src/platform/browser/source';

export interface Figure {
  value: number;
  unit: string;
  limit: number;
}

const FRAMES = 400;

export const started = start();

async function start() {
  const canvas = document.querySelector('canvas')!;
  ports.source = { ...browserSource, fetch: (url) => browserSource.fetch(`../../${url}`) };
  ports.measure = canvasMeter;
  const { renderer } = await startView(canvas);
  screen.fit(1920, 910);
  for (const name of ['common', 'icons']) (await assets.want(name, Sheet)).addRef();
  sceneRoot._run(true);
  return renderer;
}

/** How many times longer our side takes. What stands behind `return` of a side is not measured. */
export async function compare(ours: () => () => void, bare: () => () => void): Promise<number> {
  const { gl } = await started;
  const pixel = new Uint8Array(4);
  const times: [number[], number[]] = [[], []];
  for (let i = 0; i < FRAMES * 2; i++) {
    // Ours first, then bare first: what one leaves to the other's turn falls on both.
    const side = (i + (i >> 1)) & 1;
    const begin = performance.now();
    const tidy = (side ? bare : ours)();
    times[side]!.push(performance.now() - begin);
    tidy();
    // Waits for the graphics card, whose time is nobody's here.
    gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
    if (i % 10 === 9) await new Promise((next) => setTimeout(next));
  }

  return trimmedMean(times[0]) / trimmedMean(times[1]);
}

/** The sum of the quicker half, which the machine has disturbed least. */
export function quickest(times: readonly number[]): number {
  const sorted = times.toSorted((a, b) => a - b);
  return sorted.slice(0, sorted.length / 2).reduce((sum, time) => sum + time, 0);
}

function trimmedMean(times: number[]): number {
  const sorted = times.slice(20).sort((a, b) => a - b);
  const kept = sorted.slice(0, Math.ceil(sorted.length * 0.8));
  return kept.reduce((sum, time) => sum + time, 0) / kept.length;
}

export function textureOfFrame(sheet: string, name: string): Texture {
  const { texture, x, y, pixelWidth, pixelHeight } = assets.frame(sheet, name)!;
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
