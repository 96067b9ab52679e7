import { SceneName } from '../data/const/scenes';
import { enterScene } from '../data/GameUtils.session';
import { HotUpdate } from '../platform/HotUpdate';

/** From the choice of a server to the game; an installed app looks for an update on the way. */
export function enterGame(failed?: () => void): void {
  enterScene(HotUpdate.isOpenHotUpdate ? 'hot-update' : SceneName.main, failed);
}
