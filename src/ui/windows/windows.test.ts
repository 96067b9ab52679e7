import { expect, test } from 'vitest';
import { allTables } from '../../../sandbox/tables';
import { DialogName } from '../../data/DialogName';
import { windowRows } from '.';

const prefabs = Object.keys(import.meta.glob('/resources/prefab/**/*.tsx'));
/** Known by name only. */
const ABSENT = ['skill/SkillEditorDlgUI', 'skill/SkillEditorUI', 'skill/BuffEditorUI', 'tips/TalentTipsUI'];

test('every window has a name, a row and a prefab of its own', () => {
  const names: string[] = Object.values(DialogName);
  expect(names.filter((name) => !windowRows.has(name))).toEqual([]);
  const rows = [...windowRows.values()];
  const paths = rows.map(({ path }) => path);
  for (const list of [names, paths]) expect(new Set(list).size).toBe(list.length);
  const there = new Set([...prefabs.map((file) => file.slice('/resources/prefab/'.length, -4)), ...ABSENT]);
  const layouts = rows.flatMap(({ path, pathM = path, pathS = path }) => [path, pathM, pathS]);
  expect(layouts.filter((path) => !there.has(path))).toEqual([]);
});

const sources = import.meta.glob<string>(
  [
    '/{src,resources}/**/*.{ts,tsx}',
    '!**/{headless,DialogName,*.test,*.shot}.*',
    '!/src/{tools,ui/windows}/**',
  ],
  { eager: true, import: 'default', query: '?raw' },
);
/** To close a window, to look for it, to compare its name or to describe it does not open it. */
const HARMLESS =
  /\b(closeDlg|closeOnLeaving|isOpened|getDialogByName|getDlgInfo)\([^)]*\)|[!=]== [\w.']+|\[DialogName\.\w+\]:/g;
/** `DialogName.BagDlg`, `const { BagDlg } = DialogName`, 'BagDlg' and 'open,BagDlg'. */
const NAMES = /\bDialogName\.\w+|\{[^}]*\} = DialogName\b|'[\w, ]+'/g;
/** In a table; with a stroke it is part of a path to which an arrow points. */
const WORDS = /(?<![\w/])\w+(?![\w/])/g;
/** Nothing leads to them: tools that there are not. */
const UNOPENED = ['BuffEditorUI', 'SkillEditDlg', 'SkillEditorUI'];

test('something in the code, the layouts or the tables opens every window and shows every panel', () => {
  const code = Object.values(sources).flatMap((source) => source.replace(HARMLESS, '').match(NAMES) ?? []);
  const cells = allTables().flatMap(([, text]) => text.match(WORDS) ?? []);
  const named = new Set([...code.flatMap((text) => text.match(/\w+/g) ?? []), ...cells]);
  const keys = new Map<string, string>(Object.entries(DialogName).map(([key, name]) => [name, key]));
  const unopened = [...windowRows.keys()].filter((name) => !named.has(name) && !named.has(keys.get(name)!));
  expect(unopened.sort()).toEqual(UNOPENED);
});
