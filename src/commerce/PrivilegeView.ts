/*
 * Fills the page of VIP levels with the rights of the chosen level and, beside them, either the
 * tasks that lead to it or the pack it sells. `LevelsView` keeps the list, the choice and the gift
 * states and calls `drawLevel`, which decides between the two by the state of the gift. `onBuy`
 * asks the player first and then uses the same `take` as the claiming of a gift. `VipStepRow`
 * draws one task from its id and sends the player to it.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { greenIf } from '../data/const/colours';
import { TASK_STATUS, TASK_TYPE } from '../data/const/tasks';
import { DialogName } from '../data/DialogName';
import { LanguageConst } from '../data/text/LanguageConst';
import { Button, Label, Node, RichText } from '../engine';
import { EventType } from '../kit/EventType';
import { format } from '../kit/format';
import { PlatformManager } from '../platform/PlatformManager';
import { TaskManager } from '../tasks/TaskManager';
import { fillCells, itemsOf } from '../ui/cells';
import { ItemCell } from '../ui/ItemCell';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { MsgManager } from '../ui/messages/MsgManager';
import { PopManager } from '../ui/pop/PopManager';
import { LevelsView, lineOf } from './LevelsView';
import {
  canPay,
  GiftState,
  giftStates,
  hasBefore,
  Ladder,
  levelOf,
  rightsOf,
  type VipRow,
} from './levelGifts';
import { stepText } from './vipSteps';

/** From it on sponsors gain no VIP level. */
const KING = 8;
const SPONSORS = 2;

/** The VIP levels: their rights and gifts, what leads to the next one, and what each sells. */
export class PrivilegeView extends LevelsView {
  protected readonly ladder = Ladder.vip;
  protected readonly away = '未达成';
  readonly #ui = this.refs({
    taskList: List,
    tasks: Node,
    noTips: Node,
    superGift: Node,
    original: Label,
    discount: Label,
    tips: Node,
    btnBuy: Button,
    'btnBuy/txt': Label,
    'btnBuy/redpoint': Node,
    Layout: Node,
    'Layout/cell': [ItemCell],
    goZanzhu: Node,
    txtSponsor: Label,
  });

  override onLoad(): void {
    super.onLoad();
    const rank = PlatformManager.isKavoRenGame() ? '战帝' : '王者';
    this.#ui.txtSponsor.string = `激活${rank}特权秒升VIP${KING}`;
    // The balance decides what can be paid, and that shows in the red dots of the list as well as
    // in the colour of the price, so both are drawn again.
    this.watch([NET_ATT.attr_gold, NET_ATT.attr_bind_gold], () => {
      this.page.leftList.updateAll();
      this.draw();
    });
    // Null gives up the chosen level on purpose: the page goes to the first one whose gift waits.
    this.watch([NET_ATT.net_vip], () => this.refresh(null));
    // The rows hold task ids that stay the same, so drawing them again is enough to show the new
    // status.
    this.hear(EventType.TASK_CHANGE, ({ config }) => {
      if (config.type === TASK_TYPE.TASK_VIP) this.#ui.taskList.updateAll();
    });
  }

  override refresh(place: number | null): void {
    // Depends on the player's level and not on the chosen row. It is kept right because a new VIP
    // level runs `refresh` again.
    this.#ui.goZanzhu.active = levelOf(Ladder.vip) < KING;
    super.refresh(place);
  }

  protected override drawLevel(row: VipRow, state: number): void {
    // Level 1 is compared with level 0, the others with the one before them.
    const rights = rightsOf(row, ConfigManager.getVipData(row.lv - 1));
    // Numbers start at 1 in the order in which the rights come. `isNew` is copied along, so
    // `lineOf` still adds its mark after the green text: a new second right becomes 2. and its
    // text in green, then the picture.
    const numbered = rights.map((right, i) => {
      const text = `${i + 1}.${right.text}`;
      return { ...right, text: right.isNew ? `<color=#00ff00>${text}</color>` : text };
    });
    this.page.descList.setData(numbered.map(lineOf));
    const { tasks, noTips, superGift, taskList } = this.#ui;
    // The pack takes the place of the tasks once the gift is claimed, and stays there after it is
    // bought. The comparison needs the states to be in rising order. A level without a pack goes
    // on showing its tasks.
    superGift.active = state >= GiftState.claimed && !!row.buyItems;
    tasks.active = !superGift.active;
    if (superGift.active) this.#drawOffer(row, state);
    // At VIP 3 the levels up to 4 list their tasks; from 5 on the list is emptied and the hint
    // shown.
    const isNear = row.lv <= levelOf(Ladder.vip) + 1;
    noTips.active = !isNear;
    taskList.setData(isNear ? row.taskIds : []);
  }

  #drawOffer(row: VipRow, state: number): void {
    const { original, discount, tips, btnBuy } = this.#ui;
    const isBought = state === GiftState.bought;
    // A bought pack stays visible without asking for those before it. Otherwise the hint stands
    // where prices and button would be.
    const isOpen = isBought || hasBefore(row);
    original.string = `原价：${row.needGold1}钻石`;
    discount.string = `现价：${row.needGold}钻石`;
    discount.color = greenIf(canPay(row));
    for (const part of [original, discount, btnBuy]) part.node.active = isOpen;
    tips.active = !isOpen;
    btnBuy.interactable = !isBought;
    this.#ui['btnBuy/txt'].string = isBought ? '已购买' : '购买礼包';
    // This does not ask whether the pack is open, because the dot sits inside the button, which is
    // hidden in that case.
    this.#ui['btnBuy/redpoint'].active = !isBought && canPay(row);
    fillCells(this.#ui['Layout/cell'], itemsOf(row.buyItems));
  }

  onBuy(): void {
    const { chosen } = this;
    if (!chosen) return;
    const { open, claimed } = GiftState;
    // Levels count from 1 and the states from 0. The state is read at the press: an unclaimed gift
    // gets a message, and any other state but claimed ends without one.
    const state = giftStates(Ladder.vip)[chosen.lv - 1];
    if (state === open) MsgManager.showError('e_vip11');
    if (state !== claimed) return;
    // The state is checked again because the question may stay open for long. `take` serves both
    // for claiming and for buying, so only a gift that is still claimed and not yet bought may go
    // through.
    const buy = () => {
      // What the player has agreed to, also when a higher level has come meanwhile and is shown now.
      if (giftStates(Ladder.vip)[chosen.lv - 1] === claimed) this.take(this.#ui.btnBuy, chosen);
    };
    const options = { okStr: '确定', cancelStr: '取消' };
    PopManager.showPop(format(LanguageConst.kaifu_buy_desc1, chosen.needGold), buy, null, options);
  }

  onSponsors(): void {
    LayerManager.instance.showDlg(DialogName.VipDlg, SPONSORS);
  }
}

/**
 * The data is just an id; the task behind it is looked up at each drawing, so a redraw picks up
 * its current status.
 */
export class VipStepRow extends ListItem<string> {
  readonly #ui = this.refs({ rich: RichText, goto: Node, tag: Node });

  override updateByDataSource(): void {
    const id = this.dataSource!;
    const task = TaskManager.getTaskById(id);
    // A task that the manager does not know counts as done: the row then shows the tag and no way
    // to go.
    const isDone = !task || task.status === TASK_STATUS.TASK_STATE_COMPLETE;
    this.#ui.rich.string = stepText(id);
    this.#ui.goto.active = !isDone;
    this.#ui.tag.active = isDone;
  }
  onGo(): void {
    TaskManager.doTaskById(this.dataSource!);
  }
}
