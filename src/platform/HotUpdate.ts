/** Installed apps fetch new scripts and assets before they enter the game; a page always has the newest. */
export class HotUpdate {
  static readonly isOpenHotUpdate: boolean = false;
}
