import { SkillEffect } from '../dress/SkillEffect';
import { ThingManager } from './ThingManager';

/** An effect of a skill that an actor takes along. */
export class SkillSelfEffect extends SkillEffect {
  /** `place`: 0 at the actor's foot, 1 in the middle of its height, 2 on top. */
  static play(
    _thingId: string,
    effectId: number,
    dir: number,
    delay = 0,
    time = 0,
    _zOffset = 0,
    _place = 0,
  ): SkillSelfEffect {
    const effect = new SkillSelfEffect(effectId, delay, time, dir);
    ThingManager.instance.addSkillEffect(effect);
    return effect;
  }

  onRender(): void {}
}
