/** What members give to their guild, and what they get for it. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { COST_MONEY_TYPE } from '#src/data/const/money';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import { perDay, perRole, priceOf, type Role } from '../world';
import { guildOf, placeOf } from '../world/Guild';
import { own } from './guild';
import { uselessTo } from './worth';

// Rows of `ErrorData`.
const [FAILED, SHORT, LEVEL_TOO_LOW, DONE_TODAY] = [1, 331, 332, 334];
const SHARE = NET_ATT.attr_family_gongxian;
/**
 * The order matters: a kind's index here also picks its row of `Familydonateitem` and its counter
 * in `gifts`.
 */
const KINDS: readonly number[] = [COST_MONEY_TYPE.MONEY_ALL, COST_MONEY_TYPE.GOLD_ALL];

const today = perDay(() => ({ gifts: [0, 0], bought: new Map<string, number>() }));
/**
 * Counts that no new day clears, for offers without an `everyCount`.
 */
const ever = perRole(() => new Map<string, number>());

/**
 * It refuses before it changes anything, so the balance can't fall below zero here.
 */
function spend(role: Role, share: number): void {
  if (role.get(SHARE) < share) throw new Refusal(SHORT);
  role.set(SHARE, role.get(SHARE) - share);
}

const pairs = (map: ReadonlyMap<string, number>) =>
  [...map].map(([strValue, intValue]) => ({ strValue, intValue }));

export default {
  // An unknown kind gives index -1, which finds no row and is refused. Payment comes before the
  // counters and the credit, so a refusal there leaves both as they were.
  556: ({ intValue: kind }, session) => {
    const guild = own(session);
    const { role } = session;
    const { gifts } = today(role);
    const i = KINDS.indexOf(kind);
    const gift = rows('Familydonateitem')[i];
    if (!gift) throw new Refusal(FAILED);
    if (gifts[i]! >= gift.everyCount) throw new Refusal(DONE_TODAY);
    role.pay(priceOf(kind, gift.count));
    gifts[i]!++;
    // `given` only adds up what was donated, while `SHARE` gets the same amount as a balance that
    // shop and skills draw on.
    placeOf(role).given += gift.contribute;
    guild.money += gift.money;
    const { name } = role.main;
    guild.gifts.unshift({ strValue: name, intValue: gift.count, intValue2: kind });
    // The newest stands first, so this drops the oldest beyond fifty.
    guild.gifts.splice(50);
    guild.write('bangpai_e170', name, kind, gift.count, gift.contribute);
    role.set(SHARE, role.get(SHARE) + gift.contribute);
    guild.tell({ money: guild.money });
  },

  584: (_request, session) => ({
    count: rows('Familydonateitem').map(({ everyCount }, i) => ({
      intValue: KINDS[i],
      intValue2: everyCount - today(session.role).gifts[i]!,
    })),
    list: own(session).gifts,
  }),

  585: (_request, session) => ({
    list: own(session).members.map((role) => ({
      strValue: role.main.name,
      strValue2: placeOf(role).given,
    })),
  }),

  /** What he cannot use any more counts as bought. */
  586: (_request, { role }) => {
    const useless = rows('FamilyShopCfg').filter(({ itemId, count }) => uselessTo(role, itemId, 1, count));
    const all = useless.map(
      ({ itemId, everyCount, liftCount }) => [itemId, everyCount || liftCount || 0] as const,
    );
    // For an id that occurs twice the later entry wins, so the full limit of a useless thing
    // replaces its real count.
    return { list: pairs(new Map([...today(role).bought, ...ever(role), ...all])) };
  },

  587: ({ strValue: id, intValue: count }, session) => {
    const { lv } = own(session);
    const { role } = session;
    const offer = rows('FamilyShopCfg').find(({ itemId }) => itemId === id);
    // Written as a negation, the comparison also turns away a missing count or NaN.
    if (!offer || !(count >= 1) || !Number.isInteger(count)) throw new Refusal(FAILED);
    if (offer.needLv > lv) throw new Refusal(LEVEL_TOO_LOW);
    const useless = uselessTo(role, id, count, offer.count);
    if (useless) throw new Refusal(useless);
    const bought = offer.everyCount ? today(role).bought : ever(role);
    const total = (bought.get(id) ?? 0) + count;
    // A limit of 0 or none falls through to the next, and without either there is no limit. With
    // an `everyCount` of 5 and 3 bought, 3 more make 6 and are refused.
    if (total > (offer.everyCount || offer.liftCount || Number.POSITIVE_INFINITY))
      throw new Refusal(DONE_TODAY);
    // Entries read `level:tenths`, and a level without one pays all ten. At guild level 3, `3:8`
    // makes 3 pieces at 50 cost 50 * 8 * 3 / 10 = 120.
    const tenths = Number(offer.discount?.find((one) => one.startsWith(`${lv}:`))?.split(':')[1] ?? 10);
    const price = Math.round((offer.money * tenths * count) / 10);
    // Checked ahead of `earn`, so that `spend` can't refuse once the goods are handed over; and if
    // `earn` throws, nothing has been charged.
    if (role.get(SHARE) < price) throw new Refusal(SHORT);
    role.earn([[id, offer.count * count]]);
    spend(role, price);
    bought.set(id, total);
    return { strValue: id, intValue: total };
  },

  588: (_request, { role }) => ({ list: pairs(placeOf(role).skills) }),

  589: ({ strValue: id }, session) => {
    const { role } = session;
    const { lv: guildLevel } = own(session);
    const { skills } = placeOf(role);
    const level = skills.get(id) ?? 0;
    // The row of the present level, 0 for a skill not yet learned, holds the price of the next;
    // without a price there is no further step.
    const step = rows('FamilySkillCfg').find((one) => String(one.id) === id && one.lv === level);
    if (!step?.costContribute) throw new Refusal(FAILED);
    if (step.needLv > guildLevel || level >= row('FamilyData', String(guildLevel))!.skilllv)
      throw new Refusal(LEVEL_TOO_LOW);
    spend(role, step.costContribute);
    skills.set(id, level + 1);
    role.strengthen();
    return { strValue: id, intValue: level + 1 };
  },
} satisfies Replies;

export function prepare(role: Role, level: number): void {
  if (level < 100) return;
  role.set(SHARE, 2600);
  const { skills } = placeOf(role);
  for (const [id, reached] of [
    ['1', 3],
    ['2', 2],
    ['3', 1],
  ] as const)
    skills.set(id, reached);
  const { gifts, members } = guildOf(role)!;
  // The first member is left out, and the others alternate between the two kinds. Only the list is
  // filled: neither the guild's money nor anybody's counters change.
  members.slice(1).forEach(({ main }, i) => {
    const kind = i % 2;
    gifts.push({
      strValue: main.name,
      intValue: rows('Familydonateitem')[kind]!.count,
      intValue2: KINDS[kind]!,
    });
  });
  role.strengthen();
  role.refill();
}
