/*
 * Draws one entry of the gifts table with its button and carries out what the button offers.
 * refresh fills the head and the cells, then draws; the PORTAL_GIFTS event and the answer about
 * the phone draw again. Each draw stores the offer it has shown, and onTake acts on that stored
 * offer.
 */
import { ACTIVE_STATUS } from '../data/const/systems';
import { isValid } from '../engine';
import { EventType } from '../kit/EventType';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { Claim } from '../ui/Claim';
import { fillCells } from '../ui/cells';
import { ItemCell } from '../ui/ItemCell';
import { MsgManager } from '../ui/messages/MsgManager';
import { closeSystemOf, type Gift, gifts, markClaimed, type Offer } from './gifts';
import { PortalView } from './PortalView';

/** Shows one gift and its button, laid out by `GiftPage`. */
export class GiftView extends PortalView {
  /** Set by the layout: what it shows, and its name. */
  gift: keyof typeof gifts = 'box';
  title = '';

  /** Told when there is nothing left to do here. */
  onDone: (() => void) | null = null;
  /** What the server says about the player's phone number. */
  #phone = 0;
  /**
   * Kept from the last draw, so that a press does what the button said at that time; null hides
   * the button.
   */
  #offer: Offer | null = null;
  readonly #ui = this.refs({ cell: [ItemCell], claim: Claim });

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.PORTAL_GIFTS, this.#draw);
  }

  override refresh(_params?: unknown): void {
    const { picture, items, info = '每位玩家可领取一次', asksPhone } = this.#gift;
    this.open(this.title, picture?.(), info);
    fillCells(this.#ui.cell, items());
    this.#draw();
    if (asksPhone?.()) this.#askPhone();
  }

  get #gift(): Gift {
    return gifts[this.gift];
  }

  /**
   * The phone value stays 0 until this answer comes, so the first draw works with 0 and a second
   * one corrects it.
   */
  #askPhone(): void {
    this.ask(MsgId.C2S_2344, null, ({ intValue }) => {
      this.#phone = intValue;
      this.#draw();
    });
  }

  #draw(): void {
    const { claim } = this.#ui;
    const offer = this.#gift.offer(this.#phone);
    this.#offer = offer;
    claim.node.active = offer !== null;
    if (offer?.isDone) claim.show(ACTIVE_STATUS.Active_HasGet);
    else if (offer) claim.offer(offer.word, true, offer.isLit);
  }

  /**
   * An offer may combine a press, an end and a claim, and they run in this order. Without an offer
   * all three are undefined and nothing happens.
   */
  onTake(): void {
    const { claim, press, ends } = this.#offer ?? {};
    press?.();
    if (ends) this.onDone?.();
    if (!claim) return;
    // Held before the request, because a subclass can set another gift on the same view while the
    // answer is under way.
    const gift = this.#gift;
    const taken = () => {
      markClaimed(claim);
      if (gift.tells) MsgManager.showSuccess('领取成功');
      closeSystemOf(gift);
      // What concerns the player's data is done by now even if the view was destroyed; only asking
      // again and onDone need it alive.
      if (!isValid(this)) return;
      if (gift.asksPhone?.()) this.#askPhone();
      this.onDone?.();
    };
    NetClient.ask(claim, null, taken, this.#ui.claim.button);
  }
}
