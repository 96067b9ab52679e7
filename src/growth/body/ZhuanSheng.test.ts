/** On the sandbox: what the window shows comes from there. */
import { expect, test } from 'vitest';
import { startSandbox } from '../../../sandbox/server';
import { enter, me, step } from '../../../tests/client';
import { until } from '../../../tests/network';
import { click, step as pass } from '../../engine/headless';
import { open, part, textsOn } from '../../ui/headless';
import { RedPointId } from '../../ui/reddots/RedPointId';
import { RedPointManager } from '../../ui/reddots/RedPointManager';
import { UIEffectComp } from '../../ui/UIEffectComp';
import { ZhuanShengView } from './ZhuanShengView';

test('a star and a new life are paid for, shown and celebrated; the next one needs a higher level', async () => {
  const sandbox = await startSandbox({ alive: false });
  enter(sandbox.url, 'lv80');
  await until(me, step);
  const window = await open('ZhuanShengDlg');
  const page = window.node.findBelow(ZhuanShengView)[0]!.node;
  const isLit = () => RedPointManager.getInstance().isLit(RedPointId.zhuansheng);
  const effect = part(page, 'effect').getComponent(UIEffectComp)!;
  // Keeps only the life, the plain numbers and the pairs of held and needed items, so other
  // captions don't matter.
  const seen = () => textsOn(page).filter((text) => /^\d+(转| \/ \d+)$|^\d+$/.test(text));
  const stages = [seen().join(' ')];
  expect(isLit()).toBe(true);
  // The effects of a new star and of a new life, in the order in which the two presses should
  // bring them.
  for (const light of [500011, 500013]) {
    pass(0.5);
    click(part(page, 'btnRise'));
    // The view starts the effect in the answer, when level and star have already come, so the
    // texts read next are the new ones.
    await until(() => effect.effectId === light, step);
    stages.push(seen().join(' '));
  }
  // Each line pays the costs of the one before: 60 less 3 leaves 57, then 57 less 4 leaves 53.
  expect(stages).toEqual([
    '1转 1280 1340 72 76 72 76 60 / 3 60 / 2',
    '1转 1340 1600 76 80 76 80 57 / 4 58 / 3 60 / 2',
    '2转 1600 1660 80 84 80 84 53 / 4 55 / 3',
  ]);
  pass(0.2);
  // The items would suffice, 53 of 4 and 55 of 3, so it is the required level that keeps the dot
  // dark.
  expect(isLit()).toBe(false);
  await sandbox.close();
});
