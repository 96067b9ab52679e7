/** Gifts of the portals, without a connection. */
import { expect, test } from 'vitest';
import { PLATFORM } from '#src/platform/PLATFORM';
import { answer, begin } from './headless';
import { prepare } from './portals';

test('where members have kinds in place of levels, the highest one gets all that is promised to them', () => {
  const { role } = begin();
  prepare(role, 100);
  role.session!.pid = PLATFORM.xunwan;
  for (const id of [2276, 2350, 2354] as const) {
    const { weidu, lvs } = answer(role, id);
    expect([id, weidu, lvs]).toEqual([id, 4, [1, 1, 1, 1]]);
  }
});
