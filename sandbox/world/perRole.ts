import type { Role } from './Role';

/**
 * What a feature keeps for each character, made when it is first asked for:
 *
 *     const mailbox = perRole(() => new Mailbox());
 *     mailbox(role).letters
 */
export function perRole<T>(make: (role: Role) => T): (role: Role) => T {
  const kept = new WeakMap<Role, { readonly state: T }>();
  return (role) => {
    let entry = kept.get(role);
    if (!entry) kept.set(role, (entry = { state: make(role) }));
    return entry.state;
  };
}
