/*
 * Opens panels and loads pictures through a real `BaseView` in a headless engine, then compares
 * what was written to a shared log, what is visible and how many references the pictures have.
 * `beforeEach` builds a fresh host with a place for panels and two sprites, `a` and `b`. Loads
 * finish inside `settle`, so what is checked before it is the state while something is still on
 * its way, and `step` moves the engine's time on for the retry.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { TextureCache } from '../data/files/TextureCache';
import { instantiate, type Node, Prefab, prefabSources, Sprite } from '../engine';
import { settle, step } from '../engine/headless';
import { BaseView, type SubViewInfo } from './BaseView';
import { startWindows } from './headless';

const log: string[] = [];
/**
 * Reading empties the log, so each expectation sees just what came since the one before.
 */
const taken = () => log.splice(0).join(', ');

class Page extends BaseView<{ tab: number }> {
  override updateByDataSource() {
    log.push(`data ${this.dataSource!.tab}`);
  }
  override refresh(params: { tab: number } | null) {
    log.push(`refresh ${params?.tab ?? '-'}`);
  }
}

let host: BaseView;
let place: Node;
beforeEach(() => {
  log.length = 0;
  TextureCache.destroyInstance();
  const PageView = () => (
    <node>
      <Page />
    </node>
  );
  // The three panels share one component, so the log tells them apart by their parameters.
  // `windowRows` leads from the name, such as SkillView, to the path used here as key.
  const prefabs = {
    'skill/SkillView': PageView,
    'skill/SkillSetView': PageView,
    'skill/ItemSetView': PageView,
  };
  const layers = startWindows(prefabs, {
    files: (url) => (url.startsWith('images/') ? new Uint8Array(1) : null),
  });
  const Host = () => (
    <node>
      <BaseView />
      <node name="place" />
      <node name="a">
        <Sprite />
      </node>
      <node name="b">
        <Sprite />
      </node>
    </node>
  );
  const node = instantiate(new Prefab('Host', Host));
  node.parent = layers.CenterLayer;
  host = node.getComponent(BaseView)!;
  place = node.getChild('place')!;
});

/**
 * A panel that is still loading has no `uiPane` and does not count.
 */
const shown = () =>
  [...host._subViewMap.values()]
    .filter((view) => view.uiPane?.node.active)
    .map((view) => view.viewName)
    .join();

test('of a group of panels one is shown; each is loaded once and refreshed at every showing', async () => {
  const told = (view: SubViewInfo) => log.push(`shown ${view.viewName}`);
  host.showSubView<string>('SkillView', place, 1, { tab: 1 }, told);
  host.showSubView<string>('SkillSetView', place, 1, { tab: 2 });
  await settle();
  // The first one was hidden while it was still loading.
  expect([taken(), shown()]).toEqual([
    'data 1, refresh 1, shown SkillView, data 2, refresh 2',
    'SkillSetView',
  ]);
  const pane = host._subViewMap.get('SkillView')!.uiPane;
  // It is loaded already, so all this happens without `settle`. With null as data there is a
  // refresh but no "data" entry.
  host.showSubView('SkillView', place, 1, null, told);
  expect([taken(), shown(), host._subViewMap.get('SkillView')!.uiPane]).toEqual([
    'refresh -, shown SkillView',
    'SkillView',
    pane,
  ]);
  host.showSubView('', place, 1);
  expect(shown()).toBe('');
  host.hideSubView('SkillView', true);
  // Taken back before its prefab came: its entry is gone from the map, so the load ends without
  // making a node. SkillSetView, hidden but loaded, is the one child left.
  host.showSubView('ItemSetView', place);
  host.hideSubView('ItemSetView', true);
  await settle();
  expect([taken(), place.children.length]).toEqual(['', 1]);
});

test('a panel that does not load comes later, unless another one is wanted by then', async () => {
  const told = vi.spyOn(console, 'error').mockReturnValue();
  const views = ['SkillView', 'SkillSetView'] as const;
  const sources = views.map(
    (name) => [`prefab/skill/${name}`, prefabSources.get(`prefab/skill/${name}`)!] as const,
  );
  // Both loads fail now. SkillView was hidden by the second call before that, so SkillSetView
  // alone is asked for again.
  for (const [path] of sources) prefabSources.delete(path);
  for (const name of views) host.showSubView(name, place, 1);
  await settle();
  expect(host._subViewMap.size).toBe(0);
  for (const [path, source] of sources) prefabSources.set(path, source);
  // As long as `RETRY`; with less the panel would not be asked for yet.
  step(5);
  await settle();
  expect(shown()).toBe('SkillSetView');
  told.mockRestore();
});

test('a sprite shows what was asked for last, and pictures are given back', async () => {
  const [a, b] = ['a', 'b'].map((name) => host.node.getChild(name, Sprite)!) as [Sprite, Sprite];
  const cache = TextureCache.getInstance();
  const path = (name: string) => `images/${name}/spriteFrame`;
  const load = (name: string, sprite: Sprite) =>
    host.loadSpriteFrame(path(name), sprite, (_, frame) => log.push(`${name}${frame ? '' : ' missing'}`));
  const held = (name: string) => cache._spriteFrames.get(path(name))?.refCount;
  load('sword', a);
  load('shield', a);
  load('shield', a);
  load('shield', b);
  await settle();
  // Shield has 3 references: one for each sprite and one of the cache. The repeated call for `a`
  // added none, and sword, replaced while it was on its way, is not in the cache.
  expect([taken(), a.frameName, held('shield'), held('sword')]).toEqual([
    'shield, shield',
    path('shield'),
    3,
    undefined,
  ]);
  load('sword', a);
  // The shield was of something else.
  expect(a.frame).toBeNull();
  await settle();
  // Shield is left with the cache and `b`, sword has the cache and `a`. The old reference goes
  // when the new picture is shown, not when it is asked for.
  expect([taken(), held('shield'), held('sword')]).toEqual(['sword', 2, 2]);
  // One that is there already comes before one that was on its way.
  load('ring', a);
  load('shield', a);
  await settle();
  expect([taken(), a.frameName]).toEqual(['shield', path('shield')]);
  load('ring', a);
  // Destroying the host gives back its references and drops the ring that `a` waits for; the call
  // after it ends at the validity check. What remains is the cache's own reference, 1 for each
  // picture.
  host.node.destroy();
  load('ring', b);
  await settle();
  step();
  const counts = [...cache._spriteFrames.values()].map((frame) => frame.refCount);
  expect([taken(), new Set(counts)]).toEqual(['', new Set([1])]);
});

test('a sprite that was emptied stays empty, whatever was on its way', async () => {
  const sprite = host.node.getChild('a', Sprite)!;
  const path = 'images/bow/spriteFrame';
  host.loadSpriteFrame(path, sprite, () => log.push('bow'));
  // Showing null also marks the pending load as dead, so the bow neither appears nor calls back.
  host.loadSpriteFrameEnd('', null, sprite, null);
  await settle();
  expect([taken(), sprite.frame, host.loadResMap.size]).toEqual(['', null, 0]);
});
