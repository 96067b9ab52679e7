/** The board of the eight trigrams, and that of the twelve constellations. */
import { type Drawing, down, GILT, INK, type SheetSource } from '../svg';

/**
 * The turn of 45 degrees in the bars and the list of trigrams are fixed for eight, so this number
 * can't change alone.
 */
const COUNT = 8;
const each = (paint: (i: number) => string) => Array.from({ length: COUNT }, (_, i) => paint(i)).join('');
/** Clockwise from the top, as the page lays its cells; three lines from above, above being outwards. */
const TRIGRAMS = ['101', '000', '011', '111', '010', '100', '001', '110'];

/** Cells lie on a radius of 120. */
const board: Drawing = (size) => {
  // The bars below run from x = 141 to 179, around 160, so they meet this middle only when the
  // board is 320 points wide.
  const middle = size / 2;
  // Corners lie half a step beside the cells, so a flat side, not a corner, is at the top. On the
  // board of 320, radius 172 and i = 0 give a turn of 22.5 degrees and the text "225.82 1.09".
  const corner = (radius: number, i: number) => {
    const turn = ((i + 0.5) / COUNT) * 2 * Math.PI;
    const at = [middle + Math.sin(turn) * radius, middle - Math.cos(turn) * radius];
    return at.map((part) => part.toFixed(2)).join(' ');
  };
  // The radius reaches to the corners; the sides are nearer, at about .924 of it: 92 becomes 85.
  const octagon = (radius: number) => `M${each((i) => `${i ? 'L' : ''}${corner(radius, i)}`)}Z`;
  // The first sign of the string is the outermost line. The three lie 81, 72 and 63 points from
  // the middle, between the inner octagon's side at 85 and the circle of 45.
  const bars = (lines: string, i: number) =>
    [...lines]
      .map((whole, k) => {
        // A broken line keeps the full length of 38 and leaves a gap of 8 in its middle.
        const bar = whole === '1' ? 'M141 0H179' : 'M141 0H156M164 0H179';
        // SVG applies the last transform first: the line moves to its height at the top and is
        // then turned about the middle. The other way round, all trigrams would be shifted along
        // their turned axes instead.
        return `<path d="${bar}" transform="rotate(${i * 45} ${middle} ${middle}) translate(0 ${79 + k * 9})"/>`;
      })
      .join('');
  // The spokes start in the middle, but the inner octagon is painted over them, so they show only
  // in the outer ring as borders between the cells.
  return `${down('gilt', GILT)}<path d="${octagon(172)}" fill="${INK}"/>
    <path d="${octagon(169)}" fill="#0D2C39" stroke="url(#gilt)" stroke-width="3"/>
    ${each((i) => `<path d="M${middle} ${middle}L${corner(167, i)}" stroke="#4A8286" stroke-opacity=".35"/>`)}
    <path d="${octagon(92)}" fill="#0A222C" stroke="#E3B365" stroke-opacity=".5" stroke-width="1.5"/>
    <g stroke="#E3B365" stroke-width="5" fill="none">${TRIGRAMS.map(bars).join('')}</g>
    <g transform="translate(${middle} ${middle})"><circle r="45" fill="#123A4A" stroke="#E3B365" stroke-opacity=".6"/>
    <path d="M0 -45A45 45 0 0 1 0 45A22.5 22.5 0 0 1 0 0A22.5 22.5 0 0 0 0 -45Z" fill="#07161D"/>
    <circle cy="-22.5" r="6" fill="#07161D"/><circle cy="22.5" r="6" fill="#123A4A"/></g>`;
};

const SIGNS = 12;
/** Cells lie on a radius of 196. */
const sky: Drawing = (size) => {
  const middle = size / 2;
  // Here a turn is a part of the whole circle, from 0 at the top and clockwise: with a middle of
  // 240, radius 196 and turn .25 give (436, 240). Unlike the corners of the board it returns
  // numbers, since lines and stars round them later.
  const at = (radius: number, turn: number) => {
    const angle = turn * 2 * Math.PI;
    return [middle + Math.sin(angle) * radius, middle - Math.cos(angle) * radius] as const;
  };
  const ring = (radius: number, rest: string) =>
    `<circle cx="${middle}" cy="${middle}" r="${radius}" fill="none" stroke="#E3B365" ${rest}/>`;
  const signs = Array.from({ length: SIGNS }, (_, i) => i / SIGNS);
  // Each segment opens with its own M, so many of them can be joined into a single path.
  const line = (from: readonly number[], to: readonly number[]) =>
    `M${from.map((x) => x.toFixed(1)).join(' ')}L${to.map((x) => x.toFixed(1)).join(' ')}`;
  // Golden angles scatter without ever making a row.
  const stars = Array.from({ length: 150 }, (_, i) => {
    // The square root spreads the stars evenly over the area; a plain fraction would crowd them in
    // the middle. The last one stays at about 225, inside the ring of 228.
    const [x, y] = at(Math.sqrt(i / 150) * 226, i * 0.381966);
    // Every ninth star, from the first on, is large and bright; the others go through five
    // opacities from .2 to .6.
    const [r, opacity] = i % 9 === 0 ? [2, 0.9] : [0.9, 0.2 + (i % 5) * 0.1];
    return `<circle cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" r="${r}" fill="#FFF6DC" fill-opacity="${opacity}"/>`;
  });
  // Borders stand half a step beside the signs, at 15, 45 degrees and so on, so the signs lie in
  // the middle of their fields. The chords on 196 join neighbouring signs, and the last returns to
  // the top because a turn of 1 equals 0. Dash and gap of 18.85 go 48 times into the ring of 144,
  // four for each sign.
  return `${down('gilt', GILT)}
    <radialGradient id="night"><stop offset="0" stop-color="#2C6A86"/><stop offset=".5" stop-color="#133E5C"/>
    <stop offset="1" stop-color="#0B2238"/></radialGradient>
    <circle cx="${middle}" cy="${middle}" r="238" fill="${INK}"/>
    <circle cx="${middle}" cy="${middle}" r="235" fill="url(#night)" stroke="url(#gilt)" stroke-width="3.5"/>
    ${stars.join('')}
    ${ring(228, 'stroke-opacity=".35"')}${ring(152, 'stroke-opacity=".55" stroke-width="1.5"')}
    ${ring(144, 'stroke-opacity=".3" stroke-width="8" stroke-dasharray="2 16.85"')}
    ${ring(136, 'stroke-opacity=".35"')}
    <path d="${signs.map((turn) => line(at(152, turn + 0.5 / SIGNS), at(228, turn + 0.5 / SIGNS))).join('')}"
      stroke="#E3B365" stroke-opacity=".3"/>
    <path d="${signs.map((turn) => line(at(196, turn), at(196, turn + 1 / SIGNS))).join('')}"
      stroke="#BFE6F0" stroke-opacity=".6" stroke-width="1.5"/>`;
};

/**
 * The radii inside are fixed, so these sizes belong to them: the sky's outer disc of 238 nearly
 * fills the half of 480.
 */
export default {
  step: 2,
  pictures: { board: [320, 320, null, board], sky: [480, 480, null, sky] },
} satisfies SheetSource;
