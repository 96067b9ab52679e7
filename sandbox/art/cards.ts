/** Monster cards in three layers: the monster before its home, the frame of its rank, its name. */
import { Resvg } from '@resvg/resvg-js';
import { CARD, DARK, MIDDLE, OPENING, rim } from '../../resources/images/cards';
import { figures, group, lightOf, rays } from '../../resources/images/gilt';
import { inked } from '../../resources/images/pen';
import { gem, type Hue } from '../../resources/images/treasures';
import { both, d, INK, line, oval, shape, svg, tone } from './pen';

/**
 * The scene, the frame, the board and the icon are all placed from these four numbers, so they
 * move together when the opening moves.
 */
const { x: X, y: Y, width: W, height: H } = OPENING;

/** Sky, bright sky, hills, ground. */
export const PLACES = {
  fire: ['#5A1410', '#FF9A4A', '#9E2A1C', '#3A0C0C'],
  water: ['#0E3A60', '#9CE4E0', '#2A7C9C', '#0C2C48'],
  wood: ['#0F4A3C', '#D0F0A0', '#3A9470', '#0E3A30'],
  night: ['#1C1444', '#C08AF0', '#54349A', '#180E38'],
  gold: ['#6A3A10', '#FFE79A', '#C0802E', '#3E200C'],
  stone: ['#33404E', '#D8E4E4', '#7A8C98', '#27323E'],
} as const;
/**
 * Derived from the keys, so a new row in the table is at once a valid place. `as const` keeps a
 * row as a tuple of four, which `face` takes apart by position: the order of the colours matters.
 */
export type Place = keyof typeof PLACES;

/**
 * The foot stands on the lower edge of the opening, with `x` at the summit and half of `w` to each
 * side. With x = X + 12 and w = 120 it runs from X - 48 to X + 72; what lies outside is cut off by
 * the clip in `face`.
 */
function peak(x: number, w: number, h: number, fill: string, edge: string): string {
  const y = Y + H;
  const path = d`M${x - w / 2} ${y}C${x - w * 0.3} ${y - h * 0.08} ${x - w * 0.2} ${y - h} ${x} ${y - h}C${x + w * 0.17} ${y - h} ${x + w * 0.24} ${y - h * 0.14} ${x + w / 2} ${y}Z`;
  return shape(path, fill, 0, 0.8) + line(path, edge, 1.4, 0.55);
}
/**
 * The flat underside lies on y = 0 and the bulges rise above it, so the position given to `puff`
 * is that of the cloud's base.
 */
const PUFF =
  'M-46 0C-50 -8 -40 -13 -33 -10C-31 -21 -14 -24 -8 -15C-3 -27 18 -27 21 -13C29 -18 39 -12 37 -4C44 -6 50 -3 50 0Z';
const puff = (x: number, y: number, size: number, fill: string) =>
  group(shape(PUFF, fill, 0, 0.5), x, y, size);

/** Any finished figure, as large as the opening allows: its own outline says how large it is. */
export function face(picture: string, place: Place): string {
  // The outer tags go, so that the figure can stand inside a group of this card. The pattern is
  // tied to the very start and end: the picture must begin with its svg tag and end with the
  // closing one.
  const figure = picture.replace(/^<svg[^>]*>|<\/svg>$/g, '');
  // Lights and shadows on the ground do not count.
  const box = new Resvg(svg(figure.replace(/<ellipse[^>]*url\(#g[^>]*>/g, ''))).getBBox()!;
  // The smaller ratio wins, so the figure keeps its proportions. A wide one may overhang the
  // opening by 7 on each side, where the clip trims it. A tall one gets H - 52: with its feet 32
  // above the lower edge, its top stays 20 below the upper edge. The picture must draw something,
  // since its box is the divisor.
  const size = Math.min((W + 14) / box.width, (H - 52) / box.height);
  const [sky, bright, hill, ground] = PLACES[place];
  // The scene is painted from back to front, with the figure last. Its inner group brings the
  // middle of the box's lower edge to the origin, so that the outer one scales it about its feet
  // and then sets them at bottom - 32. The ground's crest is at bottom - 45, so the feet stand on
  // the ground and not on its edge.
  const bottom = Y + H;
  const scene = [
    shape(`M0 0H${CARD.width}V${CARD.height}H0Z`, tone(sky, sky, bright), 0),
    lightOf(MIDDLE, Y + 72, 104, [bright, bright, sky]),
    oval([MIDDLE, Y + 66], 46, 46, bright, 0, 0.5),
    rays(MIDDLE, Y + 70, 150, bright, 0.8),
    peak(X + 12, 120, 92, hill, bright),
    peak(X + W - 8, 130, 112, hill, bright),
    puff(X + 22, Y + 40, 0.5, bright),
    puff(X + W - 16, Y + 62, 0.6, bright),
    shape(d`M0 ${bottom}V${bottom - 36}Q${MIDDLE} ${bottom - 54} 204 ${bottom - 36}V${bottom}Z`, ground, 0),
    group(group(figure, -(box.x + box.width / 2), -(box.y + box.height)), MIDDLE, bottom - 32, size),
  ];
  // The rim at 4 lies between the 0 and 9 that bound the metal band in `frame`, so the edge of the
  // scene ends beneath the band and leaves no gap.
  const clip = `<clipPath id="opening"><path d="${rim(4, 10)}"/></clipPath>`;
  return svg(`${clip}<g clip-path="url(#opening)">${scene.join('')}</g>`, CARD.width, CARD.height);
}

/**
 * The order counts: the tuple is spread into `tone`, and `frame` picks its inner line by index, 0
 * for the light and 2 for the dark one.
 */
type Metal = readonly [light: string, middle: string, dark: string];
/**
 * No field holds the number of the rank: it is the position in `RANKS`, counted from 1. Moving a
 * row changes its rank.
 */
interface Rank {
  readonly sign: string;
  readonly metal: Metal;
  /** Of the name's board. */
  readonly enamel: readonly [string, string];
  /**
   * Colours the gems, which appear from rank 5 on.
   */
  readonly hue: Hue;
}
/**
 * Ranks 6 and 7 share this metal and differ by enamel and gem.
 */
const GOLD: Metal = ['#FFF3C4', '#F2B84B', '#A05E1C'];

/** From 一品 to 传说. */
// biome-ignore format: a table
const RANKS: readonly Rank[] = [
  { sign: '一', metal: ['#E0AC74', '#A06A3C', '#5A3418'], enamel: ['#6A4A30', '#3A2416'], hue: 'jade' },
  { sign: '二', metal: ['#E8C8A0', '#B07848', '#5E3820'], enamel: ['#3E6A4E', '#18362A'], hue: 'jade' },
  { sign: '三', metal: ['#F4F8FA', '#A4B4C0', '#4E6070'], enamel: ['#44607A', '#1A2C40'], hue: 'azure' },
  { sign: '四', metal: ['#FFFFFF', '#BFD8E8', '#5C84A4'], enamel: ['#2F6CA8', '#12305C'], hue: 'azure' },
  { sign: '五', metal: ['#E6FFF0', '#62CFA0', '#1A6E58'], enamel: ['#1F7A66', '#0A3630'], hue: 'jade' },
  { sign: '稀', metal: GOLD, enamel: ['#2A6CC0', '#10306C'], hue: 'azure' },
  { sign: '卓', metal: GOLD, enamel: ['#7A42BC', '#32165E'], hue: 'violet' },
  { sign: '完', metal: ['#FFF9D8', '#FFC648', '#B05A14'], enamel: ['#CC4678', '#5C1436'], hue: 'rose' },
  { sign: '史', metal: ['#FFFBE0', '#FFCE4E', '#C25A14'], enamel: ['#E07A22', '#6A2A08'], hue: 'gold' },
  { sign: '传', metal: ['#FFFFF0', '#FFD456', '#D0481A'], enamel: ['#D8331E', '#5A0A0C'], hue: 'rose' },
];
const CLOUD =
  'M0 27C-5 26 -5 18 0 17C-3 10 2 5 8 6C2 6 0 -2 8 -3C9 -9 17 -9 18 -3C25 -6 32 -2 29 4C25 9 18 9 16 5C17 12 12 18 6 16C8 22 5 28 0 27Z';
/**
 * The quill is at the origin and the tip 58 above it, so that a turn swings the feather about its
 * root.
 */
const FEATHER = 'M-5 0C-10 -20 -7 -42 4 -58C10 -40 10 -18 5 0Z';
const TONGUE = 'M-4 -12C8 -10 12 -22 8 -38C22 -28 24 -10 14 2C20 0 22 -4 24 -8C26 8 14 20 -4 20Z';
const HORN = 'M0 0C2 -16 14 -22 16 -44C24 -34 25 -18 18 -8C24 -12 30 -14 36 -24C36 -8 26 4 8 6Z';

/**
 * The body is drawn once, for the right side. `s` turns both the offset from the middle and the
 * horizontal scale, so the left copy is a mirror image and not a shifted one.
 */
const sides = (body: string, x: number, y: number, size = 1) =>
  both((s) => `<g transform="translate(${MIDDLE + s * x} ${y}) scale(${s * size} ${size})">${body}</g>`);

/** What a rank has, all higher ones have too; so the outline grows with it. Undefined for a rank that there is not. */
export function frame(rank: number): string | undefined {
  // Ranks start at 1. For 0 or 11 the lookup finds nothing and the result is undefined, not an
  // error.
  const kind = RANKS[rank - 1];
  if (!kind) return undefined;
  const { sign, metal, enamel: board, hue } = kind;
  const [gilt, enamel] = [tone(...metal), tone(...board)];
  // Both lie 8 outside the opening: the badge with the sign hangs on `top`, the board for the name
  // on `low`.
  const [top, low] = [Y - 8, Y + H + 8];
  // The roots sit 6 from the middle, under the badge that is painted later, so the fan seems to
  // grow out from behind it.
  const feather = (turn: number, size: number) => {
    const shaft = line('M0 -6Q-2 -30 3 -48', '#FFFDF0', 1.3, 0.7);
    return sides(group(shape(FEATHER, gilt, 1.5) + shaft, 0, 0, size, turn), 6, top + 10);
  };
  const burning = shape(TONGUE, tone('#FFF9C8', '#FFA62E', '#D9371A'), 1.4);
  // Compares upwards, which is what lets a rank inherit: rank 6 passes 2, 4, 5 and 6 and gets an
  // empty string for 7 to 10. A new ornament needs only its least rank.
  const from = (least: number, ...parts: string[]) => (rank >= least ? parts.join('') : '');
  // A board with pointed ends, centred on low + 2 whatever the inset. Inset 0 gives 144 from point
  // to point and 40 in height; inset 3 gives 132 and 30.4, which leaves a gilt border around the
  // enamel. The gems at 72 sit right on the outer points.
  const plate = (inset: number, fill: string, width: number) =>
    shape(
      d`M${MIDDLE - 60 + inset} ${low - 18 + 1.6 * inset}h${120 - 2 * inset}l${12 - inset} ${20 - 1.6 * inset}l${inset - 12} ${20 - 1.6 * inset}h${2 * inset - 120}l${inset - 12} ${1.6 * inset - 20}Z`,
      fill,
      width,
    );
  // Order is depth: horns, feathers and flames come before the band, which covers their inner
  // ends; the badge comes last. The band is two outlines in one path, and the even-odd rule leaves
  // the inside empty, so the layer with the monster shows through.
  return svg(
    [
      from(10, sides(shape(HORN, gilt, 1.6), 13, top - 4, 0.95)),
      from(8, feather(74, 1.25), feather(57, 1.12)),
      from(9, feather(40, 0.95), ...[30, 74, 118].map((y) => sides(burning, W / 2 + 8, Y + y, 0.8))),
      `<path d="${rim(9, 12)}${rim(0, 10)}" fill="${gilt}" fill-rule="evenodd" stroke="${INK}" stroke-width="1.6"/>`,
      line(rim(4.5, 11), metal[rank > 2 ? 0 : 2], 1.2, 0.8),
      line(rim(0.5, 10), DARK, 2, 0.75),
      from(2, ...[58, 112].map((y) => sides(oval([0, 0], 3.4, 3.4, gilt, 1.1), W / 2 + 4.5, Y + y))),
      from(4, sides(`<g transform="scale(-1 1)">${shape(CLOUD, gilt, 1.4)}</g>`, W / 2 + 13, top, 0.98)),
      // The board for the name, and what holds it.
      from(7, sides(shape('M0 0C14 -4 22 4 36 -8C34 10 18 18 0 12Z', gilt, 1.4), 44, low + 14)),
      plate(0, gilt, 2),
      plate(3, enamel, 1.2),
      from(5, sides(gem(0, 0, 7, hue), 72, low + 2)),
      // The sign of the rank.
      from(6, shape(d`M${MIDDLE - 24} ${top + 6}c-6 -16 6 -18 10 -24l14 -5l14 5c4 6 16 8 10 24Z`, gilt, 1.6)),
      oval([MIDDLE, top + 5], 17.5, 17.5, gilt, 1.8),
      oval([MIDDLE, top + 5], 13.5, 13.5, enamel, 1.2),
      figures(sign, MIDDLE, top + 4.5, 17),
      from(6, gem(MIDDLE, top - 15, 5, hue)),
    ].join(''),
    CARD.width,
    CARD.height,
  );
}

/** What a bag shows of a card: whom it is of, in the metal of its rank. A `face`, in the middle of 64 points. */
export function icon(picture: string, rank: number): string {
  // With 0 it is the edge of the scene, 46 x 54; with 4 it is the metal plate, from 5, 1 to 59,
  // 63, which stays within the 64 points.
  const box = (out: number) => d`M${9 - out} ${5 - out}H${55 + out}V${59 + out}H${9 - out}Z`;
  // Only the opening tag is exchanged, and the picture's own closing tag ends the nested svg. The
  // view box has the proportions of the 46 x 54 window, so the crop fills it without bars.
  const scene = picture.replace(
    /^<svg[^>]*>/,
    `<svg x="9" y="5" width="46" height="54" viewBox="${MIDDLE - 56} ${Y + 17} 112 131.5">`,
  );
  // Unlike `frame`, this needs a rank that exists: any other fails on the missing row. The dark
  // line comes last and covers the seam between scene and plate.
  return inked(shape(box(4), tone(...RANKS[rank - 1]!.metal), 1.6)) + scene + line(box(0), DARK, 1.6, 0.8);
}

/**
 * A layer of the full card size, so it lies over the frame without an offset. Names of five
 * characters or more are set at 20 instead of 23 to stay on the board.
 */
export const name = (text: string): string =>
  svg(figures(text, MIDDLE, Y + H + 9.5, text.length > 4 ? 20 : 23), CARD.width, CARD.height);
