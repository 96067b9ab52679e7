/** Why a thing is of no more use to somebody. Cards of offers say so, and the sandbox's server refuses for the same reason. */
import { ConfigManager } from './config/ConfigManager';
import { DataFileName } from './config/DataFileName';
import type { RowOf } from './config/rows';
import { plainId } from './itemRows';
import { suitsJob } from './needs';
import { GlobalData } from './player/GlobalData';

type Thing = Pick<RowOf<'ItemData'>, 'useAttr' | 'foreverTimes' | 'type_str'>;

export const useless = {
  otherJob: '职业不符',
  usedUp: '使用次数已达上限',
  allOpen: '扩充已达上限',
  highest: '已达最高等级',
  owned: '已经拥有',
  over: '活动已经结束',
} as const;
export type Useless = keyof typeof useless;

const reasons: Readonly<Record<string, Useless>> = {
  M_KuoChong: 'allOpen',
  M_AddSkill: 'highest',
  M_AddExp: 'highest',
  M_TianJiaChengHao: 'owned',
  M_TianJiaShiZhuang: 'owned',
};
/** What only makes something grow. */
const MATERIALS = ['材料', '圣兽'];

export function whyUseless({ useAttr, foreverTimes, type_str }: Thing, isForJob: boolean): Useless {
  if (!isForJob) return 'otherJob';
  if (foreverTimes) return 'usedUp';
  return reasons[useAttr?.[0] ?? ''] ?? (MATERIALS.includes(type_str) ? 'highest' : 'over');
}

/** To the player himself, who can have no more of it. */
export function ownReason(id: string): string {
  const row = ConfigManager.getData(DataFileName.Item, plainId(id));
  return row ? useless[whyUseless(row, suitsJob(row, GlobalData.playerData))] : '';
}
