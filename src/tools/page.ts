/** With `tools=1` in the address: lets scripts open things by name and wait until they stand still. */
import { assets, engine, loadScene, prefabSources, sceneName } from '../engine';
import { texts } from '../engine/view';

export interface Tools {
  /** The first scene is there. */
  ready: Promise<void>;
  /** Scenes and windows; with `wanted` only these, and their further pictures. */
  names(wanted?: readonly string[]): Promise<string[]>;
  /** Opens it and waits for loads, fonts and movements. */
  show(name: string): Promise<void>;
  /** Until nothing is loading or moving any more. */
  rest(): Promise<void>;
  /** What went wrong so far. */
  errors: string[];
}

/** Milliseconds; some things never stand still. */
const PATIENCE = 3000;
const SCENES = 'prefab/scene/';

const nextFrame = () => new Promise(requestAnimationFrame);

export function offerTools(): void {
  const game: Tools = {
    ready: (async () => {
      while (!sceneName()) await nextFrame();
      await rest();
    })(),
    async names(wanted = []) {
      const all = [...scenes(), ...(await (await import('./shots')).shotNames())];
      const isWanted = (name: string) => wanted.some((one) => name === one || name.startsWith(`${one}.`));
      return wanted.length ? all.filter(isWanted) : all;
    },
    async show(name) {
      if (!scenes().includes(name)) {
        // Some pictures are of what moves.
        await (await import('./shots')).takeShot(name, clock);
        return;
      }
      if (name === 'main') {
        await (await import('./direct')).enterMain();
        await rest();
        return;
      }
      let there = false;
      loadScene(name, () => {
        there = true;
      });
      await rest();
      if (!there) throw new Error(`"${name}" did not open`);
    },
    rest,
    errors: [],
  };
  const { error } = console;
  console.error = (...data) => {
    game.errors.push(data.join(' ').trim());
    error(...data);
  };
  window.addEventListener('error', ({ message }) => game.errors.push(message));
  window.addEventListener('unhandledrejection', ({ reason }) => game.errors.push(String(reason)));
  Object.assign(window, { game });
}

const scenes = () =>
  [...prefabSources.keys()]
    .filter((path) => path.startsWith(SCENES))
    .map((path) => path.slice(SCENES.length));

const clock = {
  rest,
  async wait(seconds: number) {
    for (const end = engine.time + seconds * 1000; engine.time < end; ) await nextFrame();
  },
};

/** Resolves two frames after nothing is loading or moving any more. */
async function rest(): Promise<void> {
  let loaded = performance.now();
  for (let still = 0; still < 3; ) {
    await nextFrame();
    const loads = assets.pending > 0 || document.fonts.status === 'loading' || texts.busy;
    if (loads) loaded = performance.now();
    const moves = engine.count().tweens > 0 && performance.now() < loaded + PATIENCE;
    still = loads || moves ? 0 : still + 1;
  }
}
