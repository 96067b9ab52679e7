import { Align, Component, Layout, screen } from '../engine';
import { PlatformManager } from '../platform/PlatformManager';

/**
 * By how much something of this size grows on a phone, as far as the screen has room. In a small window of a computer it may
 * have to shrink.
 */
export const touchScale = (by: number, width: number, height: number): number =>
  PlatformManager.isMobileGame ? Math.min(by, screen.width / width, screen.height / height) : 1;

/**
 * Enlarges a frame with all that is in it, so that it can be read and pressed on a phone. What would leave the screen
 * grows less; a window, which may shrink, gets lower instead, and what stands between its edges follows.
 */
export class TouchSize extends Component {
  by = 1.25;
  shrinks = false;
  /** Two of its size fit on the screen. */
  pair = false;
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
    node.scale = touchScale(this.by, node.width * (this.pair ? 2 : 1), this.shrinks ? 0 : node.height);
    if (this.shrinks) node.height = Math.min(this.#height, screen.height / node.scale);
    this.getComponent(Align)?.apply();
  }
}
