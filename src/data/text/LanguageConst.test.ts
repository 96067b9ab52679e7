import { expect, test } from 'vitest';
import { formatText } from './formatText';
import { LanguageConst, textOf } from './LanguageConst';

test('every text file is in the table, and no key stands in two', () => {
  const files = import.meta.glob<Record<string, unknown>>(
    ['./*.ts', '!./*.test.ts', '!./LanguageConst.ts', '!./formatText.ts'],
    { eager: true },
  );
  const keys = Object.values(files).flatMap((file) =>
    Object.values(file).flatMap((texts) => Object.keys(texts as object)),
  );
  expect(keys.toSorted()).toEqual(Object.keys(LanguageConst).toSorted());
});

test('a key that is put together reaches its text or an empty one', () => {
  const names = [0, 10, 12, 13, 14].map((mode) => textOf(`pc_pkname${mode}`));
  expect(names).toEqual(['和平', '', '帮会', '', '队伍']);
  expect([textOf('constructor'), textOf('placenames')]).toEqual(['', '']);
});

test.each<[string, (string | number)[], string]>([
  [LanguageConst.pop_1, ['楼兰城'], '确定要传送到楼兰城吗'],
  [
    LanguageConst.use_buy_item1,
    ['#00ff00', 100],
    '<color=#FFFFFF>是否花费<color=#00ff00>100钻石</color>开启?</color>',
  ],
  ['%d/%s', ['a', 5], '5/a'],
  ['%s%s', ['%s', 1], '%s1'],
  ['%s, %d', [1], '1, %d'],
  ['100%', ['a'], '100%'],
])('%j with %j', (text, values, result) => {
  expect(formatText(text, ...values)).toBe(result);
});
