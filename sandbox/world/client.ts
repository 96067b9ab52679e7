/** For tests: a whole client without a page. It has one of everything, so a second client is a second import. */
import { readFile } from 'node:fs/promises';
import { WebSocket } from 'ws';
import '../../src/boot/managers';
import { LoaderManager } from '../../src/data/files/LoaderManager';
import { addPrefabs, host, loadScene, ports, type Socket } from '../../src/engine';
import { startHeadless } from '../../src/engine/headless';
import type { JSX } from '../../src/engine/jsx/jsx-runtime';
import { PlatformManager } from '../../src/platform/PlatformManager';
import { ThingManager } from '../../src/world/things/ThingManager';

export { PlayerControl } from '../../src/control/PlayerControl';
export { step } from '../../src/engine/headless';
export { ThingManager };

addPrefabs(import.meta.glob<{ default: () => JSX.Element }>('/resources/prefab/**/*.tsx'));

/** Enters the game with the account's first character; frames have to go by until it is there. */
export function enter(url: string, account: string): void {
  startHeadless();
  ports.source!.fetch = async (file) => {
    // Without a host it is one of those that come with the client.
    if (!file.startsWith('http')) return readFile(`resources/made/${file}`);
    const reply = await fetch(file);
    if (!reply.ok) throw new Error(`status ${reply.status}`);
    return new Uint8Array(await reply.arrayBuffer());
  };
  host.socket = (address) => new WebSocket(address) as unknown as Socket;
  Object.assign(PlatformManager, { cdnUrl: `${url}/subres/`, accountId: account, serverId: '1' });
  PlatformManager.ip = url.replace('http://', '');
  LoaderManager.init();
  loadScene('main');
}

export const me = () => ThingManager.instance.playerThing;
/** What this client knows of an actor. */
export const see = (id: string) => ThingManager.instance.getThing(id);
