/** Floors of the tower of gems: the one above the clouds, at an hour of its own and grown over with one kind of stone. */
import type { LightName } from '../scenery/light';
import type { PieceName } from '../scenery/pieces';
import floor from './1004';
import type { MapSource } from './rules';

const { daisGold, brazier, ...same } = floor.pieces;

export const gemFloor = (seed: number, light: LightName, gem: PieceName, dais: PieceName): MapSource => ({
  ...floor,
  seed,
  light,
  pieces: {
    ...same,
    [dais]: daisGold,
    [gem]: `${brazier} 11,24 32,24 16,15 27,15 20,28 23,28`,
    lamp: '18,24 25,24',
  },
});
