import { DialogName } from '../../data/DialogName';
import { Node } from '../../engine';
import { EventType } from '../../kit/EventType';
import { PlatformManager } from '../../platform/PlatformManager';
import { LayerManager } from '../../ui/LayerManager';
import { MyComponent } from '../../ui/MyComponent';
import { MainRightActiveIcon } from '../MainRightActiveIcon';

/** On phones the icons stand below the panel of a target, and would reach the list. */
const shareRoom = () =>
  PlatformManager.isMobileGame && LayerManager.instance.isOpened(DialogName.TargetHeadDlg);

/** A button that opens the list of enemies, and closes it. */
export class EnemyBox extends MyComponent {
  readonly #ui = this.refs({ targetListNode: Node });

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.SHOW_TOPBTN, (all) => {
      const { targetListNode } = this.#ui;
      if (!targetListNode.active || !shareRoom()) return;
      if (all) targetListNode.active = false;
      else MainRightActiveIcon.instance?.onFold();
    });
  }

  onToggle(): void {
    const { targetListNode } = this.#ui;
    targetListNode.active = !targetListNode.active;
    if (targetListNode.active && shareRoom()) MainRightActiveIcon.instance?.onFold();
  }
}
