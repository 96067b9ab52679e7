import { expect, test } from 'vitest';
import { DialogName } from '../../data/DialogName';
import { windowRows } from '.';

const prefabs = Object.keys(import.meta.glob('/resources/prefab/**/*.tsx'));
/** Known by name only: nothing leads to them. */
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
