import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { EffectConst } from '../data/const/EffectConst';
import { Const } from '../data/const/jobs';
import { MsgType } from '../data/const/messages';
import { TASK_STATUS, TASK_TYPE } from '../data/const/tasks';
import { DialogName } from '../data/DialogName';
import { GlobalData } from '../data/player/GlobalData';
import type { TargetCmd, TaskRecord } from '../data/player/records';
import { input } from '../engine';
import { getLeftBagNum } from '../items/store';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { IdStrs, Int3StrMsg, IntStr2Msg, LoginRes4 } from '../net/proto/messages';
import { MapManager } from '../play/MapManager';
import { askToLeave } from '../play/travel';
import { AudioManager, SoundName } from '../settings/AudioManager';
import { CmdUtils } from '../ui/CmdUtils';
import { LayerManager } from '../ui/LayerManager';
import { MsgManager } from '../ui/messages/MsgManager';
import { SysOpenManager } from '../ui/opening/SysOpenManager';
import { PopManager } from '../ui/pop/PopManager';
import { getRewardItems, type Reward } from './rewards';
import { getTaskCmd, leadsOut, nextStep, npcRow } from './steps';
import { getTaskConditions, getTaskText } from './taskText';
import { isBeside, showAtNpc } from './visit';
import { beginAnew, gathersLoot, isWaiting, lookAgain, waitForLoot, waitNoMore } from './waiting';

type TaskRow = TaskRecord['config'];

const { TASK_STATE_ACCEPTED, TASK_STATE_COMPLETE, TASK_STATE_PASSED } = TASK_STATUS;
const { TASK_MAINLINE, TASK_BRANCH, TASK_CHUMO, TASK_ZHANLING } = TASK_TYPE;
/** Whoever has finished one of these may be doing something else, and might not notice. */
const NOT_LED_ON: readonly number[] = [TASK_BRANCH, TASK_CHUMO];

/** A row of `ErrorData`, and what helps. */
const BAG_FULL = 'e_item40';
const NO_ROOM = '背包已满，放不下任务奖励。\n回收或分解用不上的装备，就有空位了';

/** The progress of a task that only has a status. */
const UNCOUNTED = { intValue: -1, intValue2: 0 };

const me = () => GlobalData.playerData;
const events = EventCenter.instance;
const all = () => [...me().tasks.values()];
/** These are celebrated, and NPCs take them. */
const isStory = ({ type }: TaskRow) => type === TASK_MAINLINE || type === TASK_BRANCH;

/** To a window for which the player is not ready: he is told what he lacks. */
const isShut = (cmd: readonly unknown[] | null): boolean =>
  cmd?.[0] === 'open' && !SysOpenManager.instance.checkIsOpen(String(cmd[1]), cmd[2], true);

/**
 * The player's tasks as the server tells of them, in the order in which they came, and what is done for them. The main
 * line leads on by itself.
 */
export class TaskManager {
  /** The player has entered the game: from now on the main task may walk him about. */
  static autoStatus = false;
  /** The window that the main task has opened by itself. */
  static #window = '';
  /** What only the player can do: the step of the main task that was shown to him, how often, and the minutes since. */
  static #shown = { step: '', times: 0, minutes: 0 };
  /** The task that led the player last, and whether it did so by itself. */
  static #led = '';
  static #byItself = false;

  static readonly getTaskText = getTaskText;
  static readonly getTaskConditions = getTaskConditions;
  static readonly getTaskCmd = getTaskCmd;

  // ---- asking ----

  static getTaskConfigById(id: string): RowOf<'TaskData'> | null {
    return ConfigManager.getData(DataFileName.Task, id);
  }
  static getTaskById(id: string): TaskRecord | null {
    return me().tasks.get(id) ?? null;
  }
  static hasTask(id: string): boolean {
    return me().tasks.has(id);
  }
  static getTaskStatus(id: string): number | undefined {
    return me().tasks.get(id)?.status ?? (TaskManager.hasFinishTask(id) ? TASK_STATE_PASSED : undefined);
  }
  static hasFinishTask(id: string): boolean {
    return me().finishTaskList.has(id);
  }
  static removeFinishTask(id: string): void {
    me().finishTaskList.delete(id);
  }

  static getMainTask(): TaskRecord | null {
    return TaskManager.getAllTaskByType(TASK_MAINLINE).at(-1) ?? null;
  }
  static getMainTaskId(): string | null {
    return TaskManager.getTaskIdByType(TASK_MAINLINE);
  }
  static getTaskIdByType(type: TASK_TYPE): string | null {
    return TaskManager.getAllTaskByType(type).at(-1)?.id ?? null;
  }
  static hasTaskByType(type: TASK_TYPE): boolean {
    return TaskManager.getTaskIdByType(type) !== null;
  }
  static getAllTaskByType(type: TASK_TYPE, subType: number | null = null): TaskRecord[] {
    return all().filter(({ config }) => isOfType(config, type, subType));
  }
  static getAllFinishTaskByType(
    type: TASK_TYPE,
    subType: number | null = null,
    sortByQuality = false,
  ): RowOf<'TaskData'>[] {
    const rows = [...me().finishTaskList.keys()].flatMap((id) => TaskManager.getTaskConfigById(id) ?? []);
    const found = rows.filter((row) => isOfType(row, type, subType));
    return sortByQuality ? found.sort((a, b) => (a.quality ?? 0) - (b.quality ?? 0)) : found;
  }

  /** What it brings a player of that job, the own one unless told. */
  static getRewardItems(
    kinds: readonly string[] | null | undefined,
    pars: readonly (readonly string[])[] | null | undefined,
    job = 0,
  ): Reward[] {
    return getRewardItems(kinds, pars, job || me().job);
  }

  // ---- what the server says ----

  static initTask(login: LoginRes4 | null): void {
    const player = me();
    TaskManager.autoStatus = TaskManager.#byItself = false;
    TaskManager.#window = TaskManager.#led = '';
    TaskManager.#shown = { step: '', times: 0, minutes: 0 };
    beginAnew();
    player.finishTaskList = new Map(login?.finishTasks.map((id) => [id, true]));
    player.tasks = new Map(
      login?.acceptTasks.map(({ id, status, lasttime, list }) => {
        const count: number[] = list.map(() => 0);
        for (const { intValue: index, intValue2: done } of list) count[index] = done;
        const config = TaskManager.getTaskConfigById(id) ?? {};
        return [id, { id, config, status, limitTime: Number(lasttime), count }];
      }),
    );
  }

  /** After a lost line: what has been handed in, begun or done meanwhile counts as if it were told now. */
  static renewTasks({ finishTasks, acceptTasks }: LoginRes4): void {
    const before = me().finishTaskList;
    const after = new Set(finishTasks);
    for (const { id, config } of all()) {
      if (acceptTasks.some((task) => task.id === id)) continue;
      const isNew = after.has(id) && !before.has(id);
      if (!isNew) TaskManager.removeTaskById(id);
      else if (config.type === TASK_BRANCH) TaskManager.finishTaskCallBack({ id });
      else TaskManager.submitTaskCallBack({ id });
    }
    me().finishTaskList = new Map(finishTasks.map((id) => [id, true]));
    for (const { id, status, lasttime, list } of acceptTasks) {
      if (!TaskManager.hasTask(id)) {
        TaskManager.addTask({ strValue: id, intValue: status, strValue2: lasttime ? String(lasttime) : '' });
      }
      for (const { intValue, intValue2 } of list.length ? list : [UNCOUNTED])
        TaskManager.updateTask({ strValue: id, intValue, intValue2, intValue3: status });
    }
  }

  static addTask(news: IntStr2Msg): void {
    const { strValue: id, intValue: status } = news;
    const task = TaskManager.addTaskById(id, status, news);
    if (task?.config.type !== TASK_MAINLINE) return;
    SysOpenManager.instance.triggerByTask(id, TASK_STATE_ACCEPTED);
    TaskManager.beginAutoMainTask(task);
  }

  /** Null when its table does not know it. */
  static addTaskById(
    id: string,
    status: number = TASK_STATE_ACCEPTED,
    news: IntStr2Msg | null = null,
  ): TaskRecord | null {
    const config = TaskManager.getTaskConfigById(id);
    if (!config) return null;
    const task: TaskRecord = { id, config, status, count: [0] };
    if (news?.strValue2) {
      task.startTime = SvrTimeUtils.clientTime;
      task.limitTime = Number(news.strValue2);
    }
    me().tasks.set(id, task);
    events.emit(EventType.TASK_ADD, task, config);
    events.emit(EventType.FRESH_NPC_FLAG, config.relayNpcId, status);
    return task;
  }

  static updateTask({ strValue: id, intValue: index, intValue2: done, intValue3: status }: Int3StrMsg): void {
    const task = TaskManager.getTaskById(id);
    if (!task) return;
    const { config } = task;
    const statusChanged = task.status !== status;
    const progressed = index !== -1 && (task.count[index] ?? 0) !== done;
    task.status = status;
    if (index !== -1) task.count[index] = done;
    if (!statusChanged && !progressed) return;
    if (config.type === TASK_ZHANLING) events.emit(EventType.CHAO_JI_ZHANLING_TASK_REFRESH, id);
    else events.emit(EventType.TASK_CHANGE, task, statusChanged);
    if (statusChanged) events.emit(EventType.FRESH_NPC_FLAG, config.relayNpcId ?? '', status);
    if (statusChanged && status === TASK_STATE_COMPLETE && config.type === TASK_MAINLINE) {
      TaskManager.#closeWindow();
      beginAnew();
      // What he has just struck down leaves its things a moment later.
      if (/kill/i.test(config.finishCondition ?? '')) waitForLoot(() => TaskManager.beginAutoMainTask(task));
      else TaskManager.beginAutoMainTask(task);
    }
    if (statusChanged && status === TASK_STATE_COMPLETE && NOT_LED_ON.includes(config.type ?? 0))
      tellDone(config);
    // One herb leads to the next, but what is taken in passing leads nobody off his way.
    const isGathering = config.finishCondition === 'f_CollectItem' && status === TASK_STATE_ACCEPTED;
    if (progressed && isGathering && id === TaskManager.#led) TaskManager.doTaskAction(task);
  }

  /** The answer to a hand-in. */
  static submitTaskCallBack({ id }: Pick<IdStrs, 'id'>): void {
    if (id) me().finishTaskList.set(id, true);
    TaskManager.finishTask(id);
  }
  /** The same for branches, which may open systems. */
  static finishTaskCallBack({ id }: Pick<IdStrs, 'id'>): void {
    me().finishTaskList.set(id, true);
    SysOpenManager.instance.triggerByTask(id, TASK_STATE_PASSED);
    TaskManager.finishTask(id);
  }

  static finishTask(id: string): void {
    const task = TaskManager.getTaskById(id);
    if (!task) return;
    if (isStory(task.config)) {
      LayerManager.playEffect(EffectConst.TASK_FINISH, 1);
      AudioManager.playSound(SoundName.Reward);
      events.emit(EventType.SHOW_TOPBTN, true);
    }
    if (task.config.type === TASK_ZHANLING) {
      me().tasks.delete(id);
      me().finishTaskList.set(id, true);
      events.emit(EventType.CHAO_JI_ZHANLING_TASK_REFRESH, id);
    } else TaskManager.removeTaskById(id);
  }

  static removeTaskById(id: string): void {
    const task = TaskManager.getTaskById(id);
    if (!task) return;
    me().tasks.delete(id);
    const hasRow = task.config.id !== undefined;
    events.emit(EventType.TASK_REMOVE, task, ...(hasRow ? [task] : []));
    if (hasRow) events.emit(EventType.FRESH_NPC_FLAG, task.config.relayNpcId ?? '');
  }
  static removeTaskAcceptedByType(type: TASK_TYPE): void {
    const id = TaskManager.getTaskIdByType(type);
    if (id) TaskManager.removeTaskById(id);
  }
  static removeTaskByType(type: TASK_TYPE): void {
    events.emit(EventType.TASK_REMOVE_BY_TYPE, type);
  }

  // ---- doing it ----

  static commitTask({ id, config }: TaskRecord): void {
    if (config.type === TASK_BRANCH)
      NetClient.sendMsg(MsgId.C2S_237, { strValue: id, intValue: config.type });
    else NetClient.sendMsg(MsgId.C2S_232, { strValue: id });
  }

  /** It was not taken. What does not fit into the bag stays with whoever gives it, and the main line waits for room. */
  static refuseTask(code: number): void {
    if (MsgManager.errorCodeMap?.get(code)?.id !== BAG_FULL) return;
    const openBag = () => LayerManager.instance.showDlg(DialogName.BagDlg);
    const options = { okStr: '回收装备', cancelStr: '打开背包', showClose: true };
    PopManager.showPop(NO_ROOM, CmdUtils.openRecycleDlg, openBag, options);
    const main = TaskManager.getMainTask();
    if (main?.status !== TASK_STATE_COMPLETE) return;
    TaskManager.#wasShown(main);
    const room = getLeftBagNum();
    const look = () => {
      if (getLeftBagNum() > room) TaskManager.beginAutoMainTask(main, true);
      else lookAgain(look);
    };
    lookAgain(look);
  }

  /** To whoever takes the finished main task. */
  static getWayOn(): TargetCmd | null {
    const { config, status } = TaskManager.getMainTask() ?? {};
    const isDone = status === TASK_STATE_COMPLETE && config?.relayNpcId;
    return isDone ? { cmd: 'npc', pars: config!.relayNpcId } : null;
  }

  /** Where only the exit leads on, the player is asked first. */
  static doTaskAction(task: TaskRecord): void {
    const then = { cmd: 'taskid', pars: task.id };
    if (leadsOut(task)) askToLeave((mapId) => MapManager.getInstance().leaveMap(mapId, then));
    else TaskManager.#lead(task);
  }
  static #lead(task: TaskRecord): void {
    // What the player chooses meanwhile counts.
    waitNoMore();
    TaskManager.#led = task.id;
    TaskManager.#byItself = false;
    const cmd = nextStep(task);
    if (cmd?.[0] === 'committask') TaskManager.commitTask(task);
    else CmdUtils.doCmd(cmd);
    if (cmd?.[0] === 'open' && (LayerManager.instance.isOpened(String(cmd[1])) || isShut(cmd)))
      TaskManager.#wasShown(task);
  }

  static doTaskById(id: string): void {
    const task = TaskManager.getTaskById(id);
    if (task) TaskManager.doTaskAction(task);
  }

  /** Whoever takes the finished main task stands on this very map: then the level does not matter. */
  static checkTaskForceAuto({ config, status }: TaskRecord): boolean {
    if (config.type !== TASK_MAINLINE || status !== TASK_STATE_COMPLETE) return false;
    return npcRow(config.relayNpcId)?.mapId === me().curMapId;
  }

  /** Whoever was led to his foes is led to his reward, too. The main task goes its own way. */
  static goBack(task: TaskRecord): void {
    const look = () => {
      if (gathersLoot(look) || !me().isAutoFighting) return;
      if (LayerManager.instance.isReading()) lookAgain(look);
      else TaskManager.doTaskAction(task);
    };
    if (!NOT_LED_ON.includes(task.config.type ?? 0) || isWaiting()) return;
    beginAnew();
    waitForLoot(look);
  }

  /**
   * The player has stood still for a minute: the main line leads him on. Of what he has put off he is reminded ever more
   * rarely.
   */
  static remind(): void {
    const main = TaskManager.getMainTask();
    const shown = TaskManager.#shown;
    const isShown = main !== null && shown.step === TaskManager.#stepOf(main);
    if (!isShown || ++shown.minutes >= 2 ** (shown.times - 1)) TaskManager.beginAutoMainTask(main, true);
  }

  /** Leads the player on in the main line, when nothing speaks against it. `again`: also to what he has seen. */
  static beginAutoMainTask(task: TaskRecord | null = null, again = false): void {
    waitNoMore();
    const player = me();
    if (player.level >= Const.AUTO_TASK_LV && !(task && TaskManager.checkTaskForceAuto(task))) return;
    const look = () => TaskManager.beginAutoMainTask(TaskManager.getMainTask(), again);
    if (gathersLoot(look) || !TaskManager.autoStatus) return;
    const isFuBen = MapManager.getInstance().isFuBen();
    const main = task ?? TaskManager.getMainTask();
    if (!main) return;
    if (main.status !== TASK_STATE_COMPLETE && main.status !== TASK_STATE_ACCEPTED) return;
    if (!again && TaskManager.#shown.step === TaskManager.#stepOf(main)) return;
    const leaving = main.config.commitcmd1?.[0];
    if ((isFuBen && leaving && leaving !== 'leavemap') || leadsOut(main)) {
      // He leaves when he likes.
      if (main.status === TASK_STATE_COMPLETE) tellDone(main.config);
      if (again) TaskManager.#wasShown(main);
      return;
    }
    if (main.status === TASK_STATE_COMPLETE) TaskManager.#closeWindow();
    const [name, window = ''] = getTaskCmd(main) ?? [];
    const windows = LayerManager.instance;
    if (windows.isReading(name === 'open' ? window : '')) {
      lookAgain(look);
      return;
    }
    if (name === 'open') {
      // What has just been given is offered already.
      if (window === DialogName.BagDlg && windows.isOpened(DialogName.NewItemDlg)) return;
      if (!windows.isOpened(window)) TaskManager.#window = window;
    }
    TaskManager.#lead(main);
    TaskManager.#byItself = true;
  }

  /** Whoever leaves it undone has something else to do. */
  static #wasShown(task: TaskRecord): void {
    if (task.config.type !== TASK_MAINLINE) return;
    const step = TaskManager.#stepOf(task);
    const times = step === TaskManager.#shown.step ? TaskManager.#shown.times + 1 : 1;
    TaskManager.#shown = { step, times, minutes: 0 };
  }
  static #stepOf(task: TaskRecord): string {
    const step = nextStep(task);
    return [task.id, task.status, step, isShut(step)].join();
  }

  /** What the player has not opened he need not close; yet nothing closes under his hand. */
  static #closeWindow(): void {
    const name = TaskManager.#window;
    if (!name) return;
    const window = LayerManager.instance.getDialogByName(name);
    if (window && input.restsOn(window.node)) return;
    LayerManager.instance.closeDlg(name);
    TaskManager.#window = '';
  }

  // ---- before an NPC ----

  /** Hands a finished task in, or lets the NPC do what it can. */
  static checkNpcTask(npcId: string, cmd: TargetCmd | null = null): void {
    const finished = all().find(
      ({ config, status }) =>
        status === TASK_STATE_COMPLETE && config.relayNpcId === npcId && isStory(config),
    );
    if (finished) {
      const windows = LayerManager.instance;
      const show = () => {
        const isDone = TaskManager.getTaskStatus(finished.id) === TASK_STATE_COMPLETE;
        if (isDone) windows.showDlg(DialogName.TaskDlg, finished);
      };
      // Whoever was led here, and has opened a window on his way, reads it to the end.
      if (TaskManager.#byItself && windows.isReading(DialogName.TaskDlg)) windows.whenFree(show);
      else show();
      return;
    }
    const main = TaskManager.getMainTask();
    if (main && nextStep(main)?.join() === `npc,${npcId}`) TaskManager.#wasShown(main);
    const isDoneHunt = ({ config, status }: TaskRecord) =>
      config.type === TASK_CHUMO && status === TASK_STATE_COMPLETE && config.relayNpcId === npcId;
    if (all().some(isDoneHunt) && !TaskManager.getErrand(npcId)) {
      showAtNpc(npcId, DialogName.ChuMoRenWuDlg);
      return;
    }
    if (npcRow(npcId)) TaskManager.showNpcFun(npcRow(npcId)!, cmd);
  }

  /** What he says to whom a task leads, while the rest is left to the player; the main one comes first. */
  static getErrand(npcId: string): string {
    const tasks = [TaskManager.getMainTask(), ...all()];
    const errand = tasks.find(
      (task) =>
        task?.status === TASK_STATE_ACCEPTED &&
        isStory(task.config) &&
        !task.config.rmap &&
        task.config.docmd?.join() === `npc,${npcId}` &&
        task.config.other,
    );
    return errand?.config.other ?? '';
  }

  static showNpcFun({ id: npcId }: RowOf<'NpcData'>, cmd: TargetCmd | null): void {
    NetClient.ask(MsgId.C2S_22, { strValue: npcId }, ({ id, list }) => {
      // Whoever has gone on meanwhile has something else to do.
      if (id !== npcId || !isBeside(npcId)) return;
      for (const { strValue } of list) {
        const [name, param] = ConfigManager.getData(DataFileName.NpcFun, strValue)?.openName ?? [];
        if (!name) continue;
        if (!SysOpenManager.instance.checkIsOpen(name, param)) return;
        showAtNpc(npcId, name, { par1: param, par2: id, par3: cmd });
      }
    });
  }
}

function tellDone({ name }: TaskRow): void {
  AudioManager.playSound(SoundName.Reward);
  MsgManager.showMsg(`“${name}”完成，可以领赏了`, MsgType.CENTER_BOTTOM);
}

const isOfType = (row: TaskRow, type: number, subType: number | null) =>
  row.type === type && (subType === null || row.subType === subType);
