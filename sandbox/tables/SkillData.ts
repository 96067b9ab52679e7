/**
 * The key is the skill's id and its level in three digits. A character comes to know a skill at `needLv`, and whoever uses
 * it often enough gets to its next level; some are taught by books, each of which brings a level.
 */
import { EFFECT_TYPE } from '#src/data/const/EffectConst';
import { ActionType } from '#src/data/const/ThingConst';
import type { TableProgram } from '../tables';

/**
 * For skills that name no maxLv of their own. A key has room for one digit of level, so 9 is the
 * most.
 */
const HIGHEST = 5;
/**
 * The first number of an effect is one of these and decides how the rest of it is read.
 */
const { Thing_Owner: ON, Map_Pos: AT, Shake: SHAKE } = EFFECT_TYPE;
const { ATTACK, ATTACK1: CAST } = ActionType;
/** `targetRule` */
const [SELF, TARGET, POINTER, EITHER] = [0, 1, 3, 4];
/** Ids of `sandbox/art/models/`. */
const [SLASH, HIT, FIRE, ICE, LIGHTNING, HEAL, TALISMAN] = [
  600_101, 600_102, 600_103, 600_104, 600_105, 600_106, 600_107,
];
/**
 * More ids of models.
 */
const [METEORS, QUAKE, SUMMON, WARD] = [600_109, 600_110, 600_111, 600_112];

/**
 * The length depends on the kind: body and feet give six numbers and ground gives five, each with
 * the model second and the delay third. A shake is written out by hand with three and names no
 * model; its delay comes second.
 */
type Effect = readonly number[];
/** On an actor, in the middle of its height, or at its feet. */
const body = (id: number, delay = 0): Effect => [ON, id, delay, 0, 20, 1];
const feet = (id: number, delay = 0): Effect => [ON, id, delay, 0, 20, 0];
/**
 * It belongs to a spot on the map and not to an actor, so it has no number for the height. Give
 * effects the same delay to let them happen together, as 烈焰斩 does with its fire and its shake,
 * both at 120.
 */
const ground = (id: number, delay = 0): Effect => [AT, id, delay, 0, 20];
/**
 * Many skills share this one, so another delay here shifts the hit of all of them.
 */
const blow = body(HIT, 120);

/** The enemies in an area: shape and sizes, and how many of them at most, the nearest first. */
const area = (shape: 'jx' | 'sx' | 'yx', sizes: readonly number[], most: number) => ({
  mainAttrScope: 'T2',
  mainAttrScopePars: [[0], [shape], sizes, [1], [most, 0]],
});
/**
 * There is no targetRule in it, so whoever spreads it must set one. Skills that strike an area
 * around a target cannot use it, because their scope is T2; they repeat the other two fields by
 * hand.
 */
const one = { mainAttrScope: 'T3', needTarget: 1, isEnterAutoAttack: 1 };
/**
 * For skills whose effect stays with the user. One that strikes enemies around him, such as 震地吼,
 * also has SELF and distance 0, but takes its scope from area instead.
 */
const self = { mainAttrScope: 'T1', targetRule: SELF, distance: 0 };

/** The usual attack: it needs no rest. */
const usual = { name: '普通攻击', cd: 0, targetRule: TARGET, ...one };
/** For special occasions: whoever has one has only its first level, or the one that his things give. */
const special = { vocation: 3, maxLv: 1, action: [CAST, 600] };

/** Each works from a level of its own on. */
const talents = { desc1: '暴击几率提升5%', desc2: '对首领的伤害提升10%' };

/** How many times as hard as he is strong, by base id; those with 0 strike nobody. */
// biome-ignore format: a table
const POWERS: Readonly<Record<string, number>> = {
  10000: 1, 11000: 1, 12000: 1,
  10010: 1.75, 10020: 1.2, 10030: 1.5, 10040: 0.8,
  11010: 0.9, 11020: 2, 11030: 1.9, 11040: 0,
  12010: 1.2, 12020: 0, 12030: 0.6, 13080: 0,
  14001: 0, 14002: 0, 14003: 3,
  14021: 1.5, 14022: 2, 14023: 0.8, 14031: 1.5, 14032: 2.5, 14033: 0,
};
/** Every level makes it more. */
export const powerOf = (id: string | number, lv: number): number => (POWERS[id] ?? 1) * (1 + 0.15 * (lv - 1));

/**
 * Only the id is pinned to a number, since powers, books and ways to learn are looked up by it.
 * The other fields keep the loose type of a table's row, which is why levelsOf converts maxLv and
 * cd before it counts with them.
 */
type Skill = TableProgram['rows'][number] & { readonly id: number };

// biome-ignore format: a table
const SKILLS: readonly Skill[] = [
  // Warrior
  { ...usual, id: 10000, vocation: 0, proIndex: [0, 0], skillImg: 'lacquer-slash', distance: 1, action: [ATTACK, 450],
    selfEffect: [], hitEffect: [blow], sound: 'slash.mp3', desc: '挥动兵器攻击目标' },
  { id: 10010, name: '烈焰斩', vocation: 0, proIndex: [0, 1], pos: 1, needLv: 2, skillImg: 'cinnabar-flame-blade', cd: 5000,
    targetRule: TARGET, needTarget: 1, isEnterAutoAttack: 1, distance: 2, ...area('sx', [2], 5), action: [ATTACK, 500],
    selfEffect: [body(SLASH), ground(FIRE, 120), [SHAKE, 120, 2]], hitEffect: [blow], sound: 'fire.mp3', desc: '以烈焰斩击面前的敌人', ...talents },
  { id: 10020, name: '半月弯刀', vocation: 0, proIndex: [0, 2], pos: 2, needLv: 4, skillImg: 'amber-half-moon', cd: 3000,
    targetRule: TARGET, needTarget: 1, isEnterAutoAttack: 1, distance: 1, ...area('yx', [1], 8), action: [ATTACK, 450],
    selfEffect: [body(SLASH), body(SLASH, 140)], hitEffect: [blow], sound: 'slash.mp3', desc: '横扫身周的敌人' },
  { id: 10030, name: '野蛮冲撞', vocation: 0, proIndex: [0, 3], pos: 3, needLv: 6, skillImg: 'jade-charge', cd: 8000,
    targetRule: POINTER, distance: 4, ...area('jx', [5, 3], 6), action: [ATTACK, 360, 0, 0, 1],
    selfEffect: [feet(QUAKE), [SHAKE, 150, 3]], hitEffect: [blow], sound: 'quake.mp3', desc: '向所指的方向冲去，撞开沿途的小妖' },
  { id: 10040, name: '震地吼', vocation: 0, proIndex: [0, 4], pos: 4, needLv: 8, skillImg: 'plum-quake', cd: 12000,
    targetRule: SELF, distance: 0, ...area('yx', [3], 10), action: [CAST, 600],
    selfEffect: [feet(QUAKE), [SHAKE, 100, 3]], hitEffect: [blow], sound: 'quake.mp3', desc: '震晕身周三格内的敌人三秒' },

  // Mage
  { ...usual, id: 11000, vocation: 1, proIndex: [1, 0], skillImg: 'lacquer-fireball', distance: 7, action: [CAST, 500],
    selfEffect: [], hitEffect: [feet(FIRE, 150)], sound: 'fire.mp3', desc: '放出一团火球' },
  { id: 11010, name: '冰霜诀', vocation: 1, proIndex: [1, 1], pos: 1, needLv: 2, skillImg: 'indigo-frost', cd: 6000,
    targetRule: TARGET, needTarget: 1, isEnterAutoAttack: 1, distance: 7, releaseRule: 1, ...area('yx', [2], 8), action: [CAST, 600],
    selfEffect: [], hitEffect: [feet(ICE, 100)], sound: 'ice.mp3', desc: '冰霜冻住一片敌人两秒', ...talents },
  { id: 11020, name: '天雷引', vocation: 1, proIndex: [1, 2], pos: 2, needLv: 4, skillImg: 'plum-lightning', cd: 4000,
    targetRule: TARGET, distance: 8, ...one, action: [CAST, 600],
    selfEffect: [[SHAKE, 150, 2]], hitEffect: [feet(LIGHTNING, 100)], sound: 'thunder.mp3', desc: '引天雷劈向目标' },
  { id: 11030, name: '流火', vocation: 1, proIndex: [1, 3], pos: 3, needLv: 6, skillImg: 'cinnabar-meteor', cd: 8000,
    targetRule: POINTER, distance: 5, ...area('jx', [6, 3], 8), action: [CAST, 600],
    selfEffect: [[SHAKE, 300, 2]], hitEffect: [feet(METEORS)], sound: 'fire.mp3', desc: '所指方向的敌人头上落下火雨' },
  { id: 11040, name: '玄光盾', vocation: 1, proIndex: [1, 4], pos: 4, needLv: 8, skillImg: 'indigo-shield', cd: 25000, ...self,
    action: [CAST, 500], selfEffect: [feet(WARD)], sound: 'heal.mp3', desc: '玄光护体，所受伤害减半，持续八秒' },

  // Taoist
  { ...usual, id: 12000, vocation: 2, proIndex: [2, 0], skillImg: 'lacquer-talisman', distance: 7, action: [CAST, 500],
    selfEffect: [], hitEffect: [feet(TALISMAN, 100)], sound: 'talisman.mp3', desc: '掷出一道灵符' },
  { id: 12010, name: '灵符咒', vocation: 2, proIndex: [2, 1], pos: 1, needLv: 2, skillImg: 'jade-poison', cd: 5000,
    targetRule: TARGET, distance: 7, ...one, action: [CAST, 600],
    selfEffect: [], hitEffect: [feet(TALISMAN, 100)], sound: 'talisman.mp3', desc: '灵符入体，目标中毒六秒', ...talents },
  { id: 12020, name: '回春术', vocation: 2, proIndex: [2, 2], pos: 2, needLv: 4, skillImg: 'jade-heal', cd: 10000, ...self,
    action: [CAST, 600], selfEffect: [feet(HEAL)], sound: 'heal.mp3', desc: '六秒内持续恢复自己的生命' },
  { id: 12030, name: '石化咒', vocation: 2, proIndex: [2, 3], pos: 3, needLv: 6, skillImg: 'amber-stun', cd: 12000,
    targetRule: EITHER, distance: 6, releaseRule: 1, ...area('yx', [1], 5), action: [CAST, 600],
    selfEffect: [ground(QUAKE, 100)], hitEffect: [], sound: 'quake.mp3', desc: '使目标或所指方向的敌人化为石像三秒' },
  { id: 13080, name: '召唤灵狐', vocation: 2, proIndex: [2, 4], pos: 4, needLv: 8, skillImg: 'cinnabar-summon', cd: 20000, ...self,
    action: [CAST, 800], selfEffect: [feet(SUMMON)], sound: 'heal.mp3', desc: '召来灵狐，助战一分钟' },

  // For every job
  { ...special, ...self, id: 14001, name: '星辰变', pos: 7, skillImg: 'indigo-swords', cd: 60000, selfEffect: [feet(SUMMON)], desc: '化身星辰，其余技能立即就绪，二十秒内攻击提升30%' },
  { ...special, ...self, id: 14002, name: '武圣', pos: 8, maxLv: 2, skillImg: 'amber-swords', cd: 60000, selfEffect: [feet(SUMMON)], desc: ['武圣降临，二十秒内攻击提升10%', '武圣降临，二十秒内攻击提升20%'] },
  { ...special, ...one, id: 14003, name: '过关斩将', skillImg: 'amber-swords', cd: 60000, targetRule: TARGET, distance: 3, selfEffect: [body(SLASH)], hitEffect: [blow], desc: '攻城时的技能' },
  // Lent to the king of the demons, and to the last of the immortals
  { ...special, ...one, id: 14021, name: '魔爪', skillImg: 'plum-slash', targetRule: TARGET, distance: 4, cd: 0, selfEffect: [body(SLASH)], hitEffect: [blow], sound: 'slash.mp3', desc: '魔气化爪，撕裂目标' },
  { ...special, id: 14022, name: '焚天魔焰', skillImg: 'plum-meteor', targetRule: TARGET, needTarget: 1, isEnterAutoAttack: 1, distance: 6, releaseRule: 1, ...area('yx', [2], 8), cd: 6000,
    selfEffect: [[SHAKE, 300, 2]], hitEffect: [feet(METEORS)], sound: 'fire.mp3', desc: '魔焰自天而降，焚烧一片敌人' },
  { ...special, id: 14023, name: '魔王之吼', skillImg: 'plum-quake', targetRule: SELF, distance: 0, ...area('yx', [3], 10), cd: 12000,
    selfEffect: [feet(QUAKE), [SHAKE, 100, 3]], hitEffect: [blow], sound: 'quake.mp3', desc: '震晕身周三格内的敌人两秒' },
  { ...special, ...one, id: 14031, name: '御剑', skillImg: 'indigo-swords', targetRule: TARGET, distance: 6, cd: 0, selfEffect: [body(SLASH)], hitEffect: [blow], sound: 'slash.mp3', desc: '御剑飞击目标' },
  { ...special, ...one, id: 14032, name: '九霄神雷', skillImg: 'indigo-lightning', targetRule: TARGET, distance: 8, cd: 5000, selfEffect: [[SHAKE, 150, 2]], hitEffect: [feet(LIGHTNING, 100)], sound: 'thunder.mp3', desc: '九霄神雷劈向目标' },
  { ...special, ...self, id: 14033, name: '仙罡护体', skillImg: 'indigo-shield', cd: 20000, selfEffect: [feet(WARD)], sound: 'heal.mp3', desc: '所受伤害减半，持续八秒' },
  // Of bosses: they lift their arms, and strike the ground
  { ...special, ...self, id: 14010, name: '蓄势', action: [ATTACK, 1500, 0, 3], selfEffect: [], skillImg: 'plum-quake', desc: '蓄势待发' },
  { ...special, ...self, id: 14011, name: '震怒', action: [ATTACK, 360, 3], selfEffect: [feet(QUAKE)], hitEffect: [blow], skillImg: 'plum-quake', desc: '重击身周的地面' },
  { ...special, id: 15001, name: '图鉴摄魂', pos: 9, skillImg: 'plum-ghost', cd: 10000, targetRule: TARGET, distance: 6, mainAttrScope: 'T3', needTarget: 1, hitEffect: [feet(SUMMON)], desc: '摄取重伤稀有首领的魂魄，炼化为图鉴' },
];

/** Taught by books. */
const BOOKS: Readonly<Record<number, string>> = { 10040: '270101', 11040: '270201', 13080: '270301' };

/**
 * Gives the link for a skill that is not yet known; levelsOf asks for it on the first level only.
 * The three ids come first because these skills have no needLv: after the test for it they would
 * get no link at all.
 */
function howToLearn({ id, needLv }: Skill) {
  if (id === 15001) return { link: '在图鉴中领悟，前往图鉴', linkPars: ['show', 'TuJianDlg'] };
  if (id === 14001) return { link: '集齐十二星座领悟，前往角色', linkPars: ['show', 'RoleDlg', '1'] };
  if (id === 14002) return { link: '集齐武圣装备领悟，前往角色', linkPars: ['show', 'RoleDlg', '3'] };
  // The usual attacks and the lent skills end here. Without this, their text would begin with an
  // undefined level.
  if (!needLv) return {};
  // Who knows its first level reads it, too.
  if (BOOKS[id]) return { link: '研读技能书可领悟与升级，前往商店', linkPars: ['show', 'ShopDlg', '0'] };
  // What is left has a needLv and no book: 烈焰斩 gets 2级领悟 and is sent to practise.
  return { link: `${needLv}级领悟，多用可升级，前往练级`, linkPars: ['monster', '2001'] };
}

/**
 * What it takes to go from lv to the next. Skills with a book take one book each time; the others
 * take practice, 300 at level 1 and 1200 at level 4, or 3000 for the whole way to level 5. The
 * names of costs and their values are parallel arrays.
 */
const costOf = (id: number, lv: number) =>
  BOOKS[id]
    ? { lvUpCost: ['spendItem'], lvUpCostPars: [[BOOKS[id], 1]] }
    : { lvUpCost: ['spendShuLianDu'], lvUpCostPars: [[300 * lv]] };

/** Each level is ready a little sooner, and takes longer to outgrow. */
function levelsOf({ maxLv = HIGHEST, cd, sound, desc, ...skill }: Skill): TableProgram['rows'] {
  // Five for the skills of a job, 1 for the special ones, and 2 for 武圣, which sets it after
  // spreading special.
  const highest = Number(maxLv);
  return Array.from({ length: highest }, (_, i) => {
    // 烈焰斩 has 1.75, so it shows 175% at level 1, 201% at level 2 and 280% at level 5. The text
    // below leaves it out where POWERS has 0 or no entry, although powerOf takes a missing entry
    // as 1.
    const power = Math.round(100 * powerOf(skill.id, i + 1));
    // The last level has nothing to grow into. Special skills are kept out by their vocation, so
    // the first level of 武圣 has no cost although there is a second. The usual attacks do grow,
    // from 100% to 160%.
    const canGrow = i + 1 < highest && skill.vocation !== special.vocation;
    // The skill is spread first, so that the values worked out for this level replace its own.
    // Level 3 of 10010 has the key 10010003. Each level takes 5% of the first cd off: 5000 becomes
    // 4000 at level 5, and 0 stays 0. A desc that is an array holds one text per level, without
    // the power, so it needs as many entries as maxLv. A skill without a sound gets null, not a
    // pair of nothing.
    return {
      ...skill,
      key: `${skill.id}00${i + 1}`,
      lv: i + 1,
      maxLv: highest,
      desc: Array.isArray(desc) ? desc[i] : `${desc}${POWERS[skill.id] ? `，威力${power}%` : ''}`,
      cd: Math.round(Number(cd) * (1 - 0.05 * i)),
      sound: sound ? [sound, sound] : null,
      type: 0,
      pCD: 850,
      waitPCD: 1,
      ...(canGrow ? costOf(skill.id, i + 1) : {}),
      ...(i === 0 ? howToLearn(skill) : {}),
    };
  });
}

/**
 * The levels of a skill stand together, lowest first, in the order of SKILLS. Where a type names
 * two separators, the outer one comes first: effects are parted by semicolons and their numbers by
 * commas. A new field in SKILLS needs its column here.
 */
export default {
  columns: {
    key: 'string',
    id: 'string',
    lv: 'number',
    maxLv: 'number',
    name: 'string',
    skillImg: 'string',
    vocation: 'number',
    type: 'number',
    pos: 'number',
    needLv: 'number',
    proIndex: 'array;',
    otherSkill: 'number',
    cd: 'number',
    pCD: 'number',
    waitPCD: 'number',
    targetRule: 'number',
    needTarget: 'number',
    distance: 'number',
    isEnterAutoAttack: 'number',
    breakSkill: 'number',
    releaseRule: 'number',
    mainAttrScope: 'string',
    mainAttrScopePars: 'array;,',
    action: 'numbers;',
    selfEffect: 'numbers;,',
    hitEffect: 'numbers;,',
    sound: 'array;',
    lvUpCost: 'array;',
    lvUpCostPars: 'array;,',
    link: 'string',
    linkPars: 'array;',
    openDay: 'number',
    desc: 'string',
    desc1: 'string',
    desc2: 'string',
    desc3: 'string',
    desctxt1: 'string',
    desctxt2: 'array;',
  },
  rows: SKILLS.flatMap(levelsOf),
} satisfies TableProgram;
