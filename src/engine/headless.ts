/** Runs the engine without a page and plays the player: everything goes through the real input. */
import { afterAll } from 'vitest';
import type { Point } from './affine';
import { assets } from './assets';
import { EditBox } from './controls/editBox';
import { engine } from './engine';
import { errors } from './errors';
import { present, settle as settleSizes } from './frame';
import { host, memoryStorage } from './host';
import { nodeAt, seenAt } from './input/hit';
import { input, type RawPointer } from './input/input';
import { KeyCode } from './input/keys';
import { Node } from './node';
import { NoFile, type Playing, ports, type Sound } from './ports';
import { unloadScene } from './scenes';
import { sceneRoot, screen } from './screen';

export interface HeadlessOptions {
  width?: number;
  height?: number;
  /** What stands in a file, or null; without it there are no files. */
  files?: (url: string) => Uint8Array | null | Promise<Uint8Array | null>;
}

/** What was played, for tests; `ready` is the player's first gesture. */
export const heard = {
  sounds: [] as { sound: Sound; volume: number; loop: boolean; stopped: boolean }[],
  ready: true,
  waiting: [] as (() => void)[],
};

/** What is still loading when a file of tests is over fails, and what it says then makes the whole run fail. */
afterAll(async () => {
  for (let waits = 0; assets.pending && waits < 2000; waits++)
    await new Promise<void>((go) => setTimeout(go, 25));
});

/** The field that the page would lay over the edit box. */
const field = { box: null as EditBox | null, text: '' };

/** A fresh, empty scene with all ports faked; gives its root, "Canvas". Mistakes in handlers are thrown. */
export function startHeadless({ width = 1920, height = 910, files }: HeadlessOptions = {}): Node {
  errors.throwing = true;
  engine.view = null;
  input.isHasty = true;
  host.storage = memoryStorage();
  ports.source = {
    fetch: async (url) => {
      const bytes = await files?.(url);
      if (!bytes) throw new NoFile('there is no such file');
      return bytes;
    },
    picture: async (bytes) => ({ ...pictureSize(bytes), source: null }),
    sound: async () => ({ seconds: 1, source: null }),
    freePicture: () => {},
  };
  Object.assign(heard, { sounds: [], ready: true, waiting: [] });
  ports.audio = {
    get ready() {
      return heard.ready;
    },
    whenReady: (fn) => (heard.ready ? fn() : void heard.waiting.push(fn)),
    play: (sound, volume, loop): Playing => {
      const played = { sound, volume, loop, stopped: false };
      heard.sounds.push(played);
      return { setVolume: (v) => (played.volume = v), stop: () => (played.stopped = true) };
    },
  };
  EditBox.port = {
    open: (box) => Object.assign(field, { box, text: box.string }),
    update: (box) => (field.text = box.string),
    close: () => (field.box = null),
  };
  input.blur();
  input.multiTouch = false;
  unloadScene();
  sceneRoot._run(false);
  screen.fit(width, height);
  const canvas = new Node('Canvas');
  canvas.blockInput = true;
  canvas.parent = sceneRoot;
  sceneRoot._place();
  sceneRoot._run(true);
  return canvas;
}

/** Lets time pass in frames of 1/60 s. */
export function step(seconds = 1 / 60): void {
  for (let frames = Math.max(1, Math.round(seconds * 60)); frames > 0; frames--) engine.step(1 / 60);
}

/** Finishes what is being loaded, with all that follows from it. */
export async function settle(): Promise<void> {
  const begun = performance.now();
  for (let quiet = 0; quiet < 3; quiet = assets.pending ? 0 : quiet + 1) {
    if (performance.now() - begun > 60_000) throw new Error(`${assets.pending} loads do not end`);
    await new Promise<void>((done) => setTimeout(done, 0));
    step();
  }
}

type Place = Node | Point;
/** Presses follow each other as with one mouse; `finger` stands for a touch screen. */
type Pointing = Partial<Pick<RawPointer, 'id' | 'button' | 'mouse'>>;
export const finger: Pointing = { id: 1, mouse: false };

export function press(place: Place, how?: Pointing): void {
  point('down', place, how);
}
export function move(place: Place, how?: Pointing): void {
  point('move', place, how);
}
/** Lifts where the pointer is, or at another place. */
export function release(place: Place = input.lastUiPos, how?: Pointing): void {
  point('up', place, how);
}
export function click(place: Place, how?: Pointing): void {
  press(place, how);
  release(place, how);
}
export function hover(place: Place): void {
  point('move', place);
}

/** One stroke of a key, or a letter or digit. */
export function key(code: number | string): void {
  const number = typeof code === 'string' ? code.toUpperCase().charCodeAt(0) : code;
  input.press(number, true);
  input.press(number, false);
}

/** Clicks into the box and adds the text at its end, sign by sign; a line's end is the Enter key. */
export function type(box: EditBox, text: string): void {
  if (!box.focused) click(box.node);
  for (const sign of text) {
    if (field.box !== box) throw new Error(`${box} does not have the focus`);
    if (sign === '\n') key(KeyCode.Enter);
    if (sign === '\n' && !box.multiline) continue;
    field.text += sign;
    box._typed(field.text);
  }
}

function point(kind: 'down' | 'move' | 'up', place: Place, how: Pointing = {}): void {
  // The player sees the last frame; a test need not draw one first.
  settleSizes();
  present();
  const ui = place instanceof Node ? middleOf(place) : place;
  input.pointer(kind, { id: 0, mouse: true, x: ui.x * screen.scale, y: ui.y * screen.scale, ...how });
}

function middleOf(node: Node): Point {
  const { x, y, width, height } = node.getBoundingBoxToWorld();
  return seenAt(node, { x: x + width / 2, y: y + height / 2 });
}

/** What takes a click on the node: itself, something in it, or whatever lies over it. */
export function takerOf(node: Node): Node | null {
  const { x, y } = middleOf(node);
  return nodeAt({ x: x * screen.scale, y: y * screen.scale }, 'touch');
}
/** Nothing lies over its middle. */
export function isReached(node: Node): boolean {
  for (let taker = takerOf(node); taker; taker = taker.parent) if (taker === node) return true;
  return false;
}

/** PNG and WebP files say their size at their beginning. */
function pictureSize(bytes: Uint8Array): { width: number; height: number } {
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const kind = bytes.length > 24 ? view.getUint32(0) : 0;
  if (kind === 0x89504e47) return { width: view.getUint32(16), height: view.getUint32(20) };
  const webp = kind === 0x52494646 ? view.getUint32(12) : 0;
  // With alpha: three bytes each, less one.
  const length = (at: number) => (view.getUint32(at, true) & 0xffffff) + 1;
  if (webp === 0x56503858) return { width: length(24), height: (view.getUint32(26, true) >>> 8) + 1 };
  // Without loss: 14 bits each, less one.
  const bits = webp === 0x5650384c ? view.getUint32(21, true) : 0;
  return { width: (bits & 0x3fff) + 1, height: ((bits >>> 14) & 0x3fff) + 1 };
}
