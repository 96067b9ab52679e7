import type { Values } from '../data/const/values';

export { EffectConst } from '../data/const/things';

/** The kind of an entry in a skill's list of effects. */
export const EFFECT_TYPE = {
  /** On an actor, which takes it along. */
  Thing_Owner: 1,
  /** On a cell. */
  Map_Pos: 2,
  /** From a cell on, in the direction of the cast. */
  Map_Line: 3,
  /** Shakes the screen. */
  Shake: 7,
  /** Such a line in each of the eight directions. */
  Map_8_Line: 8,
} as const;
export type EFFECT_TYPE = Values<typeof EFFECT_TYPE>;
