/**
 * The signs that are read on the way into the world come with the program, in one small file for each face. All others are
 * fetched when one of them is first drawn, and not while the player waits for the world: until then they stand in a font of
 * the system.
 */
import { DialogName } from '../../data/DialogName';
import { assets, type JsonAsset, remeasure, sceneName } from '../../engine';
import { texts } from '../../engine/view';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { letters, others } from './letters';

/** Milliseconds until what did not come is asked for again. */
const AGAIN = 10_000;

interface Row {
  readonly family: string;
  readonly weight: string;
  readonly file: string;
  readonly unicodeRange: string;
  /** Titles of windows that may open soon. */
  readonly soon?: boolean;
}
const rows = new WeakMap<FontFace, Row>();

function faceOf(row: Row): FontFace {
  const { family, file, weight, unicodeRange } = row;
  const face = new FontFace(family, `url("${file}")`, { weight, unicodeRange });
  rows.set(face, row);
  return face;
}
/** A font that failed never loads any more. */
const renewed = (face: FontFace): FontFace => (face.status === 'error' ? faceOf(rows.get(face)!) : face);

let first = letters.map(faceOf);
let rest: FontFace[] = [];
let isListAsked = false;
let isRestInUse = false;
let isInWorld = false;
/** Where the system has no ideographs a newcomer would see boxes in place of his character's name. */
let isNewcomer = false;

export function watchFonts(): void {
  void use();
  const anyChanges = !systemKnowsIdeographs();
  EventCenter.instance.on(EventType.OPEN_DIALOG, (window) => {
    if (window === DialogName.CreateRoleDlg) isNewcomer ||= anyChanges;
  });
  document.fonts.addEventListener('loadingdone', (event) => {
    const families = new Set<string>();
    for (const { family, unicodeRange } of event.fontfaces) {
      // Ideographs are as wide as they were; only what has the letters changes the lines.
      if (anyChanges || /U\+(0+|20)-/.test(unicodeRange)) families.add(family.replace(/["']/g, ''));
    }
    for (const family of families) remeasure(family);
    texts.repaint();
  });
  document.fonts.addEventListener('loadingerror', () => setTimeout(tryAgain, AGAIN));
  EventCenter.instance.once(EventType.MAP_SHOWN, () => {
    isInWorld = true;
  });
  requestAnimationFrame(follow);
}

function follow(): void {
  const scene = sceneName();
  const isOnTheWay = !isInWorld && !isNewcomer && (!scene || scene === 'preloading' || scene === 'main');
  if (isOnTheWay === isRestInUse) {
    if (isOnTheWay || rest.length) {
      isRestInUse = !isOnTheWay;
      void use();
    } else if (!isListAsked && !assets.pending) fetchList();
  }
  if (isInWorld && isRestInUse && !assets.pending) {
    for (const face of rest) if (rows.get(face)!.soon) face.load().catch(() => {});
  } else requestAnimationFrame(follow);
}

async function use(): Promise<void> {
  document.fonts.clear();
  // Of two that have a sign the later one counts.
  for (const face of rest) if (isRestInUse || face.status !== 'unloaded') document.fonts.add(face);
  for (const face of first) document.fonts.add(face);
  assets.pending++;
  // Canvases know the new fonts only once the browser has drawn a frame with them.
  await new Promise((drawn) => requestAnimationFrame(() => setTimeout(drawn)));
  texts.repaint(true);
  assets.pending--;
}

function fetchList(): void {
  isListAsked = true;
  assets.loadRemote(others, '.json', (_error, list) => {
    if (list) {
      const all = (list as JsonAsset).json as Row[];
      rest = all.map((row) => faceOf({ ...row, file: `fonts/${row.file}` }));
    } else
      setTimeout(() => {
        isListAsked = false;
      }, AGAIN);
  });
}

function tryAgain(): void {
  first = first.map(renewed);
  rest = rest.map(renewed);
  void use();
}

/** Without a Chinese font of its own, a system shows narrow boxes until the slice is there. */
function systemKnowsIdeographs(): boolean {
  const pen = document.createElement('canvas').getContext('2d')!;
  pen.font = '100px sans-serif';
  return pen.measureText('霸').width > 90;
}
