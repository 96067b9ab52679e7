import { Component, ScrollView, screen } from '../engine';
import { PlatformManager } from '../platform/PlatformManager';

/** Of the list: so much is there for the word that nothing is. */
const EMPTY = 180;

/** Makes a window with one list no higher than its rows need. */
export class FitRows extends Component {
  /** How low the list may get. */
  least = 120;
  #height = 0;
  #hadRows = false;
  #list: ScrollView | undefined;

  onLoad(): void {
    this.#height = this.node.height;
    this.#list = this.node.findBelow(ScrollView)[0];
    this.#list?.content.on('size-changed', this.#fit, this);
    if (PlatformManager.isMobileGame) screen.on('resize', this.#fit, this);
    this.#fit();
  }

  #fit(): void {
    const { node } = this;
    const { content, view } = this.#list!;
    const hasRows = content.height > 30;
    const wanted = node.height - view.height + Math.max(content.height, hasRows ? this.least : EMPTY);
    // Rows that go leave the window as it is: what the player is about to press stays in its place.
    const height = this.#hadRows ? Math.max(node.height, hasRows ? wanted : 0) : wanted;
    this.#hadRows ||= hasRows;
    // On a phone it has grown, and may have less room than it was made for.
    const room = PlatformManager.isMobileGame ? screen.height / node.scale : this.#height;
    node.height = Math.min(height, this.#height, room);
  }
}
