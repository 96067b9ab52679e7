import type { Values } from '../const/values';

/** The layers that an actor is dressed in, and effects, which are no layer of their own. */
export const ModelType = {
  Cloth: 0,
  Weapon: 1,
  Wing: 2,
  Mount_Up: 3,
  Mount_Down: 4,
  Shadow: 3,
  Effect: 5,
  /** How many layers there are. */
  Max: 5,
} as const;
export type ModelType = Values<typeof ModelType>;
