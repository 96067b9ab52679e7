import { Component, screen } from '../../engine';

/** Lets a sky lantern float upwards over the whole screen, again and again. */
export class Rising extends Component {
  /** Points a second. */
  speed = 12;
  #time = 0;
  #x = 0;

  onLoad(): void {
    this.#x = this.node.x;
    this.#time = this.#x;
  }

  update(dt: number): void {
    const { node } = this;
    const top = screen.halfHeight + node.height;
    this.#time += dt;
    const y = node.y + this.speed * dt;
    node.setPosition(this.#x + Math.sin(this.#time / 3) * 14, y > top ? -top : y);
  }
}
