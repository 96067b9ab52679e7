/** What monsters leave, by their level and by what `kinds.ts` says about their kind. */
import type { Boss } from './bosses';
import { KINDS, type KindName } from './kinds';
import { PIECES, SETS } from './tables/EquipsData';
import { idOf as beastPiece } from './tables/EquipsData.beasts';
import {
  ACCESSORIES,
  DARK_ACCESSORIES,
  DRAGON,
  idOf,
  type Kind,
  starPiece,
  UNDERWORLD,
} from './tables/EquipsData.forge';
import { pieceOf, KINDS as SACRED } from './tables/EquipsData.special';
import { BEASTS } from './tables/ShengShouLvData';

type Spoils = readonly (readonly [id: string, count: number])[];
/** The pieces of a set, and how many of them each boss leaves. */
type Deal = readonly [pieces: readonly string[], count: number];

const tierOf = (kind: Kind, tier: number) =>
  kind.names.map((_, place) => idOf(kind, tier, kind.first + place));
const sacred = (type: string, lv: number) => {
  const kind = SACRED.find((one) => one.type === type)!;
  return kind.names.map((_, place) => pieceOf(kind, lv < 80 ? 1 : 2, place));
};
const STARS = Array.from({ length: 28 }, (_, place) => starPiece(0, place));

/** What bosses leave beside the usual equipment. */
const SUITS = {
  accessories: (lv: number): Deal[] => [
    [tierOf(ACCESSORIES, Math.min(Math.max(Math.floor((lv - 40) / 10), 1), ACCESSORIES.tiers.length)), 1],
  ],
  underworld: (lv: number): Deal[] => [
    [tierOf(UNDERWORLD, lv < 90 ? 1 : 2), 2],
    [tierOf(DARK_ACCESSORIES, 1), 1],
  ],
  dragon: (): Deal[] => [[tierOf(DRAGON, 1), 3]],
  stars: (): Deal[] => [[STARS, 2]],
};
export type Suit = keyof typeof SUITS;

/** What players look for in a list, a tower or a realm: bosses whose ids begin so leave it, too. */
const TREASURES: Readonly<Record<string, (lv: number) => Deal[]>> = {
  223: (lv) => [[sacred('八卦', lv), 3]],
  72: (lv) => [[sacred('星座', lv), 2]],
  23: (lv) => [[sacred('武圣', lv), 4]],
  B6301: (lv) => [
    [sacred('特戒', lv), 3],
    [sacred('神器', lv), 1],
  ],
  B6213: (lv) => [
    [sacred('圣器', lv), 3],
    [STARS, 5],
  ],
};

/** One for each place; weapons fall in the kind that their finder can hold. */
const PLACES_WORN = PIECES.filter((piece) => !('job' in piece && piece.job));
const equipment = (set: number) =>
  PLACES_WORN.map(({ no }) => `E${SETS[Math.min(set, SETS.length - 1)]!.id}${no}`);

const INGOTS = '280001';

/** What a common monster leaves at times. */
export function commonSpoils(kind: KindName, lv: number): Spoils {
  const set = SETS.findLast(({ needLv }) => needLv <= lv)!;
  const { no } = PIECES[3 + (lv % (PIECES.length - 3))]!;
  return [
    [INGOTS, Math.round(lv ** 2 / 7)],
    [lv < 50 ? '210002' : lv < 80 ? '210003' : '210007', 1],
    ...(lv < 50 ? [] : ['251601', KINDS[kind].common ?? '251403'].map((one) => [one, 1] as const)),
    [`E${set.id}${no}`, 1],
  ];
}

/**
 * Each boss leaves some pieces of a set, other ones than his neighbours, so that nobody finds all in one place. Which ones
 * follows from him alone: a new boss changes nothing about the others.
 */
export function bossSpoils(boss: Boss): Spoils {
  const { id, name, lv, loot = [], share = Number(id.replace(/\D/g, '')) } = boss;
  const { gift = '243004', material = '243003', growth = [], rare, suit = 'accessories' } = KINDS[boss.kind];
  const best = SETS.findLastIndex(({ needLv }) => needLv <= lv);
  const better = equipment(best + 1);
  const treasures = Object.entries(TREASURES).find(([ids]) => id.startsWith(ids))?.[1](lv) ?? [];
  const beast = BEASTS.indexOf(name);
  const shareOf = ([pieces, count]: Deal) =>
    Array.from({ length: count }, (_, i) => pieces[(share * count + i) % pieces.length]!);
  const each = (ids: readonly string[], count = 1) => ids.map((one) => [one, count] as const);
  return [
    ...loot,
    ...each(shareOf([equipment(best), 3])),
    [better[(3 * share + 5) % better.length]!, 1],
    ['251401', 1 + Math.floor(lv / 20)],
    ['280601', lv],
    [gift, 2],
    ...(lv < 50
      ? each(['243003'], 5)
      : [
          ...each([material], Math.ceil(lv / 20)),
          ...each(['243003'], 10),
          ...each([...SUITS[suit](lv), ...treasures].flatMap(shareOf)),
          ...each(growth, Math.ceil(lv / 15)),
          ...(lv < 80 ? [] : [...each(['251405'], 5), ...each(['251406'], 4)]),
          ...each(rare && lv >= 70 ? [rare] : []),
          // Holy beasts leave what others of their kind wear.
          ...each(beast < 0 ? [] : [0, 1, 2, 3].map((piece) => beastPiece(beast, piece, 2))),
        ]),
    ['310002', 1],
    [INGOTS, 150 * lv],
  ];
}
