/** What surrounds the game may bring globals of its own: a portal's page, a publisher's SDK, a mini game's boot. */

import type { AppHost } from './appHost';

type Answered = (reply: unknown) => void;

/** Takes reports on the player's role. */
export interface RoleReports {
  push_role_create(role: object, answered: Answered): void;
  push_role_login(role: object, answered: Answered): void;
  push_role_level(role: object, answered: Answered): void;
}

interface Aggregator extends RoleReports {
  init(settings: object): void;
  login(
    answered: (reply: {
      code: number;
      juhe_token?: string;
      juhe_user_id?: string;
      channel_uid?: string;
    }) => void,
  ): void;
  /** Whether a text may be shown to others: 1 for yes. */
  msgSecCheck?(
    what: { content: string; scene: number },
    answered: (reply: { code: number; message: string }) => void,
  ): void;
}

export interface MiniGameHost {
  readonly app: 'wechat' | 'bytedance';
  launchOptions(): { query?: Record<string, string> };
  systemInfo(): { appName?: string; screenWidth?: number; screenHeight?: number };
  keepScreenOn(done: (kept: boolean) => void): void;
  /** Asks the player to log in where needed; null when that fails. */
  login(done: (codes: { code: string; anonymousCode: string } | null) => void): void;
  /** It loads newer versions of the game by itself; `ready` gets what starts the game anew with one. */
  watchUpdates?(ready: (restart: () => void) => void, failed: () => void): void;
  showModal?(title: string, text: string, confirmed: () => void): void;
  showToast?(text: string): void;
  /** Hands over who hears that the game is shown again or hidden, and what was typed on the host's own keyboard. */
  listen?(hear: (event: 'shown' | 'hidden' | 'keyboard-complete', told?: object) => void): void;
  /** Pays inside the app; the server tells the game when it is done. */
  requestGamePayment?(order: object, answered: Answered): void;
  /** Whether the game's picture is on the home screen; it gets an error's text, or null. */
  checkShortcut?(answered: (error: string | null, status: ShortcutStatus | null) => void): void;
  addShortcut?(answered: (error: string | null) => void): void;
  /** Records the screen; `share` offers a clip to friends. */
  recorder?(): GameRecorder;
  share?(clip: { title: string; channel: string; extra: object }, done: (shared: boolean) => void): void;
}

interface ShortcutStatus {
  readonly exist: boolean;
  readonly needUpdate: boolean;
}

/** What a portal says about itself; it may say more. */
export interface PfInfo {
  payUrl?: string;
  actionUrl?: string;
  /** Where the portal's own client can be had. */
  boxdownload?: string;
  gongYueUrl?: string;
  [name: string]: unknown;
}

export interface GameRecorder {
  watermark(): { width: number; height: number };
  start(order: { duration: number; isMarkOpen: boolean; locLeft: number; locTop: number }): void;
  stop(): void;
  listen(hear: {
    started(): void;
    stopped(videoPath: string): void;
    interrupted(): void;
    resumed(): void;
  }): void;
}

/** Sells through a publisher. */
interface PublisherShop {
  pay(order: object, answered: Answered): void;
}

export interface PageGlobals {
  pf?: PfInfo;
  /** The launch address, where the page's own does not hold the keys. */
  locationUrl?: string;
  /** Version of a mini game's build. */
  version?: string;
  /** The game hall's ear for what the game tells it. */
  sendCData?(command: string, argument: number | string): void;
  /** Ours: the game hall calls it when the player wants to leave. */
  try2Close?(): void;
  /** Qzone's pay window for an order. */
  buyInQzone?(order: string, bought: () => void): void;
  XueMaoGameSdk?: RoleReports & Partial<PublisherShop>;
  Jhweapp?: Aggregator & Partial<PublisherShop>;
  /** Only the web view of an installed app has it, from the start. */
  appHost?: AppHost;
  /** Only mini games have it, from the start. */
  miniGameHost?: MiniGameHost;
  /** What a ByteDance host told at the start. */
  options?: ReturnType<MiniGameHost['launchOptions']>;
  systemInfo?: ReturnType<MiniGameHost['systemInfo']>;
}

export const page = globalThis as PageGlobals;
