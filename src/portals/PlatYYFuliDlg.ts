import { IconBubble } from '../commerce/IconBubble';
import { containsScreen, Node } from '../engine';
import { EventType } from '../kit/EventType';
import { rooms } from '../kit/rooms';
import { PlatformManager } from '../platform/PlatformManager';
import { SysOpenManager } from '../ui/opening/SysOpenManager';
import { PoolManager, PoolType } from '../ui/PoolManager';

/** Features, and the word with which the portal grants some of them at the start. */
const features: readonly (readonly [id: string, granted?: string])[] = [
  ['so_yydating', 'dttq'],
  ['so_yyhuiyuan'],
  ['so_chaowan'],
  ['so_yywxlb', 'ygwx'],
];

/** What YY gives its players, as icons below the one that opens them. */
export class PlatYYFuliDlg extends IconBubble {
  protected readonly system = 'so_yyfuli';
  protected override readonly away = { x: 0, y: -8 };
  readonly #icons: Node[] = [];
  readonly #ui = this.refs({ btnsNode: Node });

  override onLoad(): void {
    super.onLoad();
    for (const [id, granted = ''] of features) {
      const row = PlatformManager.extra2.includes(granted) ? SysOpenManager.getSystemById(id) : null;
      const icon = row && rooms.hud.makeIcon(row, this.#ui.btnsNode);
      if (icon) this.#icons.push(icon);
    }
    this.hear(EventType.MOUSE_DOWN_GLOBAL, (_uiPos, screenPos) => {
      // The icon itself closes the menu by its own press.
      const own = [this.node, rooms.hud.getIcon(this.system)];
      if (!own.some((node) => node && containsScreen(node, screenPos))) this.onClickCloseBtn();
    });
  }

  /** The player has opened it himself: it stays as long as he likes. */
  override onEnable(): void {}

  override dispose(): void {
    for (const icon of this.#icons) PoolManager.recycle(icon, PoolType.ActivityBtn);
  }
}
