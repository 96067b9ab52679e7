import type { Sprite } from '../engine';

/** A face for somebody of that job. */
export const faceOf = (job = 0): string => `people/face-${2 * job + 1}`;

/** In a list of people; grey for who is away. */
export function showFace(face: Sprite, job: number | undefined, isAway = false): void {
  face.frame = faceOf(job);
  face.grey = isAway;
}
