import { Color } from 'pixi.js';

interface Known {
  readonly number: number;
  readonly css: string;
}
const white: Known = { number: 0xffffff, css: '#ffffff' };
const known = new Map<string, Known>();

/** Tables write colours with and without the "#"; white when it is none. */
function read(text: string): Known {
  let color = known.get(text);
  if (!color) {
    try {
      const read = new Color(text);
      color = { number: read.toBgrNumber(), css: read.toRgbaString() };
    } catch {
      color = white;
    }
    known.set(text, color);
  }
  return color;
}

/** Blue, green, red. */
export const colorOf = (text: string) => read(text).number;
/** For the browser's canvas. */
export const cssOf = (text: string) => read(text).css;
