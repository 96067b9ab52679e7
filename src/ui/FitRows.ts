import { Component, ScrollView } from '../engine';
import { PlatformManager } from '../platform/PlatformManager';

/** Of the list: so much is there for the word that nothing is. */
const EMPTY = 180;

/** Makes a window with one list no higher than its rows need. On phones it has the whole screen, and stays as it is. */
export class FitRows extends Component {
  /** How low the list may get. */
  least = 120;
  #most = 0;
  #list: ScrollView | undefined;

  onLoad(): void {
    if (PlatformManager.isMobileGame) return;
    this.#most = this.node.height;
    this.#list = this.node.findBelow(ScrollView)[0];
    this.#list?.content.on('size-changed', this.#fit, this);
    this.#fit();
  }

  #fit(): void {
    const { content, view } = this.#list!;
    const rows = Math.max(content.height, content.height > 30 ? this.least : EMPTY);
    this.node.height = Math.min(this.node.height - view.height + rows, this.#most);
  }
}
