import { Component, screen } from '../engine';

/** Keeps a picture so large that it covers the screen, whatever the shape of either. */
export class FillScreen extends Component {
  onLoad(): void {
    screen.on('resize', this.#fit, this);
    this.node.on('size-changed', this.#fit, this);
    this.#fit();
  }

  #fit(): void {
    const { width, height } = this.node;
    if (width && height) this.node.scale = Math.max(screen.width / width, screen.height / height);
  }
}
