import { GlobalConfig } from '../../data/player/GlobalConfig';
import { type Node, type Point, RichText, screen, stopTweens, tween } from '../../engine';
import { LayerManager } from '../LayerManager';
import { MyComponent } from '../MyComponent';
import { PoolManager, PoolType } from '../PoolManager';

/** How much wider than its text a notice is: its ends fade out. */
const ENDS = 200;

/** A notice that rises beside the pointer and fades. From the pool; its place is that of its left end. */
export class MsgFollowMouseComp extends MyComponent {
  static override type = 'MsgFollowMouseComp';
  readonly #ui = this.refs({ txtMsg: RichText });

  /** The place counts from the middle of the parent; without one it stands there. */
  showMsg(text: string, position: Point | null = null, parent: Node | null = null): void {
    const { node } = this;
    if (GlobalConfig.isInBackground) {
      PoolManager.recycle(node, PoolType.MsgFollowMouse);
      return;
    }
    const { txtMsg } = this.#ui;
    txtMsg.string = text;
    node.width = txtMsg.node.width + ENDS;
    const { x, y } = position ?? { x: -node.width / 2, y: -50 };
    node.setPosition(Math.min(x, screen.halfWidth - node.width), y);
    node.opacity = 255;
    node.parent = parent ?? LayerManager.instance.TipsLayer;
    node.active = true;
    tween(node)
      .by(0.5, { y: 80 })
      .delay(0.7)
      .to(0.2, { opacity: 50 })
      .call(() => PoolManager.recycle(node, PoolType.MsgFollowMouse))
      .start();
  }

  /** The pool calls it for what comes back. */
  unuse(): void {
    stopTweens({ target: this.node });
  }
}
