/** What a task brings, by the kinds and parameters of its row. */
import { FAKE_ITEM } from '../data/const/items';

export interface Reward {
  readonly id: string;
  readonly count: number;
}
type Giver = (pars: readonly string[], job: number) => readonly [id: string | undefined, count?: string];

const rewards: Readonly<Record<string, Giver>> = {
  e_AddItem: ([id, count]) => [id, count],
  e_AddGold: ([count]) => [FAKE_ITEM.GOLD, count],
  e_AddBindMoney: ([count]) => [FAKE_ITEM.MONEY_BIND, count],
  e_Money: ([count]) => [FAKE_ITEM.MONEY_BIND, count],
  // Job counts from 0: 'a#b#c' with job 1 gives b, and a job past the end gives no id, so the
  // entry brings nothing.
  e_AddVocationItem: ([ids, count], job) => [ids?.split('#')[job], count],
  e_AddItem_Vocation: ([ids, count], job) => [ids?.split('&')[job], count],
};

export function getRewardItems(
  kinds: readonly string[] | null | undefined,
  pars: readonly (readonly string[])[] | null | undefined,
  job: number,
): Reward[] {
  return (kinds ?? []).flatMap((kind, i) => {
    // hasOwn keeps a kind like 'toString' from finding an inherited function; unknown kinds leave
    // id undefined and drop out. A missing count means 1.
    const [id, count] = (Object.hasOwn(rewards, kind) && rewards[kind]!(pars?.[i] ?? [], job)) || [];
    return id ? { id, count: Number(count ?? 1) } : [];
  });
}
