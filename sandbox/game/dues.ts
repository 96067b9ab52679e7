/** What activities owe their players: they claim it in its window, and what is left when its time is over comes by letter. */
import { ACTIVE_STATUS } from '#src/data/const/systems';
import { MsgId } from '#src/net/proto/MsgId';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row } from '../tables';
import { perRole, type Role } from '../world';
import type { Goods } from '../world/goods';
import { everyMoment, openFor, whenOver } from './events';
import { send } from './mail';

/** Rows of `ErrorData`. */
export const [OVER, TOO_EARLY, TAKEN, BOUGHT] = [3001, 3002, 3003, 3004];

const { Active_NotGet, Active_CanGet, Active_HasGet } = ACTIVE_STATUS;

export type Pairs = readonly (readonly (string | number)[])[];

export interface Due {
  readonly id: string;
  readonly status: number;
  readonly goods: Pairs;
  /** What its player gives for it; null for real money. Nothing of that kind is owed. */
  readonly price?: Goods | null;
  /** He has it now. */
  readonly taken: () => void;
}
/** The status of what is given once. */
export const standingOf = (isTaken: boolean, isReached: boolean): number =>
  isTaken ? Active_HasGet : isReached ? Active_CanGet : Active_NotGet;
type Dues = (role: Role) => Due[];

const lists = new Map<string, Dues>();
/** Says what an activity gives: its player's dots follow it. */
export const owe = (activity: string, rewards: Dues): void => void lists.set(activity, rewards);
export const rewardsOf = (role: Role, activity: string): Due[] => lists.get(activity)?.(role) ?? [];

/** Hands it over, or refuses. */
export function hand(role: Role, reward?: Due): void {
  const { status = Active_NotGet, goods = [], price, taken } = reward ?? {};
  if (status === Active_HasGet) throw new Refusal(price === undefined ? TAKEN : BOUGHT);
  if (!taken || price === null || (!price && status !== Active_CanGet)) throw new Refusal(TOO_EARLY);
  role.trade(price ? [price] : [], goods);
  taken();
}

export function claim(role: Role, activity: string, id: string): void {
  if (!openFor(role).has(activity)) throw new Refusal(OVER);
  hand(
    role,
    rewardsOf(role, activity).find((one) => one.id === id),
  );
  tellNews(role);
}

/** What the next letter brings, and for what. */
const letters = perRole(() => ({ names: new Set<string>(), items: new Map<string, number>() }));

/** By letter, with the name of what it was for. All that comes to an end together comes in one. */
export function sendDue(role: Role, name: string, goods: Pairs): void {
  const { names, items } = letters(role);
  if (goods.length) names.add(name);
  for (const [id, count] of goods) items.set(String(id), (items.get(String(id)) ?? 0) + Number(count));
}
everyMoment((role) => {
  const { names, items } = letters(role);
  if (!names.size) return;
  send(role, 'due', [[...names].join('、')], { items: [...items] });
  names.clear();
  items.clear();
});

/** What he could have claimed until now. */
export function settle(role: Role, name: string, rewards: readonly Due[]): void {
  const left = rewards.filter(({ status, price }) => status === Active_CanGet && price === undefined);
  for (const { taken } of left) taken();
  sendDue(
    role,
    name,
    left.flatMap(({ goods }) => goods),
  );
}

const nameOf = (id: string) => (row('OpenSvrActiveData', id) ?? row('OperaActiveData', id))?.activeName ?? '';
export const settleActivity = (role: Role, id: string): void => settle(role, nameOf(id), rewardsOf(role, id));
whenOver(settleActivity);

// ---- telling ----

const standings = (role: Role) =>
  [...openFor(role).keys()].flatMap((activity) =>
    rewardsOf(role, activity).map(({ id, status }) => ({ activity, id, status })),
  );

const UNKNOWN = -1;
/** The status of each reward, as its player knows it. */
const known = perRole(() => new Map<string, number>());

function tellNews(role: Role): void {
  for (const { activity, id, status } of standings(role)) {
    if ((known(role).get(id) ?? Active_NotGet) === status) continue;
    known(role).set(id, status);
    role.session?.push(MsgId.S2C_1114, { strValue: activity, strValue2: id, intValue: status });
  }
}

everyMoment(tellNews);
// Clients forget an activity that is closed.
whenOver((role, activity) => {
  for (const { id } of rewardsOf(role, activity)) known(role).delete(id);
});

export default {
  1113: (_, { role }) => {
    const claimable = standings(role).filter(({ status }) => status === Active_CanGet);
    // Who comes back over a new line may have missed any of them: what he was told before is told again.
    for (const id of known(role).keys()) known(role).set(id, UNKNOWN);
    for (const { id, status } of claimable) known(role).set(id, status);
    const list = [...new Set(claimable.map(({ activity }) => activity))].map((id) => ({
      id,
      strs: claimable.filter(({ activity }) => activity === id).map((one) => one.id),
    }));
    return { list };
  },
} satisfies Replies;
