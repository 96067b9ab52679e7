import { EventType } from '../kit/EventType';
import { BaseView } from '../ui/BaseView';
import { SetManager } from './SetManager';

/** What was changed on a page of the settings is kept as soon as the player leaves it. */
export class SettingsPage extends BaseView {
  #isChanged = false;

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.SET_CHANGE, () => {
      this.#isChanged = true;
    });
  }
  onDisable(): void {
    if (this.#isChanged) SetManager.save();
    this.#isChanged = false;
  }
}
