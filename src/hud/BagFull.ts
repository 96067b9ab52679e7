import { Node } from '../engine';
import { getLeftBagNum } from '../items/store';
import { EventType } from '../kit/EventType';
import { CmdUtils } from '../ui/CmdUtils';
import { MyComponent } from '../ui/MyComponent';

/** With so many free places or fewer the player is warned. */
const FEW = 5;

/** A mark that the bag is nearly full; it leads to where room is made. */
export class BagFull extends MyComponent {
  readonly #ui = this.refs({ bagfull: Node });

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.ITEM_CHANGE, this.#draw);
    this.#draw();
  }

  #draw(): void {
    this.#ui.bagfull.active = getLeftBagNum() <= FEW;
  }

  onRecycle(): void {
    CmdUtils.openRecycleDlg();
  }
}
