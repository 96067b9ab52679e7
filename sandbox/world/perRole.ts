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
/** The same for what only counts today: each day it is made anew. That of the day before stays until it is settled. */
export function perDay<T>(make: (role: Role) => T): (role: Role) => T {
  const kept = perRole((): { readonly day: number; readonly state: T }[] => []);
  return (role) => {
    const days = kept(role);
    const known = days.find(({ day }) => day === today());
    if (known) return known.state;
    const state = make(role);
    days.unshift({ day: today(), state });
    days.splice(2);
    return state;
  };
}
/** The same from one merge of servers to the next: each begins its activities anew. */
export function perMerge<T>(make: (role: Role) => T): (role: Role) => T {
  const kept = perRole(() => new Map<number, T>());
  return (role) => {
    const { hefuTime } = role.main;
    if (!kept(role).has(hefuTime)) kept(role).set(hefuTime, make(role));
    return kept(role).get(hefuTime)!;
  };
}
/** The same for a whole world. */
export const perWorld = perOne<World>();
