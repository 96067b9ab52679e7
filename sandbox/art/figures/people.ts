/** Townspeople: dressed like players, each with the tools of a trade. */
import { add, bend, INK, line, mix, oval, type Point, shape, svg, tone, tube } from '../pen';
import { gemEnvoy, hostess, moonEnvoy, porter, slayer, storekeeper } from './envoys';
import { gatekeeper, towerKeeper } from './keepers';
import { GILT, GOLD, SKIN } from './materials';
import { belt, bun, collar, disc, type Look } from './outfits';
import { person } from './person';
import { type Bones, type Moment, POSES, type Sex, SHOULDERS, skeleton } from './skeleton';
import { ANGLES, camera, rings, type View } from './space';
import { upright, wield } from './weapons';

/**
 * A townsman is a Look plus a sex and something to hold, carry or trail. Held wins over carried:
 * townsman asks for carried only when held is missing, so an entry with both would show just the
 * held thing.
 */
export interface Townsman extends Look {
  /**
   * Picks the shoulders for the skeleton, and in person the narrower waist and the long hair of
   * women.
   */
  readonly sex: Sex;
  /** A thing in the right hand, drawn upright, and where it points; it leans like a staff without that. */
  readonly held?: string;
  readonly aim?: Point;
  /** What both arms carry before the body. */
  carried?(view: View, bones: Bones): string;
  /** What hangs behind the body. */
  tail?(view: View, bones: Bones): string;
}

/**
 * These fills are shared, so a change shows in several places: WHITE is the elder's hair, bun and
 * beard and also the seller's apron, while HEMP serves the smith, the sender and the basket.
 */
const WHITE = tone('#FFFFFF', '#F0EADA', '#C9BFA6');
const TEAL = tone('#7FD6C4', '#3B9C8E', '#1D5F5B');
const CRIMSON = tone('#E2604A', '#A8281E', '#5E0F12');
const ROSE = tone('#FFC2CF', '#E8708F', '#9C3357');
const HEMP = tone('#E6CFA4', '#B98F5C', '#77532F');
const LEAF = tone('#A9D67A', '#5F8F3C', '#345222');
const BEND = 'M0 30V-38C-9 -41 -8 -54 .5 -54C9 -54 8 -43 1.5 -43';
/**
 * BEND is stroked twice, ink 5 wide and then wood 2.8 wide, which leaves an ink edge of 1.1 on
 * both sides. Swapping the two would bury the wood under the ink.
 */
const CROOK =
  line(BEND, INK, 5) +
  line(BEND, '#9A6434', 2.8) +
  line('M5 -47V-38', INK, 1) +
  shape('M2 -39Q5 -43 8 -39V-34Q5 -31 2 -34Z', GOLD, 0.8);
/**
 * Negative y is up. The handle reaches -20 and the head, painted after it, begins at -19, so their
 * joint stays hidden.
 */
const HAMMER =
  shape('M-1.6 8V-20H1.6V8Z', '#8A5A34', 0.9) +
  shape('M-8 -19H8V-29H-8Z', tone('#C9D3DC', '#7F90A3', '#465465'), 1);

const SPEAR =
  shape('M-1.5 34V-46H1.5V34Z', '#7A2A1C', 0.9) +
  shape('M-3.4 -46Q-5.5 -56 0 -68Q5.5 -56 3.4 -46Z', tone('#FFFFFF', '#C3CFDA', '#6F8095'), 1) +
  line('M-3 -45Q-7 -40 -4 -34M0 -44V-33M3 -45Q7 -40 4 -34', '#D9331E', 2.4);
/**
 * The stick goes first: the gourd covers it from -32 to -2, which leaves 2 units showing above and
 * 6 below. The cord comes last, at the narrow waist of -20.
 */
const GOURD =
  line('M0 4V-34', '#8A5A34', 2.6) +
  shape(
    'M-6 -20C-12 -12 -9 -2 0 -2C9 -2 12 -12 6 -20C10 -25 7 -32 0 -32C-7 -32 -10 -25 -6 -20Z',
    tone('#FFE0A0', '#E09A3A', '#8A4A1C'),
    1,
  ) +
  line('M-6 -20Q0 -17 6 -20', '#B92E20', 2);

/** Others serve like him, in colours of their own. */
const captain: Townsman = {
  sex: 'male',
  held: SPEAR,
  rows: rings('60 5.4 5, 57 9.8 6.4, 50 11 8, 39 9.4 7.4, 34 10 8.2, 24 12.4 10.2, 14 13.6 11.2'),
  coat: tone('#8C97A8', '#4C586C', '#262F40'),
  sleeve: tone('#5F86C4', '#2F5590', '#1B3260'),
  cuff: '#4C586C',
  plate: tone('#8C97A8', '#4C586C', '#262F40'),
  legs: '#2F3440',
  boots: '#3A2A22',
  cape: tone('#3F6CB0', '#1B3260'),
  // The seams leave a gap between 44 and 30 for the belt at 39.5 to 34.5. The gold disc follows
  // them because it spans 43.1 to 51.9 and has to cover the seams at 48 and 44; from behind, disc
  // gives an empty string.
  paint: (body) => [
    line([53, 48, 44, 30, 26, 22, 18].map((up) => body.round(up)).join(''), '#161C28', 0.9),
    line(body.round(14.8), GILT, 1.3),
    belt(body, 39.5, 34.5, '#3A241B'),
    disc(body, 47.5, 4.4, GOLD),
  ],
  // Helmet and plume are flat paths that ignore the hair surface, so they look the same from each
  // direction; the gold band is cut from that surface and turns with the head.
  crown: (hair) =>
    shape('M-15.5 -6Q-17 -22 0 -23Q17 -22 15.5 -6Q0 -1 -15.5 -6Z', tone('#A9B4C4', '#5D6C84', '#323D52'), 1) +
    shape(hair.band(9, 5.5), GOLD, 0.8) +
    line('M0 -22Q-3 -32 4 -38', '#D9331E', 4.4),
};

/**
 * Built once, when the module loads: captain must stand above it because four entries spread it,
 * while basket and abacus can stand below because function declarations are hoisted. The four
 * spreads replace coat, sleeve and cape, so plate, cuff, helmet and spear stay the captain's. The
 * satisfies clause checks each entry yet keeps the exact keys.
 */
export const PEOPLE = {
  gatekeeper,
  towerKeeper,
  slayer,
  gemEnvoy,
  hostess,
  storekeeper,
  porter,
  moonEnvoy,
  elder: {
    sex: 'male',
    hair: WHITE,
    brow: '#F7F2E6',
    wise: true,
    held: CROOK,
    rows: rings('60 4.8 4.4, 57 8.8 5.8, 50 9.8 7.2, 40 8.6 7, 34 9.4 7.8, 22 12 10, 6 15 12.5'),
    coat: TEAL,
    sleeve: TEAL,
    wide: 6,
    cuff: GILT,
    legs: '#5A5148',
    boots: '#4B4156',
    // Later strings cover earlier ones, so the sash closes over the panel. A pair in wrap is an
    // angle around the body, 0 in front, and a height on the scale of rows.
    paint: (body) => [
      shape(body.wrap('M-18 56L18 56L20 6L0 4L-20 6Z'), tone('#FFF8E6', '#D8C7A2'), 0.8),
      line(body.round(7.6), GILT, 1.6),
      shape(body.band(39.5, 35), '#7A3A20', 0.8),
    ],
    beard: (skull) =>
      shape(
        skull.wrap('M-58 -7C-58 -18 -30 -30 0 -36C30 -30 58 -18 58 -7Q30 -11 0 -10.4Q-30 -11 -58 -7Z'),
        WHITE,
        0.8,
      ) + line(skull.wrap('M-22 -15Q-18 -24 -8 -30M22 -15Q18 -24 8 -30'), '#CFC6B0', 0.8),
    // The bun is given WHITE to match his hair; without it, bun falls back to HAIR.
    crown: () =>
      bun(WHITE) + shape('M-5.2 -22.5H5.2V-18.6H-5.2Z', '#7A4A26', 0.8) + line('M-9 -20L9 -22.5', GILT, 1.5),
  },
  smith: {
    sex: 'male',
    held: HAMMER,
    aim: [-0.35, 0.6, 0.5],
    rows: rings('60 5.4 5, 57 10 6.6, 50 11.6 8.4, 40 10.6 8.6, 34 10.8 8.8, 24 11.6 9.6, 17 12.2 10.2'),
    coat: HEMP,
    sleeve: SKIN,
    cuff: '#6B3F1E',
    legs: '#4F5A66',
    boots: '#5E3A22',
    // The apron's neck is a notch from 54 down to 49 between two straps. The belt is painted after
    // the apron, so that it ties the leather to the body.
    paint: (body) => [
      shape(
        body.wrap('M-40 54L-22 54L-20 49L20 49L22 54L40 54L56 38L58 15L0 12L-58 15L-56 38Z'),
        tone('#9A6A42', '#6B4024', '#432513'),
        0.9,
      ),
      shape(body.band(38, 34.5), '#3A241B', 0.8),
      line(body.wrap('M-30 28L30 28'), '#3A241B', 0.9),
    ],
    // The lips lie near -13, inside the beard, which runs from -8 to -20 at the middle, so they
    // must be drawn after it.
    beard: (skull) =>
      shape(
        skull.wrap(
          'M-66 -4C-64 -14 -30 -19 0 -20C30 -19 64 -14 66 -4Q44 -9 18 -9.6Q0 -8 -18 -9.6Q-44 -9 -66 -4Z',
        ),
        '#2A1F28',
        0.8,
      ) + line(skull.wrap('M-9 -13Q0 -14.5 9 -13'), '#E08A6A', 1.3),
    crown: (hair) =>
      shape(hair.band(12, 7), '#F3E6C8', 0.8) +
      shape('M-4 -18.5Q0 -26 4 -18.5Z', tone('#4A3B46', '#17101A'), 1),
  },
  seller: {
    sex: 'female',
    carried: basket,
    rows: rings('60 4.8 4.4, 57 8.8 5.6, 50 9.6 7, 40 8 6.4, 34 9 7.6, 22 12 10.2, 8 15 12.8'),
    coat: ROSE,
    sleeve: ROSE,
    wide: 5,
    cuff: '#FFF3DE',
    legs: '#7A3A4A',
    boots: '#8E2A3E',
    // The apron's top edge at 36 lies under the sash, which covers 40.5 to 35.5 and is painted
    // later. In the other order half a unit of apron would show on the sash.
    paint: (body) => [
      collar(body, '#FFF3DE'),
      shape(body.wrap('M-46 36L46 36L42 12L0 9L-42 12Z'), WHITE, 0.8),
      line(body.wrap('M-36 17Q0 14 36 17'), '#E8708F', 1),
      line(body.round(9.6), '#FFF3DE', 1.5),
      shape(body.band(40.5, 35.5), '#9C3357', 0.8),
    ],
    // The middle flower comes last and laps over its neighbours: it begins at -3.4, while the left
    // one reaches -6 + 3.4 = -2.6.
    crown() {
      const flower = (x: number, y: number, fill: string) =>
        oval([x, y], 3.4, 3.2, fill, 0.8) + oval([x, y], 1.1, 1.1, '#fff');
      return bun() + flower(-6, -20, '#FF8FA8') + flower(6, -20, '#FF8FA8') + flower(0, -22, '#FFE48A');
    },
  },
  merchant: {
    sex: 'male',
    rows: rings('60 5.4 5, 57 10 6.8, 50 11.8 9.4, 40 12 10.6, 34 12 10.4, 22 12.8 10.8, 7 15.6 12.8'),
    coat: tone('#F2C25A', '#C9852A', '#7A4514'),
    sleeve: tone('#F2C25A', '#C9852A', '#7A4514'),
    wide: 5,
    cuff: '#7A1914',
    legs: '#4B4156',
    boots: '#2F2430',
    // The discs of radius 3 at 48 and 28 end at 45 and 31, clear of the belt between 40 and 35.
    paint: (body) => [
      shape(body.wrap('M-12 60L12 60L14 6L0 4L-14 6Z'), '#7A1914', 0.8),
      disc(body, 48, 3, GOLD) + disc(body, 28, 3, GOLD),
      line(body.round(8.4), '#7A1914', 2),
      belt(body, 40, 35, '#3E2016'),
    ],
    beard: (skull) => line(skull.wrap('M-24 -12Q-12 -9.5 0 -11Q12 -9.5 24 -12'), '#2A1F28', 2),
    // Flat paths count upwards in negative y, band in positive heights. The hair band from 14 to
    // 9.5 is painted after the cap to cover its rim.
    crown: (hair) =>
      shape('M-12 -13.5Q-13 -27 0 -27Q13 -27 12 -13.5Q0 -9.5 -12 -13.5Z', tone('#6B5560', '#2F2430'), 1) +
      shape(hair.band(14, 9.5), '#7A1914', 0.8) +
      oval([0, -27.5], 2.6, 2.6, GOLD, 0.8),
    carried: abacus,
  },
  physician: {
    sex: 'female',
    held: GOURD,
    rows: rings('60 4.8 4.4, 57 8.8 5.8, 50 9.6 7, 40 8 6.4, 34 9 7.6, 22 12 10.2, 7 15 12.8'),
    coat: tone('#F4FFF2', '#BFE3C0', '#6FA682'),
    sleeve: tone('#F4FFF2', '#BFE3C0', '#6FA682'),
    wide: 6,
    cuff: '#3F8F6A',
    legs: '#4B5B4E',
    boots: '#3E5B4A',
    // The hanging end starts at 36, half a unit above the lower edge of the sash, so no coat shows
    // between them.
    paint: (body) => [
      collar(body, '#3F8F6A'),
      line(body.round(9), '#3F8F6A', 1.8),
      shape(body.band(40.5, 35.5), '#2B6B50', 0.8),
      shape(body.wrap('M-8 36L8 36L10 16L-4 14Z'), '#8CC35E', 0.8),
    ],
    // The white oval comes last and, with a radius of 2.6, hides the leaf tips at -2 and 2.
    crown: () =>
      bun() +
      shape('M-2 -24Q-12 -30 -16 -22Q-8 -18 -2 -24Z', '#8CC35E', 0.8) +
      shape('M2 -24Q12 -30 16 -22Q8 -18 2 -24Z', '#5FAE4C', 0.8) +
      oval([0, -23], 2.6, 2.6, '#FFFFFF', 0.8),
  },
  captain,
  marshal: { ...captain, coat: CRIMSON, sleeve: CRIMSON, cape: CRIMSON },
  herald: { ...captain, coat: TEAL, sleeve: TEAL, cape: TEAL },
  sender: { ...captain, coat: HEMP, sleeve: HEMP, cape: HEMP },
  receiver: { ...captain, coat: LEAF, sleeve: LEAF, cape: LEAF },
  fox: {
    sex: 'female',
    hair: tone('#FFF3DE', '#F5C58A', '#D98A4A'),
    brow: '#B5622A',
    rows: rings('60 4.8 4.4, 57 8.6 5.6, 50 9.4 7, 40 7.8 6.2, 34 8.8 7.4, 24 11.6 9.8, 13 14 11.6'),
    coat: tone('#FFFFFF', '#FBE8DA', '#D9A98A'),
    sleeve: tone('#FFFFFF', '#FBE8DA', '#D9A98A'),
    wide: 6,
    cuff: '#E8513A',
    legs: '#F1D6C0',
    boots: '#B92E20',
    paint: (body) => [
      collar(body, '#E8513A'),
      line(body.round(14.4), '#E8513A', 2),
      shape(body.band(40.5, 34.5), '#B92E20', 0.8),
      shape(body.wrap('M10 36L26 36L32 17L18 15Z'), '#F0763A', 0.8),
    ],
    crown: (hair) =>
      [-1, 1]
        .map((side) => {
          // The foot of the ear is a point on the hair, 42 degrees to its side, so it moves with
          // the head while the ear itself stays flat.
          const [x, y] = hair.point(side * 42, 11);
          // Multiplying by side mirrors the path, so its tip lands 2.5 right of the foot for 1 and
          // 2.5 left for -1. Size shrinks the same path for the inside.
          const ear = (size: number) =>
            bend('M-5 2L4 3L2.5 -13Z', (px, py) => [x + px * size * side, y + py * size]);
          // The red inside is left out once this spot of the hair turns from the viewer, so from
          // behind the ears are plain fur.
          const inside = hair.facing(side * 42) > 0.2 ? shape(ear(0.55), '#E8513A', 0) : '';
          return shape(ear(1), tone('#FFE0B8', '#F0A05A', '#B5622A'), 1) + inside;
        })
        .join(''),
    tail(view, { hip }) {
      const at = (side: number, front: number, up: number) => view(add(hip, [side, front, up]));
      // Measured from the hip as side, front and up: the tail leaves 5 behind it, sinks to -8 and
      // climbs to 24, swinging up to 14 sideways so that it shows beside the body.
      const [a, b, c, e] = [at(0, -5, -2), at(7, -15, -8), at(14, -18, 6), at(13, -15, 24)];
      const fur = tone('#FFE0B8', '#F0A05A', '#B5622A');
      return (
        shape(tube([a, b, c, e], [3, 6.5, 7.5, 1]), fur) +
        shape(tube([mix(b, c, 0.8), mix(c, e, 0.3), e], [6.6, 7, 1]), '#FFFDF4', 0.9)
      );
    },
  },
} satisfies Record<string, Townsman>;

/** A basket of peaches on the seller's arms. */
function basket(view: View, { right, left }: Bones): string {
  // The load hangs on the midpoint of both hands, moved 3 forward and 1 up, so it follows the
  // pose. The paths below are then drawn flat around that point.
  const [x, y] = view(add(mix(right.hand, left.hand, 0.5), [0, 3, 1]));
  const at = (path: string) => bend(path, (px, py) => [x + px, y + py]);
  // Peaches are painted before the basket: one centred at -5 would reach down to -1.4, and the rim
  // at -4 hides that part.
  const peach = (dx: number, dy: number) => oval([x + dx, y + dy], 3.8, 3.6, tone('#FFD9C2', '#F58BB0'), 0.8);
  return [
    peach(-5, -5) + peach(0, -6.5) + peach(5, -5),
    shape(at('M-11 -4L11 -4L8 6Q0 8 -8 6Z'), HEMP, 1),
    line(at('M-9.5 0L9.5 0M-5 -3L-4 6M5 -3L4 6'), '#77532F', 0.8),
  ].join('');
}

/** The merchant never stops counting. */
function abacus(view: View, { right, left }: Bones): string {
  const [x, y] = view(add(mix(right.hand, left.hand, 0.5), [0, 3, 1]));
  const at = (path: string) => bend(path, (px, py) => [x + px, y + py]);
  // Four columns by two rows make eight beads. The lower row ends at 2.4 + 1.5 = 3.9, just inside
  // the pale board, which ends at 4.
  const beads = [-7, -2.4, 2.4, 7].flatMap((dx) =>
    [-2.2, 2.4].map((dy) => oval([x + dx, y + dy], 1.9, 1.5, '#3A1E16')),
  );
  return (
    shape(at('M-12 -6L12 -6L12 6L-12 6Z'), '#B97C45', 1) +
    shape(at('M-10 -4L10 -4L10 4L-10 4Z'), '#F6E2B8', 0.6) +
    beads.join('')
  );
}

/** One frame of somebody who stands. */
export function townsman(look: Townsman, { frame, dir }: Omit<Moment, 'action'>): string {
  const view = camera(ANGLES[dir]);
  // A held thing sets the right hand and leaves the left to the standing pose; a carried one
  // brings both forward. The spread below puts these after the pose so that they replace its
  // hands, and skips them for somebody with neither.
  const hands = look.held ? { right: [4, 7, -12] } : { right: [-4, 9, -12], left: [-4, 9, -12] };
  const bones = skeleton(
    { ...POSES.stand(frame), ...(look.held || look.carried ? hands : {}) },
    SHOULDERS[look.sex],
  );
  const { hand } = bones.right;
  // The fist is drawn once more on top of the shaft, so the hand seems to close around it.
  const thing = look.held
    ? wield(view, hand, look.aim ?? upright(view), look.held) + oval(view(hand), 3, 3, SKIN, 1)
    : (look.carried?.(view, bones) ?? '');
  const tail = look.tail?.(view, bones) ?? '';
  const body = person(look, look.sex, bones, dir);
  // For dir 0 and 1 the thing goes behind the body and the tail over it; the other directions
  // reverse this.
  return svg(dir < 2 ? thing + body + tail : tail + body + thing);
}
