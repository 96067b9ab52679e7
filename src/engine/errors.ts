/** Where exceptions of hooks, listeners, timers and tweens go: one bad handler never stops the others. */
export const errors = {
  /** Tests set this, so that no mistake hides in a log. */
  throwing: false,
  log: (text: string, error: unknown): void => console.error(text, error),
};

/** Reports an exception; `where` is only asked for when there is something to tell. */
export function report(error: unknown, where: () => string): void {
  if (errors.throwing) throw error;
  errors.log(`error in ${where()}`, error);
}

/** Something that was asked for does not exist: told, never fatal. */
export function warn(text: string): void {
  if (errors.throwing) throw new Error(text);
  errors.log(text, '');
}
