/*
 * Shows the twelve holes with the stars worn in them, the progress of the chosen one, and the bag
 * page by page. Clicks on holes and bag cells become requests through the fate manager, which owns
 * the data; this view keeps only the chosen hole and the page. It redraws when the manager, the
 * items or certain player attributes change, so most actions here don't draw their result
 * themselves. Whatever costs gold or devours everything asks the player first.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { COLOR_CONST } from '../data/const/colours';
import { ItemIndex } from '../data/const/items';
import { DialogName } from '../data/DialogName';
import { LanguageConst } from '../data/text/LanguageConst';
import { Button, Label, Node, type PointerInput, RichText } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventType } from '../kit/EventType';
import { format } from '../kit/format';
import { formatNum } from '../kit/numbers';
import { MsgId } from '../net/proto/MsgId';
import type { ItemMsg } from '../net/proto/messages';
import { BaseView } from '../ui/BaseView';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { MsgManager } from '../ui/messages/MsgManager';
import { PopManager } from '../ui/pop/PopManager';
import { TipsComp } from '../ui/tips/TipsComp';
import { TipsManager } from '../ui/tips/TipsManager';
import { UIEffectComp } from '../ui/UIEffectComp';
import { UiUtils } from '../ui/UiUtils';
import { FateBagCell, FateHole, OPENED, RISEN } from './cells';
import { act, type ItemCellMingGe } from './ItemCellMingGe';
import { LieMingManager as fates, levelOf } from './LieMingManager';
import { canOpen, ENOUGH, HOLES, isOpen, paintIf, priceOf, SHORT } from './opening';

const BAG = ItemIndex.liemingBagIndex;
/**
 * The list gets this many entries every time, with null for empty cells.
 */
const CELLS = 16;
const ESSENCE = '280901';
const ANSWERS = { btnNum: 2, okStr: '确定', cancelStr: '取消' };

/** Devouring is for good: a star that is better than the worn one goes only when the player says so again. */
export function devourAfterAsking(id: string, level: number, devour: () => void): void {
  // False also for a star that has no hole or whose hole is locked, so these go without a
  // question. An open, empty hole counts as an improvement and therefore asks.
  if (!fates.isBatterLieMingWear(id, level)) devour();
  else PopManager.showPop('该命格优于已装备的命格，是否仍要吞噬', devour, null, ANSWERS);
}

/** Twelve holes for fate stars, and the bag in which the others lie. */
export class LieMingLevelView extends BaseView {
  readonly #ui = this.refs({
    hole: [FateHole],
    txtName: Label,
    txtExp: RichText,
    btnRise: Button,
    dotRise: Node,
    bag: List,
    page: [Node],
    txtCount: Label,
    txtEssence: Label,
    essence: TipsComp,
    btnDevour: Button,
    btnTidy: Button,
  });
  /**
   * Counted from 0, like the hole below.
   */
  #page = 0;
  #hole = 0;

  override onLoad(): void {
    super.onLoad();
    const { hole, bag, essence } = this.#ui;
    hole.forEach(({ node }, i) => {
      UiUtils.onAddEvent(
        node,
        (event) => this.handleSeleEquipItem(i, event),
        () => fates.takeOff(i),
      );
    });
    // The manager's methods refer to it by name and not through `this`, which is why wear can be
    // handed over bare, as canRise is further down.
    bag.renderCallback = (node, _i, star: ItemMsg | null) =>
      node.getComponent(FateBagCell)!.show(star, this.#offer, fates.wear);
    essence.setData(LanguageConst.mingge_jinghua);
    UIEffectComp.prepare(this.node, OPENED, RISEN);
    // Chosen once, before the first drawing; later redraws leave the player's own choice alone.
    this.#hole = this.getAutoSeleIndex();
    this.hear(EventType.LIEMING_EQUIP_CHANGED, this.#draw);
    this.hear(EventType.ITEM_CHANGE, this.#draw);
    const { attr_lh_bag_page, attr_gold, attr_bind_gold, net_zslevel } = NET_ATT;
    // The number of open bag cells is read from attr_lh_bag_page, so a bought page shows up
    // through this.
    this.watch([attr_lh_bag_page, attr_gold, attr_bind_gold, net_zslevel], this.#draw);
    this.#draw();
  }

  /** The first star that can rise, else the lowest. */
  getAutoSeleIndex(): number {
    // Locked and empty holes drop out here, which lets the level below be read without a check.
    const worn = Array.from({ length: HOLES }, (_, i) => i).filter(
      (i) => fates.getLieMingEquipDataByIndex(i)?.itemId,
    );
    const level = (i: number) => fates.getLieMingEquipDataByIndex(i)!.level;
    // With nothing worn this is Infinity, but then both searches below find nothing and the first
    // hole is taken.
    const lowest = Math.min(...worn.map(level));
    // Worn at levels 3, 1 and 2 in holes 0, 4 and 7, with none able to rise, the choice is hole 4.
    // Among equal levels the first hole wins.
    return worn.find(fates.canRise) ?? worn.find((i) => level(i) === lowest) ?? 0;
  }

  #draw(): void {
    for (const [i, hole] of this.#ui.hole.entries()) hole.show(i, i === this.#hole);
    this.#drawChosen();
    this.#drawBag();
  }

  #drawChosen(): void {
    const { txtName, txtExp, dotRise } = this.#ui;
    const { itemId = '' } = fates.getLieMingEquipDataByIndex(this.#hole) ?? {};
    // The hint for an empty hole is found by its number: hole 3 reads the row `35_3`.
    const hint = ConfigManager.getData(DataFileName.EquipTipsData, `35_${this.#hole}`)?.desc ?? '';
    txtName.string = itemId ? ItemManager.getItemName(itemId) : hint;
    txtName.color = itemId ? ItemManager.getItemColor(itemId) : COLOR_CONST.WHITE;
    txtExp.string = this.#progress(itemId);
    dotRise.active = fates.canRise(this.#hole);
  }

  /**
   * The order of the checks matters: needOf gives null for an empty hole as well as for a star
   * without a next level, so emptiness must be ruled out before null can mean the highest level.
   */
  #progress(itemId: string): string {
    if (!isOpen(this.#hole)) return paintIf(false, '未解锁');
    if (!itemId) return paintIf(false, '未装备物品');
    const need = fates.needOf(this.#hole);
    if (need === null) return paintIf(false, '已满级');
    const exp = fates.getLieMingExp();
    return `命格经验：${paintIf(exp >= need, `${exp}/${need}`)}`;
  }

  /**
   * Drawn apart from the rest, so that turning a page needn't redraw the holes.
   */
  #drawBag(): void {
    const { bag, page, txtCount, txtEssence } = this.#ui;
    const { pageSize, room } = fates;
    const from = this.#page * pageSize;
    const stars = ItemManager.getItemsInfo(BAG) ?? [];
    // With pages of 16, page 1 takes the entries 16 to 31; whatever is missing becomes null and is
    // drawn as an empty cell.
    bag.setData(Array.from({ length: CELLS }, (_, i) => stars[from + i] ?? null));
    page.forEach((node, i) => {
      // A page is locked when its first cell lies beyond the open ones: with 32 open and pages of
      // 16, pages 0 and 1 are open and page 2 is locked.
      const isLocked = i * pageSize >= room;
      node.getChild('lock')!.active = isLocked;
      node.getChild('txt')!.active = !isLocked;
      node.getChild('selectedFlag')!.active = i === this.#page;
    });
    const count = fates.stars().length;
    txtCount.string = `${count}/${room}`;
    txtCount.color = count < room ? ENOUGH : SHORT;
    txtEssence.string = ItemManager.getAllItemCountById(ESSENCE);
  }

  // ---- holes ----

  handleSeleEquipItem(index: number, event: PointerInput): void {
    // Chosen and drawn before anything else, so the progress shown belongs to the hole that the
    // menu or question is about.
    this.#hole = index;
    this.#draw();
    this.try2ShowTips(index, event);
  }

  try2ShowTips(index: number, event: PointerInput): void {
    const { node, cell } = this.#ui.hole[index]!;
    // Comes first because candidateFor answers only for an open hole without a star; a locked or
    // filled hole gives null and falls through to its own case. An open hole for which the bag has
    // nothing ends without any action.
    const candidate = fates.candidateFor(index);
    if (candidate) fates.wear(candidate);
    else if (fates.getLieMingEquipDataByIndex(index)?.itemId)
      cell.offer([act('脱  下', () => fates.takeOff(index))], event);
    else if (canOpen(index)) {
      const text = format('是否消耗%s钻石开启此孔', formatNum(priceOf(index)));
      PopManager.showPop(text, () => fates.open(index), null, ANSWERS);
    } else if (!isOpen(index)) TipsManager.showTips(node, event.uiPos);
  }

  onRise(): void {
    const index = this.#hole;
    // A locked hole usually holds no star either, so the lock is reported first.
    if (!isOpen(index)) MsgManager.showErrorText('当前位置未解锁');
    else if (!fates.getLieMingEquipDataByIndex(index)?.itemId) MsgManager.showErrorText('当前位置未装备');
    else fates.rise(index, this.#ui.btnRise);
  }

  // ---- bag ----

  readonly #offer = (star: ItemMsg, cell: ItemCellMingGe, event: PointerInput): void => {
    const level = levelOf(star);
    const isLocked = star.isBinded === 1;
    const devour = () => devourAfterAsking(star.id, level, () => fates.devour(star));
    // Hole 0 is a valid place, hence the comparison with 0 and not a test for truth; a missing row
    // counts as -1 and offers no wearing.
    const isWearable = (ItemManager.getEquipConfigById(star.id)?.putSpace ?? -1) >= 0;
    const actions = [
      act(isLocked ? '解除锁定' : '锁定命格', () => fates.lock(star, !isLocked)),
      ...(isLocked ? [] : [act('吞  噬', devour)]),
      ...(isWearable ? [act('穿 戴', () => fates.wear(star))] : []),
    ];
    cell.offer(actions, event);
  };

  onDevourAll(): void {
    const devour = () => fates.devourAll(this.#ui.btnDevour);
    PopManager.showPop('是否吞噬背包内全部未锁定的命格', devour, null, ANSWERS);
  }

  handleClickPageBtn({ target }: PointerInput, page: number): void {
    const { room } = fates;
    // Also the index of the first closed page. With 32 cells open and pages of 16 it is 2: pages 0
    // and 1 are turned to, page 2 can be bought, and page 3 answers that the third page must be
    // opened first.
    const open = Math.floor(room / fates.pageSize);
    if (page < open) {
      this.#page = page;
      this.#drawBag();
    } else if (page > open) MsgManager.showErrorText(format('请先开启第%d页', open + 1));
    else {
      // Prices are a comma-separated list with one place for each page, counted from 0: in
      // "0,50,100" page 2 costs 100.
      const price = ConfigManager.getGameLieMingConstByKey('cost')?.split(',')[page];
      const text = format('是否花费%s钻石激活第%s页？', price, page + 1);
      // The server opens the next one, whichever that is by then.
      const buy = () =>
        fates.room === room && this.ask(MsgId.C2S_1836, null, () => {}, target.getComponent(Button)!);
      PopManager.showPop(text, buy, null, ANSWERS);
    }
  }

  onTidy(): void {
    const tidied = () => MsgManager.showSuccess('整理完成');
    this.ask(MsgId.C2S_314, { intValue: BAG }, tidied, this.#ui.btnTidy);
  }
  onHelp(): void {
    PopManager.showRule(LanguageConst.liemingjieshao, '命格说明');
  }
  onExchange(): void {
    LayerManager.instance.showDlg(DialogName.LieMingDuiHuanDlg);
  }
  onHunt(): void {
    LayerManager.instance.showDlg(DialogName.LieMingGetDlg);
  }
}
