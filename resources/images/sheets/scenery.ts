/** What is painted on the ground of windows, at half its size, and the clouds beside their titles. */
import { branch, clouds, hills } from '../scenery';
import type { SheetSource } from '../svg';

export default {
  pictures: {
    hills: [554, 220, null, hills],
    branch: [310, 180, null, branch],
    'clouds-left': [180, 46, null, clouds(false)],
    'clouds-right': [180, 46, null, clouds(true)],
  },
} satisfies SheetSource;
