/** What players of the QQ game hall and of Qzone get there, as entries of a menu. */
import { ConfigManager } from '../data/config/ConfigManager';
import { ACTIVE_STATUS } from '../data/const/systems';
import { GlobalData } from '../data/player/GlobalData';
import { type Button, host } from '../engine';
import { EventType } from '../kit/EventType';
import { format } from '../kit/format';
import { HttpUtils } from '../net/HttpUtils';
import { MsgId } from '../net/proto/MsgId';
import { PlatformManager } from '../platform/PlatformManager';
import { page } from '../platform/page';
import { CmdUtils } from '../ui/CmdUtils';
import { itemsOf } from '../ui/cells';
import type { Reward } from '../ui/RewardRow';
import type { TabData } from '../workshop/TabRow';
import type { PictureReward } from './PictureRow';
import { pageOf, withQuery } from './pages';

/**
 * An entry is built from the states of the moment and does not follow them; after a new answer it
 * has to be built again.
 */
export interface Entry extends TabData {
  readonly icon: `activity-${string}`;
  readonly picture: string;
  readonly info?: string;
  /** One gift… */
  readonly gift?: Reward;
  /** …or several. */
  readonly rewards?: readonly PictureReward[];
  readonly buttons?: readonly Action[];
}

export interface Action {
  readonly text: string;
  readonly press: () => void;
}

/** Claims what the server knows by a kind, and a level or an id. */
type Claim = (claimed: Claimed, button: Button) => void;
/**
 * Which fields are set depends on the gift: `kind` alone for single ones, `kind` with `level` for
 * those of a level, `id` for the rights of the hall's ranks.
 */
export interface Claimed {
  readonly kind?: number;
  readonly level?: number;
  readonly id?: string;
  /** The player is told of a success. */
  readonly tells?: boolean;
}

/**
 * One menu with its messages. `entries` sends nothing itself: it hands `claim` on to the gifts,
 * which call it when they are taken.
 */
export interface Side {
  /** Asks for all states; their answer raises one of the events. */
  readonly ask: 2340 | 2342 | 2356;
  readonly claim: 2341 | 2343 | 2357;
  readonly events: readonly (typeof EventType)[
    | 'PLATFORM_QQ_DATINGSTATUS'
    | 'PLATFORM_QQ_DAKASTATUS'
    | 'PLATFORM_QQ_ZONE_STATUS'
    | 'PLATFORM_QQ_LVCHANGE'][];
  readonly entries: (claim: Claim) => Entry[];
}

const me = () => GlobalData.playerData;
type States = ReadonlyMap<string, number>;
const { Active_NotGet, Active_CanGet, Active_HasGet } = ACTIVE_STATUS;

/** There 0 can be claimed, 1 was claimed, and all else is not reached. */
const statusOf = (states: States, key: string): number =>
  ({ 0: Active_CanGet, 1: Active_HasGet })[states.get(key) ?? -1] ?? Active_NotGet;
/**
 * Decides whether a tab is lit; an empty list leaves it dark.
 */
const canTake = (rewards: readonly Reward[]) => rewards.some(({ status }) => status === Active_CanGet);

// ---- gifts for newcomers, for each day and for levels ----

const [DAY, LEVELS] = [2, 3];
/** The signs of their tabs: for newcomers, for days, for levels. */
const signs = ['activity-gift', 'activity-calendar', 'activity-laurels'] as const;
/**
 * `type` does three jobs: as text it is the key of the state, it is the `kind` of the claim, and
 * less one it picks the sign of the tab.
 */
interface Row {
  readonly type: number;
  readonly desc: string;
  readonly img: string;
  readonly rewardPar: string[][] | null;
}
type LevelRow = ReturnType<typeof ConfigManager.getQqPlatDaTingDengJiData>[number];

const single = (states: States, { type, rewardPar, desc }: Row, claim: Claim): Reward => ({
  text: desc,
  items: itemsOf(rewardPar),
  status: statusOf(states, String(type)),
  take: (button) => claim({ kind: type, tells: true }, button),
});
type ToldLevel = LevelRow & { readonly desc: string };
/**
 * The key must be spelled as the handlers of the answers write it: kind 3 and level 30 give
 * "3_30". A key that is absent counts as not reached. The level also fills the %s in the text.
 */
const ofLevels = (states: States, kind: number, rows: readonly ToldLevel[], claim: Claim) =>
  rows.map(({ completeConditionPar: level, rewardPar, desc }) => ({
    text: format(desc, level),
    items: itemsOf(rewardPar),
    status: statusOf(states, `${kind}_${level}`),
    take: (button: Button) => claim({ kind, level }, button),
  }));

/**
 * A row becomes one gift, except a row for levels without a reward of its own, which opens into a
 * list with one gift for each level.
 */
function entriesOf(states: States, rows: readonly Row[], levels: readonly LevelRow[], claim: Claim): Entry[] {
  return rows.map((row) => {
    const info = row.type === DAY ? '每日可领取一次' : '每份礼包可领取一次';
    // Type 2 takes signs[1], the calendar. A type beyond the three signs falls back to the first.
    const head = { title: row.desc, icon: signs[row.type - 1] ?? signs[0], picture: row.img, info };
    if (row.type !== LEVELS || row.rewardPar) {
      const gift = single(states, row, claim);
      return { ...head, gift, lit: canTake([gift]) };
    }
    const desc = '等级达到<br/><color=#00ff00>%s级</color>';
    // The spread puts this text over any that the row brings, and ofLevels then fills in the
    // level.
    const told = levels.map((level) => ({ ...level, desc }));
    const rewards = ofLevels(states, LEVELS, told, claim);
    return { ...head, rewards, lit: canTake(rewards) };
  });
}

// ---- levels of the hall ----

/** By code: the rank that opens rights, and the name. */
const ranks: Readonly<Record<number, readonly [rank: number, name: string]>> = {
  3: [1, '潜力咖'],
  4: [2, '准玩咖'],
  1: [3, '大玩咖'],
  2: [4, '超级大玩咖'],
};
/**
 * What `btnstatus` says about a row: claim a gift, open a page in the hall, or recharge.
 */
const Press = { gift: 1, page: 2, recharge: 3 } as const;
const HELP = 'qqgameprotocol:///openembedwebdialog Caption=特权获取说明 Width=700 Height=500 New=1 Url=';
const openInHall = (address: string) => host.call('sendCData', 'url', address);

function rights(claim: Claim): Entry[] {
  const { dawankaLv, dawankaScore, dawankaTiyanLv } = me().platformInfo;
  // dawankaTiyanLv goes before dawankaLv unless it is 0. The codes do not rise with the ranks, so
  // rights are compared by rank: code 1 has rank 3, code 4 has rank 2. An unknown code gets rank
  // 0.
  const code = dawankaTiyanLv || dawankaLv;
  const [rank, name] = ranks[code] ?? [0, '无'];
  const states = me().qq_dakawan_reward;
  const info = `当前等级：<color=#FFF100>${name}</color>  咖值：<color=#00ff00>${dawankaScore}</color>`;
  const help = { text: '特权说明', press: () => openInHall(HELP + pageOf('rights')) };
  const unlock = { text: '充值解锁', press: CmdUtils.showRecharge };
  return ConfigManager.getQqDaWanKaData()
    .filter((group) => group?.length)
    .map((group) => {
      // The first row speaks for its whole group; the filter above has removed empty groups, so
      // there is one. Rank 2 opens groups with a parentindex up to 2, and one with 3 stays locked.
      const isOpen = rank >= group[0]!.parentindex;
      const rewards = group.map((row): PictureReward => {
        const { id, lv, nameImg, btnstatus, reward, testreward, desc, weburl } = row;
        // Only gifts have a state on the server. Rows that lead somewhere stay at Active_NotGet,
        // so they do not light the tab.
        const status = btnstatus === Press.gift ? statusOf(states, id) : Active_NotGet;
        const isHere = btnstatus !== Press.page || !!page.sendCData;
        // Three captions follow from this: an open page or recharge row says where to go, an open
        // page row without sendCData says that it works in the hall, and the rest are locked. Only
        // the first can be pressed.
        const leads = btnstatus !== Press.gift && isOpen;
        const caption = leads ? (isHere ? '前往' : '大厅内可用') : '未解锁';
        // A row whose `lv` equals dawankaTiyanLv shows `testreward`, if it has one, and otherwise
        // `reward`. The caption is added only while there is nothing to claim or to show as
        // claimed.
        return {
          text: desc,
          picture: nameImg,
          status,
          items: itemsOf((dawankaTiyanLv === lv && testreward) || reward),
          ...(status === Active_NotGet && { price: caption, isOffered: leads && isHere }),
          take: (button) => {
            if (btnstatus === Press.gift) claim({ id }, button);
            else if (btnstatus === Press.page) openInHall(weburl);
            else CmdUtils.showRecharge();
          },
        };
      });
      // The help button needs both the hall's own call and an address; the button to recharge
      // disappears once the group is open.
      return {
        title: `${ranks[group[0]!.lv]?.[1] ?? ''}特权`,
        icon: 'activity-vip',
        picture: 'plat_qq_rights',
        info,
        rewards,
        lit: canTake(rewards),
        buttons: [...(page.sendCData && pageOf('rights') ? [help] : []), ...(isOpen ? [] : [unlock])],
      };
    });
}

// ---- members with a yellow diamond ----

const Yellow = { newcomer: 4, level: 5, day: 6, second: 7, year: 8 } as const;

/** Where one becomes such a member, or stays one; by the month or by the year. */
function payButtons(): Action[] {
  // Without an address for membership there are no buttons at all.
  const address = pageOf('membership');
  if (!address) return [];
  const { accountId } = PlatformManager;
  const open = (query: Record<string, string>) => () => HttpUtils.openWebUrl(withQuery(address, query));
  const month = open({ aid: `game${accountId}.op` });
  const year = open({ aid: `game${accountId}.yop`, paytime: 'year' });
  // Kinds 2 and 4 are offered just the renewal by the year. Kinds 1 and 3 may renew or change to
  // the year, and any other kind is invited to join.
  const { huangzuanType: kind } = me().platformInfo;
  if (kind === 2 || kind === 4) return [{ text: '续费年费黄钻', press: year }];
  return [
    { text: kind === 1 || kind === 3 ? '续费黄钻' : '开通黄钻', press: month },
    { text: '开通年费黄钻', press: year },
  ];
}

function yellow(claim: Claim): Entry[] {
  const states = me().qq_huangzuan_reward;
  // The items come from the configuration unless the caller passes some. The gift by level passes
  // an empty list, since what it holds is told by the rows in `shown`.
  const gift = (kind: number, text: string, items = promised(kind)): Reward => ({
    text,
    items: itemsOf(items),
    status: statusOf(states, String(kind)),
    take: (button) => claim({ kind }, button),
  });
  const daily = ConfigManager.getQqZoneLiBaoData(Yellow.day);
  const days = [
    gift(Yellow.day, '黄钻每日礼包<br/>按黄钻等级领取', []),
    gift(Yellow.second, '豪华黄钻每日礼包'),
    gift(Yellow.year, '年费黄钻每日礼包'),
  ];
  // These rows only show what each level gets a day. They cannot be taken, so the tab's light is
  // worked out from `days` alone.
  const shown = daily.map(({ completeConditionPar: level, rewardPar }) => ({
    text: `黄钻<color=#FFF100>${level}级</color>每日可得`,
    items: itemsOf(rewardPar),
    status: Active_NotGet,
    price: `黄钻${level}级`,
    isOffered: false,
    take: () => {},
  }));
  // Here the texts come from the configuration rows themselves, and the states have keys like "5_"
  // with the level.
  const levels = ofLevels(states, Yellow.level, ConfigManager.getQqZoneLiBaoData(Yellow.level), claim);
  const newcomer = gift(Yellow.newcomer, '黄钻新手礼包');
  const buttons = payButtons();
  const head = { picture: 'qzone_hzbg', buttons };
  return [
    {
      ...head,
      title: '新手礼包',
      icon: signs[0],
      info: '黄钻会员可领取一次',
      gift: newcomer,
      lit: canTake([newcomer]),
    },
    {
      ...head,
      title: '每日礼包',
      icon: signs[1],
      info: '黄钻会员每日可领取一次',
      rewards: [...days, ...shown],
      lit: canTake(days),
    },
    {
      ...head,
      title: '等级礼包',
      icon: signs[2],
      info: '每份礼包可领取一次',
      rewards: levels,
      lit: canTake(levels),
    },
  ];
}
/**
 * Null where the configuration has no such row. As a constant it exists only after the module has
 * run to here, which is enough because `yellow` is not called before that.
 */
const promised = (key: number) => ConfigManager.getQqZoneDaTingData(null, String(key))?.rewardPar ?? null;

/**
 * `zone` and `yellow` share messages and event, because one answer brings the states of both.
 * `rights` also listens for a change of the player's level there, which can open groups without
 * any new states.
 */
export const sides = {
  hall: {
    ask: MsgId.C2S_2340,
    claim: MsgId.C2S_2341,
    events: [EventType.PLATFORM_QQ_DATINGSTATUS],
    entries: (claim) =>
      entriesOf(
        me().qq_datingtequan_reward,
        ConfigManager.getQqDaTingData(),
        ConfigManager.getQqPlatDaTingDengJiData(),
        claim,
      ),
  },
  rights: {
    ask: MsgId.C2S_2342,
    claim: MsgId.C2S_2343,
    events: [EventType.PLATFORM_QQ_DAKASTATUS, EventType.PLATFORM_QQ_LVCHANGE],
    entries: rights,
  },
  zone: {
    ask: MsgId.C2S_2356,
    claim: MsgId.C2S_2357,
    events: [EventType.PLATFORM_QQ_ZONE_STATUS],
    entries: (claim) =>
      entriesOf(
        me().qq_zone_reward,
        ConfigManager.getQqZoneDaTingData('qqzone'),
        ConfigManager.getQqZoneLiBaoData(LEVELS),
        claim,
      ),
  },
  yellow: {
    ask: MsgId.C2S_2356,
    claim: MsgId.C2S_2357,
    events: [EventType.PLATFORM_QQ_ZONE_STATUS],
    entries: yellow,
  },
} satisfies Record<string, Side>;
