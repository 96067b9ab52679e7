/*
 * These tests fix how the gateway's texts turn into server groups, recent servers, names, data
 * versions and notices. The readers are called directly with small inputs. Names also depend on
 * shared state, the platform id in PlatformManager, so it is set anew before each test and a
 * change made in one does not reach the next.
 */
import { beforeEach, expect, test } from 'vitest';
import { PLATFORM } from '../../platform/PLATFORM';
import { PlatformManager } from '../../platform/PlatformManager';
import { dataVersion, lastServers, numberedName, readNotices, serverGroups } from './gateway';

beforeEach(() => {
  PlatformManager.pid = 'rjquick';
});

test('the newest servers come first, test servers before them', () => {
  const groups = serverGroups({ max: 53, newServer: 53, extr: '901,902' });
  expect(groups.map(({ name, list }) => [name, list[0], list.at(-1)])).toEqual([
    ['测试服', 901, 902],
    ['41-53服', 53, 41],
    ['21-40服', 40, 21],
    ['1-20服', 20, 1],
  ]);
});

// The history is cut to two entries before empty ones are dropped: "12,,9,3" becomes "12" and "",
// which leaves 12 alone, and 9 does not move up.
test.each([
  ['12,,9,3', [12]],
  ['12,9,3', [12, 9]],
  ['', []],
  [undefined, []],
])('of the servers %j the last ones are %j', (history, servers) => {
  expect(lastServers({ max: 1, newServer: 1, history })).toEqual(servers);
});

test('the game hall names its servers, except those of others', () => {
  expect([7, 10_005].map(numberedName)).toEqual(['7服', '10005服']);
  PlatformManager.pid = PLATFORM.vkr;
  expect([7, 10_005].map(numberedName)).toEqual(['青岳7服', '10005服']);
});

// A question mark or a lone slash rules out a version even beside dataver; a text without "=" or
// "@" is the version itself.
test.each([
  ['dataver=3@x=1', '3'],
  ['dataver=3', '3'],
  ['5', '5'],
  ['x=1@y=2', undefined],
  ['/', undefined],
  ['dataver=3?', undefined],
])('%j names the data version %s', (text, version) => {
  expect(dataVersion(text)).toBe(version);
});

test('notices are read as the editors write them, and shown as they are when that fails', () => {
  const written = '{{type = 1, title = "甲",\n text = "一"},{type = 2, title = "乙", text = "二"}}';
  expect(readNotices(written)).toEqual([
    { type: 1, title: '甲', text: '一' },
    { type: 2, title: '乙', text: '二' },
  ]);
  // Without the closing braces the list stays open, JSON.parse throws, and the whole text becomes
  // the one notice.
  const broken = '{{type = 1, title = "甲", text = "一"';
  expect(readNotices(broken)).toMatchObject([{ title: '公告通知', text: broken }]);
  expect(readNotices(undefined)).toMatchObject([{ title: '公告通知', text: '暂无公告通知' }]);
});
