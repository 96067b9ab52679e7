/** Only the columns that finders and shared services read are named; the others belong to the features. */
export interface GuildRows {
  FamilySkillCfg: { id: number; lv: number; [column: string]: any };
}
