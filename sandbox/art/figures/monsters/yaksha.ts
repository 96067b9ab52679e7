/** A yaksha who walks the sea's floor: fins, tusks and a trident. */
import { both, d, flip, line, merge, mix, oval, type Point, shape, tone, tube } from '../../pen';
import { GILT, GOLD } from '../materials';
import { belt, disc } from '../outfits';
import { heights, rings, type Surface, type View } from '../space';
import { ball, glare, type Motion, ORIGIN } from './common';
import { warrior } from './warrior';

const SEA = tone('#BFF0E4', '#4FA9AE', '#1F5A70');
const CORAL = tone('#FFC59A', '#F0643C', '#A02A24');
const FIN = tone('#FFE2A0', '#F08A4A', '#A83C2C');
const YAKSHA = rings('14 6 6, 10 12.5 12.5, 3 15.6 15, -5 15.4 14.6, -11 11.5 11, -15 5 6');
/**
 * The shaft reaches 36 below the origin and the middle prong 78 above it; the coral collar comes
 * last to cover their joint.
 */
const TRIDENT =
  shape('M-1.6 36V-42H1.6V36Z', tone('#9ADCD0', '#2E7A7E', '#123E4A'), 0.9) +
  shape(
    'M-2 -40Q-13 -42 -13 -54L-15 -68L-8 -56Q-8 -49 -2.4 -48L-3 -64L0 -78L3 -64L2.4 -48Q8 -49 8 -56L15 -68L13 -54Q13 -42 2 -40Z',
    tone('#FFFBE0', '#F0C45A', '#9A5E1C'),
    1,
  ) +
  shape('M-4 -41H4V-36H-4Z', CORAL, 0.8);

/**
 * Draws around the origin of the face view, since warrior moves and tips the result onto the neck.
 * The crest is the part that changes layer with the view.
 */
function seaHead(face: View, { hurt, t }: Motion): string {
  const skull = ball(face, ORIGIN, YAKSHA);
  const away = face.cos <= -0.3;
  const wave = (i: number) => Math.sin(t + i) * 1.6;
  /** His hair stands like a fin, from the brow over the crown. */
  const crest = [-3, -2, -1, 0, 1, 2, 3].map((i) => {
    // Spines get shorter away from the middle: the central tip stands at 36 and the outermost at
    // 19.8, with roots going down from 9 to 2.4. Adding i to the time lets the wave run across
    // them.
    const k = Math.abs(i);
    const root = face([i * 4, -3, 9 - k * 2.2]);
    const tip = face([i * 10 + wave(i), -10, 36 - k * 5.4]);
    return tube([root, mix(root, tip, 0.4), tip], [5, 4.4, 0.5]);
  });
  /** From behind one sees how it runs down to the neck. */
  if (away) crest.push(tube([face([0, -14, 8]), face([0, -18, 0]), face([0, -15, -13])], [6, 5, 1]));
  // Points are given as distance outwards and height. Each unit outwards also leans 0.3 back, and
  // side mirrors the ear.
  const ear = (side: number) => {
    const at = (out: number, up: number) => face([side * (13 + out), -2 - out * 0.3, up]);
    return (
      shape(
        d`M${at(0, 6)}L${at(17, 15)}Q${at(11, 7)} ${at(19, 3)}Q${at(11, 0)} ${at(14, -8)}Q${at(6, -6)} ${at(0, -7)}Z`,
        FIN,
        1,
      ) +
      line(
        d`M${at(2, 3)}L${at(13, 11)}M${at(2, 0)}L${at(14, 2.6)}M${at(2, -3)}L${at(10, -5.6)}`,
        '#A83C2C',
        1,
      )
    );
  };
  const tusk = (side: number) => shape(skull.wrap(flip('M17 -11L25 -11L24 -3Z', side)), '#FFFDF0', 0.7);
  // The jewel's width is cut off at 0, because the face is still drawn a little past side-on,
  // where facing can be negative and an oval must not have a negative radius.
  const looks = [
    shape(skull.wrap('M-34 -7Q0 -10 34 -7Q20 -14 0 -14Q-20 -14 -34 -7Z'), '#4A0D1A', 0.9),
    both(tusk),
    both((side) => glare(skull, side, { hurt, up: 1, brow: 2.6 })),
    line(skull.wrap('M-7 -4L-3 -5.6M7 -4L3 -5.6'), '#123E4A', 1.3),
    oval(skull.point(0, 9), 2.2 * Math.max(0, skull.facing(0)), 2.4, GOLD, 0.8),
  ];
  // From the front the crest goes behind the skull, from the back over it; the ears go before the
  // skull, which covers their roots.
  return [
    away ? '' : merge(crest, CORAL, 1),
    both(ear),
    shape(skull.outline(heights(YAKSHA)), SEA),
    ...(away ? [merge(crest, CORAL, 1)] : looks),
  ].join('');
}
const scales = (body: Surface) =>
  [31, 26, 21, 16]
    .flatMap((up, row) =>
      Array.from({ length: 9 }, (_, i) => {
        // Scales are 36 degrees wide and touch their neighbours. Odd rows shift by half a scale,
        // so centres at -144, -108 and so on become -126, -90. The lowest row dips to 14, just
        // inside the skirt's edge at 13.6.
        const at = (i - 4) * 36 + (row % 2) * 18;
        return body.wrap(`M${at - 18} ${up + 2}Q${at} ${up - 6} ${at + 18} ${up + 2}`);
      }),
    )
    .join('');
/** A whelk in place of a shoulder guard. */
const whelk = ([x, y]: Point, side: number): string => {
  // Turns offsets from the given point into places on the picture, where y grows downwards; side
  // mirrors the shell for the other shoulder.
  const at = (px: number, py: number) => [x + side * px, y + py];
  return (
    shape(
      d`M${at(-5, 3)}Q${at(-6, -7)} ${at(4, -7)}L${at(17, -13)}L${at(10, -3)}Q${at(9, 6)} ${at(1, 6)}Z`,
      tone('#FFF6E0', '#F2B9A0', '#A85A5A'),
      1,
    ) +
    line(
      d`M${at(-2, 2)}Q${at(-1, -4)} ${at(4, -3)}M${at(6, -7)}Q${at(9, -3)} ${at(7, 2)}M${at(10, -9)}L${at(11, -5)}`,
      '#A85A5A',
      1,
    )
  );
};

export const yaksha = warrior({
  skin: SEA,
  rows: rings('60 6 5.4, 57 11 7, 50 12.4 8.8, 40 9.6 7.6, 34 10 8.2, 24 12.6 10.6, 14 14.4 12'),
  coat: SEA,
  sleeve: SEA,
  cuff: GOLD,
  legs: SEA,
  boots: tone('#7CC8C4', '#2E7A86', '#143E50'),
  // The skirt is painted before its scales, and the belt from 40 to 35 then hides the skirt's top
  // edge at 37. The pearls hang in a curve, from 55.5 at 50 degrees to 53.1 at 10, and are skipped
  // where the body turns from the viewer.
  paint: (body) => [
    line(
      body.wrap('M0 54L0 42M-36 50Q-18 45 -3 49M36 50Q18 45 3 49M-16 43L-5 42M16 43L5 42'),
      '#1F5A70',
      1.1,
    ),
    shape(body.band(37, 13.6), tone('#4E86C8', '#234A8C', '#101F4A'), 0.9),
    line(scales(body), '#8FC4F0', 1),
    line(body.round(14.4), GILT, 1.6),
    belt(body, 40, 35, '#7A2A24'),
    shape(body.wrap('M-12 38L12 38L14 20L0 14L-14 20Z'), CORAL, 0.9),
    disc(body, 37, 3.8, tone('#FFFFFF', '#F2D9E4', '#B98AA8')),
    ...[-50, -30, -10, 10, 30, 50].map((a) =>
      body.facing(a, 56) > 0.15
        ? oval(body.point(a, 55.5 - (50 - Math.abs(a)) * 0.06), 1.9, 1.9, '#FFFDF4', 0.7)
        : '',
    ),
  ],
  guard: whelk,
  weapon: { picture: TRIDENT, reach: 66, upright: true },
  head: seaHead,
});
