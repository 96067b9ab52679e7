/*
 * Draws a pass in which the tasks of each day earn one reward, and a second one for a player who
 * has paid. The state lives in `ActiveManager.instance.zhanLing`, which the view and its rows read
 * at each draw. The view asks for it with `C2S_1846` and draws when one of two events tells of a
 * change, not in a callback of the request. A row sends its own claim and changes nothing locally,
 * so it looks claimed only after the shared state says so.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { ACTIVE_STATUS } from '../data/const/systems';
import { LanguageConst } from '../data/text/LanguageConst';
import { Label, Node, RichText } from '../engine';
import { EventType } from '../kit/EventType';
import { format } from '../kit/format';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { TaskManager } from '../tasks/TaskManager';
import { Claim } from '../ui/Claim';
import { itemsOf } from '../ui/cells';
import { ItemCell } from '../ui/ItemCell';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { PopManager } from '../ui/pop/PopManager';
import { ActiveManager } from './ActiveManager';
import { ActivityView } from './ActivityView';

type DayRow = RowOf<'ChaojiZhanLingData'>;

const { Active_HasGet } = ACTIVE_STATUS;
/** Which reward of a day is claimed. */
const Track = { common: 0, high: 1 } as const;
/** The tasks of which a day tells. */
const SHOWN = 2;
/** Of the tasks of a day that has not begun. */
const FAINT = 120;

/**
 * Looked up at each use and not kept in a field, so a draw reads what the manager holds at that
 * moment.
 */
const pass = () => ActiveManager.instance.zhanLing;
const price = () => ConfigManager.getGlobalPars('zhanlingJHCost') ?? '';

/** Tasks for each day; who has paid gets a second reward for them. */
export class ChaoJiZhanLingView extends ActivityView {
  readonly #ui = this.refs({ getGiftList: List, purchase: Node, btn_buy: Claim });

  override onLoad(): void {
    super.onLoad();
    for (const change of [EventType.CHAO_JI_ZHANLING, EventType.CHAO_JI_ZHANLING_TASK_REFRESH])
      this.hear(change, () => this.running && this.draw());
  }

  /**
   * The base class fills `state` and `told` only in its own request, which this replaces, so
   * `draw` must not count on either of them.
   */
  protected override requestRes(): void {
    NetClient.sendMsg(MsgId.C2S_1846);
  }

  protected override draw(): void {
    const { getGiftList, purchase, btn_buy } = this.#ui;
    const { cjzlData, isHigh, timeLeft } = pass();
    purchase.active = cjzlData !== null && !isHigh;
    btn_buy.offer(`${price()}钻石`);
    // `refresh` sets a countdown just before it draws, and this one takes its place: none until
    // the pass is known, then the time left of the pass.
    this.countDown(cjzlData && timeLeft);
    // 1 only when both rewards of the day are claimed, so finished days sink: with days 1 and 3
    // done and 2 open, the order is 2, 1, 3. Ids are compared as numbers, or '10' would come
    // before '2'.
    const isDone = ({ id }: DayRow) => Number(pass().getBtnStatus(id).every(Boolean));
    const days = cjzlData ? (ConfigManager.getAllData(DataFileName.ChaojiZhanLingData) ?? []) : [];
    getGiftList.setData(days.toSorted((a, b) => isDone(a) - isDone(b) || Number(a.id) - Number(b.id)));
  }

  onBuy(): void {
    const buy = () => this.ask(MsgId.C2S_1847, null, () => {}, this.#ui.btn_buy.button);
    PopManager.showPop(format(LanguageConst.active_buy_zhanling, price()), buy, null, { btnNum: 2 });
  }
}

/**
 * A task that is held now shows its live count, a finished one its closing text, and one not yet
 * begun is worded with status -1. Without a config row the line is empty.
 */
function textOf(taskId: string): string {
  const task = TaskManager.getTaskById(taskId);
  const row = TaskManager.getTaskConfigById(taskId);
  if (!row) return '';
  if (task) return TaskManager.getTaskText(row, task.status, task.count);
  return TaskManager.hasFinishTask(taskId) ? row.completeDesc : TaskManager.getTaskText(row, -1);
}

export class DayRewards extends ListItem<DayRow> {
  readonly #ui = this.refs({
    txt_title: Label,
    txt_condtion: RichText,
    later: Node,
    reward1: ItemCell,
    reward2: ItemCell,
    txt_wjh1: Node,
    btn_get: Claim,
    btn_getup: Claim,
  });

  override updateByDataSource(): void {
    const { id, taskId, itemCommon, itemHigh } = this.dataSource!;
    const { txt_title, txt_condtion, later, reward1, reward2, txt_wjh1, btn_get, btn_getup } = this.#ui;
    const { isHigh } = pass();
    txt_title.string = `第${id}天`;
    txt_condtion.string = (taskId ?? []).slice(0, SHOWN).map(textOf).join('<br/>');
    // Looks at all tasks of the day, not only the ones shown. A day without a task list also
    // counts as not begun.
    later.active = !taskId?.some((task) => TaskManager.getTaskStatus(task) !== undefined);
    txt_condtion.node.opacity = later.active ? FAINT : 255;
    const [common, high] = pass().getBtnStatus(id);
    const isDue = pass().getTaskStatus(taskId);
    const show = (button: Claim, isClaimed: boolean) => {
      if (isClaimed) button.show(Active_HasGet);
      else button.offer('领取', true, isDue, !isDue);
    };
    show(btn_get, common);
    show(btn_getup, high);
    btn_getup.node.active = high || isHigh;
    txt_wjh1.active = !isHigh;
    for (const [cell, listed] of [
      [reward1, itemCommon],
      [reward2, itemHigh],
    ] as const) {
      const [item] = itemsOf([listed ?? []]);
      if (item) cell.init(item);
    }
  }

  onCommon(): void {
    this.#claim(Track.common);
  }
  onHigh(): void {
    this.#claim(Track.high);
  }
  /** The server says whether it is due, and sends all days anew. */
  #claim(track: number): void {
    // Day 3 of the paid track is sent as 3 and 1.
    const values = { intValue: Number(this.dataSource!.id), intValue2: track };
    NetClient.sendOnce(MsgId.C2S_1848, values, () => {});
  }
}
