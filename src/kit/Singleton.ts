type SingletonType<T> = new () => T;

const instances = new Map<unknown, Singleton>();

/** Base of the managers of which there is one: made at first use, dropped at logout. */
export class Singleton {
  static getInstance<T extends Singleton>(this: SingletonType<T>): T {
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
