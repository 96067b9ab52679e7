/** What a new character sees first; shown at twice this size. */
import { dawn, dusk, wholeLandscape } from '../landscape';
import type { SheetSource } from '../svg';

export default {
  step: 4,
  pictures: {
    welcome_bg: [480, 228, null, wholeLandscape(dawn)],
    welcome_bg1: [480, 228, null, wholeLandscape(dusk)],
  },
} satisfies SheetSource;
