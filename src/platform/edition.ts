/** What differs from one edition of the game to the next: an operator's build brings its own values. */
import type { PLATFORM } from './PLATFORM';

/** The sample operator that `npm start` serves beside the page. */
const sandbox = 'sandbox';

/** Addresses of an operator's HTTP servers, up to the port; without one they get the platform's usual port. */
export interface Operator {
  gateway: string;
  service: string;
}

/** Two lines of legal notes below the login. */
type Statement = readonly [string, string];

/** Pages of a portal that the game opens beside itself. Where one is missing, its button is, too. */
export interface PortalPages {
  /** Where its own program can be had. */
  program: string;
  /** What its members get, and where one becomes a member. */
  rights: string;
  membership: string;
  /** Where an account gets a phone number or a verified name. */
  phone: string;
  realName: string;
  /** Its players' group. */
  group: string;
  /** For who has claimed all there was. */
  thanks: string;
}

/** What a player agrees to. Each is a page, or, when it ends in ".txt", a text; the content server has those without a host. */
interface Documents {
  agreement: string;
  privacy: string;
  /** For which age the game is. */
  age: string;
}

export const edition = {
  operator: { gateway: sandbox, service: sandbox } as Operator,
  /** Platforms with servers of their own. */
  operators: {} as Partial<Record<PLATFORM, Operator>>,

  /** Content servers, ending in "subres/". */
  content: `${sandbox}/subres/`,
  /** Installed apps look for newer files before they enter the game. */
  updates: true,
  /** Nine letters and digits with which the content server scrambles its data. */
  contentKey: 'sandbox00',
  contents: { gowu: `${sandbox}/subres/`, xmxcx: `${sandbox}/subres/` },

  /** This game's id at the portals that want one with each order. */
  gameIds: {} as Partial<Record<PLATFORM, string>>,
  /** The line of the GM console that sends whatever is typed. */
  gmCommand: 'gm',

  /** 32 small letters and digits with which the baidu portal knows our messages. */
  baiduToken: 'sandboxsandboxsandboxsandbox0000',
  /** This game at the QQ game hall. */
  hallAppId: 'sandbox',

  /** Sites of the portals that check real names themselves. */
  portals: {
    driving: `${sandbox}/portal/driving`,
    liebao: `${sandbox}/portal/liebao`,
    huya: `${sandbox}/portal/huya`,
    yy: `${sandbox}/portal/yy`,
  },
  portalPages: {} as Partial<Record<PLATFORM, Partial<PortalPages>>>,
  /** This game at the swjoy portal, in general and for its phone cards; four digits sign what is asked there. */
  phoneCard: { gameId: '', cardGameId: '', signKey: '' },
  /** The publisher's official account, which players can follow. */
  officialAccount: '',
  ku25WeiDuanDownUrl: `${sandbox}/portal/ku25/box`,
  yychaowangiftUrl: `${sandbox}/portal/yy/member`,

  /** ByteDance's service for advertising results. */
  conversions: sandbox,
  /** 32 letters and digits that sign the question for a player's VIP level at the swjoy portal. */
  vipSignKey: 'sandboxsandboxsandboxsandbox0000',
  /** This game at the publisher that stands between us and WeChat, where it has a name of its own. */
  aggregator: { ios_pid: '', android_pid: '', pc_pid: '', gid: '', appName: '雾川远歌', secret: '' },
  /** Typed into the chat they flip the switches for measuring; an empty one matches nothing. */
  debugWords: { frames: '', log: '', items: '', attributes: '' },
  /** At the swjoy portal: this account sees every message of the connection. */
  diagnosticAccount: '',

  statement: [
    '本游戏故事与人物均为虚构，请勿与现实对应',
    '抵制不良游戏 拒绝盗版游戏 注意自我保护 谨防受骗上当 适度游戏益脑 沉迷游戏伤身',
  ] as Statement,
  statements: {} as Partial<Record<PLATFORM, Statement>>,
  documents: {
    agreement: 'documents/agreement.txt',
    privacy: 'documents/privacy.txt',
    age: 'documents/age.txt',
  } as Documents,
  /** Platforms with documents of their own. */
  documentsOf: {} as Partial<Record<PLATFORM, Documents>>,
  /** Creates roles where players are not asked for one: four small letters. */
  invitationCode: 'jzhz',
};
