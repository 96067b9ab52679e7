/** The nine-tailed fox in her robe. */

import { add, both, d, glow, type Layer, line, mix, oval, shape, spline, stack, tone, tube } from '../../pen';
import { head } from '../head';
import { GILT, GOLD, SKIN, shadow } from '../materials';
import { claws, type Motion, ORIGIN } from '../monsters/common';
import { heights, type Surface, type View } from '../space';
import { flame, stance, trunk } from './common';

/**
 * Draws one frame of the fox: a fan of nine tails, long hair, robe, sleeves with a flame over
 * either hand, head and drifting lights. Body points pass through at and view, while sleeves are
 * finished on the page itself, where cloth hangs straight down. Tails are stacked among themselves
 * first and then enter the main stack as a single piece. When she has fallen past 0.5, flames and
 * lights go out.
 */
const SNOW = tone('#FFFFFF', '#F3E6F4', '#B79AC8');
const SILK = tone('#7E4FB8', '#47256F', '#1E0E36');
const WINE = tone('#F2567A', '#B01E4A', '#560C28');
const ROBE = [
  [106, 6, 5],
  [100, 13, 9],
  [90, 14, 11],
  [78, 10, 8.5],
  [70, 12, 10],
  [46, 21, 17],
  [20, 31, 25],
  [3, 38, 31],
];

export function ninetails(view: View, motion: Motion): string {
  const { t, reach, hurt, fall } = motion;
  const at = stance(motion);
  const away = view.cos < -0.3;
  const tail = (i: number): Layer => {
    // A phase step of 0.8 from tail to tail sends the sway through the fan as a wave; a strike
    // swings them all to one side.
    const sway = Math.sin(t + i * 0.8) * 0.07 - reach * 0.1;
    /** Tails leave the back close together and bend apart. */
    const spot = (r: number, k: number) => {
      // Tail 4 is the middle one. The spread grows with k: tail 8 leaves at 0.8 radians and points
      // at about 1.45 at its tip, before sway. Odd and even tails are nudged apart so that the fan
      // looks less regular.
      const a = (i - 4) * (0.2 + 0.16 * k) + sway * k + (i % 2 ? 0.06 : -0.06) * k;
      const out = Math.abs(Math.sin(a));
      return at(
        Math.sin(a) * r * (1 - fall * 0.25),
        -14 - k * 24 * (0.5 + out),
        44 + Math.cos(a) * r + k * 10 * out,
      );
    };
    // With r and k at 0 the first point is (0, -14, 44) for all nine, so the tails share one root.
    const [p0, p1, p2, p3] = [spot(0, 0), spot(44, 0.3), spot(82, 0.75), spot(112, 1.12)].map(view);
    // The coloured tip starts 85 percent of the way to the third point. There the tail is about
    // 12.4 wide, and 12.6 is just enough to cover the white.
    const tip = [mix(p1, p2, 0.85), mix(p2, p3, 0.4), p3];
    return [
      Math.abs(i - 4) * -1,
      shape(tube([p0, p1, p2, p3], [4, 9, 13, 1]), SNOW) +
        shape(tube(tip, [12.6, 10.4, 1]), tone('#FFB7D0', '#E2487E', '#8E1C52'), 1) +
        line(spline([mix(p0, p1, 0.6), p1, mix(p1, p2, 0.6)]), '#C9AED8', 1, 0.8),
    ];
  };
  // Works inwards from the outermost pair, so tail 4 ends on top and the fan overlaps evenly on
  // both sides.
  const tails = stack([8, 0, 7, 1, 6, 2, 5, 3, 4].map((i, k) => [k, tail(i)[1]]));
  const body = trunk(view, at, ROBE);
  const raised = Math.max(0, reach);
  const arm = (side: number): Layer => {
    // A full strike takes the hands to 34 aside, 34 forward and 96 up. The wind-up is a switch and
    // not a slide: below 0 they jump 12 inwards and 18 up.
    const hand = at(
      side * (30 + raised * 4 - (reach < 0 ? 12 : 0)),
      14 + raised * 20,
      74 + raised * 22 + (reach < 0 ? 18 : 0) + Math.sin(t + side) * 1.2,
    );
    const [a, b, c] = [at(side * 13, 0, 98), at(side * 25, 2, 82 + raised * 8), hand].map(view);
    // The hanging corner of the sleeve, 34 below the forearm and 28 in a full strike. side times
    // view.cos points outwards on the page, changes sign from behind and is 0 from the side, where
    // the cuff is seen edge on.
    const fall2 = add(mix(b, c, 0.75), [side * view.cos * 5, 34 - raised * 6]);
    const sleeve = d`M${add(a, [0, -6])}Q${add(b, [0, -8])} ${add(c, [0, -5])}L${add(c, [2 * side * view.cos, 6])}Q${add(c, [side * view.cos * 6, 20])} ${fall2}Q${add(b, [0, 18])} ${add(a, [0, 7])}Z`;
    // Follows the cuff of the sleeve point by point and returns slightly inside it. A change to
    // the cuff above has to be repeated here.
    const hem = d`M${add(c, [0, -5])}L${add(c, [2 * side * view.cos, 6])}Q${add(c, [side * view.cos * 6, 20])} ${fall2}L${add(fall2, [-3 * side * view.cos, -5])}Q${add(c, [side * view.cos * 1, 16])} ${add(c, [-3 * side * view.cos, -3])}Z`;
    const orb =
      fall > 0.5
        ? ''
        : oval(add(c, [0, -13]), 15, 15, glow('#FFFFFF', '#FF8AC0', '#C02AE0'), 0, 0.9) +
          flame(
            add(c, [0, -7]),
            4.5,
            20 + Math.sin(t * 2 + side) * 3,
            0,
            tone('#FF9AD0', '#FFE3F2', '#FFFFFF'),
          );
    return [
      view.depth(hand) + 2,
      oval(c, 4.4, 4.4, SKIN, 1) + shape(sleeve, SILK) + shape(hem, GOLD, 0.9) + orb,
    ];
  };
  const robe = [
    shape(body.outline(heights(ROBE)), SILK),
    shape(body.wrap('M-20 70L20 70L34 4L0 2L-34 4Z'), WINE, 1),
    line(body.wrap('M-20 70L-34 4') + body.wrap('M20 70L34 4'), GILT, 1.8),
    line(
      body.wrap('M-9 40C-18 34 -6 26 0 34C6 26 18 34 9 40M0 34L0 14M-10 20Q0 12 10 20'),
      '#FFC9A0',
      1.4,
      0.9,
    ),
    line(body.round(7), GILT, 2.6) + line(body.round(12), GILT, 0.9),
    shape(body.wrap('M-60 104L-34 104L8 82L0 78Z') + body.wrap('M60 104L34 104L-8 82L0 78Z'), WINE, 0.9),
    shape(body.band(83, 72), GOLD, 1) + line(body.round(77.5), '#8C1A3A', 2.4),
    shape(body.wrap('M-7 74L7 74L10 40L0 34L-10 40Z'), GOLD, 0.9),
  ].join('');
  const look = {
    hair: tone('#FFFFFF', '#E9DDF2', '#A68CC0'),
    brow: '#B01E4A',
    // Ears and crown are drawn in coordinates of the head. The mark on the brow appears while the
    // front of the hair faces the viewer by more than 0.2.
    crown: (hair: Surface) =>
      both(
        (s) =>
          shape(`M${s * 4} -15L${s * 17} -37L${s * 19} -8Z`, SNOW, 1.1) +
          shape(`M${s * 8} -16L${s * 16} -31L${s * 17} -11Z`, '#F27BA6', 0),
      ) +
      shape(
        'M-10 -17Q-12 -23 -7 -25Q-5 -21 -3 -21Q-3 -29 0 -32Q3 -29 3 -21Q5 -21 7 -25Q12 -23 10 -17Q0 -14 -10 -17Z',
        GOLD,
        0.9,
      ) +
      oval([0, -20], 2, 2.4, '#E2412A', 0.7) +
      (hair.facing(0) > 0.2 ? shape('M0 -8C-3 -5 -2 -3 0 -1C2 -3 3 -5 0 -8Z', '#E2245A', 0) : ''),
  };
  // The fourth number sets a ring back, further towards the ends of the hair. The angles 95 to 265
  // lie around 180, opposite the face, and leave the front open.
  const locks = trunk(view, at, [
    [112, 15, 12, -3],
    [96, 15, 10, -7],
    [70, 13, 7, -12],
    [48, 5, 4, -14],
  ]).outline([112, 96, 70, 48], 95, 265);
  const skull = at(0, 3, 121 - fall * 4);
  const hair = shape(locks, look.hair);
  const face = head({ head: skull, tip: hurt ? -6 : 0, shut: hurt }, view.angle, 'female', look, '');
  const floor = oval(view(ORIGIN), 62, 25, glow('#FF8AC0', '#B03AE0', '#5A1A8C'), 0, 0.45);
  const wisps = [0, 1, 2, 3]
    .map((i) => {
      // Steps of 1.6 radians are close to a quarter turn, which spreads the four lights around
      // her.
      const a = t * 0.5 + i * 1.6;
      const p = view([Math.cos(a) * 62, Math.sin(a) * 40, 26 + Math.sin(t + i * 2) * 6]);
      return fall > 0.5 ? '' : oval(p, 9, 9, glow('#FFFFFF', '#FF8AC0', '#B03AE0'), 0, 0.85);
    })
    .join('');
  // From the front the order is tails, hair, robe, face. From behind the numbers turn it round:
  // face 25, hair 30, tails 70. The claw marks need a reach of exactly 1 and a view that is not
  // from behind.
  return (
    shadow(54) +
    floor +
    stack([
      [view.cos > -0.3 ? -80 : 70, tails],
      [view.cos > -0.3 ? -40 : 30, hair],
      [0, robe],
      arm(-1),
      arm(1),
      [view.cos > -0.3 ? 40 : 25, face],
      [90, wisps + (reach === 1 && !away ? claws(view, [0, 66, 60], 26) : '')],
    ])
  );
}
