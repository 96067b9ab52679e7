/** What the portals give their players: the tables about it are made from here. */
import { PLATFORM } from '#src/platform/PLATFORM';

const THINGS = ['280601', '243001', '210003', '243002', '251401', '243004', '221502'];

/** Three things, more of them with each step. */
export const giftOf = (step: number, count = 3) =>
  Array.from({ length: count }, (_, i) => {
    const id = THINGS[(step + i) % THINGS.length]!;
    return [id, id === '280601' ? 50 * (step + 1) : (step + 1) * (3 - Math.min(i, 2)) * 2] as const;
  });

/** A row for each portal and step; ids go on from one portal to the next. */
export const ofEach = <Step, Row extends object>(
  portals: readonly string[],
  steps: readonly Step[],
  row: (step: Step, index: number) => Row,
) =>
  portals
    .flatMap((platform) =>
      steps.map((step, index) => ({ platform, index, item: giftOf(index), ...row(step, index) })),
    )
    .map((one, id) => ({ id, ...one }));

/** A table with the same gift for each portal. */
export const giftTable = (portals: readonly string[], item: ReturnType<typeof giftOf>) => ({
  columns: { id: 'string', platform: 'string', item: 'array;,' },
  rows: portals.map((platform, id) => ({ id: String(id), platform, item })),
});

const { swjoy, driving, yy, liebao, huya, eyss, ku25, qidian, xunwan, game45 } = PLATFORM;

export const portals = {
  /** A gift for who comes through their own program, and lists for days and levels. */
  box: [swjoy, driving, yy, liebao, huya],
  hall: [eyss],
  ku25: [ku25],
  phone: [qidian, swjoy, eyss],
  vip: [yy, huya, liebao, xunwan, game45],
  daily: [eyss, yy, huya, liebao, xunwan],
  titles: [xunwan],
} as const;

/** From a level at the portal on, up to the highest one. */
export const spans = [
  [1, 8],
  [3, 8],
  [5, 8],
  [7, 8],
] as const;
/** One portal has kinds of members in place of levels. */
export const reachedAt = ({ platform, index }: { platform: string; index: number }) =>
  platform === xunwan ? [index + 1, index + 1] : spans[index]!;
export const member = ['白金会员', '超级会员', '年费白金会员', '年费超级会员'] as const;
