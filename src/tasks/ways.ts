/** Links of tasks: to what is to be fought or gathered, wherever it lives. */
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { ThingType } from '../data/const/ThingConst';
import { TASK_STATUS } from '../data/const/tasks';
import { GlobalData } from '../data/player/GlobalData';
import type { TaskRecord } from '../data/player/records';
import { TimeManager } from '../kit/TimeManager';
import { AIManager } from '../play/AIManager';
import { MapManager } from '../play/MapManager';
import { PlayerControl } from '../play/PlayerControl';
import { fromMe, nearest, seek, walk } from '../play/prey';
import type { ThingBase } from '../world/things/ThingBase';
import { ThingManager } from '../world/things/ThingManager';
import { TaskManager } from './TaskManager';
import { waitsForLoot } from './waiting';

const control = () => PlayerControl.getInstance();

const { TASK_STATE_ACCEPTED, TASK_STATE_COMPLETE } = TASK_STATUS;

/** All that count for a task. */
const preyOf = ({ config: { finishCondition, finishConditionPars, resIds } }: TaskRecord) =>
  (finishCondition === 'killMons' ? finishConditionPars?.slice(0, 1) : resIds) ?? [];
/** The task that asks for this monster, or has done so. */
const taskFor = (monsterId: string, status: number = TASK_STATE_ACCEPTED) =>
  [...GlobalData.playerData.tasks.values()].find(
    (task) => task.status === status && preyOf(task).includes(monsterId),
  );

/** Part of automatic fighting: while none of those that are wanted is in view, others are fought only if they strike him. */
export function hunt(): boolean {
  if (waitsForLoot()) return true;
  const data = GlobalData.playerData;
  const { preyId } = data;
  if (!preyId) return false;
  const task = taskFor(preyId);
  if (!task) {
    data.preyId = '';
    const done = taskFor(preyId, TASK_STATE_COMPLETE);
    if (done) TaskManager.goBack(done);
    return waitsForLoot();
  }
  const prey = nearest(preyOf(task));
  if (prey) {
    control().doThingClick(prey, false);
    return false;
  }
  // The next one comes to where they live.
  const attacker = seek(preyId) ? null : AIManager.getInstance().attacker;
  if (attacker) AIManager.turnTo(attacker);
  return !attacker;
}

function nearestPlant(id: string): ThingBase | undefined {
  const plants: ThingBase[] = ThingManager.instance.getThingByType(ThingType.THING_COLLECT);
  return plants
    .filter((plant) => plant.getData().getString(NET_ATT.net_template_id) === id)
    .sort((a, b) => fromMe(a.getLogicPos()) - fromMe(b.getLogicPos()))[0];
}

const isWanted = (plantId: string) =>
  [...GlobalData.playerData.tasks.values()].some(
    ({ config, status }) =>
      status === TASK_STATE_ACCEPTED &&
      config.finishCondition === 'f_CollectItem' &&
      config.finishConditionPars?.[0] === plantId,
  );

/** Seconds between two looks after the plant. */
const LOOK = 1;
let timer = 0;
let wasStruck = false;

/** Others may have been faster, or the next one has grown. Whoever has turned to something else is left to it. */
function look(id: string, plantId = ''): void {
  timer = 0;
  const { moveToNearAttack, attackTargetId } = GlobalData.playerData;
  const player = ThingManager.instance.playerThing;
  const isFighting = wasStruck && (attackTargetId || !(player?.isIdle || player?.isMoving));
  if (moveToNearAttack || isFighting || control().isGathering) lookLater(id, plantId);
  else if ((wasStruck || !ThingManager.instance.getThingBase(plantId)) && player?.isIdle && isWanted(id))
    taskWays.collect(id);
}
function lookLater(id: string, plantId?: string): void {
  timer = TimeManager.doOnce(() => look(id, plantId), LOOK);
}

/** A blow has broken it off: whoever was led there strikes back, and then goes on. */
export function resist(): void {
  if (!timer) return;
  wasStruck = true;
  const enemy = MapManager.getInstance().getNearEnemy();
  if (enemy) control().doThingClick(enemy);
}

export const taskWays = {
  monster(monsterId: string | number) {
    const id = String(monsterId);
    const prey = nearest([id]);
    if (!prey && seek(id)) return;
    control().stopAutoMove();
    if (prey) control().doThingClick(prey);
    control().startAutoFight();
    GlobalData.playerData.preyId = taskFor(id) ? id : '';
  },

  collect(plantId: string | number) {
    TimeManager.clearTimer(timer);
    timer = 0;
    wasStruck = false;
    const id = String(plantId);
    const plant = nearestPlant(id);
    if (plant) {
      control().stopMoveAndFight();
      control().doThingClick(plant);
    } else {
      const row = ConfigManager.getData(DataFileName.CollectData, id);
      if (!row || walk(row.mapId, row.mapPoints, { cmd: 'collect', pars: id })) return;
    }
    lookLater(id, plant?.id);
  },
};
