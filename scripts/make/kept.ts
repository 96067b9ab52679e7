/** Writing down what a model looks like costs little, painting it much: one that looks as before is kept. */
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import type { Action, Model } from '#src/data/files/modelFile';
import type { ModelSource } from '../../sandbox/art/models';
import { drawnWith } from './bitmap';

const MADE = 'sandbox/made';
const PAINTERS = ['scripts/make/sheets.ts', 'scripts/make/bitmap.ts'];

/** Whoever draws otherwise can use nothing of it. */
export const painters = (): string => {
  const hash = createHash('sha256').update(drawnWith());
  for (const file of PAINTERS) hash.update(readFileSync(file));
  return hash.digest('hex');
};

interface Kept {
  readonly look: string;
  readonly height: number;
  /**
   * Pairs, since JSON would write a `Map` as an empty object; `keptModel` makes the map again.
   */
  readonly actions: readonly (readonly [number, Action])[];
}

/**
 * Null means that it has to be painted: there is no record, no first picture, or the look differs.
 * The record alone is not enough, as the pictures can be gone.
 */
export function keptModel(source: ModelSource): Model | null {
  const file = fileOf(source);
  if (!existsSync(file) || !existsSync(`${MADE}/${source.kind}/${source.ids[0]}_1.png`)) return null;
  const { look, height, actions } = JSON.parse(readFileSync(file, 'utf8')) as Kept;
  return look === lookOf(source) ? { height, actions: new Map(actions) } : null;
}

/**
 * Comes after the painting, as in `draw`: written earlier, the record would vouch for pictures
 * that a failure left undone.
 */
export function keepModel(source: ModelSource, { height, actions }: Model): void {
  mkdirSync(`${MADE}/models`, { recursive: true });
  const kept: Kept = { look: lookOf(source), height, actions: [...actions] };
  writeFileSync(fileOf(source), JSON.stringify(kept));
}

const fileOf = ({ kind, ids }: ModelSource) => `${MADE}/models/${kind}-${ids[0]}.json`;

/**
 * JSON leaves out functions, so `draw` counts by what it returns for each frame and facing: 2
 * facings of 3 frames add six drawings.
 */
function lookOf({ sheets, ...rest }: ModelSource): string {
  const hash = createHash('sha256').update(drawnWith() + JSON.stringify(rest));
  for (const file of PAINTERS) hash.update(readFileSync(file));
  for (const [i, sheet] of sheets.entries()) {
    // Without this mark, an action moved from the end of one sheet to the start of the next would
    // not change the hash.
    if (i) hash.update('another sheet');
    for (const [action, { draw, ...drawing }] of sheet) {
      hash.update(JSON.stringify([action, drawing]));
      for (let facing = 0; facing < drawing.facings; facing++)
        for (let frame = 0; frame < drawing.frames; frame++) hash.update(draw(frame, facing));
    }
  }
  return hash.digest('hex');
}
