/** Colours that effects of windows share. */
import { round, tone } from '../../pen';

export const GOLD = tone('#FFFBE0', '#FFD35A', '#E8902A');
export const EMBER = tone('#FFE48A', '#FF7A2A', '#B0261A');
/** Yellow light turns green over blue grounds; this one stays warm. */
export const WARM = ['#FFF0C8', '#FF9A4A', '#D2461E'];

export const fading = (body: string, opacity: number): string =>
  opacity > 0.02 ? `<g opacity="${round(opacity)}">${body}</g>` : '';
