/*
 * Gives each guild level its member limit, computed as in FamilyUpLv, and twice the level as
 * skilllv.
 */
import type { TableProgram } from '../tables';
import { GUILD_LEVELS, mostMembers } from './FamilyUpLv';

export default {
  columns: { lv: 'number', maxCount: 'number', skilllv: 'number' },
  rows: GUILD_LEVELS.map((lv) => ({ lv, maxCount: mostMembers(lv), skilllv: 2 * lv })),
} satisfies TableProgram;
