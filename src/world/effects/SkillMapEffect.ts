/**
 * Effects of skills that lie on the map and run on their own after `play`. `delay` and `time` are milliseconds; with a
 * time of 0 the effect keeps its own.
 */

import { ThingUtils } from '../map/ThingUtils';
import { ThingManager } from '../things/ThingManager';
import { EffectComponent } from './EffectComponent';
import { SkillEffect } from './SkillEffect';

/** Milliseconds between two cells of a line. */
const LINE_PACE = 60;

export class SkillMapEffect {
  static play(effectId: number, dir: number, x: number, y: number, delay = 0, time = 0, zOffset = 0): void {
    const place = ThingUtils.logicPos2PixesPos(x, y);
    SkillMapPosEffect.play(effectId, dir, place.x, place.y, delay, time, zOffset);
  }
}

/** At a point instead of a cell. `zOffset` lifts it over what stands there, or lays it below. */
export class SkillMapPosEffect extends SkillEffect {
  private constructor(
    effectId: number,
    delay: number,
    time: number,
    dir: number,
    readonly x: number,
    readonly y: number,
  ) {
    super(effectId, delay, time, dir);
  }

  static play(effectId: number, dir: number, px: number, py: number, delay = 0, time = 0, zOffset = 0): void {
    const effect = new SkillMapPosEffect(effectId, delay, time, dir, px, py);
    effect._zIndex = Math.abs(py) + zOffset;
    ThingManager.instance.addSkillEffect(effect);
  }

  protected begin(): EffectComponent {
    const effect = EffectComponent.create();
    effect.node.setPosition(this.x, this.y);
    effect.node.zIndex = this._zIndex;
    ThingManager.instance.addEffect(effect);
    effect.play(this._effectId, this._renderTime, 1, this._dir);
    return effect;
  }
  protected remove(effect: EffectComponent): void {
    ThingManager.instance.removeEffect(effect);
  }
}

/** On so many cells in a row, one after the other. */
export class SkillMapLineEffect {
  static play(
    effectId: number,
    dir: number,
    x: number,
    y: number,
    delay = 0,
    time = 0,
    zOffset = 0,
    cells = 1,
  ): void {
    for (let i = 0; i < cells; i++) {
      const cell = ThingUtils.getOffsetPosByDir({ x, y }, dir, i);
      SkillMapEffect.play(effectId, dir, cell.x, cell.y, delay + i * LINE_PACE, time, zOffset);
    }
  }
}
