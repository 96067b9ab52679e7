/** Panels that sell packs. */
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { Pairs } from '../data/config/rows/cells';
import { COLOR_CONST, greenIf } from '../data/const/colours';
import { ACTIVE_STATUS } from '../data/const/systems';
import { getFashionShowId } from '../data/GameUtils.models';
import { Label, Node, RichText } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { format } from '../kit/format';
import { MyLog } from '../kit/MyLog';
import { Claim } from '../ui/Claim';
import { fillCells, itemsOf } from '../ui/cells';
import { ItemCell } from '../ui/ItemCell';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import type { Reward } from '../ui/RewardRow';
import { UserModelComp } from '../world/dress/UserModelComp';
import { TitleView } from '../world/head/TitleView';
import type { RewardRow } from './ActiveConfigManager';
import { ActiveManager } from './ActiveManager';
import type { ActivityPars } from './ActivityDlg';
import { ActivityView, limitOf, targetOf } from './ActivityView';
import { amountOf, buy, Currency, canPay, currencyWord, type Price, priceLabel, priceOf } from './price';
import { SKILL_PACK } from './skillPack';

/**
 * Sells packs for real money or for currency in the game, and shows what they hold and cost. Views
 * read a price from the pack's row, decide whether it can be offered, and pass a purchase to
 * `buy`, which either starts a recharge or asks first and then lets the view send its request.
 * Packs close when their purchase limit is reached. Some views fill list items through `describe`,
 * others set records or labels themselves. The last view differs: its pack is one row among tasks,
 * and owning it unlocks their rewards.
 */
const { Active_NotGet, Active_CanGet, Active_HasGet } = ACTIVE_STATUS;

/**
 * The first condition is the price: ['1', '100', '200'] becomes gold, 100 now and 200 before.
 */
const priceOfPack = ({ conditionMagicPars }: RewardRow): Price => priceOf(conditionMagicPars?.[0]);
/** Each job may get something else. */
const byJob = (pairs: Pairs) =>
  itemsOf(pairs?.map((pair) => pair.map((part) => ItemManager.getValyeByJob(part))));

abstract class PackView extends ActivityView {
  /**
   * The callback runs only for currency of the game, once the player agrees. For real money `buy`
   * starts a recharge and never calls it, so nothing is sent from here.
   */
  protected override take(row: RewardRow): void {
    const { pid: id, id: subid } = row;
    if (!ActiveManager.instance.mustWaitFor(id, subid))
      buy(priceOfPack(row), { id, subid }, () => this.send(row));
  }

  /** Sold out at its limit. */
  protected override taken(row: RewardRow): void {
    // A pack without a limit is never passed on as taken, and one with a limit only when the count
    // equals it.
    if (limitOf(row) && limitOf(row) === this.takenOf(row)) super.taken(row);
  }

  protected offer(row: RewardRow): Partial<Reward> {
    const price = priceOfPack(row);
    const status = this.statusOf(row);
    const label = priceLabel(price);
    // The currency has to be checked too, because canPay is true for all real money and would
    // light those packs always. At a price of 100 gold, 120 lights the button; with 80 it is still
    // offered, but unlit.
    const isAffordable = status === Active_NotGet && price[0] === Currency.gold && canPay(price);
    return {
      price: label,
      isOffered: label !== '' && status !== Active_HasGet,
      isLit: status === Active_CanGet || isAffordable,
    };
  }
}

/** Packs of which each player can buy some. */
export class KaiFuTeHuiView extends PackView {
  readonly #ui = this.refs({ list: List, btn_zhixiang: Node });

  protected override draw(): void {
    super.draw();
    // Comes after super.draw(), so that the count is that of the rows now in the list. The node
    // shows from the fourth on.
    this.#ui.btn_zhixiang.active = this.#ui.list.numItems > IN_VIEW;
  }
  protected override describe(row: RewardRow): Partial<Reward> {
    return {
      ...this.offer(row),
      ...this.noteOf(row),
      text: row.desc,
      items: byJob(row.awardMagicPars),
    };
  }

  protected override taken(row: RewardRow): void {
    super.taken(row);
    // Told at each purchase of this pack, whether or not its limit is reached.
    if (row.id === SKILL_PACK) EventCenter.instance.emit(EventType.JINENG_GIFT_CHANGE);
  }
}

/** Fashion, shown on the player's own figure. */
export class XuanKuShiZhuangView extends PackView {
  readonly #ui = this.refs({ model: UserModelComp, title: TitleView });

  override refresh(pars: ActivityPars): void {
    super.refresh(pars);
    // In place of a banner the row names what is worn.
    const [titleId = '', clothes, weapon] = pars.data.activenameimg.split(',');
    const { model, title } = this.#ui;
    model.node.active = weapon !== undefined;
    title.show(ConfigManager.getData(DataFileName.TitleData, titleId));
    if (!clothes || !weapon) {
      MyLog.error('未配置时装显示数据', pars.data.id);
      return;
    }
    const looks = { clothId: getFashionShowId(clothes), weaponId: getFashionShowId(weapon) };
    model.changeRes({ ...looks, wingId: -1, fabaoId: -1, hunhuanLv: -1, zqHuanhuaLv: 0 });
  }

  /**
   * The field that would name a picture holds ids here, so none may be loaded from it.
   */
  protected override banner(): string {
    return '';
  }
  protected override isShown(): boolean {
    return true;
  }
  protected override describe(row: RewardRow): Partial<Reward> {
    // Only the first reward is named and shown; further ones in the row do not appear.
    const [item] = itemsOf(row.awardMagicPars);
    return {
      ...this.offer(row),
      text: item ? ItemManager.getItemName(item.id) : '',
      items: item ? [item] : [],
      note: this.refusalOf(row) ?? '',
      noteColor: COLOR_CONST.RED,
    };
  }
}

/** Before and now, each as an amount with the word of its currency. */
function prices(row: RewardRow): readonly [before: string, now: string] {
  // The old price is an amount as it stands, but for real money the present one is a product id,
  // which amountOf has to look up. A product that is not sold leaves just the word of the
  // currency.
  const price = priceOfPack(row);
  const word = currencyWord(price);
  return [`${price[2]}${word}`, `${amountOf(price) ?? ''}${word}`];
}

interface Pack {
  readonly row: RewardRow;
  /**
   * Why it cannot be bought, or null if it can.
   */
  readonly refusal: string | null;
  readonly buy: () => void;
}

/** A few packs that are cheaper than they were. */
export class ChaoZhiGiftNewView extends PackView {
  protected override picture = 'bg/huodong_czlb.jpg';
  readonly #ui = this.refs({ list: List });

  protected override draw(): void {
    const packs = this.state ? this.rows.filter((row) => this.isShown(row)) : [];
    const { list } = this.#ui;
    // Up to three stand in the middle.
    list.node.width = Math.min(packs.length, IN_VIEW) * CARD - GAP;
    list.setData(
      packs.map((row): Pack => ({ row, refusal: this.refusalOf(row), buy: () => this.take(row) })),
    );
  }
}
/**
 * Also used further up, but only within methods, which run once the module has loaded. Read while
 * those classes are being defined, it would throw.
 */
const IN_VIEW = 3;
const CARD = 276;
const GAP = 16;

export class PackCard extends ListItem<Pack> {
  readonly #ui = this.refs({
    libaoname: RichText,
    cell: ItemCell,
    old_pricelabel: Label,
    now_pricelabel: Label,
    claim: Claim,
  });

  override updateByDataSource(): void {
    const { row, refusal } = this.dataSource!;
    const { libaoname, cell, old_pricelabel, now_pricelabel, claim } = this.#ui;
    const [item] = byJob(row.awardMagicPars);
    if (item) cell.init(item);
    libaoname.string = row.desc;
    const [before, now] = prices(row);
    old_pricelabel.string = `原价：${before}购买`;
    // A refusal takes the place of the price, in red, and withdraws the button. Being short of
    // currency does not; that is not looked at here.
    now_pricelabel.string = refusal ?? `现价：${now}购买`;
    now_pricelabel.color = refusal ? COLOR_CONST.RED : COLOR_CONST.YELLOW;
    claim.offer('购买', !refusal && amountOf(priceOfPack(row)) !== null);
  }

  onBuy(): void {
    this.dataSource?.buy();
  }
}

/** One pack with much in it. */
export class LongHunLiBaoView extends PackView {
  readonly #ui = this.refs({
    common: RichText,
    cell: [ItemCell],
    oldLab: Label,
    newLab: Label,
    claim: Claim,
  });

  override onLoad(): void {
    super.onLoad();
    // The colour of the price depends on the balance, so a change of money redraws it, but only
    // while the view runs.
    this.watch(MONEY, () => this.running && this.draw());
  }

  protected override draw(): void {
    // Only the first row is sold. Until there is a state it counts as missing: the button is
    // hidden and both prices are blank.
    const [row] = this.state ? this.rows : [];
    const { common, cell, oldLab, newLab, claim } = this.#ui;
    common.string = this.data.txts;
    fillCells(cell, itemsOf(row?.awardMagicPars));
    claim.node.active = row !== undefined;
    const [before, now] = row ? prices(row) : [];
    oldLab.string = row ? `原价:${before}` : '';
    newLab.string = row ? `现价:${now}` : '';
    if (!row) return;
    const price = priceOfPack(row);
    // Real money is always green, as canPay cannot tell whether it will be paid.
    newLab.color = greenIf(canPay(price));
    claim.offer('购买', amountOf(price) !== null);
  }
  onBuy(): void {
    const [row] = this.rows;
    if (row) this.take(row);
  }
}
const { attr_money, attr_bind_money, attr_gold, attr_bind_gold } = NET_ATT;
/**
 * Bound and unbound kinds alike, since canPay goes by the player's allGold and allMoney.
 */
const MONEY = [attr_money, attr_bind_money, attr_gold, attr_bind_gold];

const UNLOCK = 'qrfl_1';
const KILLS = 'qrfl_2';

/** Tasks whose rewards a pack unlocks. */
export class YunYingTeHuiView extends ActivityView {
  protected override picture = 'bg/yunyingactivity_bg4.jpg';
  readonly #ui = this.refs({ show: [ItemCell], btnget: Claim });

  protected override draw(): void {
    super.draw();
    const { show, btnget } = this.#ui;
    fillCells(show, itemsOf(this.data.rewardShowPar));
    const isOpen = this.#isOpen;
    const price = amountOf([Currency.rmb, this.#gift]);
    btnget.node.active = this.state !== null && !!this.#unlock;
    // Once unlocked there is nothing left to wait for, so the countdown ends even if time remains.
    if (isOpen || !this.state?.time) this.countDown(null);
    if (isOpen) btnget.offer('已解锁', false);
    else btnget.offer(price === null ? '' : `${price}元购买`, price !== null);
  }

  get #unlock(): RewardRow | undefined {
    return this.rows.find(({ id }) => id === UNLOCK);
  }
  get #isOpen(): boolean {
    const unlock = this.#unlock;
    // Anything past Active_NotGet counts as bought, whether or not the row's own reward has been
    // fetched.
    return !!unlock && this.statusOf(unlock) !== Active_NotGet;
  }
  /**
   * The product id stands in the second condition, not in the first as with the packs above.
   */
  get #gift(): string {
    return this.#unlock?.conditionMagicPars?.[1]?.[1] ?? '';
  }

  onBtnBuy(): void {
    // The callback is empty because `buy` does not use it for real money.
    buy([Currency.rmb, this.#gift], { id: this.data.id, subid: UNLOCK }, () => {});
  }

  protected override isShown(): boolean {
    return true;
  }
  protected override describe(row: RewardRow): Partial<Reward> {
    const target = targetOf(row);
    // The tasks' rewards stay marked '未解锁' until the pack is bought, however far the task itself
    // has come.
    const words = { word: '领取奖励', away: this.#isOpen ? undefined : '未解锁' };
    if (row.id !== KILLS) return { text: row.desc, ...words };
    // Progress is capped at the target: 12 of 10 is written as 10 of 10.
    return { text: format(row.desc, Math.min(this.takenOf(row), target), target), ...words };
  }
}
