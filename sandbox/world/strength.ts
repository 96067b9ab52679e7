/** How strong a character is. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { row, rows } from '../tables';
import { share, USUAL_CRITS } from './blows';
import { guildOf, placeOf } from './Guild';
import type { Role } from './Role';

const ATTACKS = ['pAttackValue', 'mAttackValue', 'dAttackValue'];
const EXPERIENCE = 'expRate';

/**
 * What each attribute of the tables raises: its least and its highest value, where it has both. Rates are shares: ".02" is
 * two per cent.
 */
const raises: Readonly<Record<string, readonly NET_ATT[]>> = {
  hpValue: [NET_ATT.net_maxhp],
  mpValue: [NET_ATT.net_maxmp],
  pAttackValue: [NET_ATT.minPAttack, NET_ATT.maxPAttack],
  mAttackValue: [NET_ATT.minMAttack, NET_ATT.maxMAttack],
  dAttackValue: [NET_ATT.minDAttack, NET_ATT.maxDAttack],
  pDefenseValue: [NET_ATT.attr_MinDef, NET_ATT.attr_MaxDef],
  mDefenseValue: [NET_ATT.minMDefense, NET_ATT.maxMDefense],
  mingZhongValue: [NET_ATT.attr_Hit],
  shanBiValue: [NET_ATT.attr_Dodge],
  renXingValue: [NET_ATT.attr_renxing],
  xingYunValue: [NET_ATT.attr_Lucky],
  youMingAttackValue: [NET_ATT.youMingAttack],
  youMingDefenseValue: [NET_ATT.youMingDefense],
  hpRecoveryValue: [NET_ATT.attr_Recover],
  mpRecoveryValue: [NET_ATT.attrMp_Recover],
  mpJianShangLimitValue: [NET_ATT.mpJianShangLimit],
  mpJianShangRateValue: [NET_ATT.mpJianShangRate],
  baoJiShangHaiValue: [NET_ATT.attr_BS],
  baoJiShangHaiRate: [NET_ATT.attr_BSP],
  baoJiRate: [NET_ATT.attr_BJ],
  kangBaoJi: [NET_ATT.attr_DefBJ],
  biShaRate: [NET_ATT.shuangBei],
  beiGongRate: [NET_ATT.attr_beigong],
  appendHarmRate: [NET_ATT.attr_DamageAdd],
  reductionHarmRate: [NET_ATT.attr_DamageSub],
  hpRate: [NET_ATT.attr_HpAdd],
  mpRate: [NET_ATT.mpRate],
  attackRate: [NET_ATT.attr_AtkAdd],
  defenseRate: [NET_ATT.attr_DefAdd],
};
/** Of what some are shares. */
const wholes: Readonly<Record<string, readonly string[]>> = {
  hpRate: ['hpValue'],
  mpRate: ['mpValue'],
  attackRate: ATTACKS,
  defenseRate: ['pDefenseValue', 'mDefenseValue'],
};
/** By job, beyond all others: whoever has to stand beside his foes bears more. */
const BODIES: readonly Readonly<Record<string, number>>[] = [{ hpRate: 1.1, defenseRate: 1.1 }];
/** What raises a rate by less and less: its most. */
const ripens: Readonly<Record<string, readonly [rate: string, most: number]>> = {
  baoJiValue: ['baoJiRate', 0.16],
  renXingValue: ['kangBaoJi', 0.08],
};

/** Attributes and their values, as tables list them; parts for each job stand between "#". */
export type Gift = readonly [
  names: readonly string[] | null | undefined,
  values: readonly string[] | null | undefined,
];

const givers: ((role: Role) => Iterable<Gift>)[] = [];

/** What a feature adds, said once in its file under `game/`: `strengthenBy((role) => [[row.magics, row.magicsPars]])`. */
export const strengthenBy = (giver: (role: Role) => Iterable<Gift>): void => void givers.push(giver);

const uplifts = new Map<string, Gift>();
/** What a buff adds for as long as it lasts. */
export const strengthenWhile = (buff: string, gift: Gift): void => void uplifts.set(buff, gift);
export const uplifted = (buff: string): boolean => uplifts.has(buff);
givers.push((role) => [...uplifts].flatMap(([buff, gift]) => (role.bears(buff) ? [gift] : [])));

/** The level of the guild, and what the player has learned there. */
function giftsOfGuild(role: Role): Gift[] {
  const guild = guildOf(role);
  if (!guild) return [];
  const learned = [...placeOf(role).skills].map(([id, lv]) => row('FamilySkillCfg', `${id}_${lv}`));
  return [row('FamilyUpLv', String(guild.lv)), ...learned].map((gift): Gift => {
    return [gift?.magicAttrs, gift?.magicAttrsPars];
  });
}

/** `insight`: by how much more it learns from what it kills, as a share; no record holds it. */
export function strengthOf(role: Role): { attributes: Map<NET_ATT, number>; insight: number } {
  const { main, items, growth } = role;
  const { lv, vocation } = main;
  const attack = ATTACKS[vocation]!;
  const sums = new Map<string, readonly [least: number, highest: number]>();
  const sumOf = (name: string) => sums.get(name) ?? ([0, 0] as const);
  const add = (name: string, least: number, highest = least) => {
    const [low, high] = sumOf(name);
    sums.set(name, [low + least, high + highest]);
  };
  const addAll = ([names, values]: Gift, times = 1) =>
    names?.forEach((name, i) => {
      const parts = values![i]!.split('#');
      const [least, highest = least] = (parts[vocation] ?? parts[0]!).split(',').map(Number);
      add(name === 'publicAttackValue' ? attack : name, least! * times, highest! * times);
    });

  add('hpValue', 840 + 100 * lv);
  add('mpValue', 480 + 20 * lv);
  add(attack, 15 + 5 * lv, 30 + 10 * lv);
  add('pDefenseValue', 2 * lv, 4 * lv);
  add('mDefenseValue', 2 * lv, 4 * lv);
  add('baoJiRate', USUAL_CRITS);

  for (const { id } of items.worn()) {
    const equipment = row('EquipsData', id);
    for (let i = 0; equipment?.[`mainAttr_${i}`]; i++) {
      addAll([[equipment[`mainAttr_${i}`]!], [equipment[`mainAttr_${i}Pars`]!.join()]]);
    }
  }
  for (const { strValue: id } of [...main.shizhuangs, ...main.chengHao]) {
    const level = growth.yichuStrength.find(({ strValue }) => strValue === id)?.intValue;
    const step = rows('FashionQiangHuaData').find((one) => one.id === id && one.level === level);
    const [fashion, title] = [row('FashionData', id), row('TitleData', id)];
    addAll([
      step?.magicAttr ?? fashion?.magicAttr ?? title?.magic,
      step?.magicAttrPar ?? fashion?.magicAttrPars ?? title?.magicPars,
    ]);
    for (const skill of fashion?.skillAttrPars ?? []) {
      const { mainAttr, mainAttrPars, maxCount } = row('FakeSkillData', skill)!;
      addAll([mainAttr, mainAttrPars], Math.min(level ?? 0, maxCount));
    }
  }
  for (const give of [giftsOfGuild, ...givers]) for (const gift of give(role)) addAll(gift);

  for (const [name, [rate, most]] of Object.entries(ripens)) add(rate, most * share(sumOf(name)[0]));
  for (const [rate, parts] of Object.entries(wholes)) {
    const times = (1 + sumOf(rate)[0]) * (BODIES[vocation]?.[rate] ?? 1);
    for (const part of parts) {
      const [low, high] = sumOf(part);
      sums.set(part, [Math.round(low * times), Math.round(high * times)]);
    }
  }
  const attributes = new Map(
    Object.entries(raises).flatMap(([name, ids]) =>
      ids.map((id, i) => [id, Number(sumOf(name)[i]!.toFixed(4))] as const),
    ),
  );
  const [low, high] = sumOf(attack);
  // Clients read the power of whoever is no warrior there.
  if (vocation > 0) attributes.set(NET_ATT.minMAttack, low).set(NET_ATT.maxMAttack, high);
  attributes.set(NET_ATT.attr_MinAtk, low).set(NET_ATT.attr_MaxAtk, high);
  return { attributes, insight: sumOf(EXPERIENCE)[0] };
}
