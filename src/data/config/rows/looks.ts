import type { Pairs, Texts } from './cells';

/** A star of a line by which others see how far a character has come. */
interface Star {
  /** Several stars make a level, and each level has a look of its own. */
  level: number;
  /** What it costs to leave this star. */
  needItem: Pairs;
  /** Names the picture of the level's name. */
  nameicon: string;
}
/** `res` is seen in the world, `uires` on the page. */
interface Seen extends Star {
  res: number | null;
  uires: number | null;
}

export interface LookRows {
  /** Its `res`: the lower and the upper part. */
  ZuoQiData: Star & { res: Texts; uires: number | null; magic: Texts; magicPars: Texts };
  WingData: Seen & { magic: Texts; magicPars: Texts };
  ZuJiData: Star & { res: number | null; magics: Texts; magicsPars: Texts };
  FaBaoData: Star & {
    res: number | null;
    UIres: number | null;
    magics: Texts;
    magicsPars: Texts;
    /** Markup. */
    skilldesc: string;
  };
  /** `openday`: the first day of the server on which this star can be reached. */
  LingChongData: Seen & { name: string; openday: number | null; magics: Texts; magicsPars: Texts };
  FeiJianData: Seen & { openday: number | null; magicids: Texts; magicidsPars: Texts };
}
