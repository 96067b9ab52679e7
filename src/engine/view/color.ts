import { Color } from 'pixi.js';

const known = new Map<string, number>();

/** Blue, green, red of a colour text; white when it is none. */
export function colorOf(text: string): number {
  let color = known.get(text);
  if (color === undefined) {
    try {
      color = new Color(text).toBgrNumber();
    } catch {
      color = 0xffffff;
    }
    known.set(text, color);
  }
  return color;
}
