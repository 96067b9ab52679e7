import type { Numbers, Texts } from './cells';

export interface CoreRows {
  GlobalParsData: {
    key: string;
    value: string;
  };
  /** What keys do, for the player to read. */
  QuickCodeData: { id: number; title: string; keycode: string };
  PlayerLvData: {
    lv: number;
    /** Needed to leave the level; nothing or 0 at the highest. */
    exp: number | null;
  };
  ItemAttData: {
    id: string;
    /** One name, or one for each job between "#". */
    name: string;
    sysColor: string;
    /** 1: the value is a fraction. */
    isPercent: number | null;
  };
  ErrorData: {
    id: string;
    /** The server's number for it. */
    code: number | null;
    value: string;
    /** Routes (`MsgType`); none: beside the pointer. */
    pos: Numbers;
    time: number | null;
    shine: number | null;
    /** "help,<id of HelpData>" or "recharge". */
    deficiency: string;
  };
  MsgData: {
    id: string;
    lv: number | null;
    pos: Numbers;
    msg: string;
    exlink: string;
    exlinkPar: string;
    /** Milliseconds. */
    delay: number | null;
    channel: number | null;
  };
  SystemOpenData: {
    id: string;
    name: string;
    openType: number;
    openPars: Numbers;
    /** Seconds of server time, from and to. */
    opentime: Numbers;
    activityId: string;
    /** Portals that have it; none: all. */
    pids: Texts;
    cmd: Texts;
    parentId: string;
    /** Message of `ErrorData` for a closed system. */
    desc: string;
    kuafuOpen: number | null;
    sortIndex: number | null;
    aid: number | null;
    rowId: number | null;
    colId: number | null;
    mAid: number | null;
    mRowId: number | null;
    mColId: number | null;
    mBtnId: string;
    btnId: string;
    tips: string;
    showEffct: number | null;
    activityType: number | null;
    endTime: number | null;
    /** 1: what the row leads to shows itself when it opens. */
    needOpen: number | null;
    /** Then run in place of `cmd`, where the icon is there already. */
    notifyCmd?: Texts;
    /** 2: a window tells of its opening. */
    type?: number | null;
    /** 1: the menu shows it while it is closed, too. */
    alwaysShow: number | null;
    /** The letter of its hotkey. */
    key: string;
  };
  SysIconStayData: {
    id: string;
    index: number;
    minLv: number;
    maxLv: number;
    minDay: number | null;
    maxDay: number | null;
  };
  HelpData: {
    id: string;
    /** The item that it helps to get. */
    showId: string;
    minLv: number;
    maxLv: number;
    /** What to do, the text of its link, and the command. */
    getWay1: string[][] | null;
    getWay2: string[][] | null;
    shopId: string;
    desc: string;
  };
  QuickLinkData: {
    type: number;
    typeName: string;
    title: string;
    cmd: Texts;
    openlv: number;
  };
}
