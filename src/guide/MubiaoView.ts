/*
 * Shows the day's goals with their progress, and the reward boxes that activity points open. On
 * refresh the view asks for both: the reply to 872 brings the goals, while message 873 says that
 * the boxes in DailyGoals can be drawn. A change of the points asks for the goals again. GoalRow
 * and GoalBoxRow draw single rows, and a box is claimed from its own row, which then marks it as
 * taken.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { DialogName } from '../data/DialogName';
import { GlobalData } from '../data/player/GlobalData';
import { Button, Label, Node, ProgressBar } from '../engine';
import { formatNum2 } from '../kit/numbers';
import type { Reply } from '../net/MessageProto';
import { MsgId } from '../net/proto/MsgId';
import { BaseView } from '../ui/BaseView';
import { CmdUtils } from '../ui/CmdUtils';
import { fillCells, itemsOf } from '../ui/cells';
import { ItemCell } from '../ui/ItemCell';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { BoxState, DailyGoals, type RewardBox } from './DailyGoals';

/**
 * Joins a row of the table with the count that the reply to 872 gives for it.
 */
interface Goal {
  readonly row: RowOf<'EveryDayTargetData'>;
  readonly now: number;
}

const FULL = 100;
/** To which the list of rewards goes when the first was taken. */
const LATER = 4;

const activity = () => GlobalData.playerData.getNetNumber(NET_ATT.attr_huoyuedu);

/** What is to do today, and the rewards for the points that it brings. */
export class MubiaoView extends BaseView {
  readonly #ui = this.refs({
    txt_hyd: Label,
    txt_jindu: Label,
    proBar: ProgressBar,
    txt_cha: Label,
    img1: Node,
    itemCell: ItemCell,
    list: List,
    list2: List,
  });

  override onLoad(): void {
    super.onLoad();
    // The message serves as a signal: #showBoxes reads DailyGoals.boxes, which must hold the new
    // states by then.
    this.hear(MsgId.S2C_873, (code) => code === 0 && this.#showBoxes());
    // The method is handed over unbound, so watch has to call it with the view as this; the same
    // goes for #showGoals in ask.
    this.watch([NET_ATT.attr_huoyuedu], this.#askGoals);
  }

  override refresh(): void {
    this.#askGoals();
    DailyGoals.askBoxes();
  }

  #askGoals(): void {
    this.ask(MsgId.S2C_872, null, this.#showGoals);
  }

  #showGoals({ list: counts }: Reply<872>): void {
    const { txt_hyd, txt_jindu, proBar, list } = this.#ui;
    const points = activity();
    txt_hyd.string = String(points);
    txt_jindu.string = `当前进度：${points}/${FULL}`;
    // The bar stops at full: 130 points give 1 here, while the text above still says 130/100.
    proBar.progress = Math.min(points / FULL, 1);
    // A count whose id has no row in the table is left out.
    const goals = counts.flatMap(({ strValue: id, intValue: now }): Goal[] => {
      const row = ConfigManager.getData(DataFileName.EveryDayTargetData, id);
      return row ? [{ row, now }] : [];
    });
    const isOver = ({ row, now }: Goal) => Number(now >= row.maxCount);
    // Goals short of maxCount give 0 and come before those that reached it, which give 1; within
    // either group the table's index decides.
    list.setData(goals.sort((a, b) => isOver(a) - isOver(b) || a.row.index - b.row.index));
  }

  #showBoxes(): void {
    const { boxes } = DailyGoals;
    const { txt_cha, img1, itemCell, list2 } = this.#ui;
    list2.setData(boxes);
    if (boxes[0]?.state === BoxState.taken) list2.scrollTo(LATER);
    const next = boxes.find(({ state }) => state === BoxState.closed);
    // For a closed box at 80 and 50 points, 30 are missing. With no closed box left the result is
    // 0 minus the points, so img1 is hidden.
    const missing = (next?.row.score ?? 0) - activity();
    img1.active = missing > 0;
    txt_cha.string = String(missing);
    const [first] = itemsOf(next?.row.itemId);
    // If there is nothing to show, the cell keeps what it had.
    if (first) itemCell.init(first);
  }
}

export class GoalRow extends ListItem<Goal> {
  readonly #ui = this.refs({
    txt_name: Label,
    txt_hyd: Label,
    txt_pro: Label,
    txt_finished: Node,
    txt_link: Node,
  });

  override updateByDataSource(): void {
    const { row, now } = this.dataSource!;
    const { txt_name, txt_hyd, txt_pro, txt_finished, txt_link } = this.#ui;
    const isDone = now >= row.count;
    txt_name.string = row.desc;
    txt_hyd.string = String(row.reward);
    txt_pro.string = `${now}/${formatNum2(row.count)}`;
    txt_finished.active = isDone;
    // A goal that is done, or has no command, offers no link.
    txt_link.active = !isDone && !!row.cmd;
    for (const text of [txt_name, txt_hyd, txt_pro]) text.color = isDone ? '#B7B7B7' : '#DFCAA4';
  }

  /**
   * A command that begins with "open," or "show," leaves MijiDlg standing; any other, such as
   * "npc,1", closes it first and then runs.
   */
  onLink(): void {
    const { cmd } = this.dataSource!.row;
    // Who walks wants to see where he goes.
    if (!/^(open|show),/.test(cmd)) LayerManager.instance.closeDlg(DialogName.MijiDlg);
    CmdUtils.clickText(cmd);
  }
}

export class GoalBoxRow extends ListItem<RewardBox> {
  readonly #ui = this.refs({
    txt_hyd: Label,
    cell: [ItemCell],
    btnGet: Button,
    txt_status: Node,
    txt_finish: Node,
  });

  override updateByDataSource(): void {
    const { row, state } = this.dataSource!;
    const { txt_hyd, cell, btnGet, txt_status, txt_finish } = this.#ui;
    txt_hyd.string = String(row.score);
    fillCells(cell, itemsOf(row.itemId));
    txt_status.active = state === BoxState.closed;
    btnGet.node.active = state === BoxState.open;
    txt_finish.active = state === BoxState.taken;
  }

  onGet(): void {
    // Held for the callback, so that the state goes to the box that was asked for even if the row
    // has been given other data meanwhile.
    const box = this.dataSource!;
    const taken = () => {
      box.state = BoxState.taken;
      this.updateByDataSource();
    };
    this.ask(MsgId.C2S_871, { intValue: box.row.id }, taken, this.#ui.btnGet);
  }
}
