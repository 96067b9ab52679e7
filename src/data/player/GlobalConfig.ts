import type { Point } from '../../engine';

/** Milliseconds that a step of one cell takes at speed 1. */
export const PLAYER_MOVE_BASE = 450;
export const MONSTER_MOVE_BASE = 480;
/** Milliseconds that a frame of an actor lasts whose model names no time. */
export const DEFAULT_RENDER_TICK = 100;
export const MONSTER_RENDER_TICK = 200;
/** Per cent of life at which the danger warning opens. */
export const G_DANGER_HP = 20;

let lastUid = 100;

/** Measures, switches and states of the whole program; they outlive a login. */
export class GlobalConfig {
  /** Size of the view in design points; set on every resize. */
  static curViewSize = { width: 0, height: 0 };
  static halfScreenWidth = 0;
  static halfScreenHeight = 0;
  static designInitSize: { width: number; height: number } | null = null;

  /** Pixels of a map cell. */
  static readonly CELL_WIDTH = 70;
  static readonly CELL_HEIGHT = 48;
  static readonly CELL_HALF_WIDTH = 35;
  static readonly CELL_HALF_HEIGHT = 24;

  /** The last pointer position, in interface and in scene points. */
  static MouseUIPos: Point = { x: 0, y: 0 };
  static mouseScenePos: Point = { x: 0, y: 0 };

  /** The map has been entered. */
  static IS_IN_GAME = false;
  /** The role was created a moment ago. */
  static isFirstLogin = false;
  static selectedRoleId = '';

  static isInBackground = false;
  /** Device time in ms when the game last went to the background and came back. */
  static enterBGTimestamp = 0;
  static enterFGTimestamp = 0;

  static isCtrlDown = false;
  /** The joystick is held. */
  static rockTouched = false;

  // Switches for measuring
  static debugStopLog = false;
  static debugStopDispatchItemChange = false;
  static debugStopDispatchAttChange = false;

  /** A new number at every read, for tags. */
  static get uid(): number {
    return ++lastUid;
  }
}
