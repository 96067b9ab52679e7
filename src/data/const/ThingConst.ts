/** The vocabulary of everything that stands or moves on a map. The numbers are those of the server and of the tables. */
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

/** The `subType` of monsters that belong to a guild or a player. */
export const OwnedMonster = { escort: 1040, altar: 1001, named: 1012 } as const;
/** The `subType` of the flags in the war for banners, which are gathered. */
export const BANNER = 99_201;

/** What the player walks to by itself; decides what happens on arrival. */
export const AUTOMOVE_TYPE = { default: 0, move_to_pos: 1, move_to_npc: 2, touch_to_pos: 3 } as const;
export type AUTOMOVE_TYPE = Values<typeof AUTOMOVE_TYPE>;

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

/** What an actor's model plays. */
export const ActionType = {
  Stand: 0,
  /** One cell. */
  WALK: 1,
  /** Two cells in the time of one. */
  RUN: 2,
  PREPARE: 3,
  /** Casting or gathering. */
  YINCHANG: 4,
  INJURY: 5,
  /** Ends on its last frame. */
  DIE: 6,
  ATTACK: 10,
  ATTACK1: 11,
  ATTACK2: 12,
  ATTACK3: 13,
  ATTACK4: 14,
  FOLLOWER_RUN: 20,
  /** How many there may be in the model data. */
  COUNT: 21,
} as const;
export type ActionType = Values<typeof ActionType>;

/** Clockwise from up. */
export const DIR = {
  DIR_UP: 0,
  DIR_UP_RIGHT: 1,
  DIR_RIGHT: 2,
  DIR_DOWN_RIGHT: 3,
  DIR_DOWN: 4,
  DIR_DOWN_LEFT: 5,
  DIR_LEFT: 6,
  DIR_UP_LEFT: 7,
} as const;
export type DIR = Values<typeof DIR>;

/** The step of one cell, by direction; rows count downwards. */
// biome-ignore format: a circle
export const CELL_STEPS = [[0, -1], [1, -1], [1, 0], [1, 1], [0, 1], [-1, 1], [-1, 0], [-1, -1]] as const;

/** The model of every monster when they are to look simple. */
export const SIMPLE_MONSTER = 5000;

/** Switches of the map layer. */
export const MAP_SWITCH = { player_block: 0, monster_block: 1, count: 2 } as const;
export type MAP_SWITCH = Values<typeof MAP_SWITCH>;

export const MAP_STATE = { NORMAL: 0, BLOCK: 1, MARK: 2 } as const;

export const ROADTYPE = {
  ROAD: 0,
  MEADOW: 1,
  SANDY: 2,
  WATER: 3,
  LAVA: 4,
  DEEPWATER: 5,
  HINDER: 6,
  WALL: 7,
  CLIFF: 8,
  CANNOTJUMP: 9,
} as const;

export class ThingConst {
  /** The folders of the models, by `ModelType`. */
  static readonly Model_Path = ['cloth/', 'weapon/', 'wing/', 'mountu/', 'mountd/', 'effect/'] as const;
}
