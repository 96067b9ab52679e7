import type { Sprite } from '../engine';

/** As far as a message tells. */
interface Person {
  readonly vocation?: number;
  readonly sex?: number;
}

/** The same one wherever somebody is shown. */
export const faceOf = ({ vocation = 0, sex = 1 }: Person = {}): string => `people/face-${2 * vocation + sex}`;

/** In a list of people; grey for who is away. */
export function showFace(face: Sprite, person: Person | undefined, isAway = false): void {
  face.frame = faceOf(person);
  face.grey = isAway;
}
