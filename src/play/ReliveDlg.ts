/*
 * Runs the dialog of a dead player, from the name of the killer to the return to life. Each
 * refresh clears what the last one left, reads the rules of the current map and offers a button
 * for each way they name, some locked for a while, some with a countdown that acts by itself.
 * Clicks and countdown alike end in one request to the server. Its answer brings the own actor
 * back and closes the dialog, and so does the news that the own actor lives again, whichever comes
 * first.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { ThingType } from '../data/const/ThingConst';
import { itemRow } from '../data/itemRows';
import { GlobalData } from '../data/player/GlobalData';
import { Button, isValid, Label, Node, RichText } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { DateDisplay } from '../kit/DateDisplay';
import { DateUtils } from '../kit/DateUtils';
import { EventType } from '../kit/EventType';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { TimeDisplay } from '../kit/TimeDisplay';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { BaseDialog } from '../ui/BaseDialog';
import { HtmlUtils } from '../ui/markup/HtmlUtils';
import { richName } from '../ui/markup/richName';
import { TimerComp } from '../ui/TimerComp';
import { ThingManager } from '../world/things/ThingManager';
import { comeBack } from './MapManager.around';

/** As requests name the ways back to life. */
const Kind = { yuandi: 0, fuhuo: 1, huicheng: 2 } as const;
/**
 * The number goes to the server as it is and also indexes the names, boxes, buttons and timers, so
 * their order must follow it.
 */
type Kind = (typeof Kind)[keyof typeof Kind];

/** What its button says; the countdown after which it happens by itself, and how long that is where no table says it. */
const ways = [
  { name: '原地复活', auto: '', autoTime: 0 },
  { name: '安全复活', auto: '安全复活：{0}', autoTime: 1000 },
  { name: '回城复活', auto: '{0}自动复活', autoTime: 0 },
] as const;

/** Where no table says it, the server brings the dead back. When it does not, they may ask for the city. */
const MERCY = { rules: ['2'], rulePars: [['10000']] } as const;

const [GOOD, BAD] = ['#00ff00', '#ff0000'];
const isDead = () => GlobalData.playerData.getNetBoolen(NET_ATT.net_dead);

/** Who killed the player, and the ways back to life that his map allows. It stays as long as he is dead. */
export class ReliveDlg extends BaseDialog {
  /**
   * The three button timers show how long a button stays locked; timer_fuhuo alone carries the
   * automatic return.
   */
  readonly #ui = this.refs({
    txt_desc: RichText,
    txt_item: Label,
    txt_count: Label,
    box_yuandi: Node,
    box_fuhuo: Node,
    box_huicheng: Node,
    btn_yuandi: Button,
    btn_fuhuo: Button,
    btn_huicheng: Button,
    timer_btnyuandi: TimerComp,
    timer_btnfuhuo: TimerComp,
    timer_btnfuhuicheng: TimerComp,
    timer_fuhuo: TimerComp,
  });
  /** By kind. */
  get #boxes() {
    const { box_yuandi, box_fuhuo, box_huicheng } = this.#ui;
    return [box_yuandi, box_fuhuo, box_huicheng] as const;
  }
  get #buttons() {
    const { btn_yuandi, btn_fuhuo, btn_huicheng } = this.#ui;
    return [btn_yuandi, btn_fuhuo, btn_huicheng] as const;
  }
  get #waits() {
    const { timer_btnyuandi, timer_btnfuhuo, timer_btnfuhuicheng } = this.#ui;
    return [timer_btnyuandi, timer_btnfuhuo, timer_btnfuhuicheng] as const;
  }

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.ITEM_CHANGE, (changes) => {
      // The changes are looked up by item id, so other items leave the cost as it stands.
      if (changes?.[ConfigManager.getGlobalPars('BUY_FUHUOZHU') ?? '']) this.onItemChange();
    });
    this.hear(EventType.THING_RELIVE, (id) => {
      if (id === GlobalData.selfId) this.onClickCloseBtn();
    });
  }

  override refresh(killerId: string | null): void {
    this.#ui.txt_desc.string = HtmlUtils.setHtmlTextColor(describe(killerId ?? ''), '#ffffff');
    this.#ui.timer_fuhuo.clear();
    for (const kind of Object.values(Kind)) {
      this.#boxes[kind].active = false;
      this.#enable(kind);
    }
    const row = ConfigManager.getData(DataFileName.MapReLivesData, GlobalData.playerData.curMapId);
    // A map without rules, or with an empty list, falls back to kind 2 with a wait of 10000 and no
    // countdown.
    const { rules, rulePars } = row?.rules?.length ? row : MERCY;
    for (const [i, rule] of rules!.entries()) {
      const kind = Number(rule) as Kind;
      // A rule such as '7' has no entry here and is passed over.
      if (!ways[kind]) continue;
      // The parameters stand at the same index as their rule: first the wait, then the countdown.
      const [wait, auto] = rulePars?.[i] ?? [];
      // A missing countdown takes the default, 1000 for kind 1. The text '0' counts as given and
      // switches it off.
      this.#offer(kind, Number(wait) || 0, auto ? Number(auto) : ways[kind].autoTime);
    }
  }

  #offer(kind: Kind, wait: number, auto: number): void {
    this.#boxes[kind].active = true;
    if (kind === Kind.yuandi) this.onItemChange();
    if (wait > 0) {
      const { name } = ways[kind];
      const timer = this.#waits[kind];
      this.#buttons[kind].interactable = false;
      timer.init(`${name}({0})`, name, TimeDisplay.Display_9, null, () => this.#enable(kind));
      timer.startTimer(wait);
    }
    // An earlier request would be refused.
    if (ways[kind].auto && auto > 0) this.#countDown(kind, Math.max(auto, wait));
  }

  #enable(kind: Kind): void {
    // Serves both as the reset before the rules are read and as the end of a wait; the timer's
    // label is the button's caption, so the name has to be put back.
    const timer = this.#waits[kind];
    timer.stop();
    timer.lbTime!.string = ways[kind].name;
    this.#buttons[kind].interactable = true;
  }

  /** Then it happens by itself; when it is refused, some time later again. */
  #countDown(kind: Kind, ms: number): void {
    const { timer_fuhuo } = this.#ui;
    // A refusal starts the same full time anew, so it keeps asking while he is dead and the dialog
    // exists. A refused click starts nothing.
    timer_fuhuo.init(ways[kind].auto, '', TimeDisplay.Display_10, null, () =>
      this.sendRelive(kind, () => this.#countDown(kind, ms)),
    );
    timer_fuhuo.startTimer(ms);
  }

  /** What coming back on the spot costs. */
  onItemChange(): void {
    const soul = ConfigManager.getGlobalPars('BUY_FUHUOZHU') ?? '';
    const held = ItemManager.getAllItemCountById(soul);
    const need = GlobalData.playerData.getNetNumber(NET_ATT.attr_Relive_item_count);
    const { txt_item, txt_count } = this.#ui;
    txt_item.string = itemRow(soul)?.name ?? '';
    txt_count.string = `(${held}/${need})`;
    // Just enough is enough: 3 held of 3 needed shows green. The colour only informs and locks no
    // button.
    txt_count.color = held >= need ? GOOD : BAD;
  }

  reliveYuandi(): void {
    this.sendRelive(Kind.yuandi);
  }
  reliveFuhuodian(): void {
    this.sendRelive(Kind.fuhuo);
  }
  reliveHuicheng(): void {
    this.sendRelive(Kind.huicheng);
  }

  sendRelive(kind: Kind, refused: () => void = () => {}): void {
    const request = { intValue: kind, intValue2: 0 };
    const revive = ({ x, y }: { x: number; y: number }) => {
      const own = ThingManager.instance.playerThing;
      // The news for all players may have been faster.
      if (own && isDead()) comeBack(own, x, y);
      // The dialog may be gone by the time the answer comes, yet the actor above is still brought
      // back.
      if (isValid(this)) this.onClickCloseBtn();
    };
    const stay = () => {
      // Without this check a late refusal could start a countdown for someone already alive.
      if (isValid(this) && isDead()) refused();
    };
    NetClient.ask(MsgId.C2S_387, request, revive, stay, ...this.#buttons);
  }
}

function describe(killerId: string): string {
  // Takes the server's time rather than the device's clock.
  const time = DateUtils.formatTime2Date(SvrTimeUtils.getSvrTime(), DateDisplay.DISPLAY_2);
  return `<color=#a59070>[${time}]</color><br/>${nameKiller(killerId)}`;
}

function nameKiller(id: string): string {
  // A killer that is no longer in the world, or was never given, leaves the kind undefined and
  // ends in the general sentence below.
  const data = ThingManager.instance.getThing(id)?.getData();
  const kind = data?.getNumber(NET_ATT.net_type);
  if (kind === ThingType.THING_USER) {
    return `玩家<color=#f10101>${richName(data!.getString(NET_ATT.net_name))}</color><br/>杀死了您`;
  }
  // Anything but a monster gives false here, and a monster without a table row gives nothing; both
  // get the general sentence.
  const row =
    kind === ThingType.THING_MONSTER &&
    ConfigManager.getData(DataFileName.MonsterData, data!.getString(NET_ATT.net_template_id));
  return row ? `<color=#f10101>${row.name}[${row.lv}级]</color><br/>击杀了您` : '很遗憾您被击杀了';
}
