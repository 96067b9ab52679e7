/** The people who speak most, from the chest up: the chin is at (0, 0), up is negative, the skull is 98 wide. */
import { finished } from '../figurePen';
import type { Drawing } from '../svg';
import { envoys } from './envoys';
import type { Mood } from './face';
import { townsfolk } from './townsfolk';
import { wanderers } from './wanderers';

const SPEAKERS = { ...wanderers, ...townsfolk, ...envoys };
export type Speaker = keyof typeof SPEAKERS;

/** 258 units stand in its height, and the chest ends at its lower edge. */
export const portrait =
  (name: Speaker, mood?: Mood): Drawing =>
  (width, height) =>
    finished(
      `<svg width="${width}" height="${height}" viewBox="-129 -190 258 ${(258 * height) / width}"><g>${SPEAKERS[name](mood).join('')}</g></svg>`,
    );
