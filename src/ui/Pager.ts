import { Button, Component, Handler, Label } from '../engine';

/** Turns pages, which are counted from 1: "btnPrev", "txtPage", "btnNext". */
export class Pager extends Component {
  /** The player has turned to another page. */
  onTurn: ((page: number) => void) | null = null;
  readonly #ui = this.refs({ btnPrev: Button, txtPage: Label, btnNext: Button });
  #page = 1;
  #pages = 1;

  /** The page that is shown; setting it tells nobody. */
  get page(): number {
    return this.#page;
  }
  set page(page: number) {
    this.#page = Math.min(Math.max(page, 1), this.#pages);
    this.#show();
  }
  get pages(): number {
    return this.#pages;
  }
  /** When there are fewer than before, the last one is shown. */
  set pages(pages: number) {
    this.#pages = Math.max(pages, 1);
    this.page = this.#page;
  }

  onLoad(): void {
    this.#ui.btnPrev.click = new Handler(this, () => this.#turn(-1));
    this.#ui.btnNext.click = new Handler(this, () => this.#turn(1));
    this.#show();
  }

  #turn(by: number): void {
    const before = this.#page;
    this.page += by;
    if (this.#page !== before) this.onTurn?.(this.#page);
  }

  #show(): void {
    const { btnPrev, txtPage, btnNext } = this.#ui;
    txtPage.string = `${this.#page}/${this.#pages}`;
    btnPrev.interactable = this.#page > 1;
    btnNext.interactable = this.#page < this.#pages;
  }
}
