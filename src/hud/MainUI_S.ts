import { MainUIRoot } from './MainUIRoot';

/** The main interface for the edition with its own layout. */
export class MainUI_S extends MainUIRoot {
  static instance: MainUI_S | null = null;

  override onLoad(): void {
    MainUI_S.instance = this;
    super.onLoad();
  }

  override onDestroy(): void {
    super.onDestroy();
    if (MainUI_S.instance === this) MainUI_S.instance = null;
  }
}
