/** Gradients and the shadow that figures share. */
import { glow, oval, tone } from '../pen';
import { FOOT } from './space';

export const SKIN = tone('#FFE7CF', '#F6C7A0');
export const HAIR = tone('#4A3B46', '#2A1F28', '#17101A');
export const GOLD = tone('#FFF2BE', '#F0B646', '#A5611B');
export const RED = tone('#E4553A', '#B92E20', '#7A1914');
export const MIRROR = tone('#FFFFFF', '#BFE6FF', '#5AA9F0');
export const SILK = tone('#FFFFFF', '#E4E4F7', '#A9A5D8');
export const GILT = '#F0B646';

/** The soft shadow on the ground; players and mounts bring theirs along. */
export const shadow = (wide = 24, x = 0): string =>
  oval([FOOT[0] + x, FOOT[1]], wide, wide * 0.34, glow('#0A1408', '#0A1408', '#0A1408'), 0, 0.75);
