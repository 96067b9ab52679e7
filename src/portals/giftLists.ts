/** Gifts that a portal gives its players one by one, as pages and windows list them. */
import { ConfigManager } from '../data/config/ConfigManager';
import type { Pairs } from '../data/config/rows/cells';
import { ACTIVE_STATUS } from '../data/const/systems';
import { format } from '../kit/format';
import { MsgManager } from '../ui/messages/MsgManager';
import { openPage } from './pages';
import { PortalSlot } from './slots';

interface Gift {
  readonly id: number;
  readonly index: number;
  readonly item?: Pairs;
}

/** Messages that ask for states, each with the one that claims. */
export const claims = {
  2274: 2275,
  2276: 2277,
  2346: 2347,
  2348: 2349,
  2350: 2351,
  2352: 2353,
  2354: 2355,
} as const;

export interface GiftList<Row extends Gift = Gift> {
  readonly ask: keyof typeof claims;
  /** Of the gifts that 2352 tells about. */
  readonly kind?: number;
  /** By what the server knows a gift. It counts from `first` on. */
  readonly key: 'id' | 'index';
  readonly first?: number;
  /** Those of the player's portal. */
  readonly rows: () => Row[];
  readonly text: (row: Row, status: number) => string;
  readonly note?: (row: Row) => string;
  /** On the button: of a gift to claim, of one that is not reached, and of one that the server has not named. */
  readonly word?: string;
  readonly short?: string | ((row: Row) => string);
  readonly unnamed?: string;
  /** What a press does while the gift is not reached; without it there is none. */
  readonly explain?: () => void;
  /** They can be had every day. */
  readonly daily?: boolean;
  /** They keep their order; otherwise those to claim come first. */
  readonly keeps?: boolean;
  /** Its rows stand there before the server has answered. */
  readonly early?: boolean;
  readonly slot?: PortalSlot;
  /** The player is told of a success. */
  readonly tells?: boolean;
}

const list = <Row extends Gift>(one: GiftList<Row>) => one as unknown as GiftList;

/** "3", or "3-5". */
export const span = ([from, to = from]: readonly number[]): string =>
  from === to ? String(from) : `${from}-${to}`;

const byIndex = <Row extends Gift>(rows: Row[]): Row[] => rows.sort((a, b) => a.index - b.index);

// ---- what members of a portal get ----

const refuse = (text: string) => () => MsgManager.showErrorText(text);
const member = { key: 'index', keeps: true, early: true, tells: true, word: '立即领取' } as const;

const ofLevel = (text: string, explain: () => void) =>
  list({
    ...member,
    ask: 2276,
    rows: ConfigManager.getPlatVipGift,
    text: ({ viplv }) => format(text, viplv[0]),
    short: '立即领取',
    explain,
  });
const ofDay = (explain: () => void) =>
  list({
    ...member,
    ask: 2350,
    daily: true,
    rows: ConfigManager.getPlatDailyVipReward,
    text: ({ viplv }, status) =>
      format(
        '<color=#FFF100>V%s-V%s专属</color><br/>今天剩余次数<color=#00ff00>%s/1</color>',
        viplv[0],
        viplv.at(-1),
        status === ACTIVE_STATUS.Active_HasGet ? 0 : 1,
      ),
    short: '立即领取',
    explain,
  });

const MEMBERS = '<color=#FFF5E4>成为<color=#00ff00>%s</color>级会员<br/>     即可领取</color>';
const player = refuse('您的超玩会员等级不足，请升级');
const leopard = refuse('您的豹会员等级不足，请升级');
const join = () => openPage('membership');
const bought = { ...member, short: ({ desc }: { readonly desc: string }) => `开通${desc}`, explain: join };

export const giftLists = {
  login: list({
    ask: 2348,
    key: 'id',
    rows: ConfigManager.getPlatLoginReward,
    text: ({ desc, day }) => format(desc, day),
    slot: PortalSlot.loginDays,
  }),
  level: list({
    ask: 2346,
    key: 'id',
    rows: ConfigManager.getPlatRoleLvReward,
    text: ({ desc, lv }) => format(desc, lv),
    slot: PortalSlot.roleLevel,
  }),
  vip: list({
    ask: 2276,
    key: 'index',
    rows: () => byIndex(ConfigManager.getPlatVipGift()),
    text: ({ desc, viplv }) => (desc ? format(desc, span(viplv)) : `平台等级${span(viplv)}`),
    short: 'VIP等级不足',
    unnamed: '未达标',
    keeps: true,
    slot: PortalSlot.vip,
  }),
  daily: list({
    ask: 2350,
    daily: true,
    key: 'index',
    rows: ConfigManager.getPlatDailyVipReward,
    text: ({ viplv }) => `VIP${viplv[0]}`,
  }),
  recharge: list({
    ask: 2274,
    daily: true,
    key: 'index',
    first: 1,
    rows: ConfigManager.getHeZiMeiRiChongZhi,
    text: ({ rechargeNum }) => format('真实充值满<br/><color=#00ff00>%s钻石</color>', rechargeNum),
    keeps: true,
    early: true,
  }),

  huyaMember: ofLevel(MEMBERS, player),
  huyaDaily: ofDay(player),
  liebaoMember: ofLevel(MEMBERS, leopard),
  liebaoDaily: ofDay(leopard),
  xunwanMember: list({ ...bought, ask: 2276, rows: ConfigManager.getPlatVipGift, text: ({ desc }) => desc }),
  xunwanDaily: list({
    ...bought,
    ask: 2350,
    daily: true,
    rows: ConfigManager.getPlatDailyVipReward,
    text: ({ desc }) => desc,
  }),
  xunwanTitle: list({
    ...bought,
    ask: 2354,
    rows: ConfigManager.getChenghaoReward,
    text: ({ desc }) => desc,
  }),
  yySuper: list({
    ...member,
    ask: 2352,
    kind: 3,
    rows: () => ConfigManager.getYYVipSpecialByType(3),
    text: ({ viplv }) => format('成为超玩会员<color=#00ff00>VIP%s</color><br/>        即可领取', viplv[0]),
    short: '立即领取',
    explain: player,
    slot: PortalSlot.superMember,
    tells: false,
  }),
  yyDaily: { ...ofDay(player), slot: PortalSlot.vipDaily, tells: false },
} satisfies Record<string, GiftList>;
