/*
 * Finds the standing action of an effect's model, takes hold of its sheet and returns closures
 * over both, so that a window can draw frame after frame. When no sheet was had, draw and release
 * do nothing; otherwise the caller has to release it.
 */
import { ActionType, ModelType } from '../../data/const/ThingConst';
import { BinManager } from '../../data/files/BinManager';
import { actionOf } from '../../data/files/modelFile';
import type { EffectFrames } from '../../ui/UIEffectComp';
import { holdSheet } from '../dress/ModelSheet';

/** The frames of an effect for windows. Null when there is no such effect. */
export function uiEffectFrames(effectId: number, dir: number): EffectFrames | null {
  const model = BinManager.getInstance().getModel(ModelType.Effect, effectId);
  const action = model && actionOf(model, ActionType.Stand);
  if (!action) return null;
  const sheet = holdSheet(null, ModelType.Effect, action, () => {});
  return {
    count: action.frames,
    tick: action.tick,
    draw: (sprite, frame) => sheet?.draw(sprite, action, frame, dir),
    release: () => sheet?.release(),
  };
}
