/*
 * Plays the app's part towards `HotUpdate`: `check` installs a made-up updater, feeds it news in
 * order and gives back the order, the counts and the events that were heard. The listeners are set
 * up once for all tests, so `check` empties `heard` at its start, and `afterEach` puts back the
 * shared version and host.
 */
import { afterEach, expect, test } from 'vitest';
import { host, memoryStorage } from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import type { AppUpdates, UpdateNews, UpdateOrder } from './appHost';
import { HotUpdate } from './HotUpdate';
import { PlatformManager } from './PlatformManager';
import { page } from './page';

const heard: unknown[][] = [];
const names = ['UPDATE_NEED', 'PROGRESS', 'ALREADY_UP_TO_DATE', 'UPDATE_FINISH', 'FAIL_UPDATE'] as const;
for (const name of names) {
  EventCenter.instance.on(EventType[`HOTUPDATE_${name}`], (...values: unknown[]) =>
    heard.push([name, ...values]),
  );
}
const { version } = PlatformManager;
afterEach(() => {
  page.appHost = undefined;
  PlatformManager.version = version;
});

/** An app that tells these news, one after the other. */
function check(installed: AppUpdates['installed'], ...news: UpdateNews[]) {
  // Fresh storage for each run, so search paths found later were written by this one.
  host.storage = memoryStorage();
  heard.length = 0;
  let order: UpdateOrder | undefined;
  let checks = 0;
  let downloads = 0;
  const updates: AppUpdates = {
    installed,
    searchPaths: ['new', 'old'],
    clear() {},
    check(given) {
      checks++;
      order = given;
      return { download: () => downloads++, release: () => {} };
    },
  };
  page.appHost = { send() {}, listen() {}, updates };
  const update = new HotUpdate();
  update.checkUpdate('2.0', 'https://content.example/project.manifest');
  // Comes while the first check runs and must change nothing: one check is counted, and the
  // version ends as 2.0, not 3.0.
  update.checkUpdate('3.0', 'https://content.example/other.manifest');
  for (const one of news) order?.tell(one);
  return { order, checks, downloads, events: [...heard] };
}

test('a newer version is downloaded once, and found first at the next start', () => {
  const progress = { kind: 'progress', loaded: 30, total: 20 } as const;
  const { checks, downloads, events } = check(
    { version: '1.5' },
    { kind: 'new-version' },
    { kind: 'new-version' },
    { kind: 'progress', loaded: 0, total: 0 },
    progress,
    { kind: 'finished' },
    progress,
  );
  expect([checks, downloads]).toEqual([1, 1]);
  // The second `new-version` is announced but starts no download, the progress of 0 out of 0 is
  // dropped, and the one after `finished` comes too late.
  expect(events).toEqual([
    ['UPDATE_NEED'],
    ['PROGRESS', 0, 100],
    ['UPDATE_NEED'],
    ['PROGRESS', 30, 20],
    ['UPDATE_FINISH'],
  ]);
  expect([PlatformManager.version, host.storage.get('HotUpdateSearchPaths')]).toEqual([
    '2.0',
    '["new","old"]',
  ]);
});

test('only a file with the right digest may be used', () => {
  const { verify } = check({}).order!;
  const content = new TextEncoder().encode('abc');
  // The digest may be in capitals, as hosts differ; an empty one matches no content.
  expect(['900150983CD24FB0D6963F7D28E17F72', '0'.repeat(32), ''].map((md5) => verify(content, md5))).toEqual(
    [true, false, false],
  );
  // `installed` is there but names no version, so the default stands.
  expect(PlatformManager.version).toBe('1.0.0');
});

test.each<[UpdateNews | null, string]>([
  [null, 'No local manifest'],
  [{ kind: 'no-manifest' }, 'No local manifest'],
  [{ kind: 'manifest-failed' }, 'Fail to download manifest'],
  [{ kind: 'failed', message: 'x' }, 'Update failed->x'],
  [{ kind: 'file-failed', message: 'x' }, 'ERROR_UPDATING ->x'],
])('%j ends in "%s", and the next check may begin', (news, why) => {
  // With null both calls of `checkUpdate` fail on the spot, so two failures are heard and the
  // first is compared.
  const { events } = news ? check({}, news) : check(null);
  expect(events[0]).toEqual(['FAIL_UPDATE', why]);
  expect(host.storage.get('HotUpdateSearchPaths')).toBeNull();
});
