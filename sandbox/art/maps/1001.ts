/*
 * Describes a grass map of 60 by 50 as plain data checked against `MapSource`; the path and the
 * water run past its edges, to y -1 and 52.
 */
import type { MapSource } from './rules';

export default {
  size: [60, 50],
  base: 'grass',
  seed: 7,
  areas: [
    { ground: 'paving', outline: '24,19 30,17.5 36,19 37.5,23 35,27 29,28 24,27 22.5,23' },
    {
      ground: 'water',
      outline: '42,31 48,28.5 55,31 57,36 54,41 47,42 42.8,41.5 41.2,45 41.5,52 37.8,52 38,45 39,40 39.5,35',
    },
  ],
  paths: [{ ground: 'paving', width: 3, line: '30,19 30,14 29,9 30,4 30,-1' }],
  pieces: { gate: '27,5', house: '17,13 36,12', peach: '13,9 22,10' },
} satisfies MapSource;
