import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { GlobalData } from '../data/player/GlobalData';
import type { TaskRecord } from '../data/player/records';
import { Label, Node, RichText, Sprite } from '../engine';
import { EventType } from '../kit/EventType';
import { TimeDisplay } from '../kit/TimeDisplay';
import { BaseDialog } from '../ui/BaseDialog';
import { List } from '../ui/List';
import { TimerComp } from '../ui/TimerComp';
import { FACE_ROOM, showSpeaker } from './speakers';
import { TaskManager } from './TaskManager';

/** How wide the words are where no face stands beside them. */
export const WORDS = 480;
/** Milliseconds until a task is handed in without a click, and what each sign takes to be read. */
const PATIENCE = 6000;
const SIGN = 200;

/** Hands a finished task in. However else it closes, the player keeps the task. */
export class TaskDlg extends BaseDialog<TaskRecord> {
  override mapChange2Close = true;
  readonly #ui = this.refs({
    txtNpc: Label,
    txtTarget: RichText,
    face: Sprite,
    seat: [Node],
    reward: Node,
    goods: List,
    time: TimerComp,
  });
  #task: TaskRecord | null = null;

  override onLoad(): void {
    super.onLoad();
    this.#ui.time.init('{0}秒后自动领取', '', TimeDisplay.Display_9, null, () => this.onGet());
    this.hear(EventType.TASK_REMOVE, ({ id }) => id === this.#task?.id && this.onClickCloseBtn());
  }

  override refresh(task: TaskRecord): void {
    this.#task = task;
    const { config, status } = task;
    const { txtNpc, txtTarget, reward, goods, time } = this.#ui;
    txtNpc.string = ConfigManager.getData(DataFileName.Npc, config.relayNpcId ?? '')?.name ?? '';
    // Where the tracker does not show it, the second text is what the NPC says.
    const words = config.rmap ? '' : config.other2;
    const text = words || TaskManager.getTaskText(config, status);
    const told = words || `<color=#ff0000>【任务描述】${text}</color>`;
    txtTarget.string = `<color=#00ff00>【任务名称】${config.name}</color><br/>${told}`;
    const hasFace = showSpeaker(this.#ui, config.relayNpcId ?? '', text);
    txtTarget.maxWidth = WORDS - (hasFace ? FACE_ROOM : 0);
    reward.active = !!config.finishResult?.length;
    goods.setData(TaskManager.getRewardItems(config.finishResult, config.finishResultPars));
    time.startTimer(Math.max(PATIENCE, SIGN * text.length + PATIENCE / 2));
  }

  onGet(): void {
    const task = this.#task;
    this.#task = null;
    // The same character, and the task is still his.
    if (task && GlobalData.playerData.tasks.get(task.id) === task) TaskManager.commitTask(task);
    this.onClickCloseBtn();
  }

  override preClose(): void {
    this.#ui.time.stop();
  }
}
