import type { Numbers, Texts } from './cells';

/** Attributes and their values. */
interface Gift {
  magic: Texts;
  magicPars: Texts;
}

export interface SiegeRows {
  /** Places among the donors for the siege, from the first on. */
  JuanXianRankData: Gift & { id: number };
  /** What all that somebody has donated brings for good. */
  JuanXianRankAttrData: Gift & { id: number; gold: number };
  /** Altars of the territories, by the monster that they are. */
  JitanData: {
    id: string;
    areaid: number;
    /** With three digits for the level at the end of each. */
    skillid: Texts;
    /** Milliseconds for which each cools down. */
    cdtime: Numbers;
    friend_res: number | null;
    enemy_res: number | null;
  };
}
