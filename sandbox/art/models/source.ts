/** How a model is described: its actions, their times, and the recipe that draws their frames. */
import { ActionType } from '#src/data/const/ThingConst';
import { FOOT } from '../figures/space';
import type { Point } from '../pen';

export interface Drawing {
  readonly frames: number;
  /** Milliseconds of one frame. */
  readonly tick: number;
  /** 5: up, up-right, right, down-right, down; or 1 for all. */
  readonly facings: 1 | 5;
  /** The point of the canvas that stands on the ground. */
  readonly foot: Point;
  draw(frame: number, facing: number): string;
}

/** Actions whose frames lie in one sheet: what is not needed is not loaded. */
export type SheetSource = ReadonlyMap<number, Drawing>;

export interface ModelSource {
  readonly kind: 'cloth' | 'weapon' | 'wing' | 'mountd' | 'mountu' | 'effect';
  /** Several ids may show the same; the first one names the sheets. */
  readonly ids: readonly number[];
  readonly height: number;
  readonly sheets: readonly SheetSource[];
  /** Larger than it is drawn. */
  readonly size?: number;
  /** Pixels for a point; 2 where nothing is said. */
  readonly sharpness?: number;
}

/** People are drawn small, beside trees and houses that would dwarf them. */
export const PERSON = { size: 4 / 3, sharpness: 1.5 } as const;
export const PERSON_HEIGHT = Math.round(112 * PERSON.size);

/** What only stands there, seen from one side unless it says more. */
export const still = (drawing: Omit<Drawing, 'foot' | 'facings'> & Partial<Drawing>): SheetSource[] => [
  new Map([[ActionType.Stand, { facings: 1, foot: FOOT, ...drawing }]]),
];
