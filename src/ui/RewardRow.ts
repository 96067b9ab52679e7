import { COLOR_CONST } from '../data/const/colours';
import { ACTIVE_STATUS } from '../data/const/systems';
import { type Button, Label, Node, RichText } from '../engine';
import { Claim } from './Claim';
import { fillCells } from './cells';
import { type CellItem, ItemCell } from './ItemCell';
import { ListItem } from './ListItem';

export interface Reward {
  /** What it is for, as markup. */
  readonly text: string;
  /** Below it and smaller: how far the player is, how many are left. */
  readonly note?: string;
  readonly noteColor?: string;
  readonly items: readonly CellItem[];
  /** One of `ACTIVE_STATUS`. */
  readonly status: number;
  /** On its button while it can be claimed, in place of the usual one. */
  readonly word?: string;
  /** The same before it can be claimed. */
  readonly away?: string;
  /** What it costs, for something to buy: the words on its button. */
  readonly price?: string;
  /** Of something to buy: whether it can be had, and whether the player is told so by a dot. */
  readonly isOffered?: boolean;
  readonly isLit?: boolean;
  /** It tells only why it cannot be had. */
  readonly isDull?: boolean;
  /** Claims or buys it; the button is there to rest until the answer. */
  readonly take: (button: Button) => void;
}

const { Active_CanGet, Active_HasGet } = ACTIVE_STATUS;
const OVER = 128;

/** A line of a `RewardsPage`. */
export class RewardRow extends ListItem<Reward> {
  readonly #ui = this.refs({
    lit: Node,
    txtText: RichText,
    txtNote: Label,
    cells: Node,
    cell: [ItemCell],
    claim: Claim,
  });

  override updateByDataSource(): void {
    const {
      text,
      note = '',
      noteColor = COLOR_CONST.DEFAULT2,
      items,
      status,
      word,
      away,
      price,
      isOffered,
      isLit,
      isDull,
    } = this.dataSource!;
    const { lit, txtText, txtNote, cells, cell, claim } = this.#ui;
    txtText.string = text;
    txtNote.string = note;
    txtNote.node.active = note !== '';
    txtNote.color = noteColor;
    fillCells(cell, items);
    cells.opacity = status === Active_HasGet ? OVER : 255;
    lit.active = status === Active_CanGet;
    if (price === undefined) claim.show(status, word, away);
    else claim.offer(price, isOffered, isLit, isDull);
  }

  onTake(): void {
    this.dataSource?.take(this.#ui.claim.button);
  }
}
