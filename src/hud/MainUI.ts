import type { Node } from '../engine';
import { MainUIRoot } from './MainUIRoot';
import { MenuBoxes } from './MenuBoxes';

/** The main interface for mouse and keyboard. */
export class MainUI extends MainUIRoot {
  readonly #ui = this.refs({ menus: MenuBoxes });

  protected override get hasMouse(): boolean {
    return true;
  }
  protected override get bagButton(): Node | null {
    return this.#ui.menus.node.getChild('boxBtn0/so_beibao');
  }
}
