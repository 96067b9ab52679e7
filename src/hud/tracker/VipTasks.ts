/*
 * Shows the tasks and rewards of the VIP level after the player's current one, in a box that folds
 * away. Changes of the level, a fetched reward and the opening or closing of one system redraw
 * everything, while task events only redraw their own row. If space is shared with others, the box
 * also opens and closes with the size of its parent and of the screen, until the player switches
 * it by hand.
 */
import { VipManager } from '../../commerce/VipManager';
import { stepText, takeStep } from '../../commerce/vipSteps';
import { NET_ATT } from '../../data/attr/NetAtt';
import { ConfigManager } from '../../data/config/ConfigManager';
import { TASK_TYPE } from '../../data/const/tasks';
import { GlobalData } from '../../data/player/GlobalData';
import type { TaskRecord } from '../../data/player/records';
import { Label, Node, RichText, screen } from '../../engine';
import { EventType } from '../../kit/EventType';
import { TaskManager } from '../../tasks/TaskManager';
import { BaseView } from '../../ui/BaseView';
import { itemsOf } from '../../ui/cells';
import { type CellItem, ItemCell } from '../../ui/ItemCell';
import { List } from '../../ui/List';
import { ListItem } from '../../ui/ListItem';
import type { SystemRow } from '../../ui/opening/rules';
import { SysOpenManager } from '../../ui/opening/SysOpenManager';

const RIGHTS = 'so_tequan';

/**
 * What the next VIP level asks for and what it brings. It is put away while a team above it leaves no room, and whenever
 * the player likes.
 */
export class VipTasks extends BaseView {
  /** Points of the screen above its column and below it that belong to others; without them there is always room. */
  others = 0;
  /**
   * Set by the first switch and not reset here, so automatic fitting stops for as long as this
   * view exists.
   */
  #isChosen = false;
  readonly #ui = this.refs({
    txtTitle: Label,
    arrow: Node,
    viptask_box: Node,
    taskList: List,
    rewardList: List,
  });

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.VIP_GET_REWARD_SUC, this.#draw);
    this.watch([NET_ATT.net_vip], this.#draw);
    const systemChanged = ({ id }: SystemRow) => {
      if (id === RIGHTS) this.#draw();
    };
    this.hear(EventType.SYSTEM_OPEN, systemChanged);
    this.hear(EventType.SYSTEM_CLOSE, systemChanged);
    // The list holds task ids rather than records, so the id is enough to find the row.
    const stepChanged = ({ id, config }: TaskRecord) => {
      if (config.type === TASK_TYPE.TASK_VIP) this.#ui.taskList.redraw(id);
    };
    this.hear(EventType.TASK_ADD, stepChanged);
    this.hear(EventType.TASK_CHANGE, stepChanged);
    this.#draw();
    if (!this.others) return;
    this.node.parent!.on('size-changed', this.#fit, this);
    screen.on('resize', this.#fit, this);
    this.#fit();
  }

  #fit(): void {
    const { viptask_box } = this.#ui;
    if (this.#isChosen) return;
    // A closed box is missing from the parent's height and is added, so both states are judged by
    // the same total and the box does not flip to and fro. A parent of 500 with a closed box of
    // 200 counts as 700; with 300 for others on a screen of 960 it stays closed.
    const height = this.node.parent!.height + (viptask_box.active ? 0 : viptask_box.height);
    this.#open(height + this.others <= screen.height);
  }

  #draw(): void {
    const { txtTitle, taskList, rewardList } = this.#ui;
    const level = GlobalData.playerData.getNetNumber(NET_ATT.net_vip) + 1;
    // The next level is the one shown: at VIP 3 it is 4. At the highest level there is no next one
    // and the whole node is hidden.
    this.node.active = level <= VipManager.getVipMaxLv() && SysOpenManager.instance.isOpenById(RIGHTS);
    if (!this.node.active) return;
    const row = ConfigManager.getVipData(level);
    const ids = row?.taskIds ?? [];
    txtTitle.string = `VIP${level} 任务`;
    // An id stays if the player has the task or at least its configuration exists; others would
    // leave a row with nothing to show.
    taskList.setData(ids.filter((id) => TaskManager.getTaskById(id) ?? TaskManager.getTaskConfigById(id)));
    rewardList.setData(itemsOf(row?.showitems));
  }

  onSwitch(): void {
    this.#isChosen = true;
    this.#open(!this.#ui.viptask_box.active);
  }
  #open(isOpen: boolean): void {
    const { viptask_box, arrow } = this.#ui;
    viptask_box.active = isOpen;
    arrow.angle = isOpen ? -90 : 90;
  }
}

export class VipTaskRow extends ListItem<string> {
  readonly #ui = this.refs({ item: RichText });

  override updateByDataSource(): void {
    this.#ui.item.string = stepText(this.dataSource!);
  }
  onPress(): void {
    takeStep(this.dataSource!);
  }
}

export class VipRewardRow extends ListItem<CellItem> {
  readonly #ui = this.refs({ cell: ItemCell });

  override updateByDataSource(): void {
    this.#ui.cell.init(this.dataSource!);
  }
}
