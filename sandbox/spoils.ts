/** What bosses leave for whoever makes his things grow, by what they look like. */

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
import { KINDS, pieceOf } from './tables/EquipsData.special';

type Spoils = readonly (readonly [id: string, count: number])[];

const MATERIALS: Readonly<Record<string, string>> = {
  ox: '244002',
  fox: '244006',
  dragon: '244005',
  judge: '244004',
  lanterns: '244003',
  golem: '244001',
  general: '243001',
  wolf: '243009',
  tiger: '244010',
  bat: '244009',
};

/** For the character itself. */
const GROWTH: Readonly<Record<string, readonly string[]>> = {
  ox: ['251403', '251611'],
  fox: ['251604', '370101'],
  dragon: ['251601', '330101'],
  judge: ['251621', '251623', '244007'],
  lanterns: ['251603', '251621', '244007'],
  golem: ['251601', '251611'],
  general: ['251605', '251623'],
  wolf: ['251604', '251613'],
  tiger: ['251613', '370101'],
  bat: ['251602', '251605'],
  tortoise: ['370101', '251601'],
};
/** What lets somebody take the next great step. */
const RARE: Readonly<Record<string, string>> = {
  ox: '251410',
  fox: '251622',
  dragon: '251407',
  judge: '251624',
  lanterns: '251622',
  golem: '251409',
  general: '251407',
  wolf: '251624',
  tiger: '251612',
  bat: '251612',
  tortoise: '251410',
};
/** Holy beasts leave what others of their kind wear, by their ids. */
const KIN: Readonly<Record<string, number>> = { 2223: 0, 2222: 1, 2224: 2, 2221: 3 };

/** Bosses leave the pieces of a set in turn, so that each of them is found somewhere, and nobody finds all in one place. */
const turns = new Map<string, number>();
function deal(set: readonly string[], count: number, row = set[0]!): string[] {
  const from = turns.get(row) ?? 0;
  turns.set(row, from + count);
  return Array.from({ length: count }, (_, i) => set[(from + i) % set.length]!);
}
/** The far expedition's bosses leave most of the constellations' pieces. */
const EXPEDITION = 'B6213';
const STARS = Array.from({ length: 28 }, (_, place) => starPiece(0, place));

function piecesOf(look: string, lv: number): string[] {
  const some = (kind: Kind, tier: number, count: number) =>
    deal(
      kind.names.map((_, place) => idOf(kind, tier, kind.first + place)),
      count,
    );
  if (look === 'judge' || look === 'lanterns')
    return [...some(UNDERWORLD, lv < 90 ? 1 : 2, 2), ...some(DARK_ACCESSORIES, 1, 1)];
  if (look === 'dragon') return some(DRAGON, 1, 3);
  if (look === 'bat' || look === 'tiger' || look === 'general') return deal(STARS, 2);
  return some(ACCESSORIES, Math.min(Math.max(Math.floor((lv - 40) / 10), 1), ACCESSORIES.tiers.length), 1);
}

const farStars = (id: string) => (id.startsWith(EXPEDITION) ? deal(STARS, 5, EXPEDITION) : []);

/** Bosses whose ids begin so leave pieces of such a set, so many each; their numbers, divided, follow one another. */
const SACRED: readonly (readonly [ids: string, set: string, count: number, step?: number])[] = [
  ['223', '八卦', 3],
  ['72', '星座', 2, 5],
  ['23', '武圣', 4],
  ['B6301', '特戒', 3],
  ['B6213', '圣器', 3],
];

function sacredOf(id: string, lv: number): string[] {
  const [ids, set, count, step = 1] = SACRED.find(([start]) => id.startsWith(start)) ?? [];
  const kind = KINDS.find(({ type }) => type === set);
  if (!ids || !kind || !count) return [];
  const first = (Number(id.replace(/\D/g, '')) / step) * count;
  return Array.from({ length: count }, (_, i) => pieceOf(kind, lv < 80 ? 1 : 2, first + i));
}

export const INGOTS = '280001';
/** What grows by it, of those who live in the wild from level 50 on. */
const WILD: Readonly<Record<string, string>> = {
  ...{ wolf: '251604', servant: '251604', shade: '251604' },
  ...{ ghost: '251603', ghoul: '251603', yaksha: '251603', wraith: '251603' },
  ...{ bat: '251605', demon: '251605' },
};

/** What a common monster leaves at times. */
export function commonSpoils(look: string, lv: number): Spoils {
  const set = SETS.findLast(({ needLv }) => needLv <= lv)!;
  const { no } = PIECES[3 + (lv % (PIECES.length - 3))]!;
  return [
    [INGOTS, Math.round(lv ** 2 / 7)],
    [lv < 50 ? '210002' : lv < 80 ? '210003' : '210007', 1],
    ...(lv < 50 ? [] : ['251601', WILD[look] ?? '251403'].map((one) => [one, 1] as const)),
    [`E${set.id}${no}`, 1],
  ];
}

export function spoilsOf(id: string, look: string, lv: number): Spoils {
  if (lv < 50) return [['243003', 5]];
  const material = MATERIALS[look] ?? '243003';
  const count = Math.ceil(lv / 15);
  const kin = KIN[id];
  return [
    [material, Math.ceil(lv / 20)],
    ['243003', 10],
    ...[...piecesOf(look, lv), ...sacredOf(id, lv), ...farStars(id)].map((piece) => [piece, 1] as const),
    ...(GROWTH[look] ?? []).map((one) => [one, count] as const),
    ...(lv < 80
      ? []
      : ([
          ['251405', 5],
          ['251406', 4],
        ] as const)),
    ...(lv < 70 || !RARE[look] ? [] : [[RARE[look], 1] as const]),
    ...(kin === undefined ? [] : [0, 1, 2, 3].map((piece) => [beastPiece(kin, piece, 2), 1] as const)),
  ];
}
