/*
 * Checks the faked ports of the headless engine: loads that end only by settling, and sounds that
 * are noted instead of played.
 */
import { expect, test } from 'vitest';
import { heard, settle, startHeadless } from './headless';
import { AudioClip, AudioSource, assets, type Texture } from './index';

const png = new Uint8Array(30);
// The size is read as two big-endian numbers at 16 and 20, so bytes 19 and 23 alone make it 7x5.
new DataView(png.buffer).setUint32(0, 0x89504e47);
png[19] = 7;
png[23] = 5;

test('loads are finished by settling, and pictures have their size', async () => {
  startHeadless({ files: (url) => (url === 'a.png' ? png : null) });
  let size = '';
  let failed = '';
  assets.loadRemote('a.png', '.png', (_, asset) => {
    const picture = asset as Texture;
    size = `${picture.width}x${picture.height}`;
    assets.loadRemote('b.png', '.png', (error) => (failed = error!.message));
  });
  expect(size).toBe('');
  // The second load begins in the callback of the first; settling goes on until three turns in a
  // row find nothing pending.
  await settle();
  expect([size, failed]).toEqual(['7x5', 'there is no such file']);
});

test('music waits for the first gesture, single sounds are dropped', () => {
  const source = startHeadless().addComponent(AudioSource);
  const clip = new AudioClip({ seconds: 1, source: 'song' });
  // Must follow `startHeadless`, which sets it to true.
  heard.ready = false;
  source.clip = clip;
  source.volume = 0.5;
  source.play();
  source.play();
  source.playOneShot(clip, 0.5);
  expect([source.playing, heard.sounds.length]).toEqual([true, 0]);
  heard.ready = true;
  for (const begin of heard.waiting) begin();
  source.playOneShot(clip, 0.5);
  // The music plays once despite two calls, and the single sound takes 0.5 of the source's 0.5,
  // which gives 0.25.
  expect(heard.sounds.map((s) => s.volume)).toEqual([0.5, 0.25]);
  source.node.destroy();
  expect([source.playing, heard.sounds.map((s) => s.stopped)]).toEqual([false, [true, false]]);
});
