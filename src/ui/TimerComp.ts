import { attempt, engine, Text, tween } from '../engine';
import { DateUtils } from '../kit/DateUtils';
import { TimeDisplay } from '../kit/TimeDisplay';
import { MyComponent } from './MyComponent';

/** A label that counts down or up, also while window or page are hidden; nodes from a pool must `clear` it. */
export class TimerComp extends MyComponent {
  endCallBack: (() => void) | null = null;
  #format = '{0}';
  #endText = '';
  #display: string = TimeDisplay.Display_2;
  #tick: ((ms: number) => void) | null = null;

  #step = -1;
  #from = 0;
  #startedAt = 0;
  #stoppedAt = 0;
  #shown = Number.NaN;
  #clock = tween({});
  #running = false;

  /** The text that shows the time: on this node, or the first below it. */
  get lbTime(): Text | null {
    return this.getComponent(Text) ?? this.node.findBelow(Text)[0] ?? null;
  }
  get isTimering(): boolean {
    return this.#running;
  }

  /**
   * "{0}" in the format is the time in the style of `display`; an empty format shows the time alone. `tick` gets the
   * milliseconds once the label is written, and may write it anew. `end` comes once, when the end text stands.
   */
  init(
    format: string,
    endText: string,
    display: string,
    tick: ((ms: number) => void) | null = null,
    end: (() => void) | null = null,
  ): void {
    this.#format = format || '{0}';
    this.#endText = endText;
    this.#display = display;
    this.#tick = tick;
    this.endCallBack = end;
  }

  /** Counts down to nothing, or with a step of 1 up without end. */
  startTimer(ms: number, step = -1, _flag = true): void {
    this.stop();
    this.#step = step;
    this.#from = Number(ms) || 0;
    this.#startedAt = engine.time;
    this.#shown = Number.NaN;
    this.#running = true;
    // The end is told in the next frame at the earliest: it often starts the timer again.
    if (this.#time > 0 || step > 0) this.#show();
    else this.#write(this.#endText);
    this.#clock = tween({}, this)
      .delay(1)
      .forever()
      .onStep(() => this.#show());
    this.#clock.start();
  }

  stop(): void {
    if (!this.#running) return;
    this.#running = false;
    this.#stoppedAt = engine.time;
    this.#clock.stop();
  }

  /** Stops, and the label shows nothing. */
  clear(): void {
    this.stop();
    this.#write('');
  }

  /** Milliseconds since the start. */
  getPassTime(): number {
    return (this.#running ? engine.time : this.#stoppedAt) - this.#startedAt;
  }

  get #time(): number {
    return this.#from + this.#step * this.getPassTime();
  }

  #show(): void {
    if (!this.#running) return;
    // Sums of frame times never meet a second exactly.
    const ms = Math.round(this.#time);
    if (ms <= 0 && this.#step < 0) {
      this.stop();
      this.#write(this.#endText);
      attempt(() => this.endCallBack?.(), this);
      return;
    }
    const unit = this.#display.includes('MS') ? 10 : 1000;
    const units = this.#step < 0 ? Math.ceil(ms / unit) : Math.floor(ms / unit);
    if (units === this.#shown) return;
    this.#shown = units;
    this.#write(this.#format.replace('{0}', () => DateUtils.formatLeftTime(units * unit, this.#display)));
    attempt(() => this.#tick?.(ms), this);
  }

  #write(text: string): void {
    const { lbTime } = this;
    if (lbTime) lbTime.string = text;
  }
}
