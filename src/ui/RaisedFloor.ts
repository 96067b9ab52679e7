import { Align, Component } from '../engine';

/** A stage of this height is filled by a figure in its gate and the name above. */
const FILLED = 500;

/** On a higher stage its figures stand further up, so that nothing gapes above their gate. */
export class RaisedFloor extends Component {
  onLoad(): void {
    this.node.on('size-changed', this.#fit, this);
    this.#fit();
  }

  #fit(): void {
    const place = this.getComponent(Align)!;
    const raised = place.bottom ?? 0;
    const bottom = Math.max(0, Math.round((this.node.height + raised - FILLED) * 0.55));
    if (bottom === raised) return;
    place.bottom = bottom;
    place.apply();
  }
}
