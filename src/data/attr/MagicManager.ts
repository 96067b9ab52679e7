import { MyLog } from '../../kit/MyLog';
import { MyUtils } from '../../kit/MyUtils';
import { ConfigManager } from '../config/ConfigManager';
import { DataFileName } from '../config/DataFileName';
import { COLOR_CONST } from '../const/colours';
import { Magic_Attack_IDS } from '../const/jobs';
import { GlobalData } from '../player/GlobalData';

/**
 * As the tables give it: a number, a range ("10,20" or two numbers), one of these for each job ("5#8#11" or a
 * list of three).
 */
export type MagicValue = number | string | readonly MagicValue[];
type Range = readonly [number, number];

interface MagicTextOptions {
  /** Stands between name and value. */
  readonly join?: string;
  /** Name and value apart. */
  readonly split?: boolean;
  readonly onlyvalue?: boolean;
  /** Colours of the markup in place of the attribute's own. */
  readonly color?: string;
  readonly value_color?: string;
}

interface MagicChange {
  readonly name: string;
  readonly value: string;
  /** What the second set has more; none where it does not give the attribute. */
  readonly change?: string;
  readonly sysColor: string | null;
}

type Keys = readonly string[] | null | undefined;
type MagicValues = readonly MagicValue[] | null | undefined;

const ownJob = () => GlobalData.playerData.job;

/** Names, colours and values of the attributes that equipment and growth grant. */
export class MagicManager {
  /** Never shown. */
  static readonly noShowAttIds: readonly string[] = ['mDefenseValue', 'dsJianShangRate', 'dsZengShangRate'];
  /** The attack of each job; players see that of their own. */
  static readonly jobAttIds = Magic_Attack_IDS;

  static getMagicCfgById(key: string) {
    return ConfigManager.getData(DataFileName.ItemAttData, key);
  }

  static getMagicNameById(key: string, job = ownJob()): string | null {
    const name: string | undefined = MagicManager.getMagicCfgById(key)?.name;
    if (name === undefined) {
      MyLog.log('未知属性', key);
      return null;
    }
    return name.includes('#') ? (name.split('#')[job] ?? '') : name;
  }

  static getMagicColorById(key: string): string {
    return MagicManager.getMagicCfgById(key)?.sysColor || COLOR_CONST.WHITE;
  }

  static isShowMagicId(key: string, job = ownJob()): boolean {
    if (MagicManager.noShowAttIds.includes(key)) return false;
    return !MagicManager.jobAttIds.includes(key) || MagicManager.jobAttIds[job] === key;
  }

  static parseAttValue(value: MagicValue, job = 0): number | Range {
    let part = value;
    if (typeof part === 'string' && part.includes('#')) part = part.split('#')[job] ?? '';
    if (Array.isArray(part) && part.length === 3) part = part[job] as MagicValue;
    if (typeof part === 'number') return part;
    if (typeof part !== 'string')
      return part.length === 2 ? [Number(part[0]), Number(part[1])] : Number(part[0]);
    const [first, second] = part.split(',');
    return second === undefined ? Number(first) : [Number(first), Number(second)];
  }

  /** The pairs that the player may see. */
  static getNewMagicsAndPars(keys: Keys, values: MagicValues): [string[], MagicValue[]] {
    const shown = (keys ?? []).flatMap((key, i) =>
      MagicManager.isShowMagicId(key) ? [[key, values?.[i] ?? 0] as const] : [],
    );
    return [shown.map(([key]) => key), shown.map(([, value]) => value)];
  }

  /** The attribute as a line of markup, or in the form that the options ask for; empty when it is not shown. */
  static getMagicAttrTxt(
    key: string,
    value: MagicValue,
    job: number | undefined,
    plain: boolean | undefined,
    options: MagicTextOptions & { readonly split: true },
  ): [name: string, value: string];
  static getMagicAttrTxt(
    key: string,
    value: MagicValue,
    job?: number,
    plain?: boolean,
    options?: MagicTextOptions,
  ): string;
  static getMagicAttrTxt(
    key: string,
    value: MagicValue,
    job = ownJob(),
    plain = false,
    options: MagicTextOptions = {},
  ): string | [string, string] {
    const { join, split, onlyvalue } = options;
    const row = MagicManager.getMagicCfgById(key);
    if (!row) {
      MyLog.log(`wupinShuxing表里没有配置${key}`);
      return split ? [`没有配置${key}`, ''] : `没有配置${key}`;
    }
    if (!MagicManager.isShowMagicId(key)) return split ? ['', ''] : '';

    const name = MagicManager.getMagicNameById(key, job)!;
    const text = valueText(key, MagicManager.parseAttValue(value, job));
    if (join !== undefined) return name + join + text;
    if (split) return [name, text];
    if (onlyvalue) return text;
    if (plain) return `${name}:${text}`;
    const colour = MagicManager.getMagicColorById(key);
    const { color = colour, value_color = colour } = options;
    return `<color=${color}>${name}：</color><color=${value_color}>${text}</color>`;
  }

  /** An attribute set beside another one, such as the next level's: what it gives, and what the other adds. */
  static getCompareMagicAttr(
    keys: Keys,
    values: MagicValues,
    keys2?: Keys,
    values2?: MagicValues,
  ): MagicChange[] {
    const first = shownValues(keys, values);
    const second = shownValues(keys2, values2);
    if (second.size > first.size) MyLog.log('the second attribute set is the larger one');
    return [...(second.size > first.size ? second : first).keys()].map((key) => {
      const row = MagicManager.getMagicCfgById(key);
      const entry = {
        name: row ? MagicManager.getMagicNameById(key)! : `没有配置${key}`,
        sysColor: row?.sysColor || null,
      };
      const next = second.get(key);
      const now = first.get(key) ?? (Array.isArray(next) ? ([0, 0] as const) : 0);
      const value = valueText(key, now);
      return next ? { ...entry, value, change: valueText(key, minus(next, now)) } : { ...entry, value };
    });
  }
}

function shownValues(keys: Keys, values: MagicValues): Map<string, number | Range> {
  const [shown, pars] = MagicManager.getNewMagicsAndPars(keys, values);
  return new Map(shown.map((key, i) => [key, MagicManager.parseAttValue(pars[i]!, ownJob())]));
}

const rangeOf = (value: number | Range): Range => (typeof value === 'number' ? [value, value] : value);

function minus(a: number | Range, b: number | Range): number | Range {
  if (typeof a === 'number' && typeof b === 'number') return MyUtils.numFloatSub(a, b);
  const [low, high] = rangeOf(a);
  const [low2, high2] = rangeOf(b);
  return [MyUtils.numFloatSub(low, low2), MyUtils.numFloatSub(high, high2)];
}

/** Rates are kept as fractions and shown in per cent. */
function valueText(key: string, value: number | Range): string {
  const percent = MagicManager.getMagicCfgById(key)?.isPercent === 1;
  const shown = (number: number) => (percent ? `${MyUtils.numAccMul(number, 100)}%` : String(number));
  return typeof value === 'number' ? shown(value) : value.map(shown).join('-');
}
