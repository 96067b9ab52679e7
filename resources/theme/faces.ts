/** The text faces and what each role of text looks like. */
import { registerFace, type Text, type TextFace } from '#engine';
import { color } from './palette';

/**
 * The base of `strong` too: another family here changes the button face as well, which is built on
 * `strong`.
 */
const body: TextFace = { family: '"Noto Sans SC"', weight: 500 };
const strong: TextFace = { ...body, weight: 700 };
/**
 * Shared by headline and stamp, and through `gold` by both titles.
 */
const brush: TextFace = { family: '"ZCOOL XiaoWei"', weight: 400, ideograph: 1.024 };
/**
 * The looks of both titles name no color of their own; their gradient comes from here.
 */
const gold: TextFace = {
  ...brush,
  gradient: [
    [0.12, '#FFF6D6'],
    [0.46, '#FFD777'],
    [0.58, '#E89A2C'],
    [0.92, '#FFC861'],
  ],
  shadow: { color: 'rgba(20,4,2,.9)', x: 0, y: 1.5, blur: 2 },
};

// Registered once, when this module loads. The names are those that `face` in `looks` refers to,
// so rename them in both places.
registerFace('body', body);
registerFace('strong', strong);
registerFace('headline', { ...brush, spacing: 1, shadow: { color: 'rgba(0,0,0,.7)', x: 0, y: 1, blur: 2 } });
// Differs from the face of popups in its spacing only, 6 against 5.
registerFace('title', { ...gold, spacing: 6 });
registerFace('popup-title', { ...gold, spacing: 5 });
registerFace('stamp', { ...brush, spacing: 4, shadow: { color: '#000', x: 0, y: 1, blur: 2 } });
registerFace('button', { ...strong, spacing: 1, shadow: { color: '#2A0906', x: 0, y: 1, blur: 2 } });
registerFace('game', { family: '"Ma Shan Zheng"', weight: 400 });

type Look = Partial<Pick<Text, 'fontSize' | 'lineHeight' | 'color' | 'face' | 'outline'>>;

/** One black point all around: for whatever may stand over the world or a picture. */
export const outlined = { color: '#000000', width: 1 };
/**
 * Heavier than `outlined`, 1.75 against 1, for the roles plate and guild.
 */
const plate = { color: '#120A08', width: 1.75 };

/**
 * `satisfies` checks each entry but keeps the keys, so TextRole is the union of these names; a
 * type annotation with Record<string, Look> would widen it to string. The sizes 18 and 16 of the
 * two button roles are repeated in buttons.tsx, where the width of a button is reckoned from its
 * text: change them together.
 */
export const looks = {
  title: { face: 'title', fontSize: 34, lineHeight: 42 },
  'popup-title': { face: 'popup-title', fontSize: 28, lineHeight: 36 },
  headline: { face: 'headline', fontSize: 25, lineHeight: 32, color: color.headline },
  button: { face: 'button', fontSize: 18, lineHeight: 24, color: color.button },
  'button-small': { face: 'button', fontSize: 16, lineHeight: 22, color: color.button },
  tab: { face: 'strong', fontSize: 18, lineHeight: 24, color: color.second },
  section: { face: 'strong', fontSize: 17, lineHeight: 24, color: color.section },
  body: { face: 'body', fontSize: 16, lineHeight: 24, color: color.main },
  strong: { face: 'strong', fontSize: 16, lineHeight: 24, color: color.main },
  note: { face: 'body', fontSize: 15, lineHeight: 22, color: color.second },
  count: { face: 'strong', fontSize: 14, lineHeight: 16, color: color.main, outline: outlined },
  plate: { face: 'strong', fontSize: 16, lineHeight: 22, color: color.main, outline: plate },
  stamp: { face: 'stamp', fontSize: 23, lineHeight: 30, color: color.done },
  guild: { face: 'strong', fontSize: 14, lineHeight: 20, color: color.link, outline: plate },
} satisfies Record<string, Look>;

/** A role of text: title, section, body, note… */
export type TextRole = keyof typeof looks;
