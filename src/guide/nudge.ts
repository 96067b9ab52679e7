/** Whoever is new and stands about is shown where the story goes on, or what to do until he may go there. */
import { TASK_STATUS } from '../data/const/tasks';
import { GlobalData } from '../data/player/GlobalData';
import type { TaskRecord } from '../data/player/records';
import { TimeManager } from '../kit/TimeManager';
import { SkillControl } from '../skills/SkillControl';
import { mapEntry } from '../tasks/mapEntry';
import { TaskManager } from '../tasks/TaskManager';
import { LayerManager } from '../ui/LayerManager';
import { DialogLayer } from '../ui/windowConst';
import { ThingManager } from '../world/things/ThingManager';
import { GuideComp } from './GuideComp';

/** At the main task in the tracker, for each layout. */
const STORY = ['next', 'next_m'];
/** At the hunts of the day there. */
const HUNTS = ['hunt', 'hunt_m'];
const NEWCOMER = 30;
/** Seconds between two looks, and how many in a row find him standing. */
const LOOK = 1;
const PATIENCE = 10;

let timer = 0;
let looks = 0;

export function startNudges(): void {
  stopNudges();
  timer = TimeManager.doLoop(look, LOOK);
}

export function stopNudges(): void {
  TimeManager.clearTimer(timer);
  timer = looks = 0;
}

function look(): void {
  const windows = LayerManager.instance;
  const { level, isAutoFighting, isAutoMoving, targetId } = GlobalData.playerData;
  const task = level <= NEWCOMER ? TaskManager.getMainTask() : null;
  const isBusy = isAutoFighting || isAutoMoving || SkillControl.checkCanAttack(targetId);
  // A window has buttons of its own.
  const isAsked = [...windows.dlgList.values()].some(({ level }) => level !== DialogLayer.Bottom);
  const stands = ThingManager.instance.playerThing?.isIdle && !isBusy && !isAsked;
  if (task && stands && TaskManager.getTaskCmd(task)) {
    if (++looks === PATIENCE) for (const step of isHeldUp(task) ? HUNTS : STORY) GuideComp.showGuide(step);
    return;
  }
  if (looks >= PATIENCE) for (const step of [...STORY, ...HUNTS]) GuideComp.removeGuide(step);
  looks = 0;
}

/** It leads to a map that he may not enter yet. */
function isHeldUp({ config, status }: TaskRecord): boolean {
  const isToEnter = status === TASK_STATUS.TASK_STATE_ACCEPTED && config.finishCondition === 'f_IntoMap';
  return isToEnter && !mapEntry(config.finishConditionPars?.[0] ?? '').isOpen;
}
