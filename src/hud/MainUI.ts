import { MainUIRoot } from './MainUIRoot';

/** The main interface for mouse and keyboard. */
export class MainUI extends MainUIRoot {
  protected override get hasMouse(): boolean {
    return true;
  }
}
