import { Component, screen } from '../../engine';

/** What the interface was designed for; only screens with more points than that enlarge it. */
const WIDTH = 1920;
const HEIGHT = 910;

/** Fills the screen with a node whose content grows on very large ones, so that it does not get lost there. */
export class BigScreen extends Component {
  onLoad(): void {
    screen.on('resize', this.#fit, this);
    this.#fit();
  }

  #fit(): void {
    const { width, height } = screen;
    const scale = Math.max(1, Math.min(width / WIDTH, height / HEIGHT));
    this.node.scale = scale;
    this.node.setSize(width / scale, height / scale);
  }
}
