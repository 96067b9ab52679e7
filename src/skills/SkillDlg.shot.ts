/**
 * A null default and two constants, 1 and 2, for importers.
 */
export default null;
export const quickSkills = 1;
export const quickItems = 2;
