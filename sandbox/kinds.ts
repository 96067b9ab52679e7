/**
 * The kinds of those whom `bosses.ts`, `towers.ts` and `MonsterData.realms.ts` put on maps: a row says what one looks like
 * and what it leaves. What all of them leave stands in `spoils.ts`.
 */
import type { Suit } from './spoils';

interface Kind {
  /** Of `art/models/creatures.ts`. */
  readonly model: number;
  /** Of its bosses, where they are larger than those whom they lead. */
  readonly leader?: number;
  /** What those leave, from level 50 on, who are no bosses. */
  readonly common?: string;
  /** Bosses leave two of it. */
  readonly gift?: string;
  /** For the forge: the higher their level, the more of it. */
  readonly material?: string;
  /** For the character itself: the same. */
  readonly growth?: readonly string[];
  /** What lets somebody take the next great step: one, from level 70 on. */
  readonly rare?: string;
  /** Their share of it; accessories, where there is none. */
  readonly suit?: Suit;
}

// biome-ignore format: a table
const ALL = {
  ox: { model: 2111, gift: '243005', material: '244002', growth: ['251403', '251611'], rare: '251410' },
  fox: { model: 2112, gift: '251402', material: '244006', growth: ['251604', '370101'], rare: '251622' },
  dragon: { model: 2113, gift: '263003', material: '244005', growth: ['251601', '330101'], rare: '251407', suit: 'dragon' },
  judge: { model: 2114, gift: '244007', material: '244004', growth: ['251621', '251623', '244007'], rare: '251624', suit: 'underworld' },
  lanterns: { model: 2115, gift: '221502', material: '244003', growth: ['251603', '251621', '244007'], rare: '251622', suit: 'underworld' },
  tortoise: { model: 2116, growth: ['370101', '251601'], rare: '251410' },
  general: { model: 2118, material: '243001', growth: ['251605', '251623'], rare: '251407', suit: 'stars' },
  tiger: { model: 2102, material: '244010', growth: ['251613', '370101'], rare: '251612', suit: 'stars' },
  golem: { model: 2101, material: '244001', growth: ['251601', '251611'], rare: '251409' },
  wolf: { model: 2004, leader: 2103, common: '251604', material: '243009', growth: ['251604', '251613'], rare: '251624' },
  bat: { model: 2007, leader: 2104, common: '251605', material: '244009', growth: ['251602', '251605'], rare: '251612', suit: 'stars' },
  tree: { model: 2117 },
  nian: { model: 2119 },

  bamboo: { model: 2003 },
  ghost: { model: 2005, common: '251603' },
  snake: { model: 2006 },
  ghoul: { model: 2008, common: '251603' },
  yaksha: { model: 2009, common: '251603' },
  demon: { model: 2010, common: '251605' },
  servant: { model: 2011, common: '251604' },
  shade: { model: 2012, common: '251604' },
  wraith: { model: 2013, common: '251603' },
} satisfies Readonly<Record<string, Kind>>;

export type KindName = keyof typeof ALL;
export const KINDS: Readonly<Record<KindName, Kind>> = ALL;
