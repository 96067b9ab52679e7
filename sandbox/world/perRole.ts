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
/** The same for a whole world. */
export const perWorld = perOne<World>();
