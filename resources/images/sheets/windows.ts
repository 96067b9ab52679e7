/** What only some windows show: medals of rankings, reward chests, the stage of a figure, faces. */
import { heroes } from '../heroes';
import * as m from '../marks';
import type { PictureRow, SheetSource } from '../svg';

const faces = heroes
  .flat()
  .map((hero, i): [string, PictureRow] => [`face-${i}`, [96, 96, null, m.portrait(hero)]]);

export default {
  step: 2,
  pictures: {
    'rank-1': [60, 42, null, m.rankMedal('gold')],
    'rank-2': [60, 42, null, m.rankMedal('steel')],
    'rank-3': [60, 42, null, m.rankMedal('leather')],
    chest: [46, 46, null, m.iconPicture('locked-chest', 'gold')],
    'chest-open': [46, 46, null, m.iconPicture('open-chest', 'leather')],
    empty: [72, 72, null, m.iconPicture('scroll-unfurled', 'dim')],
    'stage-light': [320, 320, null, m.stageLight],
    'stage-floor': [270, 64, null, m.stageFloor],
    ...Object.fromEntries(faces),
  },
} satisfies SheetSource;
