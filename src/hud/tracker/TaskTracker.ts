/*
 * Shows the player's tasks of the six listed types, the countdown of the current map and the ways
 * out of it. Task events and map entry rebuild the list from the tasks in GlobalData, and a server
 * reply starts or ends the countdown. onLoad prepares the list key, the timer and the hidden box
 * before it subscribes, then runs the map-entry step itself so that the view is filled without
 * waiting for an event.
 */
import { ConfigManager } from '../../data/config/ConfigManager';
import { TASK_TYPE } from '../../data/const/tasks';
import { GlobalData } from '../../data/player/GlobalData';
import type { TaskRecord } from '../../data/player/records';
import { Node } from '../../engine';
import { EventType } from '../../kit/EventType';
import { TimeDisplay } from '../../kit/TimeDisplay';
import { NetClient } from '../../net/NetClient';
import { MsgId } from '../../net/proto/MsgId';
import { MapManager } from '../../play/MapManager';
import { askToLeave } from '../../play/travel';
import { TaskManager } from '../../tasks/TaskManager';
import { BaseView } from '../../ui/BaseView';
import { List } from '../../ui/List';
import { TimerComp } from '../../ui/TimerComp';

const { TASK_MAINLINE, TASK_BRANCH, TASK_CHUMO, TASK_RICHANG, TASK_ZSBOSS, TASK_WEEK } = TASK_TYPE;
const shown: readonly unknown[] = [
  TASK_MAINLINE,
  TASK_BRANCH,
  TASK_CHUMO,
  TASK_RICHANG,
  TASK_ZSBOSS,
  TASK_WEEK,
];
/** Bosses on whose maps there is a way out beside the tasks. */
const BOSS_TAB = 4;

const isSpecial = () => MapManager.getInstance().mapCurCfg?.isSpecial === 1;

/** What both layouts have: the tasks, the time left on the map and the ways out of it. */
export class TaskTracker extends BaseView {
  readonly #ui = this.refs({ listTask: List, box_mapdjs: Node, timerComp: TimerComp, btnBaoShiExit: Node });

  override onLoad(): void {
    super.onLoad();
    const { listTask, box_mapdjs, timerComp } = this.#ui;
    listTask.keyOf = ({ id }: TaskRecord) => id;
    timerComp.init('{0}', '00:00:00', TimeDisplay.Display_2);
    box_mapdjs.active = false;
    this.hear(EventType.TASK_ADD, this.#list);
    this.hear(EventType.TASK_REMOVE, this.#list);
    // Status is the first sort key, so a change of it can move a task and needs the whole list
    // again; other changes redraw just that task.
    this.hear(EventType.TASK_CHANGE, (task, statusChanged) => {
      if (statusChanged) this.#list();
      else listTask.redraw(task);
    });
    // Going to the same map id again leaves the countdown running.
    this.hear(EventType.MAP_WILL_CHANGE, (mapId, lastMapId) => mapId !== lastMapId && this.#endCountdown());
    this.hear(EventType.MAP_ENTER, this.#enterMap);
    this.hearReply(MsgId.S2C_2141, (reply) => {
      if (reply.intValue2 === 1) {
        box_mapdjs.active = true;
        timerComp.startTimer(reply.intValue);
      } else this.#endCountdown();
    });
    this.#enterMap();
  }

  /** What a task says depends on the map. */
  #enterMap(): void {
    this.#list();
    this.#ui.btnBaoShiExit.active = this.hasExit(GlobalData.playerData.curMapId);
  }
  /**
   * Subclasses may decide otherwise. The configured id is turned into a string first, because the
   * comparison is strict.
   */
  protected hasExit(mapId: string): boolean {
    return ConfigManager.getGameBossGroupByType(BOSS_TAB).some((boss) => String(boss.mapId) === mapId);
  }

  #list(): void {
    const isHunting = TaskManager.hasTaskByType(TASK_CHUMO);
    const tasks = [...GlobalData.playerData.tasks.values()].filter(
      ({ config }) => shown.includes(config.type) && !(config.id === 'chumo' && isHunting),
    );
    // Those that can be handed in come first; those without a place of their own come last.
    const place = ({ config }: TaskRecord) => config.order || Number.MAX_SAFE_INTEGER;
    // Sorting works on the filtered copy, not on the player's own tasks. With status/order pairs
    // 0/1, 1/0 and 1/5 the result is 1/5, 1/0, 0/1, as an order of 0 counts as the largest number.
    this.#ui.listTask.setData(tasks.sort((a, b) => b.status - a.status || place(a) - place(b)));
  }

  #endCountdown(): void {
    this.#ui.box_mapdjs.active = false;
    this.#ui.timerComp.clear();
  }

  /** The exit beside the countdown. */
  onLeave(): void {
    askToLeave((mapId) => {
      if (isSpecial()) MapManager.getInstance().leaveMap(mapId);
      else NetClient.sendMsg(MsgId.C2S_181);
      // Inside the callback, so the countdown stays as it is until the leaving is really carried
      // out.
      this.#endCountdown();
    });
  }
  onLeaveBoss(): void {
    askToLeave();
  }
}
