/** One of the demons' army: horns, spikes, and embers in the cracks of his iron. */
import { add, both, d, flip, glow, INK, line, oval, type Point, shape, spline, tone, tube } from '../../pen';
import { GILT, GOLD } from '../materials';
import { belt, disc } from '../outfits';
import { heights, rings, type View } from '../space';
import { ball, type Motion, ORIGIN } from './common';
import { warrior } from './warrior';

const IRON = tone('#8A7C9A', '#3C3350', '#15101F');
const EMBER = '#FF7A3A';
const HORN = tone('#FFE9C4', '#B98A5A', '#4A2A1C');
const BLOOD = tone('#D8433A', '#821A22', '#3A0A14');
const HELM = rings('17 4 4, 14 10 10, 7 15.6 15.6, 0 16.6 16.4, -8 14.5 14, -14 9.5 9.5, -16.5 6 7');
/**
 * The zero point lies on the handle, with the blade towards negative y. Parts are painted in
 * order, so the guard hides the foot of the blade and the knob covers the end of the handle.
 */
const CLEAVER =
  shape(
    'M-3 -8L-5 -34Q-5 -46 5 -54L10 -47L17 -46L13 -38L18 -31L12 -26L14 -17L7 -8Z',
    tone('#F2F4FA', '#9A9CB4', '#46445E'),
    1.1,
  ) +
  line('M0 -11L-1 -35Q0 -43 5 -49', EMBER, 1.8) +
  oval([7, -33], 2.4, 2.4, '#2A1F38') +
  shape('M-8 -9H10V-4H-8Z', GOLD, 0.9) +
  shape('M-2 -4H2V12H-2Z', '#5A1A1C', 0.9) +
  oval([0, 14], 2.8, 2.8, GOLD, 0.9);

function hornedHead(face: View, { hurt }: Motion): string {
  const helm = ball(face, ORIGIN, HELM);
  const away = face.cos <= -0.3;
  const horn = (side: number) => {
    // Only the sideways number is mirrored; front and height are the same for both horns.
    const at = [
      [11, 0, 9],
      [23, -2, 11],
      [30, -3, 22],
      [24, -2, 37],
    ].map(([x, ...rest]) => face([x * side, ...rest]));
    // The groove follows the first three of the four points, so it ends before the tip, where the
    // horn narrows to 0.6.
    return shape(tube(at, [5.6, 5.4, 4, 0.6]), HORN, 1.1) + line(spline(at.slice(0, 3)), '#7A4A2E', 0.9, 0.7);
  };
  const eye = (side: number) => {
    const wide = helm.facing(25 * side);
    // The embers go out when he is hurt or dying, and an eye close to the edge of the helm is
    // dropped before it becomes a sliver.
    if (wide < 0.12 || hurt) return '';
    const at = helm.point(25 * side, -1);
    return (
      oval(at, 7, 5.4, glow('#FFE0A0', EMBER, '#E0201A'), 0, 0.9) +
      shape(helm.wrap(flip('M12 -3L40 2L36 -3Q24 -5 12 -3Z', side)), '#FFF0B0', 0)
    );
  };
  // The dark opening has to come first, because the glowing eyes are painted on top of it.
  const looks = [
    shape(helm.wrap('M-54 3Q0 -2 54 3L46 -5Q24 -6 10 -5L7 -14L-7 -14L-10 -5Q-24 -6 -46 -5Z'), '#0F0A16', 0.9),
    both(eye),
    line(helm.wrap('M-36 -8L-30 -14M-24 -8L-20 -15M36 -8L30 -14M24 -8L20 -15'), '#0F0A16', 1.4),
    line(helm.wrap('M-56 6Q0 1 56 6'), GILT, 1.8),
  ];
  const ridge = shape(
    d`M${face([-3, 6, 14])}Q${face([0, 2, 27])} ${face([0, -14, 20])}Q${face([0, -10, 14])} ${face([3, 6, 14])}Z`,
    BLOOD,
    0.9,
  );
  // Seen from the front, the helm is painted over the roots of the horns. From behind the horns
  // come after the helm and cover it, and the face is left out. The ridge is last in both cases.
  return [
    away ? '' : both(horn),
    shape(helm.outline(heights(HELM)), IRON),
    ...(away ? [both(horn)] : looks),
    ridge,
  ].join('');
}
const spiked = ([x, y]: Point, side: number): string => {
  const at = (px: number, py: number) => [x + side * px, y + py];
  // A spike stands on a foot 6 wide around px, py and ends at tx, ty: the second one runs from 4
  // to 10 and points to 15, -15. All of this is in picture coordinates, mirrored by side.
  const spike = (px: number, py: number, tx: number, ty: number) =>
    d`M${at(px - 3, py)}L${at(tx, ty)}L${at(px + 3, py + 1)}Z`;
  // The plate is painted after the spikes so that it hides their open feet.
  return (
    shape(spike(0, -6, -1, -18) + spike(7, -4, 15, -15) + spike(11, 2, 22, -3), HORN, 0.9) +
    shape(
      d`M${at(-6, 4)}Q${at(-7, -8)} ${at(3, -9)}Q${at(14, -8)} ${at(14, 3)}Q${at(12, 9)} ${at(3, 8)}Q${at(-4, 8)} ${at(-6, 4)}Z`,
      IRON,
      1.1,
    ) +
    line(d`M${at(-3, 3)}Q${at(-3, -4)} ${at(3, -5)}Q${at(10, -4)} ${at(11, 3)}`, EMBER, 1.3)
  );
};

export const demon = warrior({
  skin: BLOOD,
  rows: rings('60 6.4 6, 57 12 7.6, 50 13.4 9.6, 40 10.8 8.6, 34 11.4 9.2, 24 13.6 11.4, 12 15.6 13'),
  coat: IRON,
  sleeve: BLOOD,
  cuff: IRON,
  plate: IRON,
  legs: '#2A1626',
  boots: IRON,
  cape: tone('#A8262A', '#3A0A16'),
  // Order matters here too: the cloth begins at 35 and laps over the lower edge of the belt at
  // 34.5, and the two eyes lie on the buckle. They are skipped when the front of the body is
  // turned away, since they are plain ovals that would otherwise still show.
  paint: (body) => [
    line([29, 23.5, 18].map((up) => body.round(up)).join(''), '#0F0A16', 1.2),
    line(body.wrap('M-30 55L-12 50L-16 46L0 41L16 46L12 50L30 55M0 50L0 41'), EMBER, 1.4),
    line(body.round(12.8), EMBER, 1.3),
    belt(body, 40, 34.5, '#1A0E14'),
    shape(body.wrap('M-20 35L20 35L22 14L8 18L0 8L-8 18L-22 14Z'), BLOOD, 0.9),
    disc(body, 37.4, 4, HORN),
    ...[-1, 1].map((s) =>
      body.facing(0, 38) > 0.1 ? oval(add(body.point(0, 37.8), [s * 1.4, 0]), 0.8, 1.1, INK) : '',
    ),
  ],
  guard: spiked,
  weapon: { picture: CLEAVER, reach: 52 },
  head: hornedHead,
});
