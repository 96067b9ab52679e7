import { Align, Component } from '../engine';

/** A stage of this height is filled by a figure in its gate and the name above. */
const FILLED = 500;
/** The gate between what stands above and below it, and its foot: as they are drawn, and how much is left for the others. */
const GATE = 336;
const FOOT = 44;
const ABOVE = 98;
const BELOW = 50;
/** Below this one the gate is cut off, and the figure stays large. */
const CUT = 400;

/**
 * On a higher stage its figures stand further up, so that nothing gapes above their gate; on a lower one, as phones have
 * it, they are smaller, so that the gate leaves room for the name.
 */
export class RaisedFloor extends Component {
  onLoad(): void {
    this.node.on('size-changed', this.#fit, this);
    this.#fit();
  }

  #fit(): void {
    const { node } = this;
    const place = this.getComponent(Align)!;
    const stage = Math.round(node.height * node.scaleY + (place.bottom ?? 0));
    const isCut = stage < CUT;
    const scale = isCut ? 1 : Math.min(1, (stage - ABOVE - BELOW) / GATE);
    const bottom = isCut ? 0 : Math.round(BELOW - FOOT * scale + Math.max(0, stage - FILLED) * 0.55);
    if (bottom === place.bottom && scale === node.scaleY) return;
    place.bottom = bottom;
    node.scale = scale;
    place.apply();
  }
}
