/*
 * Checks how the game behaves when its page is hidden and shown again, with a headless engine and
 * hand-driven time. The first test replaces the host's ticker by a recorded one, so that it can
 * count the running tickers and fire them itself. The second lets the clock jump ahead without
 * frames, and the third reads what is logged on a return.
 */
import { expect, test, vi } from 'vitest';
import { GlobalConfig } from '../data/player/GlobalConfig';
import { engine, host, Node, tween } from '../engine';
import { startHeadless } from '../engine/headless';
import { TimeManager } from '../kit/TimeManager';
import { Main } from './Main';
import { RunInBackground } from './RunInBackground';
import { SceneClock } from './SceneClock';

test('while its page is hidden the game goes on by one ticker, never two', () => {
  const tickers: { ms: number; tick: () => void; ended: boolean }[] = [];
  vi.spyOn(host, 'ticker').mockImplementation((ms, tick) => {
    const ticker = { ms, tick, ended: false };
    tickers.push(ticker);
    // Like the real ticker, the fake hands back the function that ends it; RunInBackground keeps
    // that function as its worker.
    return () => {
      ticker.ended = true;
    };
  });
  const running = () => tickers.filter(({ ended }) => !ended).length;

  const canvas = startHeadless();
  const scene = new Node();
  // Main looks up a node of this name through its refs and activates it later, so the scene must
  // contain one.
  new Node('loading').parent = scene;
  scene.addComponent(Main);
  scene.addComponent(RunInBackground);
  scene.parent = canvas;

  host.emit('hidden');
  // The second event must end the ticker of the first before starting its own; otherwise two would
  // run and time would pass twice as fast.
  host.emit('hidden');
  expect([running(), GlobalConfig.isInBackground]).toEqual([1, true]);

  const timer = vi.fn();
  TimeManager.doOnce(timer, 0.05);
  tween(scene).to(0.06, { x: 10 }).start();
  // Each tick counts for 0.03 s. After the first, the timer of 0.05 s is still waiting; after the
  // second, 0.06 s have passed, which fires the timer and completes the movement to x = 10.
  tickers.at(-1)!.tick();
  tickers.at(-1)!.tick();
  expect(timer).toHaveBeenCalledOnce();
  expect(scene.x).toBeCloseTo(10);

  host.emit('shown');
  expect([running(), GlobalConfig.isInBackground]).toEqual([0, false]);
  // Destroyed while hidden, the scene must end its ticker, and a later event must not start
  // another.
  host.emit('hidden');
  scene.destroy();
  canvas.destroy();
  startHeadless();
  expect(running()).toBe(0);
  host.emit('hidden');
  expect(running()).toBe(0);
});

test('where a hidden page stands still, what was due in the meantime comes soon after', () => {
  const scene = startHeadless();
  scene.addComponent(SceneClock);
  engine.step(1 / 60);
  const timer = vi.fn();
  TimeManager.doOnce(timer, 600);
  engine.step(1 / 60);
  // As the browser's frames tell it.
  engine.time += 900_000;
  // These frames add up to only 6 s, far less than the 600 s of the timer. It can fire only
  // because the 900 s by which the clock jumped are counted too.
  for (let i = 0; i < 6 * 60; i++) engine.step(1 / 60);
  expect(timer).toHaveBeenCalledOnce();
  scene.destroy();
});

test('no value with which the player comes back reaches the log', () => {
  const log = vi.spyOn(console, 'log').mockReturnValue();
  Object.assign(host.platform, { miniGame: 'wechat', debug: true });
  startHeadless().addComponent(RunInBackground);
  const query = { extra: 'hidden1', callback_info: '%22token%22%3A%22hidden2%22' };
  host.emit('shown', { query, referrerInfo: { appId: 'wx7', extraData: { from: 'hidden3' } } });
  // The names in the query are joined by a space and the app's id follows; extraData is left out
  // altogether.
  expect(log.mock.calls).toContainEqual(['back in the game', 'extra callback_info', 'wx7']);
  expect(JSON.stringify(log.mock.calls)).not.toContain('hidden');
  Object.assign(host.platform, { miniGame: '', debug: false });
});
