import { MyLog } from '../../kit/MyLog';

/** The number that a text of the server spells, 0 for an empty one; null, with a line in the log, for no number. */
export function spelledNumber(text: string, what: string): number | null {
  const value = Number(text);
  if (Number.isFinite(value)) return value;
  MyLog.error(`${what} is no number: ${text}`);
  return null;
}
