/** Sponsoring: three ranks, bought one after the other, each for good. */
import { NET_ATT } from '../attr/NetAtt';
import type { RowOf } from '../config/rows';
import { GlobalData } from './GlobalData';

type VipRow = RowOf<'VipData'>;

/** `type`: its rows of `VipData`. `product`: its row of `RechargeData`. */
export const sponsorRanks = [
  { attribute: NET_ATT.attr_huangjin_vip, type: 3, product: '2216' },
  { attribute: NET_ATT.attr_zuanshi_vip, type: 4, product: '2217' },
  { attribute: NET_ATT.attr_wangzhe_vip, type: 5, product: '2218' },
] as const;

/** Whatever may bring a right: a level of VIP or of the soul ring, or a rank. */
export const ladders = [
  { attribute: NET_ATT.net_vip, type: 1 },
  { attribute: NET_ATT.attr_hunhuan_lv, type: 2 },
  ...sponsorRanks,
] as const;
export const rightsFrom = ladders.map(({ attribute }) => attribute);

/** What all of them bring together: numbers add up. */
export const sumOfRight = (
  right: keyof VipRow,
  levelOf: (attribute: NET_ATT) => number,
  rungOf: (level: number, type: number) => VipRow | null | undefined,
): number =>
  ladders.reduce((sum, { attribute, type }) => {
    const level = levelOf(attribute);
    return sum + Number((level > 0 && rungOf(level, type)?.[right]) || 0);
  }, 0);

export const SponsorRank = { gold: 0, diamond: 1, king: 2 } as const;

export const hasRank = (rank: number): boolean =>
  GlobalData.playerData.getNetNumber(sponsorRanks[rank]!.attribute) === 1;

/** The first rank that the player does not have; -1 when he has all. */
export const nextRank = (): number => sponsorRanks.findIndex((_, rank) => !hasRank(rank));
