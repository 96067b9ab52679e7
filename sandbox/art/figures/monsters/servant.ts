/** A fox that serves greater ones: it walks upright and carries their light. */
import { add, glow, INK, line, mix, oval, shape, tone, tube } from '../../pen';
import { GILT, GOLD } from '../materials';
import { collar } from '../outfits';
import { rings } from '../space';
import { DUSK, visage } from './fox';
import { warrior } from './warrior';

const ROBE = tone('#F7ECFF', '#CDB6E8', '#7E62AE');
const SASH = '#B02A6E';
/**
 * The pole runs from 34 below the picture's origin to 68 above it. The glow comes before the paper
 * shade, so that it shines around the shade and not over it.
 */
const LANTERN =
  line('M0 34V-68', INK, 4.2) +
  line('M0 34V-68', '#A8643A', 2.3) +
  oval([0, -52], 23, 23, glow('#FFFFFF', '#FF9AE0', '#A02AE0'), 0, 0.95) +
  shape(
    'M-8 -61Q-12 -52 -8 -43Q0 -40 8 -43Q12 -52 8 -61Q0 -64 -8 -61Z',
    tone('#FFF6FF', '#FFB4E8', '#C85ACF'),
    1,
  ) +
  line('M-3.4 -62Q-5.6 -52 -3.4 -42M3.4 -62Q5.6 -52 3.4 -42', '#C85ACF', 0.8) +
  shape('M-5 -63H5V-60H-5ZM-5 -44H5V-41H-5Z', GOLD, 0.8) +
  line('M-4 -41V-33M4 -41V-33', SASH, 1.5);

/**
 * The look is handed to warrior, which supplies pose, body and layering. As the weapon is marked
 * upright, its aim comes from the view and not from the pose's blade.
 */
export const servant = warrior({
  skin: tone('#8E7CC0', '#463474', '#1A1238'),
  rows: rings('60 4.8 4.4, 57 8.6 5.8, 50 9.6 7, 40 8 6.4, 34 9 7.6, 22 12.4 10.4, 8 15.6 13'),
  coat: ROBE,
  sleeve: ROBE,
  wide: 7,
  cuff: SASH,
  legs: DUSK.sock,
  boots: DUSK.sock,
  // Later entries lie over earlier ones. The gilt line at 37.8 is the middle of the sash between
  // 41 and 34.6, so move them together.
  paint: (body) => [
    collar(body, SASH),
    line(body.round(9.4), SASH, 2.2),
    line(body.wrap('M-34 22Q-22 30 -12 22Q-4 14 -20 14M34 24Q24 30 14 22'), '#7E62AE', 1.3),
    shape(body.band(41, 34.6), SASH, 0.8),
    line(body.round(37.8), GILT, 1),
    shape(body.wrap('M6 36L22 36L28 17L12 15Z'), '#F2A8F0', 0.8),
  ],
  // A tail from the hip, curving out to one side and up. Drag shifts its points equally along the
  // front axis; the pale tip starts four fifths of the way from the second point to the third.
  regalia({ hip, drag }, view) {
    const at = (side: number, front: number, up: number) => view(add(hip, [side, front + drag, up]));
    const [a, b, c, e] = [at(0, -5, -4), at(12, -16, -8), at(25, -19, 8), at(24, -16, 30)];
    return (
      shape(tube([a, b, c, e], [3.4, 7, 8.4, 1]), DUSK.fur) +
      shape(tube([mix(b, c, 0.8), mix(c, e, 0.3), e], [7.6, 8, 1]), DUSK.cream, 0.9)
    );
  },
  weapon: { picture: LANTERN, reach: 58, upright: true },
  head: (face, { hurt }) => visage(face, DUSK, hurt),
});
