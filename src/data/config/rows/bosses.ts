import type { Numbers, Pairs, Texts } from './cells';

/** Day since the server opened, player's level and level of his spirit from which on the row is shown. */
interface Shown {
  checkShowjzboss: Numbers;
}

export interface BossRows {
  /** A boss at his place. */
  TJBossData: {
    id: string;
    groupId: number;
    mapId: string;
    /** 0: lists show it. */
    isShow: number | null;
    /** As `travel` reads it. */
    transfer: string;
    /** Minutes after which he is back; the second from some day on. */
    openTime: number | null;
    openTime2: number | null;
    /** The monster; of some groups one for each level of the map, with commas. */
    monConfig: string;
    index: number | null;
    lv: number | null;
    openLv: number | null;
  };
  /** Bosses of one name, or those of a map. */
  BossgroupData: Shown & {
    id: number;
    bossName: string;
    bosslv: number | null;
    /** The list that shows it. */
    tabType: number;
    headText: string;
    headText1: string;
    rewardItem: Texts;
    mapId: string;
  };
  /** Tabs within a list. */
  XiyouBossShowData: Shown & { id: number; tabType: number | null; subType: number; subName: string };
  YWbossData: Shown & {
    id: number;
    /** 1: listed. */
    amenu: number | null;
    bosstype: number;
    nameurl: string;
    level: string;
    monsterIds: Texts;
  };
  FuLiBossData: {
    mapId: string;
    id: number;
    openDay: number | null;
    monsterIds: string;
    bossId: string;
    reward: Pairs;
    /** Minutes. */
    reliveTime: number;
  };
  FamilyBossRewardCfg: { key: string; maplv: number; reward: Texts };
  /** What a throw of the die costs, by its number on the day: the usual one, and the one of a chosen point. */
  BaoShiShiZiXiaoHaoData: { count: number; money1: number | null; money2: number | null };
  /** A turn of the wheel costs ingots or diamonds. */
  BaoShiZhuanPanData: { count: string; money: number | null; gold: number | null };
  /** A floor of the vault: either the things or the diamonds open it. */
  TianGuanData: { index: number; mapId: string; consumeItems: Texts; consumeGold: number };
  HaidaoData: { id: number; name: string; monsterIds: Texts; desc: string; loot: Pairs };
}
