import type { Values } from './values';

/** Effects that code plays by itself. */
export const EffectConst = {
  LEVEL_UP: 500023,
  LEVEL_UP_BEHIND: 600811,
  NEW_SKILL: 600812,
  NEW_SKILL_BEHIND: 600813,
  RARE_FIND: 600814,
  RARE_FIND_BEHIND: 600815,
  BOSS_DEATH: 600816,
  BOSS_DEATH_BEHIND: 600817,
  SELECTED_ENEMY: 500041,
  SELECTED_FRIEND: 500043,
  Auto_Move_Effect: 500031,
  Auto_Fight_Effect: 500030,
  /** A buff's effect that is played on the ground instead of the body. */
  XUAN_FENGZHAN: 45010,
  TASK_FINISH: 500027,
} as const;
export type EffectConst = Values<typeof EffectConst>;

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
