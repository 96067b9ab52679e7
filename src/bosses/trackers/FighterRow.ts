import { GameUtils } from '../../data/GameUtils';
import { Label } from '../../engine';
import { formatNum } from '../../kit/numbers';
import { ListItem } from '../../ui/ListItem';

interface Deed {
  readonly place: number;
  readonly name: string;
  readonly score: number;
}

/** For a list of those who have done most, best first. */
export const ranked = (
  list: readonly { readonly strValue: string; readonly intValue: number }[] | undefined,
): Deed[] => (list ?? []).map(({ strValue: name, intValue: score }, i) => ({ place: i + 1, name, score }));

/** Somebody, and what he has done so far. */
export class FighterRow extends ListItem<Deed> {
  readonly #ui = this.refs({ txtPlace: Label, txtName: Label, txtScore: Label });

  override updateByDataSource(): void {
    const { place, name, score } = this.dataSource!;
    const { txtPlace, txtName, txtScore } = this.#ui;
    txtPlace.string = place;
    txtName.string = GameUtils.getRealName(name);
    txtScore.string = formatNum(score);
  }
}
