/** What every map has. */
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
    // Stretched over the whole screen: the eye stays in the middle, and the interface stands out.
    dusk: [
      128,
      64,
      null,
      (w, h) => `<radialGradient id="dusk" cx=".5" cy=".5" r=".72">
        <stop offset=".5" stop-color="#0B0A06" stop-opacity="0"/>
        <stop offset=".8" stop-color="#0B0A06" stop-opacity=".2"/>
        <stop offset="1" stop-color="#0B0A06" stop-opacity=".5"/>
      </radialGradient>
      <rect width="${w}" height="${h}" fill="url(#dusk)"/>`,
    ],
  },
} satisfies SheetSource;
