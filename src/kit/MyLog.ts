import { errors, host } from '../engine';
import { mask } from './mask';

/** The debug output. Secrets never reach it; while it is off a call costs one look at a flag. */
export class MyLog {
  /** Shows the output although this is no debug build. */
  static FORCE_SHOW = false;

  static log(...values: unknown[]): void {
    if (MyLog.FORCE_SHOW || host.platform.debug) console.log(...values.map((value) => mask(value)));
  }
  // The higher the number, the finer the detail
  static readonly log1 = MyLog.log;
  static readonly log2 = MyLog.log;
  static readonly log3 = MyLog.log;
  static readonly log4 = MyLog.log;

  /** Shown always. */
  static error(...values: unknown[]): void {
    console.error(...values.map((value) => mask(value)));
  }
}

// Secrets may stand in exceptions, too.
errors.log = MyLog.error;
