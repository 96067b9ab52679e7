import { AudioSource, defer, isValid, Node } from '../engine';
import { rooms } from '../kit/rooms';
import { SceneClock } from './SceneClock';

/** The root of the main scene. */
export class Main extends SceneClock {
  static instance: Main | null = null;

  readonly #ui = this.refs({ loading: Node });

  override onLoad(): void {
    super.onLoad();
    Main.instance = this;
    const audio = this.getComponent(AudioSource);
    if (audio) rooms.sound.setAudioComp(audio);
    // All managers of the scene are in place by then, on which the loading screen relies; and nothing was drawn yet.
    defer(() => isValid(this) && (this.#ui.loading.active = true));
  }

  override onDestroy(): void {
    if (Main.instance === this) Main.instance = null;
  }
}
