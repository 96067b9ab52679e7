/*
 * Draws an armoured tiger with a crown, a cape and a sabre, larger than the other fighters' common
 * scale. It takes its pose from the same source as the warriors but builds its own skeleton, then
 * hangs armour, limbs, cape and head on those bones. Whether the tiger looks away, and how deep
 * its forearms lie, decide the painting order. Tipping over and enlarging come last, around the
 * whole picture.
 */
import { add, bend, both, d, INK, line, mix, oval, type Point, shape, tone, tube } from '../../pen';
import { GILT, GOLD } from '../materials';
import { belt, disc } from '../outfits';
import { fallen, garment, type Limbs, POSES, skeleton } from '../skeleton';
import { FOOT, heights, rings, surface, type View } from '../space';
import { armed, swing, wield } from '../weapons';
import { ball, glare, type Motion, ORIGIN, portrait } from './common';
import { poseOf } from './warrior';

const PELT = tone('#FFC56E', '#E8842A', '#9E4514');
const PLATE = tone('#6B5B72', '#3B3046', '#1C1526');
const TIGER_COAT = rings('62 7 6.5, 58 14 9, 50 16 12, 40 13.5 11.5, 33 13.5 11.5, 24 14.5 12, 17 14.5 12.5');
const TIGER_HEAD = rings('18 1 1, 16 9 9, 10 17 15, 2 20 17, -6 21 16, -12 15 13, -16 7 8');
const TIGER_CAPE = rings('58 15 9 1, 40 18 12 3, 13 22 14 5');
/**
 * The blade points up from the origin, and the grip hangs below it. The four rings are arcs that
 * end .01 beside their start, because an SVG arc that ends exactly where it starts draws nothing.
 */
const SABRE =
  shape('M-3 -6L-4 -38Q-4 -52 7 -60Q11 -46 8 -34L5 -6Z', tone('#FFFFFF', '#C3CFDA', '#6F8095'), 1) +
  line('M5.5 -52Q8 -44 5.5 -32L3 -9', '#fff', 0.9) +
  line([-13, -22, -31, -40].map((y) => d`M-4.5 ${y - 2.2}a2.2 2.2 0 1 0 .01 0`).join(''), GILT, 1.1) +
  shape('M-8 -7.5H9V-3H-8Z', GOLD, 0.9) +
  shape('M-1.8 -3H1.8V11H-1.8Z', '#6B2A1C', 0.9) +
  oval([0, 13], 2.6, 2.6, GOLD, 0.9);

function tigerHead(view: View, mid: Point, shut: boolean): string {
  const face = portrait(view, mid);
  const head = ball(face, ORIGIN, TIGER_HEAD);
  const away = view.cos < -0.3;
  const ear = (side: number) =>
    oval(face([side * 15, 0, 14]), 5.5, 5.5, PELT, 1.1) +
    (away ? '' : oval(face([side * 15, 1, 13.6]), 3, 3, '#5A1C12'));
  // The first number of a pair is the angle around the head in degrees: 0 is the face, 80 a side
  // and 180 the back of the head.
  const stripes = [
    'M0 15L0 9M-18 14L-14 9M18 14L14 9',
    'M80 4L58 3M82 -2L60 -2',
    'M-80 4L-58 3M-82 -2L-60 -2',
    'M180 13L180 3M160 12L163 2M200 12L197 2M180 -2L180 -8M162 -3L165 -9M198 -3L195 -9',
  ];
  // The order matters: the pale muzzle lies under the nose and the dark mouth, and the fangs come
  // after the mouth, which would otherwise cover them.
  const looks = [
    shape(head.wrap('M-30 -3Q0 2 30 -3Q40 -9 26 -14Q0 -17 -26 -14Q-40 -9 -30 -3Z'), '#FFF3DE', 0.9),
    shape(head.wrap('M-9 -1L9 -1L0 -5Z'), '#5A1C12', 0.6),
    shape(head.wrap('M-20 -8Q0 -6 20 -8Q14 -13 0 -13Q-14 -13 -20 -8Z'), '#4A0D0C', 0.8),
    shape(head.wrap('M-15 -8L-10 -13L-7 -7.6ZM15 -8L10 -13L7 -7.6Z'), '#fff', 0.4),
    both((side) => glare(head, side, { hurt: shut, up: 2, pupil: '#C22A1A', brow: 2.3 })),
  ];
  const crown = [
    [-9, 13],
    [-11, 23],
    [-4, 18],
    [0, 27],
    [4, 18],
    [11, 23],
    [9, 13],
  ].map(([x, y]) => d`${face([x, 0, y])}`);
  return [
    both(ear),
    shape(head.outline(heights(TIGER_HEAD)), PELT),
    line(stripes.map((path) => head.wrap(path)).join(''), INK, 2),
    ...(away ? [] : looks),
    shape(`M${crown.join('L')}Z`, GOLD, 0.9),
  ].join('');
}

/** The boss moves like a player, in fewer frames, and is larger. */
export function tiger(view: View, motion: Motion): string {
  const { action, frame } = motion;
  const pose = poseOf(motion);
  // Adds 3 to a foot's first number to widen the stance. A pose that leaves a foot out counts as 0
  // 0 0 and so gives 3 0 0.
  const apart = ([out, ...rest]: Point = [0, 0, 0]) => [out + 3, ...rest];
  const bones = skeleton({ ...pose, rightFoot: apart(pose.rightFoot), leftFoot: apart(pose.leftFoot) }, 15);
  const body = surface(view, garment(bones, TIGER_COAT));
  const away = view.cos < -0.3;

  const leg = ({ root, knee, ankle }: Limbs) => {
    const toes = [-2, 0, 2].map(
      (s) => d`M${view(add(ankle, [s, 7, -2]))}L${view(add(ankle, [s * 1.2, 9, -3]))}`,
    );
    const paw = tube([view(add(ankle, [0, -2, -0.5])), view(add(ankle, [0, 6, -1.2]))], [4.4, 4.2]);
    const thigh = tube([root, knee, ankle].map(view), [7.5, 6.4, 5]);
    return shape(thigh, PLATE) + shape(paw, PELT) + line(toes.join(''), '#FFF8E6', 1.4);
  };
  // Fur goes first and the plates over it: a bracer from 35 to 70 percent of the forearm, and a
  // shoulder plate over the first 40 percent of the upper arm. The spikes are shifted to the
  // shoulder on the picture without turning, so they point up whatever the arm does.
  const arm = ({ shoulder, elbow, hand }: Limbs) => {
    const [a, b, c] = [shoulder, elbow, hand].map(view);
    const spikes = bend('M-5 -5L-8 -13L-1 -8M1 -8L5 -14L6 -5', (x, y) => add(a, [x, y]));
    return [
      shape(tube([a, b, c], [7, 6.4, 5.4]), PELT),
      oval(c, 5.2, 5, PELT, 1),
      shape(tube([mix(b, c, 0.35), mix(b, c, 0.7)], [6.4, 6]), PLATE, 1),
      shape(tube([add(a, [0, -2]), mix(a, b, 0.4)], [8.6, 8]), PLATE, 1),
      line(spikes, GILT, 1.6),
    ].join('');
  };
  const limbs = [bones.right, bones.left];
  // Judged by the middle of the forearm, which must lie more than 3 behind the chest. The filter
  // below compares this answer with true or false, so an arm is painted in exactly one of the two
  // passes.
  const far = (l: Limbs) => view.depth(mix(l.elbow, l.hand, 0.5)) < view.depth(bones.chest) - 3;
  const arms = (behind: boolean) => limbs.filter((l) => far(l) === behind).map(arm);

  // The outline is limited to angles 95 to 265, the half around the back at 180, which leaves the
  // chest free.
  const cape = surface(view, garment(bones, TIGER_CAPE, 55)).outline(heights(TIGER_CAPE), 95, 265);
  const whip = [
    [0, 0, 0],
    [10, -13, -8],
    [22, -16, -2],
    [24, -17, 14],
  ].map((p) => view(add(bones.hip, p)));
  const back = shape(cape, tone('#A62A20', '#5A120F')) + shape(tube(whip, [3, 3.2, 3.2, 3.6]), PELT);
  // Once the body has rolled past -40, the sabre stays at the right hand with a fixed aim and no
  // longer follows the pose's blade.
  const now =
    bones.roll < -40 ? { hand: bones.right.hand, aim: [0, 0, -1] } : armed(view, bones, bones.blade);
  const blow = action === 'strike' && frame > 1;
  // Strike frames go into the pose unscaled, so frame - 1 is the pose just before this one. The
  // shoulder width of 15 must match the skeleton above, or the trace would not start where the
  // hand was.
  const trace = blow
    ? swing(view, armed(view, skeleton(POSES.strike(frame - 1), 15), bones.blade), now, 58)
    : '';
  const blade = trace + wield(view, now.hand, now.aim, SABRE);
  const eyeholes = both((s) =>
    body.facing(0) > 0.1 ? oval(add(body.point(0, 36.5), [s * 1.5, 0]), 0.9, 1.2, INK) : '',
  );
  // Listed from back to front. Facing the viewer, cape and tail come first and the sabre nearly
  // last, with a paw over its grip; looking away, sabre and cape change places, though the head
  // still covers the cape.
  const painted = [
    away ? blade : back,
    ...arms(true),
    ...limbs.map(leg),
    shape(body.outline(heights(TIGER_COAT)), PLATE),
    line([54, 49, 44, 29, 24].map((up) => body.round(up)).join(''), '#120C1A', 1.1),
    line(body.round(18.5), GILT, 1.6),
    belt(body, 40, 33, '#7A1914'),
    disc(body, 36.5, 4.5, '#FFF8E6') + eyeholes,
    ...arms(false),
    away ? back : '',
    tigerHead(view, add(bones.head, [0, 2, -2]), bones.shut),
    away ? '' : blade + oval(view(now.hand), 5, 4.8, PELT, 1),
  ];
  // Moving the foot point to the origin, scaling and moving back keeps it in place: what was 50
  // above it ends up 65 above.
  const [x, y] = FOOT;
  return `<g transform="translate(${x} ${y}) scale(1.3) translate(${-x} ${-y})">${fallen(bones, painted.join(''))}</g>`;
}
