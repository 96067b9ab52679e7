/** Colours by role, and the sizes that repeat. Texts in red, blue and purple stand on plates only, never on the bare world. */
import { COLOR_CONST, QUALITY_COLOR } from '#src/data/const/colours';

export const color = {
  main: COLOR_CONST.DEFAULT1,
  second: COLOR_CONST.DEFAULT2,
  muted: COLOR_CONST.DEFAULT3,
  section: COLOR_CONST.TITLE,
  headline: '#FFE7AE',
  button: COLOR_CONST.BTN,
  buttonOff: '#9A938B',

  good: COLOR_CONST.GREEN,
  bad: COLOR_CONST.RED,
  notice: COLOR_CONST.YELLOW,
  link: COLOR_CONST.BLUE,
  rare: COLOR_CONST.PURPLE,
  off: COLOR_CONST.GRAY,
  done: '#4FB39A',

  ink: '#0E1A20',
  line: '#4A8286',
  gilt: '#D9A557',
  /** Over everything behind a window. */
  shade: '#06181F',
  /** Behind a face. */
  well: '#12323A',
} as const;

/** By the quality 0 to 8 of an item. */
export const quality = QUALITY_COLOR;

/** Widths and heights of windows by family; none is larger than a hub, so that all fit both screens. */
export const size = {
  hub: { width: 1120, height: 740 },
  growth: { width: 960, height: 680 },
  rewards: { width: 760, height: 680 },
  single: { width: 600, height: 730 },
  popup: { width: 500, height: 250 },
} as const;
