import { Align, Component, screen } from '../engine';
import { PlatformManager } from '../platform/PlatformManager';

/** Points that every phone has, or more in one direction. */
export const PHONE = { width: 1334, height: 750 };

const sides = ['left', 'right', 'top', 'bottom'] as const;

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
    const before = this.node.scaleX;
    const scale = Math.min(1, screen.width / PHONE.width, screen.height / PHONE.height);
    this.node.scale = scale;
    const align = this.getComponent(Align);
    // It stands among what is as small.
    for (const side of sides) if (align?.[side]) align[side] *= scale / before;
    align?.apply();
  }
}
