import { notHere } from './notHere';

/** Installed apps fetch new scripts and assets before they enter the game; a page always has the newest. */
export class HotUpdate {
  static readonly isOpenHotUpdate: boolean = false;

  /** Throws away what was fetched, and starts anew with what the app was installed with. */
  static repair(): void {
    notHere('the repair of an installed app');
  }
}
