import { MyLog } from '../kit/MyLog';

/** For what only some platforms offer. */
export function notHere(what: string): void {
  MyLog.log(`${what}: not on this platform`);
}
