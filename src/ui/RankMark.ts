import { Component, Label, Sprite } from '../engine';

/** A place in a ranking: a medal for the first three, a number for the others. */
export class RankMark extends Component {
  readonly #ui = this.refs({ medal: Sprite, number: Label });
  #value = 0;

  /** From 1; 0: not in the list. */
  get value(): number {
    return this.#value;
  }
  set value(rank: number) {
    this.#value = rank;
    if (this._loaded) this.#show();
  }

  onLoad(): void {
    this.#show();
  }

  #show(): void {
    const { medal, number } = this.#ui;
    const rank = this.#value;
    const hasMedal = rank >= 1 && rank <= 3;
    medal.frame = hasMedal ? `people/rank-${rank}` : null;
    number.string = rank > 0 ? rank : '未上榜';
    number.fontSize = rank > 3 ? 20 : hasMedal ? 18 : 15;
  }
}
