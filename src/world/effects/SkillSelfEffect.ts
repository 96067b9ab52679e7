import { ThingManager } from '../things/ThingManager';
import type { EffectComponent } from './EffectComponent';
import { SkillEffect } from './SkillEffect';

/** An effect of a skill that an actor takes along. */
export class SkillSelfEffect extends SkillEffect {
  private constructor(
    readonly _thingId: string,
    effectId: number,
    delay: number,
    time: number,
    dir: number,
    /** 0 at the actor's foot, 1 in the middle of its height, 2 on top. */
    readonly _posType: number,
  ) {
    super(effectId, delay, time, dir);
  }

  /** `delay` and `time` in milliseconds; with a time of 0 the effect keeps its own. */
  static play(
    thingId: string,
    effectId: number,
    dir: number,
    delay = 0,
    time = 0,
    zOffset = 0,
    place = 0,
  ): SkillSelfEffect {
    const effect = new SkillSelfEffect(thingId, effectId, delay, time, dir, place);
    if (zOffset > 0) effect._zIndex = zOffset + 100;
    ThingManager.instance.addSkillEffect(effect);
    return effect;
  }

  protected begin(): EffectComponent | null {
    const thing = ThingManager.instance.getThing(this._thingId);
    if (!thing) return null;
    const effect = thing.addEffect(this.name, this._effectId, this._zIndex, 1, this._renderTime, this._dir);
    effect.node.y = (thing.getModelHeight() * this._posType) / 2;
    return effect;
  }
  protected remove(): void {
    ThingManager.instance.getThing(this._thingId)?.removeEffect(this.name);
  }
}
