import { Button, EditBox } from '../engine';
import { MyComponent } from './MyComponent';
import { UiUtils } from './UiUtils';

/** Whether a stepper has a button for the maximum. */
export const SHOWMAX = { SHOW: 1, HIDE: 2 } as const;

/** Chooses a number: parts "editBox", "btnAdd", "btnReduce" and, where it is wanted, "btnMax". */
export class NumberStepper extends MyComponent {
  static override type = 'NumberStepper';

  showMax: 1 | 2 = SHOWMAX.HIDE;
  /** More than the maximum was asked for. */
  onErroCallBack: (() => void) | null = null;
  readonly #ui = this.refs({ btnAdd: Button, btnReduce: Button, editBox: EditBox });
  #affordable = Number.POSITIVE_INFINITY;
  #max = 1;
  #min = 0;
  #step = 1;
  #value = 1;
  #onChange: ((value: number) => void) | null = null;

  get btnAdd(): Button {
    return this.#ui.btnAdd;
  }
  get btnReduce(): Button {
    return this.#ui.btnReduce;
  }
  get btnMax(): Button | null {
    return this.node.getChild('btnMax', Button);
  }
  get editBox(): EditBox {
    return this.#ui.editBox;
  }

  override onLoad(): void {
    super.onLoad();
    const { node, btnMax, editBox } = this;
    UiUtils.bindBtnClick(this.btnAdd, node, NumberStepper, 'onAddClick');
    UiUtils.bindBtnClick(this.btnReduce, node, NumberStepper, 'onReduceClick');
    UiUtils.bindBtnClick(btnMax, node, NumberStepper, 'onMaxClick');
    UiUtils.bindEditBoxInput(editBox, node, NumberStepper, 'onInputChange');
    UiUtils.bindEditBoxOver(editBox, node, NumberStepper, 'onEditBoxChange');
    UiUtils.bindEditBoxEnter(editBox, node, NumberStepper, 'onEditBoxChange');
    editBox.digitsOnly = true;
    if (btnMax) btnMax.node.active = this.showMax === SHOWMAX.SHOW;
  }

  override onDestroy(): void {
    this.#onChange = null;
  }

  /** Shows the minimum and tells nobody. */
  init(max: number, min = 1, step = 1): void {
    this.#max = max;
    this.#min = min;
    this.#step = step;
    this.setText(min);
  }

  resgiterCallBack(fn: ((value: number) => void) | null = null, target: unknown = null): void {
    this.#onChange = fn?.bind(target) ?? null;
  }

  set step(step: number) {
    this.#step = step;
  }
  /** Setting it leaves the value as it is. */
  get maxValue(): number {
    return this.#max;
  }
  set maxValue(max: number) {
    this.#max = max;
    this.#showBounds();
  }
  /** The button for the maximum goes no further: so many can be paid. */
  set affordable(count: number) {
    this.#affordable = count;
    this.#showBounds();
  }

  /** Shows the value as it is and tells nobody. */
  setText(value: number): void {
    this.#value = value;
    this.editBox.string = value;
    this.#showBounds();
  }

  /** Also of a number that is still being typed: a press may come before the typing has ended. */
  get value(): number {
    const typed = this.editBox.string;
    return typed === String(this.#value) ? this.#value : this.#within(Number(typed));
  }
  /** Kept within the bounds; where they cross, the minimum counts. */
  set value(value: number) {
    const before = this.#value;
    if (value > this.#max) this.onErroCallBack?.();
    this.setText(this.#within(value));
    this.#tell(before);
  }

  #tell(before: number): void {
    if (this.#value !== before) this.#onChange?.(this.#value);
  }

  #within(value: number): number {
    return Math.max(Math.min(value, this.#max), this.#min);
  }

  /** Where it goes no further, its buttons look so. */
  #showBounds(): void {
    const leadsNowhere = (value: number) => this.#within(value) === this.#value;
    this.btnReduce.dull = leadsNowhere(this.#value - this.#step);
    this.btnAdd.dull = leadsNowhere(this.#value + this.#step);
    if (this.btnMax) this.btnMax.dull = leadsNowhere(this.#most);
  }
  get #most(): number {
    return Math.min(this.#max, this.#affordable);
  }

  onAddClick(): void {
    this.value += this.#step;
  }
  onReduceClick(): void {
    this.value -= this.#step;
  }
  onMaxClick(): void {
    this.value = this.#most;
  }

  /** What is too little yet may be the beginning of a number: it stays until editing ends, and counts as the least. */
  onInputChange(text: string): void {
    const typed = Number(text);
    if (text === '' || typed < this.#min) {
      const before = this.#value;
      this.#value = this.#min;
      this.#showBounds();
      this.#tell(before);
      return;
    }
    this.value = Math.min(typed, this.#max);
    if (typed > this.#max) this.editBox.blur();
  }
  onEditBoxChange(): void {
    this.value = Number(this.editBox.string);
  }
}
