/** What the game needs is fetched before its loading screen asks for it. */
import { SceneName } from '../data/const/scenes';
import { DialogName } from '../data/DialogName';
import { DownLoadManager } from '../data/files/DownLoadManager';
import { MODEL_FILES, tablesFile } from '../data/files/dataFiles';
import { LoaderManager } from '../data/files/LoaderManager';
import { assets, host, Prefab } from '../engine';
import { firstScene } from '../platform/launch';
import { PlatformManager } from '../platform/PlatformManager';
import { LayerManager } from '../ui/LayerManager';
import { MyComponent } from '../ui/MyComponent';

/** Kept once somebody has played on this device. */
const PLAYED = 'hasPlayed';
export const rememberPlayer = (): void => host.storage.set(PLAYED, 'true');

/** Whatever does not come now is asked for again when it is needed. */
function fetchGame(): void {
  const scene = fetch('prefab/scene/main');
  if (!host.storage.get(PLAYED)) {
    // He creates his character first; all else comes meanwhile.
    void fetch(LayerManager.prefabOf(DialogName.CreateRoleDlg));
    return;
  }
  const files = DownLoadManager.getInstance();
  files.initRemoteConfig(() => {
    for (const path of [tablesFile(), ...MODEL_FILES.keys()]) assets.fetchEarly(files.getRemoteUrl(path));
  });
  scene
    .then(() => import('../ui/PoolManager'))
    .then(({ PoolManager }) => [LayerManager.prefabOf('MainUI'), ...PoolManager.prefabs].forEach(fetch))
    .catch(() => {});
}

const fetch = (prefab: string): Promise<unknown> => assets.want(prefab, Prefab).catch(() => {});

/** A portal sends its players straight into the game. */
export function fetchForPortal(): void {
  PlatformManager.initByUrl();
  LoaderManager.init();
  if (firstScene() === SceneName.main) fetchGame();
}

/** Seconds without a load after which the player has all that he looks at. */
const QUIET = 0.5;

/** In the scenes before the game: while the player reads. */
export class Ahead extends MyComponent {
  #quiet = 0;

  override update(dt: number): void {
    this.#quiet = assets.pending ? 0 : this.#quiet + dt;
    if (this.#quiet < QUIET) return;
    this.enabled = false;
    fetchGame();
  }
}
