/** Where the corners of a sprite lie on its node and which part of the texture they show. */
import type { SpriteFrame } from '../assets';
import type { Node } from '../node';
import type { Sprite } from '../sprite';
import { type Piece, QUAD } from './batch';

/** The nine fields of a frame whose borders keep their size. */
const NINE = [0, 1, 2, 4, 5, 6, 8, 9, 10].flatMap((i) => [i, i + 1, i + 4, i + 4, i + 1, i + 5]);
/** A fan of up to five triangles around the first corner. */
const FANS = [0, 1, 2, 3, 4, 5].map((n) => Array.from({ length: n }, (_, i) => [0, i + 1, i + 2]).flat());

export function shapeSprite(piece: Piece, sprite: Sprite, frame: SpriteFrame, node: Node): void {
  const { width, height } = node;
  const left = -node.anchorX * width;
  const top = (1 - node.anchorY) * height;
  const { slice, fill } = sprite;
  if (fill === 'radial' && Math.abs(sprite.fillRange) < 1) {
    shapeSector(piece, sprite, frame, left, top, width, height);
    return;
  }
  if (!slice && (fill === 'none' || fill === 'radial')) {
    shapeRect(piece, frame, left, top, width, height);
    return;
  }
  const [t, r, b, l] = slice ?? [0, 0, 0, 0];
  const [x, y] = [
    { start: left, length: width },
    { start: top, length: -height },
  ];
  const end = sprite.fillStart + sprite.fillRange;
  const first = Math.min(Math.max(Math.min(sprite.fillStart, end), 0), 1);
  const last = Math.min(Math.max(sprite.fillStart, end, 0), 1);
  // With borders the shown part is a whole picture of its own: bars keep their round ends.
  if (slice && fill === 'horizontal') shorten(x, first, last);
  if (slice && fill === 'vertical') shorten(y, 1 - last, 1 - first);
  const [onX, fromX] = lines(x.start, x.length, l, r, frame.x, frame.pixelWidth, frame.scale);
  const [onY, fromY] = lines(y.start, y.length, t, b, frame.y, frame.pixelHeight, frame.scale);
  if (!slice && fill === 'horizontal') cut(onX, fromX, left + first * width, left + last * width);
  if (!slice && fill === 'vertical') cut(onY, fromY, top - (1 - first) * height, top - (1 - last) * height);
  const { width: texels, height: texelRows } = frame.texture;
  const { points } = piece;
  let at = 0;
  for (let row = 0; row < 4; row++) {
    for (let column = 0; column < 4; column++) {
      points[at++] = onX[column]!;
      points[at++] = onY[row]!;
      points[at++] = fromX[column]! / texels;
      points[at++] = fromY[row]! / texelRows;
    }
  }
  points.length = at;
  piece.indices = NINE;
}

/** A frame stretched over a rectangle; `top` counts upwards. */
export function shapeRect(
  piece: Piece,
  frame: SpriteFrame,
  left: number,
  top: number,
  width: number,
  height: number,
): void {
  const { texture, x, y, pixelWidth, pixelHeight } = frame;
  setCorners(
    piece,
    left,
    top,
    left + width,
    top - height,
    x / texture.width,
    y / texture.height,
    (x + pixelWidth) / texture.width,
    (y + pixelHeight) / texture.height,
  );
}

export function setCorners(
  piece: Piece,
  left: number,
  top: number,
  right: number,
  bottom: number,
  u0: number,
  v0: number,
  u1: number,
  v1: number,
): void {
  piece.points = [left, top, u0, v0, right, top, u1, v0, left, bottom, u0, v1, right, bottom, u1, v1];
  piece.indices = QUAD;
}

function shorten(side: { start: number; length: number }, first: number, last: number): void {
  side.start += first * side.length;
  side.length *= last - first;
}

/** The four lines of one direction: on the node, and in pixels of the texture. */
function lines(
  start: number,
  length: number,
  before: number,
  after: number,
  pixel: number,
  pixels: number,
  scale: number,
): [number[], number[]] {
  // Borders that do not fit shrink together.
  const fit = Math.sign(length) * Math.min(1, Math.abs(length) / (before + after || 1));
  const end = start + length;
  return [
    [start, start + before * fit, end - after * fit, end],
    [pixel, pixel + before * scale, pixel + pixels - after * scale, pixel + pixels],
  ];
}

/** Moves what lies outside of two places onto them, with the texture lines in step. */
function cut(on: number[], from: number[], a: number, b: number): void {
  const low = Math.min(a, b);
  const high = Math.max(a, b);
  const places = on.slice();
  const pixels = from.slice();
  for (let i = 0; i < 4; i++) {
    const place = Math.min(Math.max(places[i]!, low), high);
    if (place === places[i]) continue;
    on[i] = place;
    for (let k = 0; k < 3; k++) {
      const part = (place - places[k]!) / (places[k + 1]! - places[k]!);
      if (part >= 0 && part <= 1) from[i] = pixels[k]! + part * (pixels[k + 1]! - pixels[k]!);
    }
  }
}

/** A sector of the picture, as of a clock: from the top, counter-clockwise. */
function shapeSector(
  piece: Piece,
  { fillStart, fillRange }: Sprite,
  frame: SpriteFrame,
  left: number,
  top: number,
  width: number,
  height: number,
): void {
  const first = Math.min(fillStart, fillStart + fillRange);
  const last = Math.max(fillStart, fillStart + fillRange);
  const turns = [first];
  // The corners of the rectangle lie at every odd eighth.
  for (let turn = Math.ceil(first * 4 - 0.5); (turn + 0.5) / 4 < last; turn++) turns.push((turn + 0.5) / 4);
  turns.push(last);
  const { texture, x, y, pixelWidth, pixelHeight } = frame;
  const points: number[] = [];
  const add = (across: number, down: number) =>
    points.push(
      left + across * width,
      top - down * height,
      (x + across * pixelWidth) / texture.width,
      (y + down * pixelHeight) / texture.height,
    );
  add(0.5, 0.5);
  for (const turn of turns) {
    const across = -Math.sin(turn * 2 * Math.PI);
    const down = -Math.cos(turn * 2 * Math.PI);
    const reach = 2 * Math.max(Math.abs(across), Math.abs(down));
    add(0.5 + across / reach, 0.5 + down / reach);
  }
  piece.points = points;
  piece.indices = FANS[turns.length - 1]!;
}
