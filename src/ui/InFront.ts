import { Component, Node } from '../engine';
import { running } from './running';

/**
 * For what opens on the main interface: while it is open it lies in front of all that stands or hangs there, at the place
 * that it has in its parent, and goes with that.
 */
export class InFront extends Component {
  /** Its parent, while it is open. */
  #home: Node | null = null;
  /** Takes the place of that one. */
  readonly #stand = new Node('stand');

  onEnable(): void {
    const { parent } = this.node;
    const layer = running.windows?.FrontLayer;
    if (!layer || !parent || this.#home) return;
    this.#home = parent;
    parent.on('deactivated', this.#goHome, this);
    parent.on('destroyed', this.#end, this);
    this.#stand.parent = layer;
    this.update();
    this.node.parent = this.#stand;
  }

  onDisable(): void {
    this.#goHome();
  }
  onDestroy(): void {
    this.#stand.destroy();
  }

  /** Home may move, or change its size with the screen. */
  update(): void {
    const home = this.#home;
    if (!home) return;
    const stand = this.#stand;
    const layer = stand.parent!;
    const { x, y } = layer.toLocal(home.toWorld({ x: 0, y: 0 }));
    stand.scale = layer.toLocal(home.toWorld({ x: 1, y: 0 })).x - x;
    stand.setPosition(x, y);
    stand.anchorX = home.anchorX;
    stand.anchorY = home.anchorY;
    stand.setSize(home.width, home.height);
  }

  #goHome(): void {
    const home = this.#home;
    if (!home) return;
    this.#home = null;
    home.off('deactivated', this.#goHome, this);
    home.off('destroyed', this.#end, this);
    this.node.parent = home;
    this.#stand.parent = null;
  }
  #end(): void {
    this.node.destroy();
  }
}
