import { Align, Component } from '../engine';

/** A stage of this height is filled by a figure in its gate and the name above. */
const FILLED = 500;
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
    const bottom = Math.max(0, Math.round((stage - FILLED) * 0.55));
    const scale = stage < CUT ? 1 : Math.min(1, stage / FILLED);
    if (bottom === place.bottom && scale === node.scaleY) return;
    place.bottom = bottom;
    node.scale = scale;
    place.apply();
  }
}
