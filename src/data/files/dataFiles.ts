/** The data of the content server without which nobody enters the game. */
import { PlatformManager } from '../../platform/PlatformManager';
import { ModelType } from '../const/ThingConst';

/** Desktop and phone have tables of their own. */
export const tablesFile = (): string => (PlatformManager.isMobileGame ? 'config/config' : 'config/config1');

/** What is known of the models, by the kind that each file holds; null for the order of their layers. */
export const MODEL_FILES: ReadonlyMap<string, ModelType | null> = new Map([
  ['config/effect', ModelType.Effect],
  ['config/cloth', ModelType.Cloth],
  ['config/weapon', ModelType.Weapon],
  ['config/wing', ModelType.Wing],
  ['config/mountd', ModelType.Mount_Down],
  ['config/mountu', ModelType.Mount_Up],
  ['config/frameindex', null],
]);
