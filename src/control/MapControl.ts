/** What some maps bring besides themselves: a greeting, a window that follows their event, things gathered in passing. */
export class MapControl {
  static readonly instance = new MapControl();

  /** The window that follows the event of the map; empty for none. */
  curPath = '';

  init(): void {}
  destroy(): void {}
  /** The map has things that are gathered by stepping on them. */
  openTouchCollect(): void {}
  checkTouchCollect(): void {}
}
