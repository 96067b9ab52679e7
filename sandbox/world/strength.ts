/** How strong a character is. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { row, rows } from '../tables';
import { guildOf, placeOf } from './Guild';
import type { Role } from './Role';

/**
 * What an attribute of the tables raises: its least and its highest value, where it has both. The rate of critical strikes
 * stays out: the login record has no room for fractions.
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
};
/** What the role keeps to itself. */
const edges: Readonly<Record<string, keyof Role['edge']>> = {
  baoJiValue: 'keenness',
  baoJiShangHaiValue: 'fierceness',
};
const ATTACKS = ['pAttackValue', 'mAttackValue', 'dAttackValue'];

/** Shares of the whole: ".02" is two per cent more. */
const increases: Readonly<Record<string, readonly NET_ATT[]>> = {
  hpRate: [NET_ATT.net_maxhp],
  mpRate: [NET_ATT.net_maxmp],
  attackRate: ATTACKS.flatMap((attack) => raises[attack]!),
  defenseRate: [NET_ATT.attr_MinDef, NET_ATT.attr_MaxDef, NET_ATT.minMDefense, NET_ATT.maxMDefense],
};

/** Attributes and their values, as tables list them; parts for each job stand between "#". */
export type Gift = readonly [
  names: readonly string[] | null | undefined,
  values: readonly string[] | null | undefined,
];

const givers: ((role: Role) => Iterable<Gift>)[] = [];

/** What a feature adds, said once in its file under `game/`: `strengthenBy((role) => [[row.magics, row.magicsPars]])`. */
export const strengthenBy = (giver: (role: Role) => Iterable<Gift>): void => void givers.push(giver);

/** The level of the guild, and what the player has learned there. */
function giftsOfGuild(role: Role): Gift[] {
  const guild = guildOf(role);
  if (!guild) return [];
  const learned = [...placeOf(role).skills].map(([id, lv]) => row('FamilySkillCfg', `${id}_${lv}`));
  return [row('FamilyUpLv', String(guild.lv)), ...learned].map((gift): Gift => {
    return [gift?.magicAttrs, gift?.magicAttrsPars];
  });
}

export function strengthOf(role: Role): { attributes: Map<NET_ATT, number>; edge: Role['edge'] } {
  const { main, items, growth } = role;
  const { lv, vocation } = main;
  const attack = ATTACKS[vocation]!;
  const sums = new Map<NET_ATT, number>();
  const rates = new Map<NET_ATT, number>();
  const edge = { keenness: 0, fierceness: 0 };
  const add = (name: string, least: number, highest = least) => {
    if (edges[name]) edge[edges[name]] += least;
    for (const id of increases[name] ?? []) rates.set(id, (rates.get(id) ?? 0) + least);
    const [low, high] = raises[name] ?? [];
    if (low !== undefined) sums.set(low, (sums.get(low) ?? 0) + least);
    if (high !== undefined) sums.set(high, (sums.get(high) ?? 0) + highest);
  };
  const addAll = ([names, values]: Gift) =>
    names?.forEach((name, i) => {
      const parts = values![i]!.split('#');
      const [least, highest] = (parts[vocation] ?? parts[0]!).split(',').map(Number);
      add(name === 'publicAttackValue' ? attack : name, least!, highest);
    });

  for (const name of Object.keys(raises)) add(name, 0);
  add('hpValue', 840 + 100 * lv);
  add('mpValue', 480 + 20 * lv);
  add(attack, 15 + 5 * lv, 30 + 10 * lv);
  add('pDefenseValue', 2 * lv, 4 * lv);
  add('mDefenseValue', 2 * lv, 4 * lv);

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
  }
  for (const give of [giftsOfGuild, ...givers]) for (const gift of give(role)) addAll(gift);
  for (const [id, rate] of rates) sums.set(id, Math.round(sums.get(id)! * (1 + rate)));
  const [low, high] = raises[attack] as [NET_ATT, NET_ATT];
  // Clients read the power of whoever is no warrior there.
  if (vocation > 0) sums.set(NET_ATT.minMAttack, sums.get(low)!).set(NET_ATT.maxMAttack, sums.get(high)!);
  sums.set(NET_ATT.attr_MinAtk, sums.get(low)!).set(NET_ATT.attr_MaxAtk, sums.get(high)!);
  return { attributes: sums, edge };
}
