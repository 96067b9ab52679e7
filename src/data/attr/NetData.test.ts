/*
 * Checks that attribute ids are distinct and that `NetData` returns a stored value unchanged while
 * its other readers convert it. Each test of the store makes its own `NetData`, so no values pass
 * between them.
 */
import { expect, test } from 'vitest';
import { NET_ATT, netAttName } from './NetAtt';
import { NetAttConst } from './NetAttConst';
import { NetData } from './NetData';

test('every attribute has its own number', () => {
  const ids: number[] = Object.values(NET_ATT);
  // Two names with one number would share a place in `NetData` and overwrite each other; the set
  // would then be smaller than 257. A new attribute changes this count.
  expect(new Set(ids).size).toBe(257);
  expect(ids.filter((id) => id >= 2000)).toEqual(Array.from({ length: 26 }, (_, i) => 2000 + i));
  expect(netAttName(15)).toBe('net_hp');
  expect(Object.keys(NetAttConst.AttNotNeed2Str)).toHaveLength(18);
  expect(Object.keys(NetAttConst.need_tips_attr)).toHaveLength(37);
});

test('an attribute that was never set reads as nothing, in the form asked for', () => {
  const data = new NetData();
  expect(data.getValue(NET_ATT.net_dir)).toBeNull();
  expect(data.getValue(NET_ATT.net_dir, 4)).toBe(4);
  expect(data.getNumber(NET_ATT.disable_move)).toBe(0);
  expect(data.getString(NET_ATT.net_teamid)).toBe('');
  expect(data.getBoolen(NET_ATT.net_dead)).toBe(false);
});

test.each([
  // stored, as number, as text, as flag
  [52, 52, '52', true],
  [0, 0, '0', false],
  ['280001', 280001, '280001', true],
  ['', 0, '', false],
  ['ch0011,', 0, 'ch0011,', true],
])('%j keeps its form and can be read in the others', (value, number, text, flag) => {
  const data = new NetData();
  // Typed as plain `number` so that any form may be stored; with the literal id only numbers would
  // compile.
  const id: number = NET_ATT.net_level;
  data.setValue(id, value);
  // The fallback must not replace a stored 0 or empty text, since only a missing value calls for
  // it.
  expect(data.getValue(id, 'other')).toBe(value);
  expect([data.getNumber(id), data.getString(id), data.getBoolen(id)]).toEqual([number, text, flag]);
});

test('flags count as 1 and 0, and a false one is a value', () => {
  const data = new NetData();
  data.setValue(NET_ATT.net_dead, true);
  expect(data.getNumber(NET_ATT.net_dead)).toBe(1);
  // Storing false is not the same as removing the value: the fallback true is not returned.
  data.setValue(NET_ATT.net_dead, false);
  expect([data.getNumber(NET_ATT.net_dead), data.getValue(NET_ATT.net_dead, true)]).toEqual([0, false]);
});
