/** The real game on the sandbox. Once the character stands on its map, it hears only what a bench tells it. */
import { engine, host, sceneRoot } from '#engine';
import { registerMaterial } from '#src/engine/view/index';
import { EventCenter } from '#src/kit/EventCenter';
import { EventType } from '#src/kit/EventType';
import { NetClient } from '#src/net/NetClient';
import { SocketManager } from '#src/net/SocketManager';
import { fillHost } from '#src/platform/browser/host';
import '#src/prefabs';
import { enterMain, prepare } from '#src/tools/direct';
import { materials } from '../../resources/shader/materials';
import { rest, started } from './turns';

const HEARTBEAT = 6;

export async function enterGame(): Promise<void> {
  await started;
  fillHost();
  host.platform.debug = false;
  for (const [name, code] of Object.entries(materials)) registerMaterial(name, code);
  prepare();
  // Loading and the map advance only with frames, and nobody else steps the engine yet; it stops
  // below so that a bench has every frame to itself.
  const frames = setInterval(() => engine.step(1 / 60), 5);
  // Listens before `enterMain` begins, or the event could pass unheard and the wait would never
  // end.
  const shown = new Promise<void>((resolve) =>
    EventCenter.instance.once(EventType.MAP_SHOWN, () => resolve()),
  );
  await enterMain();
  await shown;
  while (sceneRoot.getChild('Canvas/loading')) await new Promise((next) => setTimeout(next, 50));
  clearInterval(frames);
  const client = NetClient.getInstance();
  // From here on the sandbox reaches the client only with heartbeats; a bench calls
  // `onDealMessage` itself and does not pass through here.
  SocketManager.instance.regesitDealFun((id, ...frame) => {
    if (id === HEARTBEAT) client.onDealMessage(id, ...frame);
  });
  await rest();
}
