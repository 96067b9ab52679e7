/** Finders for guilds. */
import { DataFileName } from '../DataFileName';
import { all, byKey, largest, last, rows, sorted, type Value } from './select';

export function getFamilyBossRewardByLevel(level: Value) {
  return byKey(DataFileName.FamilyBossRewardCfg, level);
}

export function getFamilyUpLvByLv(lv: Value) {
  return byKey(DataFileName.FamilyUpLv, lv);
}

export function getGuildPurviewDataByLv(lv: Value) {
  return byKey(DataFileName.GuildPurviewData, lv);
}

export function getGameFamilydonations() {
  // Hands out the shared rows in file order; callers should copy the list before they reorder it.
  return all(DataFileName.Familydonateitem);
}

export function getAllHangHuiActive() {
  return all(DataFileName.FamilyActiveCfg);
}

/** One row for each skill. */
export function getFamilyAllSkill() {
  // The row at level 0 stands for its skill, so a skill without such a row is left out.
  return sorted(rows(DataFileName.FamilySkillCfg, { lv: 0 }), 'id');
}

export function getFamilySkillByIdAndLv(id: Value, lv: Value) {
  return last(DataFileName.FamilySkillCfg, { id, lv });
}

export function getFamilySkillMaxLv(id: Value): number {
  // 0 can mean an unknown skill as well as one that has only its row at level 0.
  return largest(rows(DataFileName.FamilySkillCfg, { id }), 'lv');
}
