import { Component, ScrollView } from '../engine';
import { PlatformManager } from '../platform/PlatformManager';

/** Of the list: room for the word that nothing is there, and for the first row. */
const [EMPTY, LEAST] = [180, 120];

/** Makes a window with one list no higher than its rows need. On phones it has the whole screen, and stays as it is. */
export class FitRows extends Component {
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
    const rows = Math.max(content.height, content.height > LEAST / 4 ? LEAST : EMPTY);
    this.node.height = Math.min(this.node.height - view.height + rows, this.#most);
  }
}
