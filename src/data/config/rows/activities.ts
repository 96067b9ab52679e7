import type { Pairs, Texts } from './cells';

/** An activity, or a window of them. */
interface ActivityRow {
  id: string;
  /** The window of which it is a tab. */
  hdId: string;
  /** 1: by the days since the server opened, 2: since its merge, 3: the server says, 4: between two dates. */
  type: number;
  /** The day, from 1 on, and for how many hours; of type 4 the second from which on it is listed. */
  showTime: number | null;
  closeTime: number | null;
  startTime: number | null;
  /** Hours after its first day; of type 4 its last second. */
  endTime: number | null;
  /** Only for servers that were merged at least so many days after they had opened. */
  hfVersion: number | null;
  index: number | null;
  /** The panel that it opens. */
  viewId: string;
  activeName: string;
  iconLeft: string;
  desc: string;
  /** Two texts with a "@" between them. */
  txts: string;
  /** A caption and a link command, with a "@" between them. */
  cmd: string;
  activenameimg: string;
  imgBg: string;
  showreward: Pairs;
  rewardShowPar: Pairs;
  advertisement: string;
}

/** What an activity gives for one thing: reached, bought or exchanged. */
interface RewardRow {
  id: string;
  /** The activity. */
  pid: string;
  index: number | null;
  desc: string;
  /** "day,rebirth": from when on it is listed. */
  showCondition: string;
  conditionMagicPars: Pairs;
  awardMagicPars: Pairs;
  /** How often. */
  receiveCount: number | null;
  personCount: number | null;
  showArea: number | null;
  hfzlzy: string;
}

export interface ActivityRows {
  OpenSvrActiveData: ActivityRow;
  OperaActiveData: ActivityRow;
  OpenSvrSubActiveData: RewardRow;
  OperaSubActiveData: RewardRow;
  /** A day of the pass. */
  ChaojiZhanLingData: { id: string; taskId: Texts; itemCommon: Texts; itemHigh: Texts };
  DayChargeData: {
    twoID: string;
    index: number;
    packageName: string;
    awardMagicPars: Pairs;
    condsPars: Texts | Pairs;
    /** It hides while it can be taken. */
    getshow: number | null;
  };
  LeiTianChargeData: { twoID: string; index: number; day: number; awardMagicPars: Texts };
  TouziAllData: {
    id: string;
    img: string;
    cmd: string;
    /** 0: real money, 1: diamonds, 2: yuanbao. */
    consumeType: number;
    /** The price, or what is ordered. */
    consume: string;
  };
  TouziIdData: { towId: string; index: number; desc: string; awardMagicPars: Texts };
  DoubleCardData: {
    id: number;
    type: number;
    name: string;
    openDay: number;
    giftId: string;
    day: number;
    desc: string;
  };
}
