/*
 * Paints a winged monster in two colourings. The outer function fixes the colours and returns the
 * painter that turns a view and a motion into a picture. One moving middle point carries
 * everything: the body is a ball around it, and wings, ears and feet are offsets from it, so
 * shifting that point moves the whole animal. Eyes, mouth and fangs are wrapped on the body and
 * left out when it faces away.
 */
import { add, both, d, flip, INK, type Layer, line, oval, shape, stack, tone } from '../../pen';
import { heights, rings, type View } from '../space';
import { ball, claws, glare, type Motion } from './common';

const BAT = rings('14 1 1, 12 7 7, 7 13 12, 0 15.5 14.5, -8 12 11, -13 4 4');

const drawn =
  (fur: string, skin: string, bone: string) =>
  (view: View, { t, pace, reach, hurt, fall }: Motion): string => {
    const seen = view.cos > -0.3;
    // Walking doubles the speed of the beat, and the first frame of dying already stops it.
    const beat = fall ? 0 : Math.sin(t * (1 + pace));
    // A finished fall puts the middle at 52 - 39 = 13, and the lowest ring of the body is 13 below
    // it, so the body comes to rest at height 0.
    const mid = [0, reach * 16 + pace * 3, 52 - fall * 39 + beat * 3];
    const body = ball(view, mid, BAT);
    const at = (side: number, front: number, up: number) => view(add(mid, [side, front, up]));
    const back = Math.abs(view.cos) < 0.6 ? 0.75 : 0.2; // an edge-on wing would vanish
    const wing = (side: number): Layer => {
      const p = (out: number, up: number) => {
        const lift = up + out * (beat * 0.42 - fall * 0.25);
        // The two shares of out belong to one right triangle, so a wing swept back by 0.75 reaches
        // 0.66 sideways and keeps its length.
        return at(side * (9 + out * Math.sqrt(1 - back * back)), -3 - out * back, lift);
      };
      const finger = p(20, 20);
      const upper = d`M${p(0, 5)}Q${p(10, 20)} ${finger}Q${p(36, 18)} ${p(44, 2)}`;
      // This half has no starting point of its own: it continues from the wing tip where upper
      // ends, and the two must be joined in that order.
      const lower = d`Q${p(34, 3)} ${p(31, -7)}Q${p(24, -1)} ${p(19, -10)}Q${p(12, -3)} ${p(0, -8)}Z`;
      const bones = d`M${finger}L${p(31, -7)}M${finger}L${p(19, -10)}M${finger}L${p(2, 2)}`;
      return [view.depth([side * 18, 0]) - 4, shape(upper + lower, skin) + line(bones, bone, 1.1)];
    };
    const ear = (s: number) =>
      shape(d`M${at(s * 3, 0, 10)}L${at(s * 12, 0, 6)}L${at(s * 13, -1, 24)}Z`, fur) +
      (seen
        ? shape(d`M${at(s * 6, 0.5, 10)}L${at(s * 11, 0.5, 8)}L${at(s * 12, 0, 19)}Z`, '#F08BA0', 0)
        : '');
    const low = reach > 0 ? -12 : -9;
    const eye = (side: number) => {
      const wide = body.facing(28 * side);
      // A hurt eye is left to glare, which draws it pinched, or draws nothing if that side is
      // turned away.
      if (hurt || wide < 0.1) return glare(body, side, { hurt, up: 2 });
      const pupil = oval(body.point(25 * side, 1.4), 1.6 * body.facing(25 * side), 2.4, '#C22A1A');
      const brow = line(body.wrap(flip('M10 4L46 8', side)), INK, 1.6);
      return oval(body.point(28 * side, 2), 4 * wide, 4.4, '#FFF1A8', 0.9) + pupil + brow;
    };
    const mouth = shape(
      body.wrap(`M-24 -4Q0 -7 24 -4Q18 ${low} 0 ${low}Q-18 ${low} -24 -4Z`),
      '#4A0D2A',
      0.9,
    );
    const fangs = shape(body.wrap('M-16 -5L-11 -9L-7 -5.5ZM16 -5L11 -9L7 -5.5Z'), '#fff', 0);
    const feet = both((s) => line(d`M${at(s * 4, 0, -12)}L${at(s * 5, 1, -17)}`, INK, 2.4));
    return stack([
      wing(-1),
      wing(1),
      [
        0,
        feet + both(ear) + shape(body.outline(heights(BAT)), fur) + (seen ? both(eye) + mouth + fangs : ''),
      ],
      [60, reach === 1 && seen ? claws(view, add(mid, [0, 26, -6]), 13) : ''],
    ]);
  };

export const bat = drawn(
  tone('#B79AE8', '#7350B4', '#3B2470'),
  tone('#F08BA0', '#A33A6A', '#521C48'),
  '#3B1440',
);
/** Its wings are wet with blood. */
export const batKing = drawn(
  tone('#7A6A86', '#3A2A48', '#160E22'),
  tone('#FF7A6A', '#C21A2A', '#4E0814'),
  '#2E0610',
);
