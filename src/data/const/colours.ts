// Colours are plain texts, so that a variable can take one after another.

/** By item quality, 0 to 8. */
export const QUALITY_COLOR: readonly string[] = [
  '#ffffff',
  '#64ea1a',
  '#018dfc',
  '#FF00FF',
  '#fbe047',
  '#ff9600',
  '#f10101',
  '#f75e9a',
  '#dc3077',
];

/** By recycle grade of the treasure hunt. */
export const XUNBAOBAG_COLOR = QUALITY_COLOR.slice(1, 6);

/** Fates, by quality from 2 to 7. */
export const LIEMING_COLOR = QUALITY_COLOR.slice(2, 8);

/** For rich text and labels. */
export const COLOR_CONST = {
  DEFAULT1: '#FFF5E4',
  DEFAULT2: '#DFCAA4',
  DEFAULT3: '#a5906f',
  BTN: '#FEFF9B',
  TITLE: '#ffac00',
  WHITE: '#FFF5E4',
  GREEN: '#00FF00',
  RED: '#FF0000',
  YELLOW: '#fff100',
  BLUE: '#00b0ff',
  PURPLE: '#FF00FF',
  XH_COLOR: '#A5906F',
  GRAY: '#888888',
  ENEMY: '#FF0000',
  FRIEND: '#005AFF',
  ORGANGE: '#C24900',
  PK_RED1: '#FFF000',
  PK_RED2: '#FF0202',
  PK_RED3: '#B70000',
};

/** Green for what is met, open or enough, and red for what isn't. */
export const greenIf = (isMet: boolean): string => (isMet ? COLOR_CONST.GREEN : COLOR_CONST.RED);

/** For labels and sprites. */
export const ccColor = {
  While: COLOR_CONST.WHITE,
  Green: COLOR_CONST.GREEN,
  Red: COLOR_CONST.RED,
  Gray: COLOR_CONST.GRAY,
  BtnTxt1: COLOR_CONST.BTN,
  Txt1: COLOR_CONST.DEFAULT3,
  Txt2: COLOR_CONST.DEFAULT2,
  Friend: COLOR_CONST.FRIEND,
};
