/** Names of the skill types 0 to 3. */
export const SKILL_TYPE_DESC: readonly string[] = ['主动技能', '被动技能', '连击技能', '大招'];

/** The basic attack of each job. */
export const DEFAULT_SKILL: readonly string[] = ['10000', '11000', '12000'];

export const SKILL_XINGCHENGBIAN = 14001;
export const SKILL_WUSHENG = 14002;
export const SKILL_GUOGUANZHANJIANG = 14003;
/** Captures souls for the card collection. */
export const SKILL_TUJIANSHEHUN = 15001;
