/*
 * Brings the server choice into four states for pictures: the notice, the list of servers, the
 * agreement and a login that fails. Each act enters the scene afresh through `enter` and then
 * calls the view's methods directly instead of pressing buttons.
 */
import { loadScene, sceneRoot } from '../../engine';
import { PLATFORM } from '../../platform/PLATFORM';
import { PlatformManager } from '../../platform/PlatformManager';
import type { Act, Clock } from '../../tools/shots';
import { ZoneServer } from './ZoneServer';

/** As a player of a platform with a gateway. */
async function enter({ rest }: Clock, accountId: string): Promise<ZoneServer> {
  // Must come before the scene, which reads the platform and logs in while it loads.
  Object.assign(PlatformManager, { pid: PLATFORM.rjquick, accountId });
  PlatformManager.initPFInfo();
  loadScene('zoneServer');
  await rest();
  await rest();
  return sceneRoot.findBelow(ZoneServer)[0]!;
}

export const notice: Act = async (clock) => {
  const zone = await enter(clock, 'newcomer');
  zone._showNoticeView(true);
  await clock.rest();
};
export const servers: Act = async (clock) => {
  const zone = await enter(clock, 'newcomer');
  zone._showServerList();
  await clock.wait(1);
  await clock.rest();
};
export const agreement: Act = async (clock) => {
  const zone = await enter(clock, 'newcomer');
  zone._showYinsiView('0');
  await clock.rest();
};
export const refused: Act = (clock) => enter(clock, 'broken').then(() => {});
