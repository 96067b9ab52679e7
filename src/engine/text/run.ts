import type { SpriteFrame } from '../assetKinds';
import type { TextFace } from '../ports';

export interface TextStyle {
  readonly face: TextFace;
  readonly fontSize: number;
  readonly color: string;
  readonly underline: boolean;
  readonly outline: { readonly color: string; readonly width: number } | null;
}

/**
 * A piece of one line in one style, as the view paints it. Places are points from the node's top
 * left corner, x to the right and y down to the middle of the line.
 */
export interface TextRun {
  readonly text: string;
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly style: TextStyle;
}

/** A picture within a text; x and y are its top left corner, counted as in a run. */
export interface TextPicture {
  readonly frame: SpriteFrame;
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
  /** Multiplies the picture: signs of a bitmap font have the label's colour. */
  readonly tint?: string;
}

/** What `Label` and `RichText` offer to the view. Reading it measures first. */
export interface TextBlock {
  readonly runs: readonly TextRun[];
  readonly pictures: readonly TextPicture[];
}
