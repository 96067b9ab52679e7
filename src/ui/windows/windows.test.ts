import { expect, test } from 'vitest';
import { DialogName } from '../../data/DialogName';
import { windowRows } from '.';

test('every window name has its row, and eight windows have only a plain name', () => {
  const names: string[] = Object.values(DialogName);
  expect(new Set(names).size).toBe(336);
  expect(names.filter((name) => !windowRows.has(name))).toEqual([]);
  expect([...windowRows.keys()].filter((name) => !names.includes(name)).toSorted()).toEqual([
    'BaGuaBossView',
    'BuffEditorUI',
    'FuLiBossView',
    'MainUI',
    'MingJieBossView',
    'SkillEditorUI',
    'XiYouBossView',
    'YeWaiBossView',
  ]);
});

test('no two windows share a prefab', () => {
  const paths = [...windowRows.values()].map((row) => row.path);
  expect(new Set(paths).size).toBe(344);
});
