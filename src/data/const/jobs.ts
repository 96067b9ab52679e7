import { NET_ATT } from '../attr/NetAtt';

/** Job names by job: warrior, mage, taoist. */
export const VOCATION_STR: readonly string[] = ['战士', '法师', '道士'];

/** Attribute of the highest attack, by job. */
export const JOB_ATTACK = [NET_ATT.maxPAttack, NET_ATT.maxMAttack, NET_ATT.maxDAttack] as const;

/** Key of the attack value in the attribute tables, by job. */
export const Magic_Attack_IDS: readonly string[] = ['pAttackValue', 'mAttackValue', 'dAttackValue'];

export const Const = {
  /** Body of a character without clothes. */
  DEFAULT_NONE_CLOTH_BOY: 1101,
  DEFAULT_NONE_CLOTH_GIRL: 1001,
  /** Below this level the main task runs by itself. */
  AUTO_TASK_LV: 120,
  /** Up to this level, standing idle for a minute starts the main task. */
  STAND_AUTO_TASK_LV: 100,
} as const;
