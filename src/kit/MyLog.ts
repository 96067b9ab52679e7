import { host } from '../engine';
import { mask } from './mask';

/** The debug output. Secrets never reach it; while it is off a call costs one look at a flag. */
export class MyLog {
  /** Shows the output although this is no debug build. */
  static FORCE_SHOW = false;
  /** `log1` to `log4` grow finer; those above this level stay silent. */
  static level = 4;

  static log(...values: unknown[]): void {
    print(0, values);
  }
  static log1(...values: unknown[]): void {
    print(1, values);
  }
  static log2(...values: unknown[]): void {
    print(2, values);
  }
  static log3(...values: unknown[]): void {
    print(3, values);
  }
  static log4(...values: unknown[]): void {
    print(4, values);
  }

  /** Shown always. */
  static error(...values: unknown[]): void {
    console.error(...values.map((value) => mask(value)));
  }
}

function print(level: number, values: readonly unknown[]): void {
  if (!(MyLog.FORCE_SHOW || host.platform.debug) || level > MyLog.level) return;
  console.log(...values.map((value) => mask(value)));
}
