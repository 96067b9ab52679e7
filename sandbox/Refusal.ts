import type { Plain } from '#src/net/message';
import type { ErrorMsg } from '#src/net/proto/messages';

/** The code with which nothing is said: its player sees himself why not, or has gone on already. */
export const SILENT = -1;

export class Refusal extends Error {
  /** A result below 0 may name an error text with its parameters. */
  constructor(
    readonly code: number,
    readonly error: Plain<ErrorMsg> | null = null,
  ) {
    super(`refused with ${code}`);
  }
}

/** Does something that may be refused, and tells whether it was done. */
export function succeeds(act: () => void): boolean {
  try {
    act();
    return true;
  } catch (error) {
    if (error instanceof Refusal) return false;
    throw error;
  }
}
