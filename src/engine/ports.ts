/** Where the engine meets its surroundings. The page fills these in, headless runs and tests bring fakes. */

/** How a piece of text is drawn; one object for a style, so that equal styles are the same object. */
export interface TextFace {
  readonly family: string;
  readonly weight: number;
  /** Extra points between letters. */
  readonly spacing?: number;
  /** How wide ideographs are, measured by the font's size; 1 unless told. */
  readonly ideograph?: number;
  /** Colours from top to bottom, in place of the label's own. */
  readonly gradient?: readonly (readonly [number, string])[];
  readonly shadow?: { readonly color: string; readonly x: number; readonly y: number; readonly blur: number };
  /** Degrees by which the letters lean. */
  readonly slant?: number;
}

export interface Picture {
  readonly width: number;
  readonly height: number;
  /** Only the view knows what this is. */
  readonly source: unknown;
}

export interface Sound {
  readonly seconds: number;
  readonly source: unknown;
}

/** The server has answered: asking again would change nothing. */
export class NoFile extends Error {}

/** Where files come from and how pictures and sounds are read. */
export interface AssetSource {
  /** Rejects with `NoFile` when there is none, otherwise for lack of a line; `isPatient` waits a minute for one. */
  fetch(url: string, isPatient?: boolean): Promise<Uint8Array>;
  /** `sharpness` says how many pixels it has for a point. */
  picture(bytes: Uint8Array, sharpness?: number): Promise<Picture>;
  sound(bytes: Uint8Array): Promise<Sound>;
  freePicture(picture: Picture): void;
}

export interface AudioPort {
  /** Starts a sound and gives back what stops it or changes its volume. With a `pitch` of 2 it is an octave higher. */
  play(sound: Sound, volume: number, loop: boolean, ended: () => void, pitch?: number): Playing;
  /** False until the first gesture of the player, and while nobody would hear it. */
  readonly ready: boolean;
  /** At once when it is. */
  whenReady(fn: () => void): void;
}
export interface Playing {
  setVolume(volume: number): void;
  stop(): void;
}

/** The width of one line of text, without wrapping. */
export type TextMeter = (text: string, fontSize: number, face: TextFace) => number;

/** Full-width characters are as wide as the font is high, others half. */
export const plainMeter: TextMeter = (text, fontSize, face) => {
  let halves = 0;
  for (const char of text) halves += isFullWidth(char.codePointAt(0)!) ? 2 : 1;
  return (halves * fontSize) / 2 + ([...text].length - 1) * (face.spacing ?? 0);
};

function isFullWidth(code: number): boolean {
  return (
    (code >= 0x1100 && code <= 0x115f) ||
    (code >= 0x2e80 && code <= 0xa4cf) ||
    (code >= 0xac00 && code <= 0xd7a3) ||
    (code >= 0xf900 && code <= 0xfaff) ||
    (code >= 0xfe30 && code <= 0xfe6f) ||
    (code >= 0xff00 && code <= 0xff60) ||
    (code >= 0xffe0 && code <= 0xffe6) ||
    code >= 0x1f300
  );
}

export const ports = {
  measure: plainMeter,
  source: null as AssetSource | null,
  audio: null as AudioPort | null,
};
