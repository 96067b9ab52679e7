/** A whole client without a page. It has one of everything, so a second client is a second import. */
import { loadScene, sceneRoot } from '#engine';
import { LoadingUI } from '#src/boot/LoadingUI';
import '#src/boot/managers';
import { LoaderManager } from '#src/data/files/LoaderManager';
import { startHeadless, step } from '#src/engine/headless';
import { PlatformManager } from '#src/platform/PlatformManager';
import '#src/prefabs';
import { ThingManager } from '#src/world/things/ThingManager';
import { startSandbox } from '../sandbox/server';
import { connectHost, download, until } from './network';

export { PlayerControl } from '#src/play/PlayerControl';
export { step, ThingManager };

/** Enters the game with the account's first character; frames have to go by until it is there. */
export function enter(url: string, account: string, files: typeof download = download): void {
  startHeadless({ files });
  connectHost();
  Object.assign(PlatformManager, { cdnUrl: `${url}/subres/`, accountId: account, serverId: '1' });
  PlatformManager.ip = url.replace('http://', '');
  LoaderManager.init();
  loadScene('main');
}

/** Once the player can see and press what is there. */
export const me = () => (sceneRoot.findBelow(LoadingUI).length ? null : ThingManager.instance.playerThing);
/** What this client knows of an actor. */
export const see = (id: string) => ThingManager.instance.getThing(id);

/** The same on a sandbox of its own, whose world stands still, until he can play there. */
export async function play(account: string) {
  const sandbox = await startSandbox({ alive: false });
  enter(sandbox.url, account);
  await until(me, step);
  return { sandbox, role: sandbox.game.accounts.get(account)!.roles[0]! };
}
