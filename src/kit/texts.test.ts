import { afterEach, expect, test, vi } from 'vitest';
import { format } from './format';
import { MyLog } from './MyLog';
import { mask } from './mask';
import { StringUtils } from './StringUtils';

test.each([
  ['%s获得%d个%s', ['小明', 3, '剑'], '小明获得3个剑'],
  ['%d级的%s', ['小明', 3], '3级的小明'],
  ['%s和%s', ['%s', 'b'], '%s和b'],
  ['100%，%s', [], '100%，%s'],
  ['%s', ['a', 'b', 5], 'a'],
  ['%s, %d', [1], '1, %d'],
  ['[%s]', [null], '[]'],
] as const)('format "%s"', (text, values, result) => {
  expect(format(text, ...values)).toBe(result);
});

test('texts split into lists, an empty one into none', () => {
  expect(StringUtils.string2Arr('a;b')).toEqual(['a', 'b']);
  expect(StringUtils.string2Arr('a:1,b:2', ',', ':')).toEqual([
    ['a', '1'],
    ['b', '2'],
  ]);
  expect(StringUtils.string2NumberArr('1|2.5', '|')).toEqual([1, 2.5]);
  expect(StringUtils.string2NumberArr3('1,2;3|4', '|', ';', ',')).toEqual([[[1, 2], [3]], [[4]]]);
  expect([StringUtils.string2Arr(''), StringUtils.string2NumberArr(undefined, ';', ',')]).toEqual([
    null,
    null,
  ]);
  expect([undefined, null, '', 0, '0'].map(StringUtils.isEmpty)).toEqual([true, true, true, false, false]);
  expect(StringUtils.prefixInteger(7, 3)).toBe('007');
});

afterEach(() => {
  MyLog.FORCE_SHOW = false;
  vi.restoreAllMocks();
});

test('a long word is looked through once', () => {
  const begun = performance.now();
  for (const sign of ['a', '-']) mask(sign.repeat(200_000));
  expect(performance.now() - begun).toBeLessThan(1000);
});

test('secrets never reach the log', () => {
  const lines: unknown[] = [];
  vi.spyOn(console, 'log').mockImplementation((...args) => void lines.push(...args));
  vi.spyOn(console, 'error').mockImplementation((...args) => void lines.push(...args));
  MyLog.log('silent while off');
  MyLog.FORCE_SHOW = true;
  MyLog.log('https://a.b/c?pid=ku25&accid=S3&code=S3x&juhe_token=S3%20S3&serid=7&openkey=S3&sign=S3#x');
  MyLog.log2({ pid: 'vkr', list: [{ token: 'S3', id: 5 }], accountId: 'S3', idcard: 'S3', code: 12 });
  MyLog.error(new Error('no answer from https://a.b/c?ticket=S3'), '{"code":"S3S3","level":3}');
  const text = JSON.stringify(lines);
  expect(text).not.toContain('S3');
  for (const kept of ['pid=ku25', 'serid=7', 'vkr', '"id":5', '"code":12', 'no answer', 'level']) {
    expect(text).toContain(kept);
  }
  expect(text).not.toContain('silent');
});
