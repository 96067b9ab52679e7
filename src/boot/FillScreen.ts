import { Component, screen } from '../engine';

/** Keeps a picture so large that it covers the screen, whatever the shape of either. */
export class FillScreen extends Component {
  /** So much of the width, around the middle, is never cut off: then the picture may cover less. */
  needed = 0;

  onLoad(): void {
    screen.on('resize', this.#fit, this);
    this.node.on('size-changed', this.#fit, this);
    this.#fit();
  }

  #fit(): void {
    const { width, height } = this.node;
    if (!width || !height) return;
    const most = this.needed ? screen.width / this.needed : Number.POSITIVE_INFINITY;
    this.node.scale = Math.min(Math.max(screen.width / width, screen.height / height), most);
  }
}
