/**
 * The bosses that have lists, maps or events of their own: the tables about them are made from here. What each kind looks
 * like and leaves stands in `kinds.ts`, how each boss fights in `world/habits.ts`.
 */
import { grownTo } from './grown';
import { KINDS, type KindName } from './kinds';
import { bossSpoils, commonSpoils } from './spoils';
import { towerBosses, towerGuards, towerPlaces } from './towers';

/** Of a plan of `art/maps`: where the way leads out again, where there is room for fights, the best place first. */
interface Plan {
  readonly exit: string;
  readonly room: readonly string[];
  readonly music: string;
}
const TOWER_FLOOR: Plan = { exit: '22,42', room: ['22,20', '12,18', '32,18', '22,28'], music: 'tower' };
const PLANS: Readonly<Record<string, Plan>> = {
  1003: { exit: '22,39', room: ['48,20', '50,46', '28,30', '58,50'], music: 'boss' },
  1004: TOWER_FLOOR,
  1005: { exit: '12,47', room: ['49,28', '22,21', '39,33', '48,10'], music: 'qingqiu' },
  1008: { exit: '26,42', room: ['26,18', '8,29', '44,29', '22,20'], music: 'valley' },
  1009: { exit: '28,43', room: ['28,22', '9,26', '45,26', '28,6'], music: 'tower' },
  1010: { exit: '12,40', room: ['50,10', '40,28', '17,14', '54,39'], music: 'qingqiu' },
  1011: { exit: '26,43', room: ['26,24', '8,13', '44,13', '26,6'], music: 'boss' },
  1012: TOWER_FLOOR,
  1013: { exit: '10,43', room: ['50,18', '16,18', '50,38', '30,36'], music: 'qingqiu' },
  1014: { exit: '31,48', room: ['49,29', '31,14', '13,32', '31,29'], music: 'war' },
  1015: { exit: '30,48', room: ['30,16', '10,18', '50,18', '30,36'], music: 'valley' },
  1016: { exit: '31,48', room: ['48,39', '31,18', '14,39', '31,31'], music: 'tower' },
  1017: TOWER_FLOOR,
  1018: TOWER_FLOOR,
  1019: TOWER_FLOOR,
};

/** Lists that show it: `tabType` of `BossgroupData`, with which the numbers of its groups begin. */
export const [RARE, TRIGRAMS, SECRET, BEASTS, UNDERWORLD] = [1, 2, 4, 6, 7];

export interface Place {
  readonly id: string;
  readonly name: string;
  readonly plan: string;
  readonly lv: number;
  readonly tracker?: string;
  readonly word?: string;
  /** The NPC who leads there. */
  readonly keeper?: string;
  /** Passages lead there and out again; all others are entered and left by request. */
  readonly isOpen?: true;
  /** Players may fight each other. */
  readonly isWild?: true;
  /** Players without anybody in front of the screen who fight there, too. */
  readonly hunters?: number;
  /** Of the wild bosses that live there. */
  readonly kinds?: readonly number[];
}

// biome-ignore format: a table
export const PLACES: readonly Place[] = [
  { id: '6041', name: '群雄讨魔', plan: '1003', lv: 30, tracker: 'WorldBossTrack', hunters: 5, word: '烈焰牛魔现世，群雄共讨之' },

  { id: '6101', name: '福利广场一层', plan: '1019', lv: 30, tracker: 'FuliBossTrack', hunters: 2, isWild: true },
  { id: '6102', name: '福利广场二层', plan: '1017', lv: 60, tracker: 'FuliBossTrack', hunters: 2, isWild: true },
  { id: '6103', name: '福利广场三层', plan: '1012', lv: 90, tracker: 'FuliBossTrack', hunters: 2, isWild: true },

  { id: '6231', name: '八卦阵一层', plan: '1004', lv: 50, tracker: 'BaguaTrack', hunters: 1 },
  { id: '6232', name: '八卦阵二层', plan: '1004', lv: 70, tracker: 'BaguaTrack', hunters: 1 },
  { id: '6233', name: '八卦阵三层', plan: '1004', lv: 90, tracker: 'BaguaTrack', hunters: 1 },

  { id: '6221', name: '圣兽山', plan: '1009', lv: 80, tracker: 'ShengShouBossTrack', hunters: 2, word: '四方圣兽，镇守此山' },
  { id: '6222', name: '麒麟崖', plan: '1004', lv: 90, tracker: 'ShengShouBossTrack', hunters: 2 },

  { id: '6251', name: '帮会禁地', plan: '1008', lv: 30, tracker: 'HangHuiBossTrack', hunters: 2, isWild: true, word: '击败首领，禁地便会升级' },
  { id: '6261', name: '魔龙来袭', plan: '1003', lv: 40, tracker: 'MolongTrack', word: '妖魔一波接一波，守住此地！' },
  { id: '6271', name: '黄金树', plan: '1005', lv: 30, tracker: 'HuangjinshuTrack', hunters: 2, word: '砍倒小金树，黄金树便会现身' },
  { id: '6281', name: '仙魔大战', plan: '1011', lv: 61, tracker: 'ShenmoTrack', isWild: true, word: '黯灭魔王就在你们之中……' },
  { id: '6291', name: '激情占点', plan: '1011', lv: 30, tracker: 'JiQingZhanDianTrack', word: '站上光点，奖励翻倍' },
  { id: '6501', name: '年兽来袭', plan: '1005', lv: 50, tracker: 'ChunJieNianShouTrack', hunters: 3, word: '爆竹声声，年兽来袭！' },

  { id: '6011', name: '世外桃源', plan: '1005', lv: 54, tracker: 'HaidaoTrack', hunters: 1, word: '桃源深处，别有洞天' },

  { id: '3011', name: '狐影林', plan: '1013', lv: 40, isOpen: true, isWild: true, hunters: 1, kinds: [3] },
  { id: '3012', name: '沧海龙宫', plan: '1016', lv: 70, isOpen: true, isWild: true, hunters: 1, kinds: [3, 4] },
  { id: '3013', name: '魔将大营', plan: '1014', lv: 90, isOpen: true, isWild: true, hunters: 1, kinds: [4] },
  { id: '3014', name: '试炼秘境', plan: '1004', lv: 58 },

  { id: '3212', name: '幽都冥府', plan: '1008', lv: 61, isOpen: true, isWild: true, hunters: 1 },
  { id: '3213', name: '血河冥府', plan: '1015', lv: 90, isOpen: true, isWild: true, hunters: 1 },

  { id: '3311', name: '宝石密室一层', plan: '1012', lv: 60 },
  { id: '3312', name: '宝石密室二层', plan: '1017', lv: 90 },

  { id: '6052', name: '九重塔镜层', plan: '1012', lv: 64, keeper: '1001009', word: '镜子里有人在等你' },
  { id: '6053', name: '九重塔顶层', plan: '1004', lv: 90, keeper: '1001009', word: '塔顶的灯，少了一盏' },
  { id: '6054', name: '最后一扇门', plan: '1010', lv: 95, word: '敲三下，总会有人应' },

  ...towerPlaces,
];

export interface Boss {
  readonly id: string;
  readonly name: string;
  readonly map: string;
  /** Where he names none, he has the next free room of his map, by the numbers in their ids. */
  readonly home?: string;
  /** It says what he looks like and what he leaves. */
  readonly kind: KindName;
  /** His own model, where he was painted for himself alone. */
  readonly model?: number;
  readonly lv: number;
  /** How many are to fight it for a minute or two. */
  readonly fighters?: number;
  /** Of `BossgroupData`. */
  readonly group?: number;
  /** It comes when others have fallen. */
  readonly isChief?: true;
  /** It comes in place of that one once it has fallen. */
  readonly after?: string;
  /** It lives nowhere and comes for whoever enters. */
  readonly isSummoned?: true;
  /** Of the tower of gems. */
  readonly floor?: number;
  /**
   * Which pieces he leaves of each set: whoever has the next number leaves those that follow. Where he names none, it is
   * the number in his id.
   */
  readonly share?: number;
  /** Besides what its kind leaves. */
  readonly loot?: readonly (readonly [id: string, count: number])[];
}

/** For whoever drives the year's beast away. */
const GIFTS = [
  ['253003', 10],
  ['330003', 10],
  ['251406', 3],
  ['261004', 1],
  ['290105', 1],
] as const;
/** Of the dragon who leads the last wave. */
const HOARD = [
  ['243004', 3],
  ['221502', 1],
] as const;
/** In the rooms that are full of them. */
const GEMS = [
  ['264003', 1],
  ['263003', 1],
] as const;

// biome-ignore format: a table
export const BOSSES: readonly Boss[] = [
  { id: '2201', name: '烈焰牛魔', map: '6041', kind: 'ox', lv: 70, fighters: 3 },

  { id: '2211', name: '聚宝石傀', map: '6101', kind: 'golem', lv: 35, fighters: 1.6 },
  { id: '2212', name: '吞金狼王', map: '6102', kind: 'wolf', lv: 65, fighters: 1.6 },
  { id: '2213', name: '百宝魔将', map: '6103', kind: 'general', lv: 95, fighters: 1.6 },

  { id: '2231', name: '乾天灯使', map: '6231', kind: 'lanterns', lv: 55, group: 201 },
  { id: '2232', name: '坤地石将', map: '6231', kind: 'golem', lv: 60, group: 201 },
  { id: '2233', name: '坎水灵蛟', map: '6232', kind: 'dragon', lv: 75, group: 202 },
  { id: '2234', name: '离火牛魔', map: '6232', kind: 'ox', lv: 80, group: 202 },
  { id: '2235', name: '震雷虎王', map: '6233', kind: 'tiger', lv: 92, group: 203 },
  { id: '2236', name: '巽风天狐', map: '6233', kind: 'fox', lv: 96, group: 203 },

  { id: '2221', name: '玄武', map: '6221', kind: 'tortoise', lv: 90, group: 601 },
  { id: '2222', name: '白虎', map: '6221', kind: 'tiger', model: 2126, lv: 92, group: 601 },
  { id: '2223', name: '青龙', map: '6221', kind: 'dragon', lv: 94, group: 601 },
  { id: '2224', name: '朱雀', map: '6221', kind: 'fox', model: 2125, lv: 96, group: 601 },
  { id: '2225', name: '麒麟', map: '6222', kind: 'ox', model: 2127, lv: 100, group: 602, share: 3 },

  { id: '2401', name: '守陵石将', map: '6251', kind: 'golem', lv: 40, fighters: 1.5 },
  { id: '2402', name: '噬月狼王', map: '6251', kind: 'wolf', lv: 50, fighters: 1.5, share: 4 },
  { id: '2403', name: '冥火灯主', map: '6251', kind: 'lanterns', lv: 60, fighters: 1.5, share: 10 },
  { id: '2409', name: '禁地魔尊', map: '6251', kind: 'general', lv: 75, fighters: 3, isChief: true },

  { id: '2431', name: '桃源狐王', map: '6011', kind: 'fox', lv: 60 },
  { id: '2432', name: '桃源虎王', map: '6011', kind: 'tiger', lv: 65 },
  { id: '2433', name: '桃源灯主', map: '6011', kind: 'lanterns', lv: 70 },
  { id: '2439', name: '桃源主宰', map: '6011', kind: 'dragon', lv: 80, fighters: 2 },

  { id: '2414', name: '魔龙', map: '6261', kind: 'dragon', lv: 55, fighters: 1.6, isSummoned: true, loot: HOARD },

  { id: '2421', name: '黄金树', map: '6271', kind: 'tree', lv: 60, fighters: 3 },

  { id: '2441', name: '年兽', map: '6501', kind: 'nian', lv: 95, fighters: 4, loot: GIFTS },

  { id: '2301', name: '九尾天狐', map: '3011', kind: 'fox', lv: 55, group: 101 },
  { id: '2302', name: '九尾天狐', map: '3012', kind: 'fox', lv: 75, group: 101 },
  { id: '2303', name: '沧海蛟龙', map: '3012', kind: 'dragon', lv: 78, group: 102 },
  { id: '2304', name: '沧海蛟龙', map: '3013', kind: 'dragon', lv: 95, group: 102 },
  { id: '2305', name: '六臂魔将', map: '3013', kind: 'general', lv: 98, group: 103 },
  { id: '2311', name: '试炼石将', map: '3014', kind: 'golem', lv: 60, group: 161 },
  { id: '2312', name: '试炼虎王', map: '3014', kind: 'tiger', lv: 80, group: 161, after: '2311' },
  { id: '2313', name: '试炼魔将', map: '3014', kind: 'general', lv: 100, group: 161, after: '2312' },

  { id: '2321', name: '点名判官', map: '3212', kind: 'judge', lv: 75, group: 701 },
  { id: '2322', name: '点名判官', map: '3213', kind: 'judge', lv: 95, group: 701 },
  { id: '2323', name: '引魂灯主', map: '3212', kind: 'lanterns', lv: 72, group: 702 },
  { id: '2324', name: '引魂灯主', map: '3213', kind: 'lanterns', lv: 92, group: 702 },
  { id: '2325', name: '血翼蝠王', map: '3213', kind: 'bat', lv: 98, group: 703 },

  { id: '2331', name: '晶甲石傀', map: '3311', kind: 'golem', lv: 65, group: 401, loot: GEMS },
  { id: '2332', name: '晶甲石傀', map: '3312', kind: 'golem', lv: 95, group: 401, loot: GEMS },
  { id: '2333', name: '噬晶妖狐', map: '3312', kind: 'fox', lv: 98, group: 402, loot: GEMS },

  ...towerBosses,
];

export interface Servant {
  readonly id: string;
  readonly name: string;
  readonly map: string;
  readonly kind: KindName;
  readonly lv: number;
  readonly homes?: string;
  readonly loot?: Boss['loot'];
}

/** For the pet: whoever may fight them soon has one. */
const FRUIT = [
  ['251604', 1],
  ['251601', 1],
] as const;

/** Those whom they call to their help, and common guards; whoever has no home comes when he is called. */
// biome-ignore format: a table
const SERVANTS: readonly Servant[] = [
  { id: '2391', name: '狐仆', map: '3011', kind: 'servant', lv: 44, homes: '30,36;18,27', loot: FRUIT },
  { id: '2394', name: '影狐', map: '3011', kind: 'shade', lv: 54, homes: '45,26;33,13' },
  { id: '2392', name: '阴兵', map: '3212', kind: 'ghoul', lv: 64, homes: '17,40;35,40' },
  { id: '2397', name: '勾魂鬼差', map: '3212', kind: 'ghost', lv: 70, homes: '20,23;32,23' },
  { id: '2395', name: '巡海夜叉', map: '3012', kind: 'yaksha', lv: 80, homes: '14,39;31,30' },
  { id: '2393', name: '魔兵', map: '3013', kind: 'demon', lv: 90, homes: '24,29;39,42' },
  { id: '2396', name: '血河厉鬼', map: '3213', kind: 'wraith', lv: 96, homes: '17,41;43,41' },
  { id: '2411', name: '狼妖先锋', map: '6261', kind: 'wolf', lv: 40 },
  { id: '2412', name: '蝠妖', map: '6261', kind: 'bat', lv: 45 },
  { id: '2413', name: '鬼将', map: '6261', kind: 'ghoul', lv: 50 },
  { id: '2422', name: '小金树', map: '6271', kind: 'bamboo', lv: 30 },

  ...towerGuards,
];

/**
 * Whose it is what they leave, a `dropRule`: of the guild that has done most, or of who has. Elsewhere others get a share,
 * too.
 */
const OWNERS: Readonly<Record<string, number>> = { 6251: 3, 6210: 8, 6301: 8 };

/** For who is one of those to whom a fight is made, in seconds. */
const FIGHT = 75;
const HUNT = 4;
const lifeOf = (lv: number, seconds: number) => Math.round((grownTo(lv).force * seconds) / 100) * 100;

/** Where others may take him away it is a matter of honour. */
const honourOf = ({ map, lv }: Boss) =>
  map in OWNERS || PLACES.some(({ id, isWild }) => isWild && id === map) ? [['280401', lv] as const] : [];

/** Those that are there from the beginning, each at a place of his own. */
function homeOf({ id, name, map, home, after, isSummoned }: Boss): string | undefined {
  if (home || after || isSummoned) return home;
  const { plan } = PLACES.find((place) => place.id === map)!;
  const others = BOSSES.filter((boss) => boss.map === map && !boss.home && !boss.after);
  others.sort((a, b) => Number(a.id) - Number(b.id));
  const room = PLANS[plan]!.room[others.findIndex((boss) => boss.id === id)];
  if (!room) throw new Error(`the plan of ${map} has no room left for ${name}: name his home`);
  return room;
}

const modelOf = ({ kind, model = KINDS[kind].leader ?? KINDS[kind].model }: Boss) => model;

const isRare = ({ group = 0 }: Boss) => Math.floor(group / 100) === RARE;

/** A row of `MonsterData`. */
export const bossRow = (boss: Boss) => ({
  id: boss.id,
  name: boss.name,
  mapId: boss.map,
  lv: boss.lv,
  resId: modelOf(boss),
  nameColor: boss.lv >= 90 ? '#f10101' : '#ff9600',
  maxHp: lifeOf(boss.lv, FIGHT * (boss.fighters ?? 1)),
  quality: isRare(boss) ? 4 : 3,
  might: (boss.fighters ?? 1) >= 2 || boss.lv >= 95 ? 1.7 : null,
  rewards: [...bossSpoils(boss), ...honourOf(boss)],
  mapPoints: homeOf(boss),
  referPoints: homeOf(boss),
  mainType: boss.isChief ? 10_029 : 2,
  // Only their souls can be captured.
  isshehun: isRare(boss) ? 1 : null,
  subType: 2,
  dropRule: OWNERS[boss.map] ?? 1,
});
export const bossRows = BOSSES.map(bossRow);

/** Servants, and those who come by the dozen. */
export const servantRows = SERVANTS.map(({ id, name, map, kind, lv, homes, loot = [] }) => ({
  id,
  name,
  mapId: map,
  lv,
  resId: KINDS[kind].model,
  maxHp: lifeOf(lv, HUNT),
  quality: 1,
  rewards: [...loot, ...commonSpoils(kind, lv)],
  mapPoints: homes,
  referPoints: homes,
  mainType: 1,
  subType: 1,
  dropRule: 2,
}));

export const roomOn = (plan: string): string => PLANS[plan]!.room[0]!;
export const musicOn = (plan: string): string => `${PLANS[plan]!.music}.mp3`;
export const exitOf = ({ plan }: Place): string[] => PLANS[plan]!.exit.split(',');

/** Of the first of a group: two pieces of equipment, and what else is worth coming for. */
export function prizesOf(group: number): string[] {
  const { rewards } = bossRows[BOSSES.findIndex((boss) => boss.group === group)]!;
  const ids = rewards.map(([id]) => id);
  const others = ids.filter((id) => !id.startsWith('E') && !COMMON.includes(id));
  return [...ids.filter((id) => id.startsWith('E')).slice(0, 2), ...others.slice(0, 2), '310002'];
}
/** Everybody leaves it. */
const COMMON = ['251401', '280601', '310002'];
