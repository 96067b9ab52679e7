/** What lies on the ground of every map. */
import type { SheetSource } from '../svg';

export default {
  pictures: {
    shadow: [
      64,
      24,
      null,
      (w, h) => `<radialGradient id="soft">
        <stop offset="0" stop-color="#0A1408" stop-opacity=".62"/>
        <stop offset=".55" stop-color="#0A1408" stop-opacity=".42"/>
        <stop offset="1" stop-color="#0A1408" stop-opacity="0"/>
      </radialGradient>
      <ellipse cx="${w / 2}" cy="${h / 2}" rx="${w / 2}" ry="${h / 2}" fill="url(#soft)"/>`,
    ],
  },
} satisfies SheetSource;
