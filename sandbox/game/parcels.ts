/** Things that nobody fetches: they come by themselves, as soon as their owner has room for them. */
import { ItemIndex } from '#src/data/const/items';
import type { ItemMsg } from '#src/net/proto/messages';
import { succeeds } from '../Refusal';
import { perRole, type Role } from '../world';
import { traitsOf } from '../world/Items';
import { everyMoment } from './events';

export type Parcel = Pick<ItemMsg, 'id' | 'count'> & Partial<ItemMsg>;

const waiting = perRole((): Parcel[] => []);
const takes = (role: Role, item: Parcel): boolean =>
  succeeds(() => role.give(item.id, item.count, traitsOf(item)));

/** False when it has to wait. */
export function deliver(role: Role, item: Parcel): boolean {
  const isThere = takes(role, item);
  if (!isThere) waiting(role).push(item);
  return isThere;
}
everyMoment((role) => {
  const items = waiting(role).splice(0);
  waiting(role).push(...items.filter((item) => !takes(role, item)));
});

/** In his bag or his storage, or on the way there. */
export const has = (role: Role, id: string): boolean =>
  [ItemIndex.packge, ItemIndex.storage].some((container) => role.items.count(id, container)) ||
  waiting(role).some((item) => item.id === id);
