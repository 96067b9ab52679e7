import { SceneName } from '../data/const/scenes';
import { enterScene } from '../data/GameUtils.session';
import { host } from '../engine';
import { HotUpdate } from '../platform/HotUpdate';

/** From the choice of a server to the game; an installed app looks for an update on the way. */
export function enterGame(failed?: () => void): void {
  const updates = host.platform.native && HotUpdate.isOpenHotUpdate;
  enterScene(updates ? 'hot-update' : SceneName.main, failed);
}
