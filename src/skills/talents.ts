import type { RowOf } from '../data/config/rows';

/** From which level of the skill on each talent works. */
export const TALENT_LEVELS = [4, 5, 6] as const;

/** Those that the skill has, with their places. */
export const talentsOf = ({ desc1, desc2, desc3 }: RowOf<'SkillData'>) =>
  [desc1, desc2, desc3].flatMap((text: string, at) => (text ? [{ text, at }] : []));
