/*
 * Brings an installed app up to date: it has the app's updater compare versions, turns the news
 * into events and starts the download by itself when a newer version is reported. A run goes from
 * `checkUpdate` through `#hear` to `#end` or `#fail`, which both release the updater's object
 * before they tell. `isCheck` is set for the whole run and decides whether news still counts;
 * `isUpdating` joins it when the download starts.
 */
import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { host } from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { MyLog } from '../kit/MyLog';
import type { Update, UpdateNews } from './appHost';
import { edition } from './edition';
import { PlatformManager } from './PlatformManager';
import { page } from './page';

export const NO_MANIFEST = 'No local manifest';
const SEARCH_PATHS = 'HotUpdateSearchPaths';
const events = EventCenter.instance;

/** Installed apps fetch new scripts and assets before they enter the game; a page always has the newest. */
export class HotUpdate {
  /** An app may come without updates. */
  static get isOpenHotUpdate(): boolean {
    return edition.updates && page.appHost?.updates !== undefined;
  }
  static readonly hotFileDir = 'update_res';

  newVersion = '';
  isCheck = false;
  isUpdating = false;
  #update: Update | null = null;

  /** Throws away what was fetched, and starts anew with what the app was installed with. */
  static repair(): void {
    page.appHost?.updates?.clear();
    // Must go before the reload, or the next start would still find the stored paths.
    host.storage.remove(SEARCH_PATHS);
    host.reload();
  }

  /** Compares the app with the newest manifest; what comes of it is told by events. */
  checkUpdate(version: string, manifest: string): void {
    if (this.isCheck || this.isUpdating) {
      MyLog.log('Checking or updating ...');
      return;
    }
    const updates = page.appHost?.updates;
    this.newVersion = version;
    // Fails before `isCheck` is set, so a later call is free to try again.
    if (!updates?.installed) {
      this.#fail(NO_MANIFEST);
      return;
    }
    PlatformManager.version = updates.installed.version || '1.0.0';
    // Set before `check` is called: `#hear` drops whatever is told while this is false.
    this.isCheck = true;
    this.#update = updates.check({
      version,
      manifest,
      folder: HotUpdate.hotFileDir,
      // The computed hex is in small letters, so the given digest is made small, too.
      verify: (content, digest) => bytesToHex(md5(content)) === digest.toLowerCase(),
      tell: (news) => this.#hear(news),
    });
  }

  /** The scene ends. */
  dispose(): void {
    this.#update?.release();
    this.#update = null;
    this.isCheck = false;
    this.isUpdating = false;
  }

  #hear(news: UpdateNews): void {
    // News that arrives after the end, a failure or `dispose` is ignored.
    if (!this.isCheck) return;
    if (news.kind === 'progress') {
      if (news.file) MyLog.log('updated file:', news.file);
      // A total of 0 would leave whoever shows a share dividing by zero.
      if (news.total > 0) events.emit(EventType.HOTUPDATE_PROGRESS, news.loaded, news.total);
    } else if (news.kind === 'new-version') {
      events.emit(EventType.HOTUPDATE_UPDATE_NEED);
      this.#download();
    } else if (news.kind === 'up-to-date') this.#end(EventType.HOTUPDATE_ALREADY_UP_TO_DATE);
    else if (news.kind === 'finished') {
      const updates = page.appHost!.updates!;
      // Stored before the event, so a listener that restarts the game at once loses nothing.
      host.storage.set(SEARCH_PATHS, JSON.stringify(updates.searchPaths));
      updates.searchPaths = [...updates.searchPaths];
      this.#end(EventType.HOTUPDATE_UPDATE_FINISH);
    } else this.#fail(reason(news));
  }

  #download(): void {
    // `new-version` may be told twice; the download starts once.
    if (this.isUpdating) return;
    this.isUpdating = true;
    events.emit(EventType.HOTUPDATE_PROGRESS, 0, 100);
    this.#update?.download();
  }

  #end(
    event: typeof EventType.HOTUPDATE_ALREADY_UP_TO_DATE | typeof EventType.HOTUPDATE_UPDATE_FINISH,
  ): void {
    PlatformManager.version = this.newVersion;
    this.dispose();
    events.emit(event);
  }

  #fail(why: string): void {
    // Clears the flags first, so a listener may call `checkUpdate` again from within the event.
    this.dispose();
    events.emit(EventType.HOTUPDATE_FAIL_UPDATE, why);
  }
}

function reason(news: UpdateNews): string {
  if (news.kind === 'no-manifest') return NO_MANIFEST;
  if (news.kind === 'failed') return `Update failed->${news.message}`;
  if (news.kind === 'file-failed') return `ERROR_UPDATING ->${news.message}`;
  return 'Fail to download manifest';
}
