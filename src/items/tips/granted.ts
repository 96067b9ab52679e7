/** What an item makes the player's own when he uses it: clothes, a weapon's looks or a title. */
import type { MagicValue } from '../../data/attr/MagicManager';
import { DateUtils } from '../../kit/DateUtils';
import { format } from '../../kit/format';
import { ItemManager } from '../ItemManager';
import { attributes, binding, type Described } from './describe';

/** The id of what the effect of that name grants. */
export function grantedBy({ id }: Described, effect: string): string | null {
  const { useAttr, useAttrPars } = ItemManager.getItemConfigById(id) ?? {};
  const i = useAttr?.indexOf(effect) ?? -1;
  return i < 0 ? null : (useAttrPars?.[i] ?? null);
}

interface Grant {
  /** What its use does, with places for a word and the name. */
  readonly text: string;
  readonly name: string;
  readonly kind: string;
  readonly keys: readonly string[] | null;
  readonly values: readonly MagicValue[] | null;
  readonly skills: readonly string[];
  readonly desc: string;
}

export function describeGrant(item: Described, grant: Grant): string {
  const { text, name, kind, keys, values, skills, desc } = grant;
  const time = Number(item.validTime);
  const span = DateUtils.formatLeftTime(time, time > DateUtils.ONE_DAY_MS ? 'DD天' : 'HH小时');
  return [
    format(text, '', name),
    time > 0 && `${kind}时限：${span}使用`,
    '激活后可获得如下属性：',
    attributes(keys, values),
    ...skills,
    binding(item),
    desc,
  ]
    .filter(Boolean)
    .join('<br/>');
}
