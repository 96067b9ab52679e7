import { host, Node } from '../engine';
import { page } from '../platform/page';
import { FingerRoot } from './FingerRoot';

/** The main interface for touch. */
export class MainUI_M extends FingerRoot {
  readonly #ui = this.refs({ MainFight: Node, btnShare: Node });

  override onLoad(): void {
    super.onLoad();
    const isDouyin = page.systemInfo?.appName?.toLowerCase() === 'douyin';
    this.#ui.btnShare.active = host.platform.miniGame === 'bytedance' && isDouyin;
  }

  protected override get fightNode(): Node {
    return this.#ui.MainFight;
  }
}
