/** Cloth, fur and hair of several speakers. */
import { tone } from '../figurePen';

/**
 * These tones run from light to dark. Several speakers share them, so a change here recolours all
 * of them.
 */
export const FOX = tone('#FFF3DE', '#F5C58A', '#D98A4A');
export const FUR = tone('#FFE0B8', '#F0A05A', '#B5622A');
export const WHITE = tone('#FFFFFF', '#F3EEE2', '#C9BFA6');
export const TEAL = tone('#7FD6C4', '#3B9C8E', '#1D5F5B');
export const LEAF = tone('#F4FFF2', '#BFE3C0', '#6FA682');
export const HONEY = tone('#F8D27A', '#D0902E', '#7A4514');
export const BRONZE = tone('#F6C79C', '#DD9A68', '#B06C40');
export const NIGHT = tone('#5D6E9A', '#2E3A62', '#141B36');
export const WOLF = tone('#C9CFD8', '#7D8796', '#434B5A');
export const GREY = tone('#7C7480', '#3E3742', '#1D181F');
/**
 * Hair around the face: the outer edge goes over the crown, the inner one returns by a parting at
 * (0, -114). It must be painted after the face.
 */
export const BOB =
  'M-58 -44C-72 -114 -46 -146 0 -146S72 -114 58 -44C56 -62 54 -76 46 -92C34 -86 12 -92 0 -114C-12 -92 -34 -86 -46 -92C-53 -78 -56 -62 -58 -44Z';
/**
 * Ends higher at the sides than BOB and has an even hairline without a parting.
 */
export const SHORT =
  'M-55 -56C-68 -116 -44 -142 0 -142S68 -116 55 -56C52 -72 50 -84 42 -96C20 -106 -20 -106 -42 -96C-50 -84 -52 -72 -55 -56Z';
/**
 * Its flat foot at -134 lies below the crown of the hair, so paint it before the hair to hide the
 * seam.
 */
export const KNOT = 'M-17 -134C-25 -168 -13 -180 0 -180S25 -168 17 -134Z';
