/** Activities: which are on for a character, what they count, and what they give. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import type { RowOf } from '#src/data/config/rows/index';
import { ACTIVE_STATUS } from '#src/data/const/systems';
import { DateUtils } from '#src/kit/DateUtils';
import type { ReplyValues } from '#src/net/MessageProto';
import { now, OPENED, openDay, today } from '../clock';
import type { Prepare, Replies } from '../game';
import { row as rowOf, rows } from '../tables';
import { perMerge, perRole, perWorld, type Role } from '../world';
import { Drop, isInSeason, leaveOnlyIf } from '../world/Drop';
import { witness } from '../world/deeds';
import type { Goods } from '../world/goods';
import { BOSS } from '../world/Monster';
import { claim, type Due, owe, settleActivity } from './dues';
import { alsoOpen, everyEvening, whenOver } from './events';
import { send } from './mail';
import { everybody } from './people';
import { onPaid, type Sale, soldOnce } from './recharge';
import { limitNeed, neededBy, uselessTo } from './worth';

type ActivityRow = RowOf<'OpenSvrActiveData'>;
type RewardRow = RowOf<'OpenSvrSubActiveData'>;

const { ONE_DAY_MS: DAY, ONE_HOUR_MS: HOUR } = DateUtils;
const { Active_NotGet, Active_CanGet, Active_HasGet } = ACTIVE_STATUS;
const YUAN = 100;

interface Progress {
  /** How often each reward was taken, bought or exchanged. */
  readonly taken: Map<string, number>;
  beasts: number;
  bosses: number;
  /** Days on which something was recharged. */
  readonly paid: Set<number>;
}
export const progress = perRole(
  (): Progress => ({ taken: new Map(), beasts: 0, bosses: 0, paid: new Set() }),
);

const sinceMerge = perMerge((role) => ({
  taken: new Map<string, number>(),
  beastsBefore: progress(role).beasts,
}));

witness((role, deed, id) => {
  if (deed !== 'kill') return;
  const state = progress(role);
  state.beasts++;
  const isBoss = rowOf('MonsterData', id)?.mainType === BOSS;
  if (isBoss) state.bosses++;
  const isFestive = isBoss || role.map.world.random(3) === 0;
  if (isBoss) leave(role, TOKEN, 5);
  if (isFestive) leave(role, role.map.world.pick(FESTIVE), isBoss ? 3 : 1);
});

/** What activities ask for: bosses leave it after a merge, all monsters in the festival. */
const TOKEN = '280302';
const FESTIVE = ['253001', '253002', '253003'];
function leave(role: Role, id: string, count: number): void {
  if (isInSeason(role, id)) new Drop(role.map, role.map.near(role, 1), id, count, role.id);
}

// ---- when ----

const activities = (): ActivityRow[] => [...rows('OpenSvrActiveData'), ...rows('OperaActiveData')];
const activity = (id: string) => rowOf('OpenSvrActiveData', id) ?? rowOf('OperaActiveData', id);

/** Ended early by a game master. */
const ended = new Set<string>();
/** False for one that is not there. */
export function endOrBegin(id: string): boolean {
  if (!ended.delete(id)) ended.add(id);
  return activity(id) !== undefined;
}

/**
 * What somebody has bought hangs on its own time, whatever becomes of the page that sold it: true as long as something of
 * it is to come, false when all was given. Undefined for who has bought nothing there.
 */
export const ownTime = new Map<string, (role: Role) => boolean | undefined>();

/** `type` of what counts from the last merge of servers, and of what lies between two dates. */
const [MERGE, DATED] = [2, 4];
/** An end that nobody lives to see. */
const NEVER = OPENED + 3650 * DAY;

/** Milliseconds for which an activity between two dates is still on, for everybody alike; not above 0 when it is not. */
export function datedLeft(id: string): number {
  const { showTime, endTime } = activity(id)!;
  return ended.has(id) || now() < showTime! * 1000 ? 0 : endTime! * 1000 - now();
}

/** The same for one character, of any activity. */
function timeLeft(role: Role, { id, type, showTime, closeTime }: ActivityRow): number {
  const own = ownTime.get(id)?.(role);
  if (own !== undefined) return own ? NEVER - now() : 0;
  if (type === DATED) return datedLeft(id);
  if (ended.has(id)) return 0;
  const merged = Number(role.main.hefuTime);
  if (type === MERGE && !merged) return 0;
  const start = (type === MERGE ? merged : role.opened) + ((showTime ?? 1) - 1) * DAY;
  return now() < start ? 0 : start + (closeTime ?? 0) * HOUR - now();
}
const isOn = (role: Role, row: ActivityRow) => timeLeft(role, row) > 0;
export const isOpen = (role: Role, id: string): boolean => leftOf(role, id) > 0;
/** Milliseconds; 0 when it is not on. */
export function leftOf(role: Role, id: string): number {
  const row = activity(id);
  return row ? Math.max(timeLeft(role, row), 0) : 0;
}
const running = (role: Role) => activities().filter((row) => isOn(role, row));

/** An activity, and the window in which it stands for as long as one of its tabs. */
alsoOpen((role) => {
  const open = new Map<string, number>();
  for (const row of running(role)) {
    const left = timeLeft(role, row);
    open.set(row.id, left);
    const { hdId } = row;
    // What goes on for days shows no clock on its icon.
    if (hdId) open.set(hdId, left > DAY ? Number.POSITIVE_INFINITY : Math.max(open.get(hdId) ?? 0, left));
  }
  return open;
});

/** The servers become one now. What the last merge still owes him comes by letter. */
export function merge(role: Role): void {
  for (const { id, type } of running(role)) if (type === MERGE) settleActivity(role, id);
  role.main.hefuTime = now();
}

// ---- what ----

const rewardRows = (id: string): RewardRow[] =>
  [...rows('OpenSvrSubActiveData'), ...rows('OperaSubActiveData')].filter(({ pid }) => pid === id);

type Count = (role: Role) => number;
/** The player's own value, by activity: its rewards ask for it. */
const counts = new Map<string, Count>([
  ['kf_dljj', (role) => role.main.lv],
  ['kf_leiji', (role) => role.get(NET_ATT.attr_totalRechargeGold) / YUAN],
  ['kf_xffl', (role) => progress(role).beasts],
  ['kf_fzjj', (role) => role.main.zslv],
  ['kf_zzhl', (role) => progress(role).paid.size],
  ['hf_chongzhi', (role) => role.get(NET_ATT.attr_todayrecharge_real_rmb)],
  ['hf_zhanling', (role) => Math.floor((progress(role).beasts - sinceMerge(role).beastsBefore) / 2)],
  ['yy_boss', (role) => progress(role).bosses],
]);
/** For activities that belong to another feature. */
export function count(id: string, by: Count): void {
  counts.set(id, by);
}
const totalOf = (role: Role, id: string) => counts.get(id)?.(role) ?? 0;

const targetOf = ({ conditionMagicPars }: RewardRow) => Number(conditionMagicPars?.[0]?.[0]);
/** The pack that opens the second track of the pass. */
const PASS = 'hf_zl_0';
const hasPass = (role: Role) => sinceMerge(role).taken.has(PASS);
const takenIn = (role: Role, activityId: string) =>
  (activity(activityId)?.type === MERGE ? sinceMerge(role) : progress(role)).taken;
const takenOf = (role: Role, { id, pid }: RewardRow) => takenIn(role, pid).get(id) ?? 0;
const limitOf = ({ receiveCount, personCount }: RewardRow) => Number(receiveCount || personCount || 0);

/** What a kind of panel does otherwise than to reward who has reached something, once. */
interface Kind {
  /** What the player gives for it; null for real money. */
  readonly price?: (row: RewardRow) => Goods | null;
  /** Without the price it cannot even be asked for. */
  readonly isExchange?: true;
  /** Whoever comes first gets it: how many have come. */
  readonly isRace?: true;
  /** Whether a reward is due, where not all of them ask for the same. */
  readonly isDue?: (role: Role, row: RewardRow) => boolean;
  /** What is told of a reward in place of how often it was taken. */
  readonly count?: (role: Role, row: RewardRow) => number;
  /** Its rewards are for what was done in a day, and begin anew with the next one. */
  readonly isDaily?: true;
  /** What else its panel is told. */
  readonly tell?: (role: Role, rewards: readonly RewardRow[]) => ReplyValues<1111>;
}
const pack: Kind = {
  price({ conditionMagicPars }) {
    const [currency, amount] = (conditionMagicPars?.[0] ?? []).map(Number);
    return currency === 0 ? null : { [currency === 1 ? 'gold' : 'money']: amount };
  },
};
const exchange: Kind = {
  price: ({ conditionMagicPars }) => (conditionMagicPars?.[0] ?? []).map((cost) => cost.split('#')),
  isExchange: true,
};
const race: Kind = { isRace: true };

const kinds: Readonly<Record<string, Kind>> = {
  JingJiHuoDongView: race,
  YuanShenJingJiView: race,
  DengJiJingJiView: { tell: tellPlaces },
  ChongZhiHaoLiView: { isDaily: true },
  ZanZhuHaoLiView: {
    tell: (role) => ({ time: progress(role).paid.size, total: role.get(NET_ATT.attr_totalRechargeGold) }),
  },
  KaiFuTeHuiView: pack,
  ChaoZhiGiftNewView: pack,
  LongHunLiBaoView: pack,
  XuanKuShiZhuangView: pack,
  YunYingTeHuiView: {
    count: (role, { id }) => {
      const { beasts, bosses } = progress(role);
      return { qrfl_2: beasts, qrfl_3: bosses, qrfl_4: role.main.lv }[id] ?? 0;
    },
    isDue: (role, row) =>
      takenIn(role, 'yy_tehui').has('qrfl_1') && kinds.YunYingTeHuiView!.count!(role, row) >= targetOf(row),
  },
  ZhanLingTeHuiView: {
    tell: (role) => ({ time: Number(hasPass(role)) }),
    // Those that were paid for have an index above 100, or stand in the second area.
    isDue: (role, { id, index, showArea, hfzlzy }) =>
      id !== PASS &&
      totalOf(role, 'hf_zhanling') >= Number(hfzlzy.split(',')[0]) &&
      (hasPass(role) || (index! < 100 && showArea !== 2)),
  },
  DuiHuanActiveView: exchange,
  ChunJieDuiHuanView: exchange,
  ZhiZunShangChengView: {
    price: ({ conditionMagicPars }) => [[TOKEN, conditionMagicPars![1]![2]!]],
    // Its page looks only at how many are left.
    count: (role, row) => (statusOf(role, row) === Active_HasGet ? limitOf(row) : takenOf(role, row)),
  },
};
const kindOf = (id: string): Kind => kinds[activity(id)?.viewId ?? ''] ?? {};

/** The best of the server hold the places for which they are good enough. */
function holdersOf(role: Role, rewards: readonly RewardRow[]): (Role | null)[] {
  const best = everybody(role.session!).toSorted((a, b) => b.main.lv - a.main.lv);
  const needs = rewards.map(({ conditionMagicPars }) => Number(conditionMagicPars![0]![1]));
  return needs.map((need) => (best[0] && best[0].main.lv >= need ? best.shift()! : null));
}

function tellPlaces(role: Role, rewards: readonly RewardRow[]): ReplyValues<1111> {
  const holders = holdersOf(role, rewards);
  return {
    total: role.main.lv,
    myRank: holders.indexOf(role) + 1,
    list: rewards.map(({ id }, i) => ({
      id,
      str: holders[i]?.main.name ?? '',
      count: holders[i]?.main.lv ?? 0,
    })),
  };
}

/** By contest: who held its places when it was over. Those who were away hear of it later. */
const results = perWorld(() => new Map<string, (Role | null)[]>());
whenOver((role, id) => {
  if (activity(id)?.viewId !== 'DengJiJingJiView') return;
  const rewards = rewardRows(id);
  const known = results(role.map.world);
  if (!known.has(id)) known.set(id, holdersOf(role, rewards));
  const place = known.get(id)!.indexOf(role);
  if (place >= 0) send(role, 'rank', [place + 1], { items: goodsOf(role, rewards[place]!) });
});

everyEvening((role) => {
  for (const { id } of running(role)) {
    if (!kindOf(id).isDaily) continue;
    settleActivity(role, id);
    for (const row of rewardRows(id)) takenIn(role, id).delete(row.id);
  }
});

/** Players of whom nobody has heard have come, too. */
const places = new Map<string, number>();
const comers = ({ id, receiveCount, index }: RewardRow) =>
  places.get(id) ?? Math.floor((receiveCount ?? 0) * Math.max(0.9 - (index ?? 1) * 0.17, 0));

function statusOf(role: Role, row: RewardRow): number {
  const taken = takenOf(role, row);
  const { price, isRace, isExchange, isDue } = kindOf(row.pid);
  if (price) {
    const isSoldOut = limitOf(row) > 0 && taken >= limitOf(row);
    if (isSoldOut || goodsOf(role, row).every(([id]) => uselessTo(role, id))) return Active_HasGet;
    return isExchange && canPay(role, price(row)) ? Active_CanGet : Active_NotGet;
  }
  if (taken) return Active_HasGet;
  if (isRace && comers(row) >= row.receiveCount!) return Active_NotGet;
  const isReached = isDue ? isDue(role, row) : totalOf(role, row.pid) >= targetOf(row);
  return isReached ? Active_CanGet : Active_NotGet;
}

const canPay = (role: Role, costs: Goods | null) =>
  Array.isArray(costs) && costs.every(([id, count]) => role.items.count(String(id)) >= Number(count));

/** What is only there to be exchanged, as long as some activity takes it. */
export const isToken = (id: string): boolean => rowOf('ItemData', id)?.type_str === '活动';
leaveOnlyIf((role, id) => !isToken(id) || neededBy(role, id) > 0);
limitNeed((role, id) => {
  if (!isToken(id)) return;
  const prices = running(role).flatMap((one) => rewardRows(one.id).map((row) => kindOf(one.id).price?.(row)));
  return prices.some((price) => Array.isArray(price) && price.some(([cost]) => cost === id)) ? undefined : 0;
});

/** Each job may get something else. */
const goodsOf = (role: Role, { awardMagicPars }: RewardRow): [id: string, count: number][] =>
  (awardMagicPars ?? []).map((pair) => {
    const [id, count] = pair.map((text) => text.split('#')[role.main.vocation] ?? text);
    return [id!, Number(count)];
  });

function take(role: Role, row: RewardRow): void {
  takenIn(role, row.pid).set(row.id, takenOf(role, row) + 1);
  if (kindOf(row.pid).isRace) places.set(row.id, comers(row) + 1);
}

/** Some things are sold from a day of the server on, and to who has been reborn so often. */
function isOffered(role: Role, { pid, showCondition }: RewardRow): boolean {
  if (!kindOf(pid).price || !showCondition) return true;
  const [day, lives] = showCondition.split(',').map(Number);
  return openDay(role) >= day! && role.main.zslv >= lives!;
}

const rewardOf = (role: Role, row: RewardRow): Due => ({
  id: row.id,
  status: statusOf(role, row),
  goods: goodsOf(role, row),
  price: kindOf(row.pid).price?.(row),
  taken: () => take(role, row),
});
for (const id of new Set(activities().map((row) => row.id)))
  if (rewardRows(id).length)
    owe(id, (role) => rewardRows(id).flatMap((row) => (isOffered(role, row) ? rewardOf(role, row) : [])));

/** Packs for real money: of the activity, the row whose price was paid. */
const packOf = ({ activity, row: id, gift }: Sale) =>
  rewardRows(activity).find(
    (one) =>
      one.id === id && one.conditionMagicPars?.some(([rmb, sold]) => rmb === '0' && sold === String(gift)),
  );
soldOnce((sale) => {
  const pack = packOf(sale);
  return pack !== undefined && statusOf(sale.role, pack) === Active_HasGet;
});
onPaid((sale) => {
  const { role, activity: id } = sale;
  progress(role).paid.add(today());
  const row = packOf(sale);
  if (!row) return;
  role.earn(goodsOf(role, row));
  take(role, row);
  // Ordered in time, and paid too late to claim what it opens.
  if (!isOpen(role, id)) settleActivity(role, id);
});

export default {
  1111: ({ strValue: id }, { role }) => {
    const { isRace, tell, count } = kindOf(id);
    const list = rewardRows(id).map((reward) => ({
      id: reward.id,
      status: statusOf(role, reward),
      count: count?.(role, reward) ?? (isRace ? comers(reward) : takenOf(role, reward)),
    }));
    return { total: totalOf(role, id), list, time: leftOf(role, id), ...tell?.(role, rewardRows(id)) };
  },
  1112: ({ strValue: activity, strValue2: id }, { role }) => {
    claim(role, activity, id);
    return null;
  },
  1119: (_, { role }) => ({ list: running(role).flatMap(({ id, type }) => (type === 3 ? id : [])) }),
} satisfies Replies;

/** The server was merged a day ago for who has been there for long. */
export const prepare: Prepare = (role, level) => {
  if (level >= 50) role.main.hefuTime = OPENED + 1000;
  // What he has done counts from there.
  sinceMerge(role);
  Object.assign(progress(role), { beasts: 3 * level, bosses: Math.floor(level / 20) });
  if (level >= 50)
    progress(role)
      .paid.add(today() - 1)
      .add(today());
};
