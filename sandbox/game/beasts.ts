/** Holy beasts: pearls give what taming costs, stars open the next beast. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { ItemIndex } from '#src/data/const/items';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import { SKILLS, shareOf } from '../tables/ShengShouSuitData';
import type { Role } from '../world';
import { type Gift, strengthenBy } from '../world/strength';
import { needSystem } from './systems';
import { limitNeed } from './worth';

/** Rows of `ErrorData`. */
const [FAILED, UNTAMED, HIGHEST] = [1, 1612, 68401];

const starOf = (role: Role) => role.get(NET_ATT.attr_shengshou_star);
/**
 * The star serves as the row id, so each star that a role can reach, 0 included, needs its row.
 */
const stepOf = (role: Role) => row('ShengShouLvData', String(starOf(role)))!;

/** Its four pieces together raise something, by the lowest of them. */
function skillOf({ items }: Role, beast: number): Gift {
  // Each beast has four slots in a row, beast 2 those from 8 to 11. An empty slot counts as 0 and
  // so pulls the whole set down to 0; stages 2, 2, 2 and 1 count as 1.
  const stages = [0, 1, 2, 3].map((piece) => {
    const worn = items.at(ItemIndex.shengshouEquipIndex, 4 * beast + piece);
    return worn ? row('EquipsData', worn.id)!.itemLv! : 0;
  });
  return [[SKILLS[beast]![2]], [String(shareOf(Math.min(...stages)) / 100)]];
}

strengthenBy((role) => [
  [stepOf(role).magic, stepOf(role).magicPars],
  ...SKILLS.map((_, beast) => skillOf(role, beast)),
]);

/** Pearls, by how much diamonds multiply them, and for how many. */
const PEARLS = row('GlobalParsData', 'shengshouExpConsume')!
  .value.split(';')
  .map((offer) => offer.split(','));

// Tells how many pearls are still of use: what all steps from the present star on cost, less the
// experience in hand. With 1000 to go, 900 in hand and 30 for each pearl, that is 100 / 30,
// rounded up to 4.
limitNeed((role, id) => {
  if (!PEARLS.some(([pearl]) => pearl === id)) return;
  const ahead = rows('ShengShouLvData').slice(starOf(role));
  const need = ahead.reduce((sum, { needcount }) => sum + (needcount ?? 0), 0);
  return Math.ceil((need - role.get(NET_ATT.attr_shengshou_exp)) / row('ItemData', id)!.needExp!);
});

export default {
  2502: (_, { role }) => {
    needSystem(role, 'so_shengshou');
    const { star, needcount } = stepOf(role);
    // A row without a cost is the last step, from which no further star can be reached.
    if (!needcount) throw new Refusal(FAILED);
    const left = role.get(NET_ATT.attr_shengshou_exp) - needcount;
    if (left < 0) throw new Refusal(UNTAMED);
    // What is left over counts towards the next star: 900 less a cost of 400 leaves 500.
    // `strengthen` must follow, as the attributes come from the row of the new star.
    role.setAll([
      [NET_ATT.attr_shengshou_exp, left],
      [NET_ATT.attr_shengshou_star, star + 1],
    ]);
    role.strengthen();
    return null;
  },

  /** 1: for diamonds several times as much. */
  2503: ({ strValue: pearl, intValue: way, intValue2: count }, { role }) => {
    needSystem(role, 'so_shengshou');
    const [, times, price] = PEARLS.find(([id]) => id === pearl) ?? [];
    const exp = row('ItemData', pearl)?.needExp;
    // Checked before the count enters price and gain, where a fraction or a negative number would
    // spoil both.
    if (!exp || !Number.isInteger(count) || count < 1) throw new Refusal(FAILED);
    if (!stepOf(role).needcount) throw new Refusal(HIGHEST);
    const isMultiplied = way === 1;
    // With way 1, a price of 5 and 3 pearls cost 15 `bindGold` besides the pearls; at 10
    // experience each and twice as much, they give 60.
    role.pay([[pearl, count]], isMultiplied ? { bindGold: Number(price) * count } : {});
    const gain = exp * count * (isMultiplied ? Number(times) : 1);
    role.set(NET_ATT.attr_shengshou_exp, role.get(NET_ATT.attr_shengshou_exp) + gain);
    return null;
  },
} satisfies Replies;

/** Whoever has been reborn has tamed some, and dressed the first one. */
export function prepare(role: Role, level: number): void {
  if (level < 80) return;
  role.setAll([
    [NET_ATT.attr_shengshou_star, level < 100 ? 7 : 26],
    [NET_ATT.attr_shengshou_exp, level < 100 ? 900 : 4000],
  ]);
  const stage = level < 100 ? 1 : 2;
  // The fourth piece stays at 1 whatever the stage: at level 100 he wears H1002, H1102, H1202 and
  // H1301, and H1302 is given to him unworn.
  for (const piece of [0, 1, 2, 3]) role.wear(`H1${piece}0${piece === 3 ? 1 : stage}`);
  role.give(`H130${stage}`);
  role.give(`H200${stage}`);
  role.give('370101', 30);
  role.give('251402', 5);
  role.strengthen();
}
