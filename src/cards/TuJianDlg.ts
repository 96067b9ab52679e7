import { DialogName } from '../data/DialogName';
import { Label, Node } from '../engine';
import { EventType } from '../kit/EventType';
import { HubDialog, type PageParams } from '../ui/HubDialog';
import { TuJianManager as collection } from './TuJianManager';

/** The collection of monster cards. Until the player can capture souls, it teaches him. */
export class TuJianDlg extends HubDialog {
  readonly #hub = this.refs({ txtTitle: Label, tabs: Node, gate: Node });

  override onLoad(): void {
    super.onLoad();
    // Not when the skill only gets better.
    this.hear(EventType.SKILL_ADD_OR_REMOVE, () => {
      if (collection.isOpen !== this.#hub.tabs.active) this.refresh(null);
    });
  }

  override refresh(params: PageParams): void {
    const { txtTitle, tabs, gate } = this.#hub;
    const { isOpen } = collection;
    tabs.active = isOpen;
    if (isOpen) super.refresh(params);
    else {
      txtTitle.string = '图 鉴';
      this.showSubView(DialogName.TuJianJiHuoView, gate, 1);
    }
  }
}
