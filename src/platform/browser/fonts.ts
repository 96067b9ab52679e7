/**
 * The signs of our own texts come in one small file for each face. All others come in slices, each fetched when one of
 * its signs is first drawn. Until then the text stands in a font of the system.
 */
import '@fontsource/noto-sans-sc/500.css';
import '@fontsource/noto-sans-sc/700.css';
import '@fontsource/zcool-xiaowei/400.css';
import '@fontsource/ma-shan-zheng/400.css';
// After the whole fonts: where two have a sign, the later one counts.
import './letters/letters.css';
import { remeasure } from '../../engine';
import { texts } from '../../engine/view';

export function watchFonts(): void {
  const anyChanges = !systemKnowsIdeographs();
  document.fonts.addEventListener('loadingdone', (event) => {
    const families = new Set<string>();
    for (const { family, unicodeRange } of event.fontfaces) {
      // Ideographs are as wide as they were; only the slice with the letters changes the lines.
      if (anyChanges || /U\+0+-/.test(unicodeRange)) families.add(family.replace(/["']/g, ''));
    }
    for (const family of families) remeasure(family);
    texts.repaint();
  });
}

/** Without a Chinese font of its own, a system shows narrow boxes until the slice is there. */
function systemKnowsIdeographs(): boolean {
  const pen = document.createElement('canvas').getContext('2d')!;
  pen.font = '100px sans-serif';
  return pen.measureText('霸').width > 90;
}
