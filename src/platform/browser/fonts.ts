/**
 * The signs of our own texts come in one small file for each face. All others come in slices, each fetched when one of
 * its signs is first drawn. Until then the text stands in a font of the system.
 */
import { assets, remeasure, sceneName } from '../../engine';
import { texts } from '../../engine/view';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { letters } from './letters';

let isInWorld = false;

export function watchFonts(): void {
  // Where two have a sign, those added here count before those of style sheets.
  const faces = letters.map(({ family, file, ...which }) => new FontFace(family, `url("${file}")`, which));
  for (const face of faces) document.fonts.add(face);
  // The headlines' own "回" is a black block.
  const body = letters[0]!;
  const sign = { weight: '400', unicodeRange: 'U+56DE' };
  document.fonts.add(new FontFace('ZCOOL XiaoWei', `url("${body.file}")`, sign));
  const anyChanges = !systemKnowsIdeographs();
  document.fonts.addEventListener('loadingdone', (event) => {
    const families = new Set<string>();
    for (const { family, unicodeRange } of event.fontfaces) {
      // Ideographs are as wide as they were; only what has the letters changes the lines.
      if (anyChanges || /U\+(0+|20)-/.test(unicodeRange)) families.add(family.replace(/["']/g, ''));
    }
    for (const family of families) remeasure(family);
    texts.repaint();
  });
  EventCenter.instance.once(EventType.MAP_SHOWN, () => {
    isInWorld = true;
    // The titles of windows that may open now.
    for (const face of faces) void face.load().catch(() => {});
  });
  requestAnimationFrame(addSlices);
}

/** The list of the slices is long: it comes when the player waits for nothing else. */
async function addSlices(): Promise<void> {
  const scene = sceneName();
  const isOnTheWay = !scene || scene === 'preloading' || (scene === 'main' && !isInWorld);
  if (isOnTheWay || assets.pending > 0) {
    requestAnimationFrame(addSlices);
    return;
  }
  assets.pending++;
  try {
    await import('./slices');
    // Canvases know the new fonts only once the browser has drawn a frame with them.
    await new Promise((drawn) => requestAnimationFrame(() => setTimeout(drawn)));
    texts.repaint(true);
  } finally {
    assets.pending--;
  }
}

/** Without a Chinese font of its own, a system shows narrow boxes until the slice is there. */
function systemKnowsIdeographs(): boolean {
  const pen = document.createElement('canvas').getContext('2d')!;
  pen.font = '100px sans-serif';
  return pen.measureText('霸').width > 90;
}
