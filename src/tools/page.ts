/**
 * For developers, on the page. `?open=MailDlg&as=lv80` logs in as that account and opens the window, whenever the page
 * is loaded; `tools=1` lets scripts open things by name and wait until they stand still. With `tools=unseen` nothing is
 * drawn but what has come to rest: without a graphics card drawing takes longest. Every press counts, then:
 * who sees nothing is not surprised by what has just gone.
 */
import { LayerSelf } from '../data/const/scenes';
import {
  assets,
  cameras,
  engine,
  input,
  isMoving,
  loadScene,
  type Node,
  type Point,
  prefabSources,
  type Rect,
  sceneName,
  sceneRoot,
  screen,
} from '../engine';
import { type PixiView, texts } from '../engine/view';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { edition } from '../platform/edition';
import { PlatformManager } from '../platform/PlatformManager';

export interface Tools {
  /** The first scene is there, or the character is in the game. */
  ready: Promise<void>;
  /** The player sees his character on its first map. */
  arrived: Promise<void>;
  /** He can also press what is there. */
  entered: Promise<void>;
  /** Windows and scenes; with `wanted` only these, and their further pictures. */
  names(wanted?: readonly string[]): Promise<Sight[]>;
  /** Opens it and waits for loads, fonts and movements. */
  show(name: string): Promise<Shown>;
  /** Where to press a control or somebody in the world, by name or text, in pixels of the page. Null while one cannot. */
  where(name: string): Promise<Point | null>;
  /** Until nothing is loading or moving any more. */
  rest(): Promise<void>;
  /** Where the player sees that text, or a part of that name, in pixels of the page; null: nowhere. */
  find(wanted: string): Promise<Point | null>;
  /** Takes over windows whose files have changed: what to import in place of what. False when a reload is needed. */
  renew(files: Readonly<Record<string, string>>): Promise<boolean>;
  isInGame(): boolean;
  /** Orders a row of `RechargeData` or `GiftData` for real money. */
  buy(id: string): Promise<void>;
  /** Between two looks the game hardly works. */
  doze(on: boolean): void;
  /** What went wrong so far. */
  errors: string[];
}

export interface Sight {
  readonly name: string;
  /** Whether it is opened in the running game. */
  readonly inGame: boolean;
}

export interface Shown {
  /** What is wrong to the eye. */
  readonly flaws: readonly string[];
  /** Where the windows are, in pixels of the page. */
  readonly place: Rect;
}

/** Milliseconds; some things never stand still. */
const PATIENCE = 3000;
const SCENES = 'prefab/scene/';

const browserFrame = () => new Promise(requestAnimationFrame);
/** The game may be slower than the page. */
async function nextFrame(): Promise<void> {
  for (const before = engine.time; engine.time === before; ) await browserFrame();
}
/** The loading screen takes every touch until it has faded. */
async function uncovered(): Promise<void> {
  while (sceneRoot.getChild('Canvas/loading')?.active) await nextFrame();
}
let visiting = false;

/** Straight into the game. */
export async function visit(query: URLSearchParams): Promise<void> {
  visiting = true;
  const { prepare, enterMain } = await import('./direct');
  prepare();
  await enterMain(query.get('as') || undefined);
  if (lift) showWorld(false);
  await uncovered();
  const window = query.get('open');
  if (window) await show(window);
  visiting = false;
}

export function offerTools(unseen: boolean): void {
  const arrived = new Promise<void>((resolve) =>
    EventCenter.instance.once(EventType.MAP_SHOWN, () => resolve()),
  );
  // The page of the hosts brings an operator's settings along.
  Object.assign(edition, (window as { playedSettings?: object }).playedSettings);
  if (unseen) {
    closeCurtain();
    input.isHasty = true;
  }
  const game: Tools = {
    ready: (async () => {
      while (!sceneName() || visiting) await nextFrame();
      await rest(stage());
    })(),
    arrived,
    entered: arrived.then(uncovered),
    async names(wanted = []) {
      const { shotNames, isOfGame } = await import('./shots');
      return [...scenes(), ...(await shotNames())]
        .filter((name) => !wanted.length || wanted.some((one) => name === one || name.startsWith(`${one}.`)))
        .map((name) => ({ name, inGame: name === 'main' || isOfGame(name) }));
    },
    show,
    where: async (name) => onPage((await import('./where')).where(name)),
    rest: () => rest(sceneRoot),
    find: async (wanted) => onPage((await import('./read')).find(stage(), wanted)),
    renew: async (files) => (await import('./renew')).renew(files, (url) => import(/* @vite-ignore */ url)),
    isInGame: () => sceneName() === 'main',
    buy: async (id) => (await import('../commerce/RechargeManager')).RechargeManager.sendRechargeById(id),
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

/** People walking about are not what the picture of a window is of, and drawing them takes longest. */
function showWorld(withPeople: boolean): void {
  for (const camera of cameras) camera.layers = LayerSelf.scene | (withPeople ? LayerSelf.thing : 0);
}

async function show(name: string): Promise<Shown> {
  const { closeWindows, takeShot, windowsShown } = await import('./shots');
  if (name === 'main') {
    await (await import('./direct')).enterMain();
    closeWindows();
    showWorld(true);
    await rest(stage());
  } else if (scenes().includes(name)) {
    let there = false;
    loadScene(name, () => {
      there = true;
    });
    await rest(sceneRoot);
    if (!there) throw new Error(`"${name}" did not open`);
  } else {
    if (lift) showWorld(false);
    await takeShot(name, clock);
  }
  const { placeOf, read } = await import('./read');
  const windows = windowsShown(name);
  const { x, y, width, height } = placeOf(windows);
  const { scale } = screen;
  return {
    flaws: read(windows, PlatformManager.isMobileGame),
    place: {
      x: x * scale,
      y: (screen.height - y - height) * scale,
      width: width * scale,
      height: height * scale,
    },
  };
}

/** In the game people go on with what they do: only windows come to rest. */
const stage = () => sceneRoot.getChild('Canvas/UILayer') ?? sceneRoot;

/** From points of the screen to pixels of the page, whose y points down. */
const onPage = (spot: Point | null): Point | null =>
  spot && { x: spot.x * screen.scale, y: (screen.height - spot.y) * screen.scale };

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
    // The picture is of this moment, even if something moves.
    lift?.();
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
