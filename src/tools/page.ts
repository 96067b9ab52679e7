/**
 * For developers, on the page. `?open=MailDlg&as=lv80` logs in as that account and opens the window, whenever the page
 * is loaded; `tools=1` lets scripts open things by name and wait until they stand still. With `tools=unseen` nothing is
 * drawn but what has come to rest: without a graphics card drawing takes longest.
 */
import { LayerSelf } from '../data/const/scenes';
import {
  assets,
  cameras,
  engine,
  isMoving,
  loadScene,
  type Node,
  prefabSources,
  sceneName,
  sceneRoot,
} from '../engine';
import { type PixiView, texts } from '../engine/view';

export interface Tools {
  /** The first scene is there, or the character is in the game. */
  ready: Promise<void>;
  /** Scenes and windows; with `wanted` only these, and their further pictures. */
  names(wanted?: readonly string[]): Promise<string[]>;
  /** Opens it and waits for loads, fonts and movements. */
  show(name: string): Promise<void>;
  /** Until nothing is loading or moving any more. */
  rest(): Promise<void>;
  /** Takes over windows whose files have changed: what to import in place of what. False when a reload is needed. */
  renew(files: Readonly<Record<string, string>>): Promise<boolean>;
  isInGame(): boolean;
  /** Between two looks the game hardly works. */
  doze(on: boolean): void;
  /** What went wrong so far. */
  errors: string[];
}

/** Milliseconds; some things never stand still. */
const PATIENCE = 3000;
const SCENES = 'prefab/scene/';

const browserFrame = () => new Promise(requestAnimationFrame);
/** The game may be slower than the page. */
async function nextFrame(): Promise<void> {
  for (const before = engine.time; engine.time === before; ) await browserFrame();
}
let visiting = false;

/** Straight into the game. */
export async function visit(query: URLSearchParams): Promise<void> {
  visiting = true;
  const { prepare, enterMain } = await import('./direct');
  prepare();
  await enterMain(query.get('as') || undefined);
  while (sceneRoot.getChild('Canvas/loading')?.active) await nextFrame();
  const window = query.get('open');
  if (window) await show(window);
  visiting = false;
}

export function offerTools(unseen: boolean): void {
  if (unseen) closeCurtain();
  const game: Tools = {
    ready: (async () => {
      while (!sceneName() || visiting) await nextFrame();
      await rest(stage());
    })(),
    async names(wanted = []) {
      const all = [...scenes(), ...(await (await import('./shots')).shotNames())];
      const isWanted = (name: string) => wanted.some((one) => name === one || name.startsWith(`${one}.`));
      return wanted.length ? all.filter(isWanted) : all;
    },
    show,
    rest: () => rest(sceneRoot),
    renew: async (files) => (await import('./renew')).renew(files, (url) => import(/* @vite-ignore */ url)),
    isInGame: () => sceneName() === 'main',
    doze(on) {
      engine.frameRate = on ? 5 : 60;
    },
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

async function show(name: string): Promise<void> {
  if (!scenes().includes(name)) {
    // People walking about are not what the picture is of, and drawing them takes longest.
    for (const camera of cameras) camera.layers = LayerSelf.scene;
    const { takeShot } = await import('./shots');
    await takeShot(name, clock);
    return;
  }
  if (name === 'main') {
    await (await import('./direct')).enterMain();
    for (const camera of cameras) camera.layers = LayerSelf.scene | LayerSelf.thing;
    await rest(stage());
    return;
  }
  let there = false;
  loadScene(name, () => {
    there = true;
  });
  await rest(sceneRoot);
  if (!there) throw new Error(`"${name}" did not open`);
}

/** In the game people go on with what they do: only windows come to rest. */
const stage = () => sceneRoot.getChild('Canvas/UILayer') ?? sceneRoot;

/** Draws once while nobody watches. */
let lift: (() => void) | null = null;

function closeCurtain(): void {
  const { renderer } = engine.view as PixiView;
  const render = renderer.render.bind(renderer);
  let scene: Parameters<typeof render>[0] | null = null;
  renderer.render = ((options: Parameters<typeof render>[0]) => {
    scene = options;
  }) as typeof render;
  lift = () => scene && render(scene);
}

const clock = {
  rest: () => rest(stage()),
  async wait(seconds: number) {
    for (const end = engine.time + seconds * 1000; engine.time < end; ) await nextFrame();
  },
};

/** Resolves two frames after nothing is loading or moving any more. */
async function rest(root: Node): Promise<void> {
  let loaded = performance.now();
  for (let still = 0; still < 3; ) {
    await nextFrame();
    const loads = assets.pending > 0 || document.fonts.status === 'loading' || texts.busy;
    if (loads) loaded = performance.now();
    const moves = isMoving(root) && performance.now() < loaded + PATIENCE;
    still = loads || moves ? 0 : still + 1;
    // Texts are painted, and their fonts asked for, when they are drawn.
    if (still === 1) lift?.();
  }
}
