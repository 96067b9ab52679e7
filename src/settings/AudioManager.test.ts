/*
 * Drives the audio manager on the headless engine, which records the sounds instead of playing
 * them. The manager's state is static and would pass from one test to the next, so each test
 * begins with a fresh source, no cached clips and both switches on. Clips arrive asynchronously: a
 * test asks for sounds, lets things settle and then looks at the record.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { DownLoadManager } from '../data/files/DownLoadManager';
import { AudioSource, type Node } from '../engine';
import { heard, settle, startHeadless } from '../engine/headless';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { AudioManager, SoundName } from './AudioManager';

let canvas: Node;
const playing = () => heard.sounds.filter((sound) => !sound.stopped);

beforeEach(() => {
  // A path with "missing" in it has no file; any other gets a single byte.
  canvas = startHeadless({ files: (url) => (url.includes('missing') ? null : new Uint8Array(1)) });
  DownLoadManager.getInstance().init();
  AudioManager._audioClipMap.clear();
  AudioManager.init();
  AudioManager.setAudioComp(canvas.addComponent(AudioSource));
  AudioManager.enableMusic = AudioManager.enableSound = true;
});

test('music that arrives late plays only if it is still wanted', async () => {
  AudioManager.playMusic('a.mp3');
  AudioManager.playMusic('b.mp3');
  await settle();
  // Only b.mp3 plays, since a.mp3 was no longer the current music when it came; loop and 0.5 are
  // what setAudioComp gives a source.
  expect(playing()).toMatchObject([{ loop: true, volume: 0.5 }]);

  AudioManager.playMusic('c.mp3');
  // The server sends switches as texts.
  EventCenter.instance.emit(EventType.SET_CHANGE, 'musicOpen', '0');
  await settle();
  expect(playing()).toEqual([]);
});

test('before the first gesture no music is fetched', async () => {
  heard.ready = false;
  for (const name of ['a.mp3', 'b.mp3']) AudioManager.playMusic(name);
  await settle();
  expect(AudioManager._audioClipMap.size).toBe(0);
  heard.ready = true;
  // Both callbacks run, but a.mp3 has been replaced by then and is not even downloaded.
  for (const tell of heard.waiting.splice(0)) tell();
  await settle();
  expect([...AudioManager._audioClipMap.keys()]).toEqual(['sound/b.mp3']);
  expect(playing()).toHaveLength(1);
});

test('single sounds have their own volume, also beside silent music', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  for (const [music, sound] of [
    [50, 50],
    [0, 80],
    [100, 0],
  ] as const) {
    // As the sliders of the settings do.
    EventCenter.instance.emit(EventType.SET_CHANGE, 'musicVol', music);
    // With music at 0 the source stays at 0.001, so 80 becomes a factor of 800, and 0.001 times
    // 800 is heard as 0.8.
    EventCenter.instance.emit(EventType.SET_CHANGE, 'soundVol', sound);
    expect(AudioManager.getVolume()).toBeCloseTo(music / 100, 2);
    // Out of range, so it is refused with a logged error and the loudness set before stays.
    AudioManager.setSoundVolume(101);
    AudioManager.playClick();
    await settle();
    expect(heard.sounds.at(-1)!.volume).toBeCloseTo(sound / 100);
    // Back at the login, which has a source of its own.
    AudioManager.setAudioComp(canvas.addComponent(AudioSource));
    // The click is cached by now and plays at once, without settling.
    AudioManager.playClick();
    expect(heard.sounds.at(-1)!.volume).toBeCloseTo(sound / 100);
  }
  heard.sounds = [];
  AudioManager.playSound('missing.mp3');
  AudioManager.enableSound = false;
  AudioManager.playClick();
  await settle();
  expect(heard.sounds).toEqual([]);
});

test('of great moments that come together the greatest is heard', async () => {
  // LevelUp ranks above the other two, which follow within the 500 milliseconds and are dropped.
  for (const name of [SoundName.LevelUp, SoundName.NewSkill, SoundName.Reward]) AudioManager.playSound(name);
  await settle();
  expect(heard.sounds).toHaveLength(1);
});
