/** What a task asks for next, as a link, and where that leads. */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { TASK_STATUS } from '../data/const/tasks';
import { GlobalData } from '../data/player/GlobalData';
import type { TaskRecord } from '../data/player/records';
import { isShutIn } from '../play/travel';

const { TASK_STATE_CAN_ACCEPT, TASK_STATE_ACCEPTED, TASK_STATE_COMPLETE } = TASK_STATUS;

export const npcRow = (id: string | undefined) => (id ? ConfigManager.getData(DataFileName.Npc, id) : null);
const curMapId = () => GlobalData.playerData.curMapId;

/** The link that leads on; null for none. */
export function getTaskCmd({ config: row, status }: TaskRecord): readonly string[] | null {
  const { taskQuickWay, relayNpcId, finishCondition, finishConditionPars } = row;
  if (taskQuickWay && status !== TASK_STATE_COMPLETE && status !== TASK_STATE_CAN_ACCEPT) return null;
  if (status === TASK_STATE_COMPLETE) {
    return row.commitcmd?.length ? row.commitcmd : relayNpcId ? ['npc', relayNpcId] : null;
  }
  const cmd = row.rmap && row.rmap === curMapId() ? row.docmd1 : row.docmd;
  if (cmd?.length) return cmd;
  const way = { killMons: 'monster', f_CollectItem: 'collect' }[finishCondition ?? ''];
  return way ? [way, finishConditionPars?.[0] ?? ''] : null;
}

export function nextStep(task: TaskRecord): readonly unknown[] | null {
  const cmd = getTaskCmd(task);
  return toFoe(task, cmd) ?? cmd;
}

/** Whoever was sent elsewhere for his foe is led before it, once they are on the same map, and strikes himself. */
function toFoe({ config, status }: TaskRecord, cmd: readonly string[] | null): readonly unknown[] | null {
  const isWanted = status === TASK_STATE_ACCEPTED && config.finishCondition === 'killMons';
  if (!isWanted || !cmd || cmd[0] === 'monster') return null;
  const foe = ConfigManager.getData(DataFileName.MonsterData, config.finishConditionPars?.[0] ?? '');
  const cell = foe?.referPoints?.[0];
  const isHere = foe?.mapId === curMapId() && npcRow(cmd[1])?.mapId !== curMapId();
  return cell && isHere ? ['goto', [foe.mapId, ...cell]] : null;
}
/** Only the exit of this map leads there. */
export const leadsOut = (task: TaskRecord): boolean => isShutIn(mapOf(nextStep(task) ?? []));

/** To which a link leads; none for those that open windows. */
function mapOf([name, goal]: readonly unknown[]): string | undefined {
  if (name === 'npc') return npcRow(String(goal))?.mapId;
  if (name === 'monster') return ConfigManager.getData(DataFileName.MonsterData, String(goal))?.mapId;
  if (name === 'collect') return ConfigManager.getData(DataFileName.CollectData, String(goal))?.mapId;
  return name === 'goto' && Array.isArray(goal) ? String(goal[0]) : undefined;
}
