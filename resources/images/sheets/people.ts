/** Faces and medals of rankings, which the main interface shows from the first minute on. */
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
    ...Object.fromEntries(faces),
  },
} satisfies SheetSource;
