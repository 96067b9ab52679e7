import { MyUtils } from '../kit/MyUtils';
import { MagicManager } from './attr/MagicManager';

interface Pair {
  /** Key and value of an attribute. */
  readonly strValue: string;
  readonly strValue2: string;
}

/** Whether the next state of a constellation gives more of everything that it gives. */
export function getXingxiuMagicAttr(current: readonly Pair[], next: readonly Pair[], job: number): boolean {
  const valueIn = (list: readonly Pair[], key: string) =>
    list.find((pair) => pair.strValue === key)?.strValue2;
  const longer = next.length > current.length ? next : current;
  return longer.every(({ strValue: key }) => {
    const after = valueIn(next, key);
    if (after === undefined) return true;
    const before = [MagicManager.parseAttValue(valueIn(current, key) ?? 0, job)].flat();
    return [MagicManager.parseAttValue(after, job)]
      .flat()
      .every((value, i) => MyUtils.numFloatSub(value, before[i] ?? before[0]) > 0);
  });
}
