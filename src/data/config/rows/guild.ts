import type { Texts } from './cells';

/** Only the columns that finders and shared services read are named; the others belong to the features. */
export interface GuildRows {
  FamilyConstData: { key: string; value: string };
  /** By the guild's level, as the next one. */
  FamilyData: { lv: number; maxCount: number; skilllv: number };
  FamilyUpLv: {
    lv: number;
    maxCount: number;
    magicAttrs: Texts;
    magicAttrsPars: Texts;
    /** Guild funds for the next level. */
    cost: number;
  };
  /** `list`: ids of the requests that the post may send. */
  FamilyPurviewData: { rank: number; name: string; list: Texts };
  Familydonateitem: { id: number; count: number; contribute: number; everyCount: number; money: number };
  FamilyShopCfg: {
    itemId: string;
    count: number;
    money: number;
    needLv: number;
    everyCount: number | null;
    liftCount: number | null;
    /** "4:9.5": at exactly that guild level, tenths of the price. */
    discount: Texts;
  };
  /** `lv`: the guild's level that it needs; `icon`: a picture with its name. */
  FamilyActiveCfg: { id: number; lv: number | null; icon: string; cmd: Texts };
  FamilySkillCfg: {
    key: string;
    id: number;
    lv: number;
    name: string;
    icon: string;
    nameicon: string;
    magicAttrs: Texts;
    magicAttrsPars: Texts;
    needLv: number;
    costContribute: number | null;
  };
}
