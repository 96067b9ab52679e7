import type { Texts } from './cells';

export interface FateRows {
  /** A star at a level. */
  LieMingUpLvData: {
    id: string;
    lv: number;
    /** What the next level costs. */
    exp: number | null;
    /** What it brings when it is devoured. */
    tsexp: number;
    magic: Texts;
    magicPars: Texts;
  };
  LieMingConstData: { value: string };
  /** By hole: what opens it. Without a cost players cannot open it themselves. */
  LieMingPlaceData: { onpenday: number; zslv: number; cost: number };
  /** Stars for essence. */
  LieMingDuiHuanData: { id: string; cost: Texts; openday: number | null; sortIndex: number };
}
