/** A bride who drowned in the river of blood: her sleeves reach further than her arms. */
import {
  add,
  both,
  flip,
  glow,
  type Layer,
  line,
  mix,
  oval,
  shape,
  spline,
  stack,
  tone,
  tube,
} from '../../pen';
import { head } from '../head';
import { GILT, GOLD, SKIN } from '../materials';
import { heights, rings, type Surface, type View } from '../space';
import { ball, type Motion } from './common';

const SILK = tone('#F4696A', '#B01C30', '#4C0A1C');
const PALE = tone('#FFFFFF', '#DDE0EE', '#9A9DBC');
const HAIR = tone('#4A3A50', '#1E1626', '#0A0610');
const GOWN = rings('22 4.8 4.6, 19 9 6, 10 9.6 7, 0 7.8 6.2, -7 9.6 7.8, -20 13 10.6, -32 15 12');
const LOCKS = rings('52 13 13, 44 16.6 16, 30 15.6 14 1, 12 13 10 2, -6 11 8 3, -22 6 5 4');

export function wraith(view: View, { t, pace, reach, hurt, fall }: Motion): string {
  const away = view.cos < -0.3;
  const mid = [0, reach * 10 + pace * 4, 46 - fall * 20 + Math.sin(t) * 2.6];
  const at = (side: number, front: number, up: number) => view(add(mid, [side, front, up]));
  const body = ball(view, mid, GOWN);
  /** The hem is torn, and drips. */
  const hem = [-1, -0.5, 0, 0.5, 1].map((k) => {
    // The strips start at -28, inside the gown that ends at -32, and the gown is painted after
    // them to hide their roots.
    const top = at(k * 12, -1, -28);
    // The time offset of k * 3 keeps the tips from swinging in step. The outer ones hang to -37
    // and the middle one to -45, and walking makes them trail up to 12 at pace 1.
    const low = at(k * 17 + Math.sin(t + k * 3) * 4, -8 - pace * 12, -45 + Math.abs(k) * 8);
    return tube([top, mix(top, low, 0.5), low], [6, 4.6, 0.7]);
  });
  const gown = [
    shape(hem.join(''), SILK, 1),
    shape(body.outline(heights(GOWN)), SILK),
    shape(body.wrap('M-22 0L22 0L28 -31L0 -33L-28 -31Z'), tone('#8A1426', '#3E0814'), 0.8),
    line(body.wrap('M-22 0L-28 -31M22 0L28 -31'), GILT, 1.2),
    shape(body.wrap('M52 22L30 22L-2 10L10 6Z'), '#FFF3E0', 0.7),
    shape(body.wrap('M-52 22L-30 22L14 6L12 0L-4 0L-4 5Z'), '#FFF3E0', 0.7),
    shape(body.band(3, -4), GOLD, 0.8),
    line(body.round(-0.6), '#8A1426', 1.4),
  ].join('');

  // Reach is split into two amounts that are never negative, one for the blow and one for drawing
  // back. At most one differs from 0, so the sums below can add both.
  const shot = Math.max(0, reach);
  const drawn = Math.max(0, -reach);
  /** From the shoulder over the hand to the end of the silk, which flies out in a blow. */
  const sleeve = (side: number): Layer => {
    const wave = Math.sin(t + side) * 3;
    // Six joints from shoulder to tip, matching the six widths of the tube. Apart from the wave,
    // the tip rests at 30 out, -2 forward and -38 up; at reach 1 it flies to 10 out, 70 forward
    // and -4 up, so the sleeves close in on the target.
    const joints = [
      [side * 9, 0, 16],
      [side * (17 - shot * 4), 3 + shot * 10, 8 + drawn * 12 + shot * 4],
      [side * (20 - shot * 9), 9 + shot * 20, 5 + drawn * 22 + shot * 8],
      [side * (25 - shot * 12), 8 + shot * 40, -10 + drawn * 24 + shot * 20 + wave],
      [side * (24 - shot * 16) + wave, 3 + shot * 58 - pace * 8, -27 + drawn * 14 + shot * 30],
      [side * (30 - shot * 20) + wave, -2 + shot * 72 - pace * 12, -38 + drawn * 10 + shot * 34 - wave],
    ].map(([s, f, u]) => at(s, f, u));
    return [
      view.depth([side * 20, 6 + shot * 20]) + 2,
      shape(tube(joints, [4.6, 5, 6.4, 7.4, 5.4, 0.8]), SILK) +
        line(spline(joints.slice(2)), '#FFC9B0', 1, 0.8) +
        shape(tube([mix(joints[1], joints[2], 0.5), mix(joints[1], joints[2], 0.8)], [5.7, 6.2]), GOLD, 0.8),
    ];
  };

  // Handed to the head as its beard, because that hook receives the skull's surface to draw on.
  const tears = (skull: Surface) =>
    both((side) => {
      // Tells how squarely the eye faces the viewer, and narrows it: at 0.5 the dark socket is 2
      // wide and not 4. Under 0.12 eye and tear are dropped. When she is hurt the tears stay
      // without the eyes.
      const wide = skull.facing(27 * side);
      if (wide < 0.12) return '';
      const eye = skull.point(27 * side, -4.4);
      return (
        line(skull.wrap(flip('M27 -6L28 -14', side)), '#C2182A', 1.5) +
        (hurt
          ? ''
          : oval(eye, 4 * wide, 3.8, '#1A0A14') +
            oval(eye, 1.9 * wide, 2.2, '#FF4A4A') +
            oval(eye, 5.4 * wide, 5, glow('#FFD0C0', '#FF4A4A', '#B0101E'), 0, 0.7))
      );
    });
  const look = {
    hair: HAIR,
    brow: '#1E1626',
    beard: tears,
    // The strands are wrapped around the hair and turn with it, but the pin and its pendants have
    // fixed places in the picture.
    crown: (hair: Surface) =>
      // Wet strands hang over half of her face; a gilt pin is left of her wedding.
      shape(hair.wrap('M-4 12Q-18 4 -16 -8L-22 -17L-29 -8L-36 -18L-44 -6Q-48 4 -40 10Z'), HAIR, 0.8) +
      line('M-12 -15L-22 -21M12 -15L22 -21', GILT, 2.2) +
      both((s) => oval([s * 22, -21], 3, 3, '#E2412A', 0.8) + line(`M${s * 22} -18V-9`, GILT, 1)) +
      shape('M-7 -18Q0 -27 7 -18Q0 -14.6 -7 -18Z', GOLD, 0.8),
  };
  const skull = add(mid, [0, 2, 36 - fall * 5]);
  // Sinks by the same fall * 5 as the skull, so hair and head stay together. Angles 95 to 265 keep
  // to the back half.
  const locks = ball(view, add(mid, [0, 0, -fall * 5]), LOCKS).outline(heights(LOCKS), 95, 265);
  const face = head(
    { head: skull, tip: hurt ? -8 : Math.sin(t) * 2, shut: hurt },
    view.angle,
    'female',
    look,
    '',
  );
  const hair = shape(locks, HAIR, 1);
  // The drops circle her 1.6 apart. Their heights run from -18 up to 22 and start again through
  // the remainder of 40; at t 0 they are -18, -5, 8 and 21.
  const drops = [0, 1, 2, 3].map((i) => {
    const a = t + i * 1.6;
    return oval(at(Math.cos(a) * 28, Math.sin(a) * 20, -18 + ((i * 13 + t * 5) % 40)), 1.7, 2.6, '#E0283A');
  });
  // From the front the hair lies far behind at -50; from the back it goes to 40 and covers the
  // face at 30. Replacing SKIN in the finished text turns whatever was painted in the common skin
  // pale, so it must come after stacking.
  const picture = stack([
    [-99, oval(at(0, 0, -30), 36, 22, glow('#FF9A8A', '#D0202E', '#5A0A1A'), 0, 0.6)],
    [away ? 40 : -50, hair],
    [0, gown],
    sleeve(-1),
    sleeve(1),
    [away ? 30 : 34, face],
    [50, drops.join('')],
  ]).replaceAll(SKIN, PALE);
  // The opacity is set on the group, so overlapping parts fade as one picture, down to 0.3 when
  // she has fallen.
  return fall ? `<g opacity="${1 - fall * 0.7}">${picture}</g>` : picture;
}
