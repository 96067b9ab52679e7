/** Builds every prefab: each part, handler and picture that it names must exist. */
import { expect, test } from 'vitest';
import { Button, Component, errors, instantiate, Label, Node, on, Prefab, Sprite } from '#engine';
import { ConfigManager } from '#src/data/config/ConfigManager';
import { DataFileName } from '#src/data/config/DataFileName';
import { startHeadless } from '#src/engine/headless';
import { PlatformManager } from '#src/platform/PlatformManager';
import { RedPointId, sysRedDic } from '#src/ui/reddots/RedPointId';
import { rules } from '#src/ui/reddots/rules';
import { windowRows } from '#src/ui/windows/index';
import * as theme from '#theme';
import { BaseDialog, BaseView } from '#ui';
import { sampleTables } from '../tests/tables';
import type { SheetSource } from './images/svg';

/**
 * Taken from the constructor, so that it follows whatever `Prefab` accepts.
 */
type Content = ConstructorParameters<typeof Prefab>[1];

/**
 * Loaded one by one inside the tests, since the file names alone are enough to list them. The
 * sheets are eager because the sets below are filled before any test runs.
 */
const prefabs = import.meta.glob<{ default: Content }>('./prefab/**/*.tsx');
const sheets = import.meta.glob<{ default: SheetSource }>('./images/sheets/**/*.ts', { eager: true });

/** "sheet/frame" and "sheet/font", from the drawings themselves. */
const pictures = new Set<string>();
/**
 * Kept apart from `pictures`, so that a wrong frame of a known sheet can be told from other text
 * with a slash in it.
 */
const sheetNames = new Set<string>();
for (const [file, { default: source }] of Object.entries(sheets)) {
  // "./images/sheets/common.ts" becomes "common"; a sheet in a folder keeps the folder in its
  // name, which is why `missingPictures` cuts at the last slash.
  const sheet = file.replace(/^.*\/sheets\//, '').replace(/\.ts$/, '');
  sheetNames.add(sheet);
  for (const name of Object.keys({ ...source.pictures, ...source.fonts })) pictures.add(`${sheet}/${name}`);
}

/** What the registry opens needs a view on its root. */
const views = new Set([...windowRows.values()].flatMap(({ path, pathM, pathS }) => [path, pathM, pathS]));

/**
 * Gathers mistakes from four sources in a fixed order: what the engine logs while building, the
 * root's view, the parts that components ask for, and the pictures. The last two need the finished
 * tree and the plan.
 */
function problemsOf(name: string, content: Content): string[] {
  startHeadless();
  const problems: string[] = [];
  // Has to come before the prefab is built. With `throwing` off a build goes on after its first
  // mistake, so one run tells them all.
  Object.assign(errors, { throwing: false, log: (text: string) => problems.push(text) });
  const prefab = new Prefab(name, content);
  const root = instantiate(prefab);
  if (views.has(name) && !root.getComponent(BaseView)) problems.push('its root has no BaseView');
  for (const component of root.findBelow(Component)) {
    for (const record of component._refs ?? []) problems.push(...record.problems());
  }
  return [...new Set([...problems, ...missingPictures(prefab.plan)])];
}

/** Texts that begin with the name of a sheet, and whatever stands in a sprite's place for them. */
function missingPictures({ components, children }: Prefab['plan']): string[] {
  const missing: string[] = [];
  for (const { type, props } of components) {
    for (const { key, value } of props) {
      for (const text of [value].flat()) {
        if (typeof text !== 'string' || !text || pictures.has(text)) continue;
        const sheet = text.slice(0, text.lastIndexOf('/'));
        // "common/bottom-1" is told because "common" is a sheet without such a frame. "1/2"
        // passes, as "1" is no sheet, unless it stands in a `frame`, where every text must be a
        // picture.
        if (sheetNames.has(sheet) || key === 'frame') missing.push(`${type.name}: no picture "${text}"`);
      }
    }
  }
  return [...missing, ...children.flatMap(missingPictures)];
}

test.each(Object.keys(prefabs))('%s', async (file) => {
  const { default: content } = await prefabs[file]!();
  // "./prefab/auction/AuctionBuyUI.tsx" becomes "auction/AuctionBuyUI", the form in which the
  // registry writes its paths; otherwise the check for a view would find no match.
  expect(problemsOf(file.replace(/^\.\/prefab\/|\.tsx$/g, ''), content)).toEqual([]);
});

/** Of the interface `Windows`, wherever a room adds to it. */
const declared = new Map(
  Object.values(
    import.meta.glob<string>(['../src/*/register.ts', '../src/ui/WindowParams.ts'], {
      eager: true,
      import: 'default',
      query: '?raw',
    }),
  ).flatMap((source) => {
    const [, rows = ''] = /interface Windows \{([^}]*)\}/.exec(source) ?? [];
    // A line such as `'a-b': SomeDlg;` gives the pair "a-b" and "SomeDlg"; the quotes may be
    // absent.
    return [...rows.matchAll(/^ *'?(\w[^':]*)'?: (\w+);/gm)].map(([, name, type]) => [name!, type] as const);
  }),
);

test('the compiler knows what each window is opened with', async () => {
  const wrong: string[] = [];
  for (const [name, { path }] of windowRows) {
    // Where no file has this path, an empty node stands in, and no view is found on it.
    const content = await prefabs[`./prefab/${path}.tsx`]?.();
    const { components } = new Prefab(name, content?.default ?? (() => <node />)).plan;
    const type = components.find(({ type }) => type.prototype instanceof BaseView)?.type;
    const { refresh } = (type?.prototype instanceof BaseDialog ? type : BaseView).prototype as BaseView;
    // True only for a dialog that overrides `refresh` with at least one parameter before any
    // default or rest, as `length` counts no others. Views that are no dialogs are compared with
    // `BaseView` itself and so never take anything.
    const takes = refresh !== BaseView.prototype.refresh && refresh.length > 0;
    // A declared window must name the class on its root; an undeclared one is wrong only if its
    // dialog takes something.
    if (declared.has(name) ? declared.get(name) !== type?.name : takes) wrong.push(`${name}: ${type?.name};`);
  }
  expect(wrong, 'lines that `Windows` lacks, in the register.ts of their rooms').toEqual([]);
});

/** Cells of the bag are named by what lies in them. */
const THING = /\/(E?\d+)$/;

test('what the arrows of the guide point at stands in its window', async () => {
  await sampleTables();
  startHeadless();
  for (const { id, node } of ConfigManager.getAllData(DataFileName.GuideArrowData)!) {
    const [layer = '', path = ''] = node ?? [];
    const window = /^UILayer\/CenterLayer\/(.+)$/.exec(layer)?.[1];
    if (!window || !path) continue;
    const file = Object.keys(prefabs).find((one) => one.endsWith(`/${window}.tsx`))!;
    // Those for fingers are named so.
    PlatformManager.isMobileGame = id.endsWith('_m');
    // Built anew for each arrow and after the platform is set, because layouts choose sizes and
    // places by `isMobileGame` while they are built.
    const root = instantiate(new Prefab(window, (await prefabs[file]!()).default));
    // The cell's own name is cut off first, so "bag/1001" only asks for "bag": the cells do not
    // exist before the bag is filled.
    expect(root.getChild(path.replace(THING, '')), id).not.toBeNull();
  }
  PlatformManager.isMobileGame = false;
});

test('the scenes "parts" and "samples" name every block of the theme', () => {
  const sources = import.meta.glob<string>('./prefab/scene/{parts,samples}.tsx', {
    eager: true,
    import: 'default',
    query: '?raw',
  });
  // Words of the raw text, so an import counts as a mention too.
  const named = new Set(Object.values(sources).flatMap((source) => source.match(/\w+/g)));
  expect(Object.keys(theme).filter((name) => /^[A-Z]/.test(name) && !named.has(name))).toEqual([]);
});

/**
 * Each part here meets another mistake below: "txtName" is there without a Label, "txtGone" is
 * absent and "box" is there twice. `onClick` exists, but the button that names it stands beside
 * the page and not under it.
 */
class Page extends Component {
  readonly ui = this.refs({ txtName: Label, txtGone: Label, box: Node });
  onClick() {}
}

test('every kind of mistake is told by name', () => {
  const problems = problemsOf('bag/BagDlg', () => (
    <node name="BagDlg">
      <node name="page">
        <Page />
        <node name="txtName" />
        <node name="box">
          <node name="box" />
        </node>
      </node>
      <node name="btnOk">
        <Sprite frame="common/bottom-1" />
        <Button click={on(Page, 'onClick')} />
      </node>
    </node>
  ));
  // The order counts, as it is the one in which `problemsOf` gathers.
  expect(problems).toEqual([
    'prefab "bag/BagDlg": Page.onClick of "BagDlg/btnOk" finds no such component above it',
    'its root has no BaseView',
    'Page on "BagDlg/page": part "txtName" has no Label',
    'Page on "BagDlg/page": no part "txtGone"',
    'Page on "BagDlg/page": more than one "box"; write a path',
    'Sprite: no picture "common/bottom-1"',
  ]);
});

/** Of all components of a layout. */
function dotsIn({ components, children }: Prefab['plan']): RedPointId[] {
  const own = components.flatMap(({ props }) => props.filter(({ key }) => key === 'redPointIdList'));
  return [...own.flatMap(({ value }) => value as RedPointId[]), ...children.flatMap(dotsIn)];
}

test('whatever can be lit is seen on a button', async () => {
  await sampleTables();
  // Loaded for what they do on loading, before `rules` is read below.
  await Promise.all(Object.values(import.meta.glob('../src/*/register.ts')).map((load) => load()));
  startHeadless();
  const contents = await Promise.all(Object.values(prefabs).map((load) => load()));
  const seen = new Set(contents.flatMap(({ default: content }) => dotsIn(new Prefab('', content).plan)));
  // A dot of a system counts as seen only if the table has a row for that system.
  for (const [system, dots] of Object.entries(sysRedDic))
    if (ConfigManager.getData(DataFileName.SystemOpenData, system)) for (const dot of dots) seen.add(dot);
  // The button of the improvements itself comes and goes.
  seen.add(RedPointId.tisheng);
  // Rules name their dots by key while `seen` holds the ids, hence the lookup. Rules without a dot
  // are passed over.
  const unseen = rules.flatMap(({ dot }) => (dot && !seen.has(RedPointId[dot]) ? dot : []));
  expect(unseen, 'dots that neither `sysRedDic` nor a `<RedDot>` shows').toEqual([]);
});
