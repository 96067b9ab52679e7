/** Faces that speak: what they say is a mood, eyes, brows and mouth by name, so that everybody can have any. */
import { ball, both, flat, INK, line, moved, oval, SKIN, shape } from '../figurePen';

/** Eyes: the left [outer] one of the picture; the other is its mirror. `x` and `y` turn the gaze. */
const iris = (x: number, y: number, high: number, colour: string) =>
  `${oval(-25.5 + x, -49 + y, 9.8, high, '#241019')}${oval(-25.5 + x, -46 + y, 7.6, high * 0.7, colour)}
  ${oval(-25.5 + x, -50 + y, 3.8, 5, '#160A10')}${ball(-29 + x, -54.5 + y, 3.8, '#fff')}${ball(-21.5 + x, -42.5 + y, 1.9, '#fff')}`;
/**
 * What visage hands to any entry of EYES. An entry takes just the fields it needs: wink reads
 * lashes alone, and glare ignores lashes and lid.
 */
interface Eye {
  /**
   * Shift of the iris within the left eye, positive towards the nose. For the right eye visage
   * passes the negated value, because the mirror turns it round again.
   */
  readonly x: number;
  /**
   * Positive looks down. Some eyes add to it: calm lowers the iris by 3 more, glare by 4.
   */
  readonly y: number;
  /**
   * Fills the coloured ring; the dark rim, the pupil and the highlights are the same for
   * everybody.
   */
  readonly colour: string;
  /**
   * Adds strokes at the outer corner, and in open it also picks a rounder white and a taller iris,
   * 13 instead of 11.5.
   */
  readonly lashes: boolean;
  /**
   * Fill of the lowered lid, read by calm alone.
   */
  readonly lid: string;
}
/**
 * Each entry draws the left eye at its final place, and visage mirrors it for the right one. The
 * order is white, iris, lid: nothing clips the iris to the white, so the lid painted last has to
 * hide what sticks out above, and a wide gaze would carry the iris past the corner.
 */
const EYES = {
  // With lashes, the ink is one path of three closed parts: the lid and two points at the outer
  // corner.
  open: ({ x, y, colour, lashes }: Eye) =>
    lashes
      ? flat('M-41 -50C-38 -65 -18 -67 -11 -50C-12 -40 -18 -34 -26 -34C-34 -34 -40 -40 -41 -50Z', '#fff') +
        iris(x, y, 13, colour) +
        flat(
          'M-45 -50C-40 -71 -16 -73 -8 -50C-18 -63 -34 -62 -45 -50ZM-43 -53L-52 -60L-42 -61ZM-41 -59L-47 -68L-37 -65Z',
          INK,
        )
      : flat('M-42 -51C-38 -63 -18 -64 -10 -49C-13 -40 -19 -37 -26 -37C-34 -37 -39 -42 -42 -51Z', '#fff') +
        iris(x, y, 11.5, colour) +
        flat('M-46 -53C-38 -69 -18 -68 -7 -49C-18 -60 -34 -60 -46 -53Z', INK),
  // The iris is centred at -46 with a height of 10 either way, so its top reaches -56 while the
  // white starts at -50. The lid and its ink line cover that top and give the sleepy look, so they
  // must stay behind the iris in the sum.
  calm: ({ x, y, colour, lashes, lid }: Eye) =>
    flat('M-42 -50H-10C-12 -39 -18 -35 -26 -35C-34 -35 -40 -39 -42 -50Z', '#fff') +
    iris(x, y + 3, 10, colour) +
    flat('M-46 -48C-42 -68 -14 -69 -7 -49C-18 -56 -34 -55 -46 -48Z', lid) +
    line('M-47 -47C-35 -55 -18 -56 -7 -49', INK, 4.4) +
    (lashes ? line('M-45 -49L-52 -53M-42 -52L-48 -58', INK, 2.6) : ''),
  // The white and the heavy ink above it both slope down towards the nose, from -62 to -47 in the
  // ink, which makes the frown even before a brow is added. The iris is flattened to 7.6 to fit
  // the narrow slit.
  glare: ({ x, y, colour }: Eye) =>
    flat('M-43 -54L-9 -45C-12 -38 -19 -36 -26 -36C-35 -36 -41 -43 -43 -54Z', '#fff') +
    iris(x, y + 4, 7.6, colour) +
    flat('M-49 -62L-4 -47L-7 -42C-18 -50 -32 -54 -46 -54Z', INK),
  /** Closed with laughter. */
  wink: ({ lashes }: Eye) =>
    line('M-44 -44Q-27 -64 -9 -45', INK, 4.6) +
    (lashes ? line('M-43 -46L-51 -49M-40 -51L-47 -57', INK, 2.6) : ''),
};

/**
 * Three layers: the dark mouth, the teeth and the tongue. It is a constant because fang draws the
 * same mouth and puts one tooth on top.
 */
const grin =
  shape('M-17 -21Q0 -15 17 -22Q15 -2 0 -2Q-14 -3 -17 -21Z', '#8A2222', 2.4) +
  flat('M-14.6 -18.8Q0 -13.6 14.6 -19.6L12.8 -13Q0 -8.6 -12.6 -12.4Z', '#fff') +
  flat('M-8 -5Q0 -9 8 -5Q0 -1.6 -8 -5Z', '#E8786A');
/**
 * Drawn around the middle line just above the chin at (0, 0), and not mirrored. visage calls each
 * entry with the lip colour, but smile alone makes use of it, so painted lips show in the moods
 * merry, calm and greed and in no other. Without a colour, smile is a single line.
 */
const MOUTHS = {
  smile: (red?: string) =>
    red
      ? flat('M-9 -15Q-4 -18 0 -16Q4 -18 9 -15Q0 -6 -9 -15Z', red) +
        line('M-11 -16Q0 -11 11 -16', '#8C2B26', 1.8)
      : line('M-11 -15Q2 -9 13 -17', '#8C3B2A', 2.8),
  firm: () => line('M-11 -13Q0 -15 12 -12', '#8C3B2A', 3) + line('M-5 -5Q0 -3.5 5 -5', '#B8764F', 2),
  grin: () => grin,
  /** A grin with a fang. */
  fang: () => grin + shape('M7 -14L11 -5.5L14 -15.5Z', '#fff', 1.2),
  shout: () =>
    shape('M-19 -25Q0 -33 19 -25Q23 0 0 2Q-23 0 -19 -25Z', '#6E1518', 2.6) +
    flat('M-16 -24Q0 -30.5 16 -24L14 -18Q0 -22 -14 -18Z', '#fff') +
    flat('M-12 -4Q0 -13 12 -4Q0 1.6 -12 -4Z', '#E8786A'),
  /** Counts, whistles or coughs. */
  round: () => shape('M-6 -13Q0 -20 6 -13Q6 -5 0 -5Q-6 -5 -6 -13Z', '#8A2222', 2.2),
};

/** Eyes, brows (higher, and turned: above 0 angry, below 0 soft) and mouth; two values are for left and right. */
interface Expression {
  /**
   * First the eye at the left of the picture, then the one at the right. As keys of EYES, misspelt
   * names fail to compile.
   */
  readonly eyes: readonly [keyof typeof EYES, keyof typeof EYES];
  /**
   * Counts in picture directions for both eyes: [-7, -1] looks far to the left and slightly up.
   * Left out, it means straight ahead.
   */
  readonly gaze?: readonly [x: number, y: number];
  /**
   * Up is subtracted from the resting height of -75, so 7 lifts a brow to -82 and -4 lowers it to
   * -71. The turn is given as for the left brow; the mirror reverses it for the right one, so
   * equal values make a symmetrical face.
   */
  readonly brows: readonly [readonly [up: number, turn: number], readonly [up: number, turn: number]];
  /**
   * One mouth for the whole face, since it is not split into sides.
   */
  readonly mouth: keyof typeof MOUTHS;
}
/**
 * The satisfies clause checks each entry and still keeps the exact keys, from which Mood is made.
 * tease, brag and greed have two different eyes and unequal brows; the other moods are symmetrical
 * apart from the gaze.
 */
const MOODS = {
  merry: {
    eyes: ['open', 'open'],
    brows: [
      [2, -2],
      [2, -2],
    ],
    mouth: 'smile',
  },
  tease: {
    eyes: ['open', 'wink'],
    gaze: [2, 0],
    brows: [
      [7, -6],
      [0, 2],
    ],
    mouth: 'fang',
  },
  fib: {
    eyes: ['open', 'open'],
    gaze: [-7, -1],
    brows: [
      [7, -12],
      [7, -12],
    ],
    mouth: 'round',
  },
  stern: {
    eyes: ['calm', 'calm'],
    gaze: [4, 2],
    brows: [
      [-2, 5],
      [-2, 5],
    ],
    mouth: 'firm',
  },
  scold: {
    eyes: ['glare', 'glare'],
    brows: [
      [-4, 17],
      [-4, 17],
    ],
    mouth: 'shout',
  },
  calm: {
    eyes: ['calm', 'calm'],
    brows: [
      [3, -5],
      [3, -5],
    ],
    mouth: 'smile',
  },
  count: {
    eyes: ['calm', 'calm'],
    gaze: [6, -4],
    brows: [
      [5, -8],
      [5, -8],
    ],
    mouth: 'round',
  },
  brag: {
    eyes: ['open', 'wink'],
    brows: [
      [10, -8],
      [1, 0],
    ],
    mouth: 'grin',
  },
  greed: {
    eyes: ['open', 'glare'],
    gaze: [6, 3],
    brows: [
      [9, -8],
      [-3, 10],
    ],
    mouth: 'smile',
  },
} satisfies Record<string, Expression>;

/**
 * Follows the keys of MOODS, so a mood added there can at once be given to any speaker.
 */
export type Mood = keyof typeof MOODS;

/**
 * Closed outlines of the whole head, from the skull down to a chin near (0, 0). The choice means
 * more than a shape: soft also makes visage add lashes and blush, use a finer nose and leave out
 * ears and jaw shadow.
 */
const JAWS = {
  soft: 'M-49 -68C-50 -38 -36 -17 -11 -2Q0 4 11 -2C36 -17 50 -38 49 -68C49 -122 -49 -122 -49 -68Z',
  firm: 'M-49 -70C-50 -44 -46 -26 -18 -3Q0 6 18 -3C46 -26 50 -44 49 -70C49 -122 -49 -122 -49 -70Z',
  broad: 'M-51 -70C-53 -40 -51 -20 -26 -1Q0 7 26 -1C51 -20 53 -40 51 -70C51 -122 -51 -122 -51 -70Z',
  round: 'M-53 -66C-58 -34 -46 -6 -20 1Q0 6 20 1C46 -6 58 -34 53 -66C51 -122 -51 -122 -53 -66Z',
};
/**
 * The left ear. Its straight inner edge lies inside the outline of the head, which is painted
 * afterwards and hides the seam.
 */
const EAR = 'M-47 -66C-60 -70 -62 -40 -46 -34Z';

/**
 * The eye colour is the one thing a speaker must give. Jaw, skin and the like are names or
 * colours, whereas brow, beard and marks are finished SVG that is inserted as it stands.
 */
interface Face {
  readonly jaw?: keyof typeof JAWS;
  /**
   * Fills head and ears only; hands and neck are drawn by the speaker, who has to give a matching
   * skin there too.
   */
  readonly skin?: string;
  /**
   * Laid on half transparent, under the hairline and, except on a soft jaw, along the right cheek.
   */
  readonly shade?: string;
  /** Of the eyes. */
  readonly colour: string;
  /**
   * A finished brow around (0, 0) with its inner end at the right, as BOLD, THIN and BUSHY return
   * it. It is used twice, once mirrored, and the mood sets its height and turn.
   */
  readonly brow?: string;
  /**
   * Reaches the picture only through the smile mouth.
   */
  readonly lips?: string;
  /**
   * Painted before eyes, nose and mouth, so even a full beard leaves the mouth visible. A
   * moustache that should cover the lip has to be drawn by the speaker after visage.
   */
  readonly beard?: string;
  /**
   * Painted on the bare skin, under beard and eyes: blush, wrinkles, scars or a sign on the brow.
   */
  readonly marks?: string;
}

/**
 * Turns a mood and the features of one person into a single string. The mood decides what moves,
 * that is eyes, gaze, brows and mouth; the face decides what stays. Everything is placed with the
 * chin at (0, 0), so a speaker adds it without moving it and can paint hair or a helmet over it.
 */
export function visage(
  mood: Mood,
  { jaw = 'firm', skin = SKIN, shade = '#C4835E', colour, brow, lips, beard = '', marks = '' }: Face,
): string {
  // The annotation widens the entry to Expression. Without it gaze could not be read simply, as
  // merry, scold and others do not have one; the default then gives [0, 0].
  const { eyes, gaze: [x, y] = [0, 0], brows, mouth }: Expression = MOODS[mood];
  // There is no separate switch: whoever has the soft jaw gets lashes, and all the choices below
  // hang on this value.
  const lashes = jaw === 'soft';
  // Builds one half of the face as if it were the left one, with 0 for left and 1 for right.
  const side = (i: 0 | 1) => {
    // The pair belongs to this side alone, which is how tease can lift one brow and leave the
    // other.
    const [up, turn] = brows[i];
    // For stern the gaze is [4, 2]: the left half gets x 4, the right half -4, which the mirror
    // makes 4 again, so both eyes look the same way. Its brows have up -2 and so sit at -75 + 2 =
    // -73. The brow comes after the eye and may overlap the lid.
    const part =
      EYES[eyes[i]]({ x: i ? -x : x, y, colour, lashes, lid: '#E9AE86' }) +
      moved(-27, -75 - up, brow ?? (lashes ? THIN : BOLD)(INK), turn) +
      (lashes ? oval(-34, -27, 10, 5.5, '#F58A6A', 0.42) : '');
    // A negative horizontal scale flips the half around x = 0, the middle of the face.
    return i ? `<g transform="scale(-1 1)">${part}</g>` : part;
  };
  // Back to front: ears, head, shadows, marks, beard, both eyes, nose, mouth. The head has to
  // follow the ears to cover their inner edge, and the features come after the beard to stay
  // visible. Parts that do not apply are empty strings and vanish in the join.
  return [
    lashes ? '' : both(shape(EAR, skin, 2.6) + line('M-53 -58Q-49 -52 -51 -44', '#B8764F', 2)),
    shape(JAWS[jaw], skin),
    flat(
      'M-49 -72C-46 -98 -24 -104 0 -104S46 -98 49 -72C44 -84 24 -74 12 -88C0 -74 -34 -70 -49 -72Z',
      shade,
      0.38,
    ),
    lashes ? '' : flat('M18 -4C46 -26 50 -44 49 -70L49 -90C54 -50 34 -30 8 0Q14 0 18 -4Z', shade, 0.35),
    marks,
    beard,
    side(0),
    side(1),
    line(lashes ? 'M-1 -32Q3 -28 0 -25' : 'M-2 -46Q7 -31 0 -26', '#B8764F', 2.4),
    MOUTHS[mouth](lips),
  ].join('');
}
/** Brows lie around (0, 0), their inner end at the right. */
export const BOLD = (fill: string) => flat('M-20 1C-9 -9 5 -7 19 5L17 10C5 1 -7 -1 -20 1Z', fill);
/**
 * The default with lashes, as BOLD is without them. Both are constants below visage, which works
 * because visage reads them when it is called; a call without a brow while this module is still
 * loading would throw.
 */
export const THIN = (fill: string) => flat('M-16 -1C-7 -11 7 -10 17 -2C5 -7 -7 -6 -16 -1Z', fill);
/**
 * Drawn with an outline, unlike the other two, and taller at the outer end. No jaw selects it, so
 * a speaker has to pass it as brow.
 */
export const BUSHY = (fill: string) =>
  shape('M-25 8C-24 -8 -6 -13 20 2L18 10C8 5 0 6 -4 9C-10 5 -18 5 -25 8Z', fill, 1.8);
