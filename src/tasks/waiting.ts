/** Whatever leads the player on waits until his loot is taken, and while he reads. */
import { TimeManager } from '../kit/TimeManager';
import { PickManager } from '../play/PickManager';

/** Seconds between two looks whether it can go on, and how often it looks for drops: some cannot be had. */
const CHECK = 1;
const LOOT_LOOKS = 20;

let timer = 0;
let looks = 0;

export function lookAgain(look: () => void): void {
  waitNoMore();
  timer = TimeManager.doOnce(() => {
    timer = 0;
    look();
  }, CHECK);
}
export function waitNoMore(): void {
  TimeManager.clearTimer(timer);
  timer = 0;
}
export const isWaiting = (): boolean => timer !== 0;

/** What has just been struck down leaves its things a moment later. */
export function waitForLoot(look: () => void): void {
  looks++;
  lookAgain(look);
}
/** Another task, or another step: it has not looked for anything yet. */
export function beginAnew(): void {
  waitNoMore();
  looks = 0;
}
/** True while something of his lies there: it looks again in a moment. */
export function gathersLoot(look: () => void): boolean {
  const gathers = PickManager.isNeedPickItem(true) && looks < LOOT_LOOKS;
  if (gathers) waitForLoot(look);
  else looks = 0;
  return gathers;
}
/** It goes on as soon as nothing lies there any more. */
export const waitsForLoot = (): boolean => isWaiting() && looks > 0;
