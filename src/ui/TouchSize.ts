import { Align, Component, Layout, screen } from '../engine';
import { PlatformManager } from '../platform/PlatformManager';

/**
 * Enlarges a frame with all that is in it, so that it can be read and pressed on a phone. What would leave the screen
 * grows less; a window, which may shrink, gets lower instead, and what stands between its edges follows.
 */
export class TouchSize extends Component {
  by = 1.25;
  shrinks = false;
  #height = 0;

  onLoad(): void {
    // In a row or column it would lie over its neighbours.
    if (!PlatformManager.isMobileGame || this.node.parent?.getComponent(Layout)) return;
    this.#height = this.node.height;
    screen.on('resize', this.#fit, this);
    if (!this.shrinks) this.node.on('size-changed', this.#fit, this);
    this.#fit();
  }

  #fit(): void {
    const { node } = this;
    const across = Math.min(this.by, screen.width / node.width);
    node.scale = this.shrinks ? across : Math.max(1, Math.min(across, screen.height / node.height));
    if (this.shrinks) node.height = Math.min(this.#height, screen.height / node.scale);
    this.getComponent(Align)?.apply();
  }
}
