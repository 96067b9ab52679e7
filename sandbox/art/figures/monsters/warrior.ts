/** Monsters that fight on two feet: they move and dress like players, but their heads and skins are their own. */
import { oval, type Point, round } from '../../pen';
import { faceTurn } from '../head';
import { SKIN } from '../materials';
import type { Look } from '../outfits';
import { person } from '../person';
import { type Bones, fallen, POSES, SHOULDERS, skeleton } from '../skeleton';
import { ANGLES, camera, type View } from '../space';
import { armed, swing, upright, type Weapon, wield } from '../weapons';
import type { Motion } from './common';

/** The pose of a player in the same moment: monsters have fewer frames. */
export const poseOf = ({ action, frame }: Motion, at = frame) =>
  POSES[action](action === 'walk' ? (at * 8) / 6 : action === 'die' ? [0, 1, 3, 4][at] : at);

export interface Warrior extends Omit<Look, 'crown' | 'mask'> {
  readonly skin: string;
  readonly weapon: Weapon;
  /** Drawn around the middle of the head, which is the view's origin. */
  head(face: View, motion: Motion): string;
  /** Light or cold around the feet, below everything. */
  floor?(motion: Motion): string;
}

export function warrior(look: Warrior) {
  return (view: View, motion: Motion): string => {
    const { action, frame, fall } = motion;
    const dir = ANGLES.indexOf(view.angle);
    const crown = () => '';
    const mask = ({ head, tip }: Bones, seen: View) => {
      const [x, y] = seen(head);
      const face = camera(faceTurn(seen.angle), [0, 0], 0.2);
      return `<g transform="translate(${round(x)} ${round(y)}) rotate(${tip})">${look.head(face, motion)}</g>`;
    };
    const bonesAt = (at: number) => skeleton(poseOf(motion, at), SHOULDERS.male + 1.4);
    const grip = (bones: Bones) =>
      armed(view, bones, look.weapon.upright || bones.upright ? upright(view) : bones.blade);
    const bones = bonesAt(frame);
    const now = grip(bones);
    const trace =
      action === 'strike' && frame > 1 ? swing(view, grip(bonesAt(frame - 1)), now, look.weapon.reach) : '';
    const fist = (at: Point) => (dir > 0 ? oval(view(at), 3.2, 3.2, SKIN, 1) : '');
    const arms = fallen(bones, trace + wield(view, now.hand, now.aim, look.weapon.picture) + fist(now.hand));
    const body = person({ ...look, crown, mask }, 'male', bones, dir);
    return (
      (fall ? '' : (look.floor?.(motion) ?? '')) +
      (dir < 2 ? arms + body : body + arms).replaceAll(SKIN, look.skin)
    );
  };
}
