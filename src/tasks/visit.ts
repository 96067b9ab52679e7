import { TimeManager } from '../kit/TimeManager';
import { fromMe } from '../play/prey';
import { LayerManager } from '../ui/LayerManager';
import { ThingManager } from '../world/things/ThingManager';

/** Cells from which one can talk to him. */
const TALK = 4;
/** Seconds between two looks whether the player is still there. */
const LOOK = 0.5;

export function isBeside(npcId: string): boolean {
  const npc = ThingManager.instance.getThing(npcId);
  return npc !== null && fromMe(npc.getLogicPos()) <= TALK;
}

/** Opens a window of an NPC: it closes when the player leaves him, unless it was opened anew from elsewhere. */
export function showAtNpc(npcId: string, name: string, params: unknown = null): void {
  const windows = LayerManager.instance;
  windows.showDlg(name, params);
  if (!isBeside(npcId)) return;
  const timer = TimeManager.doLoop(() => {
    const isHis = windows.isOpened(name) && windows.getDlgInfo(name)!.openParams === params;
    if (isHis && isBeside(npcId)) return;
    TimeManager.clearTimer(timer);
    if (isHis) windows.closeDlg(name);
  }, LOOK);
}
