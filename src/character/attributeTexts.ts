import { MagicManager } from '../data/attr/MagicManager';
import { COLOR_CONST } from '../data/const/colours';

/** Attributes as "name:value" in their colours, those that the player may see. */
export function attributeTexts([keys, values]: readonly [readonly string[], readonly string[]]) {
  return keys.flatMap((key, i) => {
    const text = MagicManager.getMagicAttrTxt(key, values[i]!, undefined, true);
    return text ? [{ text, color: MagicManager.getMagicCfgById(key)?.sysColor || COLOR_CONST.DEFAULT3 }] : [];
  });
}
