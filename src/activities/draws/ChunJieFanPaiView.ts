/*
 * Shows a set of cards that the player turns over one at a time, with a pop-up of all the rewards.
 * A click goes from `FlipCard` through the card's `turn` to the view, which asks the server, plays
 * the flip and then requests the state again. The message with that state brings the count and the
 * turned cards, and redraws the list. `#isBusy` spans this whole path, so a second card has to
 * wait until the first is known.
 */
import { ConfigManager } from '../../data/config/ConfigManager';
import type { RowOf } from '../../data/config/rows';
import { greenIf } from '../../data/const/colours';
import { DialogName } from '../../data/DialogName';
import { Label, Node, tween } from '../../engine';
import type { Reply } from '../../net/MessageProto';
import { NetClient } from '../../net/NetClient';
import { MsgId } from '../../net/proto/MsgId';
import { BaseDialog } from '../../ui/BaseDialog';
import { itemsOf } from '../../ui/cells';
import { ItemCell } from '../../ui/ItemCell';
import { LayerManager } from '../../ui/LayerManager';
import { List } from '../../ui/List';
import { ListItem } from '../../ui/ListItem';
import { UIEffectComp } from '../../ui/UIEffectComp';
import type { ActivityPars } from '../ActivityDlg';
import { ActivityView } from '../ActivityView';
import { datesOf } from '../schedule';

type CardRow = RowOf<'ChunJieFanPaiData'>;
/** Cards that were turned over, and what was on them. */
type Turned = Reply<2236>['list'];

interface Card {
  readonly row: CardRow;
  /** 0: nobody knows yet. */
  readonly reward: number;
  /**
   * Takes the clicked item itself, so that the view can flip it once the server has agreed.
   */
  readonly turn: (card: FlipCard) => void;
}

const FLIP = 500348;
const itemOf = (row: CardRow | null | undefined) => itemsOf(row ? [row.items] : [])[0] ?? null;

/** The server knows what is on a card once it is turned over. */
export class ChunJieFanPaiView extends ActivityView {
  readonly #ui = this.refs({ getGiftList: List, txt_count: Label });
  #turned: Turned | null = null;
  /** A card is being turned over. */
  #isBusy = false;

  override onLoad(): void {
    super.onLoad();
    this.hear(MsgId.S2C_2236, (code, reply) => {
      // Released even if the message reports an error, or no card could be turned any more.
      this.#isBusy = false;
      if (code === 0 && reply) this.#show(reply);
    });
  }

  override refresh(pars: ActivityPars): void {
    super.refresh(pars);
    this.countDown(null);
    this.page.txtTotal.string = datesOf(pars.data);
  }

  protected override forget(): void {
    super.forget();
    this.#turned = null;
    this.#ui.txt_count.string = '';
  }
  protected override requestRes(): void {
    NetClient.sendMsg(MsgId.C2S_2236);
  }

  #show({ count, list }: Reply<2236>): void {
    const { txt_count } = this.#ui;
    txt_count.string = count;
    txt_count.color = greenIf(count > 0);
    this.#turned = list;
    this.draw();
  }

  protected override draw(): void {
    const cards = ConfigManager.getChunJieFanPai().map((row): Card => {
      // `intValue` is the card, `intValue2` the id of the row whose item was on it. These may
      // differ, so a card's own row does not tell its reward.
      const reward = this.#turned?.find(({ intValue }) => intValue === row.id)?.intValue2 ?? 0;
      return { row, reward, turn: (card) => this.#turn(row.id, card) };
    });
    this.#ui.getGiftList.setData(cards);
  }

  #turn(id: number, card: FlipCard): void {
    if (this.#isBusy) return;
    this.#isBusy = true;
    NetClient.ask(
      MsgId.C2S_2237,
      { intValue: id },
      () => {
        // After a flip the lock stays on until the requested state arrives. A view that is no
        // longer running plays no flip and so frees it here.
        if (this.running) card.flip(() => this.requestRes());
        else this.#isBusy = false;
      },
      () => {
        this.#isBusy = false;
      },
    );
  }

  onRewards(): void {
    // Before the first state the pop-up gets an empty list and shows every reward as still to be
    // had.
    LayerManager.instance.showOrHideDlg(DialogName.ChunJieRewardPop, this.#turned ?? []);
  }
}

export class FlipCard extends ListItem<Card> {
  readonly #ui = this.refs({ face: Node, back: Node, edge: Node, nodeffect: Node, ItemCell });

  override updateByDataSource(): void {
    const { reward } = this.dataSource!;
    const { face, back, edge, ItemCell: cell } = this.#ui;
    // A redraw can come while the edge is on show, so it is put away here as well.
    edge.active = false;
    face.active = reward !== 0;
    back.active = reward === 0;
    // Looks up the row by the reward's id, not by the card's.
    const item = reward ? itemOf(ConfigManager.getChunJieFanPai(reward)) : null;
    cell.node.active = item !== null;
    if (item) cell.init(item);
  }

  onTurn(): void {
    this.dataSource?.turn(this);
  }

  flip(done: () => void): void {
    const { face, back, edge, nodeffect } = this.#ui;
    tween(back, this)
      .to(0.12, { scaleX: 0.1 })
      .call(() => {
        // Back to full width while it is being hidden, so that it is not a thin strip when this
        // item next shows a back.
        back.scaleX = 1;
        back.active = false;
        edge.active = true;
      })
      .delay(0.06)
      .call(() => {
        edge.active = false;
        face.active = true;
        // `done` goes along with the effect. The item on the face is filled in by the redraw that
        // follows from it.
        UIEffectComp.create(nodeffect).play(FLIP, 0, 1, 0, done);
      })
      .start();
  }
}

/** Everything that is on the cards. */
export class ChunJieRewardPop extends BaseDialog<Turned> {
  readonly #ui = this.refs({ listget: List });

  override refresh(turned: Turned | null): void {
    // Matches the reward that was drawn, not the card that was clicked.
    const isTaken = ({ id }: CardRow) => !!turned?.some(({ intValue2 }) => intValue2 === id);
    this.#ui.listget.setData(
      ConfigManager.getChunJieFanPai().map((row) => ({ item: itemOf(row), isTaken: isTaken(row) })),
    );
  }
}

export class FlipReward extends ListItem<{ item: ReturnType<typeof itemOf>; isTaken: boolean }> {
  readonly #ui = this.refs({ ItemCell, ylq: Node });

  override updateByDataSource(): void {
    const { item, isTaken } = this.dataSource!;
    const { ItemCell: cell, ylq } = this.#ui;
    if (item) cell.init(item);
    // What was already taken fades to a quarter. Both values are set each time, as the item may
    // have shown another reward before.
    cell.node.opacity = isTaken ? 64 : 255;
    ylq.active = isTaken;
  }
}
