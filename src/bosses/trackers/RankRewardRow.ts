import { Label } from '../../engine';
import { fillCells } from '../../ui/cells';
import { type CellItem, ItemCell } from '../../ui/ItemCell';
import { ListItem } from '../../ui/ListItem';
import { RankMark } from '../../ui/RankMark';

export interface RankReward {
  readonly place: number;
  /** For those places of which one number does not tell. */
  readonly text?: string;
  readonly items: readonly CellItem[];
}

/** What a place in a ranking brings. */
export class RankRewardRow extends ListItem<RankReward> {
  readonly #ui = this.refs({ rank: RankMark, txtPlaces: Label, cell: [ItemCell] });

  override updateByDataSource(): void {
    const { place, text = '', items } = this.dataSource!;
    const { rank, txtPlaces, cell } = this.#ui;
    rank.value = place;
    rank.node.active = !text;
    txtPlaces.string = text;
    fillCells(cell, items);
  }
}
