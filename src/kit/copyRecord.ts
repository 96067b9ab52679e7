/** A record's values, without the methods of its class. */
type Copied<T> = { [K in keyof T as T[K] extends (...args: any[]) => unknown ? never : K]: T[K] };

/**
 * A plain copy of a decoded message, with the defaults that may stand on its class alone, where spreading would
 * lose a slot 0 or a count 0. Lists are copied too, their entries are not.
 */
export function copyRecord<T extends object>(record: T): Copied<T> {
  const copy: Record<string, unknown> = {};
  for (const key in record) {
    const value: unknown = record[key];
    if (typeof value !== 'function') copy[key] = Array.isArray(value) ? value.slice() : value;
  }
  return copy as Copied<T>;
}
