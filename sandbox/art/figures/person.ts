/** A dressed figure: legs, arms and the order in which its parts lie over each other. */
import { add, d, line, merge, mix, oval, type Point, shape, spline, svg, tube } from '../pen';
import { head } from './head';
import { GILT, HAIR, SKIN, shadow } from './materials';
import { CAPE, LONG_HAIR, type Look } from './outfits';
import {
  type Bones,
  fallen,
  garment,
  type Limbs,
  type Moment,
  POSES,
  type Sex,
  SHOULDERS,
  skeleton,
} from './skeleton';
import { ANGLES, camera, heights, surface, unit, type View } from './space';

/** What lies on a shoulder is drawn for its side of the picture. */
const onShoulder = ([x, y]: Point, view: View, look: Look) =>
  look.guard?.([x, y], x < view([0, 0, 0])[0] ? -1 : 1) ?? '';

function leg({ root, knee, ankle, heel }: Limbs, view: View, { legs, boots }: Look): string {
  const [a, b, c] = [root, knee, ankle].map(view);
  // Heel tips the foot: a value of 2 raises the back of the sole from -1.2 to -0.4 and lowers the
  // toe from -1.8 to -2.8.
  const sole = [
    view(add(ankle, [0, -1.5, -1.2 + heel * 0.4])),
    view(add(ankle, [0, 5.5, -1.8 - heel * 0.5])),
  ];
  return (
    shape(tube([a, b, c], [4.6, 4.2, 3.4]), legs) +
    merge([tube([mix(b, c, 0.25), c], [4, 3.3]), tube(sole, [3, 2.7])], boots)
  );
}

/** A wide sleeve hangs down from a level forearm and opens like a bell on a hanging one. */
function bell([a, b, c]: readonly Point[], { wide = 0, sleeve, cuff }: Look): string {
  const [dx, dy] = [c[0] - b[0], c[1] - b[1]];
  // A forearm shorter than 7 in the picture gets the missing length added downwards: [3, 0]
  // becomes [3, 4], and along is then [0.6, 0.8].
  const along = unit([dx, dy + Math.max(0, 7 - Math.hypot(dx, dy))]); // a forearm that points at us hangs, too
  // Keeps negative distances in beside on the upper side of the arm, whether it points left or
  // right.
  const side = dx < 0 ? -1 : 1;
  const level = Math.abs(along[0]);
  /** A point beside the arm (below 0: on its upper side), and further up the arm. */
  const beside = (p: Point, r: number, back = 0) => [
    p[0] - along[1] * side * r - along[0] * back,
    p[1] + along[0] * side * r - along[1] * back,
  ];
  const end = mix(b, c, 0.92);
  const top = beside(end, -3.4);
  // The lower corner drops with level: for a wide of 5, a level forearm hangs 5 + 6.5 = 11.5 below
  // the arm, an upright one opens just 5 to the side.
  const low = add(beside(end, wide), [0, level * wide * 1.3]);
  const mouth = add(mix(top, low, 0.5), [along[0] * 2, along[1] * 2]);
  const upper = spline([beside(a, -4.3), beside(b, -4), top]);
  const lower = spline([low, add(beside(b, 4.4), [0, level * 3]), beside(a, 4.3)], 'L');
  const hem = d`M${top}Q${mouth} ${low}L${beside(low, 0, 2.2)}Q${beside(mouth, 0, 2.2)} ${beside(top, 0, 2.2)}Z`;
  // The outline runs down the upper edge, across the mouth and back along the lower edge. Its arc
  // joins points 8.6 apart with radius 4.3, a half circle around the shoulder, and the sweep flag
  // flips with side to keep it bulging outwards.
  const cloth = d`${upper}Q${mouth} ${low}${lower}A4.3 4.3 0 0 ${side > 0 ? 1 : 0} ${beside(a, -4.3)}Z`;
  return shape(cloth, sleeve) + shape(hem, cuff, 0.7);
}

function arm({ shoulder, elbow, hand }: Limbs, view: View, look: Look, bare = true): string {
  const joints = [shoulder, elbow, hand].map(view);
  const [a, b, c] = joints;
  const fist = bare ? oval(c, 3, 3, SKIN, 1) : '';
  // Wide sleeves return here, so a look with wide shows no plate.
  if (look.wide) return fist + bell(joints, look) + onShoulder(a, view, look);
  // The sleeve stops at 0.74 of the forearm, so the fist, painted first, still shows beyond it.
  const wrist = mix(b, c, 0.74);
  const top = add(a, [0, -1]);
  return [
    fist,
    shape(tube([a, b, wrist], [4.3, 4, 3.4]), look.sleeve),
    shape(tube([mix(b, c, 0.2), wrist], [3.9, 3.4]), look.cuff, 0.9),
    look.plate ? shape(tube([top, mix(a, b, 0.55)], [5.2, 5.4]), look.plate) : '',
    look.plate ? line(tube([top, mix(a, b, 0.5)], [4, 4.2]), GILT, 0.7) : '',
    onShoulder(a, view, look),
  ].join('');
}

/** A dressed figure in a pose. */
export function person(look: Look, sex: Sex, bones: Bones, dir: number): string {
  const angle = ANGLES[dir];
  const view = camera(angle);
  const away = angle > 100;
  // Narrows a woman's rows strictly between 33 and 58: a width of 10 at height 50 becomes 8.9,
  // while the row at 60 stays.
  const waist = ([up, wide, deep]: Point) => [
    up,
    wide * (sex === 'female' && up > 33 && up < 58 ? 0.89 : 1),
    deep,
  ];
  const rows = look.rows.map(waist);
  const body = surface(view, garment(bones, rows));
  // Only the arc from 95 to 265 degrees is outlined, the half behind the body, since cape and long
  // hair are open in front.
  const hanging = (strip: readonly Point[], loose: number) =>
    surface(view, garment(bones, strip, loose)).outline(heights(strip), 95, 265);
  const cape = look.cape ? shape(hanging(CAPE, 55), look.cape) : '';
  const hair = sex === 'female' ? hanging(LONG_HAIR, 78) : '';
  const ribbon = surface(view, garment(bones, LONG_HAIR, 78)).band(51, 47.5);
  const neck = tube([view(add(bones.chest, [0, 0, 3])), view(add(bones.head, [0, 0, -11]))], [3.6, 3.6]);

  const regalia = look.regalia?.(bones, view) ?? '';
  const limbs = [bones.right, bones.left];
  // Smaller depth is farther away and must be painted first. The sort works on a copy, so limbs
  // keeps its order for the arms.
  const legs = limbs
    .toSorted((a, b) => view.depth(a.ankle) - view.depth(b.ankle))
    .map((l) => leg(l, view, look));
  // An arm counts as far when the middle of its forearm lies more than 3 behind the chest; one
  // level with the chest is painted over the coat.
  const far = (l: Limbs) => view.depth(mix(l.elbow, l.hand, 0.5)) < view.depth(bones.chest) - 3;
  const arms = (behind: boolean) => limbs.filter((l) => far(l) === behind).map((l) => arm(l, view, look));
  // Order is depth here. Seen from the front, regalia, cape and hair lie under everything; from
  // behind, cape and regalia cover coat and arms, and the hair is handed to head instead. A mask
  // replaces the whole head, and even an empty string from it counts as one.
  const parts = [
    away ? '' : regalia + cape + shape(hair, look.hair ?? HAIR),
    ...arms(true),
    ...legs,
    shape(neck, SKIN, 1),
    shape(body.outline(heights(rows)), look.coat),
    ...look.paint(body),
    ...arms(false),
    away ? cape + regalia : '',
    look.mask?.(bones, view) ?? head(bones, angle, sex, look, away ? hair : ''),
    away && hair ? shape(ribbon, look.cuff, 0.8) : '',
  ];
  return fallen(bones, parts.join(''));
}

/** The clothes alone, from the front, for their icon. */
export function clothes(look: Look): string {
  // Rows are used as given, without the waist of person, and arms are drawn without fists, because
  // the icon has no body in it.
  const view = camera(0);
  const hand = [12, 0, -13];
  const bones = skeleton({ right: hand, left: hand }, SHOULDERS.male);
  const body = surface(view, garment(bones, look.rows));
  const cape = surface(view, garment(bones, CAPE, 55)).outline(heights(CAPE), 95, 265);
  return [
    look.cape ? shape(cape, look.cape) : '',
    shape(body.outline(heights(look.rows)), look.coat),
    ...look.paint(body),
    ...[bones.right, bones.left].map((limbs) => arm(limbs, view, look, false)),
  ].join('');
}

/** One frame of the body with its clothes. */
export function cloth(look: Look, sex: Sex, { action, frame, dir }: Moment): string {
  const bones = skeleton(POSES[action](frame), SHOULDERS[sex]);
  // The shadow widens as the body rolls: a roll of 90 gives 24 + 22.5 = 46.5. Actions that start
  // with ride leave out both shadow and ground light.
  const ground = shadow(24 + Math.abs(bones.roll) / 4, bones.slide * -0.4) + (look.ground ?? '');
  return svg((action.startsWith('ride') ? '' : ground) + person(look, sex, bones, dir));
}
