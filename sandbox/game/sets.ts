/** What whole sets give: trigrams make stronger, twelve constellations and the saint's armour teach a skill. */
import { ItemIndex } from '#src/data/const/items';
import { SKILL_WUSHENG, SKILL_XINGCHENGBIAN } from '#src/data/const/skills';
import { row, rows } from '../tables';
import type { Role } from '../world';
import { witness } from '../world/deeds';
import { strengthenBy } from '../world/strength';
import { forget, learn } from './skills';

const { baguaEquip, wushengEquipIndex, xingzuoEquip } = ItemIndex;

/** The level that so many pieces have reached; 0: there are not so many. */
function levelOf(role: Role, container: number, pieces: number): number {
  const levels = role.items.in(container).map(({ id }) => Number(row('EquipsData', id)!.itemLv));
  return levels.sort((a, b) => b - a)[pieces - 1] ?? 0;
}

strengthenBy((role) => {
  const whole = levelOf(role, baguaEquip, 8);
  const suit = rows('EquipSuitData').find(
    ({ weiDu, equipLevel }) => weiDu === baguaEquip && equipLevel === (whole || 1),
  )!;
  return [
    ...(levelOf(role, baguaEquip, 4) ? [[suit.magic, suit.magicPars] as const] : []),
    ...(whole ? [[suit.eightMagic, suit.eightMagicPars] as const] : []),
  ];
});

/** Only the saint's has a second level. */
const TEACHERS = [
  { container: xingzuoEquip, pieces: 12, skill: SKILL_XINGCHENGBIAN, highest: 1 },
  { container: wushengEquipIndex, pieces: 10, skill: SKILL_WUSHENG, highest: 2 },
];

export function prepare(role: Role): void {
  for (const { container, pieces, skill, highest } of TEACHERS) {
    const level = Math.min(levelOf(role, container, pieces), highest);
    const known = role.main.skills.find(({ id }) => id.startsWith(String(skill)));
    if (!level) {
      if (known) forget(role, known.id);
    } else if (known?.id !== `${skill}00${level}`) learn(role, `${skill}00${level}`);
  }
}

witness((role, deed) => {
  if (deed === 'wear') prepare(role);
});
