/**
 * The one order in which the managers of the game start and stop. A feature's `register.ts` takes its places by name:
 *
 *     export const managers = {
 *       ChatManager: { start: () => ChatManager.init(), stop: () => ChatManager.destroy() },
 *     } satisfies Managers;
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { attempt } from '../engine';
import { TimeManager } from '../kit/TimeManager';
import { NetClient } from '../net/NetClient';
import { ReLoginManager } from '../net/ReLoginManager';
import { SocketManager } from '../net/SocketManager';
import { PlatformManager } from '../platform/PlatformManager';

export interface Manager {
  readonly start?: () => void;
  readonly stop?: () => void;
}
export type Managers = { readonly [Name in ManagerName]?: Manager };
type ManagerName = Extract<(typeof first | typeof second | typeof last)[number], string>;

const ask =
  (...ids: number[]) =>
  (): void => {
    for (const id of ids) NetClient.sendMsg(id);
  };

/** The own character is there; the map and its items are not. */
const first = [
  'SetManager',
  'ChatManager',
  'SysOpenManager',
  'ShopManager',
  'SkillControl',
  'QuickBarManager',
  'TishengManager',
  'PortalGifts',
  'RedPointManager',
] as const;

/** The main interface stands. */
const second = [
  function keepAtHome(): void {
    const ids = ConfigManager.getGlobalPars('kuafuLocalSendCode');
    if (ids) SocketManager.instance.regesitKuaFuMsgIds(ids);
  },
  'MsgManager',
  'PopManager',
  'PickManager',
  'PickPetManager',
  'SocialManager',
  'AIManager',
  'KeyCodeManager',
  'ActiveManager',
  'GuideManager',
  ask(1085, 1119, 1832),
  'GuildManager',
  'RechargeManager',
  ask(9, 10, 295, 553, 318),
  'ItemManager',
  function askPortalRewards(): void {
    if (PlatformManager.isQQgame()) ask(2340, 2342)();
    if (PlatformManager.isQQzone()) ask(2356)();
  },
] as const;

/** The main scene ends. Nothing of this login may reach the next one. */
const last = [
  'AIManager',
  'PlayerControl',
  'MapControl',
  () => TimeManager.destroyInstance(),
  'SetManager',
  'ChatManager',
  'SysOpenManager',
  'PickManager',
  'PickPetManager',
  'KeyCodeManager',
  'GuideManager',
  'ItemManager',
  // A return that is under way would answer for the next character.
  () => ReLoginManager.destroyInstance(),
  () => NetClient.destroyInstance(),
  'SocialManager',
  'ActiveManager',
  'GuildManager',
  'Territories',
  'RechargeManager',
  'PortalGifts',
  'MapManager',
  'TipsManager',
  'RedPointManager',
  'MsgManager',
] as const;

/** What the features bring. One that is not there yet leaves its place empty. */
const features = import.meta.glob<{ managers?: Managers }>('../*/register.ts', { eager: true });
const present: Managers = Object.assign({}, ...Object.values(features).map(({ managers }) => managers));

export const startFirst = (): void => run(first, 'start');
export const startSecond = (): void => run(second, 'start');
export const stopAll = (): void => run(last, 'stop');

function run(order: readonly (ManagerName | (() => void))[], step: keyof Manager): void {
  for (const entry of order) {
    const [name, call] = typeof entry === 'string' ? [entry, present[entry]?.[step]] : [entry.name, entry];
    // A mistake of one stops none of the others.
    attempt(() => call?.(), `${step} of ${name}`);
  }
}
