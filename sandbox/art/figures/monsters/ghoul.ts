/** A soldier of the underworld, with the charm that should have kept him in his grave. */
import { add, both, d, glow, line, merge, mix, oval, shape, tone, tube } from '../../pen';
import { flame } from '../bosses/common';
import { GILT, GOLD } from '../materials';
import { belt, disc } from '../outfits';
import { FOOT, heights, rings, type View } from '../space';
import { ball, type Motion, ORIGIN } from './common';
import { warrior } from './warrior';

/** The cold fire around his feet. */
const licks = ({ t }: Motion) =>
  oval(FOOT, 34, 13, glow('#D8FFE8', '#5CE0A4', '#1A7A5A'), 0, 0.8) +
  [-25, -13, 12, 24]
    .map((x, i) => {
      // The flames are between 9 and 17 high; i shifts each one in time so that they don't flicker
      // together.
      const high = 13 + Math.sin(t * 2 + i * 2) * 4;
      return flame(add(FOOT, [x, 3 - Math.abs(x) * 0.18]), 3.4, high, Math.sin(t + i) * 3, '#5CE0A4');
    })
    .join('');

const BONE = tone('#FFFDF0', '#DDE4D0', '#8FA08E');
const RUST = tone('#8FB5AC', '#3E6662', '#16302F');
const HAT = tone('#A9BDB8', '#4A6A68', '#1A3234');
const SKULL = rings('12 8 8, 8 13 13, 0 14.8 14.8, -6 12.6 12.6, -11 9 9.4, -15 5.5 6.5');
/**
 * At every height both have in common, these rings are wider than those of the skull, so the hair
 * shows around it.
 */
const HAIR = rings('8 14.6 14.6, 0 15.6 15.6, -8 14 14.4, -16 12.4 12, -24 10 9');
const BRIM = rings('28 1 1, 24 4 4, 16 10.5 10.5, 10 16.5 16.5, 6.6 24 24, 5 24.6 24.6');
const HALBERD =
  shape('M-1.5 36V-54H1.5V36Z', '#4A3A3A', 0.9) +
  shape('M1 -30L19 -26L12 -22L17 -15L1 -14Z', tone('#8CCB9E', '#3C7A5E', '#1C4238'), 0.9) +
  shape('M-2.8 -52Q-5 -64 0 -78Q5 -64 2.8 -52Z', tone('#FFFFFF', '#B9D0CC', '#56706E'), 1) +
  shape('M-2 -46Q-9 -44 -12 -33Q-20 -46 -11 -60Q-9 -52 -2 -52Z', tone('#FFFFFF', '#B9D0CC', '#56706E'), 1) +
  shape('M-3.4 -54H3.4V-45H-3.4Z', GOLD, 0.8);

/**
 * Skull, hat and hair are separate balls around nearly the same middle, so the order of painting
 * alone decides what covers what.
 */
function deadHead(face: View, { hurt, t }: Motion): string {
  const skull = ball(face, ORIGIN, SKULL);
  const away = face.cos <= -0.3;
  const brim = ball(face, ORIGIN, BRIM);
  const eye = (side: number) => {
    const wide = skull.facing(27 * side);
    if (wide < 0.12) return '';
    const at = skull.point(27 * side, -2);
    // The socket is painted in any case; the light in it goes out when he is hurt. The widths
    // shrink with wide as the eye turns towards the edge.
    return (
      oval(at, 4.4 * wide, 4.6, '#0F1E1E') +
      (hurt
        ? ''
        : oval(at, 2 * wide, 2.4, '#9CFFC8') +
          oval(at, 6 * wide, 6, glow('#E6FFF0', '#4CE09A', '#1A8A5A'), 0, 0.8))
    );
  };
  const grin =
    'M-30 -10L30 -10M-22 -8L-22 -12M-13 -8L-13 -12.4M-4 -8L-4 -12.6M5 -8L5 -12.6M14 -8L14 -12.4M23 -8L23 -12';
  // Only the two lower corners of the charm take this movement, so it swings from its upper edge.
  const flap = Math.sin(t) * 1.5;
  const charm = [
    [3, 20, 6],
    [12, 18, 6],
    [13 + flap, 21, -15],
    [4 + flap, 23, -15],
  ].map((p) => face(p));
  // Each stroke lies a quarter further down and covers the middle 56 hundredths of the width.
  // Because it is worked out from the corners after projection, the writing turns and swings with
  // the paper.
  const sign = [0.25, 0.5, 0.75].map((down) => {
    const [a, b] = [mix(charm[0], charm[3], down), mix(charm[1], charm[2], down)];
    return d`M${mix(a, b, 0.22)}L${mix(a, b, 0.78)}`;
  });
  const tip = face([0, 0, 27]);
  // The strands are spread in picture coordinates around the top of the hat, so the tassel looks
  // alike from all sides. The middle one falls 13 and the outer ones 10.2, which rounds off the
  // lower edge.
  const tassel = [-7, -3.5, 0, 3.5, 7].map((x) =>
    tube(
      [add(tip, [0, -2]), add(tip, [x * 0.8, 2]), add(tip, [x * 1.5 + flap, 13 - Math.abs(x) * 0.4])],
      [2.6, 2.8, 1.4],
    ),
  );
  /** His hair still hangs down his neck. */
  const hair = shape(ball(face, [0, -1, 0], HAIR).outline(heights(HAIR), 84, 276), '#2A2430', 0.9);
  const looks = [
    both(eye),
    line(skull.wrap('M0 -5L-4 -7.4L4 -7.4Z'), '#0F1E1E', 1.2),
    line(skull.wrap(grin), '#22332F', 1),
  ];
  // From the front the hair goes behind the skull; from behind it goes over it and replaces the
  // face. The hat covers both. The charm asks for more than the face does, a cosine above 0.1,
  // since it hangs well before the head and would be seen from its back sooner.
  return [
    away ? '' : hair,
    shape(skull.outline(heights(SKULL)), BONE),
    ...(away ? [hair] : looks),
    shape(brim.outline(heights(BRIM)), HAT),
    line(brim.round(16) + brim.round(10), '#16302F', 1),
    line(brim.round(5.8), GILT, 1.6),
    merge(tassel, '#C8321E', 0.9),
    face.cos > 0.1
      ? shape(`M${charm.map((p) => d`${p}`).join('L')}Z`, tone('#FFF2A8', '#F2C84A', '#B9842A'), 0.9) +
        line(sign.join(''), '#C2261A', 1.3)
      : '',
  ].join('');
}

export const ghoul = warrior({
  skin: BONE,
  rows: rings('60 5.2 4.8, 57 9.4 6.2, 50 10.8 7.8, 39 8.8 7, 34 9.6 8, 24 12.2 10.2, 13 14 11.4'),
  coat: RUST,
  sleeve: tone('#5E7A74', '#2E4845', '#142625'),
  cuff: RUST,
  plate: RUST,
  legs: '#22332F',
  boots: '#3A2A22',
  cape: tone('#3E7A5E', '#12302A'),
  // The lines of the armour come first, then the torn skirt over them. Its straight upper edge at
  // 36 disappears under the belt, which reaches from 39.5 down to 34.5.
  paint: (body) => [
    line([53, 48.5, 44, 30, 25.5, 21, 17].map((up) => body.round(up)).join(''), '#0F2422', 1),
    line(body.wrap('M-40 53L-40 40M-20 54L-20 40M0 54L0 40M20 54L20 40M40 53L40 40'), '#0F2422', 0.7),
    shape(
      body.wrap('M-28 36L28 36L30 15L19 8L12 16L4 6L-5 15L-14 7L-20 16L-30 12Z'),
      tone('#9A4234', '#4E1A18'),
      0.9,
    ),
    belt(body, 39.5, 34.5, '#2A1A16'),
    disc(body, 37, 3, BONE),
  ],
  weapon: { picture: HALBERD, reach: 66, upright: true },
  head: deadHead,
  floor: licks,
});
