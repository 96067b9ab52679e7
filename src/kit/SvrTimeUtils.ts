import { engine } from '../engine';
import { DateUtils } from './DateUtils';

/** The wall clock at the start: the frame clock begins there, so that both can be compared. */
const startedAt = Date.now();

/** Milliseconds of frames since the start. */
let passed = 0;
/** How far the server's clock is ahead of ours. */
let ahead = 0;

/** The game's clocks, in milliseconds. */
export class SvrTimeUtils {
  /** When the server opened. */
  static svrOpenTime = 0;
  /** When the server was last merged; 0 for never. */
  static mergerServerTime = 0;
  /** The last round trip of a heartbeat. */
  static pingTime = 0;

  /** Once a frame, before the timers. Returns the seconds before it in which frames stood still. */
  static onFrame(dt: number): number {
    const moved = passed + dt * 1000;
    // The engine's clock is right after a pause, too, when frames alone would have lost the time.
    passed = Math.max(moved, engine.time);
    return (passed - moved) / 1000;
  }

  /** Moves with the frames; deadlines are this clock plus a duration. Whole, so that differences stay exact. */
  static get clientTime(): number {
    return startedAt + Math.round(passed);
  }

  static get clientRealTime(): number {
    return Date.now();
  }

  /** For short intervals, such as a double click. */
  static get timeStamp(): number {
    return SvrTimeUtils.clientTime;
  }

  /** The server's clock: set when the server tells the time, moving on with the frames. */
  static get svrCurTime(): number {
    return SvrTimeUtils.clientTime + ahead;
  }
  static set svrCurTime(ms: number) {
    ahead = ms - SvrTimeUtils.clientTime;
  }

  static getSvrTime(): number {
    return SvrTimeUtils.svrCurTime;
  }

  static getSvrTimeSecond(): number {
    return Math.floor(SvrTimeUtils.svrCurTime / 1000);
  }

  /** Seconds since the game started. */
  static get gameLastTime(): number {
    return passed / 1000;
  }

  static get openServerTime(): number {
    return SvrTimeUtils.svrOpenTime;
  }

  /** Time since the server opened. */
  static getOpenSvrTime(): number {
    return SvrTimeUtils.svrCurTime - SvrTimeUtils.svrOpenTime;
  }

  /** 1 on the day on which the server opened; 0 while that is unknown. */
  static getOpenServerDay(): number {
    return daysSince(SvrTimeUtils.svrOpenTime);
  }

  /** Time since the merge; 0 without one. */
  static getMergerSvrTime(): number {
    return SvrTimeUtils.mergerServerTime > 0 ? SvrTimeUtils.svrCurTime - SvrTimeUtils.mergerServerTime : 0;
  }

  /** 1 on the day of the merge; 0 without one. */
  static getMergerServerDay(): number {
    return daysSince(SvrTimeUtils.mergerServerTime);
  }

  /** Time left until the end of a day counted from the server's opening. */
  static getLeftTimeToDay(day: number): number {
    const end = DateUtils.getGameDayStart(DateUtils.getGameDay(SvrTimeUtils.svrOpenTime) + day);
    return Math.max(end - SvrTimeUtils.svrCurTime, 0);
  }
}

function daysSince(ms: number): number {
  return ms > 0 ? DateUtils.getGameDay(SvrTimeUtils.svrCurTime) - DateUtils.getGameDay(ms) + 1 : 0;
}
