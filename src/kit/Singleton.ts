// biome-ignore-all lint/complexity/noThisInStatic: the class that is asked is the key.
const instances = new Map<unknown, Singleton>();

/**
 * Base of the managers of which there is one: made at first use, dropped at logout. What lives as long as the program
 * is a plain `static readonly instance`.
 */
export class Singleton {
  static getInstance<T extends Singleton>(this: new () => T): T {
    const known = instances.get(this) as T | undefined;
    if (known) return known;
    const made = new this();
    // Entered first: what `_init` calls may ask for the instance.
    instances.set(this, made);
    made._init();
    return made;
  }

  static destroyInstance(): void {
    const instance = instances.get(this);
    if (!instance) return;
    try {
      instance.destroy();
    } finally {
      instances.delete(this);
    }
  }

  /** Sets up tables and subscriptions. */
  _init(): void {}

  /** Gives back what `_init` and the time since took. */
  destroy(): void {}
}
