/*
 * Shows the lots of the player's own bids. They are asked for at each refresh and whenever the
 * base view searches again, and each reply replaces the whole list.
 */
import { MsgId } from '../net/proto/MsgId';
import { LotsView } from './AuctionListView';
import { AuctionManager } from './AuctionManager';

/** The lots for which the player has bid. */
export class AuctionMyListView extends LotsView {
  override onLoad(): void {
    super.onLoad();
    this.hearReply(MsgId.S2C_257, (reply) => this.lots.list.setData(AuctionManager.lotsOf(reply)));
  }

  override refresh(tab: number): void {
    super.refresh(tab);
    this.search();
  }

  protected search(): void {
    AuctionManager.sendAuctionMy();
  }
}
