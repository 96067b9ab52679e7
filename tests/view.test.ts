/*
 * Has a page carry out drawing checks and compares what they return with fixed expectations. One
 * page is opened before the tests and shared by all of them; each test calls one function of
 * `window.checks` inside it and gets plain values back.
 */
import type { Page } from 'playwright-core';
import { beforeAll, expect, test } from 'vitest';
import { openTestPage } from './harness';

declare global {
  interface Window {
    /** Of `tests/page/view.html`. */
    checks: {
      picture(name: string): string[];
      work(): unknown;
      returning(sharpness: number): Promise<string[]>;
    };
  }
}

let page: Page;
beforeAll(async () => {
  page = await openTestPage('view');
  // The page may be open before its script has set `checks`; without this wait the first test
  // could call into undefined.
  await page.waitForFunction(() => window.checks);
});

// The first entry of a row is both the test's title and the name handed to `picture`, so a
// reworded title also changes what the page is asked for. The second is the whole answer, in
// order.
test.for([
  ['what moves is seen there, also when nearly all around it goes in the same frame', ['00f', '000', '00f']],
  ['children lie on top, the last one uppermost', ['f00', '00f', 'f00', '00f']],
  ['opacity and hiding act on all below', ['800', '00f', '000']],
  ['a mask clips what is below, also when mirrored', ['f00', '000', '000', 'f00', '000']],
  ['grey, fills and missing pictures', ['444', 'f00', '000', 'f00', '000', '000', '000', '0f0', '000']],
  [
    'cameras draw their layers below the interface, in the order of the tree',
    ['00f', '00f', '000', 'f00', 'f00', '000', '000'],
  ],
  ['a node goes into what it held until now', ['00f', 'f00']],
  ['a text grows from nothing', ['fff']],
  ['texts have their colour with and without the sign before it', ['0f0', 'f00', 'fff']],
  [
    'what is missing is told with its place, and the rest is drawn',
    [
      'f00',
      '"BagDlg/icon": there is no picture "common/no"',
      '"BagDlg/txtNum": there is no font "numbers/no"',
      '"BagDlg/icon": there is no picture "common/none"',
    ],
  ],
  ['a line is a pixel wide, however small', ['1', '1', '1', '1']],
  ['what comes into sight from far away is drawn', ['000', 'f00']],
  [
    'what moves takes all below it along, and nothing else',
    ['000', 'f00', '00f', '000', '00f', 'f00', '00f'],
  ],
  ['what was hidden while the panel around it began to move is shown again', ['000', 'f00']],
  ['nothing is left of an earlier shape, mask or place', ['f00', '00f', '00f']],
  ['texts are painted for the size at which they rest', ['1']],
] as const)('%s', async ([name, seen]) => {
  expect(await page.evaluate((name) => window.checks.picture(name), name)).toEqual(seen);
});

test('a still frame draws nothing, one label one text, and a closed window leaves nothing', async () => {
  const { before, full, still, oneLabel, after } = (await page.evaluate(() => window.checks.work())) as any;
  // Nodes are counted on top of those from before, so 40 at the start would have to become 1041;
  // the other three are absolute numbers.
  expect(full).toMatchObject({ nodes: before.nodes + 1001, texts: 250, tweens: 250, schedules: 250 });
  expect({ still, oneLabel }).toEqual({ still: [0, 0], oneLabel: [1, 1] });
  expect(after).toEqual(before);
});

test.for([
  [1, '8 as 8'],
  [2, '8 as 4'],
] as const)(
  'a picture with %i pixels for a point is kept on the graphics card alone, %s, and comes back from its file',
  async ([sharpness, size]) => {
    const seen = await page.evaluate((sharpness) => window.checks.returning(sharpness), sharpness);
    // Only the first entry depends on the sharpness: '8 as 8' for 1, '8 as 4' for 2. The other
    // four must be the same for both.
    expect(seen).toEqual([size, '800', 'gone', '800', '800']);
  },
);
