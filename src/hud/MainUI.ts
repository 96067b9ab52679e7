import { MainUIRoot } from './MainUIRoot';

/** The main interface for mouse and keyboard. */
export class MainUI extends MainUIRoot {
  static instance: MainUI | null = null;

  override onLoad(): void {
    MainUI.instance = this;
    super.onLoad();
  }

  override onDestroy(): void {
    super.onDestroy();
    if (MainUI.instance === this) MainUI.instance = null;
  }

  protected override get hasMouse(): boolean {
    return true;
  }
}
