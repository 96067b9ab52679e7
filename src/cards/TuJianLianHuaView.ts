/*
 * Shows the souls under refinement, each in a slot where it can be hurried or its result taken
 * out. `refresh` asks the server and meanwhile draws what the player's data already holds; when
 * TU_LIAN_HUA_INFO is emitted, `#draw` runs again and the list's renderer passes each slot its
 * soul. A slot keeps that soul and its remaining time for itself, and its buttons work from these
 * two fields.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { greenIf, QUALITY_COLOR } from '../data/const/colours';
import { DialogName } from '../data/DialogName';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import { Button, Label, Node } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventType } from '../kit/EventType';
import { format } from '../kit/format';
import { TimeDisplay } from '../kit/TimeDisplay';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { TuJianlianwuList } from '../net/proto/messages';
import { BaseView } from '../ui/BaseView';
import { ItemCell } from '../ui/ItemCell';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { PopManager } from '../ui/pop/PopManager';
import { TimerComp } from '../ui/TimerComp';
import { CaptureSkill } from './CaptureSkill';
import { TuJianManager as collection } from './TuJianManager';

const MINUTE = 60_000;
const SLOTS = 6;
/** A tab of the shop. */
const DIAMONDS = 1;

/** A soul that is being refined, or what has come of it. */
export class SoulSlot extends BaseView {
  readonly #ui = this.refs({
    unknown: Node,
    txtName: Label,
    timer: TimerComp,
    cell: ItemCell,
    btnHurry: Button,
    btnExtract: Button,
  });
  #soul: TuJianlianwuList | null = null;
  /**
   * In milliseconds. `show` sets it and the timer's callback keeps it current, so the price and
   * the checks follow the clock.
   */
  #left = 0;

  show(soul: TuJianlianwuList | null): void {
    this.#soul = soul;
    this.#left = Number(soul?.strValue2 ?? 0);
    const { unknown, txtName, timer, cell, btnHurry, btnExtract } = this.#ui;
    // A slot is empty, running, or done; done means that there is a soul and no time above zero is
    // left.
    const isRunning = !!soul && this.#left > 0;
    const isDone = !!soul && !isRunning;
    unknown.active = !isDone;
    btnHurry.node.active = timer.node.active = isRunning;
    btnExtract.node.active = cell.node.active = isDone;
    // `show` comes again with every draw, so the countdown of the soul before is cleared before
    // this one is set up.
    timer.clear();
    cell.init(isDone ? { id: soul.strValue4, count: Number(soul.strValue5), isBinded: 0 } : null);
    txtName.string = '';
    if (isDone) {
      txtName.string = ItemManager.getItemName(soul.strValue4);
      txtName.color = ItemManager.getItemColor(soul.strValue4);
    } else if (soul) {
      const monster = ConfigManager.getData(DataFileName.MonsterData, soul.strValue3);
      txtName.string = monster ? `${monster.name}(${monster.lv}级)` : '';
      txtName.color = QUALITY_COLOR[monster?.quality ?? 0]!;
      // Set up before it starts, and only for a running soul; an empty slot or a finished one has
      // no countdown.
      timer.init('{0}', '', TimeDisplay.Display_2, (ms) => {
        this.#left = ms;
      });
      timer.startTimer(this.#left);
    }
  }

  onHurry(): void {
    const slot = this.#soul?.strValue1;
    if (!slot || this.#left <= 0) return;
    // A minute that has begun is paid in full: 150,000 ms are 2.5 minutes, so the price is 3 times
    // the constant.
    const price = Math.ceil(this.#left / MINUTE) * Number(collection.constant('kslhgold'));
    // It may be done before the player has answered.
    const isStill = () => this.#soul?.strValue1 === slot && this.#left > 0;
    // The slot is compared as well as the time, since a redraw may have put another soul here
    // while the question was open.
    const hurry = () =>
      isStill() && this.ask(MsgId.C2S_2203, { strValue: slot }, () => {}, this.#ui.btnHurry);
    // The price is the one at the moment of asking; it does not fall while the question is open,
    // and the request does not carry it.
    PopManager.showPop(format(LanguageConst.tujian_lianhua_desc1, price), hurry, null, { btnNum: 2 });
  }
  onExtract(): void {
    const slot = this.#soul?.strValue1;
    if (slot) this.ask(MsgId.C2S_2204, { strValue: slot }, () => {}, this.#ui.btnExtract);
  }
}

/** Captured souls become cards, and other things. */
export class TuJianLianHuaView extends BaseView {
  readonly #ui = this.refs({ skill: CaptureSkill, souls: List, txtCount: Label });

  override onLoad(): void {
    super.onLoad();
    this.#ui.souls.renderCallback = (node, _i, soul) => node.getComponent(SoulSlot)!.show(soul);
    this.hear(EventType.TU_LIAN_HUA_INFO, this.#draw);
  }

  override refresh(): void {
    this.#ui.skill.show();
    // The answer is not awaited, so the draw below shows the last known state, or a count of 0
    // when there is none.
    NetClient.sendMsg(MsgId.C2S_2206);
    this.#draw();
  }

  #draw(): void {
    const { souls, txtCount } = this.#ui;
    const { count = 0, list = [] } = GlobalData.playerData.tuJianZhuanHua ?? {};
    txtCount.string = count;
    txtCount.color = greenIf(count > 0);
    souls.setData(list, SLOTS);
  }

  onHelp(): void {
    PopManager.showRule(LanguageConst.tjlianhua_title_2, LanguageConst.tjlianhua_title_1);
  }
  onAdd(): void {
    LayerManager.instance.showOrHideDlg(DialogName.ShopDlg, DIAMONDS);
  }
}
