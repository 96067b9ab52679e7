/*
 * Turns the opening and closing of windows into guides. When a window opens, the table rows
 * triggered by it are tested against level and conditions, and the steps of those that pass go to
 * GuideComp. When it closes, the steps of its rows are removed. `init` calls `destroy` first, so
 * calling it again does not leave two sets of listeners, and offers and nudges start and stop
 * along with them.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { GlobalData } from '../data/player/GlobalData';
import { EventProxy } from '../kit/EventProxy';
import { EventType } from '../kit/EventType';
import { TaskManager } from '../tasks/TaskManager';
import { LayerManager } from '../ui/LayerManager';
import { GuideComp } from './GuideComp';
import { startNudges, stopNudges } from './nudge';
import { handlePlayerHunHuanChanged, startOffers, stopOffers } from './offers';

type GuideRow = RowOf<'GuideData'>;

const Trigger = { openDlg: 2 } as const;
const Check = { taskState: 2, panelState: 5 } as const;
const Action = { showArrow: 1 } as const;
const Panel = { open: 1, closed: 2 } as const;

/** Shows the player what to press, when the tables say so. */
export class GuideManager {
  /**
   * These work as plain functions because GuideComp's static methods name their class instead of
   * using `this`.
   */
  static readonly showGuide = GuideComp.showGuide;
  static readonly removeGuide = GuideComp.removeGuide;
  static readonly checkGuideIsShow = GuideComp.checkGuideIsShow;
  static readonly handlePlayerHunHuanChanged = handlePlayerHunHuanChanged;
  static #events: EventProxy | null = null;

  static init(): void {
    GuideManager.destroy();
    GuideManager.#events = EventProxy.create(null);
    GuideManager.#events.addEvent(EventType.OPEN_DIALOG, GuideManager.handleShowDlg);
    GuideManager.#events.addEvent(EventType.CLOSE_DIALOG, GuideManager.handleClosedDlg);
    startOffers();
    startNudges();
  }
  static destroy(): void {
    GuideManager.#events?.removeAllEventListeners();
    GuideManager.#events = null;
    stopOffers();
    stopNudges();
  }

  static handleShowDlg(this: void, windowName: string): void {
    // Order matters: a group whose guide is running keeps it, so of two rows with steps in one
    // group the earlier wins.
    for (const row of rowsOf(windowName)) {
      if (mayShow(row)) for (const step of stepsOf(row)) GuideComp.showGuide(step);
    }
  }

  /** What is said of a window ends with it, also when it points at another one by now. */
  static handleClosedDlg(this: void, windowName: string): void {
    // The conditions are not tested again, since level or tasks may have changed while the window
    // was open. Removing a step that was never shown does no harm.
    for (const step of rowsOf(windowName).flatMap(stepsOf)) GuideComp.removeGuide(step);
  }
}

const rowsOf = (windowName: string): GuideRow[] =>
  inTurn().filter(({ trigger }) =>
    trigger?.some(([kind, value]) => Number(kind) === Trigger.openDlg && value === windowName),
  );

/** Whole numbers first, by their size, then the others in the order of the table: just as an object keeps its keys. */
const inTurn = (): GuideRow[] =>
  Object.values(
    Object.fromEntries((ConfigManager.getAllData(DataFileName.GuideData) ?? []).map((row) => [row.id, row])),
  );

function mayShow({ minLv, maxLv, checkGroup }: GuideRow): boolean {
  const { level } = GlobalData.playerData;
  // A missing limit is replaced by the player's own level and so always holds. Both limits are
  // inclusive: with `minLv` 50, level 49 fails and 50 passes.
  if (level < (minLv ?? level) || level > (maxLv ?? level)) return false;
  // Groups are alternatives, but within one group every condition must hold.
  return !checkGroup || checkGroup.some((group) => group.every(passes));
}

/** What is not tested here passes. */
function passes([kind, value = '']: readonly string[]): boolean {
  // `T1#1` asks for state 1 of task `T1`, and `StorageDlg#2` asks that this window be closed.
  const [id, state] = value.split('#') as [string, string?];
  if (Number(kind) === Check.taskState) return TaskManager.getTaskStatus(id) === Number(state);
  if (Number(kind) !== Check.panelState) return true;
  const isOpen = LayerManager.instance.isOpened(id);
  // 1 asks for an open window and 2 for a closed one; any other state passes.
  return Number(state) === Panel.open ? isOpen : Number(state) !== Panel.closed || !isOpen;
}

/**
 * The pair `1,first` yields the step `first`; other kinds of action yield nothing.
 */
const stepsOf = ({ doThing }: GuideRow): string[] =>
  (doThing ?? []).flatMap(([kind, id = '']) => (Number(kind) === Action.showArrow ? id : []));
