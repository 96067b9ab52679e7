/** What a character of some level has come by. Whatever belongs to one feature comes from the feature's `prepare`. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { ItemIndex } from '#src/data/const/items';
import { isGrownFor, suitsJob } from '#src/data/needs';
import { create } from '#src/net/message';
import { SkillMsg } from '#src/net/proto/messages';
import { rows } from './tables';
import type { Role } from './world';
import { candidate } from './world/needs';
import { roomAt } from './world/Role';

/** What lies in the bag, from which level on. */
// biome-ignore format: a table
const BELONGINGS: readonly (readonly [level: number, id: string, count: number])[] = [
  [1, '221501', 3], [1, '310001', 1], [1, '330001', 10], [1, '330002', 9], [1, '310005', 5],
  [5, '243001', 60], [5, '243003', 99], [5, '243006', 12], [5, '220601', 8],
  [20, '210002', 30], [20, '210006', 30], [20, '243002', 20], [20, '243004', 12], [20, '261001', 7], [20, '262001', 4],
  [30, '251401', 40], [30, '251403', 25], [30, '243008', 15], [30, '310002', 2], [30, '290001', 1],
  [50, '210003', 20], [50, '251402', 30], [50, '261003', 2], [50, '263002', 3], [50, '220901', 5], [50, '310003', 1],
  [70, '221503', 1], [70, '243005', 8], [70, '243009', 10], [70, '264001', 2], [70, '310004', 2], [70, '290101', 1],
  [80, '210007', 10], [80, '220801', 5], [80, '322301', 1],
];
const STORED = ['243007', '330003', '220701', '262002', '251404'];

const SOUL_CAPTURE = 15_001;

export function outfit(role: Role, level: number): void {
  const { vocation: job } = role.main;
  role.main.gm = 1;
  role.setAll([
    [NET_ATT.net_level, level],
    [NET_ATT.net_zslevel, Math.max(0, Math.floor(level / 10) - 7)],
    [NET_ATT.net_vip, Math.floor(level / 20)],
  ]);
  // With a scroll for every sixteen levels.
  role.widen(ItemIndex.packge, roomAt(level) + 5 * Math.floor(level / 16));
  role.earn({ money: 20_000 * level, bindMoney: 20_000 * level, gold: 100 * level, bindGold: 100 * level });
  role.earn({ honour: 50 * level });

  const who = candidate(role);
  // The best that it may wear, in every place; some of what it wore before, and what it will wear one day.
  const equipment = rows('EquipsData').filter(
    (piece) => piece.typeMain === 0 && !piece.needZSLv && suitsJob(piece, who),
  );
  const others = rows('EquipsData').filter(
    ({ typeMain, otherIndex }) =>
      typeMain > 0 && typeMain < 5 && !otherIndex?.includes(ItemIndex.hunhuanIndex),
  );
  for (const piece of [...equipment, ...others]) if (isGrownFor(piece, who)) role.wear(piece.itemId);
  const worn = equipment.findIndex(({ itemId }) => itemId === role.worn(0));
  for (const k of [worn - 9, worn - 6, worn + 1, worn + 2, worn + 10, worn + 13]) {
    if (equipment[k]) role.give(equipment[k].itemId);
  }
  for (const [from, id, count] of BELONGINGS) if (from <= level) role.give(id, count);
  for (const id of STORED) role.items.add({ id, count: 5 }, ItemIndex.storage);

  if (level >= 10) {
    const rank = Math.min(5, 1 + Math.floor(level / 25));
    const skills = rows('SkillData').filter(
      ({ id, vocation, lv }) =>
        (vocation === job && lv === rank) || (Number(id) === SOUL_CAPTURE && level >= 30),
    );
    role.main.skills = skills.map(({ key: id }) => create(SkillMsg, { id }));
  }
  role.strengthen();
  role.refill();
}
