/** What whole sets give: trigrams and what is worn make stronger, twelve constellations and the saint's armour teach a skill. */
import type { RowOf } from '#src/data/config/rows/index';
import { ItemIndex } from '#src/data/const/items';
import { SKILL_WUSHENG, SKILL_XINGCHENGBIAN } from '#src/data/const/skills';
import { row, rows } from '../tables';
import type { Role } from '../world';
import { witness } from '../world/deeds';
import { strengthenBy } from '../world/strength';
import { forget, learn } from './skills';

const { baguaEquip, renhun, wushengEquipIndex, xingzuoEquip } = ItemIndex;

/** The level that so many pieces have reached; 0: there are not so many. */
function levelOf(role: Role, container: number, pieces: number): number {
  const levels = role.items.in(container).map(({ id }) => Number(row('EquipsData', id)!.itemLv));
  return levels.sort((a, b) => b - a)[pieces - 1] ?? 0;
}

type Suit = RowOf<'EquipSuitData'>;
/** Pieces of a set that are worn, or better ones in their places, as tooltips count them. */
const wornOf = (role: Role, { weiDu, equips }: Suit) =>
  (equips ?? []).filter((id) => {
    const { putSpace, itemLv } = row('EquipsData', id)!;
    const worn = role.items.at(weiDu, putSpace!);
    return worn && row('EquipsData', worn.id)!.itemLv! >= itemLv!;
  }).length;

/** Of each container the best set of which enough is worn, for each of its tiers. */
strengthenBy(function* (role) {
  for (const container of [baguaEquip, renhun]) {
    const suits = rows('EquipSuitData').filter(({ weiDu }) => weiDu === container);
    const first = suits.findLast((suit) => wornOf(role, suit) >= suit.suitcount1);
    const second = suits.findLast((suit) => suit.suitcount2 && wornOf(role, suit) >= suit.suitcount2);
    yield [first?.magic, first?.magicPars];
    yield [second?.eightMagic, second?.eightMagicPars];
  }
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
