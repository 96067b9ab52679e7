/** Whoever is new and stands about is shown where the story goes on. */
import { GlobalData } from '../data/player/GlobalData';
import { TimeManager } from '../kit/TimeManager';
import { SkillControl } from '../skills/SkillControl';
import { TaskManager } from '../tasks/TaskManager';
import { LayerManager } from '../ui/LayerManager';
import { DialogLayer } from '../ui/windowConst';
import { ThingManager } from '../world/things/ThingManager';
import { GuideComp } from './GuideComp';

/** At the main task in the tracker, for each layout. */
const STEPS = ['next', 'next_m'];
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
    if (++looks === PATIENCE) for (const step of STEPS) GuideComp.showGuide(step);
    return;
  }
  if (looks >= PATIENCE) for (const step of STEPS) GuideComp.removeGuide(step);
  looks = 0;
}
