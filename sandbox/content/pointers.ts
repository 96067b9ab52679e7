/** The mouse's pictures over the world; each points with its upper left corner. */
import { drawn, GILT, INK, linear, MATERIALS, material } from '../../resources/images/svg';
import { asPng } from '../../scripts/make/bitmap';
import { rasterise } from '../../scripts/make/pictures';
import type { Files } from '../content';

/**
 * Shapes are laid out on a square of this side. The drawing is then halved to 16 points, which
 * come out as 32 pixels again.
 */
const SIZE = 32;
const edge = `stroke="${INK}" stroke-width="2" stroke-linejoin="round"`;

/**
 * The tip sits at 1.5, 1.5 because the outline reaches 1 point outwards and would be cut off at
 * the border. Scaling works from the corner, so at 0.62 the tip moves only to 0.93 and the lower
 * right is free for a sign.
 */
const arrow = (scale = 1) => `<g transform="scale(${scale})">
  <path d="M1.5 1.5V23.5L7.6 18.2L11.6 27L16.2 25L12.3 16.4L20.5 16Z" fill="url(#gold)" ${edge}/>
  <path d="M3.6 6.2V18.6L8.2 14.8Z" fill="#FFF9E4" fill-opacity=".8"/></g>`;

/**
 * Later parts cover earlier ones: a stroke of 7 in ink under one of 3.6 along the same path leaves
 * a rim of 1.7 on either side. Fills name their gradients by id, and each id has to be among the
 * paints below.
 */
const pointers: Record<string, string> = {
  mouse_normal: arrow(),
  mouse_attack: `
    <path d="M22 22L28.5 28.5" stroke="${INK}" stroke-width="7" stroke-linecap="round"/>
    <path d="M1.5 1.5L9.5 4L22.5 17L17 22.5L4 9.5Z" fill="url(#steel)" ${edge}/>
    <path d="M3.5 3.5L19.5 19.5" stroke="${MATERIALS.steel[2]}" stroke-width="1.3"/>
    <path d="M22 22L28.5 28.5" stroke="${MATERIALS.cinnabar[1]}" stroke-width="3.6" stroke-linecap="round"/>
    <path d="M13.5 25.5L25.5 13.5" stroke="${INK}" stroke-width="7" stroke-linecap="round"/>
    <path d="M13.5 25.5L25.5 13.5" stroke="url(#gilt)" stroke-width="3.4" stroke-linecap="round"/>`,
  mouse_npc: `${arrow(0.62)}
    <path d="M15 11H28A3 3 0 0 1 31 14V22A3 3 0 0 1 28 25H22L17 30V25H15A3 3 0 0 1 12 22V14A3 3 0 0 1 15 11Z"
      fill="url(#cream)" ${edge}/>
    ${[17, 21.5, 26].map((x) => `<circle cx="${x}" cy="18" r="1.6" fill="${MATERIALS.cinnabar[2]}"/>`).join('')}`,
  mouse_pick: `${arrow(0.62)}
    <path d="M13 30C11 19 18 11.5 31 11C31 23 25 29.5 16.5 27Z" fill="url(#jade)" ${edge}/>
    <path d="M13.5 29.5C16 23 21 18 27 14.5" fill="none" stroke="${MATERIALS.jade[2]}" stroke-width="1.6" stroke-linecap="round"/>`,
};

/**
 * These go into every pointer, whether it uses them or not. The gilt is placed in the drawing's
 * own points, along the bar that crosses the blade of mouse_attack.
 */
const paints = [
  material('gold', 'gold'),
  material('steel', 'steel'),
  material('cream', 'cream'),
  material('jade', 'jade'),
  linear('gilt', 'gradientUnits="userSpaceOnUse" x1="25" y1="13" x2="13" y2="25"', GILT),
].join('');

export default {
  'images/mouse/:name.png': ({ name }) => {
    // A plain lookup would also find inherited keys such as "constructor"; those and unknown names
    // give undefined.
    if (!Object.hasOwn(pointers, name!)) return undefined;
    // Browsers show a pointer pixel by pixel; pictures are drawn at twice their size.
    const half = `<g transform="scale(.5)">${paints}${pointers[name!]}</g>`;
    return asPng(rasterise(drawn(half, SIZE / 2, SIZE / 2)));
  },
} satisfies Files;
