/*
 * Holds two tables keyed by attribute id: how a gain is announced as floating text, and which
 * attributes remain texts. The second one also yields the type `TextAtt`, from which `AttValue` in
 * NetData decides that such an attribute holds a string. An entry added there therefore changes
 * the run-time lookup and the compile-time type together.
 */
import { NET_ATT } from './NetAtt';

/** How a gain of an attribute is shown as a floating text. */
interface GainText {
  /** Row of `ItemAttData` that gives name and colour; lower bounds have none. */
  readonly key?: string;
  /** 1 plain amount, 2 rate (a fraction, shown in per cent), 3 upper bound of a range, 4 lower bound, never shown alone. */
  readonly value_type: 1 | 2 | 3 | 4;
  /** The lower bound that belongs to an upper one. */
  readonly otherKey?: NET_ATT;
}

/**
 * Ranges take two entries that must be kept in step: the upper bound has type 3 and names its
 * lower bound in `otherKey`, and the lower bound has its own entry of type 4. For example
 * `maxPAttack` points to `minPAttack`, which has no `key` of its own. An id without an entry reads
 * as undefined, so a lookup needs a check. `MagicManager` keeps its own list of hidden attributes,
 * and some keys used here, such as `mDefenseValue`, are on it: it gives an empty text for them.
 */
const need_tips_attr: Readonly<Record<number, GainText | undefined>> = {
  [NET_ATT.net_maxhp]: { key: 'hpValue', value_type: 1 },
  [NET_ATT.net_maxmp]: { key: 'mpValue', value_type: 1 },
  [NET_ATT.maxPAttack]: { key: 'pAttackValue', value_type: 3, otherKey: NET_ATT.minPAttack },
  [NET_ATT.maxMAttack]: { key: 'mAttackValue', value_type: 3, otherKey: NET_ATT.minMAttack },
  [NET_ATT.maxDAttack]: { key: 'dAttackValue', value_type: 3, otherKey: NET_ATT.minDAttack },
  [NET_ATT.attr_MaxDef]: { key: 'pDefenseValue', value_type: 3, otherKey: NET_ATT.attr_MinDef },
  [NET_ATT.maxMDefense]: { key: 'mDefenseValue', value_type: 3, otherKey: NET_ATT.minMDefense },
  [NET_ATT.minPAttack]: { value_type: 4 },
  [NET_ATT.minMAttack]: { value_type: 4 },
  [NET_ATT.minDAttack]: { value_type: 4 },
  [NET_ATT.attr_MinDef]: { value_type: 4 },
  [NET_ATT.minMDefense]: { value_type: 4 },
  [NET_ATT.attr_Hit]: { key: 'mingZhong', value_type: 1 },
  [NET_ATT.attr_Dodge]: { key: 'shanBi', value_type: 1 },
  [NET_ATT.attr_Recover]: { key: 'hpRecoveryValue', value_type: 1 },
  [NET_ATT.attr_BJ]: { key: 'baoJiRate', value_type: 2 },
  [NET_ATT.attr_BS]: { key: 'baoJiShangHaiValue', value_type: 1 },
  [NET_ATT.attr_BSP]: { key: 'baoJiShangHaiRate', value_type: 2 },
  [NET_ATT.attr_DefBJ]: { key: 'kangBaoJi', value_type: 2 },
  [NET_ATT.attr_renxing]: { key: 'renXingValue', value_type: 1 },
  [NET_ATT.attr_AtkSpeed]: { key: 'attackSpeedRate', value_type: 2 },
  [NET_ATT.net_speed]: { key: 'moveSpeedValue', value_type: 2 },
  [NET_ATT.attr_HolyDamage]: { key: 'shenShengValue', value_type: 1 },
  [NET_ATT.attr_AtkAdd]: { key: 'attackRate', value_type: 2 },
  [NET_ATT.attr_HpAdd]: { key: 'hpRate', value_type: 2 },
  [NET_ATT.attr_DefAdd]: { key: 'defenseRate', value_type: 2 },
  [NET_ATT.attr_DamageAdd]: { key: 'appendHarmRate', value_type: 2 },
  [NET_ATT.attr_DamageSub]: { key: 'reductionHarmRate', value_type: 2 },
  [NET_ATT.attr_beigong]: { key: 'beiGongRate', value_type: 2 },
  [NET_ATT.zsZengShang]: { key: 'zsZengShang', value_type: 2 },
  [NET_ATT.fsZengShang]: { key: 'fsZengShangRate', value_type: 2 },
  [NET_ATT.dsZengShang]: { key: 'dsZengShangRate', value_type: 2 },
  [NET_ATT.zsJianShang]: { key: 'zsJianShang', value_type: 2 },
  [NET_ATT.fsJianShang]: { key: 'fsJianShangRate', value_type: 2 },
  [NET_ATT.dsJianShang]: { key: 'dsJianShangRate', value_type: 2 },
  [NET_ATT.youMingAttack]: { key: 'youMingAttackValue', value_type: 1 },
  [NET_ATT.youMingDefense]: { key: 'youMingDefenseValue', value_type: 1 },
};

/** Identifiers and names: they stay texts, every other attribute of an update becomes a number. */
const AttNotNeed2Str = {
  [NET_ATT.net_name]: 1,
  [NET_ATT.net_id]: 1,
  [NET_ATT.net_template_id]: 1,
  [NET_ATT.net_teamid]: 1,
  [NET_ATT.net_group]: 1,
  [NET_ATT.net_serverid]: 1,
  [NET_ATT.net_team_name]: 1,
  [NET_ATT.net_guild_id]: 1,
  [NET_ATT.net_guild_name]: 1,
  [NET_ATT.net_fashion_cloth]: 1,
  [NET_ATT.net_fashion_weapon]: 1,
  [NET_ATT.net_fashion_wing]: 1,
  [NET_ATT.net_fashion_foot]: 1,
  [NET_ATT.attr_sixtower_kill]: 1,
  [NET_ATT.attr_kf_lm_id]: 1,
  [NET_ATT.attr_hutidun_fashion]: 1,
  [NET_ATT.attr_fourinOne_huanhua]: 1,
  [NET_ATT.net_map_title]: 1,
} as const;
/**
 * This works only while the table above keeps its literal keys. Were it annotated as a record over
 * `number`, this type would be `number`, and `AttValue` would make every attribute with a literal
 * id a string.
 */
export type TextAtt = keyof typeof AttNotNeed2Str;

/**
 * The text table is widened here so that it can be asked with an id known only at run time; an id
 * that is not listed gives undefined. The literal keys stay available to `TextAtt`, which is taken
 * from the constant itself.
 */
export const NetAttConst = {
  AttNotNeed2Str: AttNotNeed2Str as Readonly<Record<number, 1 | undefined>>,
  need_tips_attr,
};
