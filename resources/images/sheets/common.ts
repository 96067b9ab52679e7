/** The parts that all windows are built from: width, height, borders that don't stretch, drawing. */
import { QUALITY_COLOR } from '#src/data/const/colours';
import * as f from '../frames';
import { look } from '../look';
import * as m from '../marks';
import { ENAMELS, type Enamel, GILT, type PictureRow, type SheetSource } from '../svg';

/**
 * The face runs from its lightest shade to its darkest. Hover keeps that direction in brighter
 * colours, while pressed turns it round.
 */
const MAIN: f.Face = { face: ['#D04A2C', '#A82A1B', '#741711'], rim: GILT, light: '#FFD9A0' };
/**
 * The rim is also used by "close-hover", so a change here shows on the closing button as well.
 */
const MAIN_HOVER: f.Face = {
  face: ['#EA6440', '#C23A25', '#8A1E15'],
  rim: [
    [0, '#FFF3CE'],
    [0.5, '#E3B365'],
    [1, '#A9733A'],
  ],
  light: '#FFE9C0',
};
/**
 * Dark comes first and light last, the reverse of the resting face, which makes the button look
 * pushed in. "close-pressed" borrows this rim.
 */
const MAIN_PRESSED: f.Face = {
  face: ['#6B1510', '#8A2016', '#A22A1B'],
  rim: [
    [0, '#8C5C2A'],
    [1, '#C08F4C'],
  ],
  light: '#7A1A10',
};
/**
 * Serves "button-2" and also the resting plus and minus, so these three change colour together.
 */
const SECOND: f.Face = {
  face: ['#3E78A0', '#24537E', '#163659'],
  rim: [
    [0, '#D9B274'],
    [0.5, '#94683A'],
    [1, '#5F3E20'],
  ],
  light: '#FFE0AE',
};
/**
 * Hover state for the second button and for both steppers; the shades keep the order of the
 * resting face.
 */
const SECOND_HOVER: f.Face = {
  face: ['#5594BC', '#33699A', '#204A74'],
  rim: [
    [0, '#F2D199'],
    [0.5, '#B98A50'],
    [1, '#7B532C'],
  ],
  light: '#FFE9C0',
};
/**
 * The light has the same colour as the first shade of the face, so no bright edge is left while
 * the button is held down. The steppers use it for their pressed state, too.
 */
const SECOND_PRESSED: f.Face = {
  face: ['#102A48', '#1A406A', '#24537E'],
  rim: [
    [0, '#6B4A2B'],
    [1, '#94683A'],
  ],
  light: '#102A48',
};
/**
 * One grey look for both kinds of button and for plus and minus. There is no separate disabled
 * picture per kind, so it must suit all of them.
 */
const DISABLED: f.Face = {
  face: ['#3C4C52', '#2B393F', '#1F2A2F'],
  rim: [
    [0, '#6F8288'],
    [1, '#445359'],
  ],
  light: '#A4B4B8',
};

/**
 * Borders are given as top, right, bottom, left. On a button of 48 by 44 they leave 48 - 16 - 16 =
 * 16 across and 44 - 14 - 14 = 16 down to stretch.
 */
const BUTTON = [14, 16, 14, 16] as const;
/**
 * The right border is twice as wide as the left one. Of 64 by 48 a middle of 22 by 20 remains, so
 * what is drawn in the last 28 on the right keeps its shape at any width.
 */
const SIDE_TAB = [14, 28, 14, 14] as const;
/**
 * The bottom border is thinner than the top one: 40 - 14 - 8 leaves 18 to stretch down, and 48 -
 * 32 leaves 16 across.
 */
const TOP_TAB = [14, 16, 8, 16] as const;
/**
 * The track and its fills share these borders and the size 32 by 20, so their ends line up. Only 4
 * of the height is free, 20 - 8 - 8.
 */
const BAR = [8, 10, 8, 10] as const;
/**
 * Only the left and right ends are fixed. With nothing kept at top and bottom, the same borders
 * suit the slider of height 8 and its fill of height 6.
 */
const ENDS = [0, 4, 0, 4] as const;
/**
 * The upright counterpart: top and bottom are fixed, and 16 - 4 - 4 = 8 between them stretches.
 */
const FEET = [4, 0, 4, 0] as const;

/**
 * Builds one named row per key, to be spread into the table below. The index is handed on for
 * names that count, as in "cell-0". If two keys gave the same name, the later row would replace
 * the earlier one.
 */
const each = <K extends string>(
  keys: readonly K[],
  row: (key: K, i: number) => readonly [string, PictureRow],
) => Object.fromEntries(keys.map(row));
/**
 * Object.keys is typed as plain strings, hence the cast. An enamel added to ENAMELS gets its skill
 * cell and both sizes of medal below without further changes.
 */
const enamels = Object.keys(ENAMELS) as Enamel[];

/**
 * The third value of a row is one border for all sides, four borders, or null for none. Borders
 * must leave something between them: the window keeps 128 - 40 - 40 = 48 by 184 - 72 - 40 = 72,
 * the window shadow only 184 - 88 - 88 = 8. The cells by quality are numbered by their place in
 * QUALITY_COLOR, so reordering that list changes which number has which look. Names must be
 * unique, as a later entry silently replaces an earlier one, also one from a spread.
 */
const pictures: Record<string, PictureRow> = {
  window: [128, 184, [72, 40, 40, 40], f.windowFrame],
  ground: [8, 128, null, f.ground(look.ground)],
  popup: [80, 112, [62, 22, 22, 22], f.popupFrame],
  'window-shadow': [184, 184, 88, f.windowShadow(52)],
  tip: [64, 64, 20, f.tipFrame],
  panel: [48, 48, 14, f.panel],
  row: [48, 48, 14, f.row(...look.row, look.edge, 1, 0.3)],
  'row-on': [48, 48, 14, f.row(...look.rowOn, '#E3B365', 1.5, 0.45)],
  'row-selected': [48, 48, 14, f.row(...look.rowSelected, '#FFD98A', 2.5, 0.6)],
  hud: [48, 48, 14, f.hudPlate],

  'title-band': [256, 56, null, m.titleBand],
  'title-board': [96, 52, [16, 34, 16, 34], m.titleBoard],
  'section-rule': [128, 1, null, m.sectionRule],
  divider: [1, 46, null, m.divider],

  'button-1': [48, 44, BUTTON, f.button(MAIN)],
  'button-1-hover': [48, 44, BUTTON, f.button(MAIN_HOVER)],
  'button-1-pressed': [48, 44, BUTTON, f.button(MAIN_PRESSED)],
  'button-2': [48, 44, BUTTON, f.button(SECOND)],
  'button-2-hover': [48, 44, BUTTON, f.button(SECOND_HOVER)],
  'button-2-pressed': [48, 44, BUTTON, f.button(SECOND_PRESSED)],
  'button-disabled': [48, 44, BUTTON, f.button(DISABLED)],
  close: [42, 42, null, m.close('#E0553A', '#9A2417', '#5A110D', GILT, '#FFF1CF')],
  'close-hover': [42, 42, null, m.close('#FF7A55', '#C23523', '#7A1A13', MAIN_HOVER.rim, '#FFFFFF')],
  'close-pressed': [
    42,
    42,
    null,
    m.close('#7A1F14', '#6B1510', '#8A2016', MAIN_PRESSED.rim, '#D9C19A', 0.95),
  ],

  'tab-v': [64, 48, SIDE_TAB, f.sideTab(...look.tab)],
  'tab-v-hover': [64, 48, SIDE_TAB, f.sideTab(...look.tabHover)],
  'tab-v-on': [64, 48, SIDE_TAB, f.sideTabOn],
  'tab-h': [48, 40, TOP_TAB, f.topTab(...look.tab)],
  'tab-h-hover': [48, 40, TOP_TAB, f.topTab(...look.tabHover)],
  'tab-h-on': [48, 40, TOP_TAB, f.topTabOn],

  cell: [64, 64, 14, f.cell],
  ...each(QUALITY_COLOR, (_, i) => [`cell-${i}`, [64, 64, 14, f.qualityCell(i)]]),
  quality: [64, 64, 14, f.qualityFrame('#ffffff')],
  'cell-selected': [76, 76, 20, f.selection],
  'cell-lock': [64, 64, null, f.lock],
  ...each(enamels, (enamel) => [`skill-${enamel}`, [58, 58, 10, f.enamelCell(enamel)]]),
  ...each(enamels, (enamel) => [`medal-${enamel}`, [64, 64, null, m.medal(enamel)]]),
  ...each(enamels, (enamel) => [`medal-${enamel}-big`, [84, 84, null, m.medal(enamel)]]),
  'medal-attack': [132, 132, null, m.medal('cinnabar')],

  edit: [40, 36, 12, f.edit(look.edge)],
  'edit-on': [40, 36, 12, f.edit('#D9A557')],
  check: [26, 26, null, m.check],
  'check-on': [26, 26, null, m.checkOn],
  toggle: [58, 30, null, m.toggle(false)],
  'toggle-on': [58, 30, null, m.toggle(true)],
  'toggle-knob': [26, 26, null, m.toggleKnob(false)],
  'toggle-knob-on': [26, 26, null, m.toggleKnob(true)],
  plus: [36, 36, null, f.stepper(true, SECOND, '#FEFF9B')],
  'plus-hover': [36, 36, null, f.stepper(true, SECOND_HOVER, '#FFFFC8')],
  'plus-pressed': [36, 36, null, f.stepper(true, SECOND_PRESSED, '#D9D27A')],
  'plus-disabled': [36, 36, null, f.stepper(true, DISABLED, '#9A938B')],
  minus: [36, 36, null, f.stepper(false, SECOND, '#FEFF9B')],
  'minus-hover': [36, 36, null, f.stepper(false, SECOND_HOVER, '#FFFFC8')],
  'minus-pressed': [36, 36, null, f.stepper(false, SECOND_PRESSED, '#D9D27A')],
  'minus-disabled': [36, 36, null, f.stepper(false, DISABLED, '#9A938B')],

  track: [32, 20, BAR, f.track('#8A6236')],
  'bar-red': [32, 20, BAR, f.barFill('#FF8A6A', '#E23A26', '#8E130E')],
  'bar-blue': [32, 20, BAR, f.barFill('#8FD4FF', '#2C8BE0', '#124A94')],
  'bar-gold': [32, 20, BAR, f.barFill('#FFEBA8', '#F0A92E', '#9E5A12')],
  'bar-jade': [32, 20, BAR, f.barFill('#BFF7DF', '#3FB58F', '#16695A')],
  slider: [16, 8, ENDS, f.track('#8A6236')],
  'slider-fill': [16, 6, ENDS, f.barFill('#FFEBA8', '#F0A92E', '#9E5A12')],
  'slider-knob': [28, 28, null, m.sliderKnob],
  'scroll-track': [8, 16, FEET, f.track('#2C5A62')],
  'scroll-thumb': [8, 16, FEET, f.scrollThumb],
  'exp-track': [8, 16, null, f.band([[0, '#0B1C24']], '#CF9254')],
  'exp-fill': [
    8,
    14,
    null,
    f.band([
      [0, '#FFF0B8'],
      [0.45, '#F0A92E'],
      [1, '#A45E14'],
    ]),
  ],
  spark: [48, 48, null, m.spark],
  spinner: [64, 64, null, m.spinner],

  star: [30, 30, null, m.star(true)],
  'star-off': [30, 30, null, m.star(false)],
  pub_red_point: [20, 20, null, m.redPoint],
  bound: [16, 16, null, m.iconPicture('padlock', 'steel')],
  pub_isbetter: [18, 20, null, m.upArrow('#D6FF9A', '#2FB41C')],
  pub_isbetter_red: [18, 20, null, m.upArrow('#FFB39A', '#D3200F')],
  'badge-red': [20, 22, 6, f.badge('#E0553A', '#8E2217')],
  'badge-violet': [20, 22, 6, f.badge('#A272CF', '#55308A')],
  'badge-jade': [20, 22, 6, f.badge('#4FB39A', '#1F6E60')],
  stamp: [40, 38, 12, f.stamp],
  'lamp-green': [26, 26, null, m.lamp('#00FF00')],
  'lamp-yellow': [26, 26, null, m.lamp('#FFF100')],
  'lamp-red': [26, 26, null, m.lamp('#FF0000')],
  'lamp-grey': [26, 26, null, m.lamp('#888888')],

  pub_yuanbao_big: [36, 36, null, m.ingot],
  pub_yuanbao_small: [26, 26, null, m.ingot],
  pub_zuanshi_big: [36, 36, null, m.diamond],
  pub_zuanshi_small: [26, 26, null, m.diamond],
  pub_rongyu_big: [36, 36, null, m.honour],
  pub_rongyu_small: [26, 26, null, m.honour],
  'coin-big': [36, 36, null, m.coin],
  'coin-small': [26, 26, null, m.coin],
  'jade-big': [36, 36, null, m.cutJade],
  'jade-small': [26, 26, null, m.cutJade],

  target: [136, 48, null, m.targetRing('#FF4B2E')],
  'target-friend': [136, 48, null, m.targetRing('#64EA1A')],
  'portrait-ring': [104, 104, null, m.portraitRing],
  'level-plate': [38, 38, null, m.levelPlate],
  joystick: [200, 200, null, m.joystick],
  'joystick-arrow': [18, 12, null, m.joystickArrow],
  'joystick-knob': [90, 90, null, m.joystickKnob],
  'arrow-left': [36, 48, null, m.pageArrow(180)],
  'arrow-right': [36, 48, null, m.pageArrow(0)],
  'arrow-up': [48, 36, null, m.pageArrow(-90)],
  'arrow-down': [48, 36, null, m.pageArrow(90)],
  chevron: [14, 18, null, m.chevron],
  'plus-sign': [30, 30, null, m.plusSign],
  lozenge: [10, 10, null, m.lozenge],

  white: [4, 4, null, m.plain],
  disc: [64, 64, null, m.disc],
  'shadow-round': [96, 96, null, m.softDisc],
  haze: [64, 64, 30, m.haze],
};

// Every player waits for this file. Unseen even in wide gradients, this makes it a quarter smaller.
export default { step: 2, pictures } satisfies SheetSource;
