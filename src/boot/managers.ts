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
import { askForThings } from '../net/handlers/login';
import { NetClient } from '../net/NetClient';
import { catchUp } from '../net/newDay';
import { MsgId } from '../net/proto/MsgId';
import { ReLoginManager } from '../net/ReLoginManager';
import { SocketManager } from '../net/SocketManager';
import { PlatformManager } from '../platform/PlatformManager';

export interface Manager {
  readonly start?: () => void;
  /** A lost player is back: what it asks the server at its start it asks again. */
  readonly again?: () => void;
  readonly stop?: () => void;
}
export type Managers = { readonly [Name in ManagerName]?: Manager };
type ManagerName = Extract<(typeof first | typeof second | typeof last)[number], string>;
type Order = readonly (ManagerName | Manager)[];

const send = (...ids: number[]): void => {
  for (const id of ids) NetClient.sendMsg(id);
};
const asks = (ask: () => void): Manager => ({ start: ask, again: ask });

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
  { start: keepAtHome },
  'MsgManager',
  'PopManager',
  'PickManager',
  'PickPetManager',
  'SocialManager',
  'AIManager',
  'KeyCodeManager',
  'ActiveManager',
  'GuideManager',
  asks(() => send(MsgId.S2C_1085, MsgId.C2S_1119, MsgId.C2S_1832)),
  'GuildManager',
  'RechargeManager',
  // The server tells all the rest now; who comes back has heard it with message 16.
  { start: () => send(MsgId.C2S_9, MsgId.C2S_10) },
  asks(() => send(MsgId.C2S_295, MsgId.C2S_553, MsgId.C2S_318)),
  'ItemManager',
  asks(() => {
    if (PlatformManager.isQQgame()) send(MsgId.C2S_2340, MsgId.C2S_2342);
    if (PlatformManager.isQQzone()) send(MsgId.C2S_2356);
  }),
] as const;

function keepAtHome(): void {
  const ids = ConfigManager.getGlobalPars('kuafuLocalSendCode');
  if (ids) SocketManager.instance.regesitKuaFuMsgIds(ids);
}

/** The main scene ends. Nothing of this login may reach the next one. */
const last = [
  'AIManager',
  'PlayerControl',
  'MapControl',
  { stop: () => TimeManager.destroyInstance() },
  'SetManager',
  'ChatManager',
  'SysOpenManager',
  'PickManager',
  'PickPetManager',
  'KeyCodeManager',
  'GuideManager',
  'ItemManager',
  // A return that is under way would answer for the next character.
  { stop: () => ReLoginManager.destroyInstance() },
  { stop: () => NetClient.destroyInstance() },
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

/** What the features bring. */
const features = import.meta.glob<{ managers?: Managers }>('../*/register.ts', { eager: true });
const present: Required<Managers> = Object.assign({}, ...Object.values(features).map((its) => its.managers));

export const startFirst = (): void => run(first, 'start');
export const startSecond = (): void => run(second, 'start');
export const stopAll = (): void => run(last, 'stop');

/** On a new line: what happened on the old one may never have been told. */
export function askAgain(): void {
  catchUp();
  askForThings();
  for (const order of [first, second]) run(order, 'again');
}

function run(order: Order, step: keyof Manager): void {
  for (const entry of order) {
    const [name, manager] =
      typeof entry === 'string' ? [entry, present[entry]] : [order.indexOf(entry), entry];
    // A mistake of one stops none of the others.
    attempt(() => manager[step]?.(), `${step} of ${name}`);
  }
}
