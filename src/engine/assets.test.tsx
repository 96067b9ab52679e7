/*
 * Checks who keeps a loaded asset alive and when a file is fetched again. Each test starts its own
 * headless engine with made-up files, asks through callbacks, then lets `settle` or `step` deliver
 * the answers before it compares.
 */
import { expect, test } from 'vitest';
import { settle, startHeadless, step } from './headless';
import { assets, isValid, loadScene, Prefab, prefabSources, type Sheet, Sprite, SpriteFrame } from './index';

test('a picture that its last user gives back meanwhile still reaches who asked for it', async () => {
  startHeadless({ files: () => new Uint8Array(24) });
  const held: SpriteFrame[] = [];
  const ask = () => assets.load('icon/spriteFrame', SpriteFrame, (_, frame) => held.push(frame!.addRef()));
  ask();
  await settle();
  ask();
  // The second `ask` has already taken a reference of its own, so the count falls from 2 to 1 and
  // the frame survives until the deferred callback.
  held[0]!.decRef();
  step();
  const [frame] = held;
  expect([held[1] === frame, isValid(frame), frame!.refCount]).toEqual([true, true, 1]);
  frame!.decRef();
  expect([isValid(frame), isValid(frame!.texture)]).toEqual([false, false]);
});

test('a picture that one of two gives back at once still reaches the other', async () => {
  startHeadless({ files: () => new Uint8Array(24) });
  const held: SpriteFrame[] = [];
  // Both requests share one load. This callback brings the count to 0 and frees the frame, so the
  // second request finds it invalid and loads again.
  assets.load('both/spriteFrame', SpriteFrame, (_, frame) => frame!.addRef().decRef());
  assets.load('both/spriteFrame', SpriteFrame, (_, frame) => held.push(frame!.addRef()));
  await settle();
  expect(held.map(isValid)).toEqual([true]);
});

test('pictures of a scene are freed after it, not while it runs', async () => {
  // The same bytes answer for the sheet's picture and its JSON.
  const sheet = new TextEncoder().encode('{"scale":1,"frames":{"back":[0,0,1,1]}}');
  startHeadless({ files: () => sheet });
  assets.sheets.add('login');
  const login = () => (
    <node>
      <Sprite frame="login/back" />
    </node>
  );
  prefabSources.set('prefab/scene/login', async () => ({ default: login }));
  prefabSources.set('prefab/scene/main', async () => ({ default: () => <node /> }));
  const left = async (scene: string) => {
    loadScene(scene);
    await settle();
    assets.releaseUnused();
    return assets.sheet('login') !== null;
  };
  expect([await left('login'), await left('main')]).toEqual([true, false]);
  // The promise resolves with the callback's first argument, the error, so null means that the
  // prefab loaded.
  expect(await new Promise((done) => assets.load('prefab/scene/login', Prefab, done))).toBe(null);
  expect(isValid(assets.sheet('login') as Sheet)).toBe(true);
});

test('what was fetched early is there for who needs it; what did not come then is fetched now', async () => {
  const asked: string[] = [];
  let hasLine = false;
  startHeadless({
    files: (url) => {
      asked.push(url);
      return hasLine ? new Uint8Array(1) : null;
    },
  });
  assets.fetchEarly('late');
  await settle();
  hasLine = true;
  assets.fetchEarly('soon');
  await settle();
  const came: (string | null)[] = [];
  for (const url of ['late', 'soon', 'soon']) {
    assets.loadRemote(url, '.bin', (_, file) => came.push(file && url));
    await settle();
  }
  expect(came).toEqual(['late', 'soon', 'soon']);
  // The failed early fetch left null, so "late" is asked for again. The first "soon" uses up the
  // kept file and the second must fetch.
  expect(asked).toEqual(['late', 'soon', 'late', 'soon']);
});

test('a scene that is asked for twice begins once', async () => {
  startHeadless();
  prefabSources.set('prefab/scene/twice', async () => ({ default: () => <node /> }));
  let begun = 0;
  for (let i = 0; i < 2; i++) loadScene('twice', () => begun++);
  await settle();
  expect(begun).toBe(1);
});
