/** Whether a thing can still be of use to a character. Whoever sells one, or leaves one for it, asks here first. */
import { ItemIndex } from '#src/data/const/items';
import { suitsJob } from '#src/data/needs';
import { type Useless, whyUseless } from '#src/data/use';
import { row } from '../tables';
import type { Role } from '../world';
import { candidate } from '../world/needs';

/** How many of a thing a character can use from now on; undefined where nothing is known of that thing. */
type Most = (role: Role, id: string) => number | undefined;
const limits: Most[] = [];
/** A feature says what it knows of its things. What nobody limits is always of use. */
export const limitNeed = (most: Most): void => void limits.push(most);

/** By thing: whether a step that is still to come costs it. */
const ladders = new Map<string, ((role: Role) => boolean)[]>();
/** What each step of growth costs, and how many a character has behind it: what only costs those is of no more use. */
export function climb(
  costs: readonly (readonly (readonly string[])[] | null)[],
  behind: (role: Role) => number,
): void {
  const last = new Map(costs.flatMap((cost, step) => (cost ?? []).map(([id]) => [id!, step] as const)));
  for (const [id, step] of last)
    ladders.set(id, [...(ladders.get(id) ?? []), (role) => behind(role) <= step]);
}
limitNeed((role, id) => (ladders.get(id)?.some((isAhead) => isAhead(role)) === false ? 0 : undefined));

const isForJob = (role: Role, id: string) => suitsJob(row('ItemData', id) ?? {}, candidate(role));

/** How many more portions of a thing it needs, besides what it has already; infinity: as many as there are. */
export function neededBy(role: Role, id: string, portion = 1): number {
  if (!isForJob(role, id)) return 0;
  const most = Math.min(...limits.map((limit) => limit(role, id) ?? Number.POSITIVE_INFINITY));
  if (most === Number.POSITIVE_INFINITY) return most;
  const held = role.items.count(id) + role.items.count(id, ItemIndex.storage);
  return Math.max(Math.ceil((most - held) / portion), 0);
}

/** Why it cannot use so many more portions of a thing, as the code of a row of `ErrorData`; null: it can. */
export function uselessTo(role: Role, id: string, count = 1, portion = 1): number | null {
  return neededBy(role, id, portion) >= count
    ? null
    : codes[whyUseless(row('ItemData', id)!, isForJob(role, id))];
}
const codes: Readonly<Record<Useless, number>> = {
  otherJob: 148,
  usedUp: 145,
  allOpen: 155,
  highest: 68401,
  owned: 3004,
  over: 3001,
};
