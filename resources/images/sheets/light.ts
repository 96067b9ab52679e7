/** Behind what somebody gets; shown at twice this size. */
import { centred, lightOf, rays } from '../gilt';
import type { SheetSource } from '../svg';

const LIGHT = ['#FFF3C4', '#F2B84B', '#A8651C'] as const;

export default {
  step: 2,
  pictures: {
    shine: [150, 150, null, centred(lightOf(0, 0, 74, LIGHT, 0.5) + rays(0, 0, 74, '#FFE9B0', 0.6))],
  },
} satisfies SheetSource;
