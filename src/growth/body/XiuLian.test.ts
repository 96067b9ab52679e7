/** On the sandbox: what the page shows comes from there. */
import { expect, test } from 'vitest';
import { startSandbox } from '../../../sandbox/server';
import { enter, me, step } from '../../../tests/client';
import { until } from '../../../tests/network';
import { quiet } from '../../../tests/rough';
import { NET_ATT } from '../../data/attr/NetAtt';
import { click, step as pass } from '../../engine/headless';
import { open, part, textsOn } from '../../ui/headless';
import { RedPointId } from '../../ui/reddots/RedPointId';
import { RedPointManager } from '../../ui/reddots/RedPointManager';
import { XiuLianManager } from './XiuLianManager';
import { XiuLianView } from './XiuLianView';

test('spirit is gathered by itself as long as it lasts; breaking through is up to the player, once', async () => {
  const sandbox = await startSandbox({ alive: false });
  enter(sandbox.url, 'lv80');
  await until(me, step);
  const role = sandbox.game.accounts.get('lv80')!.roles[0]!;
  // Reads the server's role. XiuLianManager.level is the client's copy, which follows only once
  // the change has arrived, so the test waits on one or the other as needed.
  const level = () => role.get(NET_ATT.attr_xiulian_lv);
  const isLit = () => RedPointManager.getInstance().isLit(RedPointId.xiulian);
  const window = await open('ZhuanShengDlg', 2);
  const page = window.node.findBelow(XiuLianView)[0]!.node;
  const rise = () => click(part(page, 'btnRise'));
  const caption = () => textsOn(part(page, 'btnRise'))[0];

  // Too early for the automatic way.
  role.set(NET_ATT.attr_xiulian_lv, 5);
  await quiet(role);
  click(part(page, 'auto'));
  pass(0.6);
  // The press on auto must leave level 5 alone, and the dot must still ask the player to act.
  expect([level(), isLit()]).toEqual([5, true]);
  rise();
  await until(() => XiuLianManager.level === 6, step);
  pass(0.6);
  role.set(NET_ATT.attr_xiulian_lv, 9);
  // The client has to know level 9 before auto is pressed, because the manager's refusal and
  // gatherByItself both read the client's copy.
  await until(() => XiuLianManager.level === 9, step);

  // From here on without a press, up to the breakthrough.
  click(part(page, 'auto'));
  // Gathering runs from 9 to 12 unaided and halts there: a row without needLq makes gatherByItself
  // return.
  await until(() => level() === 12 && caption() === '突破', step);
  // Plenty of spirit must not carry it past 12, and it is also what pays for the levels after the
  // breakthrough.
  role.set(NET_ATT.attr_ling_count, 5000);
  await quiet(role);
  await until(isLit, step);
  expect(level()).toBe(12);

  // The second press comes before the answer: it pays for nothing more.
  const pills = () => role.items.count('251611');
  const before = pills();
  rise();
  rise();
  await until(() => level() === 18, step);
  pass(0.6);
  // The pills pay for the breakthrough at 12 only; the levels up to 18 are gathered from spirit.
  expect([level(), before - pills()]).toEqual([18, 3]);
  await sandbox.close();
});
