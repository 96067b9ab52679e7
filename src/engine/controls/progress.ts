import { Component } from '../component';
import { Sprite } from '../sprite';

/** Shows a part of its child "bar"; the bar's sprite says in which direction, horizontal if nothing else. */
export class ProgressBar extends Component {
  #progress = 0;

  /** 0 to 1; above 1 is full. */
  get progress(): number {
    return this.#progress;
  }
  set progress(progress: number) {
    this.#progress = Math.min(1, Math.max(0, progress || 0));
    this.#show();
  }

  onLoad(): void {
    this.#show();
  }

  override get _state(): readonly string[] {
    return ['progress'];
  }

  #show(): void {
    const bar = this.node.getChild('bar', Sprite);
    if (!bar) return;
    if (bar.fill === 'none') bar.fill = 'horizontal';
    bar.fillRange = this.#progress;
  }
}
