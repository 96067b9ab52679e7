import { Handler, Toggle } from '../engine';
import { EventType } from '../kit/EventType';
import { MyComponent } from '../ui/MyComponent';
import { MsgManager } from '../ui/messages/MsgManager';
import { SetManager } from './SetManager';

/** Makes its `Toggle` a setting: it shows it, changes it, and follows when it is changed elsewhere. */
export class SettingToggle extends MyComponent {
  /** While the setting has no value. */
  fallback: 0 | 1 = 0;
  /** Why the player may not switch it on; empty when he may. */
  refusal: (() => string) | null = null;
  /** Every change is kept at once: its window saves nothing when it closes. */
  saves = false;
  #setting = '';

  get setting(): string {
    return this.#setting;
  }
  set setting(key: string) {
    this.#setting = key;
    if (this._loaded) this.#show();
  }

  override onLoad(): void {
    super.onLoad();
    this.getComponent(Toggle)!.check = new Handler(this, this.#change);
    this.hear(EventType.SET_CHANGE, (key) => {
      if (key === this.#setting) this.#show();
    });
    this.#show();
  }

  #show(): void {
    this.getComponent(Toggle)!.setChecked(SetManager.isOn(this.#setting, this.fallback), false);
  }

  #change(toggle: Toggle): void {
    const refusal = toggle.isChecked && this.refusal?.();
    if (refusal) {
      toggle.setChecked(false, false);
      MsgManager.showErrorText(refusal);
      return;
    }
    SetManager.setConfig(this.#setting, toggle.isChecked ? 1 : 0);
    if (this.saves) SetManager.save();
  }
}
