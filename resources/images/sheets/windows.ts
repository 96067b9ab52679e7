/** What only some windows show: reward chests and the stage of a figure. */
import * as m from '../marks';
import { gate } from '../scenery';
import type { SheetSource } from '../svg';

export default {
  step: 2,
  pictures: {
    chest: [46, 46, null, m.iconPicture('locked-chest', 'gold')],
    'chest-open': [46, 46, null, m.iconPicture('open-chest', 'leather')],
    empty: [72, 72, null, m.iconPicture('scroll-unfurled', 'dim')],
    'stage-light': [320, 320, null, m.stageLight],
    gate: [320, 320, null, gate],
    'stage-floor': [270, 64, null, m.stageFloor],
  },
} satisfies SheetSource;
