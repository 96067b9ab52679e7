/*
 * Checks the loaders of this folder against a headless engine that gets its files from a record in
 * memory. Before each test that record is emptied and the two caching managers are built anew, so
 * requests and reference counts start from nothing. A test puts files on the server, asks for them
 * and awaits `settle`, then compares the callbacks with the addresses asked for. Time passes by
 * hand through `TimeManager`, which is how the retries come due.
 */
import { strToU8 } from 'fflate';
import { beforeEach, expect, test, vi } from 'vitest';
import { type BytesAsset, isValid, type Texture } from '../../engine';
import { settle, startHeadless } from '../../engine/headless';
import { TimeManager } from '../../kit/TimeManager';
import { PlatformManager } from '../../platform/PlatformManager';
import { BinManager } from './BinManager';
import { DecriptTool } from './DecriptTool';
import { DownLoadManager } from './DownLoadManager';
import { DownLoadUtils, IMG_URL_TYPE } from './DownLoadUtils';
import { LoaderManager } from './LoaderManager';
import { TextureCache, Turn } from './TextureCache';

const data = 'http://c/subres/remote_data/';
const resources = 'http://c/subres/remote_res/';
/**
 * Reaches just to the end of the height field of a PNG header, which begins at byte 20.
 */
const picture = new Uint8Array(24);

/** What the content server has, and what was asked of it. */
let files: Record<string, Uint8Array>;
let asked: string[];
let hasLine: boolean;

beforeEach(() => {
  files = {};
  asked = [];
  hasLine = true;
  startHeadless({
    files: (url) => {
      // Throwing stands for a lost connection and null for a file that the server lacks:
      // `loadBinConfig` retries after the first and accepts the second. A call that throws is not
      // recorded in `asked`.
      if (!hasLine) throw new Error('no line');
      // The version file is asked for with a random number, which must become a fixed word before
      // the address can serve as a key.
      const address = url.replace(/0\.\d+$/, 'random');
      asked.push(address);
      return files[address] ?? null;
    },
  });
  vi.spyOn(console, 'error').mockReturnValue();
  const start = { cdnUrl: 'http://c/subres/', pid: 'mmo', bunderVer: '', isTenvarGame: false };
  // Has to come before `init`, which builds both base addresses from `cdnUrl` and registers the
  // handlers for binary files only when `isMobileGame` is false.
  Object.assign(PlatformManager, start, { isMobileGame: false });
  DownLoadManager.destroyInstance();
  TextureCache.destroyInstance();
  DownLoadManager.getInstance().init();
});

// The second row meets the conditions of both special files, and `config1.ver` wins because
// `versionFile` asks for mini games first. In the last row the version is known beforehand, so one
// request is enough instead of two.
test.each([
  ['config.ver', {}],
  ['config1.ver', { pid: 'xmh5', isTenvarGame: true }],
  ['config2.ver', { isTenvarGame: true }],
  [null, { bunderVer: '20' }],
])('the names of the data files are those of the version in %s', async (file, edition) => {
  Object.assign(PlatformManager, edition);
  // The line end must be trimmed off, or it would become part of the address of `config.20.json`.
  if (file) files[`${data}${file}?v=random`] = strToU8('20\r\n');
  files[`${data}config.20.json`] = strToU8('{"config/effect":"effect_7","a":""}');
  const manager = DownLoadManager.getInstance();
  const done = vi.fn();
  manager.initRemoteConfig(done);
  await settle();
  expect(done).toHaveBeenCalledOnce();
  expect(asked).toHaveLength(file ? 2 : 1);
  expect(manager.getRemoteUrl('config/effect')).toBe(`${data}config/effect_7.bin`);
  expect(manager.getRemoteUrl('a')).toBe(`${resources}a`);
  expect(manager.getRemoteUrl('https://x/config/effect')).toBe('https://x/config/effect');
});

test('the names of the data files are asked for until they come', async () => {
  const done = vi.fn();
  DownLoadManager.getInstance().initRemoteConfig(done);
  // Each round finds one more file missing, adds it and lets 3.1 seconds pass, just over `RETRY`.
  // A retry begins again with the version file, even when only the path map was missing. The
  // content `20` serves as a version and is valid JSON too.
  for (const file of ['config.ver?v=random', 'config.20.json']) {
    await settle();
    expect(done).not.toHaveBeenCalled();
    files[data + file] = strToU8('20');
    TimeManager.instance.onFrame(3.1);
  }
  await settle();
  expect(done).toHaveBeenCalledOnce();
  expect(TimeManager.count).toBe(0);
});

test.each<[Parameters<typeof DownLoadUtils.getImgUrl>, string]>([
  [['bg/x', 'png'], 'images/bg/x.png'],
  [['bg/x', '.png'], 'images/bg/x.png'],
  [['7', '', IMG_URL_TYPE.SKILL_ICON], 'images/skillicon/7'],
])('the path of %j is %j', (args, path) => {
  expect(DownLoadUtils.getImgUrl(...args)).toBe(path);
});

test('scrambled data is put right when it arrives', async () => {
  const tool = DownLoadManager.getInstance()._decriptTool;
  const content = Uint8Array.from({ length: 20 }, (_, i) => i * 9);
  // Decoding wraps at the length of the key, so this 9 has to fit the key in use. Twenty bytes go
  // past the wrap twice, at 9 and at 18.
  const scrambled = content.map((byte, i) => byte ^ tool.encriptKey.charCodeAt(i % 9));
  files[`${resources}a`] = new Uint8Array([...strToU8('tobenumber1'), ...scrambled]);
  files[`${resources}b`] = content;
  const got: Uint8Array[] = [];
  for (const path of ['a', 'b']) {
    DownLoadManager.getInstance().downLoad(path, '.bin', (_path, asset) => {
      got.push((asset as BytesAsset).bytes);
    });
  }
  await settle();
  expect(got).toEqual([content, content]);
  expect(tool.decodeArrayBuffer(strToU8('tobenumber1'))).toHaveLength(0);
  // Four bytes match the marker as far as they go, but the fifth is undefined, so they count as
  // unmarked and stay whole.
  expect(tool.decodeArrayBuffer(strToU8('tobe'))).toHaveLength(4);
  const unset = new DecriptTool();
  expect(unset.decodeArrayBuffer(scrambled)).toBe(scrambled);
});

test('one picture for all who want the same, kept while somebody shows it', async () => {
  files[`${resources}p`] = picture;
  const manager = DownLoadManager.getInstance();
  const got: Texture[] = [];
  const show = (_path: string, texture: Texture) => void got.push(texture.addRef());
  manager.loadTexture('p', show);
  manager.loadTexture('p', show);
  manager.loadTexture('none', show);
  await settle();
  expect(asked).toEqual([`${resources}p`, `${resources}none`]);
  manager.loadTexture('p', show);
  expect(got).toEqual([got[0], got[0], got[0]]);
  // One reference is the manager's own and three were taken by `show`.
  expect(got[0]!.refCount).toBe(4);

  // The releases in this loop meet counts of 4, 3 and 2, so the picture must stay. Only after the
  // last `decRef` is the manager's reference the only one.
  for (const texture of got) {
    manager.releaseUnUsed();
    expect(manager.getCacheTexture('p')).toBe(texture);
    texture.decRef();
  }
  manager.releaseUnUsed();
  expect(manager.getCacheTexture('p')).toBeNull();
  expect(isValid(got[0])).toBe(false);
});

test('the cache loads a picture once and answers who still wants it, in order', async () => {
  files[`${resources}p`] = picture;
  const cache = TextureCache.getInstance();
  const calls: string[] = [];
  const want = (name: string, path = 'p') =>
    cache.loadRemoteTexture(
      path,
      (_path, texture, par) => calls.push(`${par} ${texture !== null}`),
      null,
      name,
    );
  want('a');
  want('b')!.isAlive = false;
  want('c');
  want('d', 'missing');
  want('e', 'unwanted')!.isAlive = false;
  files[`${resources}unwanted`] = picture;
  await settle();
  // Sorted, because answers for different paths need not come in the order of the requests.
  expect(calls.toSorted()).toEqual(['a true', 'c true', 'd false']);
  expect(asked).toEqual([`${resources}p`, `${resources}missing`, `${resources}unwanted`]);
  // Its one request was dead when the answer came, so `#take` returned before storing anything.
  expect(cache.getTexture2d('unwanted')).toBeNull();

  expect(want('f')).toBeNull();
  expect(calls.at(-1)).toBe('f true');
  want('g', 'missing');
  await settle();
  // A failure is not remembered: asking for the missing picture again makes a fourth request.
  expect(asked).toHaveLength(4);

  const texture = cache.getTexture2d('p')!.addRef();
  cache.releaseUnused();
  cache.releaseTexture('p');
  expect(cache.getTexture2d('p')).toBe(texture);
  texture.decRef();
  cache.releaseTexture('p');
  expect(isValid(texture)).toBe(false);
});

test('on the way into a map first the ground comes, then the player, then all others', async () => {
  const cache = TextureCache.getInstance();
  const want = (path: string, turn?: 0 | 1 | 2) =>
    cache.loadRemoteTexture(path, () => {}, null, null, 1, turn);
  cache.letCome(Turn.Ground);
  want('hat');
  // Ended while still held back, so the next `letCome` drops it without a download.
  want('gone')!.isAlive = false;
  want('own', Turn.Own);
  want('ground', Turn.Ground);
  // Somebody else wears the same.
  want('own');
  // The turns run 0, 1, 2. One waiting request whose turn has come starts the download for all, so
  // `own` comes at turn 1 although its second request has turn 2.
  for (const come of [['ground'], ['ground', 'own'], ['ground', 'own', 'hat']]) {
    cache.letCome((come.length - 1) as Turn);
    await settle();
    expect(asked.map((address) => address.replace(resources, ''))).toEqual(come);
  }
});

test('a crowd is told from what few people wear', async () => {
  const cloth = new Uint8Array(32);
  const head = new DataView(cloth.buffer);
  // The PNG signature, with width and height following at 16 and 20. One such picture has
  // 16,000,000 pixels, below the limit of 25,000,000; two have 32,000,000.
  head.setUint32(0, 0x89504e47);
  head.setUint32(16, 4000);
  head.setUint32(20, 4000);
  const cache = TextureCache.getInstance();
  for (const path of ['one', 'two']) {
    files[`${resources}${path}`] = cloth;
    expect(cache.isCrowded).toBe(false);
    cache.loadRemoteTexture(path, () => {}, null, null);
    await settle();
  }
  expect(cache.isCrowded).toBe(true);
  cache.releaseUnused();
  expect(cache.isCrowded).toBe(false);
});

test('a font of a sheet is kept once for all', async () => {
  files['digits.png'] = picture;
  files['digits.json'] = strToU8(
    '{"scale":1,"frames":{},"fonts":{"red":{"size":20,"lineHeight":20,"glyphs":{}}}}',
  );
  const done = vi.fn();
  LoaderManager.loadBitmapFont('digits/red', done);
  LoaderManager.loadBitmapFont('digits/red', done);
  await settle();
  LoaderManager.loadBitmapFont('digits/red', done);
  const font = LoaderManager._resAssetCaches.get('digits/red')!;
  expect(done.mock.calls).toEqual(Array(3).fill(['digits/red', font]));
  // Both early calls waited for the sheet, yet only the first to finish takes a reference.
  expect(font.refCount).toBe(1);
});

test.each(['prefab/none', 'none/spriteFrame', 'sound/none'])(
  '%s gives an error and nothing else',
  async (path) => {
    const done = vi.fn();
    LoaderManager.loadRes(path, done);
    await settle();
    expect(done).toHaveBeenCalledExactlyOnceWith(expect.any(Error), null);
  },
);

test('model data that did not come for lack of a line is asked for until it comes', async () => {
  // The order of layers is kept as raw bytes without unpacking, so any content will do here.
  files[`${resources}config/frameindex`] = picture;
  hasLine = false;
  const done = vi.fn();
  LoaderManager.loadBinConfig(done);
  await settle();
  expect(done).not.toHaveBeenCalled();
  hasLine = true;
  TimeManager.instance.onFrame(3.1);
  await settle();
  expect(done).toHaveBeenCalledOnce();
  expect(BinManager.getInstance().getFrameZOrder()).not.toBeNull();
});

test('the start goes on without the model data that the server does not have', async () => {
  // Many servers answer with a page where there is no file.
  for (const name of ['cloth', 'mountu']) files[`${resources}config/${name}`] = strToU8('<!doctype html>');
  const done = vi.fn();
  LoaderManager.loadBinConfig(done);
  await settle();
  expect(done).toHaveBeenCalledOnce();
  // One request for each file: broken data is logged and counted as done, not asked for again.
  expect(asked).toHaveLength(7);
});
