import { Handler, Label, Slider } from '../engine';
import { format } from '../kit/format';
import { MyComponent } from '../ui/MyComponent';
import { SetManager } from './SetManager';

/** A number from 0 to `most` that a slider sets, and the line that tells it. */
export class SettingSlider extends MyComponent {
  setting = '';
  most = 100;
  /** "%d" is the number. */
  text = '';
  readonly #ui = this.refs({ slider: Slider, label: Label });

  override onLoad(): void {
    super.onLoad();
    const { slider } = this.#ui;
    const value = SetManager.getConfigVal(this.setting, 0);
    slider.progress = value / this.most;
    slider.slide = new Handler(this, this.#move);
    this.#tell(value);
  }

  #move({ progress }: Slider): void {
    const value = Math.floor(progress * this.most);
    SetManager.setConfig(this.setting, value);
    this.#tell(value);
  }

  #tell(value: number): void {
    this.#ui.label.string = format(this.text, Math.floor(value));
  }
}
