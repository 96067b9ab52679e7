import { MainUIRoot } from './MainUIRoot';

/** The main interface for touch. */
export class MainUI_M extends MainUIRoot {
  static instance: MainUI_M | null = null;

  override onLoad(): void {
    MainUI_M.instance = this;
    super.onLoad();
  }

  override onDestroy(): void {
    super.onDestroy();
    if (MainUI_M.instance === this) MainUI_M.instance = null;
  }
}
