/*
 * Runs the treasure hunt: a panel with three tabs, the page that draws, and the window with what a
 * draw has brought. A press goes to `showAlert`, which offers to buy missing keys, and on to
 * `sendMsgXunBaoRock`, whose reply renews the progress and opens the window unless a setting
 * prevents it. Drawing again from the window comes back to the page as an event that carries the
 * same message object.
 */
import { ConfigManager } from '../../data/config/ConfigManager';
import { greenIf } from '../../data/const/colours';
import { POP_CHECK_CONST } from '../../data/const/messages';
import { DialogName } from '../../data/DialogName';
import { DownLoadUtils } from '../../data/files/DownLoadUtils';
import { LanguageConst } from '../../data/text/LanguageConst';
import { Button, isValid, Label, Node, ProgressBar, RichText, Sprite } from '../../engine';
import { ItemManager } from '../../items/ItemManager';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { format } from '../../kit/format';
import { TimeDisplay } from '../../kit/TimeDisplay';
import type { Reply } from '../../net/MessageProto';
import { MsgId } from '../../net/proto/MsgId';
import { SetManager } from '../../settings/SetManager';
import { UserConfigConst } from '../../settings/UserConfigConst';
import { BaseDialog } from '../../ui/BaseDialog';
import { BaseView } from '../../ui/BaseView';
import { ItemCell } from '../../ui/ItemCell';
import { LayerManager } from '../../ui/LayerManager';
import { List } from '../../ui/List';
import { ListItem } from '../../ui/ListItem';
import { paint } from '../../ui/markup/HtmlUtils';
import { PopManager } from '../../ui/pop/PopManager';
import { Tab } from '../../ui/Tab';
import { TimerComp } from '../../ui/TimerComp';
import { ActiveManager } from '../ActiveManager';
import type { ActivityPars } from '../ActivityDlg';
import { type ActivityRow, ActivityType } from '../schedule';

/**
 * In the order of the tabs, since `onSelectTab` picks by index.
 */
const PAGES = [DialogName.XunBaoView, DialogName.XunBaoJiLuView, DialogName.XunBaoCangKuView];

/** The treasure hunt: its draws, what was found, and where it is kept. */
export class XunBaoPanelView extends BaseView<ActivityPars> {
  readonly #ui = this.refs({ subNode: Node, tabMenu: Tab });
  #data!: ActivityRow;

  override onLoad(): void {
    super.onLoad();
    this.#ui.tabMenu.isRepeatEvent = true;
    this.#ui.tabMenu.bindSelectHandler((index) => this.onSelectTab(index));
  }
  override refresh({ data }: ActivityPars): void {
    // Has to be set before the tab is selected, because `onSelectTab` hands it on to the page.
    this.#data = data;
    this.#ui.tabMenu.selectIndex = 0;
  }
  onSelectTab(index: number): void {
    this.showSubView(PAGES[index]!, this.#ui.subNode, 1, this.#data);
  }
}

/** Of the marker on the bar: where the track begins, seen from its place in the layout, and how long it is. */
const [START, TRACK] = [-20, 520];

interface Sent {
  readonly intValue: number;
  readonly strValue: string;
}

/** Keys are spent on finds, which go into the warehouse. */
export class XunBaoView extends BaseView<ActivityRow> {
  readonly #ui = this.refs({
    endtime: TimerComp,
    progress: ProgressBar,
    box_count: Node,
    txt_count: Label,
    box_item: Node,
    activeIndesc: RichText,
    txtKeys: Label,
    poster: Sprite,
    btnrock1: Button,
    btnrock10: Button,
    btnrock50: Button,
  });
  /**
   * A missing or zero maximum becomes 1, so that `#show` does not divide by zero.
   */
  readonly #most = ConfigManager.getGlobalInt('xunbaoMaxCount') || 1;
  /**
   * In this order: the price of one missing key, the item id of the key, and the id of the other
   * item named in the question to the player.
   */
  readonly #cost = (ConfigManager.getGlobalPars('xunbaoConsume') ?? '').split(',');
  #data!: ActivityRow;
  #start = 0;
  /** The last draw. */
  #sent: Sent | null = null;

  override onLoad(): void {
    super.onLoad();
    const { box_count, box_item, endtime } = this.#ui;
    // Read once, before `#show` moves the marker; read later, it would contain the progress
    // already. A layout x of 100 gives 80 here, and half way the marker stands at 80 + 0.5 * 520 =
    // 340.
    this.#start = box_count.x + START;
    box_item.active = false;
    endtime.init('', '已结束', TimeDisplay.DISPLAY_11);
    this.hear(EventType.XUNBAO_AGAIN_SEND, (sent) => {
      // Compared by identity, not by content: the page answers for the draw it sent last, and
      // ignores a message from an older draw or from another page.
      if (sent === this.#sent) this.showAlert(sent.intValue, sent.strValue);
    });
    this.hear(EventType.ITEM_CHANGE, this.#showKeys);
  }

  override refresh(data: ActivityRow): void {
    // The boxes of another activity are hidden until its own reply comes. On the first call
    // `#data` is still unset, whatever its type says, hence the `?.`.
    if (data.id !== this.#data?.id) this.#ui.box_item.active = false;
    this.#data = data;
    this.#ui.activeIndesc.string = data.desc;
    if (data.imgBg) this.loadRemoteImg(DownLoadUtils.getImgUrl(data.imgBg), this.#ui.poster);
    this.#showKeys();
    this.#ask();
    // For an operating activity the time left has to come from the server. For the other types the
    // manager knows it, and null counts as already over.
    if (data.type !== ActivityType.operating) {
      this.#ui.endtime.startTimer(ActiveManager.instance.leftOf(data) ?? 0);
      return;
    }
    // Otherwise the countdown of the activity shown before would run on until the answer comes.
    this.#ui.endtime.clear();
    ActiveManager.instance.sendMsg(data.id, (reply, code) => {
      // The object is compared, not the id, so a reply is also dropped when a later `refresh` has
      // brought new data for the same activity.
      if (code === 0 && reply && isValid(this) && this.#data === data)
        this.#ui.endtime.startTimer(Number(reply.time));
    });
  }

  get #keys(): number {
    return ItemManager.getAllItemCountById(this.#cost[1]!);
  }
  #showKeys(): void {
    this.#ui.txtKeys.string = this.#keys;
  }

  #ask(): void {
    const { id } = this.#data;
    this.ask(MsgId.C2S_2336, { strValue: id }, (reply) => this.#data.id === id && this.#show(reply));
  }

  #show({ count, itemCount }: Reply<2336>): void {
    const { progress, box_count, txt_count, box_item } = this.#ui;
    txt_count.string = count;
    // Held at 1, so that bar and marker stop at the end: 300 draws with a maximum of 200 would
    // give 1.5.
    const part = Math.min(count / this.#most, 1);
    progress.progress = part;
    box_count.x = this.#start + part * TRACK;
    box_item.active = true;
    for (const { id, num } of ConfigManager.getXunBaoShowItemByHDID(this.#data.id)) {
      const box = box_item.getChild(`box${id}`);
      // Ids start at 1 and the list at 0: `box3` takes entry 2.
      const entry = itemCount[id - 1];
      if (!box) continue;
      // A box without an entry is hidden, and shown again once a later reply has one.
      box.active = !!entry;
      if (!entry) continue;
      const { strValue, intValue, intValue2 } = entry;
      box.getChild('ItemCell', ItemCell)!.init({ id: strValue, count: intValue2, isBinded: 0 });
      box.getChild('txt_limit', RichText)!.string = paint(greenIf(intValue > 0), `${intValue} / ${num}`);
    }
  }

  // ---- drawing ----

  /** Until the answer nobody knows how many keys are left, however the next draw is asked for. */
  get #isWaiting(): boolean {
    // One button answers for all three, because they are handed to the same request.
    return this.#ui.btnrock1.resting;
  }

  onDraw(_event: unknown, count: unknown): void {
    this.showAlert(Number(count), this.#data.id);
  }

  /** Missing keys are bought, if the player agrees. */
  showAlert(count: number, activity: string): void {
    if (this.#isWaiting) return;
    const [price, key = '', goods = ''] = this.#cost;
    // A draw takes one key. Ten draws with 3 keys in the bag leave 7 missing, and at a price of
    // 100 the question names 700.
    const missing = count - this.#keys;
    const send = () => this.sendMsgXunBaoRock(count, activity);
    if (missing <= 0) {
      send();
      return;
    }
    const name = (id: string) => ItemManager.getItemRichName(id);
    const { xunbao_desc1 } = LanguageConst;
    const text = format(xunbao_desc1, missing * Number(price), name(goods), missing, name(key), missing);
    // The player may answer when the page is already gone, so it is checked before anything is
    // sent.
    PopManager.showPop(text, () => isValid(this) && send(), null, {
      btnNum: 2,
      check: POP_CHECK_CONST.XUNBAO_ATERT,
      notSelected: true,
    });
  }

  sendMsgXunBaoRock(intValue: number, strValue: string): void {
    // Checked again here, since another draw may have been sent while the question was open.
    if (this.#isWaiting) return;
    const msg = { intValue, strValue };
    // The very object that goes to the window as well. When it comes back with the event, it is
    // recognised by this reference, so it must not be copied on the way.
    this.#sent = msg;
    const drawn = ({ list: items }: Reply<2331>) => {
      // The draw has changed the progress and the boxes, so both are asked for anew, even when no
      // window is opened.
      this.#ask();
      if (!SetManager.isOn(UserConfigConst.xunbaoShowReward))
        LayerManager.instance.showDlg(DialogName.XunBaoGetRewardView, { items, msg });
    };
    const { btnrock1, btnrock10, btnrock50 } = this.#ui;
    // All three buttons are passed along and rest until the answer, which is what `#isWaiting`
    // reads. It also holds back draws that do not come from a button, such as one repeated from
    // the window.
    this.ask(MsgId.C2S_2331, msg, drawn, btnrock1, btnrock10, btnrock50);
  }

  onRules(): void {
    const { xunbao_info_txt, xunbao_info_title } = LanguageConst;
    PopManager.showRule(xunbao_info_txt, xunbao_info_title);
  }
}

interface Finds {
  readonly items?: Reply<2331>['list'];
  readonly msg?: Sent;
}

/** What one draw has brought. */
export class XunBaoGetRewardView extends BaseDialog<Finds> {
  readonly #ui = this.refs({ listget: List, btnrock: Node, btnrockLabel: Label });
  #msg: Sent | null = null;

  override refresh({ items, msg }: Finds): void {
    const { listget, btnrock, btnrockLabel } = this.#ui;
    // Without `items` the list keeps what it had.
    if (items) listget.setData(items);
    // The draw to repeat. Without it there is nothing to send, and the button is hidden.
    this.#msg = msg ?? null;
    btnrock.active = !!msg;
    btnrockLabel.string = `再寻宝${msg?.intValue ?? ''}次`;
  }

  onAgain(): void {
    const msg = this.#msg;
    // Closed first, because the reply to the next draw opens the same window with its own finds.
    LayerManager.instance.closeDlg(DialogName.XunBaoGetRewardView);
    if (msg && msg.intValue > 0) EventCenter.instance.emit(EventType.XUNBAO_AGAIN_SEND, msg);
  }
}

export class FindCell extends ListItem<Reply<2331>['list'][number]> {
  readonly #ui = this.refs({ ItemCell });

  override updateByDataSource(): void {
    const { strValue: id, intValue: count } = this.dataSource!;
    this.#ui.ItemCell.init({ id, count, isBinded: 0 });
  }
}
