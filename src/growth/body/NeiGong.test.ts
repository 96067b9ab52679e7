/** On the sandbox: what the page shows comes from there. */
import { expect, test } from 'vitest';
import { startSandbox } from '../../../sandbox/server';
import { enter, me, step } from '../../../tests/client';
import { until } from '../../../tests/network';
import { quiet } from '../../../tests/rough';
import { NET_ATT } from '../../data/attr/NetAtt';
import { click, step as pass } from '../../engine/headless';
import { open, part, textsOn } from '../../ui/headless';
import { StarRow } from '../../ui/StarRow';
import { UIEffectComp } from '../../ui/UIEffectComp';
import { NeiGongView } from './NeiGongView';

// Follows one role through stars 0, 1, 9, 10 and 11, setting the attribute on the server to skip
// the stars between.
test('inner power is opened for money, then raised for pills; ten stars shine before the next layer', async () => {
  const sandbox = await startSandbox({ alive: false });
  enter(sandbox.url, 'lv80');
  await until(me, step);
  const role = sandbox.game.accounts.get('lv80')!.roles[0]!;
  const window = await open('ZhuanShengDlg', 1);
  const page = window.node.findBelow(NeiGongView)[0]!.node;
  const effect = part(page, 'effect').getComponent(UIEffectComp)!;
  const stars = part(page, 'stars').getComponent(StarRow)!;
  // Reduces the page to the star count and the texts for layer, price and owned against needed.
  const look = () =>
    [stars.value, ...textsOn(page).filter((text) => /^(第.重|未激活|消耗.*|\d+ \/ \d+)$/.test(text))].join(
      ' ',
    );
  const stages: string[] = [];
  // Waits for the look to differ from before, so a change that alters none of these texts would
  // never finish. The result is noted only after `quiet`.
  const after = async (change: () => void) => {
    const before = look();
    change();
    await until(() => look() !== before, step);
    await quiet(role);
    stages.push(look());
  };
  const rise = () => {
    pass(0.5);
    click(part(page, 'btnRise'));
  };
  await after(() => role.set(NET_ATT.neiGongLv, 0));
  await after(rise);
  await until(() => effect.effectId === 500012, step);
  await after(() => role.set(NET_ATT.neiGongLv, 9));
  await after(rise);
  await until(() => effect.effectId === 500016, step);
  await after(rise);
  // The pills add up: leaving star 9 takes 5 of 40 and leaves 35, and leaving star 10 takes 6 and
  // leaves 29. Star 11 shows as 1 because a new layer has begun.
  expect(stages).toEqual([
    '0 未激活 消耗：100000元宝',
    '1 第一重 40 / 1',
    '9 第一重 40 / 5',
    '10 第一重 35 / 6 3 / 1',
    '1 第二重 29 / 6',
  ]);
  await sandbox.close();
});
