/** The keeper of the lantern tower with nine lanterns on his back. */

import { add, d, glow, INK, type Layer, line, oval, type Point, shape, stack, tone } from '../../pen';
import { head } from '../head';
import { lantern, towerKeeper } from '../keepers';
import { GILT, GOLD, SKIN, shadow } from '../materials';
import { type Motion, ORIGIN } from '../monsters/common';
import { heights, rings, type View } from '../space';
import { draped, stance, trunk } from './common';

/**
 * Draws one frame of the keeper: a rack of lanterns on his back, a robe, two arms, a head and,
 * during a strike, a burst of light. Points go through at for the pose and through view for the
 * page, and stack orders the pieces by their numbers. fall does more than lower him: around 0.5 it
 * puts out eight lanterns on the rack, the one in his hand and the glow on the ground, and lights
 * the one on top.
 */
const SILVER = tone('#FFFFFF', '#D5DEF0', '#8A97BC');
const INDIGO = tone('#5F6FA4', '#34427A', '#18204A');
const MANTLE = rings('104 6 5, 98 14 10, 88 15 11, 76 11.5 9.5, 68 13 11, 44 21 18, 20 30 25, 3 36 30');
/** Beams of the rack on his back: height, and where lanterns hang from it. The ninth, on top, is dark: it is his pupil's. */
const RACK: readonly (readonly [up: number, lanterns: readonly number[]])[] = [
  [100, [-68, -42, 42, 68]],
  [136, [-50, -27, 27, 50]],
];

export function lanternKeeper(view: View, motion: Motion): string {
  const { t, reach, hurt, fall } = motion;
  const at = stance(motion);
  const away = view.cos < -0.3;
  const [raised, struck] = [Math.max(0, -reach), Math.max(0, reach)];
  /** The rack sinks less than he does: one sees which light comes on. */
  const behind = (side: number, up: number) => view(add(at(side, -18, up), [0, 0, up * fall * 0.3]));
  // The dark line is 2.4 wider than the coloured one over it, which leaves a rim of 1.2 on both
  // sides.
  const bar = (from: Point, to: Point, wide: number) =>
    line(d`M${from}L${to}`, INK, wide + 2.4) + line(d`M${from}L${to}`, '#9A4A22', wide);
  // from shifts the phase: the lower beam passes 0 and the upper one 4, so the eight lanterns
  // swing with phases 0 to 7 and not in step.
  const lights = (up: number, xs: readonly number[], from: number) =>
    xs.map((x, i) => {
      // The beam is projected first and the swing added on the page, so it stays visible from the
      // side as well.
      const [px, py] = behind(x, up - 2);
      const lit = fall < 0.5;
      return lantern([px + Math.sin(t + from + i) * 1.6 - reach * 4, py], 1.35, lit);
    });
  const rack = [
    bar(behind(0, 40), behind(0, 160), 4),
    ...RACK.map(([up, xs], k) => {
      // Relies on four lanterns to a beam with the outermost on the right last; the beam ends 9
      // beyond it, at 77 below and 59 above.
      const end = xs[3] + 9;
      const [a, b] = [behind(-end, up), behind(end, up)];
      const tip = (p: Point, s: number) =>
        shape(
          d`M${p}Q${add(p, [s * 9, 0])} ${add(p, [s * 11, -10])}Q${add(p, [s * 3, -7])} ${add(p, [s * -7, -3])}Z`,
          GOLD,
          0.9,
        );
      // Seen from behind, his left and right change places on the page. Flipping the sign keeps
      // the gilded ends curling away from the rack.
      const out = view.cos < 0 ? -1 : 1;
      return bar(a, b, 4.4) + tip(a, -out) + tip(b, out) + lights(up, xs, k * 4).join('');
    }),
    shape(d`M${behind(-15, 160)}L${behind(0, 171)}L${behind(15, 160)}Z`, INDIGO, 1) +
      line(d`M${behind(-15, 160)}L${behind(15, 160)}`, GILT, 2),
    lantern(behind(0, 160), 1.35, fall > 0.5),
  ].join('');

  const body = trunk(view, at, MANTLE);
  // Eight lines divide the front panel into nine storeys. They shorten with height: half a line is
  // 20.4 long at height 10 and 5.7 at 59.
  const robe = [
    shape(body.outline(heights(MANTLE)), SILVER),
    shape(body.wrap('M-15 70L15 70L26 4L0 2L-26 4Z'), INDIGO, 1),
    // nine storeys, like the tower
    line(
      [10, 17, 24, 31, 38, 45, 52, 59]
        .map((up) => body.wrap(`M${(up - 78) * 0.3} ${up}L${(78 - up) * 0.3} ${up}`))
        .join(''),
      GILT,
      1.5,
    ),
    line(body.wrap('M-15 70L-26 4') + body.wrap('M15 70L26 4'), GILT, 1.8),
    line(body.round(6.6), '#34427A', 3) + line(body.round(9.4), GILT, 0.9),
    shape(body.wrap('M-62 100L-36 100L10 78L0 74Z') + body.wrap('M62 100L36 100L-10 78L0 74Z'), INDIGO, 0.9),
    shape(body.band(80, 71), INDIGO, 1) + line(body.round(79) + body.round(72), GILT, 1),
  ].join('');
  const arm = (side: number): Layer => {
    // Side -1 carries the lantern: a full strike moves it from (-30, 16, 72) to (-18, 46, 88). The
    // other hand barely stirs.
    const hand =
      side < 0
        ? at(-30 + struck * 12, 16 + struck * 30, 72 + raised * 40 + struck * 16)
        : at(27, 18, 76 + Math.sin(t) * 1.2 + struck * 4);
    const light = side < 0 && fall < 0.5 ? lantern(add(view(hand), [0, 2]), 1.6 + struck * 0.5) : '';
    // The hand comes before the sleeve, which hides the wrist, and the lantern last, in front of
    // both.
    return [
      view.depth(hand) + 3,
      oval(view(hand), 4.4, 4.4, SKIN, 1) +
        draped(
          view,
          side,
          [at(side * 14, 0, 95), at(side * 26, 2, 82 + (side < 0 ? raised * 16 : 0)), hand],
          SILVER,
          INDIGO,
          32,
        ) +
        light,
    ];
  };
  const skull = { head: at(0, 3, 118 - fall * 4), tip: hurt ? -6 : 0, shut: hurt };
  // Left out when he is seen from behind. Dividing by 57.3 turns degrees into radians; the rays
  // run from 22 by 18 to 36 by 30 and stay inside the glow of 40 by 34.
  const burst =
    reach > 0.5 && !away
      ? oval(view(at(-12, 66, 84)), 40, 34, glow('#FFFFFF', '#FFD777', '#F0702E'), 0, 0.95) +
        line(
          [0, 45, 90, 135, 180, 225, 270, 315]
            .map(
              (a) =>
                d`M${add(view(at(-12, 66, 84)), [Math.cos(a / 57.3) * 22, Math.sin(a / 57.3) * 18])}L${add(view(at(-12, 66, 84)), [Math.cos(a / 57.3) * 36, Math.sin(a / 57.3) * 30])}`,
            )
            .join(''),
          '#FFF6D0',
          3,
        )
      : '';
  // From behind, the rack moves from -80 to 70 and so covers robe and head; the head drops to 25
  // to remain beneath it.
  return (
    shadow(54) +
    oval(view(ORIGIN), 60, 24, glow('#FFE9A8', '#FFB347', '#F0702E'), 0, fall > 0.5 ? 0 : 0.4) +
    stack([
      [view.cos > -0.3 ? -80 : 70, rack],
      [0, robe],
      arm(-1),
      arm(1),
      [view.cos > -0.3 ? 40 : 25, head(skull, view.angle, 'male', towerKeeper, '')],
      [90, burst],
    ])
  );
}
