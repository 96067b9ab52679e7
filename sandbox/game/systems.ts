/** Features that open in the course of time. */
import { openDay } from '../clock';
import { Refusal } from '../Refusal';
import { row } from '../tables';
import type { Role } from '../world';

/** A row of `ErrorData`. */
const CLOSED = 7;

/** By the `openType` of `SystemOpenData`. */
const isOpen: Readonly<Record<number, (role: Role, pars: readonly number[]) => boolean>> = {
  0: ({ main }, [level]) => main.lv >= level!,
  1: (role, [day, lives]) => openDay(role) >= day! && role.main.zslv >= lives!,
  2: (role, [day, level, spirit]) =>
    openDay(role) >= day! && role.main.lv >= level! && role.main.yuanshenlv >= spirit!,
  7: (role, [day, level]) => openDay(role) >= day! && role.main.lv >= level!,
};

/** Refuses what the character's player cannot open yet. */
export function needSystem(role: Role, id: string): void {
  const { openType, openPars } = row('SystemOpenData', id)!;
  if (!isOpen[openType]!(role, openPars!)) throw new Refusal(CLOSED);
}
