/** What only some windows show: reward chests, frames of pictures, and the stage of a figure. */
import * as f from '../frames';
import * as m from '../marks';
import { gate } from '../scenery';
import type { SheetSource } from '../svg';

export default {
  step: 2,
  pictures: {
    chest: [46, 46, null, m.iconPicture('locked-chest', 'gold')],
    'chest-open': [46, 46, null, m.iconPicture('open-chest', 'leather')],
    empty: [72, 72, null, m.iconPicture('scroll-unfurled', 'dim')],
    frame: [64, 64, 22, f.pictureFrame],
    'stage-light': [320, 320, null, m.stageLight],
    gate: [320, 320, null, gate],
    'stage-floor': [270, 64, null, m.stageFloor],
  },
} satisfies SheetSource;
