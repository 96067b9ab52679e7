/*
 * Tries in a real browser what the host offers the game: typing, clicks, requests, opening
 * addresses, messages and sound. All tests share one page, which notes its events in
 * `window.heard`; each test starts with that list empty. They run in order, and one leaves the
 * keyboard and the page as the next finds them.
 */
import type { Page } from 'playwright-core';
import { beforeAll, beforeEach, expect, test } from 'vitest';
import type { Host } from '#engine';
import { writeFlac } from '../scripts/make/flac';
import { openTestPage } from './harness';

declare global {
  interface Window {
    /** Of `tests/page/browser.html`. */
    heard: string[];
    host: Host;
  }
}

let page: Page;
beforeAll(async () => {
  page = await openTestPage('browser');
  await page.waitForFunction(() => window.heard);
});
beforeEach(() => page.evaluate(() => void window.heard.splice(0)));

/**
 * Reads and empties in one go, so each check sees only what came since the last one.
 */
const heard = () => page.evaluate(() => window.heard.splice(0));

test('an edit box has the keyboard to itself until Enter, and input methods end their word first', async () => {
  const { width, height } = page.viewportSize()!;
  await page.keyboard.press('q');
  await page.mouse.click(width / 2, height / 2);
  await page.keyboard.type('1a');
  expect(await heard()).toEqual(['key 81', 'changed 1', 'changed 1a']);

  const keyboard = await page.context().newCDPSession(page);
  const compose = (text: string) =>
    keyboard.send('Input.imeSetComposition', {
      text,
      selectionStart: text.length,
      selectionEnd: text.length,
    });
  await compose('ni');
  await compose('nihao');
  expect(await heard()).toEqual([]);
  // Nothing is told while the word is being composed. Of its three characters only two arrive,
  // which makes four with `1a`.
  await keyboard.send('Input.insertText', { text: '你好吗' });
  expect(await heard()).toEqual(['changed 1a你好']);

  await page.keyboard.press('Enter');
  await page.keyboard.press('q');
  expect(await heard()).toEqual(['entered 1a你好', 'key 81']);
});

test('a click counts although another button of the mouse is held longer', async () => {
  const { width, height } = page.viewportSize()!;
  await page.mouse.move(width / 2, height / 2);
  await page.mouse.down();
  await page.mouse.down({ button: 'right' });
  // Pointer events report no `pointerup` while another button is still down: this release comes as
  // a `pointermove`. Typing then shows whether the click has reached the box, since Enter took the
  // keyboard from it in the test before.
  await page.mouse.up();
  await page.mouse.up({ button: 'right' });
  await page.keyboard.type('x');
  expect(await heard()).toEqual(['changed x']);
});

test('a request is answered exactly once, also when nobody answers or the listener fails', async () => {
  // 0 breaks the connection and 1 is left hanging until its timeout; both have to end as status 0.
  await page.route('**/answers/*', async (route) => {
    const status = Number(route.request().url().split('/').pop());
    if (status === 0) await route.abort();
    else if (status !== 1) await route.fulfill({ status, body: 'text' });
  });
  const ask = (status: number) =>
    page.evaluate(async (status) => {
      const replies: number[] = [];
      // Only what nobody answers is given up.
      const timeout = status === 1 ? 0.1 : 60;
      await new Promise<void>((replied) => {
        window.host.http({ method: 'GET', url: `answers/${status}`, timeout }, (reply) => {
          replies.push(reply.status);
          replied();
          throw new Error('of the listener');
        });
      });
      // Leaves time for a second answer, such as one set off by the error thrown above.
      await new Promise((wait) => setTimeout(wait, 300));
      return replies;
    }, status);
  expect(await Promise.all([200, 404, 0, 1].map(ask))).toEqual([[200], [404], [0], [0]]);
});

test('only web addresses are opened, without a way back to the game', async () => {
  const opened = await page.evaluate(() => {
    const calls: unknown[][] = [];
    window.open = (...args: unknown[]) => {
      calls.push(args);
      return null;
    };
    // Browsers drop leading spaces and ignore case in the scheme, so the second is the same as the
    // first.
    const refused = ['javascript:alert(1)', ' JavaScript:alert(1)', 'data:text/html,x', 'file:///etc/passwd'];
    const urls = ['https://a.example/b', ...refused];
    return [urls.map((url) => window.host.openUrl(url)), calls];
  });
  expect(opened).toEqual([
    [true, false, false, false, false],
    [['https://a.example/b', '_blank', 'noopener']],
  ]);
});

test('the player reads why before the page loads anew', async () => {
  await page.evaluate(() => {
    // A mark that only this document bears: once it is gone, the page has been loaded anew.
    Object.assign(window, { old: true });
    window.host.alert('链接服务器失败');
    window.host.reload();
  });
  const message = page.getByRole('dialog');
  expect(await message.innerText()).toContain('链接服务器失败');
  await message.getByRole('button').press('Enter');
  await page.waitForFunction(() => window.heard && !('old' in window));
});

test('browsers read our recordings to the last sample', async () => {
  const recording = Float32Array.from({ length: 5000 }, (_, i) => Math.sin(i / 9) * Math.cos(i / 700));
  const error = await page.evaluate(
    async (bytes) => {
      // Decoding resamples to the rate of the context, so 22,050 has to be the recording's own
      // rate for samples to line up.
      const heard = await new OfflineAudioContext(1, 1, 22_050).decodeAudioData(new Uint8Array(bytes).buffer);
      const wave = heard.getChannelData(0);
      return Math.max(
        ...wave.map((sample, i) => Math.abs(sample - Math.sin(i / 9) * Math.cos(i / 700))),
        5000 - wave.length,
      );
    },
    [...writeFlac(recording)],
  );
  expect(error).toBeLessThan(0.001);
});
