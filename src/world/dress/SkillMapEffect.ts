/** Effects of skills that lie on the map. They run on their own after `play`. */

/** In all of them `delay` and `time` are milliseconds; with a time of 0 the effect keeps its own. */
export class SkillMapEffect {
  static play(
    _effectId: number,
    _dir: number,
    _x: number,
    _y: number,
    _delay = 0,
    _time = 0,
    _zIndex = 0,
  ): void {}
}

/** At a point instead of a cell. */
export class SkillMapPosEffect {
  static play(
    _effectId: number,
    _dir: number,
    _px: number,
    _py: number,
    _delay = 0,
    _time = 0,
    _zIndex = 0,
  ): void {}
}

/** On so many cells in a row, one after the other. */
export class SkillMapLineEffect {
  static play(
    _effectId: number,
    _dir: number,
    _x: number,
    _y: number,
    _delay = 0,
    _time = 0,
    _zIndex = 0,
    _cells = 1,
  ): void {}
}
