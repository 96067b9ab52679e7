/** Sets of equipment, as they are worn: a set is one line, its colours and its rank. */
import { PAINTS, type Paint, shades } from '../../../resources/images/paints';
import { glow, tone } from '../pen';
import { fan, staff, sword } from './arms';
import { armour, type Look, robe, shortCoat, silkRobe, taoistRobe } from './outfits';
import { flags, guard, halo, lotus, plumes, type Regalia, scarf, streamers } from './regalia';
import type { Weapon } from './weapons';

/**
 * The paints are names, turned into colours further down. Rank decides which pieces are worn and
 * is also used as an array index, so a new rank needs new entries there.
 */
interface EquipmentSet {
  readonly cloth: Paint;
  readonly metal: Paint;
  readonly blade: Paint;
  /** 2 has shoulder guards, 3 flags or a scarf, 4 a wheel of light and a lotus. */
  readonly rank: 0 | 1 | 2 | 3 | 4;
}

/** In the order of their levels: 1, 5, 20, 30, 50, 65, 80, 90, 100, and the one of the reborn. */
export const SETS: readonly EquipmentSet[] = [
  { cloth: 'bone', metal: 'leather', blade: 'iron', rank: 0 },
  { cloth: 'jade', metal: 'iron', blade: 'jade', rank: 1 },
  { cloth: 'azure', metal: 'steel', blade: 'steel', rank: 1 },
  { cloth: 'violet', metal: 'ink', blade: 'violet', rank: 2 },
  { cloth: 'cinnabar', metal: 'gold', blade: 'gold', rank: 2 },
  { cloth: 'fire', metal: 'ink', blade: 'fire', rank: 2 },
  { cloth: 'ink', metal: 'steel', blade: 'azure', rank: 3 },
  { cloth: 'rose', metal: 'cream', blade: 'rose', rank: 3 },
  { cloth: 'azure', metal: 'cream', blade: 'azure', rank: 3 },
  { cloth: 'cinnabar', metal: 'gold', blade: 'fire', rank: 4 },
];
export const TRADES = ['warrior', 'mage', 'taoist'] as const;
export type Trade = (typeof TRADES)[number];

const EMBER = ['#FFF3C4', '#FFC24A', '#FF8A1E'];
const SKY = ['#FFFFFF', '#9FE3FF', '#4A9CF0'];
const fill = (paint: Paint) => tone(...shades(paint));
/**
 * Parts are painted in the order given, so what belongs at the back, such as the halo, must come
 * first.
 */
const all =
  (...parts: Regalia[]): Regalia =>
  (bones, view) =>
    parts.map((part) => part(bones, view)).join('');

function coat(trade: Trade, { cloth, metal, rank }: EquipmentSet): Look {
  const [silk, dark] = [fill(cloth), PAINTS[cloth][2]];
  const [, trim, sash, deep] = PAINTS[metal];
  // At rank 0 the taoist wears cream with a fixed dark colour, whatever the set's cloth; the trim
  // of the metal appears from rank 2.
  if (trade === 'taoist')
    return taoistRobe(rank ? silk : fill('cream'), rank ? dark : '#2F5560', rank > 1 ? trim : '#E6F2EE');
  if (!rank) return trade === 'warrior' ? shortCoat(silk, trim, sash) : robe(silk, trim, sash);
  // At rank 1 the last argument stays undefined; from rank 2 it is the silk.
  if (trade === 'warrior') return armour(fill(metal), silk, deep, rank > 1 ? silk : undefined);
  return silkRobe(silk, fill(rank > 1 ? 'cream' : metal), dark, trim);
}

/**
 * Ranks 0 and 1 give the indexes -2 and -1, which read as undefined, so nothing rises behind the
 * back. Array.at would count from the end instead and hand them the pieces of higher ranks.
 */
function rising(trade: Trade, { cloth, metal, rank }: EquipmentSet): Regalia | undefined {
  const [silk, steel, dark] = [fill(cloth), fill(metal), PAINTS[cloth][2]];
  if (trade === 'warrior')
    return [
      plumes(4, dark),
      all(flags(1, silk, steel), plumes(26, dark)),
      all(halo(EMBER), flags(2, silk, steel), plumes(34, dark)),
    ][rank - 2];
  return [
    streamers(silk, '#FFF6D0'),
    scarf(34, silk, '#FFFDF0'),
    all(halo(SKY), scarf(44, steel, '#FFF6D0')),
  ][rank - 2];
}

export function outfit(trade: Trade, set: EquipmentSet): Look {
  const { metal, rank } = set;
  const fighter = trade === 'warrior';
  // Ranks 0 and 1 give size 0, which leaves out the guards below. A mage of rank 3 gets 1.1 * 0.85
  // = 0.935.
  const size = [0, 0, 0.95, 1.1, 1.25][rank] * (fighter ? 1 : 0.85);
  // The coat is spread first, so guard, regalia and ground set here win over fields of the same
  // name, even when undefined.
  return {
    ...coat(trade, set),
    guard: size ? guard(fill(metal), size) : undefined,
    regalia: rising(trade, set),
    ground: rank > 3 ? lotus(fighter ? EMBER : SKY) : undefined,
  };
}

export function arm(trade: Trade, { cloth, metal, blade, rank }: EquipmentSet): Weapon {
  // Below rank 3 the shine is an empty string, passed on to the weapon in place of a glow.
  const shine = rank > 2 ? glow(...shades(blade)) : '';
  if (trade === 'warrior') return sword(rank, fill(blade), shine);
  if (trade === 'mage') return staff(rank, fill(blade), fill(metal), shine);
  // The remaining trade is the taoist. At rank 0 the fan is bone, whatever blade the set names.
  return fan(rank, fill(rank ? blade : 'bone'), PAINTS[cloth][2], PAINTS[metal][1], shine);
}
