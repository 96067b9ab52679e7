/**
 * Two towers of many floors: one of gems, climbed by throwing a die, and the vault of heaven, in which every floor is paid
 * for. `bosses.ts` takes their maps and whoever lives there.
 */
import type { Boss, Place, Servant } from './bosses';
import type { KindName } from './kinds';

export const TRACKERS = { gems: 'BaoshitaTrack', vault: 'TianguanTrack' } as const;
export const GEM_FLOORS = 100;
export const VAULT_FLOORS = 18;
/** The floor with the prize wheel. */
export const WHEEL_FLOOR = 50;

export const gemMap = (floor: number): string => String(7000 + floor);
export const vaultMap = (floor: number): string => String(7200 + floor);
/** 0 on other maps. */
export const gemFloorOf = (mapId: string): number => floorOf(mapId, 7000, GEM_FLOORS);
export const vaultFloorOf = (mapId: string): number => floorOf(mapId, 7200, VAULT_FLOORS);
function floorOf(mapId: string, ground: number, floors: number): number {
  const floor = Number(mapId) - ground;
  return floor > 0 && floor <= floors ? floor : 0;
}

const upTo = <T>(count: number, make: (floor: number) => T): T[] =>
  Array.from({ length: count }, (_, i) => make(i + 1));
const isWhole = (floor: number, step: number) => floor % step === 0;

// ---- the tower of gems: a boss on every fifth floor ----

const GEM_BOSS = 5;
/** Each of them guards a floor of the lower half and one of the upper half. */
const GEM_BOSSES: readonly (readonly [name: string, kind: KindName])[] = [
  ['琉璃石将', 'golem'],
  ['玛瑙狼王', 'wolf'],
  ['碧玺灯使', 'lanterns'],
  ['琥珀虎王', 'tiger'],
  ['翡翠灵蛟', 'dragon'],
  ['珊瑚天狐', 'fox'],
  ['曜石牛魔', 'ox'],
  ['玄玉神龟', 'tortoise'],
  ['紫晶判官', 'judge'],
  ['金刚魔将', 'general'],
];
const GUARDS = [
  ['晶石竹妖', 'bamboo'],
  ['食玉灵狐', 'shade'],
  ['守塔游魂', 'ghost'],
  ['噬晶飞蝠', 'bat'],
  ['盘晶灵蛇', 'snake'],
] as const;
const gemLevel = (floor: number) => 50 + Math.floor(floor / 2);
/** Red, green, blue and yellow ones; higher up there are better ones. */
const gem = (floor: number, grade: number) => `26${1 + (floor % 4)}00${grade + Math.floor(floor / 34)}`;

/** Every quarter of the tower is grown over with a stone of its own. */
const STOREYS = ['1012', '1017', '1018', '1019'];
const storeyOf = (floor: number) => STOREYS[Math.floor(((floor - 1) * STOREYS.length) / GEM_FLOORS)]!;
const gemPlaces = upTo(GEM_FLOORS, (floor): Place => {
  const isHidden = floor === WHEEL_FLOOR;
  const word = isHidden ? '此层藏着一座神秘转盘' : isWhole(floor, GEM_BOSS) ? '守塔首领就在此层' : '';
  return {
    id: gemMap(floor),
    name: `宝石塔${floor}层`,
    plan: storeyOf(floor),
    lv: 50,
    tracker: TRACKERS.gems,
    word,
  };
});
const gemBosses = upTo(GEM_FLOORS / GEM_BOSS, (i): Boss => {
  const floor = i * GEM_BOSS;
  const [name, kind] = GEM_BOSSES[(i - 1) % GEM_BOSSES.length]!;
  const loot = [1, 2, 3].map((more) => [gem(floor + more, 2), 1] as const);
  return {
    id: String(72_000 + floor),
    name,
    map: gemMap(floor),
    kind,
    lv: gemLevel(floor),
    floor,
    share: i,
    loot,
  };
});
const gemGuards = upTo(GEM_FLOORS, (floor): Servant => {
  const [name, kind] = GUARDS[floor % GUARDS.length]!;
  return {
    id: String(71_000 + floor),
    name,
    map: gemMap(floor),
    kind,
    lv: gemLevel(floor),
    homes: '12,18;32,18',
    loot: [[gem(floor, 1), 1]],
  };
});

// ---- the vault: whoever enters a floor meets guards of his own, on every third floor a boss among them ----

const VAULT_BOSS = 3;
const VAULT_BOSSES: readonly (readonly [name: string, kind: KindName])[] = [
  ['守库石灵', 'golem'],
  ['衔珠灵狐', 'fox'],
  ['吞金貔貅', 'tiger'],
  ['掌簿仙官', 'judge'],
  ['聚宝牛王', 'ox'],
  ['天宫神将', 'general'],
];
const vaultLevel = (floor: number) => 48 + 2 * floor;

const vaultPlaces = upTo(
  VAULT_FLOORS,
  (floor): Place => ({
    id: vaultMap(floor),
    name: `天宫宝库${floor}层`,
    plan: '1004',
    lv: 50,
    tracker: TRACKERS.vault,
    word: '击败所有守卫，即可领取本层宝物',
  }),
);
const vaultBosses = upTo(VAULT_FLOORS / VAULT_BOSS, (i): Boss => {
  const floor = i * VAULT_BOSS;
  const [name, kind] = VAULT_BOSSES[i - 1]!;
  return {
    id: String(73_100 + floor),
    name,
    map: vaultMap(floor),
    kind,
    lv: vaultLevel(floor),
    isSummoned: true,
  };
});
const vaultGuards = upTo(VAULT_FLOORS, (floor): Servant => {
  const [name, kind] = isWhole(floor, 2)
    ? (['天宫灯卫', 'servant'] as const)
    : (['天宫狼卫', 'wolf'] as const);
  return {
    id: String(73_000 + floor),
    name,
    map: vaultMap(floor),
    kind,
    lv: vaultLevel(floor),
    loot: [['243003', 2]],
  };
});
/** Who waits for a visitor of the floor, by the rows of `MonsterData`. */
export function guardsOf(floor: number): string[] {
  const guard = String(73_000 + floor);
  return isWhole(floor, VAULT_BOSS)
    ? [String(73_100 + floor), guard, guard]
    : Array.from({ length: 6 }, () => guard);
}

export const towerPlaces = [...gemPlaces, ...vaultPlaces];
export const towerBosses = [...gemBosses, ...vaultBosses];
export const towerGuards = [...gemGuards, ...vaultGuards];
