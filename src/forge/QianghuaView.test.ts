/** On the sandbox: what the page shows comes from there. */
import { expect, test, vi } from 'vitest';
import { startSandbox } from '../../sandbox/server';
import { enter, me, step } from '../../tests/client';
import { until } from '../../tests/network';
import { quiet } from '../../tests/rough';
import { NET_ATT } from '../data/attr/NetAtt';
import { GlobalData } from '../data/player/GlobalData';
import { EditBox, input } from '../engine';
import { click } from '../engine/headless';
import { NetClient } from '../net/NetClient';
import { open, part, textsOn } from '../ui/headless';
import { UIEffectComp } from '../ui/UIEffectComp';
import { QianghuaView } from './QianghuaView';

test('stones make the chance; a failure costs, and changes nothing; the answer belongs to its place', async () => {
  const sandbox = await startSandbox({ alive: false });
  enter(sandbox.url, 'lv80');
  await until(me, step);
  const { world, accounts } = sandbox.game;
  const role = accounts.get('lv80')!.roles[0]!;
  const window = await open('ZhuzaoDlg', { tab1: '0', tab2: '9' });
  const page = window.node.findBelow(QianghuaView)[0]!.node;
  const effect = part(page, 'effect').getComponent(UIEffectComp)!;
  const stepper = part(page, 'stepper');
  const seen = () =>
    textsOn(page)
      .filter((text) => /率|^\+\d+$|当前拥有/.test(text))
      .slice(-3)
      .join(' ');
  const levels = () => GlobalData.playerData.strenList.find(({ weidu }) => weidu === 15)!.lvs;
  const stones = () => role.items.count('243003');
  const before = stones();

  expect(seen()).toBe(`+3 当前拥有强化石:${before} 强化成功率：40%`);
  for (let i = 0; i < 5; i++) click(part(stepper, 'btnAdd'));
  expect(seen()).toContain('强化成功率：100%');

  world.random = () => 999;
  click(part(stepper, 'btnReduce'));
  click(part(page, 'btnRise'));
  await until(() => effect.effectId === 500015, step);
  expect([levels()[9], stones()]).toEqual([3, before - 2]);
  expect(seen()).toBe(`+3 当前拥有强化石:${before - 2} 强化成功率：40%`);

  // Another place is chosen before the answer.
  world.random = () => 0;
  const life = role.maxHp;
  click(part(page, 'btnRise'));
  click(part(page, 'place8'));
  await until(() => levels()[9] === 4, step);
  expect([levels()[8], role.maxHp > life]).toEqual([7, true]);
  expect(GlobalData.playerData.getNetNumber(NET_ATT.net_maxhp)).toBe(role.maxHp);

  // The button for the most takes no more stones than there are.
  role.take('243003', stones() - 1);
  await until(() => seen().includes('强化石:1 '), step);
  click(part(stepper, 'btnMax'));
  expect(part(stepper, 'editBox').getComponent(EditBox)!.string).toBe('1');

  // Nobody spends better stones by pressing on, nor as many of them.
  levels()[8] = role.growth.strengInfo.find(({ weidu }) => weidu === 15)!.lvs[8] = 9;
  role.give('243003', 9);
  role.give('243002', 9);
  const better = role.items.count('243002');
  await until(() => seen().includes('强化石:10 '), step);
  click(part(stepper, 'btnMax'));
  input.isHasty = false;
  click(part(page, 'btnRise'));
  await until(() => seen().includes('精炼石'), step);
  click(part(page, 'btnRise'));
  input.isHasty = true;
  await quiet(role);
  expect([levels()[8], role.items.count('243002')]).toEqual([10, better]);
  expect(part(stepper, 'editBox').getComponent(EditBox)!.string).toBe('1');
  step(1);

  // Nor by pressing so quickly that no answer has come yet, or that the player has not seen it. He has chosen three for the first try.
  const server = role.growth.strengInfo.find(({ weidu }) => weidu === 15)!.lvs;
  levels()[8] = server[8] = 8;
  role.give('243003', 30);
  await quiet(role);
  click(part(page, 'place8'));
  for (let i = 0; i < 2; i++) click(part(stepper, 'btnAdd'));
  const cheap = stones();
  input.isHasty = false;
  for (let i = 0; i < 5; i++) click(part(page, 'btnRise'));
  await until(() => levels()[8] === 10);
  click(part(page, 'btnRise'));
  await quiet(role);
  input.isHasty = true;
  expect([levels()[8], cheap - stones(), role.items.count('243002')]).toEqual([10, 3 + 1, better]);
  step(1);

  // Quick presses are tries of their own; those on a server that hangs are none.
  role.session!.silent = true;
  const asked = vi.spyOn(NetClient, 'ask');
  for (const seconds of [0.2, 0.2, 2, 0.2]) {
    click(part(page, 'btnRise'));
    step(seconds);
  }
  expect(asked).toHaveBeenCalledTimes(3);
  await sandbox.close();
});
