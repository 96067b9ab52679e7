/** What trackers and dialogs say of a task. */

import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { TASK_STATUS, TASK_TYPE } from '../data/const/tasks';
import { mapRow } from '../data/mapRow';
import { GlobalData } from '../data/player/GlobalData';
import type { TaskRecord } from '../data/player/records';
import { format } from '../kit/format';

type TaskRow = TaskRecord['config'];
type Value = string | number;
/** By condition; most tasks have only one. */
type Progress = number | readonly number[];

/** Tables hold numbers as texts, and "%d" takes only numbers. */
const value = (text: string | undefined, otherwise: Value = ''): Value =>
  text && !Number.isNaN(Number(text)) ? Number(text) : text || otherwise;

/**
 * Without a row the id itself is shown, so a gap in the tables stays visible in the text.
 */
const monster = (id = '') => ConfigManager.getMonsterData(id)?.name ?? id;
const map = (id = '') => mapRow(id)?.name ?? id;

type Condition = (done: Value, pars: readonly string[]) => Value[];
const ofFirst: Condition = (done, [need]) => [done, value(need)];
/**
 * The trailing 0 fills a third place if the text has one; getTaskText cuts off what it has no
 * place for.
 */
const ofSecond: Condition = (done, [, need]) => [done, value(need, 1), 0];
const once: Condition = (done) => [done, 1, 0];

/** What fills the places of a text, by `finishCondition`. */
const conditions: Readonly<Record<string, Condition>> = {
  killMons: (done, [id, need]) => [monster(id), done, value(need)],
  // The first parameter is the plant's id, which ways.ts compares; the name shown comes from the
  // fourth, looked up among the monsters.
  f_CollectItem: (done, [, need, , id]) => [monster(id), done, value(need)],
  f_IntoMap: (done, [, id]) => [map(id), done, value(id)],
  addCompleteCount: ofFirst,
  killMonsterSubType: ofFirst,
  killMonsterSubType2: ofFirst,
  killSpecialTypeMonster_3: ofFirst,
  killSpecialTypeMonster_2: ofFirst,
  KillMonsterType2: ofFirst,
  F_FinishTypeTask: ofFirst,
  checkPutOnEquip: ofFirst,
  checkGoldDuiHuanCount: ofFirst,
  f_EquipJieLingCount: (done, [, , need]) => [done, value(need)],
  xsBossTask: (done, [, need]) => [done, value(need, 0)],
  f_FinishJnBossTask: ofSecond,
  f_SumRecycle: ofSecond,
  f_KillKuFuMonster: ofSecond,
  f_PutOnEquipNum: ofSecond,
  f_KillBossAnyMonster: once,
  f_TalentGemJh: once,
  checkBangPai: once,
  // The first parameter is not counted: four of them ask for 3, and none at all for 1.
  f_FinishTaskAllNum: (done, pars) => [done, pars.length ? pars.length - 1 : 1, 0],
  // 'a#b#c' asks for 3 parts.
  f_RingPutOnEquip: (done, [, parts]) => [done, parts ? parts.split('#').length : 1, 0],
  // Counts down: with 5 needed and 2 done, the text gets 3.
  f_KuafuBaGuaCount: (done, [need]) => [Number(need) - Number(done), 0],
};

export function getTaskConditions(done: Value, kind = '', pars: readonly string[] | null = null): Value[] {
  // hasOwn keeps an inherited name such as 'constructor' from passing for a condition; whatever is
  // not listed takes its first parameter as the need, or 0 without one.
  const known = Object.hasOwn(conditions, kind) ? conditions[kind]! : null;
  return known ? known(done, pars ?? []) : [done, value(pars?.[0], 0), 0];
}

const silent: readonly unknown[] = [TASK_TYPE.TASK_RECYCLE, TASK_TYPE.TASK_EVERYDAY, TASK_TYPE.TASK_ESCORT];
/** Its text holds signs of its own. */
const UNFILLED = 'Tkbzl';

/** Status -1 stands for a task that the player does not have. */
export function getTaskText(row: TaskRow, status?: number, progress: Progress = 0): string {
  const { id, type, rmap, relayNpcId, name = '' } = row;
  if (silent.includes(type) || status === TASK_STATUS.TASK_STATE_CAN_ACCEPT) return '';
  const isThere = !!rmap && rmap === GlobalData.playerData.curMapId;
  if (status === TASK_STATUS.TASK_STATE_COMPLETE) {
    const text = (isThere ? row.other2 : row.completeDesc) || name;
    // Only a text with a place gets the NPC's name, or his id if he has no row.
    if (!relayNpcId || !text.includes('%')) return text;
    return format(text, ConfigManager.getData(DataFileName.Npc, relayNpcId)?.name ?? relayNpcId);
  }
  const text = (isThere ? row.other : row.desc) ?? '';
  if (id === UNFILLED) return text;
  const list = [progress].flat();
  // Several counts become one text, so [1, 0, 2] fills a single place as '1,0,2'; an empty list
  // counts as 0.
  const done = list.length > 1 ? list.join(',') : (list[0] ?? 0);
  // '%d/%d' splits into three pieces and so has two places; surplus values are cut off before
  // format sees them.
  const places = text.split('%').length - 1;
  return format(
    text,
    ...getTaskConditions(done, row.finishCondition, row.finishConditionPars).slice(0, places),
  );
}
