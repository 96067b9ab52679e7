/** Where the corners of a sprite lie on its node and which part of the texture they show. */
import type { SpriteFrame } from '../assetKinds';
import type { Node } from '../node';
import type { Sprite } from '../sprite';
import { type Piece, QUAD } from './roll';

/** Room for those of a rectangle. */
const CORNERS = Array.from({ length: 16 }, () => 0.5);
/** The nine fields of a frame whose borders keep their size. */
const NINE = [0, 1, 2, 4, 5, 6, 8, 9, 10].flatMap((i) => [i, i + 1, i + 4, i + 4, i + 1, i + 5]);
/** A fan of up to five triangles around the first corner; two are the same as a whole picture's. */
const FANS = [0, 1, 2, 3, 4, 5].map((n) => Array.from({ length: n }, (_, i) => [0, i + 1, i + 2]).flat());

export function shapeSprite(piece: Piece, sprite: Sprite, frame: SpriteFrame, node: Node): void {
  const { width, height } = node;
  const left = -node.anchorX * width;
  const top = (1 - node.anchorY) * height;
  const { slice, fill } = sprite;
  if (fill === 'none' && !slice) {
    shapeRect(piece, frame, left, top, width, height);
    return;
  }
  if (fill === 'radial' && Math.abs(sprite.fillRange) < 1) {
    shapeSector(piece, sprite, frame, left, top, width, height);
    return;
  }
  const end = sprite.fillStart + sprite.fillRange;
  const first = Math.min(Math.max(Math.min(sprite.fillStart, end), 0), 1);
  const last = Math.min(Math.max(sprite.fillStart, end, 0), 1);
  const [x0, x1] = fill === 'horizontal' ? [first, last] : [0, 1];
  const [y0, y1] = fill === 'vertical' ? [1 - last, 1 - first] : [0, 1];
  if (!slice) {
    shapePart(piece, frame, left, top, width, height, x0, y0, x1, y1);
    return;
  }
  // With borders the shown part is a whole picture of its own: bars keep their round ends.
  const [t, r, b, l] = slice;
  const { pixelWidth, pixelHeight, scale } = frame;
  const [onX, fromX] = lines(left + x0 * width, (x1 - x0) * width, l, r, frame.x, pixelWidth, scale);
  const [onY, fromY] = lines(top - y0 * height, (y0 - y1) * height, t, b, frame.y, pixelHeight, scale);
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
  shapePart(piece, frame, left, top, width, height, 0, 0, 1, 1);
}

/** Only what lies between these parts of its width and height, counted from the top left corner. */
function shapePart(
  piece: Piece,
  frame: SpriteFrame,
  left: number,
  top: number,
  width: number,
  height: number,
  x0: number,
  y0: number,
  x1: number,
  y1: number,
): void {
  const { texture, x, y, pixelWidth, pixelHeight } = frame;
  setCorners(
    piece,
    left + x0 * width,
    top - y0 * height,
    left + x1 * width,
    top - y1 * height,
    (x + x0 * pixelWidth) / texture.width,
    (y + y0 * pixelHeight) / texture.height,
    (x + x1 * pixelWidth) / texture.width,
    (y + y1 * pixelHeight) / texture.height,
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
  // Hundreds of moving pictures change in every frame: they keep their list.
  if (piece.points.length !== CORNERS.length) piece.points = CORNERS.slice();
  const { points } = piece;
  points[0] = points[12] = left;
  points[1] = points[5] = top;
  points[4] = points[8] = right;
  points[9] = points[13] = bottom;
  points[2] = points[14] = u0;
  points[3] = points[7] = v0;
  points[6] = points[10] = u1;
  points[11] = points[15] = v1;
  piece.indices = QUAD;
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
