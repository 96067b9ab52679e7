import { today } from '../clock';
import type { Role } from './Role';
import type { World } from './World';

const perOne =
  <One extends object>() =>
  <T>(make: (one: One) => T): ((one: One) => T) => {
    const kept = new WeakMap<One, { readonly state: T }>();
    return (one) => {
      let entry = kept.get(one);
      if (!entry) kept.set(one, (entry = { state: make(one) }));
      return entry.state;
    };
  };

/**
 * What a feature keeps for each character, made when it is first asked for:
 *
 *     const mailbox = perRole(() => new Mailbox());
 *     mailbox(role).letters
 */
export const perRole = perOne<Role>();
/** The same for what only counts today: each day it is made anew. */
export function perDay<T>(make: (role: Role) => T): (role: Role) => T {
  const kept = perRole((role) => ({ day: today(), state: make(role) }));
  return (role) => {
    const entry = kept(role);
    if (entry.day !== today()) Object.assign(entry, { day: today(), state: make(role) });
    return entry.state;
  };
}
/** The same for a whole world. */
export const perWorld = perOne<World>();
