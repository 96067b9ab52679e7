/*
 * Collects equipment chosen in the bag and donates it for points. The two windows work together
 * through events: pieces come in and go by the add and remove events, and giveBack reports those
 * that are free again. The chosen pieces in #datas are the one source for the list, the points and
 * the request. Opening fills the rewards and brings up the bag, while renewing only redraws.
 * Donated pieces leave by the same path as one taken back by hand.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { greenIf } from '../data/const/colours';
import { DialogName } from '../data/DialogName';
import { equipRow } from '../data/itemRows';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import { Button, Label, Node, ProgressBar } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { MsgId } from '../net/proto/MsgId';
import type { ItemMsg } from '../net/proto/messages';
import { BaseDialog } from '../ui/BaseDialog';
import { itemsOf } from '../ui/cells';
import { DragBase, DragGroup } from '../ui/DragBase';
import { ItemCell } from '../ui/ItemCell';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { MsgManager } from '../ui/messages/MsgManager';
import { SysOpenManager } from '../ui/opening/SysOpenManager';
import { PopManager } from '../ui/pop/PopManager';
import { MuteGroup } from '../ui/windowConst';

const MOST_POINTS = 1000;
/** The row with what it is rewarded with. */
const REWARDS = '1000';
const PLACES = 16;

/** Tells the bag that one piece, or all, are not chosen any more. */
const giveBack = (item?: ItemMsg, isExit?: boolean) =>
  EventCenter.instance.emit(EventType.DONATE_EQUIP_CANCLE, { item, isExit });

/** Equipment for points and rewards. It is chosen in the bag beside it. */
export class JuanxianDlg extends BaseDialog {
  override muteGroup: MuteGroup = MuteGroup.Bag;
  readonly #ui = this.refs({
    list: List,
    rewards: List,
    score: ProgressBar,
    'score/txt': Label,
    txtLeft: Label,
    btnDonate: [Button],
    second: Node,
    txtNeed: Label,
  });
  #datas: ItemMsg[] = [];

  override onLoad(): void {
    super.onLoad();
    const { list, second } = this.#ui;
    list.renderCallback = (node, _i, item: ItemMsg | null) => {
      const cell = node.getComponent(ItemCell)!;
      cell.init(item);
      // An empty place passes null instead of a handler, so pressing it does not take back a piece
      // shown there earlier.
      cell.registerHandler(item && (() => this.#takeBack(item)));
    };
    second.active = SysOpenManager.isOpenRecharge();
    const target = this.node.addComponent(DragBase);
    target.dragGroup = DragGroup.Juanxian;
    // Only announces the drop. The piece does not enter #datas here but through DONATE_EQUIP_ADD.
    target.onDropFun = (cell) => {
      if (cell.dragGroup === DragGroup.Bag)
        EventCenter.instance.emit(EventType.DONATE_EQUIP_DROP, { data: cell.dataSource, cell });
    };
    this.hear(EventType.DONATE_EQUIP_ADD, this.#add);
    this.hear(EventType.DONATE_EQUIP_REMOVE, this.#remove);
    this.hear(EventType.ITEM_CHANGE, this.#dropGone);
    this.watch([NET_ATT.attr_juanxian_count, NET_ATT.attr_todayrecharge_real_rmb], this.#showLimits);
  }

  override refresh(): void {
    this.#ui.rewards.setData(itemsOf(ConfigManager.getData(DataFileName.DonateData, REWARDS)?.itemMsg));
    this.renew();
    // It finds this window open and lets the player choose.
    LayerManager.instance.showDlg(DialogName.BagDlg);
  }
  /** The bag stays as the player has turned it. */
  override renew(): void {
    this.#showLimits();
    this.#draw();
  }

  override closed(): void {
    // Names no piece: the exit flag stands for all of them at once.
    giveBack(undefined, true);
    super.closed();
  }

  /**
   * Added up anew at each use, so it follows #datas without a sum of its own to keep in step.
   * Pieces worth 300 and 450 give 750, which #draw shows as 0.75 of the bar and as 750/1000.
   */
  get #points(): number {
    return this.#datas.reduce((sum, { id }) => sum + Number(equipRow(id)?.donate), 0);
  }

  #draw(): void {
    const { list, score, 'score/txt': txtScore } = this.#ui;
    list.setData(this.#datas, PLACES);
    score.progress = this.#points / MOST_POINTS;
    txtScore.string = `${this.#points}/${MOST_POINTS}`;
  }

  #showLimits(): void {
    const { txtLeft, btnDonate, txtNeed } = this.#ui;
    const { playerData: player } = GlobalData;
    const done = player.getNetNumber(NET_ATT.attr_juanxian_count);
    // What remains of the allowance: with 5 allowed and 2 made, 3 are shown.
    txtLeft.string = ConfigManager.getGlobalInt('juanXianCount') - done;
    const hasRecharged = player.todayRealRecharge > 0;
    // Index 1 is the second donate button. Only this one depends on a recharge made today; the
    // first is left as it is.
    btnDonate[1]!.interactable = hasRecharged;
    txtNeed.color = greenIf(hasRecharged);
  }

  #add(item: ItemMsg): void {
    // Tests the sum before the new piece counts, so the last one may pass the limit: at 950 a
    // piece worth 100 is still taken and makes 1050, and the next is refused.
    if (this.#points >= MOST_POINTS) {
      MsgManager.showErrorText('所需积分已达上限');
      // The piece was chosen on the other side already, so a refusal has to be reported or it
      // would stay marked there.
      giveBack(item);
      return;
    }
    this.#datas.push(item);
    this.#draw();
  }

  #remove({ realId }: ItemMsg): void {
    // Compares realId because two pieces of the same kind share their id. A piece that is not
    // there changes nothing.
    this.#datas = this.#datas.filter((item) => item.realId !== realId);
    this.#draw();
  }

  /**
   * For removals that begin in this window: unlike #remove, which answers an event, it also
   * reports the piece as free.
   */
  #takeBack(item: ItemMsg): void {
    this.#remove(item);
    giveBack(item);
  }

  /** What was worn or recycled meanwhile cannot be given any more. */
  #dropGone(): void {
    // #remove puts a new array in place of the old one instead of cutting it, so this loop runs on
    // over the old one and skips no piece.
    for (const item of this.#datas) if (!ItemManager.getItemInfoByRealId(item.realId)) this.#takeBack(item);
  }

  onRules(): void {
    PopManager.showRule(LanguageConst.donate_help);
  }

  /** 1 for the plain reward, 2 for the better one. */
  onDonate(_event: unknown, type: number): void {
    if (!this.#datas.length) {
      MsgManager.showErrorText('请放入需要捐献的装备');
      return;
    }
    // A copy of what is sent. The player may add or remove pieces before the answer arrives, and
    // only those in the request may leave afterwards.
    const given = [...this.#datas];
    const equipList = given.map(({ realId: strValue }) => ({ strValue }));
    const done = () => {
      // Some may have gone already through #dropGone if the bag changed first; removing them again
      // leaves #datas as it is.
      for (const item of given) this.#takeBack(item);
    };
    this.ask(MsgId.C2S_2166, { equipList, type }, done, ...this.#ui.btnDonate);
  }
}
