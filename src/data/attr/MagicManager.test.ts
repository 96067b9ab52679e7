/*
 * Checks how attribute values are parsed for a job, turned into text, filtered by job and compared
 * between two sets. Before each test a small `ItemAttData` table is filled and the login is
 * started anew. The player's job in `GlobalData.playerData` is shared state: calls that name no
 * job read it, so their results depend on that fresh start.
 */
import { beforeEach, expect, test } from 'vitest';
import { tables } from '../../../tests/tables';
import { GlobalData } from '../player/GlobalData';
import { MagicManager, type MagicValue } from './MagicManager';

beforeEach(() => {
  // The rows differ on purpose: `mAttackValue` and `power` have no colour and fall back to white,
  // `power` has one name per job, and `baoJiRate` is a rate shown in per cent.
  tables({
    ItemAttData: `
      id            | name     | sysColor | isPercent
      string        | string   | string   | int
      hpValue       | 生命     | #00ff00
      pAttackValue  | 物攻     | #ff0000
      mAttackValue  | 魔攻
      mDefenseValue | 魔防
      power         | 力#智#道
      baoJiRate     | 暴击     |          | 1`,
  });
  // One test below sets the job to 1; without a new login the later ones would see another attack
  // attribute.
  GlobalData.startLogin();
});

// The job's part is picked before the range is split: "1,2#3,4#5,6" for job 1 becomes "3,4", then
// 3-4. A list of three is one value per job, a list of two a range. 0.07 must read 7%, though
// plain floating-point multiplication by 100 gives 7.000000000000001.
test.each<[key: string, value: MagicValue, job: number, text: string]>([
  ['hpValue', '10,20', 0, '10-20'],
  ['hpValue', '5#8#11', 2, '11'],
  ['hpValue', '1,2#3,4#5,6', 1, '3-4'],
  [
    'hpValue',
    [
      [1, 2],
      [3, 4],
      [5, 6],
    ],
    1,
    '3-4',
  ],
  ['hpValue', [7, 9], 0, '7-9'],
  ['baoJiRate', 0.07, 0, '7%'],
  ['baoJiRate', [0.05, 0.1], 0, '5%-10%'],
  ['baoJiRate', '0.01#0.02#0.03', 2, '3%'],
])('%s of %j for job %i reads %s', (key, value, job, text) => {
  expect(MagicManager.getMagicAttrTxt(key, value, job, false, { onlyvalue: true })).toBe(text);
});

test('the forms of an attribute line', () => {
  // The method can be taken off its class because it refers to `MagicManager` by name and not
  // through `this`.
  const line = MagicManager.getMagicAttrTxt;
  expect(line('hpValue', 5)).toBe('<color=#00ff00>生命：</color><color=#00ff00>5</color>');
  expect(line('power', 5, 1)).toBe('<color=#FFF5E4>智：</color><color=#FFF5E4>5</color>');
  expect(line('hpValue', 5, 0, false, { value_color: '#fff' })).toBe(
    '<color=#00ff00>生命：</color><color=#fff>5</color>',
  );
  expect(line('hpValue', 5, 0, true)).toBe('生命:5');
  // `join` is looked at before `plain`, so its separator replaces the colon.
  expect(line('hpValue', 5, 0, true, { join: '+' })).toBe('生命+5');
  expect(line('hpValue', 5, 0, true, { split: true })).toEqual(['生命', '5']);
  expect(line('nothing', 5)).toBe('没有配置nothing');
});

test('players see the attack of their own job, and no hidden attribute', () => {
  // Values are dropped together with their keys, so both lists stay aligned by index.
  const keys = ['hpValue', 'pAttackValue', 'mAttackValue', 'mDefenseValue'];
  expect(MagicManager.getNewMagicsAndPars(keys, [1, 2, 3, 4])).toEqual([
    ['hpValue', 'pAttackValue'],
    [1, 2],
  ]);
  GlobalData.playerData.job = 1;
  expect(MagicManager.getNewMagicsAndPars(keys, [1, 2, 3, 4])[0]).toEqual(['hpValue', 'mAttackValue']);
  // Visibility goes by the player's own job, not by the job argument, and a hidden attribute gives
  // an empty text.
  expect(MagicManager.getMagicAttrTxt('pAttackValue', 5)).toBe('');
});

test('a set of attributes beside the next one', () => {
  const compare = (...sets: Parameters<typeof MagicManager.getCompareMagicAttr>) =>
    MagicManager.getCompareMagicAttr(...sets).map(({ name, value, change }) => [name, value, change]);

  expect(compare(['hpValue'], [100])).toEqual([['生命', '100', undefined]]);
  // The change is 0.3 less 0.1, which must read 20% and not carry a floating-point remainder.
  expect(compare(['hpValue', 'baoJiRate'], [100, 0.1], ['hpValue', 'baoJiRate'], [150, 0.3])).toEqual([
    ['生命', '100', '50'],
    ['暴击', '10%', '20%'],
  ]);
  // A second value of 0 counts like a missing one: no change is given, not -100.
  expect(compare(['hpValue'], [100], ['hpValue'], [0])).toEqual([['生命', '100', undefined]]);
  // The second set is larger, so its keys and their order are used. `pAttackValue` is missing from
  // the first set and starts as 0-0, because its counterpart is a range.
  expect(compare(['hpValue'], [1], ['pAttackValue', 'hpValue', 'unknown'], ['3,5', 2, 0])).toEqual([
    ['物攻', '0-0', '3-5'],
    ['生命', '1', '1'],
    ['没有配置unknown', '0', undefined],
  ]);
  expect(compare(null, null)).toEqual([]);
});
