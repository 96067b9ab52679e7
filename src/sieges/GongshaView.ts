/*
 * Adds to the event view the guild that holds the city and a countdown to the next siege. refresh
 * lets the base draw first and then asks 891 for the holder. The time comes from the activities
 * room, not from the event's row, and when the countdown ends the view turns to its open state by
 * itself, without a message.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { COLOR_CONST } from '../data/const/colours';
import { GameUtils } from '../data/GameUtils';
import { Label, Node } from '../engine';
import { rooms } from '../kit/rooms';
import { TimeDisplay } from '../kit/TimeDisplay';
import { MsgId } from '../net/proto/MsgId';
import { fillCells, itemsOf } from '../ui/cells';
import { ItemCell } from '../ui/ItemCell';
import { TimerComp } from '../ui/TimerComp';
import { UserModelComp } from '../world/dress/UserModelComp';
import { TitleView } from '../world/head/TitleView';
import { EventView } from './EventView';
import { dateOf, enterEvent, hourOf, isToday, SOON } from './greatEvents';

const RUNNING = '正在进行中...';
/** Of the leader who holds the city, and of his people. */
const TITLES = ['gs0001', 'gs0006'];

/** Who holds the imperial city, and when it is besieged next. */
export class GongshaView extends EventView {
  /**
   * txtTime has the same name as in the base's page, but is asked for here as a TimerComp: the
   * countdown goes through this one, colours and fixed words through the Label.
   */
  readonly #ui = this.refs({
    title: [TitleView],
    consolation: [ItemCell],
    txtTime: TimerComp,
    txtGuild: Label,
    txtCount: Label,
    txtLeader: Label,
    model: UserModelComp,
    nobody: Node,
  });

  override onLoad(): void {
    super.onLoad();
    const { title, txtTime } = this.#ui;
    for (const [i, id] of TITLES.entries()) {
      // There must be a TitleView for each id in TITLES, in the same order.
      title[i]!.show(ConfigManager.getData(DataFileName.TitleData, id));
    }
    txtTime.init('{0}后开启', RUNNING, TimeDisplay.Display_1, null, () => this.#showOpen());
  }

  /**
   * Runs inside super.onLoad(), before the rest of onLoad here. #ui can be used already, since
   * fields are set when the view is constructed.
   */
  protected override showRewards(cells: ItemCell[]): void {
    fillCells(cells, itemsOf(ConfigManager.getGlobalPars('gongsha_item1')));
    fillCells(this.#ui.consolation, itemsOf(ConfigManager.getGlobalPars('gongsha_item2')));
  }

  override refresh(): void {
    super.refresh();
    this.ask(MsgId.C2S_891, null, ({ bangPaiName, count, huizhangName, list }) => {
      const { txtGuild, txtCount, txtLeader, model, nobody } = this.#ui;
      txtGuild.string = GameUtils.clipName(bangPaiName) || '无';
      txtCount.string = `${count}次`;
      txtLeader.string = GameUtils.getRealName(huizhangName) || '无';
      // The first of the list is shown as the leader. An empty list hides the model and shows
      // nobody in its place.
      const [leader] = list;
      model.node.active = !!leader;
      nobody.active = !leader;
      if (leader) model.showPlayer(leader);
    });
  }

  protected override showTime(): void {
    // A start of 0 means that the siege is on, and null that there is no time to show, so both the
    // time and the button are hidden. Any other value is the moment of the next siege, with left
    // as the time until then.
    const [start, left] = rooms.activities.getGongshaOpenLeftTime();
    const { txtTime: timer } = this.#ui;
    const { txtTime, nodeTime, btnGo } = this.page;
    // Stopped before anything is written, or a countdown from an earlier call could write over the
    // new text.
    timer.clear();
    if (start === 0) {
      this.#showOpen();
      return;
    }
    btnGo.active = false;
    nodeTime.active = start !== null;
    txtTime.color = COLOR_CONST.YELLOW;
    if (start === null) return;
    // Only a siege nearer than SOON is counted down. A later one gets a fixed text: the hour if it
    // is today, otherwise the date.
    if (left < SOON) timer.startTimer(left);
    else txtTime.string = isToday(start) ? `今日${hourOf(start)}` : `${dateOf(start)}开启`;
  }

  #showOpen(): void {
    const { txtTime, nodeTime, btnGo } = this.page;
    txtTime.string = RUNNING;
    txtTime.color = COLOR_CONST.GREEN;
    nodeTime.active = false;
    btnGo.active = true;
  }

  /** Its countdown may be over before the server has told. */
  override onGo(): void {
    enterEvent(this.event, this.event.hall, true);
  }
}
