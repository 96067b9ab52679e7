/** The attributes of the character window, in its order. */
import { MagicManager } from '../data/attr/MagicManager';
import { NET_ATT } from '../data/attr/NetAtt';
import { GlobalData } from '../data/player/GlobalData';
import type { PlayerAttribute } from '../net/proto/messages';

/**
 * Names of NET_ATT members, so a misspelt own attribute in the tables below fails to compile. The
 * field names for another player are plain strings and get no such check.
 */
type Own = keyof typeof NET_ATT;
/** The attribute's id in the tables, the player's own value, that of another player's record, and how it is written. */
type Row = readonly [
  key: string,
  own: Own | readonly [Own, Own],
  other: string,
  how?: 'rate' | 'range' | 'part',
];

/**
 * The third column may hold two field names parted by a space, which attributeLines splits, so
 * 'range' and 'part' rows need two names on both sides. The order must be kept between them: the
 * first is written before the sign, the second after it.
 */
const base: readonly Row[] = [
  ['hpValue', 'net_maxhp', 'curHp'],
  ['mpValue', ['net_mp', 'net_maxmp'], 'curMp net_maxmp', 'part'],
  ['pAttackValue', ['minPAttack', 'maxPAttack'], 'minPAttack maxPAttack', 'range'],
  ['mAttackValue', ['minMAttack', 'maxMAttack'], 'minMAttack maxMAttack', 'range'],
  ['dAttackValue', ['minDAttack', 'maxDAttack'], 'minDAttack maxDAttack', 'range'],
  ['pDefenseValue', ['attr_MinDef', 'attr_MaxDef'], 'minPDefence maxPDefence', 'range'],
  ['qieGeDamage', 'attr_qieGeDamage', 'qieGeDamage'],
  ['reductionBossHarmValue', 'attr_reductionBossHarmValue', 'reductionBossHarmValue'],
  ['pkValue', 'net_pkvalue', 'pkValue'],
];

/**
 * These rows follow the base ones and are not filtered by job. A row added here also raises
 * ATTRIBUTES by one.
 */
const special: readonly Row[] = [
  ['mingZhong', 'attr_Hit', 'mingZhong'],
  ['shanBi', 'attr_Dodge', 'shanBi'],
  ['hpRecoveryValue', 'attr_Recover', 'hpRecovery'],
  ['mpRecoveryValue', 'attrMp_Recover', 'mpRecovery'],
  ['mpJianShangLimitValue', 'mpJianShangLimit', 'mpJianShangLimit', 'rate'],
  ['mpJianShangRateValue', 'mpJianShangRate', 'mpJianShangRate'],
  ['baoJiRate', 'attr_BJ', 'baoJi', 'rate'],
  ['baoJiShangHaiValue', 'attr_BS', 'baoJiShangHai'],
  ['baoJiShangHaiRate', 'attr_BSP', 'baoShangJiaCheng', 'rate'],
  ['kangBaoJi', 'attr_DefBJ', 'kangBaoJi', 'rate'],
  ['renXingValue', 'attr_renxing', 'renXing'],
  ['reductionBossHarmRate', 'attr_reductionBossHarmRate', 'reductionBossHarmRate', 'rate'],
  ['kangBossFanTanValue', 'kangBossFanTanValue', 'kangBossFanTan'],
  ['attackRate', 'attr_AtkAdd', 'attack', 'rate'],
  ['hpRate', 'attr_HpAdd', 'hpPlus', 'rate'],
  ['defenseRate', 'attr_DefAdd', 'defense', 'rate'],
  ['attackSpeedRate', 'attr_AtkSpeed', 'attackSpeed', 'rate'],
  ['moveSpeedValue', 'net_speed', 'moveSpeed', 'rate'],
  ['appendHarmRate', 'attr_DamageAdd', 'appendHarmRate', 'rate'],
  ['reductionHarmRate', 'attr_DamageSub', 'reductionHarmRate', 'rate'],
  ['pkZengShangRate', 'attr_pkZengShangRate', 'pkZengShangRate', 'rate'],
  ['pkJianShangRate', 'attr_pkJianShangRate', 'pkJianShangRate', 'rate'],
  ['beiGongRate', 'attr_beigong', 'beiGongLv', 'rate'],
  ['shuangBei', 'shuangBei', 'shuangBei', 'rate'],
  ['youMingAttackValue', 'youMingAttack', 'youMingAttack'],
  ['youMingDefenseValue', 'youMingDefense', 'youMingDefense'],
  ['youMingReductionHarmRate', 'youMingReductionHarmRate', 'youMingReductionHarmRate', 'rate'],
  ['youMingAppendHarmRate', 'youMingAppendHarmRate', 'youMingAppendHarmRate', 'rate'],
  ['youMingBaoJiRate', 'youMingBaoJiRate', 'youMingBaoJiRate', 'rate'],
  ['youMingBaoJiShangHaiValue', 'youMingBaoJiShangHaiValue', 'youMingBaoJiShangHaiValue'],
  ['youMingBaoJiShangHaiRate', 'youMingBaoJiShangHaiRate', 'youMingBaoJiShangHaiRate', 'rate'],
  ['mpRate', 'mpRate', 'mpRate', 'rate'],
  ['youMingAttackRate', 'youMingAttackRate', 'youMingAttackRate', 'rate'],
  ['youMingDefenseRate', 'youMingDefenseRate', 'youMingDefenseRate', 'rate'],
  ['kangShuangBei', 'kangShuangBei', 'kangShuangBei', 'rate'],
  ['kangSanBei', 'kangSanBei', 'kangSanBei', 'rate'],
];

/** How many lines there are: of the three attacks one counts. */
export const ATTRIBUTES = base.length - 2 + special.length;

/**
 * Both texts are ready to show: the name already ends in its colon, and the value carries its
 * percent sign or separator.
 */
export interface AttributeLine {
  readonly name: string;
  readonly value: string;
}

/** Of the player, or of another one. Of the three attacks only that of the job counts. */
export function attributeLines(job: number, other: PlayerAttribute | null): AttributeLine[] {
  const { jobAttIds } = MagicManager;
  // Rows whose key is not in jobAttIds stay, and of those in it just the job's own. With the three
  // attacks listed there, the 9 base rows shrink to 7, which is the "- 2" in ATTRIBUTES. A job
  // without an entry would keep no attack at all.
  const rows = [...base.filter(([key]) => !jobAttIds.includes(key) || jobAttIds[job] === key), ...special];
  return rows.map(([key, own, field, how]) => {
    // Another player's record is read by field name, and a field it lacks counts as 0. For the
    // player himself, flat() turns a single name or a pair into one list.
    const values = other
      ? field.split(' ').map((name) => Number((other as unknown as Record<string, unknown>)[name] ?? 0))
      : [own].flat().map((name) => GlobalData.playerData.getNetNumber(NET_ATT[name as Own]));
    // An attribute that the magic table has no name for shows its key instead.
    return { name: `${MagicManager.getMagicNameById(key) ?? key}：`, value: written(values, how) };
  });
}

/**
 * Rates are cut to six decimals before rounding, because multiplying by 100 can land just below a
 * half: 1.005 gives 100.49999999999999, which becomes 100.5 and then 101%, where rounding at once
 * would give 100%.
 */
function written([value = 0, most = 0]: readonly number[], how: Row[3]): string {
  // A thousandth more or less is how fractions are kept.
  if (how === 'rate') return `${Math.round(Number((value * 100).toFixed(6)))}%`;
  if (how === 'range') return `${value}-${most}`;
  // The values 50 and 200 become "50/200" as a part; a row without a form shows its first number
  // as it is.
  return how === 'part' ? `${value}/${most}` : String(value);
}
