/** All pictures side by side. */
import { writeFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { Browser } from 'playwright-core';

export interface Taken {
  readonly name: string;
  readonly file: string;
  /** What the picture is of, in its own pixels. */
  readonly place: { readonly x: number; readonly y: number; readonly width: number; readonly height: number };
}

/** A browser repeats itself in pictures that are higher. */
const HIGHEST = 8192;
const STYLE = `body { display: grid; gap: 8px; margin: 8px; background: #222 }
  figure { margin: 0; color: #ccc; font: 14px sans-serif; text-align: center }`;

export async function contactSheet(
  browser: Browser,
  pictures: readonly Taken[],
  sheet: string,
): Promise<void> {
  const page = await browser.newPage();
  const file = resolve('shots/all.html');
  writeFileSync(file, `<!doctype html><meta charset="utf-8"><style>${STYLE}</style>`);
  await page.goto(pathToFileURL(file).href);
  // One after the other: hundreds of full pictures at once are too much for a page.
  for (const picture of pictures) await page.evaluate(add, picture);
  const columns = await page.evaluate(arrange, HIGHEST);
  await page.setViewportSize({ width: 388 * columns + 8, height: 100 });
  await page.screenshot({ path: sheet, fullPage: true });
  await page.close();
}

/** Runs on the page. */
async function add({ name, file, place }: Taken): Promise<void> {
  const picture = new Image();
  picture.src = `../${file}`;
  await picture.decode();
  const zoom = Math.min(380 / place.width, 300 / place.height, 1);
  const canvas = document.createElement('canvas');
  canvas.width = place.width * zoom;
  canvas.height = place.height * zoom;
  const pen = canvas.getContext('2d')!;
  pen.imageSmoothingQuality = 'high';
  pen.drawImage(picture, place.x, place.y, place.width, place.height, 0, 0, canvas.width, canvas.height);
  const figure = document.createElement('figure');
  figure.append(canvas, document.createElement('br'), name);
  document.body.append(figure);
}

/** Runs there, too: as few columns as the height allows. */
function arrange(highest: number): number {
  for (let columns = 5; ; columns++) {
    document.body.style.gridTemplateColumns = `repeat(${columns}, 380px)`;
    if (document.body.scrollHeight <= highest) return columns;
  }
}
