/*
 * Toggling hangs a labelled node in the tips layer or destroys the one there; while it lives, each
 * update adds to running sums, which become one line of text about once a second and start again
 * from zero.
 */
import { Align, Component, engine, Label, Node } from '../engine';
import { LayerManager } from './LayerManager';

/** Figures of the last second over everything else, for those who measure the game. */
export class FrameStats extends Component {
  readonly #label = this.node.addComponent(Label);
  #frames = 0;
  #time = 0;
  #longest = 0;

  /** Shows or hides them. */
  static toggle(): void {
    const { TipsLayer } = LayerManager.instance;
    const shown = TipsLayer.getChild('stats');
    if (shown) {
      shown.destroy();
      return;
    }
    const node = new Node('stats');
    node.addComponent(FrameStats);
    Object.assign(node.addComponent(Align), { top: 0 });
    node.parent = TipsLayer;
  }

  update(dt: number): void {
    this.#frames++;
    this.#time += dt;
    this.#longest = Math.max(this.#longest, dt);
    // The sum ends at or past one second, so the rate divides by the real time: 61 frames in 1.02
    // s give 60.
    if (this.#time < 1) return;
    const { nodes, tweens, updating } = engine.count();
    const rate = Math.round(this.#frames / this.#time);
    const longest = Math.round(1000 * this.#longest);
    this.#label.string = `${rate} fps, longest ${longest} ms, ${nodes} nodes, ${updating} updating, ${tweens} tweens`;
    this.#frames = this.#time = this.#longest = 0;
  }
}
