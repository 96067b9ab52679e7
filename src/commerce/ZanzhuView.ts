/*
 * Shows a card for each sponsor rank and a swinging bubble beside the button of the next one to
 * buy. The view fills the cards once on loading; afterwards changes of rank or of coupons redraw
 * cards and bubble together. Cards and bubble read ranks and coupons afresh each time, so there is
 * no copy to keep in step. The press on a card goes straight to the recharge.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { ITEM_ID } from '../data/const/items';
import { DownLoadUtils, IMG_URL_TYPE } from '../data/files/DownLoadUtils';
import { hasRank, nextRank, SponsorRank, sponsorRanks } from '../data/player/sponsors';
import { Button, Label, Node, RichText, Sprite, stopTweens, tween } from '../engine';
import { EventType } from '../kit/EventType';
import { PlatformManager } from '../platform/PlatformManager';
import { SetManager } from '../settings/SetManager';
import { UserConfigConst } from '../settings/UserConfigConst';
import { BaseView } from '../ui/BaseView';
import { fillCells, itemsOf } from '../ui/cells';
import { ItemCell } from '../ui/ItemCell';
import { SysOpenManager } from '../ui/opening/SysOpenManager';
import { couponEnd, couponFor } from './coupons';
import { rightsOf } from './levelGifts';
import { RechargeManager } from './RechargeManager';

/** How far the bubble swings beside its button. */
const SWING = 15;

/** Three ranks of sponsors, each bought once and for good. */
export class ZanzhuView extends BaseView {
  /**
   * The order of the cards is the order of the ranks: the index serves as the rank here, in
   * sponsorRanks and in hasRank.
   */
  readonly #ui = this.refs({ rank: [SponsorCard], bubble: Sprite });

  override onLoad(): void {
    super.onLoad();
    for (const [rank, card] of this.#ui.rank.entries()) card.init(rank);
    this.watch([NET_ATT.attr_huangjin_vip, NET_ATT.attr_zuanshi_vip, NET_ATT.attr_wangzhe_vip], this.#draw);
    // The diamond rank switches automatic recycling on. The setting is changed first and then
    // sent, so that the server gets the new value.
    this.watch([NET_ATT.attr_zuanshi_vip], () => {
      if (!hasRank(SponsorRank.diamond)) return;
      SetManager.setConfig(UserConfigConst.autoRecycling, 1);
      SetManager.saveGuajiSettings2Svr();
    });
    this.hear(EventType.ITEM_CHANGE, (changes) => {
      // A change without details may concern the coupons too, so it redraws. Other items alter
      // neither prices nor bubble and are passed over.
      if (!changes || ITEM_ID.FirstRecharge_YHJ in changes || ITEM_ID.WangZhe_YHJ in changes) this.#draw();
    });
  }

  override refresh(): void {
    this.#draw();
  }

  #draw(): void {
    for (const card of this.#ui.rank) card.draw();
    // nextRank is negative once no rank is left to buy; then the entry to this window closes as
    // well.
    if (nextRank() < 0) SysOpenManager.instance.sysClose('so_zanzhu');
    this.#drawBubble();
  }

  /** Points at the rank that comes next. */
  #drawBubble(): void {
    const { bubble, rank } = this.#ui;
    const next = nextRank();
    // The swing has no end of its own. Without this stop, each redraw would add another tween to
    // the same node.
    stopTweens({ target: bubble.node });
    bubble.node.active = next >= 0;
    if (next < 0) return;
    this.loadRemoteImg(DownLoadUtils.getImgUrl(pictureOf(next), 'png', IMG_URL_TYPE.GUIDE_IMG), bubble);
    const button = rank[next]!.button;
    // Button and bubble may hang under different parents, so the point goes through world
    // coordinates: half the button's width from its origin, then into the space of the bubble's
    // parent.
    const at = bubble.node.parent!.toLocal(button.toWorld({ x: button.width / 2, y: 0 }));
    bubble.node.setPosition(at.x, at.y);
    // Out by 15 and back by 15 in 1.2 seconds. The two steps cancel out, so the bubble doesn't
    // wander however long it swings.
    tween(bubble.node).by(0.6, { x: SWING }).by(0.6, { x: -SWING }).forever().start();
  }
}

/**
 * Past gold, the number in the name is the rank plus one: 2 gives bubble_zanzhu_3. Gold has a
 * picture for players without a usable coupon, and two for those with one, depending on the
 * platform.
 */
function pictureOf(rank: number): string {
  if (rank !== SponsorRank.gold) return `bubble_zanzhu_${rank + 1}`;
  if (!couponEnd(ITEM_ID.FirstRecharge_YHJ)) return 'bubble_zanzhu_1_1';
  const isSmall = PlatformManager.isMiniGame() || PlatformManager.isKavoRenGame();
  return isSmall ? 'bubble_zanzhu_s2' : 'bubble_zanzhu_1';
}

/**
 * One rank's card. init must come first: it sets the rank that draw and onBuy go by, and fills
 * what doesn't change. draw then handles what does: ownership, price and coupon.
 */
export class SponsorCard extends BaseView {
  readonly #ui = this.refs({
    img: Sprite,
    txtName: Label,
    list1: RichText,
    list2: Node,
    'list2/cell': [ItemCell],
    txtCoupon: Label,
    activeBtn: Button,
    'activeBtn/txt': Label,
  });
  #rank = 0;

  get button(): Node {
    return this.#ui.activeBtn.node;
  }

  init(rank: number): void {
    this.#rank = rank;
    // A rank has a single level, so its row is that of level 1. Without a row the picture is set
    // and the rest stays as it is.
    const row = ConfigManager.getVipData(1, sponsorRanks[rank]!.type);
    const { img, txtName, list1 } = this.#ui;
    img.frame = `vip/vip_img${PlatformManager.isKavoRenGame() ? 'b' : ''}${rank}`;
    if (!row) return;
    txtName.string = row.name;
    list1.string = rightsOf(row, null)
      .map(({ text }) => text)
      .join('\n');
    fillCells(this.#ui['list2/cell'], itemsOf(row.showitems));
  }

  draw(): void {
    const { activeBtn, txtCoupon } = this.#ui;
    const { product } = sponsorRanks[this.#rank]!;
    const isActive = hasRank(this.#rank);
    const price = RechargeManager.getPrice(product);
    // An owned rank offers no coupon, even if one is still in the bag.
    const coupon = isActive ? null : couponFor(product);
    activeBtn.interactable = !isActive && price !== null;
    this.#ui['activeBtn/txt'].string = isActive ? '已激活' : `${price}元激活`;
    // With the coupon of 4 yuan for product 2216, a price of 30 would read 26.
    txtCoupon.string = coupon ? `使用优惠券仅需${price! - coupon.off}元` : '';
  }

  onBuy(): void {
    // Asked again at the press, because a rank is bought once and the button shows the state of
    // the last draw.
    if (!hasRank(this.#rank)) RechargeManager.sendRechargeById(sponsorRanks[this.#rank]!.product);
  }
}
