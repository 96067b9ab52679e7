import { Align, Component, screen } from '../engine';
import { PlatformManager } from '../platform/PlatformManager';

/** Points that every phone has, or more in one direction. */
export const PHONE = { width: 1334, height: 750 };

/**
 * The main interface for fingers is made for the room of a phone. A small window of a computer shows fewer points, and so
 * all of it smaller.
 */
export class HudSize extends Component {
  onLoad(): void {
    if (!PlatformManager.isMobileGame) return;
    screen.on('resize', this.#fit, this);
    this.#fit();
  }

  #fit(): void {
    this.node.scale = Math.min(1, screen.width / PHONE.width, screen.height / PHONE.height);
    this.getComponent(Align)?.apply();
  }
}
