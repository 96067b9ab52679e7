/** Gifts of QQ: of its game hall, of Qzone, and for the levels that players have there. */
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import type { Role } from '../world';
import { TAKEN, TOO_EARLY } from './dues';
import { atPortal, claimed, levelOf } from './portals';

interface Gift {
  readonly mark: string;
  readonly isReached: boolean;
  readonly daily: boolean;
  readonly items: string[][] | null | undefined;
}

/** 0 can be claimed, 1 was claimed, and -1 is not reached. */
function stateOf(role: Role, { mark, daily, isReached }: Gift): number {
  if (claimed(role, daily).has(mark)) return 1;
  return isReached ? 0 : -1;
}

function take(role: Role, gift: Gift): void {
  const state = stateOf(role, gift);
  if (state !== 0) throw new Refusal(state === 1 ? TAKEN : TOO_EARLY);
  role.earn(gift.items ?? []);
  claimed(role, gift.daily).add(gift.mark);
}

// ---- the hall and Qzone. Kinds: 1 for newcomers, 2 for everybody every day, from 4 on for members ----

const places = {
  hall: { singles: () => rows('PlatQqDaTingData'), ladders: () => rows('PlatQqChengZhangLiBaoData') },
  zone: { singles: () => rows('PlatQqZoneDaTing'), ladders: () => rows('PlatQqZoneLiBao') },
} as const;
type Place = keyof typeof places;

/** Those for each level here, and for each level there. */
const [HERE, THERE] = [3, 5];
/** What a member gets every day grows with his level there. */
const GROWS = 6;
const DAILY: readonly number[] = [2, GROWS, 7, 8];
/** Kinds of members, by kind of gift. */
const members: Readonly<Record<number, readonly number[]>> = {
  4: [1, 2, 3, 4],
  [GROWS]: [1, 2, 3, 4],
  7: [3, 4],
  8: [2, 4],
};

const ladder = (place: Place, kind: number) =>
  places[place].ladders().filter(({ typeparent }) => typeparent === kind);

function giftOf(role: Role, place: Place, kind: number, level = 0): Gift {
  const reached = kind === HERE ? role.main.lv : levelOf(role);
  const steps = ladder(place, kind);
  const step = steps.findLast(({ completeConditionPar: from }) =>
    kind === GROWS ? from <= reached : from === level,
  );
  const gift = steps.length ? step : places[place].singles().find(({ type }) => type === kind);
  const isFor = members[kind]?.includes(atPortal(role).huangzuanType) ?? true;
  return {
    // Of the others there is only one, whatever was asked for.
    mark: place + kind + (kind === HERE || kind === THERE ? `_${level}` : ''),
    isReached: !!gift && isFor && (!step || step.completeConditionPar <= reached),
    daily: DAILY.includes(kind),
    items: gift?.rewardPar,
  };
}

const single = (role: Role, place: Place, kind: number) => stateOf(role, giftOf(role, place, kind));
const levels = (role: Role, place: Place, kind: number) =>
  ladder(place, kind).map(({ completeConditionPar: level }) => ({
    intValue: level,
    intValue2: stateOf(role, giftOf(role, place, kind, level)),
  }));
const forAll = (role: Role, place: Place) => ({
  xinshou: single(role, place, 1),
  everyday: single(role, place, 2),
  lvAwards: levels(role, place, HERE),
});

// ---- levels of the hall ----

/** The rank of each level code. */
const ranks: Readonly<Record<number, number>> = { 3: 1, 4: 2, 1: 3, 2: 4 };

function rightOf(role: Role, id: string): Gift {
  const right = row('PlatQqFuliData', id);
  if (!right) throw new Refusal(TOO_EARLY);
  const { lv, parentindex, btnstatus, reward, testreward } = right;
  const { dawankaLv, dawankaTiyanLv } = atPortal(role);
  const rank = ranks[dawankaTiyanLv || dawankaLv] ?? 0;
  return {
    mark: `right${id}`,
    isReached: btnstatus === 1 && rank >= parentindex,
    daily: false,
    items: (dawankaTiyanLv === lv && testreward) || reward,
  };
}

export default {
  2340: (_request, { role }) => forAll(role, 'hall'),
  2341: ({ intValue: kind, intValue2: level }, { role }) => {
    take(role, giftOf(role, 'hall', kind, level));
    return { intValue: kind, intValue2: level };
  },
  2342: (_request, { role }) => ({
    list: rows('PlatQqFuliData')
      .filter(({ btnstatus }) => btnstatus === 1)
      .map(({ id }) => ({ strValue: id, intValue: stateOf(role, rightOf(role, id)) })),
  }),
  2343: ({ strValue: id }, { role }) => {
    take(role, rightOf(role, id));
    return { strValue: id };
  },
  2356: (_request, { role }) => ({
    ...forAll(role, 'zone'),
    hzXinshou: single(role, 'zone', 4),
    hzLvAwards: levels(role, 'zone', THERE),
    hzEvery: single(role, 'zone', GROWS),
    hhEvery: single(role, 'zone', 7),
    nfEvery: single(role, 'zone', 8),
  }),
  2357: ({ intValue: kind, intValue2: level }, { role }) => {
    take(role, giftOf(role, 'zone', kind, level));
    return { intValue: kind, intValue2: level };
  },
} satisfies Replies;
