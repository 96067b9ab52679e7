import type { Values } from '../data/const/values';
import { input } from '../engine';

/** The pointer's standard pictures, and `url` for one of our own. */
export const ECursorStyle = {
  default: 'default',
  auto: 'auto',
  crosshair: 'crosshair',
  pointer: 'pointer',
  move: 'move',
  eResize: 'e-resize',
  neResize: 'ne-resize',
  nwResize: 'nw-resize',
  nResize: 'n-resize',
  seResize: 'se-resize',
  swResize: 'sw-resize',
  sResize: 's-resize',
  wResize: 'w-resize',
  text: 'text',
  wait: 'wait',
  help: 'help',
  url: 'url',
} as const;
export type ECursorStyle = Values<typeof ECursorStyle>;

export class Cursor {
  static lastStyle: string = ECursorStyle.default;

  static SetCursorStyle(style: ECursorStyle, address = ''): void {
    // A picture that cannot be had leaves the usual arrow.
    Cursor.lastStyle = style === ECursorStyle.url ? `url(${address}),auto` : style;
    input.cursor = Cursor.lastStyle;
  }
}
