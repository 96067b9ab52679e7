import { Align, host, Node } from '../engine';
import { PLATFORM } from '../platform/PLATFORM';
import { PlatformManager } from '../platform/PlatformManager';
import { page } from '../platform/page';
import { FingerRoot } from './FingerRoot';

/** How far the icons stand from the right edge where hosts have buttons of their own up there. */
const margins: Readonly<Record<string, number>> = { [PLATFORM.gowu]: 320, [PLATFORM.xmxcx]: 250 };

/** The main interface for touch. */
export class MainUI_M extends FingerRoot {
  readonly #ui = this.refs({ MainFight: Node, btnShare: Node, MainActivityArea: Align });

  override onLoad(): void {
    const area = this.#ui.MainActivityArea;
    area.right = margins[PlatformManager.pid] ?? area.right;
    area.apply();
    super.onLoad();
    const isDouyin = page.systemInfo?.appName?.toLowerCase() === 'douyin';
    this.#ui.btnShare.active = host.platform.miniGame === 'bytedance' && isDouyin;
  }

  protected override get fightNode(): Node {
    return this.#ui.MainFight;
  }
}
