/*
 * Shows the bosses of the welfare square with their life, owner, return time and the rewards left
 * today. Refreshing asks for the player's pins, sorts the floors by them and selects the first. A
 * chosen floor is drawn at once from what #known holds and again when the server answers. A boss
 * that is down gets a countdown, at whose end the server is asked anew.
 */
import { NET_ATT } from '../../data/attr/NetAtt';
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import type { RowOf } from '../../data/config/rows';
import { COLOR_CONST } from '../../data/const/colours';
import { GameUtils } from '../../data/GameUtils';
import { mapRow } from '../../data/mapRow';
import { GlobalData } from '../../data/player/GlobalData';
import { LanguageConst } from '../../data/text/LanguageConst';
import { Label, Node, Toggle } from '../../engine';
import { SvrTimeUtils } from '../../kit/SvrTimeUtils';
import { TimeDisplay } from '../../kit/TimeDisplay';
import { MsgId } from '../../net/proto/MsgId';
import { mapEntry } from '../../tasks/mapEntry';
import { BaseView } from '../../ui/BaseView';
import { fillCells, itemsOf } from '../../ui/cells';
import { ItemCell } from '../../ui/ItemCell';
import { List } from '../../ui/List';
import { ListItem } from '../../ui/ListItem';
import { PopManager } from '../../ui/pop/PopManager';
import { TimerComp } from '../../ui/TimerComp';
import { UIDressComp } from '../../world/dress/UIDressComp';
import { askList } from './askList';
import { challenge } from './maps';

const { GREEN, RED, GRAY, BTN } = COLOR_CONST;
/** Each day. */
const TRIES = 3;
/**
 * Rewarded helps a day and the diamonds for each, 5 × 500 = 2500 at most.
 */
const HELPS = { count: 5, diamonds: 500 } as const;

interface Floor extends RowOf<'FuLiBossData'> {
  readonly isTop: boolean;
}
/**
 * What the server last said of a boss; back lies in the past or at the moment of the answer when
 * he lives.
 */
interface Info {
  readonly curHp: number;
  readonly guishu: string;
  /** By the client's clock. */
  readonly back: number;
}

export class FloorRow extends ListItem<Floor> {
  readonly #ui = this.refs({ txt: Label, pin: Node });

  override updateByDataSource(): void {
    const { mapId, isTop } = this.dataSource!;
    const { txt, pin } = this.#ui;
    txt.string = mapRow(mapId)?.name ?? '';
    // A floor that cannot be entered is greyed but can still be selected, and the view then tells
    // why.
    txt.color = mapEntry(mapId).isOpen ? BTN : GRAY;
    pin.active = isTop;
  }
}

/** The bosses of the welfare square, whose owners are rewarded some times a day. */
export class FuLiBossView extends BaseView {
  readonly #ui = this.refs({
    list: List,
    model: UIDressComp,
    txtName: Label,
    txtEntry: Label,
    txtLife: Label,
    txtBack: TimerComp,
    txtOwner: Label,
    txtTries: Label,
    txtHelps: Label,
    btnPin: Toggle,
    cell: [ItemCell],
  });
  /** By the id of the boss. */
  readonly #known = new Map<string, Info>();

  override onLoad(): void {
    super.onLoad();
    this.#ui.list.selectedCallBack = (_node, _index, _last, floor) => this.#show(floor);
    // Both numbers can change while the view is open, so the texts follow them without asking for
    // the list again.
    this.watch([NET_ATT.attr_fuliboss_count, NET_ATT.attr_fuliboss_assist_count], this.#count);
  }

  override refresh(): void {
    this.#count();
    askList(this, MsgId.C2S_2177, null, (pins) => this.#list(pins));
  }

  #count(): void {
    const { playerData } = GlobalData;
    const tries = playerData.getNetNumber(NET_ATT.attr_fuliboss_count);
    // The attribute counts the helps that are left, while the text shows what was earned: with 2
    // left, 3 were given, which reads 1500/2500.
    const helped = HELPS.count - playerData.getNetNumber(NET_ATT.attr_fuliboss_assist_count);
    this.#ui.txtTries.string = `剩余奖励次数: ${tries}/${TRIES}`;
    this.#ui.txtHelps.string = `每日协助钻石: ${helped * HELPS.diamonds}/${HELPS.count * HELPS.diamonds}`;
  }

  /** Those that the player has put to the top come in his order. */
  #list(pins: readonly string[]): void {
    // Pinned floors get 1, 2 and so on; indexOf gives -1 for the others, which becomes 0 and so
    // falls through to one place behind all pins. With pins b and a, b is 1, a is 2 and the rest
    // share 3, where the id decides.
    const place = ({ mapId }: Floor) => pins.indexOf(mapId) + 1 || pins.length + 1;
    const today = SvrTimeUtils.getOpenServerDay();
    const floors = (ConfigManager.getAllData(DataFileName.FuLiBossData) ?? [])
      .filter(({ openDay }) => (openDay ?? 0) <= today)
      .map((row) => ({ ...row, isTop: pins.includes(row.mapId) }))
      .sort((a, b) => place(a) - place(b) || a.id - b.id);
    this.#ui.list.setData(floors);
    this.#ui.list.selectedId = 0;
  }

  /**
   * Draws what the tables know, then the state kept from an earlier answer, and asks for the
   * present one last, so the panel is filled while the request runs.
   */
  #show(floor: Floor): void {
    const { model, txtName, txtEntry, btnPin, cell } = this.#ui;
    const { isOpen, text } = mapEntry(floor.mapId);
    const monster = ConfigManager.getData(DataFileName.MonsterData, floor.monsterIds);
    txtEntry.string = isOpen ? '' : text;
    txtName.string = monster?.name ?? '';
    model.changeRes(monster?.resId ?? 0);
    btnPin.setChecked(floor.isTop);
    fillCells(cell, itemsOf(floor.reward));
    this.#tell(floor);
    this.#ask(floor);
  }

  #ask(floor: Floor): void {
    const { bossId } = floor;
    this.ask(MsgId.C2S_2171, { strValue: bossId }, ({ curHp, guishu, reliveTime }) => {
      // An answer for a floor that is no longer selected is dropped, or it would overwrite the
      // boss on show.
      if (this.#ui.list.selectedData?.bossId !== bossId) return;
      // The server sends seconds that remain; they become a moment by the client's clock, so the
      // rest can be worked out again later. 90 gives a moment 90,000 ms ahead, and a negative
      // value counts as 0.
      const back = SvrTimeUtils.clientTime + Math.max(reliveTime, 0) * 1000;
      this.#known.set(bossId, { curHp, guishu, back });
      this.#tell(floor);
    });
  }

  /**
   * Draws life, owner and countdown from #known. Before the first answer the boss counts as alive,
   * with full life and no owner.
   */
  #tell(floor: Floor): void {
    const { txtLife, txtBack, txtOwner } = this.#ui;
    const { bossId, monsterIds, reliveTime } = floor;
    const info = this.#known.get(bossId);
    const maxHp = ConfigManager.getData(DataFileName.MonsterData, monsterIds)?.maxHp ?? 1;
    // Rounded up, so a living boss does not read 0%: 1 of 1000 gives 0.1 and shows 1%. The bounds
    // keep a table that differs from the server within 0 and 100.
    const life = info ? Math.min(100, Math.max(0, Math.ceil((info.curHp / maxHp) * 100))) : 100;
    // Unknown bosses give 0 minus the clock, which is negative and therefore means alive.
    const left = (info?.back ?? 0) - SvrTimeUtils.clientTime;
    const show = (lifeText: string, color: string) => {
      txtLife.string = lifeText;
      txtLife.color = color;
      txtBack.lbTime!.color = color;
    };
    const interval = `${reliveTime}分钟`;
    // The timer is shared by all floors; left running, it would go on counting for the floor shown
    // before and end by drawing on this one.
    txtBack.stop();
    txtBack.lbTime!.string = interval;
    txtOwner.string = info?.guishu ? GameUtils.getRealName(info.guishu) : '无';
    show(`${life}%`, GREEN);
    // The living state has been drawn already, and a boss still waiting to return overwrites it
    // below.
    if (left <= 0) return;
    show('已死亡', RED);
    // Whoever is just back has all his life; the server may know more.
    txtBack.init('{0}', interval, TimeDisplay.Display_2, null, () => {
      show('100%', GREEN);
      this.#ask(floor);
    });
    // Takes milliseconds, as left does. At the end full life is shown straight away, and the
    // answer to #ask corrects it if he has been hit or is still down.
    txtBack.startTimer(left);
  }

  onPin(): void {
    const { list, btnPin } = this.#ui;
    const floor: Floor | null = list.selectedData;
    // The known state stays on the toggle until the server has taken the change.
    btnPin.setChecked(!!floor?.isTop);
    // The pins are asked for again after the change rather than worked out here, so the order
    // follows the server's list; the selection then returns to the first floor.
    if (floor) this.ask(MsgId.C2S_2176, { strValue: floor.mapId }, () => this.refresh());
  }
  onRules(): void {
    PopManager.showRule(LanguageConst.fuliboss_title_2, LanguageConst.fuliboss_title_1);
  }
  /**
   * Goes by the selected floor and does nothing while the list has none.
   */
  onChallenge(): void {
    const floor: Floor | null = this.#ui.list.selectedData;
    if (floor) challenge(floor.mapId);
  }
}
