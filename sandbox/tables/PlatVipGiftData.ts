/*
 * Makes the gifts by level of membership and words each one as its platform does.
 */
import { PLATFORM } from '#src/platform/PLATFORM';
import { member, ofEach, portals, reachedAt, spans } from '../portalGifts';
import type { TableProgram } from '../tables';

/**
 * A platform that is neither of the two gets an empty text; yy names the lowest level of the span.
 */
const desc = (platform: string, index: number) => {
  if (platform === PLATFORM.xunwan) return member[index];
  return platform === PLATFORM.yy ? `YY贵族<color=#00ff00>${spans[index]![0]}级</color>` : '';
};

/**
 * The text depends on the platform, which is known only once ofEach has made the row.
 */
export default {
  columns: { id: 'number', index: 'number', platform: 'string', viplv: 'numbers;', desc: 'string', item: 'array;,' },
  rows: ofEach(portals.vip, spans, () => ({})).map((row) => ({
    ...row,
    viplv: reachedAt(row),
    desc: desc(row.platform, row.index),
  })),
} satisfies TableProgram;
