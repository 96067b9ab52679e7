/** The pen and the materials of large figures and faces. */

export const INK = '#2B1712';

// Fills are named after their colours; `finished` writes the gradients that a figure uses.
const named = (kind: string, colours: string[]) => `url(#${kind}${colours.map((c) => c.slice(1)).join('-')})`;
/** From light, at the upper left, to dark. */
export const tone = (...colours: string[]) => named('t', colours);
/** A soft round light. */
export const glow = (...colours: string[]) => named('g', colours);

/**
 * Has to be given the whole figure: tone() and glow() merely write references, and a part added
 * afterwards would point to gradients that nobody has defined.
 */
export function finished(body: string): string {
  // The set keeps a gradient that is used many times from being defined more than once. Without
  // any match it stays empty, and so do the definitions.
  const ids = new Set(body.match(/(?<=url\(#)[tg][0-9A-Fa-f-]+/g));
  const gradients = [...ids].map((id) => {
    const colours = id.slice(1).split('-');
    // The colours are read back from the id: tFFF4C4-F4BE4E-A8641C gives three stops at 0, 0.50
    // and 1. There must be at least two colours, since the offsets divide by this number.
    const last = colours.length - 1;
    const stops = colours.map((colour, i) => {
      // A glow fades to nothing at its rim, a little faster than evenly: three colours get the
      // opacities 1, 0.38 and 0.
      const clear = id[0] === 'g' ? ` stop-opacity="${((1 - i / last) ** 1.4).toFixed(2)}"` : '';
      return `<stop offset="${(i / last).toFixed(2)}" stop-color="#${colour}"${clear}/>`;
    });
    return id[0] === 'g'
      ? `<radialGradient id="${id}">${stops.join('')}</radialGradient>`
      : `<linearGradient id="${id}" x1=".25" y1="0" x2=".6" y2="1">${stops.join('')}</linearGradient>`;
  });
  return `<defs>${gradients.join('')}</defs>${body}`;
}

/** A form with the ink outline. */
export const shape = (path: string, fill: string, width = 3) =>
  `<path d="${path}" fill="${fill}" stroke="${INK}" stroke-width="${width}" stroke-linejoin="round"/>`;
export const line = (path: string, colour: string, width = 2, opacity = 1) =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-opacity="${opacity}" stroke-linecap="round" stroke-linejoin="round"/>`;
export const flat = (path: string, fill: string, opacity = 1) =>
  `<path d="${path}" fill="${fill}" fill-opacity="${opacity}"/>`;
/**
 * Without a width there is no outline at all.
 */
export const ball = (x: number, y: number, r: number, fill: string, width = 0) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"${width ? ` stroke="${INK}" stroke-width="${width}"` : ''}/>`;
export const oval = (x: number, y: number, rx: number, ry: number, fill: string, opacity = 1) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}" fill-opacity="${opacity}"/>`;
/**
 * The body is scaled first, then turned about its own origin and moved last, so x and y are not
 * affected by turn or scale.
 */
export const moved = (x: number, y: number, body: string, turn = 0, scale = 1) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})">${body}</g>`;
/** On both sides. */
export const both = (body: string) => `${body}<g transform="scale(-1 1)">${body}</g>`;

export const SKIN = tone('#FFEBD8', '#FBD3B2', '#EFB088');
export const GOLD = tone('#FFF4C4', '#F4BE4E', '#A8641C');
export const GILT = '#F2BC52';
export const STEEL = tone('#C9D6E6', '#7C8CA6', '#3B475E');
export const DARK_STEEL = tone('#8796AE', '#515F79', '#2A3448');
export const RED = tone('#F0644A', '#BE3022', '#741510');
export const DEEP_RED = tone('#B4362A', '#7C1C16', '#47100E');
export const HAIR = tone('#564657', '#2C2029', '#150E17');
export const SHINE = '#A08DA8';
export const LINEN = tone('#FFFDF6', '#EFE6D2', '#BBAA8C');
export const CYAN = tone('#F4FFFF', '#8FE3F7', '#2E9BCB');
/**
 * The glint sits to the upper left and grows with the stone: at a radius of 10 it is 3 to the
 * left, 3.5 up and 2.8 in radius.
 */
export const gem = (x: number, y: number, r: number, fill = tone('#FF9C86', '#E2412A', '#7E130C')) =>
  ball(x, y, r, fill, 1.6) + ball(x - r * 0.3, y - r * 0.35, r * 0.28, '#fff');

/**
 * The argument is half the width: 12 makes a neck of 24. The second form is the shadow of the chin
 * across it.
 */
export const neck = (wide: number) =>
  shape(`M${-wide} -16V26H${wide}V-16Z`, SKIN) +
  flat(`M${-wide} -8Q0 16 ${wide} -8V4Q0 24 ${-wide} 4Z`, '#B8764F', 0.5);
