/** What bosses leave for whoever makes his things grow, by what they look like. */
import {
  ACCESSORIES,
  DARK_ACCESSORIES,
  DRAGON,
  idOf,
  starPiece,
  UNDERWORLD,
} from './tables/EquipsData.forge';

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

/** Pieces differ from boss to boss, so that nobody finds all of them in one place. */
function pieceOf(look: string, lv: number, number: number): string {
  if (look === 'judge' || look === 'lanterns') {
    const [kind, tier] = number % 3 ? [UNDERWORLD, lv < 90 ? 1 : 2] : [DARK_ACCESSORIES, 1];
    return idOf(kind, tier, number % kind.names.length);
  }
  if (look === 'dragon') return idOf(DRAGON, 1, number % DRAGON.names.length);
  if (look === 'bat' || look === 'tiger' || look === 'general') return starPiece(0, number % 12);
  const tier = Math.min(Math.max(Math.floor((lv - 40) / 10), 1), ACCESSORIES.tiers.length);
  return idOf(ACCESSORIES, tier, 1 + (number % ACCESSORIES.names.length));
}

export function spoilsOf(id: string, look: string, lv: number): Spoils {
  if (lv < 50) return [['243003', 5]];
  const material = MATERIALS[look] ?? '243003';
  return [
    [material, Math.ceil(lv / 20)],
    ['243003', 10],
    [pieceOf(look, lv, Number(id)), 1],
  ];
}
