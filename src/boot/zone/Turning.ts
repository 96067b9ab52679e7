import { Component } from '../../engine';

/** A wheel that turns while the player waits. */
export class Turning extends Component {
  update(dt: number): void {
    this.node.angle -= 240 * dt;
  }
}
