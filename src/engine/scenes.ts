import { assets } from './assets';
import { bury, engine } from './engine';
import { attempt } from './errors';
import { instantiate, Prefab } from './prefab';
import { sceneRoot } from './screen';

export { sceneRoot };

let current = '';
/** How often a scene was asked for. */
let asked = 0;
/** Of the running scene: it holds the scene's pictures. */
let held: Prefab | null = null;

/** The scene that runs, such as "main". */
export function sceneName(): string {
  return current;
}

const pathOf = (name: string) => `prefab/scene/${name}`;

export function preloadScene(name: string, done: (error: Error | null) => void): void {
  assets.load(pathOf(name), Prefab, (error) => done(error));
}

/** The old scene's `onDestroy` calls are over before the new one loads. Sockets and the event hub survive. */
export function loadScene(name: string, done?: () => void): void {
  const mine = ++asked;
  assets.load(pathOf(name), Prefab, (error, prefab) => {
    // The last one asked for wins.
    if (error || !prefab || mine !== asked) return;
    sceneRoot._run(false);
    sceneRoot.destroyChildren();
    bury();
    current = name;
    hold(prefab);
    const canvas = instantiate(prefab);
    canvas.name = 'Canvas';
    canvas.blockInput = true;
    canvas.parent = sceneRoot;
    sceneRoot._place();
    sceneRoot._run(true);
    attempt(() => done?.(), `the start of scene "${name}"`);
  });
}

function hold(prefab: Prefab | null): void {
  prefab?.addRef();
  held?.decRef(false);
  held = prefab;
}

/** For tests and for the end of a run: nothing of the scene stays. */
export function unloadScene(): void {
  asked++;
  current = '';
  hold(null);
  sceneRoot.destroyChildren();
  bury();
  engine.step(0);
}
