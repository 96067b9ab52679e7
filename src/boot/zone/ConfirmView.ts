/*
 * Shows one question with one or two buttons and calls back with the answer. show fills the box
 * and, if there is a delay, keeps the agreeing button disabled while #tick counts the seconds
 * down. answer hides the box and calls the function for the chosen side.
 */
import { Button, Label, Node } from '../../engine';
import { DateUtils } from '../../kit/DateUtils';
import { MyUtils } from '../../kit/MyUtils';
import { TimeDisplay } from '../../kit/TimeDisplay';
import { MyComponent } from '../../ui/MyComponent';

export interface ConfirmOptions {
  /** Of the box. */
  readonly height?: number;
  /** Whether the player may say no; a name for that button is enough. */
  readonly showBtn1?: boolean;
  readonly btn1Name?: string;
  /**
   * For the agreeing button; the seconds left are added behind it.
   */
  readonly btn2Name?: string;
  /** Seconds until the player may agree. */
  readonly delayTime?: number;
}

const HEIGHT = 259;

/** A question in the scenes before the game, where no window can open. */
export class ConfirmView extends MyComponent {
  readonly #ui = this.refs({
    text: Label,
    bg: Node,
    'bg/Layout/btnOk': Button,
    'bg/Layout/btnOk/txt': Label,
    'bg/Layout/btnCancel': Node,
    'bg/Layout/btnCancel/txt': Label,
  });
  #ok: (() => void) | null = null;
  #cancel: (() => void) | null = null;
  #name = '';
  #left = 0;

  /** Replaces the question before it. */
  show(
    text: string,
    ok: (() => void) | null = null,
    cancel: (() => void) | null = null,
    options: ConfirmOptions = {},
  ): void {
    // Defaults are worked out from left to right, so btn1Name has to stand before showBtn1, which
    // uses it.
    const { height = HEIGHT, btn1Name, btn2Name = '确 定', showBtn1 = !!btn1Name, delayTime = 0 } = options;
    this.#ok = ok;
    this.#cancel = cancel;
    this.#name = btn2Name;
    this.#ui.text.string = text;
    this.#ui.bg.height = height;
    this.#ui['bg/Layout/btnCancel'].active = showBtn1;
    this.#ui['bg/Layout/btnCancel/txt'].string = btn1Name ?? '取 消';
    this.node.active = true;

    // The question before may still be counting, and its ticks would shorten the new delay.
    this.unschedule(this.#tick);
    this.#left = delayTime;
    this.#showLeft();
    if (delayTime > 0) this.schedule(this.#tick, 1);
  }

  answer(agreed: boolean): void {
    this.unschedule(this.#tick);
    this.node.active = false;
    const call = agreed ? this.#ok : this.#cancel;
    // Emptied before the call, because the callback may show the next question, whose own
    // callbacks must stay.
    this.#ok = this.#cancel = null;
    call?.();
  }

  readonly #tick = (): void => {
    this.#left--;
    this.#showLeft();
    // With a delay of 3 the button shows 3, 2 and 1 seconds; the third tick enables it and ends
    // the counting.
    if (this.#left <= 0) this.unschedule(this.#tick);
  };

  #showLeft(): void {
    const waits = this.#left > 0;
    MyUtils.setBtnEnabeld(this.#ui['bg/Layout/btnOk'], !waits);
    const seconds = waits ? DateUtils.formatLeftTime(this.#left * 1000, TimeDisplay.Display_9, false) : '';
    this.#ui['bg/Layout/btnOk/txt'].string = this.#name + seconds;
  }
}
