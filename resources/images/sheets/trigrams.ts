/** The board of the eight trigrams. */
import { type Drawing, down, GILT, INK, type SheetSource } from '../svg';

const COUNT = 8;
const each = (paint: (i: number) => string) => Array.from({ length: COUNT }, (_, i) => paint(i)).join('');
/** Clockwise from the top, as the page lays its cells; three lines from above, above being outwards. */
const TRIGRAMS = ['101', '000', '011', '111', '010', '100', '001', '110'];

/** Cells lie on a radius of 120. */
const board: Drawing = (size) => {
  const middle = size / 2;
  const corner = (radius: number, i: number) => {
    const turn = ((i + 0.5) / COUNT) * 2 * Math.PI;
    const at = [middle + Math.sin(turn) * radius, middle - Math.cos(turn) * radius];
    return at.map((part) => part.toFixed(2)).join(' ');
  };
  const octagon = (radius: number) => `M${each((i) => `${i ? 'L' : ''}${corner(radius, i)}`)}Z`;
  const bars = (lines: string, i: number) =>
    [...lines]
      .map((whole, k) => {
        const bar = whole === '1' ? 'M141 0H179' : 'M141 0H156M164 0H179';
        return `<path d="${bar}" transform="rotate(${i * 45} ${middle} ${middle}) translate(0 ${79 + k * 9})"/>`;
      })
      .join('');
  return `${down('gilt', GILT)}<path d="${octagon(172)}" fill="${INK}"/>
    <path d="${octagon(169)}" fill="#0D2C39" stroke="url(#gilt)" stroke-width="3"/>
    ${each((i) => `<path d="M${middle} ${middle}L${corner(167, i)}" stroke="#4A8286" stroke-opacity=".35"/>`)}
    <path d="${octagon(92)}" fill="#0A222C" stroke="#E3B365" stroke-opacity=".5" stroke-width="1.5"/>
    <g stroke="#E3B365" stroke-width="5" fill="none">${TRIGRAMS.map(bars).join('')}</g>
    <g transform="translate(${middle} ${middle})"><circle r="45" fill="#123A4A" stroke="#E3B365" stroke-opacity=".6"/>
    <path d="M0 -45A45 45 0 0 1 0 45A22.5 22.5 0 0 1 0 0A22.5 22.5 0 0 0 0 -45Z" fill="#07161D"/>
    <circle cy="-22.5" r="6" fill="#07161D"/><circle cy="22.5" r="6" fill="#123A4A"/></g>`;
};

export default { step: 2, pictures: { board: [320, 320, null, board] } } satisfies SheetSource;
