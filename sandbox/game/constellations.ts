/** Constellations: their stars, the points that they cost, and the pieces that belong to them. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { ItemIndex } from '#src/data/const/items';
import { create } from '#src/net/message';
import { IdentifyResp, IntStrMsg, type ItemMsg, Str2Msg } from '#src/net/proto/messages';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import { HIGHEST_QUALITY, starPiece } from '../tables/EquipsData.forge';
import type { Role } from '../world';
import { strengthenBy } from '../world/strength';
import { everyDay } from './events';
import { needSystem } from './systems';

// Rows of `ErrorData`.
const [FAILED, GONE, HIGHEST, DONE_TODAY, NOT_YET, OTHER_KIND] = [1, 141, 68401, 68407, 68408, 68409];
const { xingxiuEquip, packge } = ItemIndex;
/** What the points are called. */
const POWER = '244011';
const TYPES = 7;
const STARS = 10;
/** From this quality on a guarded recast never makes a piece worse. */
const FLAWLESS = 5;

/**
 * A missing key throws. The value is raw text, which callers split or convert themselves.
 */
const constant = (key: string) => rows('XingXiuConstData').find((one) => one.key === key)!.value;
const placeRow = (place: number) => rows('GameXingXiuPlaceOpenData').find((one) => one.place === place)!;

/**
 * The first request creates the records of all types. It returns the stored record, so changing it
 * changes the role; a type outside 1 to 7 is refused.
 */
function starsOf({ growth }: Role, type: string | number): IntStrMsg {
  if (!growth.xingxiuInfo.length) {
    for (let i = 1; i <= TYPES; i++) growth.xingxiuInfo.push(create(IntStrMsg, { strValue: i }));
  }
  const found = growth.xingxiuInfo.find(({ strValue }) => strValue === String(type));
  if (!found) throw new Refusal(FAILED);
  return found;
}
/**
 * Type 2 with 5 stars has the row 205. Star 0 is asked for as well, since a row holds the price of
 * the next star beside the bonus of those reached.
 */
const levelOf = (type: string, star: number) =>
  rows('XingXiuLvData').find(({ lvid }) => lvid === 100 * Number(type) + star);
/**
 * The first type has none before it, so 0 counts as complete.
 */
const isComplete = (role: Role, type: number) => type < 1 || starsOf(role, type).intValue >= STARS;

// ---- pieces and what they give ----

/** Two of them on each piece, stronger with its quality. */
const GIFTS = [
  ['hpValue', 150],
  ['pDefenseValue', 16],
  ['publicAttackValue', 14],
  ['renXingValue', 4],
  ['mingZhongValue', 4],
] as const;

function rollMagics({ map }: Role, quality: number): Str2Msg[] {
  const { world } = map;
  const first = world.random(GIFTS.length);
  // The step from the first is 1 to 4 among five gifts, so the second is a different one: from 3,
  // with a throw of 2, it goes to 1.
  const second = (first + 1 + world.random(GIFTS.length - 1)) % GIFTS.length;
  return [first, second].map((i) => {
    const [name, base] = GIFTS[i]!;
    // Varies by a fifth either way: hpValue at quality 3 lies between 360 and 540.
    const value = Math.round(base * quality * (0.8 + world.random(41) / 100));
    return create(Str2Msg, { strValue: name, strValue2: value });
  });
}

/** Good ones are rare; luck helps. */
function rollQuality({ map }: Role, luck: number): number {
  // Each further step succeeds in 55 of 100 cases: without luck, quality 2 or better comes in 55
  // and quality 3 or better in about 30. Luck of 2 starts at 3.
  let quality = 1 + luck;
  while (quality < HIGHEST_QUALITY && map.world.random(100) < 55) quality++;
  return quality;
}

/**
 * Quality 0 marks a piece that is not identified yet: 2223 accepts only those, and 2224 refuses
 * them as material.
 */
const qualityOf = ({ id }: ItemMsg) => row('EquipsData', id)!.quality;
const isPiece = ({ id }: ItemMsg) => row('EquipsData', id)?.otherIndex?.[0] === xingxiuEquip;

/** What was paid for and is not kept yet waits for its player. */
const otherRolls = ({ growth }: Role, ...pieces: readonly ItemMsg[]) =>
  growth.xingxiuRolls.filter((roll) => !pieces.some(({ realId }) => realId === roll.realId));

export default {
  2221: ({ strValue: type }, { role }) => {
    needSystem(role, 'so_xingxiu');
    const stars = starsOf(role, type);
    // Constellations open in order: each needs all ten stars of the one before.
    if (!isComplete(role, Number(type) - 1)) throw new Refusal(NOT_YET);
    if (stars.intValue >= STARS) throw new Refusal(HIGHEST);
    // The price stands in the row of the stars reached so far, so the first star is paid by the
    // row of star 0.
    const points = role.get(NET_ATT.xingneng_num) - levelOf(type, stars.intValue)!.starValue;
    if (points < 0) throw new Refusal(-1, { errorNum: 3, param: [POWER] });
    role.set(NET_ATT.xingneng_num, points);
    role.growBy(POWER);
    stars.intValue++;
    role.strengthen();
    return stars;
  },

  2222: (_, { role }) => {
    needSystem(role, 'so_xingxiu');
    const left = role.get(NET_ATT.xingneng_limitcount);
    if (left < 1) throw new Refusal(DONE_TODAY);
    // The last type can be completed only after all others, so from then on there is nothing left
    // to spend points on.
    if (isComplete(role, TYPES)) throw new Refusal(HIGHEST);
    // The text has the form item,count;points: first what is paid, then what is gained.
    const [cost, points] = constant('exp').split(';') as [string, string];
    role.pay([cost.split(',') as [string, string]]);
    role.setAll([
      [NET_ATT.xingneng_limitcount, left - 1],
      [NET_ATT.xingneng_num, role.get(NET_ATT.xingneng_num) + Number(points)],
    ]);
    return { intValue: left - 1 };
  },

  2223: ({ realId }, { role }) => {
    needSystem(role, 'so_xingxiu');
    const item = role.items.in(packge).find((one) => one.realId === realId);
    if (!item || !isPiece(item) || qualityOf(item) > 0) throw new Refusal(GONE);
    const quality = rollQuality(role, 0);
    // The new piece belongs to the same place as the old one; only its quality is drawn.
    const id = starPiece(quality, row('EquipsData', item.id)!.putSpace!);
    const { currentIndexY, isBinded } = item;
    const xxMagics = rollMagics(role, quality);
    const price = [constant('jiandingItem').split(',')];
    // The unidentified piece goes and the new one comes in one trade, which also passes on its
    // position and whether it is bound.
    role.trade([price, [[item, 1]]], [[id]], { currentIndexY, isBinded, xxMagics });
    return { index: quality, list: [] };
  },

  /** The old piece stays as it is until the player keeps the new one. */
  2224: ({ strValue: realId, intValue: place, intValue2 }, { role }) => {
    const worn = role.items.at(xingxiuEquip, place);
    const victim = role.items.in(packge).find((one) => one.realId === realId);
    if (!worn || !victim || !isPiece(victim) || !qualityOf(victim)) throw new Refusal(GONE);
    if (qualityOf(worn) >= HIGHEST_QUALITY) throw new Refusal(HIGHEST);
    // The piece that is used up has to belong to the same constellation as the worn one, though
    // not to the same place.
    if (placeRow(row('EquipsData', victim.id)!.putSpace!).type !== placeRow(place).type)
      throw new Refusal(OTHER_KIND);
    const { needGold, items } = rows('XingXiuChongZhuData').find((one) => one.place === place)!;
    const isGuarded = intValue2 === 1;
    role.pay({ gold: needGold }, isGuarded ? [[constant('baohuItemId'), items]] : [], [[victim, 1]]);
    // With a guard, a worn piece of quality 5 cannot fall below 5. One of quality 4 can still
    // become 3, where the luck of the guard begins. Without a guard the draw starts at 1.
    const least = isGuarded && qualityOf(worn) >= FLAWLESS ? qualityOf(worn) : 1;
    const quality = Math.max(least, rollQuality(role, isGuarded ? 2 : 0));
    const list = rollMagics(role, quality);
    const roll = create(IdentifyResp, { index: quality, list, realId: worn.realId });
    // A new roll replaces the former one of the worn piece, and one that waited for the used piece
    // goes with it. So a piece has one roll at most.
    role.growth.xingxiuRolls = [...otherRolls(role, worn, victim), roll];
    return roll;
  },

  2225: ({ intValue: place }, { role }) => {
    const worn = role.items.at(xingxiuEquip, place);
    const roll = role.growth.xingxiuRolls.find(({ realId }) => realId === worn?.realId);
    if (!worn || !roll) throw new Refusal(GONE);
    role.growth.xingxiuRolls = otherRolls(role, worn);
    // Only the id and the gifts change. It remains the same item with its realId, at its place.
    worn.id = starPiece(roll.index, place);
    worn.xxMagics = roll.list;
    role.items.setCount(worn, 1);
    role.tellItems();
    // Has to follow the change of the gifts, since the bonuses are read from the worn pieces.
    role.strengthen();
    return roll;
  },
} satisfies Replies;

/** Exchanges begin anew each day. */
const beginDay = (role: Role): void =>
  role.set(NET_ATT.xingneng_limitcount, Number(constant('duihuanCount')));
everyDay(beginDay);

strengthenBy(function* (role) {
  for (const { strValue, intValue } of role.growth.xingxiuInfo) {
    const level = levelOf(strValue, intValue);
    yield [level?.magic, level?.magicPars];
  }
  const worn = role.items.in(xingxiuEquip);
  for (const { xxMagics } of worn) {
    yield [xxMagics.map(({ strValue }) => strValue), xxMagics.map(({ strValue2 }) => strValue2)];
  }
  for (let type = 1; type <= TYPES; type++) {
    const pieces = worn.filter(({ currentIndexY }) => placeRow(currentIndexY).type === type);
    // A suit needs all four pieces, and the weakest decides: qualities 6, 5, 5 and 6 of type 1
    // look for typelv 15. With fewer pieces the number ends in 0.
    const least = pieces.length === 4 ? Math.min(...pieces.map(qualityOf)) : 0;
    const suit = rows('XingXiuSuitData').find(({ typelv }) => typelv === 10 * type + least);
    yield [suit?.magic, suit?.magicPars];
  }
});

export function prepare(role: Role, level: number): void {
  // Called for its effect: it creates the records of all types, at any level.
  starsOf(role, 1);
  beginDay(role);
  if (level < 70) return;
  starsOf(role, 1).intValue = 10;
  // The numbers keep to the order of 2221: a type has stars only where the one before is complete.
  starsOf(role, 2).intValue = level < 90 ? 5 : 10;
  starsOf(role, 3).intValue = level < 90 ? 0 : 7;
  role.set(NET_ATT.xingneng_num, 1600);
  for (const [place, quality] of [6, 5, 5, 6, 4, 3].entries()) {
    const id = starPiece(quality, place);
    role.items.add({ id, currentIndexY: place, xxMagics: rollMagicsOf(quality, place) }, xingxiuEquip);
  }
  for (const [place, quality] of [3, 2, 4, 1].entries())
    role.give(starPiece(quality, place), 1, { xxMagics: rollMagicsOf(quality, place) });
  // Quality 0, so these can be identified with 2223.
  for (const place of [1, 5, 9]) role.give(starPiece(0, place));
  role.give('243001', 20);
  role.give('244009', 10);
  role.give('244010', 8);
  role.strengthen();
  role.refill();
}

/** For whoever stands on no map yet. */
const rollMagicsOf = (quality: number, place: number): Str2Msg[] =>
  [place % GIFTS.length, (place + 2) % GIFTS.length].map((i) => {
    const [name, base] = GIFTS[i]!;
    // Nothing is left to chance here: place 0 with quality 6 gets hpValue 900 and
    // publicAttackValue 84.
    return create(Str2Msg, { strValue: name, strValue2: base * quality });
  });
