import type { Pairs, Texts } from './cells';

export interface AdviceRows {
  /** What the player can improve. */
  TiShengData: {
    name: string;
    cmd: Texts;
    index: number | null;
    minLv: number;
    maxLv: number;
  };
  EveryDayTargetData: {
    id: string;
    desc: string;
    /** Points of activity. */
    reward: number;
    count: number;
    /** So often counts; until then it stands among what is still to do. */
    maxCount: number;
    cmd: string;
    index: number;
  };
  TargetRewardData: { id: number; score: number; itemId: Pairs };
  GonglueData: {
    id: number;
    title: string;
    /** 1: a text, 2: a text and items, 3: groups of items, 4: effects. */
    type: number;
    par1: string;
    par2: Texts;
  };
  GonglueType2Data: { id: string; item: Texts; title: string };
  GonglueType3Data: { id: string; title: string; items: Pairs };
}
