/** Colours by role, and the sizes that repeat. Texts in red, blue and purple stand on plates only, never on the bare world. */
export const color = {
  main: '#FFF5E4',
  second: '#DFCAA4',
  muted: '#A5906F',
  section: '#FFAC00',
  headline: '#FFE7AE',
  button: '#FEFF9B',
  buttonOff: '#9A938B',

  good: '#00FF00',
  bad: '#FF0000',
  notice: '#FFF100',
  link: '#00B0FF',
  rare: '#FF00FF',
  off: '#888888',
  done: '#4FB39A',

  ink: '#0B0706',
  line: '#6B4A2B',
  gilt: '#D9A557',
  giltLight: '#FFE9B4',
  /** Over everything behind a window. */
  shade: '#090504',
} as const;

/** By the quality 0 to 8 of an item. */
export const quality = [
  '#ffffff',
  '#64ea1a',
  '#018dfc',
  '#FF00FF',
  '#fbe047',
  '#ff9600',
  '#f10101',
  '#f75e9a',
  '#dc3077',
] as const;

/** Widths and heights of windows by family; none is larger than a hub, so that all fit both screens. */
export const size = {
  hub: { width: 1120, height: 740 },
  growth: { width: 960, height: 680 },
  rewards: { width: 760, height: 680 },
  single: { width: 600, height: 730 },
  popup: { width: 500, height: 250 },
} as const;

/** Where the content of a window begins, from its top edge. */
export const titleBar = { window: 62, popup: 54 } as const;
