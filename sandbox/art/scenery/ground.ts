/** What maps are covered with: materials of areas and roads, and the open country between them. */
import { d, type Point, line as stroke, tone } from '../pen';
import { type Box, scatter } from './outline';
import { all, cloud, type Dice, dots, fill, group, patch, points, times } from './pen';

/** The dark edge below each stone, and the stones' colours. */
const STONES = {
  warm: ['#8C7A58', '#D9CBA8', '#CDBE9B', '#E0D4B4', '#CFC4A6'],
  cold: ['#6B7A88', '#C3CDD4', '#B4C0C9', '#D0D8DC', '#A9B6C0'],
  dark: ['#2A2230', '#6B6070', '#5E5464', '#776B78', '#544A5A'],
};

/** Flat stones, each with a dark lower edge; one path for each colour. */
function flagstones(r: Dice, at: readonly Point[], [joint, ...colours] = STONES.warm): string {
  // One string is collected for each colour, at the same index as in `colours`. However many
  // stones there are, the drawing gets one path element for each colour and one for the dark
  // edges.
  const paths = colours.map(() => '');
  for (const [x, y] of at) {
    // Half the width, half the height and the cut of the upper left corner. With the outline of
    // 4.5 a stone becomes 32.5 to 41.5 wide and 22.5 to 26.5 high, which suits the raster of 39 by
    // 26 used by the beds below.
    const [w, h, cut] = [r.from(14, 18.5), r.from(9, 11), r.from(0.45, 0.75)];
    // Corners go clockwise as shares of the half width and half height. The first two slice off
    // the upper left corner: a cut of 0.45 slices off more than one of 0.75.
    const corners = [
      [-1, -cut],
      [-cut, -1],
      [0.6, -1],
      [1, -0.3],
      [0.85, 0.8],
      [0, 1],
      [-0.9, 0.7],
    ];
    const stone = corners.map(([cx, cy]) => d`${x + cx * w} ${y + cy * h}`).join('L');
    // The draw is floored to an index: with four colours, 2.7 gives the third one.
    paths[Math.floor(r.from(0, colours.length))] += `M${stone}Z`;
  }
  // The outline has the colour of the filling and round joins, which softens the corners and makes
  // the stone 2.25 larger on each side.
  const soft = (path: string, colour: string) =>
    `<path d="${path}" fill="${colour}" stroke="${colour}" stroke-width="4.5" stroke-linejoin="round"/>`;
  // All stones are first drawn together in the dark colour, 3.5 lower. The coloured ones then
  // cover all but a thin lower edge, so this order must stay.
  return group(0, 3.5, [1, 1], soft(paths.join(''), joint)) + all(paths, (path, i) => soft(path, colours[i]));
}
/**
 * Each mark is two humps of 18, so it reaches 36 to the right of its point. The control point is 7
 * up, which lifts the curve by half of that, 3.5.
 */
const ripples = (at: readonly Point[], colour: string, opacity: number) =>
  stroke(
    all(at, ([x, y]) => d`M${x} ${y}q9 -7 18 0q9 -7 18 0`),
    colour,
    2,
    opacity,
  );

/** Gives points of a bed: steps of the raster, how much it is shaken, how far they keep away from the edge. */
type Strew = (step: Point, shake: number, inset?: Point) => Point[];

/**
 * A recipe for one material. Colours and widths are plain data, while `bank` and `bed` return
 * drawings for an outline that the caller passes in.
 */
export interface Ground {
  readonly colour: string;
  /** Widths of the rims by their colour; "worn" is the trodden edge of the open country. */
  readonly rims: Readonly<Record<string, number>>;
  /** The trodden middle of a road. */
  readonly middle?: string;
  /** Its small stones, the dark and the light ones. */
  readonly grit?: readonly [string, string];
  /** Lies below roads; what people laid out lies above them. */
  readonly wild?: boolean;
  /** Nobody can walk there. */
  readonly deep?: boolean;
  /** A road that lies on what people laid out. */
  readonly above?: boolean;
  /** What swims on it in flat pieces, and the light at their edges. */
  readonly drift?: { readonly colour: string; readonly edge: string };
  /** Drawn around the area, below its colour. */
  bank?(path: string): string;
  /**
   * Call it on the ground itself, as `ground.bed(...)`, because liquids read `this.drift`. The
   * `id` goes into the names of clip paths, so two areas in one drawing need different numbers, or
   * one would be cut to the other's outline.
   */
  bed(strew: Strew, r: Dice, path: string, id: number): string;
}

/** A liquid with its bank, the light on its edge, and its ripples. */
const liquid = (colour: string, [sand, earth]: string[], [dark, foam, light, ripple]: string[]): Ground => ({
  wild: true,
  deep: true,
  colour,
  rims: { worn: 42 },
  // Only the part outside the area stays visible: 12 of the sand's 24. The earth line is moved up
  // by 5, so it reaches 9.5 beyond an upper shore, but at a lower shore it ends 0.5 inside and is
  // covered.
  bank: (path) => stroke(path, sand, 24) + group(0, -5, [1, 1], stroke(path, earth, 9)),
  bed(strew, r, path, id) {
    // Draws the outline again, moved by x and y. Moved down, it falls inside the area along the
    // upper shore and outside it along the lower one, where the clip removes it.
    const shore = (x: number, y: number, colour: string, width: number, opacity: number) =>
      group(x, y, [1, 1], stroke(path, colour, width, opacity));
    // Below an upper shore the dark line covers 2.5 to 11.5 and the foam 12.5 to 15.5, so the two
    // do not touch; the thin light follows at 30.
    const edge = shore(0, 7, dark, 9, 0.35) + shore(2, 14, foam, 3, 0.8) + shore(5, 30, light, 2, 0.45);
    // Lava takes over this method by spreading a liquid and adds `drift` itself, so the value has
    // to be read from `this` when the bed is drawn.
    const floes = this.drift
      ? all(strew([150, 84], 0.45, [40, 24]), ([x, y]) => patch(r, x, y, r.from(26, 58), r.from(12, 24)))
      : '';
    // Without floes this stays an empty string and `drift` is not touched, which is why the `!`
    // holds. The filling covers the inner half of the edge, leaving 2.5 of light around each
    // piece.
    const swimming = floes && stroke(floes, this.drift!.edge, 5, 0.8) + fill(floes, this.drift!.colour);
    // The word before the number differs from the one used for tiles, so a liquid and a tiled
    // court may share an `id`.
    const clip = `<clipPath id="shore${id}"><path d="${path}"/></clipPath>`;
    return `${clip}<g clip-path="url(#shore${id})">${edge}${swimming}${ripples(strew([118, 56], 0.45), ripple, 0.42)}</g>`;
  },
});

/** Polished tiles laid as diamonds up to a raised border, as halls and courts have them. */
const tiles = (colour: string, [light, joint]: string[], border: string, edge: string): Ground => ({
  colour,
  rims: { [edge]: 10 },
  bed(strew, _, path, id) {
    // Mind the units: `wide` is the full width of a diamond, but `high` is half its height, so a
    // tile measures 118 by 74.
    const [wide, high] = [118, 37];
    // No shaking, and rows only half a tile apart. The diamonds interlock when every second row is
    // moved by half a step, as `scatter` does it.
    const at = strew([wide, high], 0);
    const tile = ([x, y]: Point) =>
      d`M${x - wide / 2} ${y}L${x} ${y - high}L${x + wide / 2} ${y}L${x} ${y + high}Z`;
    // Picks every second row, counted from the first point: 37 below it gives 1 and is lit, 74
    // gives 2 and is not. Neighbours along an edge belong to different rows, so this makes a
    // chequered floor. With no points the test never runs, so `at[0]` is not missed.
    const lit = at.filter(([, y]) => Math.round((y - at[0]![1]!) / high) % 2);
    const clip = `<clipPath id="court${id}"><path d="${path}"/></clipPath>`;
    // Only the lit tiles are filled; the others show the colour of the ground beneath. The joints
    // are drawn around all of them.
    const floor = fill(all(lit, tile), light) + stroke(all(at, tile), joint, 1.6);
    // The clip keeps the inner half of each line, and each narrower line covers the middle of the
    // one before. From the outline inwards that leaves 6 of edge, 17 of border and 4 of edge.
    const rim = stroke(path, edge, 54) + stroke(path, border, 46) + stroke(path, edge, 12);
    return `${clip}<g clip-path="url(#court${id})">${floor}${rim}</g>`;
  },
});

/**
 * The `rim` colour becomes a key of `rims`, with 12 as its width. The two colours of `grit` serve
 * twice: here for the area, and in `gravel` for a road.
 */
const trodden = (colour: string, middle: string, rim: string, grit: readonly [string, string]): Ground => ({
  colour,
  middle,
  rims: { worn: 26, [rim]: 12 },
  grit,
  bed: (strew) => dots(strew([120, 80], 0.5), grit[0], 9, 0.8) + dots(strew([150, 90], 0.5), grit[1], 6, 0.8),
});

/**
 * `satisfies` checks each entry yet keeps the exact keys, from which `GroundName` is made. Lava
 * replaces the `rims` of its liquid as a whole, so it has no "worn" rim.
 */
const GROUNDS = {
  marble: tiles('#D8D2BE', ['#E3DECD', '#C0B89F'], '#F1EDDF', '#A89E84'),
  jade: tiles('#4E8B86', ['#5A9992', '#3A716F'], '#CFC08A', '#2C5556'),
  basalt: tiles('#565068', ['#605A74', '#423D53'], '#7C7390', '#2B2736'),
  carpet: {
    colour: '#A8321F',
    middle: '#C2452C',
    above: true,
    rims: { '#6E1B14': 16, '#E9B95A': 11 },
    bed: () => '',
  },
  lawn: {
    colour: '#7BA651',
    rims: { worn: 34, '#6C9346': 18 },
    bed(strew, r) {
      const tuft = ([x, y]: Point) => d`M${x - 5} ${y}l-1 -8M${x} ${y}v-11M${x + 5} ${y}l2 -8`;
      // Nothing clips this bed. The patches are the largest things in it, so they keep 80 and 34
      // away from the edge, where grass and flowers need only about 12.
      const light = all(strew([210, 120], 0.5, [80, 34]), ([x, y]) =>
        patch(r, x, y, r.from(46, 84), r.from(18, 32)),
      );
      // Each colour asks for its own points instead of sharing them, so the light blades need not
      // stand on the dark ones.
      const grass = (colour: string) => stroke(all(strew([76, 46], 0.5, [12, 12]), tuft), colour, 2, 0.8);
      return (
        fill(light, '#96BE62', 0.6) +
        grass('#5A8A3F') +
        grass('#B4D67C') +
        dots(strew([190, 120], 0.5, [12, 8]), '#FFE48A', 6)
      );
    },
  },
  earth: {
    colour: '#BBA271',
    middle: '#CDB889',
    rims: { worn: 26, '#A98F5F': 12 },
    bed: (strew) =>
      dots(strew([120, 80], 0.5), '#A98F5F', 9, 0.7) + dots(strew([150, 90], 0.5), '#D4BE8E', 6, 0.8),
  },
  paving: {
    colour: '#B39C6E',
    rims: { worn: 24, '#A98F5F': 12 },
    // The raster fits the size of the stones in `flagstones`; change both together, or the stones
    // pile up or drift apart. The inset of 14 by 8 is about half a stone, which keeps them within
    // the area without a clip.
    bed: (strew, r) => flagstones(r, strew([39, 26], 0.1, [14, 8])),
  },
  field: {
    colour: '#8E6844',
    rims: { worn: 22, '#7A5636': 8 },
    bed(strew, r) {
      // Shaken very little, about 2 each way, so that the rows stay readable as furrows.
      const places = strew([34, 40], 0.06, [22, 16]);
      const furrow = (dy: number, long: number) =>
        all(places, ([x, y]) => d`M${x - long / 2} ${y + dy}h${long}`);
      // Chosen once, because the three layers of leaves must fall on the same plants. The furrows
      // use all places, so a missing plant leaves bare soil and no gap in the row.
      const plants = places.filter(() => r.often(0.9));
      // Moves a layer to the upper left, towards the light. For a plant at 100, 50 the layers lie
      // at 100, 50, then 98, 46.8, then 97, 45.2, each smaller and brighter than the one before.
      const leaves = (dx: number, colour: string, size: number) =>
        dots(
          plants.map(([x, y]) => [x - dx, y - dx * 1.6]),
          colour,
          size,
        );
      // Pieces of 32 on a step of 34 nearly touch and read as one line. The light ridge is drawn
      // second and covers the top 1.5 of the dark groove.
      const soil = stroke(furrow(7, 32), '#6E4D31', 9, 0.75) + stroke(furrow(2, 30), '#A67E54', 4, 0.8);
      return soil + leaves(0, '#3F7A3A', 21) + leaves(2, '#74B04C', 15) + leaves(3, '#B6DC78', 6);
    },
  },
  sand: {
    wild: true,
    colour: '#E8D5A0',
    rims: { worn: 24, '#D8C48F': 14 },
    bed: (strew) =>
      ripples(strew([130, 62], 0.4), '#D2BA80', 0.8) + dots(strew([170, 110], 0.5), '#FFF3D2', 6),
  },
  snow: {
    wild: true,
    colour: '#EEF5F8',
    rims: { worn: 34, '#DCE8EC': 18 },
    bed(strew, r) {
      // A drift can be given a size of up to 110 by 28, hence the wide inset; this bed has no clip
      // either.
      const drifts = all(strew([240, 120], 0.5, [90, 24]), ([x, y]) =>
        patch(r, x, y, r.from(60, 110), r.from(16, 28)),
      );
      return fill(drifts, '#D6E4EE', 0.7) + dots(strew([110, 70], 0.5), '#FFFFFF', 6);
    },
  },
  water: liquid(
    tone('#5DBDB6', '#2F8C94', '#1D6478'),
    ['#D8C48F', '#8C7A55'],
    ['#174E5E', '#BFEDE6', '#8ED6D2', '#A9E4DE'],
  ),
  cold: liquid(
    tone('#A5D8E6', '#5FA3C4', '#33698F'),
    ['#DCE8EC', '#8FA9B8'],
    ['#274E6B', '#F2FCFF', '#CDECF5', '#E6F7FC'],
  ),
  lava: {
    ...liquid(
      tone('#F29A34', '#DB4F1F', '#96210F'),
      ['#2E2028', '#19101A'],
      ['#FFE08A', '#FFF1A8', '#FFC24A', '#FFD35A'],
    ),
    rims: { '#5C3138': 96, '#7A3A34': 58 },
    /** Crusts of cooled rock drift on it. */
    drift: { colour: '#5A1B1A', edge: '#FFC24A' },
  },
  flags: {
    colour: '#8E9CA8',
    rims: { worn: 26, '#7D8B97': 12 },
    bed: (strew, r) => flagstones(r, strew([39, 26], 0.1, [14, 8]), STONES.cold),
  },
  slabs: {
    colour: '#3E3444',
    rims: { worn: 26, '#342A3A': 12 },
    bed: (strew, r) => flagstones(r, strew([39, 26], 0.1, [14, 8]), STONES.dark),
  },
  trail: trodden('#5A4A4C', '#6C5A5A', '#4A3B40', ['#443639', '#766264']),
  mud: trodden('#533430', '#613F38', '#47292A', ['#432828', '#7C5648']),
  blood: liquid(
    tone('#E2504A', '#A81C2C', '#560A1C'),
    ['#3A2028', '#241018'],
    ['#2E0610', '#FFB0A0', '#F0605A', '#F07A70'],
  ),
} satisfies Record<string, Ground>;
export type GroundName = keyof typeof GROUNDS;
/**
 * The return type widens the entry to `Ground`, so optional fields such as `grit` or `above` can
 * be asked of any name.
 */
export const groundOf = (name: GroundName): Ground => GROUNDS[name];

/** Stones or grit of a road. */
export function gravel(name: GroundName, r: Dice, at: readonly Point[]): string {
  // The cast only quiets the compiler. For other names the lookup gives undefined, although its
  // type denies it, so the test on the next line must stay.
  const stones = { paving: STONES.warm, flags: STONES.cold, slabs: STONES.dark }[name as 'paving'];
  if (stones) return flagstones(r, at, stones);
  // A ground that lies on top of others, like the carpet, gets no loose stones.
  if (groundOf(name).above) return '';
  // Throws the dice anew at each call, so one point may get several dots or none. Of 100 points
  // about 16 become dark, 12 light and 5 large dark stones.
  const some = (share: number) => at.filter(() => r.often(share));
  const [dark, light] = groundOf(name).grit ?? ['#A98F5F', '#DCC898'];
  return dots(some(0.16), dark, 7) + dots(some(0.12), light, 5) + dots(some(0.05), dark, 12);
}

export interface Depth {
  /** Colours of the walls from the top, course by course. */
  readonly wall: readonly string[];
  /** Lit windows along the wall: how far below the top, and their colour. */
  readonly windows?: readonly (readonly [number, string])[];
  /**
   * Covers the whole box, given as left, right, top and bottom.
   */
  sea(r: Dice, whole: Box): string;
}
interface Country {
  readonly colour: string;
  /**
   * The key "worn" in the rims of a ground is no colour, so each country brings its own.
   */
  readonly worn: string;
  readonly patches: readonly string[];
  readonly blades: readonly string[];
  /**
   * Each entry is scattered once, so a colour listed twice, as in `styx`, gives twice as many
   * flowers.
   */
  readonly blooms: readonly string[];
  /** Cracks in the ground: the gap, and what shines in it. */
  readonly cracks?: readonly [string, string];
  /** Nobody can walk here: all that people laid out stands on walls which fade away in the depth. */
  readonly deep?: Depth;
  /** Colours of the scenery as they are seen here: under snow, in the glow of lava. */
  readonly seen?: Readonly<Record<string, string>>;
}

const everywhere = () => true;
/** Clouds from above, the light on their upper edges. */
const clouds = (r: Dice, whole: Box, colours: readonly string[], step: Point): string =>
  all(colours, (colour, i) => {
    // Later layers lie further up and left and are smaller: the fourth is moved by 27 and 30, at
    // 0.49 of the width and 0.4 of the height. A sixth colour would bring the height to zero, so
    // five is the limit.
    const bank = ([x, y]: Point) =>
      cloud(r, x - i * 9, y - i * 10, r.from(120, 210) * (1 - i * 0.17), r.from(40, 62) * (1 - i * 0.2), 13);
    // Each colour scatters its own banks, so the layers overlap loosely. The opacity of 0.62 lets
    // the lower ones shine through.
    return fill(all(scatter(r, whole, step, 0.45, everywhere), bank), colour, 0.62);
  });
const cloudSea = (r: Dice, whole: Box) =>
  clouds(r, whole, ['#8CC0DE', '#C4E2F0', '#EAF6FA', '#FFFFFF'], [330, 170]);
const streaks = (r: Dice, whole: Box, colour: string, opacity: number): string =>
  fill(
    all(scatter(r, whole, [460, 150], 0.5, everywhere), ([x, y]) =>
      patch(r, x, y, r.from(160, 320), r.from(14, 34)),
    ),
    colour,
    opacity,
  );
/**
 * Repeats the colours in turn: 12 courses of four colours give one dark and three light ones,
 * three times over.
 */
const courses = (n: number, ...colours: string[]) => times(n, (i) => colours[i % colours.length]!);
/**
 * Spread into the countries above a depth. With empty lists and no cracks `paintCountry` has
 * nothing to draw for them; their look comes from `colour` and `deep`.
 */
const NOTHING = { worn: '#3A4450', patches: [], blades: [], blooms: [] };

/** The open country between them. */
const COUNTRY = {
  clouds: {
    ...NOTHING,
    colour: tone('#A9D8EC', '#7FBBDD', '#5A97C6'),
    deep: {
      wall: courses(12, '#93886E', '#B9AE92', '#B9AE92', '#B9AE92'),
      sea: cloudSea,
    },
  },
  /** The same, from a storey of a tower: below its floor are the eaves and the windows of the next one. */
  summit: {
    ...NOTHING,
    colour: tone('#A9D8EC', '#7FBBDD', '#5A97C6'),
    deep: {
      wall: [
        ...courses(3, '#A89E84'),
        ...courses(4, '#8E2519'),
        '#E9B95A',
        ...courses(6, '#2C6460', '#1B4644'),
        '#E9B95A',
        ...courses(13, '#A8321F'),
        '#E9B95A',
        ...courses(6, '#2C6460', '#1B4644'),
      ],
      windows: [[170, '#FFE08A']],
      sea: cloudSea,
    },
  },
  gulf: {
    ...NOTHING,
    colour: tone('#16343A', '#0C1F28', '#070F18'),
    deep: {
      wall: courses(16, '#332F40', '#5C566C', '#5C566C', '#5C566C'),
      // Broad streaks go first, then brighter and fainter ones, and small lights on top.
      sea: (r, whole) =>
        streaks(r, whole, '#2A6A66', 0.34) +
        streaks(r, whole, '#58A896', 0.16) +
        dots(scatter(r, whole, [190, 130], 0.5, everywhere), '#8FF5D2', 4, 0.8),
    },
    // mist
    seen: { '#FDFEFF': '#4F8F8A', '#DDEFF6': '#2F6466', '#8CC0DE': '#173A42' },
  },
  pool: {
    ...NOTHING,
    colour: tone('#2F98A0', '#1C6E86', '#123F66'),
    deep: {
      wall: courses(6, '#4C5E66', '#7F8C8C', '#7F8C8C'),
      sea: (r, whole) =>
        streaks(r, whole, '#0F3A5C', 0.4) +
        streaks(r, whole, '#5CC8C0', 0.2) +
        ripples(scatter(r, whole, [150, 74], 0.5, everywhere), '#A9E4DE', 0.5) +
        dots(scatter(r, whole, [260, 150], 0.5, everywhere), '#E6FFFA', 4),
    },
  },
  orchard: {
    colour: '#9CBF62',
    worn: '#86AA52',
    patches: ['#B2CE74', '#8DB25A', '#C2D884'],
    blades: ['#6E9A48', '#CBE28E'],
    blooms: ['#FFD3E2', '#F59DB8', '#FFE0EA', '#FFB8CC'],
  },
  court: {
    colour: '#8F9088',
    worn: '#777970',
    patches: ['#9B9C92', '#83857C', '#94887A'],
    blades: ['#6E7A58', '#A4AC86'],
    blooms: [],
    cracks: ['#6A6A62', '#7E7E75'],
  },
  grass: {
    colour: '#7BA651',
    worn: '#6C9346',
    patches: ['#8DB65A', '#6E9A4A', '#96BE62'],
    blades: ['#5A8A3F', '#B4D67C'],
    blooms: ['#FFFFFF', '#FFE48A', '#FFB8CC'],
  },
  /** A forest floor under a moon that nobody sees. */
  grove: {
    colour: '#4A6684',
    worn: '#3C536E',
    patches: ['#557494', '#425A78', '#5E809C'],
    blades: ['#263650', '#7E9CC0'],
    blooms: ['#C9A8FF', '#8FD8E8'],
    seen: {
      // leaves
      '#1F4B3C': '#1E2A52',
      '#2F6B4C': '#324678',
      '#4C8C58': '#4E68A4',
      '#7FB368': '#8FA6E0',
      '#2F5B34': '#24355E',
      '#467A3C': '#3A528A',
      '#6BA04A': '#5A7AB4',
      '#A4CC68': '#9CB8E8',
      '#4C8543': '#3A5A8A',
      '#8CC35E': '#7E9CD8',
      '#3B6E3C': '#2C4474',
      '#5E9A4A': '#4A6CA4',
      '#77B257': '#6486C4',
      '#C2E08A': '#A8C4F0',
      '#3F6E3A': '#2A3C6A',
      '#5E9440': '#3E5890',
      '#77AC4C': '#5A7AB8',
      '#4C7F38': '#34507E',
      // maples
      '#8C2F1E': '#5E1B40',
      '#C9502B': '#9A2F5C',
      '#EC8440': '#D45A86',
      '#FFC27A': '#FFB0CC',
      // moss
      '#8FB05A': '#6E86B8',
      '#7FA64C': '#5E78AC',
      '#5C8040': '#4A6494',
    },
  },
  /** Earth that an army has trodden. */
  mire: {
    colour: '#6E4640',
    worn: '#583630',
    patches: ['#7C5248', '#603A36', '#8A5E4E'],
    blades: ['#46282A', '#A87A5E'],
    blooms: [],
    cracks: ['#4A2A2A', '#5A3430'],
    seen: {
      // rock and what grows on it
      '#6E766E': '#5A3C42',
      '#B9BFAE': '#B48A7C',
      '#A2A99B': '#9C7468',
      '#8A9288': '#845C56',
      '#C4C9B9': '#C29A88',
      '#7E867C': '#74504C',
      '#4C5552': '#3E262C',
      '#8FB05A': '#B8684A',
      '#5C8040': '#7A3E34',
      '#3A3044': '#3E2028',
      '#64566E': '#7A4646',
      '#87789A': '#A86A5E',
    },
  },
  /** Sand on the sea's floor. */
  reef: {
    colour: '#3E9AA8',
    worn: '#2F8496',
    patches: ['#4EACB4', '#328C9E', '#62BCBE'],
    blades: ['#237888', '#A0E6E0'],
    blooms: ['#FFB8A0', '#FFE48A', '#C9F4FF'],
    seen: {
      // walls and pillars of the palace
      '#A8321F': '#2F7F94',
      '#C9432C': '#F08A6A',
      '#7E2418': '#1F5E74',
      '#8E2519': '#236A80',
      '#6E1B14': '#1A4E64',
      '#7E2E1E': '#1F5E74',
      // roofs
      '#D08E2E': '#E87A6A',
      '#FFE29A': '#FFE6D0',
      '#9A5E1C': '#A83E4A',
      '#2C6460': '#3A6AA0',
      '#8FD0BF': '#BFE4FF',
      '#1B4644': '#234878',
      // rock
      '#6E766E': '#3A7486',
      '#B9BFAE': '#9AD4D4',
      '#A2A99B': '#7CBCC4',
      '#8A9288': '#5C9CAC',
      '#C4C9B9': '#B0E0DC',
      '#7E867C': '#4E8C9C',
      '#4C5552': '#245464',
      '#8FB05A': '#F0A88A',
      '#5C8040': '#C8706A',
    },
  },
  /** The far bank, red with flowers. */
  styx: {
    colour: '#7C5066',
    worn: '#5E3A4E',
    patches: ['#8C5A70', '#6C4458', '#9A6478'],
    blades: ['#4A2C3E', '#C07A8C'],
    blooms: ['#F0402C', '#FF7A4A', '#F0402C'],
    seen: {
      // mist
      '#FDFEFF': '#B07A88',
      '#DDEFF6': '#7E4A5C',
      '#8CC0DE': '#3E2030',
      // moss and stone
      '#8FB05A': '#8A3A4A',
      '#7FA64C': '#7A3444',
      '#5C8040': '#5E2A38',
      '#6E766E': '#5E4654',
      '#B9BFAE': '#A08896',
      '#A2A99B': '#8C7482',
      '#8A9288': '#766070',
      '#C4C9B9': '#AE94A2',
      '#7E867C': '#6A5464',
      '#4C5552': '#3C2834',
    },
  },
  sand: {
    colour: '#E3D09A',
    worn: '#CFB77E',
    patches: ['#EBDAA8', '#D9C48C', '#F2E4B8'],
    blades: ['#B8A066', '#F8EFCF'],
    blooms: [],
    seen: {
      // stone and what grows on it
      '#6E766E': '#A87A50',
      '#B9BFAE': '#F0CE98',
      '#A2A99B': '#E2BC86',
      '#8A9288': '#C89A68',
      '#C4C9B9': '#F6DAA8',
      '#7E867C': '#B98A5A',
      '#4C5552': '#80583A',
      '#8FB05A': '#F6E0B0',
      '#5C8040': '#DDB880',
      '#3A3044': '#8A5A3A',
      '#64566E': '#BC8654',
      '#87789A': '#E6B880',
    },
  },
  snow: {
    colour: '#E6EFF4',
    worn: '#C4D5DE',
    patches: ['#F5FAFC', '#D5E3EB', '#FFFFFF'],
    blades: ['#A9C0CC', '#FFFFFF'],
    blooms: [],
    seen: {
      // leaves
      '#2F6B4C': '#4F8A8C',
      '#4C8C58': '#DCEBF0',
      '#7FB368': '#FFFFFF',
      '#467A3C': '#86AEB4',
      '#6BA04A': '#F4FAFC',
      '#A4CC68': '#FFFFFF',
      '#3F6E3A': '#7FA8B0',
      '#5E9440': '#A9CAD2',
      '#77AC4C': '#C9E0E8',
      '#4C7F38': '#8FB6C0',
      '#8CC35E': '#F4FAFC',
      // moss
      '#8FB05A': '#FFFFFF',
      '#7FA64C': '#F4FAFC',
      '#5C8040': '#EAF3F7',
      // tiles and their ribs
      '#2C6460': '#E4EEF3',
      '#1B4644': '#BCD0DB',
      '#4E5B66': '#E4EEF3',
      '#343E48': '#BCD0DB',
      '#8A4A30': '#E4EEF3',
      '#5E2E1E': '#BCD0DB',
    },
  },
  ash: {
    colour: '#4A3F4E',
    worn: '#392F3E',
    patches: ['#564A5A', '#403645', '#62505C'],
    blades: ['#2C2432', '#7A6A78'],
    blooms: ['#8A6A90'],
    cracks: ['#241A24', '#E8622A'],
    seen: {
      // leaves
      '#1F4B3C': '#241A2C',
      '#2F6B4C': '#3F2C4C',
      '#4C8C58': '#5F4068',
      '#7FB368': '#9A6AA0',
      '#2F5B34': '#2A2030',
      '#467A3C': '#46304C',
      '#6BA04A': '#6A4A6C',
      '#A4CC68': '#B07AA8',
      // moss and stone
      '#8FB05A': '#7A5A70',
      '#7FA64C': '#6A4A60',
      '#5C8040': '#5A4052',
      '#6E766E': '#544A5A',
      '#B9BFAE': '#8A7C8C',
      '#A2A99B': '#7C6E80',
      '#8A9288': '#6A5E70',
      '#C4C9B9': '#94869A',
      '#7E867C': '#60546A',
      '#4C5552': '#342A3A',
    },
  },
} satisfies Record<string, Country>;
export type CountryName = keyof typeof COUNTRY;
/**
 * Names such as `sand` and `snow` also exist among the grounds, with other values; this table is
 * for the land between the areas.
 */
export const countryOf = (name: CountryName): Country => COUNTRY[name];

/**
 * Two layers come back so that the caller can put something between them: patches and cracks
 * below, grass and flowers above. Grass, flowers and cracks keep to points that pass `open` or
 * `verge`, while patches are spread over the whole box.
 */
export function paintCountry(
  r: Dice,
  { patches, blades, blooms, cracks }: Country,
  whole: Box,
  open: (at: Point) => boolean,
  verge: (at: Point) => boolean,
): { below: string; above: string } {
  const tuft = ([x, y]: Point) => {
    // One size for all three blades keeps the shape of the tuft; at 1.3 the middle blade is 14.3
    // high instead of 11.
    const s = r.from(0.7, 1.3);
    return d`M${x - 5 * s} ${y}l${-s} ${-8 * s}M${x} ${y}v${-11 * s}M${x + 5 * s} ${y}l${2 * s} ${-8 * s}`;
  };
  // Only the first flower has passed the test for open ground. The other two may stand up to 16 to
  // the right and 12 below it.
  const three = ([x, y]: Point) => points('0,0 16,5 5,12').map(([dx, dy]) => [x + dx, y + dy]);
  const spread = (colour: string) => {
    const at = scatter(r, whole, [420, 260], 0.5, () => true);
    const path = all(at, ([x, y]) => patch(r, x, y, r.from(80, 210), r.from(36, 92)));
    // Patches of one colour share a path and do not darken each other; where different colours
    // overlap they blend.
    return fill(path, colour, 0.42);
  };
  // Thin in the open and about twelve times denser along the verge: one tuft for 118 by 70 against
  // one for 34 by 20.
  const grass = (colour: string) =>
    stroke(all(scatter(r, whole, [118, 70], 0.5, open), tuft), colour, 2, 0.7) +
    stroke(all(scatter(r, whole, [34, 20], 0.5, verge), tuft), colour, 2, 0.9);
  const flower = (colour: string) =>
    dots(scatter(r, whole, [460, 300], 0.5, open).flatMap(three), colour, 5.4);
  const crack = ([x, y]: Point) => {
    // The points run strictly from left to right: the ends are at least 60 from the middle, the
    // inner ones at most 45, so a crack never doubles back.
    const at = [-1, -0.5, 0, 0.5, 1].map((k) => [x + k * r.from(60, 90), y + r.from(-16, 16)]);
    // A short branch leaves from the second point and always runs downwards, by 20 to 34.
    return d`M${at[0]}L${at[1]}L${at[2]}L${at[3]}L${at[4]}M${at[1]}l${r.from(-20, 20)} ${r.from(20, 34)}`;
  };
  // Drawn from the dice once and used for both lines below. Two separate calls would put the shine
  // beside the gap instead of inside it.
  const gaps = cracks ? all(scatter(r, whole, [520, 330], 0.5, open), crack) : '';
  return {
    below: all(patches, spread) + (cracks ? stroke(gaps, cracks[0], 7) + stroke(gaps, cracks[1], 2.4) : ''),
    above: all(blades, grass) + all(blooms, flower),
  };
}
