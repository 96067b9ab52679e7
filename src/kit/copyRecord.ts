/** A record's values, without the methods of its class. */
export type Copied<T> = { [K in keyof T as T[K] extends (...args: any[]) => unknown ? never : K]: T[K] };

/**
 * A plain copy of a decoded message. Slot 0, count 0 and the like stand on the message's prototype, where
 * spreading would lose them. Lists are copied too, their entries are not.
 */
export function copyRecord<T extends object>(record: T): Copied<T> {
  const copy: Record<string, unknown> = {};
  for (const key in record) {
    const value: unknown = record[key];
    if (typeof value !== 'function') copy[key] = Array.isArray(value) ? value.slice() : value;
  }
  return copy as Copied<T>;
}
