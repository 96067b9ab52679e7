import { NodeActionConst } from '../data/const/milestones';
import { SceneName } from '../data/const/scenes';
import { LoaderManager } from '../data/files/LoaderManager';
import { enterScene } from '../data/GameUtils.session';
import { AudioSource, host } from '../engine';
import { rooms } from '../kit/rooms';
import { firstScene } from '../platform/launch';
import { PlatformManager } from '../platform/PlatformManager';
import { MyComponent } from '../ui/MyComponent';

/** The first scene of web pages and mini games: finds out where the player comes from, and goes on from there. */
export class PreLoading extends MyComponent {
  override onLoad(): void {
    super.onLoad();
    const audio = this.getComponent(AudioSource);
    if (audio) rooms.sound.setAudioComp(audio);
    PlatformManager.initByUrl();
    LoaderManager.init();

    const next = firstScene();
    if (next === SceneName.zoneServer) host.call('hidePreLoading');
    if (next === SceneName.main) PlatformManager.sendActionNode(NodeActionConst.Loading);
    enterScene(next);
  }
}
