/** Paints icons of the game-icons set in several materials, with light and shadow: what lies in bags and shops. */
import { CUTS } from './cuts';
import { PAINTS, type Paint } from './paints';
import { type Drawing, iconBody, linear, type PictureRow } from './svg';

/** An icon and its materials: "azure gold wood". */
export type ThingRow = readonly [icon: string, paints: string];

/** The icons' own size. */
const PAPER = 512;

/** An icon filled with everything that its outlines enclose: each by itself, so that none cuts a hole into another. */
const filled = (body: string): string =>
  body.replace(/ d="([^"]+)"/g, (_, path: string) => {
    let at = [0, 0];
    const parts = path.split(/(?=[Mm])/).map((part) => {
      const number = String.raw`(-?\d*\.?\d+(?:e-?\d+)?)`;
      const [, sign, x, y, rest = ''] = part.match(
        new RegExp(`^([Mm])\\s*${number}[\\s,]*${number}(.*)$`, 's'),
      )!;
      const relative = sign === 'm';
      at = relative ? [at[0]! + Number(x), at[1]! + Number(y)] : [Number(x), Number(y)];
      const goesOn = /^[\s,]*[-.\d]/.test(rest);
      return `M${at}${goesOn ? (relative ? 'l' : 'L') : ''}${rest}`;
    });
    return `/>${parts.map((d) => `<path fill="currentColor" d="${d}"/>`).join('')}<path d=""`;
  });

/** "steel 64 gold o 50 60 20 jade" as regions: which material, and where. */
function regionsOf(text: string, turn: number): [Paint, where: string][] {
  const words = text.split(' ');
  const radians = (turn * Math.PI) / 180;
  const length = (Math.abs(Math.cos(radians)) + Math.abs(Math.sin(radians))) * PAPER;
  const regions: [Paint, string][] = [];
  let from = -1;
  for (let i = 0; i < words.length; ) {
    if (words[i] === 'o') {
      const [x, y, r] = words.slice(i + 1, i + 4).map((part) => (Number(part) / 100) * PAPER);
      regions.push([words[i + 4] as Paint, `<circle cx="${x}" cy="${y}" r="${r}"/>`]);
      i += 5;
      continue;
    }
    const isLast = words[i + 1] === undefined || words[i + 1] === 'o';
    const to = isLast ? 2 : Number(words[i + 1]) / 100;
    const place = `x="-800" width="1600" y="${(from - 0.5) * length}" height="${(to - from) * length + 1}"`;
    regions.push([words[i] as Paint, `<rect ${place} transform="translate(256 256) rotate(${turn - 90})"/>`]);
    from = to;
    i += isLast ? 1 : 2;
  }
  return regions;
}

/** The drawing's own form is the relief: light falls on its upper left edges, shade on the others. */
const gloss = (id: string, shine: number): string => `
  <filter id="${id}" x="-4%" y="-4%" width="108%" height="108%" color-interpolation-filters="sRGB">
    <feGaussianBlur in="SourceAlpha" stdDeviation="7" result="edge"/><feGaussianBlur in="SourceAlpha" stdDeviation="24" result="bulge"/>
    <feComposite in="edge" in2="bulge" operator="arithmetic" k2=".55" k3=".45" result="relief"/>
    <feDiffuseLighting in="relief" surfaceScale="3" diffuseConstant="1.28" lighting-color="#fff" result="shade"><feDistantLight azimuth="235" elevation="52"/></feDiffuseLighting>
    <feComposite in="SourceGraphic" in2="shade" operator="arithmetic" k1="1" result="body"/>
    <feSpecularLighting in="relief" surfaceScale="3.4" specularConstant="${0.25 + shine * 0.75}" specularExponent="${8 + shine * 14}" lighting-color="#FFF6E0" result="spark"><feDistantLight azimuth="235" elevation="46"/></feSpecularLighting>
    <feComposite in="spark" in2="body" operator="arithmetic" k2="${0.3 + shine * 0.35}" k3="1" result="lit"/>
    <feComposite in="lit" in2="SourceAlpha" operator="in"/></filter>`;

/** Dark cracks instead of empty ones; the outline with its shadow. */
const around = (id: string): string => `
  <filter id="${id}gap" x="-5%" y="-5%" width="110%" height="110%"><feMorphology operator="dilate" radius="15"/><feMorphology operator="erode" radius="9"/></filter>
  <filter id="${id}ink" x="-10%" y="-10%" width="120%" height="125%" color-interpolation-filters="sRGB">
    <feMorphology in="SourceAlpha" operator="dilate" radius="5" result="wide"/><feFlood flood-color="#140806"/><feComposite in2="wide" operator="in" result="line"/>
    <feGaussianBlur in="line" stdDeviation="11"/><feOffset dy="13" result="shadow"/>
    <feMerge><feMergeNode in="shadow"/><feMergeNode in="line"/><feMergeNode in="SourceGraphic"/></feMerge></filter>`;

/** Paints any drawing on a square of 512 whose fills are "currentColor". Several in one picture need ids of their own. */
export function coat(body: string, paints: string, size: number, turn = 90, id = 'i'): string {
  const defs: string[] = [around(id)];
  const glosses = new Map<number, string>();
  const glossOf = (shine: number): string => {
    if (!glosses.has(shine)) {
      glosses.set(shine, `${id}l${glosses.size}`);
      defs.push(gloss(glosses.get(shine)!, shine));
    }
    return glosses.get(shine)!;
  };
  const face = (paint: Paint, key: string): string => {
    const [light, middle, dark] = PAINTS[paint];
    defs.push(
      linear(`${key}g`, 'gradientUnits="userSpaceOnUse" x1="120" y1="0" x2="390" y2="512"', [
        [0, light],
        [0.38, middle],
        [1, dark],
      ]),
    );
    return `url(#${key}g)`;
  };
  const layer = (name: string, drawing: string, text: string, fillOf: typeof face, isLit = false): string =>
    regionsOf(text, turn)
      .map(([paint, where], i) => {
        const key = `${id}${name}${i}`;
        defs.push(`<clipPath id="${key}c">${where}</clipPath>`);
        const light = isLit ? ` filter="url(#${glossOf(PAINTS[paint][4])})"` : '';
        const part = drawing.replaceAll('currentColor', fillOf(paint, key));
        return `<g clip-path="url(#${key}c)"><g${light}>${part}</g></g>`;
      })
      .join('');

  const [outside = '', inside] = paints.split(' / ');
  const layers = [
    `<g filter="url(#${id}gap)">${layer('d', body, outside, (paint) => PAINTS[paint][3])}</g>`,
    inside ? layer('i', filled(body), inside, face) : '',
    layer('f', body, outside, face, true),
  ];
  const place = `translate(${size * 0.05} ${size * 0.04}) scale(${(size * 0.9) / PAPER})`;
  return `<defs>${defs.join('')}</defs><g transform="${place}" filter="url(#${id}ink)">${layers.join('')}</g>`;
}

/** The icon fills 92 of 100. */
export const painted =
  ([name, paints]: ThingRow): Drawing =>
  (size) => {
    const [a = 'gold', b = a === 'gold' ? 'steel' : 'gold', c = 'leather'] = paints.split(' ');
    const named: Record<string, string> = { A: a, B: b, C: c };
    const [, degrees = '90', cut = ''] = (CUTS[name] ?? 'A').match(/^(?:(\d+) )?(.*)$/)!;
    const full = cut.replace(/\b[ABC]\b/g, (letter) => named[letter]!);
    return coat(iconBody(name), full, size, Number(degrees));
  };

export const paintedPictures = (rows: Record<string, ThingRow>): Record<string, PictureRow> =>
  Object.fromEntries(Object.entries(rows).map(([name, row]) => [name, [64, 64, null, painted(row)]]));

const disc = (r: number, hole = 0): string => {
  const circle = (radius: number) => `M256 ${256 - radius}a${radius} ${radius} 0 1 0 .1 0Z`;
  return `<path fill="currentColor" fill-rule="evenodd" d="${circle(r)}${hole ? circle(hole) : ''}"/>`;
};
/** A sign on a round plate in a gilt rim, for what comes in dozens. The sign is an icon or a drawing of its own. */
export const plate =
  (sign: string, paint: Paint): Drawing =>
  (size) => {
    const inner = size * 0.6;
    const at = (size - inner) / 2;
    const body = sign.startsWith('<') ? sign : iconBody(sign);
    return [
      coat(disc(250), paint, size, 90, 'p'),
      coat(disc(250, 205), 'gold', size, 90, 'r'),
      `<g transform="translate(${at} ${at})">${coat(body, 'cream', inner, 90, 's')}</g>`,
    ].join('');
  };
