import type { Values } from './values';

/** Kinds of things on the map, as `net_type` holds them. `THING_NONE` asks for any kind. */
export const ThingType = {
  THING_NONE: 0,
  THING_NPC: 100,
  THING_USER: 101,
  THING_MONSTER: 102,
  THING_ITEM: 103,
  THING_HERO: 104,
  THING_COLLECT: 105,
  THING_TRAP: 106,
  THING_DART: 108,
  THING_MONNPC: 110,
  THING_FOLLOWER: 111,
  THING_SELF: 999,
} as const;
export type ThingType = Values<typeof ThingType>;

/** What the player walks to by itself; decides what happens on arrival. */
export const AUTOMOVE_TYPE = { default: 0, move_to_pos: 1, move_to_npc: 2, touch_to_pos: 3 } as const;
export type AUTOMOVE_TYPE = Values<typeof AUTOMOVE_TYPE>;

/** Effects that code plays by itself. */
export const EffectConst = {
  LEVEL_UP: 500023,
  SELECTED_ENEMY: 500041,
  SELECTED_FRIEND: 500043,
  Auto_Move_Effect: 500031,
  Auto_Fight_Effect: 500030,
  /** A buff's effect that is played on the ground instead of the body. */
  XUAN_FENGZHAN: 45010,
  TASK_FINISH: 500027,
} as const;
export type EffectConst = Values<typeof EffectConst>;
