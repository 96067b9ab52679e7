import { expect, test, vi } from 'vitest';
import { NET_ATT } from '#src/data/attr/NetAtt';
import { outfit } from '../outfit';
import { PLAN } from '../tables/EquipsData.plan';
import { Role } from '../world';
import { SHIELD, strike } from './blows';
import { begin } from './headless';

test('inner power and the pieces of the plan soften a blow, and the shell saves whoever is nearly dead', () => {
  const { world, role } = begin();
  const other = new Role('乙', 0, 1);
  outfit(other, 100);
  world.enter(other, '1001', { x: 51, y: 50 });
  // Nobody is lucky.
  vi.spyOn(world, 'random').mockReturnValue(99);
  const blow = () => {
    role.refill();
    const before = role.hp;
    strike(other, role);
    return before - role.hp;
  };

  const full = blow();
  role.set(NET_ATT.neiGongLv, 18);
  const softened = blow();
  expect(softened / full).toBeCloseTo(0.88, 2);

  for (const id of PLAN) role.wear(id);
  expect(blow() / full).toBeLessThan(0.91);
  expect(role.bears(SHIELD)).toBe(false);
  role.hp = Math.round(0.3 * role.maxHp);
  strike(other, role);
  expect(role.bears(SHIELD)).toBe(true);
});
