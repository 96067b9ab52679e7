import * as m from '../marks';
import type { SheetSource } from '../svg';

/** What is stretched this far shows every step between two shades. */
export default {
  exact: true,
  pictures: {
    down: [4, 64, null, m.fadeDown],
    right: [64, 4, null, m.fadeAcross],
    ends: [128, 4, null, m.fadeEnds],
  },
} satisfies SheetSource;
