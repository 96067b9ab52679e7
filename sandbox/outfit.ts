/** What a character of some level has come by. Whatever belongs to one feature comes from the feature's `prepare`. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { rows } from './tables';
import type { Role } from './world';

export function outfit(role: Role, level: number): void {
  const { vocation: job } = role.main;
  role.set(NET_ATT.net_level, level);
  role.earn({ money: 20_000 * level, bindMoney: 20_000 * level, gold: 100 * level, bindGold: 100 * level });
  role.earn({ essence: 500 * level, honour: 50 * level });

  // The best that it may wear, in every place.
  for (const { itemId, typeMain, needLv, needJob } of rows('EquipsData')) {
    if (typeMain !== 0 || (needLv ?? 1) > level || (needJob ?? job) !== job) continue;
    role.wear(itemId);
  }
  role.strengthen();
  role.setAll([
    [NET_ATT.net_hp, role.get(NET_ATT.net_maxhp)],
    [NET_ATT.net_mp, role.get(NET_ATT.net_maxmp)],
  ]);
}
