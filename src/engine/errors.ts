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

/** Runs a step of somebody else's making: its mistake is reported under `owner`, and what comes after goes on. */
export function attempt(step: () => void, owner: unknown): void {
  try {
    step();
  } catch (error) {
    report(error, () => String(owner));
  }
}

const told = new Set<string>();

/** Something that was asked for does not exist: told once, never fatal. The same window may open again and again. */
export function warn(text: string): void {
  if (errors.throwing) throw new Error(text);
  if (told.has(text)) return;
  told.add(text);
  errors.log(text, '');
}
