/** The landscape of the first scenes in its layers, and the game's name. What is soft or wide is drawn small. */
import * as l from '../landscape';
import type { PictureRow, SheetSource } from '../svg';

const pictures: Record<string, PictureRow> = {
  sky: [4, 228, null, l.sky(l.dusk)],
  stars: [960, 115, null, l.stars],
  halo: [140, 140, null, l.halo(l.dusk)],
  sun: [236, 236, null, l.sun(l.dusk)],
  cloud: [272, 108, null, l.cloud],
  ...Object.fromEntries(
    l.ridges.map(({ top, bottom }, i) => [
      `ridge-${i + 1}`,
      [960, (bottom - top) / 2, null, l.ridge(l.dusk, i)] satisfies PictureRow,
    ]),
  ),
  mist: [4, 38, null, l.mist(l.dusk)],
  pagoda: [104, 188, null, l.pagoda],
  crane: [68, 36, null, l.crane],
  foot: [4, 64, null, l.foot],
  title: [720, 400, null, l.gameTitle('九州')],
};

export default { pictures, exact: true } satisfies SheetSource;
