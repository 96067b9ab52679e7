import type { Numbers, Pairs, Texts } from './cells';

export interface WorldRows {
  MapData: {
    id: string;
    name: string;
    resId: string;
    index: number | null;
    iscross: number | null;
    isSpecial: number | null;
    isAuto: number | null;
    canfly: number | null;
    canFlyIn: number | null;
    canFlyOut: number | null;
    nohangup: number | null;
    useFamilyFu: number | null;
    checkPick: number | null;
    pkmodes: Numbers;
    shield: Numbers;
    transferId: string;
    npcId: string;
    bgsound: string;
    enterWord: string;
    /** The window that follows what happens on the map. */
    trackId: string;
    /** As in the lists of bosses. */
    checkShowjzboss: Numbers;
    /** Kinds of wild bosses that live there. */
    monsterTypes: Numbers;
    hangupPoints: number[][] | null;
    allMapHangup: number | null;
  };
  MapPublicData: {
    id: string;
    /** 1: one rule is enough. */
    andOr: number | null;
    mapIntoRules: Texts;
    mapIntoRulesPars: Texts;
    text1: string;
    text2: string;
    /** "item,count" that a visit costs. */
    intoCostMagicAttrPars: Texts;
    aiconditionMagicList: Texts;
    aiconditionMagicPars: Texts;
    aitxt: string;
  };
  /** Passages, by the cell in which they stand. */
  MapTransferData: {
    id: string;
    mapId: string;
    currX: number;
    currY: number;
    targetId: string;
    /** -1 leaves the map, 0 uses the passage, 5 enters the target. */
    type: number | null;
  };
  MapEffectsData: {
    mapId: string;
    /** The cell. */
    effPos: Texts;
    effectId: number;
  };
  /** By "map_area": what happens on entering and on leaving it, and with which parameter. */
  MapAreaEventsData: {
    enterPro: string;
    enterPars: string;
    validEventPro: string;
    validEventPars: string;
    exitPro: string;
    exitPars: string;
    invalidEventPro: string;
    invalidEventPars: string;
  };
  /** How the dead come back to life. */
  MapReLivesData: {
    map: string;
    /** 0 where they lie, 1 at the map's safe place, 2 in the city. */
    rules: Texts;
    /** For each rule: milliseconds before one may choose it, and after which it happens by itself. */
    rulePars: Pairs;
  };
  MapMiniData: {
    id: string;
    mapId: string;
    monsterId: string;
    pos: number[][] | null;
    refreshmonsterId: string;
    bossNameGray: number | null;
  };
  NpcData: {
    id: string;
    name: string;
    title: string;
    mapId: string;
    initX: number;
    initY: number;
    dir: number | null;
    resId: number;
    transferId: string;
    npcShowRule: string;
    npcShowRulePar: string;
    showNameOnMap: number | null;
    /** As the world map names him. */
    mapDisplay: string;
  };
  MonsterData: {
    id: string;
    name: string;
    nameColor: string;
    title: string;
    mapId: string;
    mainType: number;
    subType: number;
    resId: number;
    profession: number | null;
    weaponId: number | null;
    /** Lower and upper half. */
    mountRes: Numbers;
    lv: number;
    quality: number;
    maxHp: number;
    needMouse: number | null;
    leftTimeStr: string;
    mapPoints: Pairs;
    mapPointsicon: string;
    referId: Texts;
    referPoints: number[][] | null;
    dropRule: number | null;
    rewards: Pairs;
    isshehun: number | null;
    might: number | null;
  };
  CollectData: {
    id: string;
    name: string;
    mapId: string;
    mainType: number;
    subType: number;
    resId: number;
    resId2: number | null;
    /** The first in milliseconds. */
    chantTime: Texts;
    /** 1: a hit breaks it off. */
    collectionStop: number | null;
    mapPoints: Pairs;
    mapPointsicon: string;
    referId: Texts;
  };
  TrapData: {
    id: string;
    onAddEffect: number | null;
    bottomEffect: number | null;
    bottomEffectLoop: number | null;
    /** 1: it covers a strip of cells. */
    disType: number | null;
    /** The third entry is the strip's length and width. */
    mainAttrScopePars: number[][] | null;
  };
  // Of these the other columns belong to the features.
  NpcFunParData: { npcid: string; [column: string]: any };
  ActivityData: {
    id: string;
    name: string;
    isHide: number | null;
    /** As players read it. */
    openTime: string;
    /** The level, and how often the player must have been reborn. */
    enterlv: Numbers;
    desc: string;
    /** A link command. */
    npcId: Texts;
    fbInfoPanelItems: Texts;
    /** From when until when; after the day and a comma, where `openType` counts days. */
    timeRange: Texts;
    /** 0: every day, 1 and 5: on a day of the week, 2: on a day since the server opened. */
    openType: number | null;
    openCount: number | null;
    activeDay: number | null;
    closeOpenDay: number | null;
    [column: string]: any;
  };
}
